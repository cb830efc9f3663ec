using System.Numerics;
using Tarvik.Content.Game2.Alien;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The end of the last level, and of the game's last night: while its boss burns, day breaks behind him, the rebels' ships
/// come over the sea, and the camera goes round the robot that has opened the way for them.
/// </summary>
public sealed class Daybreak : Component
{
    /// <summary>Steps in which it gets light.</summary>
    private const int Steps = 240;

    /// <summary>Seconds: it is seen from behind the robot, then the camera goes round to its face.</summary>
    private const float Waits = 1.3f, Turns = 3.2f;

    /// <summary>The robot raises its rifle, until the picture fades.</summary>
    private const float Salutes = 1.1f;

    private const float ShipSpeed = 260;

    private static readonly Color Sunlight = new(1, 0.82f, 0.62f);

    /// <summary>The rebels' ships, seen from the robot when they come.</summary>
    private static readonly (Vector3 Place, float Scale)[] Fleet =
        [(new(1000, 60, -1250), 0.7f), (new(1350, 230, -1500), 1), (new(1900, 420, -900), 1.2f), (new(2100, 110, -1700), 1.1f), (new(2700, 560, -1500), 1.6f)];

    private readonly SceneObject[] ships = new SceneObject[Fleet.Length];
    private Look[] lights = [];
    private Vector3 ahead;
    private int step;
    private float time;

    /// <summary>Nothing happens until somebody wakes it.</summary>
    public static void PutUp()
    {
        var night = new SceneObject(nameof(Daybreak));
        night.AddComponent(new Daybreak());
        GameController.DynamicObject[GameController.NbDynamicObject++] = night;
        night.SetActive(false);
    }

    protected override void Awake()
    {
        for (int i = 0; i < ships.Length; i++)
        {
            ships[i] = Assets.Model("RebelFrigate").Instantiate(Object);
            ships[i].LocalScale = new Vector3(Fleet[i].Scale);
            LevelSetup.BecomeScenery(ships[i]);
        }
        lights = new Look[Steps];
        for (int i = 0; i < Steps; i++)
            lights[i] = AlienLooks.Land.Toward(AlienLooks.Dawn, Softly((i + 1f) / Steps)) with { Land = RenderSettings.Look.Land };
    }

    protected override void Step()
    {
        float tf = GameController.DeltaTimeFloat;
        if (tf <= 0 || GameController.TheHeros is not { IsAlive: true } robot) return;
        if (time == 0) Begin(robot);
        if (time < Salutes && time + tf >= Salutes) GameController.TheHeroScript!.SaluteHere();
        time += tf;
        if (step < Steps) RenderSettings.Look = lights[step++];
        for (int i = 0; i < ships.Length; i++) ships[i].Position += ahead * (ShipSpeed * tf);
        GameController.TheHeroScript!.AutoPilotZ = 400;
        float round = Softly((time - Waits) / Turns);
        var place = Vector3.Lerp(new Vector3(0, 4, -90), new Vector3(0, -7, -52), round);
        GameController.TheCameraScript.SetCameraCinema(
            place, Vector3.Lerp(new(24, 8, 0), new(0, 7, -9), round), float.Lerp(-8, 92, round), 20, 20, 36);
    }

    private void Begin(SceneObject robot)
    {
        ahead = Vector3.Normalize(robot.TransformDirection(Vector3.UnitZ) with { Y = 0 });
        var way = Maths.LookRotation(ahead);
        for (int i = 0; i < ships.Length; i++) ships[i].SetPose(robot.Position + Vector3.Transform(Fleet[i].Place, way), way);
        GameController.MainLightRotationTarget = Maths.LookRotation(-ahead + new Vector3(0, -0.35f, 0));
        GameController.MainLightColorTarget = Sunlight;
        GameController.PlayExtra2D(GameController.GCO.SOUND_passing, 1, 0.5f);
        GameController.SetHelpBar(0);
        GameController.SkyColorDest = new Color(1.2f, 0.9f, 0.75f);
    }

    private static float Softly(float share)
    {
        share = Math.Clamp(share, 0, 1);
        return share * share * (3 - 2 * share);
    }
}
