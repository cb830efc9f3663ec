using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content.Game2.Enemies;

/// <summary>What all bodies of the army are dressed in: folding fans, pleated lanterns, needles.</summary>
internal static class Dress
{
    /// <summary>
    /// A folding fan spread round the origin in the plane z = 0, its lining ahead. Angles run from the right (0) over the
    /// top (90) to the left.
    /// </summary>
    /// <param name="length">Length of the pleats by their place in the fan, 0 to 1.</param>
    /// <param name="root">Share of the length that is bare sticks.</param>
    /// <param name="fold">Depth of the pleats as a share of the radius.</param>
    public static Solid Fan(
        Livery livery, int pleats, float from, float to, Func<float, float> length, float root = .12f, float fold = .045f,
        float border = .07f)
    {
        var (inner, outer) = (new Vector2[pleats * 2 + 1], new Vector2[pleats * 2 + 1]);
        for (int i = 0; i < outer.Length; i++)
        {
            float t = (float)i / (pleats * 2);
            var (sin, cos) = MathF.SinCos((from + (to - from) * t) * MathF.PI / 180);
            float reach = length(t);
            inner[i] = new Vector2(cos, sin) * reach * root;
            // Each pleat ends in a point.
            outer[i] = new Vector2(cos, sin) * reach * (i % 2 == 0 ? .94f : 1);
        }
        var fan = Pleated(livery, inner, outer, fold, border);
        // Sticks lie in the folds and show from outside.
        for (int i = 0; i < outer.Length; i += 2)
        {
            bool isGuard = i == 0 || i == outer.Length - 1;
            float reach = outer[i].Length(), width = reach * (isGuard ? .013f : .007f) + .07f, depth = reach * fold;
            var stick = Solid.Hull(livery.Rib, 0,
                new(0, width, 0), new(0, -width, 0), new(0, 0, -width * 2.4f), new(reach, width * .5f, -depth), new(reach, -width * .5f, -depth), new(reach, 0, -depth - width * 2));
            fan.Add(stick.RotZ(from + (to - from) * i / (outer.Length - 1)));
        }
        return fan;
    }

    /// <summary>Folded cloth between two lines of equal, odd length in the plane z = 0; the folds run from one line to the other.</summary>
    public static Solid Pleated(Livery livery, Vector2[] inner, Vector2[] outer, float fold, float border)
    {
        var cloth = new Solid();
        var back = new Vector3(0, 0, -.1f);
        void Face(Paint paint, Vector3 outward, params Vector3[] corners)
        {
            var face = new Face(corners, paint, new SmoothGroup());
            if (Vector3.Dot(face.Area, outward) < 0) Array.Reverse(corners);
            cloth.Faces.Add(face);
        }
        // Inner line, beginning of the border, outer line.
        Vector3 At(int i, int ring)
        {
            float share = ring switch { 0 => 0, 1 => 1 - border, _ => 1 };
            float depth = Vector2.Distance(inner[i], outer[i]) * fold * share * (i % 2 == 0 ? -1 : 1);
            return new(Vector2.Lerp(inner[i], outer[i], share), depth);
        }
        for (int i = 0; i + 1 < inner.Length; i++)
        {
            Face(livery.Lining, Vector3.UnitZ, At(i, 0), At(i, 1), At(i + 1, 1), At(i + 1, 0));
            Face(livery.Rib, Vector3.UnitZ, At(i, 1), At(i, 2), At(i + 1, 2), At(i + 1, 1));
            Face(livery.Cloth, -Vector3.UnitZ, At(i, 0) + back, At(i, 1) + back, At(i + 1, 1) + back, At(i + 1, 0) + back);
            Face(livery.Rib, -Vector3.UnitZ, At(i, 1) + back, At(i, 2) + back, At(i + 1, 2) + back, At(i + 1, 1) + back);
            Face(livery.Rib, At(i, 2) - At(i, 0), At(i, 2), At(i, 2) + back, At(i + 1, 2) + back, At(i + 1, 2));
        }
        return cloth;
    }

    /// <summary>
    /// A fan modelled open, at the right of its hinge at the origin, is folded back so that only its cloth shows.
    /// <see cref="Sprung"/> turns it over into its place.
    /// </summary>
    public static Solid Tucked(this Solid fan, float fold) => fan.RotX(180).RotY(fold);

    /// <summary>The turn of a right half that springs open; left ones turn the other way about y.</summary>
    public static Vector3 Sprung(float fold) => new(180, fold, 0);

    /// <summary>Both halves of a ruff spring open.</summary>
    public static Pose Flare(this Pose pose, string ruff, float fold)
    {
        pose[$"{ruff} R"] = Sprung(fold);
        pose[$"{ruff} L"] = Sprung(fold) with { Y = -fold };
        return pose;
    }

    /// <summary>A fan as the right wing, its lining below. Angles run from the right (0) to behind (90).</summary>
    public static Solid Wing(
        Livery livery, int pleats, float from, float to, Func<float, float> length, float root = .12f, float fold = .022f,
        float border = .06f) =>
        Fan(livery, pleats, -to, -from, t => length(1 - t), root, fold, border).RotX(90);

