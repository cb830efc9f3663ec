/*
 * Creates the OpenGL textures behind pictures, render targets, shadow maps and layer stacks. Of
 * serves Texture objects: it reuses what their Gpu field holds or makes it anew for another
 * device, by MakeTarget for a RenderTexture and by Upload for the rest, and then brings the wrap
 * mode up to date. The other Make methods are called directly. The private constructor leaves the
 * new texture bound on the Workbench unit, and the steps that follow it rely on that binding.
 */
using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Tarvik.Engine;

/// <summary>A picture on the graphics card, or one that can be drawn into.</summary>
internal sealed unsafe class GpuTexture : GpuObject
{
    /// <summary>Where textures are made and changed, so that the units that programs read stay as they are.</summary>
    private const TextureUnit Workbench = TextureUnit.Texture15;

    private readonly TextureTarget target;
    /// <summary>
    /// The mode last set on the card, or null before the first SetWrap. Upload leaves it null, so
    /// Of sets it right after.
    /// </summary>
    private Wrap? wrap;

    private GpuTexture(GlDevice device, TextureTarget target, int width, int height) : base(device)
    {
        this.target = target;
        Width = width;
        Height = height;
        Name = device.MakeTexture();
        device.Gl.ActiveTexture(Workbench);
        device.Gl.BindTexture(target, Name);
    }

