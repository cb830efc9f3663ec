using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>The wall that closes the forest, with the frame of its gate, and the stone circle behind it.</summary>
internal static class ForestArena
{
    public const float GateZ = 9877.79f;
    private const float Ground = -76;

    /// <summary>Half the width of the gateway; the wings of the gate slide into the wall.</summary>
    private const float HalfGate = 194;

    public static void Build(Arrangement room)
    {
        var wall = ForestRuins.Overgrown(room, Wall(), 41, 200, 190, 70);
        room.Add(wall, new Vector3(0, Ground, GateZ));
        room.Add(wall, new Vector3(0, Ground, GateZ), Quaternion.Identity, new Vector3(-1, 1, 1));
        var watchman = ForestRuins.Overgrown(room, TempleGuardian.Build(eyes: Stonework.Rune), 42, 90, 14);
        foreach (int side in new[] { -1, 1 })
        {
            room.Add(watchman, new Vector3(side * 262, Ground - 4, GateZ - 104), side * 14, 2.15f);
            room.AddLamp(new Vector3(side * 236, Ground + 200, GateZ - 150), new Vector3(.3f, 1.5f, 1.1f), 140);
        }
        BuildCircle(room);
    }

    /// <summary>The right half of the wall: two shells with a slot between them for the wing.</summary>
    private static Solid Wall()
    {
        var wall = new Solid();
        foreach (int side in new[] { -1, 1 })
        {
            var outward = new Vector3(0, 0, side);
            wall.Add(
                Solid.Block(Stonework.Stone, 2, (HalfGate + 58, -12, side * 34, 116, 46), (HalfGate + 54, 262, side * 29, 100, 34))
                .Plate(outward, 14, -5, Stonework.Smooth));
            wall.Add(Solid.Block(Stonework.Smooth, 1.5f, (HalfGate + 8, -12, side * 42, 22, 52), (HalfGate + 6, 236, side * 34, 16, 38)));
            wall.Add(
                Solid.Block(Stonework.Stone, 2, (HalfGate + 250, -12, side * 25, 280, 28), (HalfGate + 250, 172, side * 23, 280, 22))
                .Plate(outward, 20, -3, Stonework.Stone.Dim(.9f)));
        }
        wall.Add(Solid.Box(Stonework.Carved, 1.4f, HalfGate + 54, 268, 0, 116, 14, 104), Solid.Block(Stonework.Stone, 1.4f, (HalfGate + 54, 274, 0, 92, 80), (HalfGate + 54, 300, 0, 78, 66)));
        wall.Add(Solid.Box(Stonework.Carved, 1.2f, HalfGate + 250, 176, 0, 286, 9, 82));
        var random = new Random(6);
        for (float x = HalfGate + 124; x < HalfGate + 385; x += 30)
        {
            // Battlements, some of them broken off.
            float height = 22 * (.3f + random.NextSingle());
            wall.Add(Solid.Box(Stonework.Stone, 1, x, 178 + height / 2, -30, 19, height, 17));
        }
        for (int i = 0; i < 5; i++) wall.Add(Solid.Box(Stonework.Rune, .3f, HalfGate + 8, 54 + i * 34, -68.5f + i * 1.7f, 4, 20, 3), Solid.Box(Stonework.Rune, .3f, HalfGate + 8 + (i % 2 * 2 - 1) * 4, 54 + i * 34 + (i % 3 - 1) * 6, -68.5f + i * 1.7f, 6, 3, 3));
        return wall;
    }

    /// <summary>Standing stones around the place of the fight, and its worn pavement.</summary>
    private static void BuildCircle(Arrangement room)
    {
        var (pivot, _) = Level2.Course.Arena!.Value;
        var middle = pivot with { Y = Ground };
        var pavement = new Solid();
        for (int ring = 0; ring < 3; ring++)
            pavement.Add(Stonework.Arch(ring == 1 ? Stonework.Carved : Stonework.Stone, 60 + ring * 34, 92 + ring * 34, 8, 24 + ring * 6, 0, 360, ring + 1, .6f).RotX(90).Move(0, -2.6f, 0));
        room.Add(Stonework.Piece(room, pavement, 8, 0, plainFrom: 700), middle);

        MeshData[] stones = [Standing(1, false), Standing(2, true), Standing(3, false), Standing(4, true)];
        for (int i = 0; i < 16; i++)
        {
            // None between the robot, which comes from the south, and its foe.
            float angle = (52 + 256 * i / 15f) * MathF.PI / 180, radius = 318 + 10 * MathF.Sin(i * 5);
            var place = middle + new Vector3(MathF.Sin(angle), 0, -MathF.Cos(angle)) * radius;
            place.Y = Level2.Course.GroundAt(place.X, place.Z) - 4;
            room.Add(stones[i % stones.Length], place, angle * 180 / MathF.PI + 180, 1.1f + .35f * MathF.Sin(i * 3));
        }
    }

    /// <summary>A standing stone, 80 high, its broad side to the front, or a pair with a third one across.</summary>
    private static MeshData Standing(int seed, bool isGate)
    {
        var stone = Slab(seed, new Vector3(13, 86, 9)).RotZ(2).Move(isGate ? -22 : 0, 0, 0);
        if (isGate) stone.Add(Slab(seed + 20, new Vector3(13, 84, 9)).RotZ(-2).Move(22, 0, 0), Slab(seed + 40, new Vector3(9, 84, 11)).Move(0, -42, 0).RotZ(91).Move(0, 92, 0));
        var signs = new Solid();
        for (int i = 0; i < 3; i++) signs.Add(Solid.Box(Stonework.Rune, .2f, isGate ? -22 : 0, 34 + i * 13, -10.6f, 2, 9, 2), Solid.Box(Stonework.Rune, .2f, (isGate ? -22 : 0) + (i - 1) * 2.5f, 32 + i * 14, -10.6f, 6, 1.8f, 2));
        return Mesh.ToData((SurfaceKind.Solid, Stonework.Baked(stone)), (SurfaceKind.Solid, Mesh.From(signs)));
    }

    /// <summary>A rough upright stone, its foot at the origin.</summary>
    private static Solid Slab(int seed, Vector3 size)
    {
        var random = new Random(seed);
        var points = new List<Vector3>();
        for (int level = 0; level < 4; level++)
        {
            for (int corner = 0; corner < 4; corner++)
            {
                float wide = (level is 1 or 2 ? 1.05f : .85f) * (.86f + .28f * random.NextSingle());
                points.Add(
                    new Vector3(
                        (corner % 2 * 2 - 1) * size.X * wide, size.Y * (level / 3f) - 2 + 7 * random.NextSingle() * level / 3,
                        (corner / 2 * 2 - 1) * size.Z * wide));
            }
        }
        return Solid.Hull(ForestPaints.Rock, 1.6f, [.. points]);
    }
}
