using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// Game two's camera. The robot chooses between four modes; enemies, bosses and things of the levels shake it and queue
/// shots that present them. It comes last in a step, when all have moved.
/// </summary>
public sealed partial class CameraScript : Component
{
    public const int Free = 0;
    public const int Follow = 1;
    public const int Cinema = 2;
    public const int PassingBy = 3;

    /// <summary>It never comes nearer to the ground.</summary>
    private const float AboveGround = 10;

    /// <summary>The camera comes no nearer to the bike.</summary>
    private const float BikesRoom = 45;

    /// <summary>Degrees below the middle of the picture, for the buggy and the bike.</summary>
    private const float LowestInView = 12;

    /// <summary>The same on foot, where the camera is near: the robot stands a little higher than this.</summary>
    private const float LowestOnFoot = 16;

    /// <summary>What the spot of a presentation lights. Not the ground: before it the presented one stands out.</summary>
    private const int SpotMask = 1 << GameController.LAYER.ENEMY | 1 << GameController.LAYER.ENEMY_GROUND
        | 1 << GameController.LAYER.LEVEL_OBJ;

    /// <summary>Degrees off the middle of the picture for whom the camera watches from beside the way.</summary>
    private const float FarthestOff = 6;

    /// <summary>From the middle of the picture to the black bands of a film, in degrees.</summary>
    private const float ToTheBands = 14;

    /// <summary>Between the robot's middle and the line from the camera to what must stay in sight.</summary>
    private const float RobotsWidth = 15;

    /// <summary>Half the width of the widest tunnel, and how much of each the camera has.</summary>
    private const float WidestTunnel = 200;
    private const float WallRoom = 0.9f;

    /// <summary>Shakes are not felt from farther away.</summary>
    private const float ShakeReach = 5000;

    /// <summary>In the frame of the reference, in the mode that passes by too.</summary>
    public Vector3 OffsetLookAt;

    /// <summary>In the frame of the reference; a place in the world in the mode that passes by.</summary>
    public Vector3 OffsetPosition = new(0, 0, -300);

    /// <summary>How fast it turns and moves, a second.</summary>
    public float LookAtDamping = 2;
    public float PositionDamping = 3;

    /// <summary>Where the field of view is going, in degrees.</summary>
    public float FieldOfView = 36;

    /// <summary>Half the window within which the robot moves before the camera follows.</summary>
    public float SizeWindowX = 80;
    public float SizeWindowY = 20;

    /// <summary>Turns the cinema mode's offset round the robot, in degrees.</summary>
    public float RotationCinema;
    public SceneObject? Reference;

    /// <summary>What the robot aims at all the time: in flight the camera steps aside when the robot covers it.</summary>
    public SceneObject? KeptInSight;

    /// <summary>The next step jumps instead of gliding.</summary>
    public bool ModeDirect;

    /// <summary>The next step follows without the window.</summary>
    public bool ModeNoWindow;
    public int CameraMode;

    /// <summary>Tilts the follow mode's horizon, in degrees.</summary>
    public Vector3 ExtraRotation;

    /// <summary>This step's shake, and how far the camera went.</summary>
    public Vector3 ActualChoc;
    public Vector3 CameraMovement;

    private Quaternion ReferenceRotation = Quaternion.Identity;
    private float ChocForce;
    private float ChocDecay;
    private bool ChocHautBas;
    private float CurrentFieldOFView = 36;
    private Camera own = null!;

    protected override void Awake()
    {
        own = Object.GetComponent<Camera>()!;
        CurrentFieldOFView = FieldOfView = own.FieldOfView;
        spot = new SceneObject("Spot", Object) { LocalPosition = new Vector3(-20, 20, 0) }.AddComponent(
            new Light { Kind = LightKind.Point, Intensity = 1.2f, LayerMask = SpotMask, Enabled = false });
    }

    // ---------- modes ----------

    public void SetCameraFree(float fov)
    {
        CameraMode = Free;
        DropShots(isOver: true);
        FieldOfView = CurrentFieldOFView = fov;
        ShowFieldOfView();
    }

    public void SetCameraFollow(Vector3 pos, Vector3 lookat, float lookatdamp, float posdamp, float fov) =>
        Choose(Follow, pos, lookat, lookatdamp, posdamp, fov);

    public void SetCameraCinema(Vector3 pos, Vector3 lookat, float rotation_y, float lookatdamp, float posdamp, float fov)
    {
        if (CameraMode != Cinema) ModeDirect = true;
        RotationCinema = rotation_y;
        Choose(Cinema, pos, lookat, lookatdamp, posdamp, fov);
    }

    /// <param name="pos">A place in the world.</param>
    public void SetCameraPassingBy(Vector3 pos, Vector3 lookat, float lookatdamp, float posdamp, float fov)
    {
        ModeDirect = true;
        Choose(PassingBy, pos, lookat, lookatdamp, posdamp, fov);
    }

