using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Content.Models.Robots;
using static Tarvik.Content.Kit.Palette;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Models.Shell;

/// <summary>
/// The mark of the house: a blade between two wings, which is a T as well. It is made of the robots' armour and looks
/// the same from both sides, since it turns.
/// </summary>
public sealed class Emblem : IContentModule
{
    private static readonly RobotPaints Paints = RobotPaints.Standard;

    /// <summary>Outlines of the right wing's three feathers, from the top, and where their painted tips begin.</summary>
    private static readonly (Vector2[] Outline, float TipFrom)[] Feathers =
    [
        ([new(2.1f, 6.0f), new(6.2f, 7.1f), new(16.2f, 13.2f), new(11.9f, 7.1f), new(6.5f, 4.5f), new(2.3f, 3.8f)], 11.4f),
        ([new(2.2f, 3.1f), new(6.3f, 3.8f), new(13.1f, 7.7f), new(9.8f, 3.2f), new(5.8f, 1.5f), new(2.1f, 1.1f)], 9.1f),
        ([new(2.0f, .4f), new(5.2f, 1f), new(10f, 3.7f), new(7.4f, .1f), new(4.4f, -1.1f), new(1.8f, -1.4f)], 6.9f),
    ];

    public void Register(ContentCatalog catalog)
    {
        catalog.Model("Embleme", () => Build().Build(2, 2, 96));
        catalog.ExpectParts("Embleme", "BLADE", "CORE", "WINGD", "WINGG", "RING");
    }

    public static Rig Build()
    {
        var rig = new Rig();
        rig.Add("Embleme", null, Vector3.Zero);
        rig.Add("RING", "Embleme", Vector3.Zero, Ring());
        rig.Add("BLADE", "Embleme", Vector3.Zero, Blade());
        rig.Add("CORE", "BLADE", new Vector3(0, 2.2f, 0), Core());
        rig.Pair("WING*", "Embleme", new Vector3(2, 2, 0), Wing());
        return rig;
    }

    private static Solid Blade()
    {
        var stem = Extrude(Paints.Shell, 2.3f, .42f, Symmetric(new(0, -12.6f), new(1.0f, -7.2f), new(1.2f, -2.6f), new(1.6f, .4f), new(1.8f, 6.2f), new(1.05f, 10.4f), new(0, 9)));
        // Dark plates down the middle of both faces, and a painted point.
        var inlay = Extrude(Paints.Under, 2.62f, .14f, Symmetric(new(0, -9), new(.48f, -6.4f), new(.58f, -1.6f), new(.98f, .2f), new(1.08f, 5.4f), new(.5f, 8), new(0, 7.3f)));
        var point = Extrude(Paints.Accent, 2.5f, .3f, Symmetric(new(0, -14.4f), new(.95f, -9.2f), new(0, -10.2f)));
        return stem.Add(inlay, point);
    }

    private static Solid Core()
    {
        var frame = Extrude(Steel, 2.95f, .16f, Symmetric(new(0, -.6f), new(1.02f, 1.1f), new(1.02f, 3.3f), new(0, 5)));
        var light = Extrude(Paints.Light, 3.2f, .22f, Symmetric(new(0, .1f), new(.68f, 1.4f), new(.68f, 3), new(0, 4.3f)));
        return frame.Add(light);
    }

    private static Solid Wing()
    {
        var wing = new Solid();
        foreach (var (outline, tipFrom) in Feathers)
        {
            var middle = Vector2.Zero;
            foreach (var point in outline) middle += point / outline.Length;
            // A darker plate behind each shell leaves an even rim around it.
            wing.Add(Extrude(Paints.Under, 1.05f, .12f, Array.ConvertAll(outline, p => p + Vector2.Normalize(p - middle) * .3f)));
            wing.Add(Extrude(Paints.Small, 1.6f, .26f, Cut(outline, tipFrom, keepInner: true)));
            wing.Add(Extrude(Paints.Accent, 1.6f, .26f, Cut(outline, tipFrom + .22f, keepInner: false)));
        }
        return wing;
    }

    /// <summary>Two arcs that carry everything; they are open below and above.</summary>
    private static Solid Ring()
    {
        var ring = new Solid();
        for (int i = 0; i < 2; i++)
        {
            const int Steps = 18;
            var outline = new Vector2[2 * (Steps + 1)];
            for (int k = 0; k <= Steps; k++)
            {
                float angle = (-72 + 116f * k / Steps) * MathF.PI / 180;
                float tip = MathF.Min(1, MathF.Min(k, Steps - k) / 3f);
                var direction = new Vector2(MathF.Cos(angle), MathF.Sin(angle));
                if (i == 1) direction.X = -direction.X;
                outline[k] = direction * (10.2f + .5f * tip);
                outline[^(k + 1)] = direction * (10.1f - .3f * tip);
            }
            ring.Add(Extrude(Steel.In(0xC4D2DC), .7f, .16f, outline));
        }
        return ring;
    }

    /// <summary>A right half from the foot to the top, and its mirror image.</summary>
    private static Vector2[] Symmetric(params Vector2[] half) =>
        [.. half, .. half.Reverse().Where(p => p.X != 0).Select(p => p with { X = -p.X })];

    /// <summary>The part of an outline on one side of an upright line.</summary>
    private static Vector2[] Cut(Vector2[] outline, float x, bool keepInner)
    {
        var kept = new List<Vector2>();
        for (int i = 0; i < outline.Length; i++)
        {
            var (a, b) = (outline[i], outline[(i + 1) % outline.Length]);
            if (a.X <= x == keepInner) kept.Add(a);
            if (a.X <= x != b.X <= x) kept.Add(Vector2.Lerp(a, b, (x - a.X) / (b.X - a.X)));
        }
        return [.. kept];
    }
}
