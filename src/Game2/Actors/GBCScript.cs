namespace Tarvik;

/// <summary>Housekeeping between levels.</summary>
public static class GBCScript
{
    /// <summary>Takes back at once what nobody holds any more.</summary>
    public static void GBC() => GC.Collect();

    public static void DisplayMemory(string s)
    {
    }
}
