using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Snow;

/// <summary>
/// "VillaPrefab" and the houses around it: people have turned their ships over and live beneath them. Keel, rudder and
/// screw look at the sky. Doors and windows are small, for people are: a robot is as tall as the walls and the roof
/// together. The front is at +z, the foot is the origin.
/// </summary>
public static class HullHouse
{
    /// <param name="length">Of the ship; the house is a little more than half as wide.</param>
    /// <param name="wall">Below the ship's rail.</param>
    public static ModelData Build(string name, float length, float wall, bool isOchre)
    {
        float half = length / 2, beam = length * .27f, keel = wall + length * .27f;
        var walls = isOchre ? SnowPaints.OchreWall : SnowPaints.RedWall;
        var house = Crate(walls, -beam * .80f, -12, -half * .80f, beam * .80f, wall, half * .70f);
        house.Add(Ship(half, beam, wall, keel));
        house.Add(Front(half, beam, wall));
        house.Add(Dormers(half, beam, wall, keel));
        foreach (float z in (float[])[-.42f, .18f])
            house.Add(Tube(SnowPaints.Iron, 1.1f, 5, new(beam * .4f, keel * .8f, half * z), new(beam * .4f, keel + 9, half * z)));
        var mesh = Site.Shaded(house, 10, shade: .1f);
        return ModelData.Of(name, mesh.ToData());
    }

    /// <summary>The overturned hull: round, with a keel that sweeps down to a long stem over the front.</summary>
    private static Solid Ship(float half, float beam, float wall, float keel)
    {
        // Along the ship, its half width and the height of its keel above the rail, then how far the rail rises.
        ReadOnlySpan<(float Z, float Wide, float High, float Sheer)> stations =
            [(-.90f, .70f, .84f, .10f), (-.55f, .96f, .97f, .03f), (-.10f, 1.07f, 1, 0), (.35f, .98f, .96f, .02f), (.72f, .68f, .80f, .08f), (1.0f, .30f, .50f, .17f), (1.2f, .04f, .24f, .24f)];
        var ribs = new Vector3[stations.Length][];
        for (int i = 0; i < ribs.Length; i++)
        {
            var (z, wide, high, sheer) = stations[i];
            float rail = wall + (keel - wall) * sheer;
            ribs[i] = new Vector3[9];
            for (int k = 0; k < 9; k++)
            {
                // From the left rail over the keel to the right one; flat bilges and a sharp keel.
                float angle = MathF.PI * (1 - k / 8f), up = MathF.Pow(MathF.Max(0, MathF.Sin(angle)), .72f);
                ribs[i][k] = new Vector3(
                    MathF.Cos(angle) * beam * wide, rail + ((keel - wall) * high - (rail - wall)) * (k == 4 ? 1.05f : up), half * z);
            }
        }
        var ship = Loft(SnowPaints.RedBoards, ribs);
        // The black rail, the keel, and what steered and drove the ship.
        for (int i = 0; i + 1 < ribs.Length; i++)
        {
            foreach (int side in (int[])[0, 8])
            {
                Vector3 a = ribs[i][side], b = ribs[i + 1][side], out_ = Vector3.UnitX * (side == 0 ? -1 : 1), up = Vector3.UnitY * 1.3f;
                ship.Add(
                    Hull(
                        SnowPaints.BlackBoards, 0, a + up + out_, a - up + out_, b + up + out_, b - up + out_, a + up - out_, a - up - out_,
                        b + up - out_, b - up - out_));
            }
            Vector3 from = ribs[i][4], to = ribs[i + 1][4];
            ship.Add(Tube(SnowPaints.BlackBoards, 1.3f, 3, from, to));
        }
        ship.Add(
            Extrude(
                SnowPaints.BlackBoards, 1.6f, 0, new(0, -half * .1f), new(half * .17f, -half * .1f), new(half * .24f, half * .42f),
                new(half * .02f, half * .36f))
            .RotY(90).Move(0, keel * .86f, -half * .86f));
        for (int i = 0; i < 3; i++)
            ship.Add(Extrude(Palette.Brass, .8f, 0, new(-.9f, 0), new(.9f, 0), new(3f, half * .16f), new(-.8f, half * .19f)).RotZ(i * 120).Move(0, keel * .84f, -half * .96f));
        return ship;
    }

    /// <summary>Steps, a small door under a lamp, and a gallery below the rail.</summary>
    private static Solid Front(float half, float beam, float wall)
    {
        float z = half * .70f;
        var front = Box(SnowPaints.Flag, 0, 0, 4.4f, z + .3f, 5.4f, 7, .8f);
        front.Add(Box(SnowPaints.BlackBoards, 0, 0, 4, z + .7f, 3.6f, 6, .5f));
        front.Add(Box(SnowPaints.Timber, 0, 0, .2f, z + 3, 12, 1.4f, 6), Box(SnowPaints.Timber, 0, 0, wall * .62f, z + 2.5f, beam * 1.5f, .9f, 5));
        for (int i = 0; i < 6; i++)
        {
            front.Add(
                Tube(
                    SnowPaints.Flag, .3f, 3, new(beam * (-.72f + i * .288f), wall * .62f, z + 4.8f),
                    new(beam * (-.72f + i * .288f), wall * .62f + 3, z + 4.8f)));
        }
        front.Add(Box(SnowPaints.Flag, 0, 0, wall * .62f + 3, z + 4.8f, beam * 1.48f, .5f, .5f));
        return front.Add(Box(Palette.Lamp, 0, 0, 9, z + 1.4f, 1.4f, 1.6f, 1.4f));
    }

    /// <summary>Windows let into the planks, which show how large the ship is.</summary>
    private static Solid Dormers(float half, float beam, float wall, float keel)
    {
        var dormers = new Solid();
        int count = (int)(half / 9);
        for (int i = 0; i < count; i++)
        {
            float z = half * (-.66f + 1.06f * i / (count - 1f)), y = wall + (keel - wall) * .30f;
            float x = beam * (z > 0 ? 1.03f - .42f * MathF.Pow(z / half / .72f, 2) : 1.03f - .16f * MathF.Pow(z / half / .7f, 2));
            foreach (int side in (int[])[-1, 1])
            {
                dormers.Add(Box(SnowPaints.Flag, 0, side * (x - .5f), y, z, 3, 4, 4));
                dormers.Add(Box(SnowPaints.Window, 0, side * (x + .5f), y, z, 1.6f, 2.6f, 2.6f));
            }
        }
        return dormers;
    }
}
