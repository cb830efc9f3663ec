using System.Numerics;
using Silk.NET.OpenGL;

namespace Tarvik.Engine;

// What a camera sees, and how each thing is drawn.
public sealed unsafe partial class GlRenderer
{
    private const int ObjectValues = 25;
    private const int MostLamps = 8;

    /// <summary>Scenery on this layer is left alone by lamps.</summary>
    private const int LayerWithoutLamps = 19;

    /// <summary>Scenery stands on these.</summary>
    private const int SceneryLayers = 1 << 14 | 1 << LayerWithoutLamps;

    private readonly DrawQueue queue = new();
    private readonly RibbonBuilder ribbons = new();
    private readonly List<(ParticleSystem, Bounds)> clouds = [];
    private Vector3 eye;
    private bool isFlat;
    private bool isWarm;

    /// <summary>On weak machines and in the mirror image, large scenery is coarser from here on.</summary>
    private const float CoarseFrom = 420;
    private const float CoarseFromInMirror = 110;

    /// <summary>Weak machines leave scenery out that is so many times its own size away: there it is a few points.</summary>
    private const float FarthestInSizes = 150;

    /// <summary>
    /// Weak machines let light fade by these parts of its size. What figures light up may be a warning, and stays longer.
    /// </summary>
    private const float NearLight = 0.6f;
    private const float NearLightOfScenery = 1.2f;
    private const float FaintestLight = 0.02f;

    /// <summary>
    /// Within this part of its distance, a thing comes into sight or one mesh takes another's place, point by point:
    /// what changes at once catches the eye.
    /// </summary>
    private const float Change = 0.1f;

    /// <summary>Height of the ground while its mirror image is drawn.</summary>
    private float mirrorHeight = float.NaN;

    private void Collect(Camera camera)
    {
        queue.Clear();
        isFlat = camera.Orthographic;
        bool isMirror = !float.IsNaN(mirrorHeight);
        var frustum = Frustum.Of(camera);
        ribbons.Begin(camera, eye, isHigh);
        for (int i = 0; i < Graphics.RendererList.Count; i++)
        {
            var renderer = Graphics.RendererList[i];
            if ((camera.CullingMask >> renderer.Object.Layer & 1) == 0) continue;
            var bounds = renderer.WorldBounds;
            if (!frustum.Touches(isMirror ? bounds with { Center = bounds.Center with { Y = 2 * mirrorHeight - bounds.Center.Y } } : bounds)) continue;
            if (renderer is ParticleSystem cloud)
            {
                ribbons.Weigh(cloud);
                clouds.Add((cloud, bounds));
            }
            else if (renderer is not MeshRenderer mesh) Add(renderer, bounds);
            else if (1 - (Vector3.Distance(bounds.Center, eye) - bounds.Extents.Length()) / SightOf(mesh, bounds.Extents.Length()) is > 0 and var left) Add(mesh, bounds, left);
        }
        ribbons.LimitLayers(isMirror ? 0.4f : isHigh ? 0.7f : 0.15f);
        foreach (var (cloud, bounds) in clouds) Add(cloud, bounds);
        clouds.Clear();
        ribbons.End();
        for (int i = 0; i < Graphics.Requests.Count; i++)
        {
            var request = Graphics.Requests[i];
            if ((camera.CullingMask >> request.Layer & 1) == 0) continue;
            // Meshes that code writes are where it says; modelled ones know how large they are.
            if (request.Geometry is Mesh && !isMirror
                && !frustum.Touches(MeshRenderer.Transformed(request.Geometry.Bounds, request.Matrix)))
            {
                continue;
            }
            Add(request, eye);
        }
        queue.Sort();
    }

