using System.Collections.Concurrent;

namespace Tarvik.Engine;

/// <summary>
/// Something that may own objects on the graphics card. They are made when it is first drawn, and freed on the
/// drawing thread after it was disposed of or forgotten.
/// </summary>
public abstract class GpuResource : IDisposable
{
    /// <summary>Handles whose owners are gone, for the renderer to delete.</summary>
    internal static readonly ConcurrentQueue<object> Abandoned = new();

    /// <summary>What the renderer keeps for this resource.</summary>
    internal object? Gpu { get; set; }

    /// <summary>Raised by every change that the graphics card must hear of.</summary>
    public int Version { get; protected set; }

    /// <summary>Freed resources are left out of pictures.</summary>
    public bool IsFreed { get; private set; }

    public void Dispose()
    {
        IsFreed = true;
        Abandon();
        GC.SuppressFinalize(this);
    }

    ~GpuResource() => Abandon();

    protected void Abandon()
    {
        if (Gpu != null) Abandoned.Enqueue(Gpu);
        Gpu = null;
    }
}
