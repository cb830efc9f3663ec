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
        var wall = ForestRuins.Overgrown(Wall(), 41, 200, 190, 70);
        var left = Quaternion.Identity;
        room.Add(wall, new Vector3(0, Ground, GateZ));
        room.Add(wall, new Vector3(0, Ground, GateZ), left, new Vector3(-1, 1, 1));
        var watchman = ForestRuins.Overgrown(TempleGuardian.Build(eyes: Stonework.Rune), 42, 90, 14);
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
            wall.Add(Solid.Block(Stonework.Stone, 2, (HalfGate + 58, -12, side * 34, 116, 46), (HalfGate + 54, 262, side * 29, 100, 34)).Plate(outward, 14, -5, Stonework.Smooth));
            wall.Add(Solid.Block(Stonework.Smooth, 1.5f, (HalfGate + 8, -12, side * 42, 22, 52), (HalfGate + 6, 236, side * 34, 16, 38)));
            wall.Add(Solid.Block(Stonework.Stone, 2, (HalfGate + 250, -12, side * 25, 280, 28), (HalfGate + 250, 172, side * 23, 280, 22)).Plate(outward, 20, -3, Stonework.Stone.Dim(.9f)));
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
        room.Add(Stonework.Baked(pavement, 8, 0).ToData(), middle);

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
        var parts = new List<Mesh>();
        void Stone(float x, float y, Vector3 size, int id, float tilt) => parts.Add(Skin.Boulder(ForestPaints.Rock, id, size, 2)
            .Apply(Matrix4x4.CreateRotationZ(tilt) * Matrix4x4.CreateTranslation(x, y, 0)).ToMesh());
        Stone(isGate ? -22 : 0, 36, new Vector3(13, 48, 9), seed, .04f);
        if (isGate)
        {
            Stone(22, 36, new Vector3(13, 47, 9), seed + 20, -.03f);
            Stone(0, 84, new Vector3(42, 9, 11), seed + 40, .02f);
        }
        var signs = new Solid();
        for (int i = 0; i < 3; i++) signs.Add(Solid.Box(Stonework.Rune, .2f, isGate ? -22 : 0, 34 + i * 13, -8.3f, 2, 9, 2), Solid.Box(Stonework.Rune, .2f, (isGate ? -22 : 0) + (i - 1) * 2.5f, 32 + i * 14, -8.3f, 6, 1.8f, 2));
        Occlusion.Bake(parts, 20, 24, .25f);
        return Mesh.ToData((SurfaceKind.Solid, Mesh.Join(parts)), (SurfaceKind.Solid, Mesh.From(signs)));
    }
}
