using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The way inside the earth: what closes the view there, and the doors in it. All places are in thousandths of the path.</summary>
/// <param name="Template">Under which name all of it is made.</param>
/// <param name="Models">How the names of its models begin.</param>
internal sealed record LevelTunnels(string Template, string Models)
{
    /// <summary>The floor of caves lies so much below the middle of the way.</summary>
    public const float CaveFloor = -140;

    /// <summary>There are many bays in a tunnel; from farther away nobody looks into it.</summary>
    private const float BaySight = 4500;

    /// <summary>Caves are large, and seen as hills from outside.</summary>
    private const float RoomSight = 9000;

    /// <summary>For so many thousandths behind the robot a door is still there.</summary>
    private const int DoorStays = 40;

    /// <summary>Each from one place to another; of rooms with a length, as many as fit.</summary>
    public readonly record struct Room(string Model, int From, int To, float Floor, float Every);

    /// <param name="OpensFrom">From where on it opens.</param>
    /// <param name="Width">How far its leaves slide, all within a second.</param>
    public readonly record struct Door(int At, int OpensFrom, float Floor, float Width);

    public Room[] Rooms { get; init; } = [];

    public required Door[] Doors { get; init; }

    /// <summary>They are made before the gate of the ground sections.</summary>
    public bool ComeFirst { get; init; }

    /// <summary>Lays the rooms along the path and sets the doors into them.</summary>
    public SceneObject Make()
    {
        var root = new SceneObject("Inside");
        foreach (var (model, from, to, floor, every) in Rooms)
        {
            var start = MiddleOf(from, out _);
            var way = (MiddleOf(to, out _) - start) with { Y = 0 };
            var turn = Maths.LookRotation(way);
            float length = way.Length(), last = every > 0 ? length : 0;
            GameController.TheTerrainScript!.AddMouth(from, to, start + way, way);
            for (float z = 0; z <= last; z += MathF.Max(every, 1))
            {
                var room = Assets.Model(Models + model).Instantiate(root);
                room.SetPose(start + Vector3.Transform(new Vector3(0, floor, z), turn), turn);
                LevelSetup.BecomeScenery(room, RoomSight);
                if (every > 0) room.GetComponent<MeshRenderer>()!.Reach = BaySight;
                if (every > 0 && z / every % 3 == 1) AddLamp(room);
            }
        }
        foreach (var (at, opensFrom, floor, width) in Doors)
        {
            var middle = MiddleOf(at, out var ahead);
            var frame = Assets.Model(Models + "DoorFrame").Instantiate(root);
            frame.SetPose(middle + new Vector3(0, floor, 0), Maths.LookRotation(ahead with { Y = 0 }));
            LevelSetup.BecomeScenery(frame, BaySight);
            frame.AddComponent(new DoorTunnelScript
            {
                DoorMaterial = new Material(Shader.Lit),
                DoorLeft = Assets.Model(Models + "DoorLeft").Mesh,
                DoorRight = Assets.Model(Models + "DoorRight").Mesh,
                ProgressionStart = opensFrom - DoorStays,
                ProgressionEnd = at + DoorStays,
                ActivationStart = opensFrom,
                MaxOuverture = width,
                Speed = width,
                LightMode = true,
            });
        }
        return root;
    }

    internal static Vector3 MiddleOf(int place, out Vector3 ahead)
    {
        if (place is < 0 or > 1000) throw new ContentException($"The path has no place \"{place}\": it has thousandths from 0 to 1000.");
        MovementPathData found = default;
        GameController.pathManager!.CalculatePathPlaneAtPathPercentage(ref found, place / 1000f, 0);
        ahead = Vector3.Transform(Vector3.UnitZ, found.pathPlane.localToWorldRotation);
        return found.pathPlane.planeCenter;
    }

    private static void AddLamp(SceneObject bay)
    {
        var lamp = new SceneObject("Lamp", bay) { LocalPosition = new Vector3(60, 50, 0) };
        lamp.AddComponent(new Light { Kind = LightKind.Point, Color = new Color(0.6f, 1.9f, 1.3f), Range = 330 });
    }
}
