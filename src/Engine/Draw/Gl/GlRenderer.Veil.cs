using System.Numerics;

namespace Tarvik.Engine;

// Fades between scenes. Drawn like other boxes, one would read and write every pixel of the picture once more.
public sealed unsafe partial class GlRenderer
{
    /// <summary>What the last thing in the picture lays over all of it evenly, to be added when that is shown.</summary>
    private Vector4 veil;

    /// <returns>A colour and how much it hides; nothing for what has to be drawn.</returns>
    private Vector4 VeilOf(in DrawItem last, Camera camera)
    {
        if (last is not { Style: ShaderStyle.Box, Blend: BlendMode.Alpha, Count: 6, FirstIndex: 0, Geometry: DynamicMesh box })
            return default;
        if (camera.Viewport != new Vector4(0, 0, 1, 1) || HasEffects(camera)) return default;
        var indices = box.Indices;
        var color = box.Colors[indices[0]];
        int corners = 0;
        for (int i = 0; i < 6; i++)
        {
            if (box.Colors[indices[i]] != color) return default;
            var place = Vector3.Transform(box.Positions[indices[i]], last.World);
            var at = Vector4.Transform(new Vector4(place, 1), frame.ToPicture);
            if (MathF.Abs(at.X) < at.W || MathF.Abs(at.Y) < at.W) return default;
            corners |= 1 << ((at.X > 0 ? 1 : 0) + (at.Y > 0 ? 2 : 0));
        }
        return corners == 0b1111
            ? new Vector4(color.R, color.G, color.B, color.A) / 255 * (last.Material.Color * last.Color).ToVector()
            : default;
    }

    private bool HasEffects(Camera camera)
    {
        var components = camera.Object.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is ImageEffect effect && Runs(effect)) return true;
        }
        return false;
    }
}
