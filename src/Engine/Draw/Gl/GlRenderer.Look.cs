using System.Numerics;
using Silk.NET.OpenGL;

namespace Tarvik.Engine;

// What makes the picture more than its models: sky, shadows, mirroring ground, glow, rays and tone.
public sealed unsafe partial class GlRenderer
{
    private const int ShadowMapSize = 2048;
    private const int MostBloomLevels = 6;

    private readonly GpuTexture?[] bloom = new GpuTexture?[MostBloomLevels];
    private GpuTexture? dome;

    /// <summary>From where the clouds on the dome are lit.</summary>
    private Vector3 paintedGlow = new(float.NaN);

    private GpuTexture? shadowMap;
    private GpuTexture? mirror;
    private GpuTexture? rayLight;
    private GpuTexture? rays;
    private GpuTexture? settled;

    /// <summary>Where shafts of light come from on the screen, and how strong they are now.</summary>
    private Vector3 raySource;

    /// <summary>Place of a light's flare on the screen and its strength; its colour, and the distance up to which things hide it.</summary>
    private Vector3 flare;
    private Vector4 flareLight;

    /// <summary>What turns a stored depth back into a distance.</summary>
    private Vector4 depthCurve;

    /// <summary>Pictures that the camera's own needs: the sky's dome, the sun's shadows and the mirror image.</summary>
    private void DrawHelpers(Camera camera)
    {
        var look = RenderSettings.Look;
        if (look.HasSky) PaintDome(look);
        var projection = ForDepth(camera.Projection);
        depthCurve = new Vector4(projection.M43, projection.M33, hasReversedDepth ? 1 : 2, hasReversedDepth ? 0 : -1);
        FindRays(look);
        FindFlare(camera);
        if (!isHigh) return;
        if (eye.Y > look.MirrorHeight) DrawMirror(camera, look);
        DrawShadowMap(camera, look);
        UploadFrame();
        gl.ActiveTexture(TextureUnit.Texture4);
        gl.BindTexture(TextureTarget.Texture2D, shadowMap?.Name ?? 0);
        gl.ActiveTexture(TextureUnit.Texture5);
        gl.BindTexture(TextureTarget.Texture2D, mirror?.Name ?? 0);
    }

    // ---------- sky ----------

    private void PaintDome(Look look)
    {
        dome ??= GpuTexture.MakeTarget(device, 2048, 1024, InternalFormat.Rgba16f, hasDepth: false);
        if (paintedGlow == look.GlowDirection) return;
        paintedGlow = look.GlowDirection;
        Target(dome, new Vector4(0, 0, 1, 1));
        SetBlend(Blending.Replace);
        SetDepth(test: false, write: false);
        SetCull(Culling.None);
        Use(Program("Fullscreen.vert", "Dome.frag"));
        DrawFullScreen(1);
    }

    private void PaintSky()
    {
        SetDepth(test: true, write: false);
        // It fills only what nothing else covers: a part of the scene, as a sky sphere is, and no pass over the finished one.
        fills?.Begin("sky", ShareOfSample);
        PaintSky(Program("Fullscreen.vert", "Backdrop.frag", hasReversedDepth ? "" : "FAR_IS_ONE"), 0);
        fills?.End();
    }

    private void PaintSky(GpuProgram paint, float share)
    {
        SetBlend(Blending.Replace);
        SetCull(Culling.None);
        Use(paint);
        paint.Set("right", new Vector4(viewRight, 0));
        paint.Set("top", new Vector4(viewTop, 0));
        paint.Set("forward", new Vector4(viewForward, 0));
        Bind(paint, "dome", dome!.Name);
        DrawFullScreen(share);
    }

    // ---------- shadows ----------

