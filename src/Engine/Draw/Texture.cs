using System.Collections.Concurrent;

namespace Tarvik.Engine;

/// <summary>A picture on the graphics card. V runs upwards: (0, 0) is its bottom-left corner.</summary>
public class Texture : GpuResource
{
    /// <summary>Bytes from which a picture takes so long to upload that play would stumble over it.</summary>
    private const int Large = 1 << 20;

    /// <summary>Large ones that were loaded since the last picture, for the renderer to upload before anybody needs them.</summary>
    internal static readonly ConcurrentQueue<WeakReference<Texture>> Waiting = new();

    private Task<TextureData?>? reading;

    public Texture(string name, TextureData data)
    {
        Name = name;
        Width = data.Width;
        Height = data.Height;
        Wrap = data.Wrap;
        Data = data;
        if (data.Rgba.Length >= Large) Waiting.Enqueue(new WeakReference<Texture>(this));
    }

    protected Texture(string name, int width, int height)
    {
        Name = name;
        Width = width;
        Height = height;
    }

    public static Texture White { get; } = new("white", new TextureData(1, 1, [255, 255, 255, 255], Wrap.Clamp, false));

    /// <summary>Nothing to be seen.</summary>
    public static Texture Clear { get; } = new("clear", new TextureData(1, 1, [0, 0, 0, 0], Wrap.Clamp, false));

    public string Name { get; }

    public int Width { get; }

    public int Height { get; }

    public Wrap Wrap { get; set; }

    /// <summary>
    /// A layer of a land: seen at flat angles, where it stays sharp, and with an alpha that is a value of its own. Set before
    /// the texture is first drawn.
    /// </summary>
    public bool IsLand { get; set; }

    /// <summary>Where it has anything, if that is known and not everywhere.</summary>
    public FilledBlocks? Filled { get; init; }

    /// <summary>The pixels until they are uploaded.</summary>
    internal TextureData? Data { get; set; }

    /// <summary>
    /// Frees the memory of a built picture that won't be seen for long. Whoever draws it all the same has it read again;
    /// <see cref="ReadAhead"/> spares him the wait.
    /// </summary>
    public void PutAway()
    {
        if (Data == null && Gpu == null) return;
        Abandon();
        Data = null;
        reading = null;
    }

    /// <summary>Reads what was put away in the background.</summary>
    public void ReadAhead()
    {
        if (Data == null && Gpu == null) reading ??= Task.Run(() => Assets.ReadTexture(Name));
    }

    internal bool IsBeingRead => reading is { IsCompleted: false };

    /// <summary>The pixels, for the renderer to keep.</summary>
    internal TextureData Take()
    {
        var taken = Data ?? (reading != null ? reading.Result : Assets.ReadTexture(Name)) ?? Clear.Data!;
        reading = null;
        if (taken.Rgba.Length > 4) Data = null;
        return taken;
    }
}

/// <summary>A picture that cameras and image effects draw into.</summary>
/// <param name="isFloat">Sixteen-bit floats instead of bytes.</param>
public sealed class RenderTexture(int width, int height, bool isFloat, bool hasDepth) : Texture("render texture", width, height)
{
    public bool IsFloat { get; } = isFloat;

    public bool HasDepth { get; } = hasDepth;

    /// <summary>The step in which an effect last asked for it.</summary>
    internal long LastUsed { get; set; }
}