    /// <summary>How far away a mesh can be seen: scenery vanishes where the fog has taken the colour of what is behind it.</summary>
    private float SightOf(MeshRenderer renderer, float size)
    {
        float sight = renderer.Reach > 0 ? ReachOf(renderer) : float.PositiveInfinity;
        // A village beyond the horizon costs as much as the one that the robot flies over.
        if (!isHigh && (SceneryLayers >> renderer.Object.Layer & 1) != 0) sight = MathF.Min(sight, size * FarthestInSizes);
        // Nobody counts the bolts in a puddle.
        if (!float.IsNaN(mirrorHeight)) sight = MathF.Min(sight * 0.4f, RenderSettings.Look.MirrorReach);
        bool isHiddenByFog = renderer.CastsShadow && frame.Fog.Z > 0
            && (frame.Fog.W > 0 || !RenderSettings.Look.HasSky || RenderSettings.Look.MeetsFogAtHorizon);
        return isHiddenByFog ? MathF.Min(sight, MathF.Max(RenderSettings.FogEnd, RenderSettings.Look.LeastSight)) : sight;
    }

    private float ReachOf(MeshRenderer renderer) => renderer.Reach * DetailShare;

    /// <summary>Weak machines show small things only from nearer.</summary>
    private float DetailShare => isHigh ? 1 : 0.5f;

    /// <summary>Signs must be read in time there as well.</summary>
    private float PlainShare => isHigh ? 1 : 0.7f;

    /// <param name="left">How much farther away it could still be seen, as a part of how far that is at most.</param>
    private void Add(MeshRenderer renderer, Bounds bounds, float left)
    {
        float distance = Vector3.Distance(bounds.Center, eye);
        float size = bounds.Extents.Length();
        var item = new DrawItem
        {
            Source = renderer.Object,
            World = renderer.Object.LocalToWorld,
            Color = Color.White,
            SunFactor = renderer.SunFactor,
            Layer = renderer.Object.Layer,
            Center = bounds.Center - eye,
            Radius = size,
            Reach = ReachOf(renderer),
            IsInTheWay = HidesSubject(bounds.Center - eye, size) && !BelongsToSubject(renderer.Object),
        };
        item.World.Translation -= eye;
        bool isMirror = !float.IsNaN(mirrorHeight);
        if (left < Change && !isMirror) item.Points = left / Change;
        float plain = renderer.PlainMesh == null ? 0 : 1 + (distance / (renderer.PlainFrom * PlainShare) - 1) / Change;
        if (plain is > 0 and < 1 && item.Points == 0 && !isMirror)
        {
            item.Points = plain;
            Add(renderer.PlainMesh!, renderer, distance, item);
            item.Points = plain - 1;
        }
        Add(plain < 1 ? renderer.Mesh : renderer.PlainMesh!, renderer, distance, item);
    }

    private void Add(Mesh mesh, MeshRenderer renderer, float distance, DrawItem item)
    {
        // What stands near keeps its shape, and so do figures and all that is small.
        float coarseFrom = !float.IsNaN(mirrorHeight) ? CoarseFromInMirror : isHigh ? float.PositiveInfinity : CoarseFrom;
        float outside = distance - item.Radius * 0.4f;
        if (item.Radius > CoarseMesh.LeastSize && outside > coarseFrom && CoarseMesh.CanServe(mesh))
            mesh = CoarseMesh.Of(mesh, outside / coarseFrom);
        if (mesh.IsFreed) return;
        item.Geometry = mesh;
        var materials = renderer.SharedMaterials;
        var parts = mesh.Data.Parts;
        float nearLight = (SceneryLayers >> item.Layer & 1) != 0 ? NearLightOfScenery : NearLight;
        for (int i = 0; i < parts.Length && i < materials.Length; i++)
        {
            item.FirstIndex = parts[i].Start;
            item.Count = parts[i].Count;
            item.SetMaterial(materials[i], parts[i].Kind);
            // Shafts and haze fill the picture several times, and hide what flies in them: weak machines go without.
            // Any other light fades there before the camera flies into it.
            float clear = isHigh || item.Style != ShaderStyle.Glow ? 1
                : item.Reach > 0 ? 0
                : Billboard.Clearness(item.Center, item.Radius * nearLight);
            if (clear < FaintestLight) continue;
            // Who flies before the camera may be as good as gone: that would fill the picture for nothing.
            if (item is { Style: ShaderStyle.Flat, Blend: BlendMode.Additive } && item.Material.Color is var c
                && MathF.Max(c.R, MathF.Max(c.G, c.B)) * c.A < FaintestLight)
            {
                continue;
            }
            item.Color = Color.White with { A = clear };
            if (renderer.Outline is { } outline && parts[i].Kind == SurfaceKind.Solid && float.IsNaN(mirrorHeight))
            {
                var line = item;
                line.SetMaterial(outline, SurfaceKind.Solid);
                queue.Add(line);
            }
            if (item.Points == 0 || item.CanHaveGaps)
            {
                queue.Add(item);
                continue;
            }
            // Light comes and goes softly; water, and what stands behind all haze, changes where it matters least.
            float share = MathF.Abs(item.Points);
            if (item.Style == ShaderStyle.Glow) queue.Add(item with { Color = Color.White with { A = share * clear } });
            else if (share >= 0.5f) queue.Add(item with { Points = 0 });
        }
    }

