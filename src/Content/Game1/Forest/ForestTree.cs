/*
 * Grows a tree from a shape and a seed, as a light trunk and crown for every distance and a
 * detailed version for near by. Inside Grow, Along gives the trunk's middle line and Thickness its
 * radius, and limbs, leaves and ribbons start from points on that line. Both trunks follow the
 * same line and are coloured by the same Coat, so they match when one is laid over the other. The
 * detailed bark gets baked shade, while Darkened imitates it on the far trunk.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>
/// One modelled tree, its foot at the origin. What makes its outline is always drawn, together with its neighbours;
/// what makes it a tree to fly past is put over that from near by.
/// </summary>
internal sealed record ForestTree(float Radius, Mesh Trunk, Mesh Crown, MeshData Detail)
{
    /// <summary>Shares of the height at which the trunk has a ring: close together where the roots part.</summary>
    private static readonly float[] Rings = [0, .014f, .032f, .06f, .10f, .16f, .25f, .38f, .55f, .76f, 1];

    private static readonly float[] FarRings = [0, .07f, .22f, .6f, 1];

    /// <summary>
    /// The same shape and seed give the same tree. Limbs and beards draw from one generator in
    /// turn, so another beard also changes the limbs after it.
    /// </summary>
    public static ForestTree Grow(TreeShape shape, int seed)
    {
        var random = new Random(seed);
        float phase = random.NextSingle() * 6;
        float leanTo = random.NextSingle() * MathF.Tau;
        float height = shape.Height, radius = shape.Radius;

        // Maps a share of the height to a point on the trunk's middle line. Taking off the sine
        // and cosine of phase makes the bend zero at t = 0, so the foot stays over the origin.
        // With radius 7.5 the lowest ring lies at -5 - 11.25 = -16.25.
        Vector3 Along(float t) => new(
            MathF.Cos(leanTo) * shape.Lean * height * t + radius * shape.Bend * (MathF.Sin(t * 5 + phase) - MathF.Sin(phase)),
            // The lowest ring lies deep enough to stay in the ground on a slope.
            t > 0 ? height * t - 5 : -5 - radius * 1.5f,
            MathF.Sin(leanTo) * shape.Lean * height * t + radius * shape.Bend * (MathF.Cos(t * 4 + phase) - MathF.Cos(phase)));

        float Thickness(float t, float angle)
        {
            float flare = MathF.Exp(-t * height / (radius * 1.15f));
            // One ridge per root round the trunk; the square below narrows it. Roots, like the 7
            // and 3 in the folds, must be whole, or the bark would not meet after a full turn.
            float root = .5f + .5f * MathF.Cos(angle * shape.Roots + phase + t * 5);
            float folds = .09f * MathF.Cos(angle * 7 + phase + t * 9) + .05f * MathF.Sin(angle * 3 - t * 16);
            return radius * (1 - shape.Taper * t) * (1 + flare * (.25f + shape.RootSpread * root * root) + folds);
        }

        // Sweep's t runs evenly over the rings, but the rings are not even in height. So t = .3 is
        // turned into index 3 and then into the height share .06; used directly, it would put the
        // root flare at the wrong heights.
        var wood = Skin.Sweep(
            shape.Bark, shape.Sides, (t, angle) => Thickness(Rings[(int)MathF.Round(t * (Rings.Length - 1))], angle),
            Array.ConvertAll(Rings, Along));
        // Five sides and five rings, at .88 of the radius, as the near trunk is put over this one.
        var far = Skin.Sweep(shape.Bark, 5, (t, _) =>
        {
            float at = FarRings[(int)MathF.Round(t * (FarRings.Length - 1))];
            return .88f * radius * (1 - shape.Taper * at) * (1 + MathF.Exp(-at * height / radius));
        }, Array.ConvertAll(FarRings, Along));

        var near = new Cards(ForestPaints.Leaves, seed + 1);
        var coarse = new Cards(ForestPaints.Leaves, seed + 2);
        var beards = new Cards(ForestPaints.Creeper, seed + 3);
        for (int i = 0; i < shape.Limbs; i++)
        {
            // Limbs are spread from LimbsFrom up to .94. The jitter is at most .6 of a step, so
            // they stay in order: a mast's first limb lies between .53 and about .557.
            float t = shape.LimbsFrom + (.94f - shape.LimbsFrom) * (i + random.NextSingle() * .6f) / shape.Limbs;
            // 2.4 radians is about 137.5 degrees, so neighbouring limbs do not grow above one
            // another.
            float angle = i * 2.4f + random.NextSingle();
            float length = radius * shape.LimbLength * (.75f + .6f * random.NextSingle()) * (1.2f - t * .5f);
            var outward = new Vector3(MathF.Cos(angle), .28f, MathF.Sin(angle));
            var from = Along(t);
            var middle = from + outward * length * .5f + Vector3.UnitY * length * .02f;
            // The limb curves upward: it rises .16 of its length by the middle and .44 by the end.
            var end = from + outward * length + Vector3.UnitY * length * .16f;
            float thick = radius * .30f * (1.2f - t);
            wood.Add(Skin.Sweep(shape.Bark, 5, (k, _) => thick * (1.25f - k), Solid.Curve(2, from, middle, end)));
            var tint = Vector3.Lerp(shape.DarkLeaves, shape.LightLeaves, random.NextSingle());
            var size = new Vector3(1, .48f, 1) * length * shape.Clump;
            near.Mass(end, size, shape.Leaves, shape.LeafSize, tint);
            near.Mass(middle + Vector3.UnitY * 3, size * .65f, shape.Leaves / 3, shape.LeafSize, tint * .9f);
            coarse.Mass(end, size * .85f, 5, shape.LeafSize * 2.1f, tint);
            for (int k = 0; k < shape.Beards; k++)
            {
                var at = Vector3.Lerp(middle, end, random.NextSingle() * 1.1f - .1f);
                float drop = radius * (.8f + 1.6f * random.NextSingle()), wide = drop * .07f;
                float turn = random.NextSingle() * MathF.Tau;
                Hang(beards, at, drop, new Vector3(MathF.Cos(turn), 0, MathF.Sin(turn)) * wide, ForestPaints.Beard);
            }
        }
        var top = new Vector3(1, .55f, 1) * radius * shape.LimbLength * .8f;
        var topTint = Vector3.Lerp(shape.DarkLeaves, shape.LightLeaves, .4f);
        near.Mass(Along(1), top, shape.Leaves, shape.LeafSize * 1.4f, topTint);
        coarse.Mass(Along(1), top * .9f, 7, shape.LeafSize * 2.3f, topTint);

        (Vector3, float) Coat(Vector3 p, Vector3 n)
        {
            // Moss climbs the side that the sun never sees.
            float moss = Field.Step(70, 0, p.Y + 40 * SpatialNoise.At(p.X / 14 + seed, p.Y / 25, p.Z / 14)) * Field.Step(-.6f, .5f, -n.X * .6f - n.Z * .5f);
            return (Vector3.Lerp(shape.Bark.Color, ForestPaints.MossyBark, moss * .75f), shape.Bark.Metal);
        }
        var bark = wood.ToMesh(Coat);
        // This patch of ground is there only to shade the foot of the bark during the bake and is
        // not part of the tree returned. The bake must come before the bark is packed into Detail.
        var floor = Skin.Ground(ForestPaints.Soil, (_, _) => 0, -radius * 5, radius * 5, -radius * 5, radius * 5, radius * 2).ToMesh();
        Occlusion.Bake([bark, floor], radius * 2.5f, 32, .2f);
        return new ForestTree(radius, Darkened(far.ToMesh(Coat), height), coarse.ToMesh(),
            Mesh.ToData((SurfaceKind.Solid, bark), (SurfaceKind.Foliage, near.ToMesh()), (SurfaceKind.Foliage, beards.ToMesh())));
    }

    /// <summary>Hangs a ribbon from a point.</summary>
    private static void Hang(Cards cards, Vector3 from, float length, Vector3 halfWidth, Vector3 tint) =>
        cards.Quad(from - Vector3.UnitY * length / 2, halfWidth, -Vector3.UnitY * length / 2, tint, _ => Vector3.UnitY, _ => .75f);

    /// <summary>Far trunks are darker at their foot and under their crown, where the near ones have baked shade.</summary>
    private static Mesh Darkened(Mesh trunk, float height)
    {
        // Works by reference on the mesh's own vertices, so the mesh passed in is changed and
        // returned.
        foreach (ref var v in trunk.Vertices.AsSpan())
        {
            // Openness, stored in alpha, is .45 at the foot, .9 from 12 % to half of the height,
            // and falls to .6 at the top.
            float open = .45f + .45f * Field.Step(-5, height * .12f, v.Position.Y) - .3f * Field.Step(height * .5f, height, v.Position.Y);
            v.Color = v.Color with { A = Color32.Round(open) };
        }
        return trunk;
    }
}
