/*
 * Grows a snowy fir as four meshes from a seed, a height and a slimness. Grow stacks tiers of
 * boughs three times, sparsely for the far tree and more densely for the outline and the detail,
 * and sweeps a trunk up through them. Tier fills two sets of cards, needles and snow, which ToMesh
 * joins, so the tiers have to be laid first.
 */
using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content;

/// <summary>
/// A snowy fir, its foot at the origin: tiers of drooping boughs. The outline is always drawn; the detail that is put
/// over it near by has boughs between those of the outline.
/// </summary>
/// <param name="Far">Stands for the whole tree where nobody comes near.</param>
internal sealed record Fir(float Height, Mesh Trunk, Mesh Far, Mesh Outline, Mesh Detail)
{
    private static readonly Vector3 Green = Paint.Hex(0x37584E);
    private static readonly Vector3 White = Paint.Hex(0xE6EEF8);

    public static Fir Grow(int seed, float height, float slim = 1)
    {
        var random = new Random(seed);
        // One sequence gives the phase, then six outline widths, then seven detail widths; a draw
        // added in between changes the tree of a seed.
        float phase = random.NextSingle() * 6;
        var far = new Boughs(seed, height, slim);
        for (int tier = 0; tier < 4; tier++) far.Tier(tier / 4f, 3, phase + tier * 1.3f, 1.1f, isLast: tier == 3);
        var outline = new Boughs(seed, height, slim);
        for (int tier = 0; tier < 6; tier++) outline.Tier(tier / 6f, 4, phase + tier * 1.3f, .92f + .16f * random.NextSingle(), isLast: tier == 5);
        var detail = new Boughs(seed + 50, height, slim);
        for (int tier = 0; tier < 7; tier++) detail.Tier((tier + .4f) / 7.6f, 5, phase + 2 + tier * 1.7f, .9f + .2f * random.NextSingle(), isLast: false);
        var trunk = Skin.Sweep(CanyonPaints.Trunk, 4, (t, _) => height * .03f * (1 - t) + .1f, -Vector3.UnitY * 2, Vector3.UnitY * height * .7f);
        return new Fir(height, trunk.ToMesh(), far.ToMesh(), outline.ToMesh(), detail.ToMesh());
    }

    private sealed class Boughs(int seed, float height, float slim)
    {
        private readonly Cards needles = new(CanyonPaints.Needles, seed);
        private readonly Cards snow = new(CanyonPaints.SnowOnBoughs, seed + 1);

        public Mesh ToMesh() => Mesh.Join(needles.ToMesh(), snow.ToMesh());

        /// <param name="share">Place along the height, from the lowest boughs.</param>
        public void Tier(float share, int boughs, float turn, float wide, bool isLast)
        {
            float radius = (height * .26f * (1 - share) + height * .032f) * wide * slim;
            for (int i = 0; i < boughs; i++)
            {
                float angle = turn + i * MathF.Tau / boughs;
                var outward = new Vector3(MathF.Cos(angle), 0, MathF.Sin(angle));
                // Boughs hang steeper towards the top: at share 0 they drop .5 for 1 outward,
                // about 27 degrees, at share 5/6 about 1.8, or 61 degrees.
                var along = Vector3.Normalize(outward - Vector3.UnitY * (.5f + 1.9f * share * share));
                // Fewer boughs are wider to fill the ring: 1.09 radii for three, .74 for five.
                var across = new Vector3(-outward.Z, 0, outward.X) * radius * (2.6f / boughs + .22f);
                float foot = height * (.14f + .84f * share);
                if (isLast)
                {
                    // The last tier closes to a point.
                    along = Vector3.Normalize(outward * .22f - Vector3.UnitY) * 2.6f;
                    across *= .62f;
                    foot += height * .09f;
                }
                var top = Vector3.UnitY * foot;
                var middle = top + along * radius * .58f;
                needles.Quad(middle, across, along * radius * .72f, Green,
                    _ => Vector3.Normalize(outward + Vector3.UnitY * .5f), p => Math.Clamp(.25f + .75f * Vector3.Distance(p, top) / (radius * 1.3f), .2f, 1));
                // Leaves boughs 0 and 3 of a ring bare; the last tier is snowy all round.
                if (i % 3 == 0 && !isLast) continue;
                snow.Quad(middle + Vector3.UnitY * height * .012f, across * .86f, along * radius * .62f, White,
                    _ => Vector3.Normalize(outward * .5f + Vector3.UnitY), _ => 1);
            }
        }
    }
}