    public uint Name { get; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>0 for pictures that are only read.</summary>
    public uint Framebuffer { get; private set; }

    /// <summary>The depth of what is drawn into it, as a texture of its own.</summary>
    public uint Depth { get; private set; }

    /// <summary>The texture with its pixels uploaded.</summary>
    public static GpuTexture Of(GlDevice device, Texture texture)
    {
        // An unchecked cast: Gpu must hold a GpuTexture or null.
        var known = Unsafe.As<GpuTexture?>(texture.Gpu);
        if (known == null || known.Device != device)
        {
            known = texture is RenderTexture r
                ? MakeTarget(device, r.Width, r.Height, r.IsFloat ? InternalFormat.Rgba16f : InternalFormat.Rgba8, r.HasDepth)
                : Upload(device, texture);
            texture.Gpu = known;
        }
        if (known.wrap != texture.Wrap)
        {
            // A reused texture may no longer be bound, and SetWrap changes whatever is bound on
            // the active unit.
            device.Gl.ActiveTexture(Workbench);
            device.Gl.BindTexture(TextureTarget.Texture2D, known.Name);
            known.SetWrap(texture.Wrap);
        }
        return known;
    }

    public static GpuTexture MakeTarget(
        GlDevice device, int width, int height, InternalFormat format, bool hasDepth, bool hasMipmaps = false)
    {
        var gl = device.Gl;
        var made = new GpuTexture(device, TextureTarget.Texture2D, width, height);
        // Null pixels reserve storage without filling it, so the content is undefined until
        // something is drawn or cleared.
        gl.TexImage2D(TextureTarget.Texture2D, 0, format, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        // This only makes room for the smaller levels. Drawing goes to level 0, so they have to be
        // generated again before they show what was drawn.
        if (hasMipmaps) gl.GenerateMipmap(TextureTarget.Texture2D);
        made.SetFilter(hasMipmaps);
        made.SetWrap(Wrap.Clamp);
        made.Framebuffer = device.MakeFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, made.Framebuffer);
        gl.FramebufferTexture2D(
            FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, made.Name, 0);
        // AddDepth attaches to the framebuffer bound just above and binds its own texture in place
        // of the colour one, so it must come after the filter, the wrap mode and the binding. The
        // framebuffer is still bound on return.
        if (hasDepth) made.AddDepth();
        return made;
    }

    /// <summary>A depth picture alone, which shaders compare with.</summary>
    public static GpuTexture MakeShadowMap(GlDevice device, int size)
    {
        var gl = device.Gl;
        var made = new GpuTexture(device, TextureTarget.Texture2D, size, size);
        gl.TexImage2D(
            TextureTarget.Texture2D, 0, InternalFormat.DepthComponent24, (uint)size, (uint)size, 0, PixelFormat.DepthComponent,
            PixelType.UnsignedInt, null);
        made.SetFilter(mipmaps: false);
        made.SetWrap(Wrap.Clamp);
        // A shadow sampler now returns the outcome of a comparison instead of the depth: it passes
        // where the reference is less than or equal to the stored value.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareMode, (int)TextureCompareMode.CompareRefToTexture);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareFunc, (int)DepthFunction.Lequal);
        made.Framebuffer = device.MakeFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, made.Framebuffer);
        gl.FramebufferTexture2D(
            FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, made.Name, 0);
        // There is no colour attachment, and in OpenGL 3.3 the framebuffer is incomplete unless
        // colour drawing and reading are switched off.
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);
        return made;
    }

    /// <summary>Square layers, each with its first row at v = 0.</summary>
    public static GpuTexture MakeLayers(GlDevice device, LayerStack stack)
    {
        var gl = device.Gl;
        var made = new GpuTexture(device, TextureTarget.Texture2DArray, stack.Size, stack.Size);
        for (int level = 0; level < stack.Levels.Length; level++)
        {
            // Each level halves the side: 1024, 512, 256. Levels[level] holds all layers of that
            // level one after another, four bytes a pixel.
            uint size = (uint)(stack.Size >> level);
            gl.TexImage3D<byte>(
                TextureTarget.Texture2DArray, level, InternalFormat.Rgba8, size, size, (uint)stack.Count, 0, PixelFormat.Rgba,
                PixelType.UnsignedByte, stack.Levels[level]);
            RenderStats.UploadedBytes += stack.Levels[level].Length;
        }
        // This filter reads mipmaps, so the stack's levels must run down to 1 by 1; a size of 4
        // needs three. The wrap mode stays at OpenGL's default, which repeats.
        made.SetFilter(mipmaps: true);
        return made;
    }

    public void SetAnisotropy(float samples)
    {
        // Does nothing on devices that do without fine sampling, so callers need not ask first.
        if (!Device.SamplesSlants) return;
        Device.Gl.ActiveTexture(Workbench);
        Device.Gl.BindTexture(target, Name);
        Device.Gl.TexParameter(target, (TextureParameterName)GLEnum.TextureMaxAnisotropy, samples);
    }

    public override void Delete()
    {
        Device.DeleteTexture(Name);
        // Zero means that none was made; skipping it keeps the device's LiveObjects count right.
        if (Framebuffer != 0) Device.DeleteFramebuffer(Framebuffer);
        if (Depth != 0) Device.DeleteTexture(Depth);
    }

    private static GpuTexture Upload(GlDevice device, Texture texture)
    {
        var data = texture.Take();
        var made = new GpuTexture(device, TextureTarget.Texture2D, data.Width, data.Height);
        // Has to run before TexImage2D, since it rewrites data.Rgba in place. Land textures are
        // flipped too, but their colours stay unmultiplied.
        Flip(data, isMultiplied: !texture.IsLand);
        device.Gl.TexImage2D<byte>(
            TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)data.Width, (uint)data.Height, 0, PixelFormat.Rgba,
            PixelType.UnsignedByte, data.Rgba);
        // Mipmaps are computed from level 0, so its pixels must be there first. UploadedBytes
        // leaves these levels out.
        if (data.Mipmaps) device.Gl.GenerateMipmap(TextureTarget.Texture2D);
        made.SetFilter(data.Mipmaps);
        if (texture.IsLand) made.SetAnisotropy(8);
        RenderStats.UploadedBytes += data.Rgba.Length;
        return made;
    }

    /// <summary>
    /// V runs upwards, so the bottom row comes first. Colours are multiplied by their alpha, or the invisible black
    /// around a shape would darken its edge wherever the picture is scaled or turned. The pixels are changed where they
    /// are: a copy of every picture would double what loading needs.
    /// </summary>
    private static void Flip(TextureData data, bool isMultiplied)
    {
        int row = data.Width * 4;
        var kept = new byte[row];
        // Swaps rows from the outside in, with one spare row as the only extra memory. Of 5 rows,
        // 0 trades with 4 and 1 with 3, while row 2 stays.
        for (int y = 0; y < data.Height / 2; y++)
        {
            var upper = data.Rgba.AsSpan(y * row, row);
            var lower = data.Rgba.AsSpan((data.Height - 1 - y) * row, row);
            upper.CopyTo(kept);
            lower.CopyTo(upper);
            kept.CopyTo(lower);
        }
        if (!isMultiplied) return;
        var pixels = data.Rgba;
        for (int i = 0; i < pixels.Length; i += 4)
        {
            int alpha = pixels[i + 3];
            // Full alpha would give back the same colour.
            if (alpha == 255) continue;
            // Adding 127 rounds to the nearest value: 100 at alpha 130 is 13127 / 255 = 51, where
            // plain division would give 50. Alpha 0 gives 0.
            pixels[i] = (byte)((pixels[i] * alpha + 127) / 255);
            pixels[i + 1] = (byte)((pixels[i + 1] * alpha + 127) / 255);
            pixels[i + 2] = (byte)((pixels[i + 2] * alpha + 127) / 255);
        }
    }

    private void AddDepth()
    {
        var gl = Device.Gl;
        Depth = Device.MakeTexture();
        gl.BindTexture(TextureTarget.Texture2D, Depth);
        gl.TexImage2D(
            TextureTarget.Texture2D, 0, InternalFormat.DepthComponent32f, (uint)Width, (uint)Height, 0, PixelFormat.DepthComponent,
            PixelType.Float, null);
        // Set explicitly because OpenGL's default filter expects mipmaps, which this texture
        // lacks, and would leave it unreadable.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)TextureMinFilter.Nearest);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Nearest);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)TextureWrapMode.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)TextureWrapMode.ClampToEdge);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, Depth, 0);
    }

    /// <summary>
    /// Acts on the texture bound to this target, so the caller must have bound this one.
    /// </summary>
    private void SetFilter(bool mipmaps)
    {
        Device.Gl.TexParameter(
            target, TextureParameterName.TextureMinFilter, (int)(mipmaps ? TextureMinFilter.LinearMipmapLinear : TextureMinFilter.Linear));
        Device.Gl.TexParameter(target, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
    }

    private void SetWrap(Wrap wanted)
    {
        wrap = wanted;
        int mode = (int)(wanted == Wrap.Repeat ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge);
        Device.Gl.TexParameter(target, TextureParameterName.TextureWrapS, mode);
        Device.Gl.TexParameter(target, TextureParameterName.TextureWrapT, mode);
    }
}
