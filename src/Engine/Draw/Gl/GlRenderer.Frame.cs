using System.Numerics;
using Silk.NET.OpenGL;

namespace Tarvik.Engine;

// Light and air of a picture: the games' numbers and the look of the place, brought together.
public sealed unsafe partial class GlRenderer
{
    private readonly List<Lamp> lamps = [];

    /// <summary>The camera's directions, as long as half the picture is wide and high at distance 1.</summary>
    private Vector3 viewRight;
    private Vector3 viewTop;
    private Vector3 viewForward;

    /// <summary>What belongs to the subject shares its layer, and never hides it.</summary>
    private int subjectLayer;

    /// <summary>In a crowd, this is all that belongs to it.</summary>
    private SceneObject? subjectRoot;

    private readonly record struct Lamp(Vector3 Place, float Range, Vector4 Light, int Layers);

    private void SetFrame(Camera camera, bool holdsLight)
    {
        var look = RenderSettings.Look;
        eye = camera.Object.Position;
        var turn = Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(camera.Object.Rotation));
        frame = default;
        frame.ToPicture = turn * ForDepth(camera.Projection);
        frame.Clock = new Vector4((float)(Clock.Time % 3600), holdsLight ? 1 : 0, look.Exposure, holdsLight && samples != null ? 1 : 0);
        frame.Picture = new Vector4(scene!.Width, scene.Height, 0, look.MirrorHeight - eye.Y);
        float slope = MathF.Tan(camera.FieldOfView * Maths.DegreesToRadians / 2);
        viewRight = camera.Object.Right * slope * camera.Aspect;
        viewTop = camera.Object.Up * slope;
        viewForward = camera.Object.Forward;
        SetSun(look);
        SetFog(look);
        // Under water little light comes down: what shines by itself stands out.
        float daylight = look.DimBelow > eye.Y ? MathF.Exp((eye.Y - look.DimBelow) / look.DimDepth) : 1;
        frame.SunLight *= daylight;
        frame.AmbientUp *= daylight;
        frame.AmbientDown *= daylight;
        frame.FogLight = new Vector4(new Vector3(frame.FogLight.X, frame.FogLight.Y, frame.FogLight.Z) * daylight, frame.FogLight.W);
        frame.Rim = new Vector4(look.Rim * daylight, 0);
        frame.Horizon = new Vector4(look.Horizon, 0);
        frame.Middle = new Vector4(look.Middle, 0);
        frame.Zenith = new Vector4(look.Zenith, 0);
        frame.Glow = new Vector4(look.Glow, 0);
        frame.GlowDirection = new Vector4(Maths.NormalizeOrZero(look.GlowDirection), 0);
        frame.Ground = new Vector4(look.Ground, look.Clouds);
        frame.Cover = look.Cover;
        frame.CoverSurface = look.CoverSurface;
        frame.Mist = new Vector4(look.Mist.X - eye.Y, MathF.Max(look.Mist.Y, 0.1f), look.Mist.Z, 0);
        frame.Absorb = new Vector4(look.Absorb, look.Caustics);
        var tint = Shader.GetGlobal("_TrackColorTint", Vector4.One);
        frame.TrackTint = tint * tint;
        frame.MistLight = new Vector4(look.MistColor, 0) * frame.TrackTint;
        if (camera.Subject is { IsAlive: true } subject)
        {
            frame.Subject = new Vector4(subject.Position - eye, camera.SubjectRadius);
            subjectLayer = subject.Layer;
            subjectRoot = camera.IsSubjectInCrowd ? subject.Root : null;
        }
        UploadFrame();
        CollectLamps();
    }

    private void SetSun(Look look)
    {
        Light? shining = null;
        bool hasSun = false;
        for (int i = 0; i < Graphics.LightList.Count; i++)
        {
            var light = Graphics.LightList[i];
            // A light that reaches no layer is there for its flare.
            if (light.Kind != LightKind.Directional || light.LayerMask == 0) continue;
            hasSun = true;
            if (shining == null || light.Intensity > shining.Intensity) shining = light;
        }
        var toward = look.Sun != Vector3.Zero ? look.Sun : shining != null ? -shining.Object.Forward : new Vector3(0.58f, 0.62f, -0.62f);
        // A scene without any light of its own, such as a model on a table, is lit by the look alone.
        var strength = hasSun ? Share(shining!.Color * shining.Intensity, look.UsualSun) : Vector3.One;
        var around = Share(RenderSettings.Ambient, look.UsualAmbient);
        frame.Sun = new Vector4(Maths.NormalizeOrZero(toward), 0);
        frame.SunLight = new Vector4(look.SunColor * strength, 0);
        frame.AmbientUp = new Vector4(look.AmbientUp * around, 0);
        frame.AmbientDown = new Vector4(look.AmbientDown * around, 0);
    }

    private void SetFog(Look look)
    {
        float length = RenderSettings.FogEnd - RenderSettings.FogStart;
        bool isFoggy = RenderSettings.Fog && RenderSettings.FogEnd > 0;
        frame.Fog = new Vector4(RenderSettings.FogStart, 1 / MathF.Max(length, 0.001f), isFoggy ? 1 : 0, 0);
        var light = Tone.LightThatShows(RenderSettings.FogColor.Rgb, look.Exposure);
        if (look.HasSky)
        {
            // The sky lends the fog its colours in every direction; the games' fog colour says how bright and of what tint.
            var usual = look.UsualFog is { } color ? Tone.LightThatShows(color.Rgb, look.Exposure) : Vector3.Zero;
            if (usual != Vector3.Zero)
            {
                light = Vector3.Min(light / Vector3.Max(usual, new Vector3(0.004f)), new Vector3(4));
                // Half of the tint will do: a sky in a single pure colour looks like a broken picture.
                light = Vector3.Lerp(new Vector3(Vector3.Dot(light, new Vector3(0.3f, 0.6f, 0.1f))), light, 0.5f);
                frame.Fog.W = 1;
            }
        }
        // Under a clear sky no air is black, as long as the place isn't.
        if (look.IsSkyClear) light = Vector3.Max(light, Shader.GetGlobal("_TrackColorTint", Vector4.One).AsVector3() * 0.1f);
        frame.FogLight = new Vector4(light, look.IsSkyClear ? 0 : 1);
    }

    /// <summary>How much of the light that the look was made for is there now.</summary>
    private static Vector3 Share(Color now, Color usual) => now.Rgb / Vector3.Max(usual.Rgb, new Vector3(0.02f));

    private void CollectLamps()
    {
        lamps.Clear();
        for (int i = 0; i < Graphics.LightList.Count; i++)
        {
            var light = Graphics.LightList[i];
            if (light.Kind != LightKind.Point || light.Intensity <= 0 || light.Range <= 0) continue;
            lamps.Add(new Lamp(light.Object.Position - eye, light.Range, light.Color.ToVector() * light.Intensity, light.LayerMask));
        }
    }

    /// <summary>From the engine's depth of 0 to 1 to the one that this context uses.</summary>
    private Matrix4x4 ForDepth(Matrix4x4 projection)
    {
        if (hasReversedDepth)
        {
            projection.M13 = projection.M14 - projection.M13;
            projection.M23 = projection.M24 - projection.M23;
            projection.M33 = projection.M34 - projection.M33;
            projection.M43 = projection.M44 - projection.M43;
            return projection;
        }
        projection.M13 = 2 * projection.M13 - projection.M14;
        projection.M23 = 2 * projection.M23 - projection.M24;
        projection.M33 = 2 * projection.M33 - projection.M34;
        projection.M43 = 2 * projection.M43 - projection.M44;
        return projection;
    }

    private void UploadFrame()
    {
        gl.BindBuffer(BufferTargetARB.UniformBuffer, frameValues);
        fixed (FrameBlock* p = &frame)
            gl.BufferData(BufferTargetARB.UniformBuffer, (nuint)sizeof(FrameBlock), p, BufferUsageARB.StreamDraw);
        gl.BindBufferBase(BufferTargetARB.UniformBuffer, 0, frameValues);
    }
}
