using Silk.NET.OpenGL;

namespace Tarvik.Engine;

/// <summary>Objects of one OpenGL context that live and go together.</summary>
internal abstract class GpuObject(GlDevice device)
{
    /// <summary>The context that they belong to; resources drawn in another one are uploaded anew.</summary>
    public GlDevice Device { get; } = device;

    public abstract void Delete();
}

/// <summary>Makes and deletes OpenGL objects, and knows how many there are.</summary>
internal sealed class GlDevice(GL gl)
{
    /// <summary>Fine sampling of slanted surfaces takes a processor minutes a picture.</summary>
    public bool SamplesSlants { get; init; } = true;

    public GL Gl { get; } = gl;

    /// <summary>Buffers, textures, framebuffers and vertex arrays that exist.</summary>
    public int LiveObjects { get; private set; }

    public uint MakeBuffer()
    {
        LiveObjects++;
        return Gl.GenBuffer();
    }

    public uint MakeVertexArray()
    {
        LiveObjects++;
        return Gl.GenVertexArray();
    }

    public uint MakeTexture()
    {
        LiveObjects++;
        return Gl.GenTexture();
    }

    public uint MakeFramebuffer()
    {
        LiveObjects++;
        return Gl.GenFramebuffer();
    }

    public uint MakeRenderbuffer()
    {
        LiveObjects++;
        return Gl.GenRenderbuffer();
    }

    public void DeleteRenderbuffer(uint name)
    {
        LiveObjects--;
        Gl.DeleteRenderbuffer(name);
    }

    public void DeleteBuffer(uint name)
    {
        LiveObjects--;
        Gl.DeleteBuffer(name);
    }

    public void DeleteVertexArray(uint name)
    {
        LiveObjects--;
        Gl.DeleteVertexArray(name);
    }

    public void DeleteTexture(uint name)
    {
        LiveObjects--;
        Gl.DeleteTexture(name);
    }

    public void DeleteFramebuffer(uint name)
    {
        LiveObjects--;
        Gl.DeleteFramebuffer(name);
    }

    /// <summary>Deletes what belonged to resources that were freed or forgotten.</summary>
    public void DeleteAbandoned()
    {
        while (GpuResource.Abandoned.TryDequeue(out object? left))
        {
            if (left is GpuObject thing && thing.Device == this) thing.Delete();
        }
    }
}
