using Tarvik.Content.Pictures.Lettering;

namespace Tarvik.Content.Pictures;

/// <summary>Commands that show the painted things as picture files.</summary>
internal static class PictureTool
{
    public static bool Run(string[] args)
    {
        switch (args[0])
        {
            case "letters" when args.Length > 1:
                Specimen.Save(args[1], args.AsSpan(2));
                return true;
            default:
                return false;
        }
    }
}