    private void Choose(int mode, Vector3 pos, Vector3 lookat, float lookatdamp, float posdamp, float fov)
    {
        CameraMode = mode;
        OffsetPosition = pos;
        OffsetLookAt = lookat;
        LookAtDamping = lookatdamp;
        PositionDamping = posdamp;
        FieldOfView = fov;
        DropShots(isOver: false);
    }

    public void SetCameraPosRot(Vector3 pos, Quaternion rot) => Object.SetPose(pos, rot);

    public void SetCameraReference(SceneObject t)
    {
        Reference = t;
        ReferenceRotation = t.Rotation;
    }

    public void ChangeOffsetPos(Vector3 pos, Vector3 lookat, float t)
    {
        t = Math.Clamp(t, 0, 1);
        OffsetPosition += (pos - OffsetPosition) * t;
        OffsetLookAt += (lookat - OffsetLookAt) * t;
    }

    /// <summary>Lets a shot that passes by glide along.</summary>
    public void WatcherMove(Vector3 to, float tf) => OffsetPosition += (to - OffsetPosition) * Math.Clamp(tf, 0, 1);

    /// <summary>A level begins.</summary>
    public void InitRenderTexture()
    {
        FreeRenderTexture();
        ExtraRotation = ActualChoc = CameraMovement = Vector3.Zero;
        ChocForce = ChocDecay = 0;
        ChocHautBas = false;
    }

    /// <summary>A level ends.</summary>
    public void FreeRenderTexture()
    {
        DropShots(isOver: true);
        KeptInSight = null;
        JumpSlider = 0;
        CurrentFieldOFView = FieldOfView = 36;
    }

    // ---------- shaking ----------

    /// <param name="force">How far, in units.</param>
    /// <param name="decay">How much of it is lost in a second.</param>
    public void SetCameraChoc(float force, float decay)
    {
        ChocForce = force;
        ChocDecay = decay;
        ChocHautBas = false;
    }

    /// <summary>The same, but only up and down.</summary>
    public void SetCameraChocHautBas(float force, float decay)
    {
        SetCameraChoc(force, decay);
        ChocHautBas = true;
    }

    /// <summary>Something struck over there: the farther, the weaker.</summary>
    public void SetCameraChoc3D(Vector3 pos, float force, float decay)
    {
        float near = 1 - Vector3.Distance(Object.Position, pos) / ShakeReach;
        if (near > 0) SetCameraChoc(near * force, decay);
    }

    private Vector3 Shake(float tf)
    {
        if (ChocDecay == 0 && ChocForce == 0) return ActualChoc = Vector3.Zero;
        // It sways from one place to the next: jumping there anew in every frame, the whole picture would flicker.
        ActualChoc = Vector3.Lerp(ActualChoc, ChocForce * SeededRandom.Shared.OnSphere(), 0.4f);
        if (ChocHautBas) ActualChoc.X = ActualChoc.Z = 0;
        ChocForce -= tf * ChocDecay;
        if (ChocForce < 0) ChocForce = ChocDecay = 0;
        return ActualChoc;
    }

    // ---------- the frame ----------

    protected override void Step()
    {
        float tf = GameController.DeltaTimeFloat;
        if (Reference is not { IsAlive: true }) CameraMode = Free;
        if (PauseScript.PauseStatus > 0) return;
        if (MathF.Abs(CurrentFieldOFView - FieldOfView) >= 0.1f)
        {
            CurrentFieldOFView += Math.Clamp(2 * tf, 0, 1) * (FieldOfView - CurrentFieldOFView);
            ShowFieldOfView();
        }
        StepShots(GameController.DeltaTimeFloatReal);
        switch (CameraMode)
        {
            case Follow: StepFollow(Reference!, tf); break;
            case Cinema: StepCinema(Reference!); break;
            case PassingBy: StepPassingBy(Reference!, tf); break;
        }
        // Climbing, it is far from where it will sit.
        own.Subject = JumpInProgress ? Shown : GameController.TheHeroScript is { } robot && IsHidden(robot) ? robot.OnTourelle ? robot.Bassin : robot.Object : null;
        own.IsSubjectInCrowd = JumpInProgress;
        own.SubjectRadius = CameraMode == PassingBy ? RoomToSee(Reference!.Position - Object.Position) : RobotSize;
        GameController.TheCameraPostEffect.SetPose(Object.Position, Object.Rotation);
    }

    /// <summary>
    /// Whether things may stand between: enemies round a robot on foot, houses and rocks at whose corners it flies past, the
    /// turret's hull while it climbs in, and whatever stands beside the way where it lands and passes. Round
    /// the bike that would be the paving, which lies close to the camera.
    /// </summary>
    private bool IsHidden(HeroScript robot) => (CameraMode == PassingBy && !robot.OnBike)
        || (robot.IsOnFoot || !robot.OnGround ? CameraMode == Follow || CallsWeapon(robot) : robot.OnTourelle && CameraMode == Cinema);

