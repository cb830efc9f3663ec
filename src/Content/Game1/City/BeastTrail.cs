using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content;

/// <summary>
/// Something huge has dug its way to the great square just below the road: the asphalt is torn up, higher and hotter the nearer it comes.
/// </summary>
internal static class BeastTrail
{
    private const float From = 8060;
    private const float To = 9560;
    private const float Step = 27;

    private static readonly Paint Ember = new(0xFF5A1E, .5f, 0, .62f);
    private static readonly Paint Torn = new(0x3A3436, .4f, 0, 0, Surfaces.Concrete, 40);

    /// <summary>The way that it took, beside the middle of the road.</summary>
    private static float AsideAt(float z) => 26 * MathF.Sin(z / 190) * Field.Step(To, To - 300, z);

    public static void Build(StageSet city)
    {
        var random = new Random(7);
        float Any(float size) => (random.NextSingle() * 2 - 1) * size;
        for (float z = From; z < To; z += Step)
        {
            float strength = .25f + .75f * (z - From) / (To - From);
            var torn = new Solid();
            foreach (int side in (ReadOnlySpan<int>)[1, -1])
            {
                // Slabs lean against each other along the ridge, with a gap for the glow from below.
                float width = (13 + Any(4)) * (.6f + strength), thick = 2.6f + strength;
                var slab = Hull(
                    random.Next(3) == 0 ? Torn : CityPaints.Road, .5f,
                    new(0, 0, Any(3)), new(width * .8f, 0, -2), new(width, 0, 9 + Any(3)), new(width * .7f, 0, 20), new(-1, 0, 22 + Any(3)),
                    new(1, -thick, 1), new(width * .8f, -thick, 1), new(width * .7f, -thick, 17), new(1, -thick, 19));
                float rise = (22 + Any(9)) * strength;
                slab = slab.RotZ(-rise).Move(2 + 3 * strength, MathF.Sin(rise * MathF.PI / 180) * width + .4f, 0);
                torn.Add((side > 0 ? slab : slab.Mirrored()).RotY(Any(9)));
            }
            torn.Add(Crack(Ember, 3 + 5 * strength, (int)z, (x, y) => new Vector3(y * 5, .5f, 13 - x * 17), branches: 3));
            city.Join(torn.RotY(city.Way.Heading(z)).Move(CityPlan.At(AsideAt(z), 0, z)));
        }
        for (float z = From + 120; z < To; z += 230) city.AddLamp(CityPlan.At(AsideAt(z), 16, z), new Vector3(1.5f, .42f, .12f), 130);
    }
}
