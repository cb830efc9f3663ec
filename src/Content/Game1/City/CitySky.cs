/*
 * Builds the far backdrop as a single mesh: three rings of towers, a closed ring of hills behind
 * them and a crescent moon. Build makes the towers itself, then lets AddHills and AddMoon add to
 * the same solid before it is turned into a node. Everything stands around the y axis and is
 * measured upwards from Horizon.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content;

/// <summary>
/// What never comes nearer: the city's last towers all round, hills behind them, a young moon. The game carries it along
/// with the camera, far below, so that its horizon lies well above its origin.
/// </summary>
internal static class CitySky
{
    private const float Horizon = 2000;

    private static readonly Paint Tower = new(0x4A4658, .3f, 0, .24f, Surfaces.Windows, 190);
    private static readonly Paint Hill = new(0x3A3450, .2f);
    private static readonly Paint Moon = new(0xFFE8D0, .5f, 0, .58f);

    public static ModelData Build()
    {
        // The fixed seed gives the same skyline each time. Every draw below moves the sequence on,
        // so adding, dropping or reordering one changes all later towers.
        var random = new Random(81);
        var sky = new Solid();
        for (int ring = 0; ring < 3; ring++)
        {
            float radius = 4100 + ring * 750;
            int count = 54 - ring * 6;
            for (int i = 0; i < count; i++)
            {
                // The jitter is at most .7 of a step, so towers keep their order and their centres
                // stay at least .3 of a step apart.
                float angle = (i + random.NextSingle() * .7f) * MathF.Tau / count;
                // Multiplying two draws favours low towers: the extra height averages a quarter of
                // 560, that is 140, and only rarely comes near the full amount.
                float width = 110 + random.Next(170), height = 190 + ring * 130 + 560 * random.NextSingle() * random.NextSingle();
                var tower = Crate(Tower.Dim(.8f + .3f * random.NextSingle()), -width / 2, -300, -width / 2, width / 2, height, width / 2);
                if (random.Next(3) == 0) tower.Add(Crate(Tower, -width / 4, height, -width / 4, width / 4, height * 1.22f, width / 4));
                if (random.Next(4) == 0) tower.Add(Box(Tower, 0, 0, height * 1.3f, 0, 9, height * .4f, 9), Box(Palette.TailLight, 0, 0, height * 1.5f, 0, 22, 22, 22));
                // Moving first and turning afterwards swings the tower round the middle. RotY
                // takes degrees, hence the conversion.
                sky.Add(tower.Move(0, Horizon, radius).RotY(angle * 180 / MathF.PI));
            }
        }
        AddHills(sky);
        AddMoon(sky);
        return new ModelData([new NodeData("Sky", -1, Vector3.Zero, Quaternion.Identity, Vector3.One, Mesh.From(sky).ToData())], []);
    }

    private static void AddHills(Solid sky)
    {
        const int steps = 72;
        const float radius = 6600;
        static Vector3 At(int i, float height)
        {
            // The remainder makes step 72 equal step 0, so the last hill meets the first without a
            // gap.
            float angle = i % steps * MathF.Tau / steps;
            return new Vector3(MathF.Sin(angle) * radius, Horizon + height, MathF.Cos(angle) * radius);
        }
        static float Crest(int i) =>
            260 + 240 * SpatialNoise.Layers(i % steps * .31f, 3, 8, 3) + 150 * MathF.Sin(i % steps * MathF.Tau / steps * 3);
        for (int i = 0; i < steps; i++)
        {
            // Seen from within.
            sky.Faces.Add(new Face([At(i, -300), At(i, Crest(i)), At(i + 1, Crest(i + 1)), At(i + 1, -300)], Hill, new SmoothGroup()));
        }
    }

    private static void AddMoon(Solid sky)
    {
        const int steps = 18;
        var outline = new Vector2[steps * 2];
        for (int i = 0; i < steps; i++)
        {
            float angle = -MathF.PI / 2 + MathF.PI * i / (steps - 1);
            var (sin, cos) = MathF.SinCos(angle);
            outline[i] = new Vector2(cos, sin) * 150;
            // The inner edge is filled from the array's end, which makes the outline run out along
            // one arc and back along the other. At 149.6 instead of 150 the tips keep their points
            // apart.
            outline[^(i + 1)] = new Vector2(cos * 92, sin * 149.6f);
        }
        // The lift to Horizon comes last, so the tilt of 21 degrees is taken from the horizon's
        // middle and puts the moon about 2290 above it.
        sky.Add(Extrude(Moon, 2, 0, outline).RotZ(-28).Move(0, 0, 6400).RotX(-21).RotY(-19).Move(0, Horizon, 0));
    }
}
