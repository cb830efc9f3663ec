/*
 * Builds a fir as two meshes from a seed, a height and a girth. Grow lays eight tiers of flat
 * boughs and then five jagged cones for the core; both take their width from Radius, so that the
 * boughs follow the outline of the core. One Random runs through the tiers first and the cones
 * after them, so another draw among the boughs changes the core too.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>
/// A snowy fir, its foot at the origin. The core, a stack of jagged cones, is all that is seen of it from afar; near by,
/// drooping boughs are put over it.
/// </summary>
internal sealed record Fir(Mesh Core, Mesh Boughs)
{
    private const int Tips = 5;

    private static readonly Vector3 Green = Paint.Hex(0x37584E);
    private static readonly Vector3 White = Paint.Hex(0xDCE6F2);

    /// <param name="wide">Against the usual girth.</param>
    public static Fir Grow(int seed, float height, float wide = 1)
    {
        var random = new Random(seed);
        var boughs = new Cards(CanyonPaints.Needles, seed);
        const int tiers = 8;
        for (int tier = 0; tier < tiers; tier++)
        {
            // Runs from about .04 for the lowest tier to .89 for the highest. The factor of 1.15
            // to 1.4 on the radius, against .98 in Cones, lets the boughs stand out beyond the
            // core.
            float share = (tier + .3f) / (tiers + .2f);
            Tier(
                boughs, height, share, Radius(height, share) * wide * (1.15f + .25f * random.NextSingle()),
                tier * 1.7f + random.NextSingle());
        }
        return new Fir(Cones(random, height, wide), boughs.ToMesh());
    }

    /// <summary>
    /// Falls evenly from .27 of the height at share 0 to .03 at share 1, so even the top keeps some
    /// width.
    /// </summary>
    private static float Radius(float height, float share) => height * (.24f * (1 - share) + .03f);

    /// <summary>Snow lies on the long ribs of each cone, and its notches show the green.</summary>
    private static Mesh Cones(Random random, float height, float wide)
    {
        const int tiers = 5;
        var vertices = new List<Vertex>();
        var indices = new List<int>();
        void Corner(Vector3 at, Vector3 normal, Vector3 color, float open) => vertices.Add(new Vertex
        {
            Position = at,
            Normal = Vector3.Normalize(normal),
            Tangent = Vector3.UnitX,
            Color = Mesh.Pack(color, open),
            Surface = Mesh.PackSurface(CanyonPaints.FirCore),
        });
        for (int tier = 0; tier < tiers; tier++)
        {
            float share = tier / (float)tiers, turn = random.NextSingle() * MathF.Tau;
            // Each cone reaches up into the next, so that no gap shows: the lowest spans .10 to
            // .44 of the height, and the second begins at .26.
            float foot = height * (.10f + .80f * share), top = MathF.Min(height, foot + height * (.34f - .12f * share));
            float radius = Radius(height, share) * wide * .98f;
            int apex = vertices.Count;
            Corner(new(0, top, 0), Vector3.UnitY, tier == tiers - 1 ? White : Vector3.Lerp(Green, White, .5f), tier == tiers - 1 ? 1 : .5f);
            for (int i = 0; i < Tips * 2; i++)
            {
                // Even corners are tips. Odd ones are notches, drawn in to .58 of the radius and
                // raised by a quarter of it, which makes the jags.
                bool isTip = i % 2 == 0;
                float angle = turn + i * MathF.PI / Tips, reach = radius * (isTip ? .95f + .2f * random.NextSingle() : .58f);
                var outward = new Vector3(MathF.Cos(angle), 0, MathF.Sin(angle));
                Corner(
                    outward * reach + Vector3.UnitY * (foot + (isTip ? 0 : radius * .25f)), outward + Vector3.UnitY * .7f,
                    isTip ? White : Green, isTip ? .95f : .42f);
            }
            // Ten triangles fan out from the apex, and the remainder joins the last corner to the
            // first. The next corner comes before the current one so that the faces run
            // counterclockwise seen from outside.
            for (int i = 0; i < Tips * 2; i++) indices.AddRange([apex, apex + 1 + (i + 1) % (Tips * 2), apex + 1 + i]);
        }
        return new Mesh([.. vertices], [.. indices]);
    }

    private static void Tier(Cards boughs, float height, float share, float radius, float turn)
    {
        const int count = 6;
        for (int i = 0; i < count; i++)
        {
            float angle = turn + i * MathF.Tau / count;
            var outward = new Vector3(MathF.Cos(angle), 0, MathF.Sin(angle));
            // The droop grows with height: about 27 degrees below level in the lowest tier, about
            // 59 in the highest.
            var along = Vector3.Normalize(outward - Vector3.UnitY * (.5f + 1.5f * share * share));
            var across = new Vector3(-outward.Z, 0, outward.X) * radius * .60f;
            var stem = Vector3.UnitY * height * (.15f + .82f * share);
            var middle = stem + along * radius * .62f;
            // One normal, outward and up, holds for the whole card, so that it takes the light
            // like part of a round crown and not like a flat sheet. The last function rises from
            // .3 at the stem to 1 at 1.3 radii.
            boughs.Quad(middle, across, along * radius * .66f, Green,
                _ => Vector3.Normalize(outward + Vector3.UnitY * .5f),
                p => Math.Clamp(.3f + .7f * Vector3.Distance(p, stem) / (radius * 1.3f), .25f, 1));
            // Snow lies on the outer half.
            if ((i + (int)(share * 10)) % 3 != 0)
            {
                // Two boughs of the six stay bare, and share shifts them from tier to tier: 0 and
                // 3 in the lowest, 2 and 5 in the next. The small lift keeps the snow out of the
                // plane of the green.
                boughs.Quad(
                    middle + along * radius * .1f + Vector3.UnitY * height * .012f, across * .8f, along * radius * .5f, White,
                    _ => Vector3.Normalize(outward * .5f + Vector3.UnitY), _ => 1);
            }
        }
    }
}
