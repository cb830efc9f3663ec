/*
 * Runs a camera's image effects over the finished picture and holds the drawing calls that serve
 * them. RunEffects makes this renderer the painter while an effect works; the Blit methods and
 * BlitPart then set up a program, choose a target and draw. The two targets swap after each
 * effect, so picture holds the newest result. Passes with a material also read the scene's depth,
 * so scene must be set before them.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Tarvik.Engine;

// Image effects: the finished picture passes through them from one target to the other.
public sealed unsafe partial class GlRenderer
{
    private RenderTexture? picture;
    private RenderTexture? spare;
    private RenderTexture? held;

    /// <summary>Lets a camera's effects change what is there after it has drawn.</summary>
    private void RunEffects(Camera camera)
    {
        var components = camera.Object.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is not ImageEffect effect || !Runs(effect)) continue;
            Settle();
            // It takes the picture's size because it becomes the picture itself after the swap.
            spare ??= new RenderTexture(picture!.Width, picture.Height, true, true);
            Graphics.Painter = this;
            effect.OnRenderImage(picture!, spare);
            Graphics.Painter = null;
            (picture, spare) = (spare, picture);
        }
    }

    /// <summary>
    /// ChooseDetail sets isHigh, so effects for the full look drop out when the player or the time
    /// budget rules that look out.
    /// </summary>
    private bool Runs(ImageEffect effect) => effect.IsActive && (isHigh || !effect.IsForFullLook);

    internal void Blit(Texture source, RenderTexture destination)
    {
        var target = GpuTexture.Of(device, destination);
        var copy = Program("Fullscreen.vert", "Copy.frag");
        Begin(copy, PassBlend.Replace);
        Bind(copy, "source", source);
        Target(target, new Vector4(0, 0, 1, 1));
        DrawFullScreen(ShareOfPicture(target));
    }

    internal void Blit(Texture? source, RenderTexture destination, Material material, EffectPass pass)
    {
        var target = GpuTexture.Of(device, destination);
        Prepare(source ?? Texture.White, material, pass);
        Target(target, new Vector4(0, 0, 1, 1));
        DrawFullScreen(ShareOfPicture(target));
    }

    internal void BlitPart(RenderTexture destination, Material material, EffectPass pass, int left, int bottom, int width, int height)
    {
        var target = GpuTexture.Of(device, destination);
        var used = Prepare(material.MainTexture ?? Texture.White, material, pass);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target.Framebuffer);
        gl.Viewport(left, bottom, (uint)width, (uint)height);
        // The minus turns V round for this draw. A uniform keeps its value in its program, and the
        // pass holds on to that program, so the usual frame is put back afterwards.
        used.Set("uvFrame", new Vector4(0, 1, 1, -1));
        DrawFullScreen(0);
        used.Set("uvFrame", new Vector4(0, 0, 1, 1));
    }

    internal void ClearWithSky(RenderTexture target, Camera camera)
    {
        var look = RenderSettings.Look;
        var to = GpuTexture.Of(device, target);
        if (!look.HasSky)
        {
            Clear(to, new Vector4(camera.Background.Rgb, 1));
            return;
        }
        // This replaces the shared frame values, eye and lamps with those of this camera; drawing
        // for another one needs SetFrame again.
        SetFrame(camera, holdsLight: true);
        PaintDome(look);
        SetDepth(test: false, write: false);
        Target(to, new Vector4(0, 0, 1, 1));
        PaintSky(Program("Fullscreen.vert", "Backdrop.frag", "FINISHED"), 1);
    }

    private GpuProgram Prepare(Texture source, Material material, EffectPass pass)
    {
        // Compiled on first use and kept in the pass; a renderer with another device compiles its
        // own and takes the place over.
        if (pass.Program is not GpuProgram used || used.Device != device)
        {
            used = GpuProgram.ForEffect(device, pass.Source);
            pass.Program = used;
        }
        Begin(used, pass.Blend);
        // The material's settings go in first, so the source, its size and the depth set below win
        // over settings of the same names.
        for (int i = 0; i < material.ValueNames.Length; i++) used.Set(material.ValueNames[i], material.Values[i]);
        for (int i = 0; i < material.TextureNames.Length; i++) Bind(used, material.TextureNames[i], material.Textures[i] ?? Texture.White);
        used.Set("_MainTex_Size", new Vector4(source.Width, source.Height, 1f / source.Width, 1f / source.Height));
        // Factor and summand that bring stored depth back to 0 near and 1 far. ForDepth stores 1 -
        // d when reversed: 0.75 is stored as 0.25, and -0.25 + 1 gives 0.75 again.
        used.Set("_DepthCurve", hasReversedDepth ? new Vector4(-1, 1, 0, 0) : new Vector4(1, 0, 0, 0));
        Bind(used, "_Depth", scene!.Depth);
        Bind(used, "_MainTex", source);
        return used;
    }

    private void Begin(GpuProgram used, PassBlend blend)
    {
        SetDepth(test: false, write: false);
        SetCull(Culling.None);
        SetBlend(blend switch
        {
            PassBlend.Add => Blending.Add,
            PassBlend.Multiply => Blending.Multiply,
            PassBlend.Lighten => Blending.Lighten,
            _ => Blending.Replace,
        });
        Use(used);
    }

    internal void Clear(RenderTexture target, Color color) => Clear(GpuTexture.Of(device, target), color.ToVector());

    private GpuTexture GpuOf(RenderTexture texture) => GpuTexture.Of(device, texture);
}