    private bool BelongsToSubject(SceneObject thing) => subjectRoot != null ? thing.Root == subjectRoot : thing.Layer == subjectLayer;

    private bool HidesSubject(Vector3 center, float radius)
    {
        if (frame.Subject.W == 0 || !float.IsNaN(mirrorHeight)) return false;
        var subject = frame.Subject.AsVector3();
        float far = subject.Length(), ahead = Vector3.Dot(center, subject) / far;
        return ahead - radius < 0.9f * far && ahead + radius > 0
            && Vector3.Distance(center, subject * (ahead / far)) - radius < 1.3f * frame.Subject.W;
    }

    private void Add(Renderer renderer, Bounds bounds)
    {
        var ((first, count), material) = renderer switch
        {
            LineRenderer line => (ribbons.Add(line), line.Material),
            TrailRenderer trail => (ribbons.Add(trail), trail.Material),
            ParticleSystem system => (ribbons.Add(system), system.Material),
            _ => default,
        };
        if (count == 0) return;
        var item = new DrawItem
        {
            Geometry = ribbons.Mesh,
            Source = renderer.Object,
            FirstIndex = first,
            Count = count,
            World = Matrix4x4.Identity,
            Color = Color.White,
            SunFactor = 1,
            Layer = renderer.Object.Layer,
            Center = bounds.Center - eye,
            Radius = bounds.Extents.Length(),
            Fade = material.MainTexture != null ? 0 : renderer is ParticleSystem ? 2 : 1,
        };
        item.SetMaterial(material, SurfaceKind.Solid);
        queue.Add(item);
    }

    private void Add(in DrawRequest request, Vector3 origin)
    {
        if (request.Geometry.IsFreed) return;
        var world = request.Matrix;
        world.Translation -= origin;
        var bounds = MeshRenderer.Transformed(request.Geometry.Bounds, world);
        var item = new DrawItem
        {
            Geometry = request.Geometry,
            World = world,
            Color = request.Color,
            SunFactor = 1,
            Layer = request.Layer,
            Center = bounds.Center,
            Radius = bounds.Extents.Length(),
            IsRequest = true,
        };
        if (request.Geometry is DynamicMesh written)
        {
            item.Count = written.IndexCount;
            item.SetMaterial(request.Material, SurfaceKind.Solid);
            if (item.Count > 0) queue.Add(item);
            return;
        }
        foreach (var part in ((Mesh)request.Geometry).Data.Parts)
        {
            item.FirstIndex = part.Start;
            item.Count = part.Count;
            item.SetMaterial(request.Material, part.Kind);
            queue.Add(item);
        }
    }

    private void DrawQueued(bool paintsSky, int count)
    {
        // Nothing is cut off far away: fog has hidden it, or it is a sky or a planet that stands there on purpose.
        if (!isFlat) gl.Enable(EnableCap.DepthClamp);
        for (int i = 0; i < count; i++)
        {
            ref readonly var item = ref queue[i];
            // Seen from below, water and ground would hide all that they mirror.
            if (item.Style is ShaderStyle.Water or ShaderStyle.Land && !float.IsNaN(mirrorHeight)) continue;
            if (item.Style == ShaderStyle.Sky) paintsSky = false;
            // Behind everything solid, but under all that lets it shine through.
            if (paintsSky && item.Queue > Shader.Foliage.Queue)
            {
                PaintSky();
                paintsSky = false;
            }
            Measure(item);
            Draw(item);
            fills?.End();
            GivePixelsBack();
        }
        SetBackdrop(InScene);
        if (paintsSky) PaintSky();
        gl.Disable(EnableCap.DepthClamp);
    }