    private void DrawShadowMap(Camera camera, Look look)
    {
        float half = look.ShadowReach;
        if (half <= 0 || frame.Sun.Y <= 0.05f) return;
        shadowMap ??= GpuTexture.MakeShadowMap(device, ShadowMapSize);
        var toward = new Vector3(frame.Sun.X, frame.Sun.Y, frame.Sun.Z);
        var side = Vector3.Normalize(Vector3.Cross(Vector3.UnitZ, toward));
        var top = Vector3.Cross(toward, side);
        // Whole texels of the world, or the shadows' rims would crawl while the camera moves.
        var focus = camera.Object.Forward * half * 0.85f;
        double texel = half * 2 / ShadowMapSize;
        float x = Snapped(side, focus, texel);
        float y = Snapped(top, focus, texel);
        float z = Vector3.Dot(toward, focus);
        float reach = half * 3;
        frame.ToShadowMap = new Matrix4x4(
            side.X / half, top.X / half, -toward.X / reach, 0,
            side.Y / half, top.Y / half, -toward.Y / reach, 0,
            side.Z / half, top.Z / half, -toward.Z / reach, 0,
            -x / half, -y / half, z / reach, 1);
        // A texel and a half of leeway, in the map's depth and in the world.
        frame.Sun.W = (float)texel * 1.5f / (reach * 2);
        frame.SunLight.W = (float)texel * 0.6f;

        Target(shadowMap, new Vector4(0, 0, 1, 1));
        gl.DepthFunc(DepthFunction.Lequal);
        gl.ClearDepth(1);
        Clear(null, true);
        gl.Enable(EnableCap.DepthClamp);
        SetBlend(Blending.Replace);
        SetDepth(test: true, write: true);
        var caster = Program("Shadow.vert", "Shadow.frag", hasReversedDepth ? "DEPTH_FROM_ZERO" : "");
        Use(caster);
        caster.Set("toMap", frame.ToShadowMap);
        Span<Vector4> values = stackalloc Vector4[3];
        // Shadows that fall beside the picture need not be drawn; none is longer than the map.
        var frustum = Frustum.Of(camera);
        var fall = -toward * half * 2;
        for (int i = 0; i < Graphics.RendererList.Count; i++)
        {
            if (Graphics.RendererList[i] is not MeshRenderer { CastsShadow: true, Reach: 0 } renderer || renderer.Mesh.IsFreed) continue;
            if (IsOnMap(renderer.WorldBounds))
                DrawCaster(caster, renderer.PlainMesh ?? renderer.Mesh, renderer.Object.LocalToWorld, values);
        }
        // Scenery that code asks for anew in every step: hills, tunnels and doors keep the sun out as well.
        for (int i = 0; i < Graphics.Requests.Count; i++)
        {
            var request = Graphics.Requests[i];
            if ((SceneryLayers >> request.Layer & 1) == 0 || request.Geometry is not Mesh { IsFreed: false } mesh) continue;
            if (request.Material.Shader is not { Style: ShaderStyle.Surface, Blend: BlendMode.None }) continue;
            if (IsOnMap(MeshRenderer.Transformed(mesh.Bounds, request.Matrix))) DrawCaster(caster, mesh, request.Matrix, values);
        }
        gl.Disable(EnableCap.DepthClamp);
        gl.DepthFunc(hasReversedDepth ? DepthFunction.Gequal : DepthFunction.Lequal);
        gl.ClearDepth(hasReversedDepth ? 0 : 1);

        bool IsOnMap(in Bounds bounds)
        {
            var center = bounds.Center - eye - focus;
            float radius = bounds.Extents.Length();
            return MathF.Abs(Vector3.Dot(center, side)) <= half + radius && MathF.Abs(Vector3.Dot(center, top)) <= half + radius
                && frustum.Touches(bounds, fall);
        }
    }

    private void DrawCaster(GpuProgram caster, Mesh mesh, Matrix4x4 m, Span<Vector4> values)
    {
        m.Translation -= eye;
        values[0] = new Vector4(m.M11, m.M21, m.M31, m.M41);
        values[1] = new Vector4(m.M12, m.M22, m.M32, m.M42);
        values[2] = new Vector4(m.M13, m.M23, m.M33, m.M43);
        fixed (Vector4* p = values) caster.SetObject(p, 3);
        var geometry = GpuGeometry.Of(device, mesh);
        SetCull(Culling.None);
        foreach (var part in mesh.Data.Parts)
        {
            if (part.Kind is not (SurfaceKind.Solid or SurfaceKind.Foliage)) continue;
            geometry.Draw(part.Start, part.Count);
            RenderStats.Draws++;
            RenderStats.Triangles += part.Count / 3;
        }
    }

    private float Snapped(Vector3 axis, Vector3 focus, double texel)
    {
        double eyeAlong = (double)axis.X * eye.X + (double)axis.Y * eye.Y + (double)axis.Z * eye.Z;
        return (float)(Math.Floor((eyeAlong + Vector3.Dot(axis, focus)) / texel) * texel - eyeAlong);
    }

    // ---------- wet ground ----------

