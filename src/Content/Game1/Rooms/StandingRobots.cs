using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Content.Models.Robots;
using Tarvik.Engine;

namespace Tarvik.Content.Models.MenuRooms;

/// <summary>The three robots of game one at rest, on their feet.</summary>
internal static class StandingRobots
{
    /// <summary>One foot ahead, the gun held across the body, the free hand a loose fist: ready.</summary>
    private static readonly Pose Ready = new()
    {
        ["BASSIN"] = new(0, -8, 0),
        ["TORSE"] = new(-3, -6, 0),
        ["TETE"] = new(0, 12, 0),
        ["EPAULED"] = new(0, 0, 8),
        // The blades are folded, or their tips would leave the picture.
        ["AILED"] = new(-38, 0, 0),
        ["AILEG"] = new(-38, 0, 0),
        ["BRASD"] = new(-14, 0, 14),
        ["AVBRASD"] = new(-34, -16, 0),
        ["POIGNETD"] = new(-28, -10, 0),
        ["EPAULEG"] = new(0, 0, -8),
        ["BRASG"] = new(12, 0, -18),
        ["AVBRASG"] = new(-28, 0, 10),
        ["CUISSED"] = new(6, 4, 8),
        ["JAMBED"] = new(4, 0, -2),
        ["PIEDD"] = new(-10, 0, -6),
        ["CUISSEG"] = new(-14, -8, -8),
        ["JAMBEG"] = new(14, 0, 2),
        ["PIEDG"] = new(0, 0, 6),
    };

    /// <summary>Drawn up to its full height, gun raised beside the head, weight on one leg.</summary>
    private static readonly Pose Saluting = new()
    {
        ["BASSIN"] = new(0, 8, 3),
        ["TORSE"] = new(-4, 4, -5),
        ["TETE"] = new(2, -14, 3),
        ["BRASD"] = new(-16, 0, 30),
        ["AVBRASD"] = new(-118, 0, 0),
        ["POIGNETD"] = new(-168, 0, -8),
        ["BRASG"] = new(4, 0, -32),
        ["AVBRASG"] = new(-34, 0, 42),
        ["CUISSED"] = new(-10, 6, 4),
        ["JAMBED"] = new(14, 0, -2),
        ["PIEDD"] = new(-4, 0, -5),
        ["CUISSEG"] = new(2, -6, -10),
        ["JAMBEG"] = new(2, 0, 4),
        ["PIEDG"] = new(-4, 0, 3),
    };

    /// <summary>Legs apart, both arms away from the body: nobody gets past.</summary>
    private static readonly Pose Planted = new()
    {
        ["TORSE"] = new(-3, 0, 0),
        ["TETE"] = new(4, 0, 0),
        ["BRASD"] = new(-6, 0, 22),
        ["AVBRASD"] = new(-26, 0, -6),
        ["POIGNETD"] = new(-16, 0, 8),
        ["BRASG"] = new(-6, 0, -22),
        ["AVBRASG"] = new(-42, 0, 10),
        ["MAING"] = new(-8, 0, 0),
        ["CUISSED"] = new(-6, 6, 12),
        ["JAMBED"] = new(10, 0, -4),
        ["PIEDD"] = new(-4, 0, -8),
        ["CUISSEG"] = new(-6, -6, -12),
        ["JAMBEG"] = new(10, 0, 4),
        ["PIEDG"] = new(-4, 0, 8),
    };

    /// <summary>Switched off: the head has sunk to the chest, the arms hang.</summary>
    private static readonly Pose Asleep = new()
    {
        ["TORSE"] = new(4, 0, 0),
        ["TETE"] = new(20, 0, 0),
        ["BRASD"] = new(-2, 0, 12),
        ["AVBRASD"] = new(-12, 0, -4),
        ["BRASG"] = new(-2, 0, -12),
        ["AVBRASG"] = new(-12, 0, 4),
        ["CUISSED"] = new(0, 4, 7),
        ["PIEDD"] = new(0, 0, -7),
        ["CUISSEG"] = new(0, -4, -7),
        ["PIEDG"] = new(0, 0, 7),
    };

    public static ModelData Standard() => Build(StandardRobot.Build(), Ready);

    public static ModelData Swift() => Build(SwiftRobot.Build(), Saluting);

    public static ModelData Heavy() => Build(HeavyRobot.Build(), Planted);

    public static ModelData Sleeper() => Build(StandardRobot.Build(), Asleep);

    /// <summary>The three of them switched off, as they look from the other end of a hall.</summary>
    public static MeshData[] FarSleepers() => Array.ConvertAll([StandardRobot.Build(), SwiftRobot.Build(), HeavyRobot.Build()], rig =>
    {
        foreach (var part in rig.Parts)
        {
            var plain = part.Shape.Plain(2.4f);
            part.Shape.Faces.Clear();
            part.Shape.Add(plain);
        }
        var mesh = Build(rig, Asleep, 0, 8).Nodes[^1].Mesh!;
        return new Mesh(mesh.Vertices, mesh.Indices).ToData(SurfaceKind.Detail);
    });

    /// <summary>The robot as one mesh, its soles at height 0 and its middle above the origin.</summary>
    private static ModelData Build(Rig rig, Pose pose, float maxEdge = 4, int rays = 24)
    {
        rig.Rest = pose;
        // Nothing flies here: the jets are off.
        foreach (var part in rig.Parts) part.Glow.Faces.Clear();
        var robot = rig.Build(3, maxEdge, rays);
        var places = new Matrix4x4[robot.Nodes.Length];
        var meshes = new List<Mesh>();
        for (int i = 0; i < places.Length; i++)
        {
            var node = robot.Nodes[i];
            places[i] = Matrix4x4.CreateFromQuaternion(node.Rotation) * Matrix4x4.CreateTranslation(node.Position);
            if (node.Parent >= 0) places[i] *= places[node.Parent];
            if (node.Mesh is { } mesh) meshes.Add(new Mesh(mesh.Vertices, mesh.Indices).Apply(places[i]));
        }
        var whole = Mesh.Join(meshes);
        float sole = whole.Vertices.Min(v => v.Position.Y);
        var data = whole.Move(new Vector3(0, -sole, 0)).ToData();
        return new ModelData([new NodeData(robot.Nodes[0].Name, -1, Vector3.Zero, Quaternion.Identity, Vector3.One), new NodeData("BODY", 0, Vector3.Zero, Quaternion.Identity, Vector3.One, data)], []);
    }
}
