namespace Tarvik.Engine;

/// <summary>What the last picture cost.</summary>
public static class RenderStats
{
    public static int Draws { get; internal set; }

    public static int Triangles { get; internal set; }

    /// <summary>Passes over the whole picture, smaller ones by their share.</summary>
    public static float FullScreenPasses { get; internal set; }

    /// <summary>
    /// How often the picture was painted over, by what did it: things of the scene and sprites, but no full-screen passes.
    /// Only while <see cref="GlRenderer.MeasuresLayers"/> is on.
    /// </summary>
    public static IReadOnlyDictionary<string, float> Layers { get; internal set; } = new Dictionary<string, float>();

    public static int UploadedBytes { get; internal set; }

    /// <summary>Objects that exist on the graphics card.</summary>
    public static int LiveObjects { get; internal set; }

    public static string Summary =>
        $"{Draws} draws, {Triangles} triangles, {FullScreenPasses:F1} full-screen passes, {UploadedBytes / 1024} KB uploaded, {LiveObjects} objects";

    internal static void Reset()
    {
        Draws = 0;
        Triangles = 0;
        FullScreenPasses = 0;
        UploadedBytes = 0;
    }
}