    /// <summary>The scene upside down, half the size, with smaller copies as blur.</summary>
    private void DrawMirror(Camera camera, Look look)
    {
        mirror ??= GpuTexture.MakeTarget(
            device, Math.Max(1, scene!.Width / 2), Math.Max(1, scene.Height / 2), InternalFormat.Rgba16f, hasDepth: true, hasMipmaps: true);
        var upright = frame;
        var eyeAbove = eye;
        mirrorHeight = look.MirrorHeight;
        eye.Y = 2 * mirrorHeight - eye.Y;
        // From the eye's mirror image below the ground, places are mirrored again on their way to the picture.
        frame.ToPicture = Matrix4x4.CreateScale(1, -1, 1) * frame.ToPicture;
        frame.Picture = new Vector4(mirror.Width, mirror.Height, 0, mirrorHeight - eye.Y);
        frame.Mist.X = look.Mist.X - eye.Y;
        frame.Clock.W = 0;
        UploadFrame();
        CollectLamps();
        (viewRight.Y, viewTop.Y, viewForward.Y) = (-viewRight.Y, -viewTop.Y, -viewForward.Y);
        gl.FrontFace(FrontFaceDirection.Ccw);
        Target(mirror, new Vector4(0, 0, 1, 1));
        Clear(BackgroundLight(camera, false), true);
        Collect(camera);
        DrawQueued(look.HasSky, queue.Count);
        gl.FrontFace(FrontFaceDirection.CW);
        (viewRight.Y, viewTop.Y, viewForward.Y) = (-viewRight.Y, -viewTop.Y, -viewForward.Y);
        mirrorHeight = float.NaN;
        eye = eyeAbove;
        frame = upright;
        frame.Picture.Z = 1;
        CollectLamps();
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, mirror.Name);
        gl.GenerateMipmap(TextureTarget.Texture2D);
    }

    // ---------- the finished scene ----------

    private void FindRays(Look look)
    {
        raySource = default;
        if (!isHigh || look.Rays <= 0) return;
        var q = Vector4.Transform(new Vector4(Maths.NormalizeOrZero(look.RaysFrom) * 1000, 1), frame.ToPicture);
        // A world in the dark has no sun.
        var tint = Shader.GetGlobal("_TrackColorTint", Vector4.One);
        float sun = MathF.Min(MathF.Max(tint.X, MathF.Max(tint.Y, tint.Z)), 1);
        if (q.W > 0) raySource = new Vector3(q.X / q.W * 0.5f + 0.5f, q.Y / q.W * 0.5f + 0.5f, look.Rays * sun);
    }

    private void FindFlare(Camera camera)
    {
        flare = default;
        for (int i = 0; i < Graphics.LightList.Count; i++)
        {
            var light = Graphics.LightList[i];
            if (light.Flare <= 0 || light.Intensity <= 0) continue;
            var place = light.Kind == LightKind.Directional ? -light.Object.Forward * 10000 : light.Object.Position - eye;
            var q = Vector4.Transform(new Vector4(place, 1), frame.ToPicture);
            // A little beyond the edge its halo still reaches in.
            if (q.W <= 0 || MathF.Abs(q.X) > q.W * 1.2f || MathF.Abs(q.Y) > q.W * 1.2f) continue;
            flare = new Vector3(q.X / q.W * 0.5f + 0.5f, q.Y / q.W * 0.5f + 0.5f, light.Flare * light.Intensity);
            flareLight = new Vector4(light.Color.Rgb, MathF.Min(place.Length() * 0.6f, camera.Far * 0.98f));
            return;
        }
    }

    /// <summary>Turns the light of the scene into screen colours and lays them over the picture.</summary>
    private void Settle()
    {
        if (!sceneIsOpen) return;
        sceneIsOpen = false;
        var look = RenderSettings.Look;
        samples?.MergeInto(scene!, depthToo: raySource.Z > 0 || flare.Z > 0 || effectsReadDepth);
        SetDepth(test: false, write: false);
        SetCull(Culling.None);
        if (look.Bloom > 0) MakeBloom();
        if (raySource.Z > 0) MakeRays(look);
        bool isCoarse = scene!.Width != picture!.Width;
        SetBlend(pictureHasContent && !isCoarse ? Blending.Over : Blending.Replace);
        // Without several samples a pixel, edges are smoothed in the finished scene.
        var settle = Program("Fullscreen.vert", "Settle.frag", samples == null ? "SMOOTH" : "");
        Use(settle);
        settle.Set("strength", new Vector4(look.Bloom * 0.35f, raySource.Z, 0.42f, 0));
        settle.Set("flare", new Vector4(flare, (float)scene.Width / scene.Height));
        settle.Set("flareLight", flareLight);
        settle.Set("depthCurve", depthCurve);
        Bind(settle, "depth", scene.Depth);
        Bind(settle, "scene", scene.Name);
        Bind(settle, "bloom", look.Bloom > 0 ? bloom[0]!.Name : scene.Name);
        Bind(settle, "rays", raySource.Z > 0 ? rays!.Name : scene.Name);
        if (isCoarse) settled ??= GpuTexture.MakeTarget(device, scene.Width, scene.Height, InternalFormat.Rgba16f, hasDepth: false);
        var target = isCoarse ? settled! : GpuOf(picture);
        Target(target, new Vector4(0, 0, 1, 1));
        DrawFullScreen(ShareOfPicture(target));
        if (isCoarse)
        {
            var copy = Program("Fullscreen.vert", "Copy.frag", "KEEPS_ALPHA");
            Target(GpuOf(picture), new Vector4(0, 0, 1, 1));
            SetBlend(pictureHasContent ? Blending.Over : Blending.Replace);
            Use(copy);
            Bind(copy, "source", settled!.Name);
            DrawFullScreen(1);
        }
        pictureHasContent = true;
    }

    /// <summary>What is brighter than white spreads: halved again and again, then added up from the smallest.</summary>
    private void MakeBloom()
    {
        // The light look starts at a quarter of the size, where a pass costs next to nothing.
        int first = isHigh ? 1 : 2;
        int levels = isHigh ? MostBloomLevels : MostBloomLevels - 1;
        var down = Program("Fullscreen.vert", "BloomDown.frag");
        SetBlend(Blending.Replace);
        Use(down);
        var from = scene!;
        for (int i = 0; i < levels; i++)
        {
            int width = Math.Max(1, scene!.Width >> (first + i));
            int height = Math.Max(1, scene.Height >> (first + i));
            if (bloom[i] is { } old && (old.Width != width || old.Height != height))
            {
                old.Delete();
                bloom[i] = null;
            }
            bloom[i] ??= GpuTexture.MakeTarget(device, width, height, InternalFormat.Rgba16f, hasDepth: false);
            Target(bloom[i]!, new Vector4(0, 0, 1, 1));
            down.Set("texel", new Vector4(1f / from.Width, 1f / from.Height, i == 0 ? 1.05f : 0, i == 0 ? first : 1));
            Bind(down, "source", from.Name);
            DrawFullScreen(ShareOfPicture(bloom[i]!));
            from = bloom[i]!;
        }
        var up = Program("Fullscreen.vert", "BloomUp.frag");
        Use(up);
        // With alpha 0, what covers adds.
        SetBlend(Blending.Over);
        for (int i = levels - 1; i > 0; i--)
        {
            Target(bloom[i - 1]!, new Vector4(0, 0, 1, 1));
            up.Set("texel", new Vector4(1f / bloom[i]!.Width, 1f / bloom[i]!.Height, 0, 0));
            Bind(up, "source", bloom[i]!.Name);
            DrawFullScreen(ShareOfPicture(bloom[i - 1]!));
        }
    }

    /// <summary>How much bright distance lies between each pixel and the sun on the screen.</summary>
    private void MakeRays(Look look)
    {
        int width = Math.Max(1, scene!.Width / 2);
        int height = Math.Max(1, scene.Height / 2);
        rayLight ??= GpuTexture.MakeTarget(device, width, height, InternalFormat.Rgba16f, hasDepth: false);
        rays ??= GpuTexture.MakeTarget(device, width, height, InternalFormat.Rgba16f, hasDepth: false);
        SetBlend(Blending.Replace);
        var light = Program("Fullscreen.vert", "RayLight.frag");
        Use(light);
        light.Set("depthCurve", depthCurve);
        Bind(light, "scene", scene.Name);
        Bind(light, "depth", scene.Depth);
        Target(rayLight, new Vector4(0, 0, 1, 1));
        DrawFullScreen(ShareOfPicture(rayLight));
        var spread = Program("Fullscreen.vert", "Rays.frag");
        Use(spread);
        spread.Set("source", new Vector4(raySource.X, raySource.Y, look.RayReach, 0));
        Bind(spread, "light", rayLight.Name);
        Target(rays, new Vector4(0, 0, 1, 1));
        DrawFullScreen(ShareOfPicture(rays));
    }

    private float ShareOfPicture(GpuTexture target) => (float)target.Width * target.Height / (picture!.Width * picture.Height);

    private void DeleteLookTargets()
    {
        for (int i = 0; i < bloom.Length; i++)
        {
            bloom[i]?.Delete();
            bloom[i] = null;
        }
        mirror?.Delete();
        rayLight?.Delete();
        rays?.Delete();
        settled?.Delete();
        mirror = null;
        rayLight = null;
        rays = null;
        settled = null;
    }

    private void DeleteSkyAndShadows()
    {
        dome?.Delete();
        shadowMap?.Delete();
    }
}