    /// <summary>What one filled sample is of the whole picture.</summary>
    private float ShareOfSample =>
        1f / (picture!.Width * picture.Height) / (samples != null && !isFlat && float.IsNaN(mirrorHeight) ? SamplesPerPixel : 1);

    private void Measure(in DrawItem item)
    {
        if (fills == null) return;
        string name = item.Source != null
            ? $"{item.Source.Root.Name} {item.Style}"
            : $"{item.Material.Shader} with {item.Material.MainTexture?.Name ?? "nothing"}";
        fills.Begin(float.IsNaN(mirrorHeight) ? name : $"{name}, mirrored", ShareOfSample);
    }

    private void Draw(in DrawItem item)
    {
        var geometry = GpuGeometry.Of(device, item.Geometry);
        var material = item.Material;
        var used = ProgramFor(item);
        Use(used);
        bool isSolid = item.Blend == BlendMode.None
            && item.Style is ShaderStyle.Surface or ShaderStyle.Foliage or ShaderStyle.Flat or ShaderStyle.Land;
        bool isBackdrop = item.IsBackdrop && !isFlat;
        SetDepth(test: !isFlat || isSolid, write: isSolid || isBackdrop && item.Blend == BlendMode.None);
        SetBlend(item.Blend switch
        {
            BlendMode.None => Blending.Replace,
            BlendMode.Subtractive => isFlat ? Blending.Subtract : Blending.Darken,
            _ => Blending.Over,
        });
        SetCoverage(samples != null && item.Style == ShaderStyle.Foliage);
        // Shadows lie exactly on their ground.
        SetLifted(!isFlat && item.Blend == BlendMode.Subtractive);
        SetBackdrop(isBackdrop ? item.Queue - Shader.Sky.Queue : InScene);
        bool isMirrored = item.World.GetDeterminant() < 0;
        // Skies are seen from inside; of a world that stands before them, the far side is hidden.
        bool hasTwoSides = item.IsRequest || item.Style is not (ShaderStyle.Surface or ShaderStyle.Flat)
            && !(isBackdrop && item is { Blend: BlendMode.None, Style: ShaderStyle.Sprite });
        SetCull(hasTwoSides ? Culling.None : isMirrored ? Culling.BackOfMirrored : Culling.Back);

        Span<Vector4> values = stackalloc Vector4[ObjectValues];
        values.Clear();
        ref readonly var m = ref item.World;
        values[0] = new Vector4(m.M11, m.M21, m.M31, m.M41);
        values[1] = new Vector4(m.M12, m.M22, m.M32, m.M42);
        values[2] = new Vector4(m.M13, m.M23, m.M33, m.M43);
        values[3] = (material.Color * item.Color).ToVector();
        values[4] = new Vector4(item.SunFactor, 0, isMirrored ? -1 : 1, MannerOf(material.Shader));
        values[5] = new Vector4(TextureOrigin(item), material.MainTexture != null ? 1 : 0);
        values[6] = new Vector4(material.MainTextureOffset, item.Fade, 0);
        values[7] = new Vector4(material.MainTextureScale, 0, 0);
        if (item.Reach > 0 && item.Style is (ShaderStyle.Foliage or ShaderStyle.Glow)) values[6].W = 1 / item.Reach;
        int count = 9;
        if (item.Style is ShaderStyle.Surface or ShaderStyle.Foliage or ShaderStyle.Water)
        {
            values[7] = default;
            if (item.Blend == BlendMode.Additive) values[6].Z = 1;
            if (IsImpact(material.Shader)) SetImpact(material, values);
            else if (material.ValueNames.Length > 0) SetDust(material, values);
            if (item.Layer != LayerWithoutLamps) count += 2 * ChooseLamps(item, values);
        }
        // An impact's reach is above 0.
        if (item.Points != 0 && values[7].W <= 0) values[7].W = item.Points > 0 ? -item.Points : item.Points - 1;
        if (item.Style == ShaderStyle.Land)
        {
            RenderSettings.Look.Land.Fill(values[7..], material);
            count = ObjectValues;
            Bind(used, "landForm", material.GetTexture("_Form") ?? Texture.White);
            Bind(used, "landMap", material.GetTexture("_Map") ?? Texture.Clear);
        }
        else if (item.Style == ShaderStyle.Water)
        {
            var drift = material.Get("_WaterUvOffset");
            values[6].Z = drift.X;
            values[6].W = drift.Y;
        }
        else if (item.Style == ShaderStyle.Sky)
        {
            var drift = material.Get("_BlendTex");
            values[6].Z = drift.X;
            values[6].W = drift.Y;
            Bind(used, "secondTexture", material.GetTexture("_BlendTex") ?? Texture.Clear);
            if (ShowsDome(material)) Bind(used, "dome", dome!.Name);
        }
        Bind(used, "mainTexture", material.MainTexture ?? Texture.White);
        fixed (Vector4* p = values) used.SetObject(p, count);
        if (item.IsSeeThroughModel && !isFlat)
        {
            // Its depth first: then only its outside shows, not all the parts within it on top of each other.
            SetDepth(test: true, write: true);
            gl.ColorMask(false, false, false, false);
            geometry.Draw(item.FirstIndex, item.Count);
            gl.ColorMask(true, true, true, true);
            SetDepth(test: true, write: false);
        }
        geometry.Draw(item.FirstIndex, item.Count);
        RenderStats.Draws++;
        RenderStats.Triangles += item.Count / 3;
    }