    /// <summary>The camera goes round it through its enemies, who hardly move meanwhile.</summary>
    private static bool CallsWeapon(HeroScript robot) =>
        robot.PlayerState is HeroScript.StateRobot.ETAT_ROBOT_SUPER_EM or HeroScript.StateRobot.ETAT_ROBOT_SUPER_LIGHTNING
        or HeroScript.StateRobot.ETAT_ROBOT_CHOOSE_WEAPON;

    /// <summary>How far the robot reaches from its place.</summary>
    private const float RobotSize = 14;

    /// <summary>From far below, a small gap in the deck that it leaves would show little more than the deck.</summary>
    private static float RoomToSee(Vector3 way)
    {
        float far = way.Length(), steep = Math.Clamp((way.Y / MathF.Max(far, 1) - 0.2f) / 0.3f, 0, 1);
        return MathF.Max(RobotSize, 0.4f * far * steep);
    }

    private void StepPassingBy(SceneObject reference, float tf)
    {
        var place = OffsetPosition + Shake(tf);
        Object.Position = place;
        CameraMovement = Vector3.Zero;
        TurnTo(reference.TransformPoint(OffsetLookAt) - place, reference.Up, tf);
        // Crouching, its middle is lower than its place.
        HoldWatched((GameController.TheHeroScript?.Bassin ?? reference).Position - place);
    }

    /// <summary>
    /// Rushing by, it would be out of the picture before the camera has turned. The nearer it is, the less room is left round it.
    /// </summary>
    private void HoldWatched(Vector3 way)
    {
        float room = ToTheBands - MathF.Atan2(RobotSize, way.Length()) / Maths.DegreesToRadians;
        float farthest = Math.Clamp(room, 0.5f, FarthestOff);
        var turn = Maths.FromToRotation(Object.TransformDirection(Vector3.UnitZ), way);
        float off = Maths.Angle(Quaternion.Identity, turn);
        if (off > farthest) Object.Rotation = Quaternion.Slerp(Quaternion.Identity, turn, 1 - farthest / off) * Object.Rotation;
    }

    private void StepCinema(SceneObject reference)
    {
        ActualChoc = Vector3.Zero;
        var place = AboveTheGround(reference.TransformPoint(Vector3.Transform(OffsetPosition, Maths.Euler(0, RotationCinema, 0))));
        CameraMovement = place - Object.Position;
        Object.SetPose(place, Maths.LookRotation(reference.TransformPoint(OffsetLookAt) - place, reference.Up));
        ModeDirect = false;
    }

    private void StepFollow(SceneObject reference, float tf)
    {
        bool isInSpace = GameController.Heros_Mode_ShootThemUp;
        // During a shot the game's own view moves on, for the camera to come back to.
        var from = JumpInProgress ? JumpBackupPos : Object.Position;
        ReferenceRotation = ModeDirect ? reference.Rotation : Maths.Blend(ReferenceRotation, reference.Rotation, tf * 5);
        var up = Vector3.Transform(Vector3.UnitY, Maths.Euler(ExtraRotation) * ReferenceRotation);
        Vector3 lookAt;
        Vector3 wanted;
        if (isInSpace)
        {
            lookAt = new Vector3(from.X, reference.Position.Y + OffsetLookAt.Y, reference.Position.Z + OffsetLookAt.Z);
            up = 0.05f * up + 0.95f * Vector3.UnitY;
            wanted = reference.Position + OffsetPosition;
            if (!ModeDirect) wanted.X = 0;
        }
        else
        {
            lookAt = reference.TransformPoint(OffsetLookAt);
            up = Maths.NormalizeOrZero(up);
            wanted = reference.TransformPoint(OffsetPosition);
            if (GameController.TheHeroScript is { IsOnFoot: true })
            {
                // It looks level from lower down, or the robot would stand below the picture's edge.
                wanted.Y -= 0.5f * SizeWindowY;
                lookAt.Y -= 0.5f * SizeWindowY;
            }
            if (!ModeNoWindow) wanted = ThroughWindow(from, wanted);
        }
        var place = ModeDirect ? wanted : from + (wanted - from) * Math.Clamp(tf * PositionDamping, 0, 1);
        ModeNoWindow = false;
        if (JumpInProgress)
        {
            JumpBackupPos = place;
            return;
        }
        if (KeptInSight is { IsAlive: true, IsActive: true } aim) place = Aside(place, reference.Position, aim.Position, tf);
        place += Shake(tf);
        if (GameController.TheHeroScript is { OnBike: true }) place = KeptOff(place, reference.Position);
        if (!isInSpace && GameController.TheHeroScript is { OnGround: false } flyer) place = InsideTheWay(place, flyer.pathData.pathPlane);
        if (GameController.TheHeroScript is { OnTourelle: false }) place = AboveTheGround(place);
        CameraMovement = place - Object.Position;
        Object.Position = place;
        if (Vector3.DistanceSquared(place, lookAt) > 1) TurnTo(lookAt - place, up, tf);
        if (GameController.TheHeroScript is { OnBuggy: true } or { OnBike: true }) HoldInView(reference.Position, LowestInView);
        else if (GameController.TheHeroScript is { IsOnFoot: true }) HoldInView(reference.Position, LowestOnFoot);
        ModeDirect = false;
    }

