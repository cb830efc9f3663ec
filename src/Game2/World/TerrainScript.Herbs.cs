/*
 * Scatters small crossed cards of leaves over the land and draws them around the camera. GrowHerbs
 * makes up to one mesh for each kind of tile, with MakeHerb choosing the places and AddCard adding
 * the geometry. DrawHerbs then puts that mesh on the nearby tiles of its kind, so tiles of one
 * kind carry the same herbs. The land must exist before GrowHerbs runs, because the heights come
 * from its tiles.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>What grows on the ground, for whoever stands there.</summary>
public sealed partial class TerrainScript
{
    /// <summary>
    /// Herbs in one mesh. Each is two cards, thus 8 vertices and 12 indices.
    /// </summary>
    private const int MostHerbs = 256;

    /// <summary>From farther away nobody sees it.</summary>
    private const float HerbReach = 5000;

    /// <summary>Side of the pictures that say where something grows, a byte a place.</summary>
    private const int ControlSize = 128;

    private readonly Mesh?[] HerbMesh = new Mesh?[TileLand.Kinds];

    public bool HasHERB;

    /// <summary>Cut out along the leaves, and seen from both sides.</summary>
    public Material materialHERB = new(Shader.Foliage);

    public Color32 HerbColor = new(255, 255, 255, 255);

    /// <summary>Layer of the surface textures with its leaves.</summary>
    public byte HerbLeaves;

    private void GrowHerbs()
    {
        if (!HasHERB) return;
        float highest = Tarvik2Levels.Current?.HerbsBelow ?? float.MaxValue;
        for (int kind = 0; kind < TileLand.Kinds; kind++)
        {
            // The picture is optional: without one, herbs may grow anywhere on the tile below the
            // height limit.
            string control = $"{Land}Herbs{kind}";
            HerbMesh[kind] = MakeHerb(
                land.Tiles[kind], Assets.Store.Has(ContentKind.Bytes, control) ? Assets.Bytes(control) : null, highest);
        }
    }

    private Mesh? MakeHerb(HeightTile tile, byte[]? control, float highest)
    {
        var vertices = new List<Vertex>(MostHerbs * 8);
        var indices = new List<int>(MostHerbs * 12);
        var random = SeededRandom.Shared;
        // The 4096 tries keep the loop finite where little can grow. If one place in 32 will do,
        // about 128 herbs come out instead of 256.
        for (int tries = 16 * MostHerbs; tries > 0 && vertices.Count < MostHerbs * 8; tries--)
        {
            float u = random.Next(), w = random.Next();
            float height = tile.HeightAt((int)(u * HeightTile.Size), (int)(w * HeightTile.Size), out var normal);
            // Too high a place is refused with or without a picture; otherwise a byte under 128
            // refuses it. For u 0.5 and w 0.25 the byte is 32 * 128 + 64 = 4160.
            if (height >= highest || control != null && control[(int)(w * ControlSize) * ControlSize + (int)(u * ControlSize)] < 128)
                continue;
            // Measured from the tile's middle, where DrawHerbs puts the mesh. The foot is sunk 5
            // units so that no gap shows on a slope.
            var foot = new Vector3((u - .5f) * HeightTile.Size, height - 5, (w - .5f) * HeightTile.Size);
            var turn = Maths.LookRotation(random.Next() > .5f ? -Vector3.UnitZ : -Vector3.UnitX, normal);
            float tall = random.Range(10f, 30f);
            // Two cards at right angles, so that the herb doesn't vanish when one of them is seen
            // edge on.
            AddCard(vertices, indices, foot, turn, Vector3.UnitX, tall, normal);
            AddCard(vertices, indices, foot, turn, Vector3.UnitZ, tall, normal);
        }
        return vertices.Count == 0
            ? null
            : new Mesh(new MeshData([.. vertices], [.. indices], [new SubMesh(0, indices.Count, SurfaceKind.Foliage)]));
    }

    private void AddCard(List<Vertex> vertices, List<int> indices, Vector3 foot, Quaternion turn, Vector3 aside, float tall, Vector3 normal)
    {
        int first = vertices.Count;
        // Corners 0 and 1 are the top, 2 and 3 the foot; even ones lie on the negative side.
        for (int i = 0; i < 4; i++)
        {
            bool isTop = i < 2;
            float side = i % 2 == 0 ? -10 : 10;
            vertices.Add(new Vertex
            {
                Position = foot + Vector3.Transform(aside * side + Vector3.UnitY * (isTop ? tall : 0), turn),
                Normal = normal,
                Tangent = Vector3.UnitX,
                // The texture shows blades all around its middle: these grow upwards.
                Uv = new Vector2(i % 2, isTop ? 0.97f : 0.46f),
                // Little light reaches the roots; they also stand still while the tips sway.
                Color = HerbColor with { A = (byte)(isTop ? 255 : 60) },
                Surface = new Color32(HerbLeaves, 60, 10, 0),
            });
        }
        // The two triangles wind opposite ways, so the material has to show both sides.
        indices.AddRange([first, first + 1, first + 2, first + 1, first + 2, first + 3]);
    }

    private void DrawHerbs()
    {
        var eye = GameController.TheCamera.Position;
        var ahead = GameController.TheCamera.Forward;
        const int around = (int)(HerbReach / HeightTile.Size) + 1;
        // Floor rather than a plain cast, which would put a camera just below zero into tile 0
        // instead of -1.
        int column = (int)MathF.Floor(eye.X / HeightTile.Size), row = (int)MathF.Floor(eye.Z / HeightTile.Size);
        for (int z = row - around; z <= row + around; z++)
        {
            for (int x = column - around; x <= column + around; x++)
            {
                var middle = new Vector3(x + .5f, 0, z + .5f) * HeightTile.Size;
                // Only the eye's height is dropped here, as "with" binds tighter than the minus.
                // The middle has none, so the distance is measured flat.
                var off = middle - eye with { Y = 0 };
                // A tile reaches beyond its middle, so one whose middle lies slightly behind the
                // camera is still drawn.
                if (HerbMesh[KindAt(x, z)] is not { } herbs || off.Length() >= HerbReach || Vector3.Dot(off, ahead) < -HeightTile.Size)
                    continue;
                Graphics.DrawMesh(herbs, Matrix4x4.CreateTranslation(middle), materialHERB, GameController.LAYER.LEVEL_OBJNoLight);
            }
        }
    }
}
