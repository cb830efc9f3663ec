/*
 * Runs picture commands from an argument list, handing each to its tool, and returns false if the
 * first word is unknown or has too few arguments after it.
 */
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
            // pages NAME,NAME... OUT.png [columns] [width of each]
            case "pages" when args.Length > 2:
                Pages.PageTool.Save(
                    args[1].Split(','), args[2], args.Length > 3 ? int.Parse(args[3]) : 3, args.Length > 4 ? int.Parse(args[4]) : 640);
                return true;
            // atlas NAME[,NAME...] OUT.png [scale] [left,top,width,height] [dark] [outline]
            case "atlas" when args.Length > 2:
                // The scale has a fixed place, so it must be given when any option follows, and it
                // is read with a decimal point whatever the machine's culture. The area is found
                // by its comma and the two words by name, in any order.
                float scale = args.Length > 3 ? float.Parse(args[3], System.Globalization.CultureInfo.InvariantCulture) : 1;
                AtlasView.Save(
                    args[1], args[2], scale, args.Skip(3).FirstOrDefault(a => a.Contains(',')), args.Contains("dark"),
                    args.Contains("outline"));
                return true;
            default:
                return false;
        }
    }
}
