using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>How far away something of a place is still drawn.</summary>
internal enum Rank
{
    /// <summary>Always: the way and what lines it.</summary>
    Outline,

    /// <summary>As far as the eye reaches through the haze: towers behind the first row.</summary>
    Far,

    /// <summary>What is a line or a dot from a thousand units away.</summary>
    Middle,
}

/// <summary>
/// Sets a place up along its course: outlines are joined into large tiles that are always drawn, pieces with their details
/// stand one by one, and plainer twins take their place in the distance.
/// </summary>
internal sealed class StageSet
{
    private const float FarReach = 3900;
    private const float MiddleReach = 1300;

    /// <summary>Pieces that are seen from farther away get a plainer twin.</summary>
    private const float PlainFrom = 480;
    private const float ThinnestFromAfar = 3;

    private readonly Arrangement room;
    private readonly Slices outline;
    private readonly Slices far;
    private readonly Slices middle;
    private readonly Random random = new(7);
    private readonly HashSet<MeshData> known = new(ReferenceEqualityComparer.Instance);

    public StageSet(string name, Wayside way)
    {
        Way = way;
        room = new Arrangement(name);
        outline = new Slices(room, 480, 0, 400);
        far = new Slices(room, 480, FarReach, 700);
        middle = new Slices(room, 240, MiddleReach, 400);
    }

    public Wayside Way { get; }

    /// <summary>Joins a mesh that stands in the world, cut into the stretches that it runs through.</summary>
    public void Join(Mesh mesh, Rank rank = Rank.Outline, SurfaceKind kind = SurfaceKind.Solid)
    {
        var slices = rank switch
        {
            Rank.Outline => outline,
            Rank.Far => far,
            _ => middle,
        };
        slices.Cut(mesh, kind);
    }

    public void Join(Solid solid, Rank rank = Rank.Outline) => Join(Mesh.From(solid), rank);

    /// <summary>Sets up a house, its front on the line of fronts.</summary>
    /// <param name="side">1 on the right, -1 on the left.</param>
    public void Place(House house, int side, float z, float aside = CityPlan.FrontAside) =>
        Place(house, Way.At(side * aside, 0, z), Turn(side, z));

    /// <summary>Sets up a house anywhere, the middle of its front's foot at a place.</summary>
    /// <param name="reach">How far away its details are seen; 0 leaves them out.</param>
    public void Place(House house, Vector3 at, float turn, float reach = House.DetailReach)
    {
        var stand = Matrix4x4.CreateRotationY(turn * MathF.PI / 180) * Matrix4x4.CreateTranslation(at);
        outline.Add(Relit(house.Walls), stand);
        if (reach == 0) return;
        middle.Add(house.Signs, stand);
        middle.Add(Ahead(house.Letters, stand), stand);
        Place(house.Detail, at, turn, reach);
    }

    /// <summary>Sets up a piece that was made for the right side, its front towards -x.</summary>
    public void Place(MeshData piece, int side, float aside, float height, float z, float reach, float turn = 0) =>
        Place(piece, Way.At(side * aside, height, z), Turn(side, z) + turn, reach);

    /// <summary>A piece that is read from afar: it gets no plain stand-in.</summary>
    public void KeepWhole(MeshData piece) => known.Add(piece);

    /// <summary>Sets up a piece anywhere in the world.</summary>
    public void Place(MeshData piece, Vector3 at, float turn, float reach, float scale = 1) =>
        Place(piece, at, turn, new Vector3(scale), reach);

    /// <summary>Lays a stretch of floor, ceiling or tunnel, made from z = 0 on, so that it meets the next one in every bend.</summary>
    public void Lay(MeshData stretch, float z, float length, float reach) =>
        Stretch(stretch, Way.At(0, 0, z), Way.At(0, 0, z + length), length, reach);

    /// <summary>The same for a stretch of wall that was made for the right side.</summary>
    /// <param name="beyond">How far outside the course it stands.</param>
    public void LayWall(MeshData stretch, int side, float beyond, float z, float length, float reach)
    {
        Vector3 At(float z) => Way.At(side * (Way.Course.SectionAt(z).Half + beyond), 0, z);
        // A left wall is turned round, so it runs back from its far end.
        var (from, to) = side > 0 ? (At(z), At(z + length)) : (At(z + length), At(z));
        Stretch(stretch, from, to, length, reach);
    }

    private void Stretch(MeshData piece, Vector3 from, Vector3 to, float length, float reach)
    {
        var along = to - from;
        float turn = MathF.Atan2(along.X, along.Z) * 180 / MathF.PI;
        Place(piece, from, turn, new Vector3(1, 1, MathF.Sqrt(along.X * along.X + along.Z * along.Z) / length), reach);
    }

    private void Place(MeshData piece, Vector3 at, float turn, Vector3 scale, float reach)
    {
        if (reach is 0 or > PlainFrom * 1.3f && known.Add(piece)) room.FromAfar(piece, Plainer.Of(piece, ThinnestFromAfar), PlainFrom);
        room.Add(piece, at, Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn * MathF.PI / 180), scale, reach);
    }

    /// <summary>Turns what was made for the right side, its front towards -x, to where it stands.</summary>
    public float Turn(int side, float z) => Way.Heading(z) + (side > 0 ? 0 : 180);

    public void AddLamp(Vector3 at, Vector3 light, float range) => room.AddLamp(at, light, range);

    public ModelData Finish()
    {
        outline.Finish();
        far.Finish();
        middle.Finish();
        return room.Build();
    }

    /// <summary>Letters that look down the street are never read: one flies up it. Only around the start one looks back.</summary>
    private static Mesh Ahead(Mesh letters, Matrix4x4 stand)
    {
        if (stand.M43 < 300) return letters;
        var read = new List<int>();
        for (int i = 0; i < letters.Indices.Length; i += 3)
        {
            if (Vector3.TransformNormal(letters.Vertices[letters.Indices[i]].Normal, stand).Z < .4f)
                read.AddRange(letters.Indices[i..(i + 3)]);
        }
        return letters.Picked(read);
    }

    /// <summary>Windows draw lots by their place on the texture: moved by whole tiles, another set of them is lit.</summary>
    private Mesh Relit(Mesh walls)
    {
        var shift = new Vector2(random.Next(40) * 3, random.Next(40) * 3);
        return new Mesh(Array.ConvertAll(walls.Vertices, v => v with { Uv = v.Uv + shift }), walls.Indices);
    }
}