    /// <summary>Compiles what any shader may need, and draws nothing worth seeing with it: some drivers wait for that.</summary>
    private void WarmShaders()
    {
        if (isWarm || !Graphics.WantsWarmShaders) return;
        isWarm = true;
        Target(scene!, new Vector4(0, 0, 1, 1));
        gl.Viewport(0, 0, 1, 1);
        bool quality = isHigh;
        foreach (var shader in Shader.All)
        {
            if (shader.Style == ShaderStyle.Effect) continue;
            var item = new DrawItem { Style = shader.Style, Blend = shader.Blend, Material = new Material(shader) };
            for (int i = 0; i < 3; i++)
            {
                isHigh = i == 0;
                mirrorHeight = i == 2 ? 0 : float.NaN;
                Use(ProgramFor(item));
                DrawFullScreen(0);
                Use(ProgramFor(item with { IsInTheWay = true }));
                DrawFullScreen(0);
            }
        }
        isHigh = quality;
        mirrorHeight = float.NaN;
    }

    private GpuProgram ProgramFor(in DrawItem item)
    {
        string quality = !float.IsNaN(mirrorHeight) ? "LOW MIRRORED_PICTURE" : isHigh ? "" : "LOW";
        return item.Style switch
        {
            ShaderStyle.Foliage => Program("Model.vert", "Surface.frag", quality switch
            {
                "" => item.HasGaps ? "FOLIAGE GAPS" : "FOLIAGE",
                "LOW" => item.HasGaps ? "FOLIAGE GAPS LOW" : "FOLIAGE LOW",
                _ => "FOLIAGE LOW MIRRORED_PICTURE",
            }),
            ShaderStyle.Glow => Program("Model.vert", "Glow.frag"),
            ShaderStyle.Water => Program("Model.vert", "Water.frag"),
            ShaderStyle.Land => Program("Model.vert", "Land.frag", isHigh ? "LAND" : "LAND LOW"),
            ShaderStyle.Flat =>
                Program("Model.vert", "Flat.frag", item.Blend == BlendMode.Additive ? "ADDITIVE" : item.HasGaps ? "GAPS" : ""),
            ShaderStyle.Outline => Program("Model.vert", "Flat.frag", "OUTLINE"),
            ShaderStyle.Sky => Program("Sprite.vert", "SkySphere.frag", ShowsDome(item.Material) ? "DOME" : ""),
            ShaderStyle.Sprite => Program("Sprite.vert", "Sprite.frag", item.Blend switch
            {
                BlendMode.None => "TEXTURED OPAQUE",
                BlendMode.Additive => "TEXTURED ADDITIVE",
                BlendMode.Subtractive => "TEXTURED SUBTRACTIVE",
                _ => "TEXTURED",
            }),
            ShaderStyle.Box => Program("Sprite.vert", "Sprite.frag", item.Blend == BlendMode.Additive ? "ADDITIVE" : ""),
            ShaderStyle.Font => Program("Sprite.vert", "Sprite.frag", "FONT"),
            ShaderStyle.Ribbon =>
                Program("Sprite.vert", "Sprite.frag", item.Blend == BlendMode.Additive ? "TEXTURED RIBBON ADDITIVE" : "TEXTURED RIBBON"),
            ShaderStyle.Surface when item.HasGaps && float.IsNaN(mirrorHeight) =>
                Program("Model.vert", "Surface.frag", isHigh ? "GAPS" : "GAPS LOW"),
            _ => Program("Model.vert", "Surface.frag", item.Material.Shader == Shader.Vista ? $"VISTA {quality}".TrimEnd() : quality),
        };
    }

