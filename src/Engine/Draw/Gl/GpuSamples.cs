/*
 * Holds a multisampled colour and depth buffer behind one framebuffer, sized after a target
 * texture. Callers draw into Framebuffer and then call MergeInto, which resolves the samples into
 * the target's own framebuffer, where they can be read as a texture.
 */
using Silk.NET.OpenGL;

namespace Tarvik.Engine;

/// <summary>Several samples a pixel to draw into, for smooth edges; they are merged into a plain target before it is read.</summary>
internal sealed class GpuSamples : GpuObject
{
    private readonly uint color;
    private readonly uint depth;

    public GpuSamples(GlDevice device, GpuTexture target, uint samples) : base(device)
    {
        var gl = device.Gl;
        color = device.MakeRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, color);
        // Renderbuffers do, since shaders never sample these directly. The size is taken from the
        // target now and does not follow later changes.
        gl.RenderbufferStorageMultisample(
            RenderbufferTarget.Renderbuffer, samples, InternalFormat.Rgba16f, (uint)target.Width, (uint)target.Height);
        depth = device.MakeRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, depth);
        gl.RenderbufferStorageMultisample(
            RenderbufferTarget.Renderbuffer, samples, InternalFormat.DepthComponent32f, (uint)target.Width, (uint)target.Height);
        Framebuffer = device.MakeFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, Framebuffer);
        gl.FramebufferRenderbuffer(
            FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, RenderbufferTarget.Renderbuffer, color);
        gl.FramebufferRenderbuffer(
            FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, RenderbufferTarget.Renderbuffer, depth);
    }

    public uint Framebuffer { get; }

    /// <summary>
    /// The target must have the size given at construction, as a multisampled blit cannot scale.
    /// For depthToo it also needs a depth attachment of the same format, DepthComponent32f, which
    /// is what GpuTexture.AddDepth makes. Afterwards the read and draw framebuffers are bound to
    /// different objects, so whoever draws next must bind its own.
    /// </summary>
    public void MergeInto(GpuTexture target, bool depthToo)
    {
        var gl = Device.Gl;
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, Framebuffer);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, target.Framebuffer);
        var what = depthToo ? ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit : ClearBufferMask.ColorBufferBit;
        // Nearest is the only filter that OpenGL accepts when depth is copied.
        gl.BlitFramebuffer(0, 0, target.Width, target.Height, 0, 0, target.Width, target.Height, what, BlitFramebufferFilter.Nearest);
        RenderStats.FullScreenPasses++;
    }

    public override void Delete()
    {
        Device.DeleteFramebuffer(Framebuffer);
        Device.DeleteRenderbuffer(color);
        Device.DeleteRenderbuffer(depth);
    }
}
