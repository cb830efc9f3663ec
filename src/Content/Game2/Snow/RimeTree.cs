using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Snow;

/// <summary>
/// "Tree01GPrefab" and "Tree02GPrefab": trees that have grown with the wind, all boughs on its lee, white with rime. A row of
/// them looks like flags.
/// </summary>
public static class RimeTree
{
    /// <summary>The wind blows towards +x and +z, as over the whole level: such trees must not be turned.</summary>
    private static readonly Vector3 Lee = Vector3.Normalize(new Vector3(1, 0, 1));

    public static ModelData Build(string name, int seed, float height)
    {
        var random = new Random(seed);
        float Any(float spread) => (random.NextSingle() * 2 - 1) * spread;
        var stem = new Vector3[6];
        for (int i = 0; i < stem.Length; i++)
        {
            float share = i / 5f;
            stem[i] = new Vector3(Any(height * .02f), share * height, Any(height * .02f)) + Lee * height * .42f * share * share;
        }
        stem[0] = new Vector3(0, -6, 0);
        var wood = Solid.Tube(SnowPaints.BlackBoards, t => height * .030f * (1 - .8f * t), 5, stem);
        var boughs = new Cards(CanyonPaints.Needles, seed);
        const int tiers = 11;
        for (int tier = 0; tier < tiers; tier++)
        {
            float share = .20f + .76f * tier / (tiers - 1f), length = height * (.62f * (1 - share) + .24f);
            var foot = Vector3.Lerp(stem[(int)(share * 5)], stem[Math.Min(5, (int)(share * 5) + 1)], share * 5 % 1);
            for (int i = 0; i < 5; i++)
            {
                var along = Vector3.Normalize(Lee + new Vector3(Any(.75f), .16f + Any(.24f), Any(.75f)));
                var across = Vector3.Normalize(Vector3.Cross(along, Vector3.UnitY + new Vector3(Any(.5f), 0, Any(.5f)))) * length * .42f;
                var middle = foot + along * length * .48f;
                // Rime lies on top of each bough: if all were white, the low sun would leave only a white shape before the snow.
                var tint = Vector3.Lerp(SnowPaints.NeedleTone, SnowPaints.Frost, i % 2 == 0 ? .12f + Any(.08f) : .5f + Any(.12f));
                boughs.Quad(
                    middle, across, along * length * .56f, tint, p => Vector3.Normalize(Vector3.UnitY * .8f + (p - foot) / length),
                    p => Math.Clamp(.35f + .7f * Vector3.Distance(p, foot) / length, .3f, 1));
            }
        }
        var data = Kit.Mesh.ToData((SurfaceKind.Solid, Site.Shaded(wood, 6)), (SurfaceKind.Foliage, boughs.ToMesh()));
        return ModelData.Of(name, data);
    }
}