    /// <summary>A fan that stands on a back. Angles run from behind (0) over the top (90) to ahead.</summary>
    public static Solid Crest(
        Livery livery, int pleats, float from, float to, Func<float, float> length, float root = .12f, float fold = .04f) =>
        Fan(livery, pleats, from, to, length, root, fold).RotY(90);

    /// <summary>Lengths between given ones, evenly spaced.</summary>
    public static Func<float, float> Through(params float[] lengths) => t =>
    {
        float place = Math.Clamp(t, 0, 1) * (lengths.Length - 1);
        int i = Math.Min((int)place, lengths.Length - 2);
        return float.Lerp(lengths[i], lengths[i + 1], place - i);
    };

    /// <summary>A body like a paper lantern: stripes of coat and another paint between pleats, upright.</summary>
    /// <param name="profile">Radius and height from below.</param>
    public static Solid Lantern(Paint ridge, Paint valley, int pleats, float fold, params (float Radius, float Y)[] profile)
    {
        var lantern = new Solid();
        Vector3 At(int row, int k)
        {
            float angle = -k * MathF.PI / pleats, radius = profile[row].Radius * (k % 2 == 0 ? 1 : 1 - fold);
            return new(radius * MathF.Cos(angle), profile[row].Y, radius * MathF.Sin(angle));
        }
        for (int k = 0; k < pleats * 2; k++)
        {
            var group = new SmoothGroup();
            for (int row = 0; row + 1 < profile.Length; row++)
            {
                Vector3[] corners = [At(row, k), At(row, k + 1), At(row + 1, k + 1), At(row + 1, k)];
                var face = new Face(corners, k % 2 == 0 ? ridge : valley, group);
                if (face.Area.Length() > 1e-4f) lantern.Faces.Add(face);
            }
        }
        return lantern;
    }

    /// <summary>A round limb or horn that ends in a point.</summary>
    public static Solid Needle(Paint paint, float radius, int sides, params Vector3[] through) =>
        Solid.Tube(paint, t => radius * (1.02f - t), sides, Solid.Curve(2, through));

    /// <summary>A limb between two joints, thickest at a place of its length.</summary>
    public static Solid Limb(Paint paint, Vector3 from, Vector3 to, float thin, float thick, float at = .3f, int sides = 7)
    {
        float Radius(float t) =>
            t < at ? float.Lerp(thin * 1.1f, thick, MathF.Sin(t / at * MathF.PI / 2)) : float.Lerp(thick, thin, (t - at) / (1 - at));
        Vector3[] path = [from, Vector3.Lerp(from, to, at * .5f), Vector3.Lerp(from, to, at), Vector3.Lerp(from, to, (1 + at) / 2), to];
        float[] places = [0, at * .5f, at, (1 + at) / 2, 1];
        return Solid.Tube(paint, t => Radius(places[(int)MathF.Round(t * 4)]), sides, path);
    }

    /// <summary>A joint whose axis lies along x.</summary>
    public static Solid Knob(Paint paint, Vector3 at, float radius, float width) =>
        Solid.Lathe(
            paint, 8, (0, -width), (radius * .8f, -width), (radius, -width * .5f), (radius, width * .5f), (radius * .8f, width), (0, width))
        .RotZ(90).Move(at);

    /// <summary>A gun that looks ahead: chamber behind the origin, muzzle at its length.</summary>
    public static Solid Gun(Livery livery, float radius, float length)
    {
        float r = radius, l = length;
        var gun = Solid.Lathe(livery.Coat, 8, (0, -r * 2), (r * .9f, -r * 1.7f), (r * 1.25f, r), (r * .8f, r * 1.7f), (r * .65f, l - r), (r, l - r * .6f), (r, l), (r * .62f, l));
        gun.Add(
            Solid.Lathe(Livery.Ink, 8, (r * .62f, l), (r * .4f, l - r)), Solid.Lathe(Livery.Ember, 6, (r * .45f, l - r), (0, l - r * .5f)));
        return gun.Add(Solid.Lathe(livery.Rib, 8, (r * 1.1f, -r * .4f), (r * 1.45f, -r * .2f), (r * 1.45f, r * .3f), (r * 1.1f, r * .5f))).RotX(90);
    }

    /// <summary>The bell of a jet that blows backwards from the origin.</summary>
    public static Solid Jet(Livery livery, float radius)
    {
        float r = radius;
        return Solid.Lathe(livery.Coat, 9, (0, -r * 2), (r * .8f, -r * 1.8f), (r, -r), (r * 1.15f, 0), (r * .95f, 0), (r * .8f, -r * .5f), (0, -r * .5f))
            .Repaint(f => f.Normal.Y > .9f && f.Points.Max(p => p.Y) < -r * .3f ? Livery.Fire : f.Paint).RotX(-90);
    }

    /// <summary>Its flame, for surfaces that glow.</summary>
    public static Solid Flame(float radius, float length) =>
        Solid.Lathe(Livery.Plume, 12, (0, -length), (radius * .4f, -length * .7f), (radius, -length * .15f), (radius * .9f, 0))
            .Add(Solid.Lathe(Livery.PlumeCore, 8, (0, -length * .6f), (radius * .4f, -length * .3f), (radius * .5f, 0))).RotX(90);
}