    /// <summary>
    /// Where the camera stands in the frame that surfaces are projected in. That frame is the world, moved by whole
    /// steps to near the thing, so that a float still holds a texel far out.
    /// </summary>
    private Vector3 TextureOrigin(in DrawItem item)
    {
        if (item.Material.Shader == Shader.Vista) return -item.World.Translation;
        // Its traces and its map belong to places of the world.
        if (item.Style == ShaderStyle.Land) return eye;
        // Built of many factors, so that most tile sizes divide it and no seam shows where the next step begins.
        const float step = 60000;
        var near = eye + item.Center;
        return eye - new Vector3(MathF.Round(near.X / step), MathF.Round(near.Y / step), MathF.Round(near.Z / step)) * step;
    }

    /// <summary>What sets shaders apart that one program serves.</summary>
    private static float MannerOf(Shader shader)
    {
        if (shader == Shader.TrackColor) return 1;
        if (shader == Shader.LitedDiffuseGlow) return 2;
        return shader == Shader.DiffuseColor || shader == Shader.DiffuseColorAdd ? 3 : 0;
    }

    /// <summary>A sky sphere without a picture shows the look's own sky, in the sphere's colour.</summary>
    private static bool ShowsDome(Material material) => material.MainTexture == null && RenderSettings.Look.HasSky;

    private static bool IsImpact(Shader shader) =>
        shader == Shader.BossBSRImpact || shader == Shader.BossBSImpact || shader == Shader.BossLDImpact;

    private void SetImpact(Material material, Span<Vector4> values)
    {
        var impact = material.Get("_Impact");
        values[7] = new Vector4(new Vector3(impact.X, impact.Y, impact.Z) - eye, impact.W);
        values[8] = material.Get("_Color2");
        values[3] = Vector4.One;
    }

    /// <summary>Wind-blown dust: the games move it and say how thick it is.</summary>
    private static void SetDust(Material material, Span<Vector4> values)
    {
        var drift = material.Get("_MainTexBlur");
        // At 400 the storm is at its height.
        values[8] = new Vector4(drift.X, drift.Y, Math.Clamp(material.Get("_Mul").X / 400, 0, 1.5f), 0);
    }

    /// <summary>The lamps that reach the thing, the nearest ones if there are too many; returns how many.</summary>
    private int ChooseLamps(in DrawItem item, Span<Vector4> values)
    {
        Span<float> distances = stackalloc float[MostLamps];
        int count = 0;
        for (int i = 0; i < lamps.Count; i++)
        {
            var lamp = lamps[i];
            if ((lamp.Layers >> item.Layer & 1) == 0) continue;
            float distance = Vector3.Distance(lamp.Place, item.Center) - item.Radius;
            if (distance > lamp.Range) continue;
            int at = count;
            while (at > 0 && distances[at - 1] > distance) at--;
            if (at == MostLamps) continue;
            for (int k = Math.Min(count, MostLamps - 1); k > at; k--)
            {
                distances[k] = distances[k - 1];
                values[9 + 2 * k] = values[7 + 2 * k];
                values[10 + 2 * k] = values[8 + 2 * k];
            }
            distances[at] = distance;
            values[9 + 2 * at] = new Vector4(lamp.Place, 1 / lamp.Range);
            values[10 + 2 * at] = lamp.Light;
            count = Math.Min(count + 1, MostLamps);
        }
        values[4].Y = count;
        return count;
    }
}