    /// <summary>The robot is near and its aim far away: a small step to the side moves only the robot in the picture.</summary>
    private Vector3 Aside(Vector3 place, Vector3 robot, Vector3 aim, float tf)
    {
        var line = Vector3.Normalize(aim - place);
        var off = robot - place;
        off -= line * Vector3.Dot(off, line);
        float distance = off.Length();
        if (distance >= RobotsWidth) return place;
        var aside = distance > 0.1f ? off / distance : Object.TransformDirection(Vector3.UnitX);
        return place - aside * ((RobotsWidth - distance) * Math.Clamp(tf * PositionDamping, 0, 1));
    }

    /// <summary>Caves and tunnels are as narrow as the way: a robot in their corners would leave the camera behind their walls.</summary>
    private static Vector3 InsideTheWay(Vector3 place, in MovementPathPlane way)
    {
        if (way.radiusX > WidestTunnel) return place;
        var at = Vector3.Transform(place - way.planeCenter, way.worldToLocalRotation);
        float x = WallRoom * way.radiusX, y = WallRoom * way.radiusY;
        var inside = new Vector3(Math.Clamp(at.X, -x, x), Math.Clamp(at.Y, -y, y), at.Z);
        return place + Vector3.Transform(inside - at, way.localToWorldRotation);
    }

    /// <summary>Whatever stops the bike throws it back at the camera, which would see nothing but a wheel.</summary>
    private static Vector3 KeptOff(Vector3 place, Vector3 bike)
    {
        var away = new Vector3(place.X - bike.X, 0, place.Z - bike.Z);
        float distance = away.Length();
        return distance is < 1 or > BikesRoom ? place : place + away * (BikesRoom / distance - 1);
    }

    /// <summary>
    /// Over crests and down slopes it turns too late: it looks down as far as it must for the robot to stay in the picture.
    /// </summary>
    /// <param name="lowest">Degrees below the middle of the picture.</param>
    private void HoldInView(Vector3 robot, float lowest)
    {
        var at = Object.InverseTransformPoint(robot);
        float below = MathF.Atan2(-at.Y, at.Z) / Maths.DegreesToRadians - lowest;
        if (at.Z > 0 && below > 0) Object.Rotation *= Maths.Euler(below, 0, 0);
    }

    /// <summary>
    /// Small moves of the robot to the sides or up and down leave the camera alone; it goes along more and more the nearer
    /// the robot comes to the window's edge.
    /// </summary>
    private Vector3 ThroughWindow(Vector3 from, Vector3 wanted)
    {
        float wide = GameController.TheHeroScript switch { { OnTourelle: true } => 0.25f, { ModeBoss: true } => 0.5f, _ => 1 };
        // On foot the robot is near: its legs would leave the picture.
        float high = GameController.TheHeroScript is { IsOnFoot: true } ? 0.1f : wide;
        var way = Object.InverseTransformDirection(wanted - from);
        float x = MathF.Min(MathF.Abs(way.X) / (SizeWindowX * wide), 1);
        float y = MathF.Min(MathF.Abs(way.Y) / (SizeWindowY * high), 1);
        way.X *= x < 0.2f ? 0 : (x - 0.2f) * 1.25f;
        way.Y *= y < 0.5f ? 0 : (y - 0.5f) * 2;
        return from + Object.TransformDirection(way);
    }

    private void TurnTo(Vector3 direction, Vector3 up, float tf)
    {
        var turn = Maths.LookRotation(direction, up);
        Object.Rotation = ModeDirect ? turn : Maths.Blend(Object.Rotation, turn, tf * LookAtDamping);
        ModeDirect = false;
    }

    private static Vector3 AboveTheGround(Vector3 place)
    {
        if (GameController.TheTerrainScript is { } terrain) place.Y = MathF.Max(place.Y, terrain.GetBaseY(place) + AboveGround);
        return place;
    }

    private void ShowFieldOfView()
    {
        own.FieldOfView = CurrentFieldOFView;
        GameController.TheCameraPostEffect.GetComponent<Camera>()!.FieldOfView = CurrentFieldOFView;
    }
}
