using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// Game one's camera: behind the robot along the rail, round it in the arenas, or where a scripted sequence wants it.
/// It also shakes, and carries the fog to the engine. All motion is by frame.
/// </summary>
public static class Tvk1Camera
{
    public const ushort CAMERA_MODE_libre = 0;
    public const ushort CAMERA_MODE_cinema = 1;
    public const ushort CAMERA_MODE_game = 2;
    public const ushort CAMERA_MODE_boss = 3;
    public const ushort CAMERA_MODE_semi_boss = 4;

    /// <summary>Turns 4096ths of a turn into degrees.</summary>
    private const float StepsToDegrees = 360f / 4096;

    /// <summary>How far the camera keeps from the walls of the rail, and from the ground.</summary>
    private const float WallDistance = 5.12f;
    private const float GroundDistance = 10.24f;

    /// <summary>The vertical angle of view, in degrees.</summary>
    internal const float UsualLens = 60;

    /// <summary>How fast it changes, degrees a frame.</summary>
    private const float Zoom = 0.5f;

    public sealed class CAMERA_3D
    {
        /// <summary>Without the shake.</summary>
        public Vector3 Pos_univers;
        public Vector3 Euler_Rot_univers;
        public Quaternion Matrix_Local = Quaternion.Identity;
        public Vector3 Last_Pos_univers;
        public Color FogColor;
        public float Fog_NEAR;

        /// <summary>0 or less switches the fog off.</summary>
        public float Fog_FAR;
        public float Near_Clipping_Z;
        public float Far_Clipping_Z;

        /// <summary>What the camera looks at, and what it should look at.</summary>
        public Vector3 Tracking;
        public Vector3 Tracking_Souhaitee;
        public Vector3 Current_Vitesse_Tracking;
        public Vector3 Destination_Souhaitee;
        public Vector3 Current_Vitesse;

        /// <summary>In hundredths of a unit.</summary>
        public Vector3 Pos_univers_Choc;
        public float Force_Camera_Choc;
        public float Decay_Camera_Choc;
        public ushort Numero_Zone;
        public ushort Camera_Mode;
        public Vector3 Camera_Cinema_Pivot;
        public Vector3 Camera_Cinema_Offset;

        /// <summary>In 4096ths of a turn about x, y and z.</summary>
        public readonly int[] Camera_Cinema_Rot = new int[3];
        public Vector3 Camera_Cinema_Target;

        /// <summary>1 jumps to the cinema position instead of easing there.</summary>
        public int Camera_Cinema_Direct;
        public Vector3 Camera_Boss_Pivot;
        public float Camera_Boss_Radius;

        /// <summary>Half the range of headings allowed in the arena, degrees.</summary>
        public float Camera_Boss_Limit;
        public float Camera_Boss_MinH;
    }

    public static readonly CAMERA_3D The_Camera = new();

    // What the engine was told last: it is told again only when something changes.
    public static Color RenderSetting_FogColor;
    public static float RenderSetting_FogNear;
    public static float RenderSetting_FogFar;
    public static bool RenderSetting_FogEnabled;

    private static float lens = UsualLens;

    static Tvk1Camera() => ReadRenderSettings();

    // ---------- modes ----------

    public static void reset_all_camera(int vreset)
    {
        var c = The_Camera;
        c.Pos_univers = c.Last_Pos_univers = c.Euler_Rot_univers = default;
        c.Current_Vitesse = c.Current_Vitesse_Tracking = c.Pos_univers_Choc = default;
        c.Matrix_Local = Quaternion.Identity;
        c.FogColor = Color.Black;
        c.Force_Camera_Choc = c.Decay_Camera_Choc = 0;
        c.Fog_NEAR = c.Fog_FAR = -1;
        c.Camera_Mode = CAMERA_MODE_libre;
        ReadRenderSettings();
    }

    public static void set_camera_libre() => The_Camera.Camera_Mode = CAMERA_MODE_libre;

    public static void Calcul_Camera()
    {
    }

    /// <summary>Looks at a target from an offset (hundredths of a unit, y down) that is turned about a pivot.</summary>
    /// <param name="rx">Angles in 4096ths of a turn.</param>
    public static void set_camera_cinema(Vector3 pivot, float ox, float oy, float oz, short rx, short ry, short rz, Vector3 target)
    {
        var c = The_Camera;
        c.Camera_Mode = CAMERA_MODE_cinema;
        c.Camera_Cinema_Pivot = pivot;
        c.Camera_Cinema_Offset = new Vector3(ox * 0.01f, oy * -0.01f, oz * 0.01f);
        c.Camera_Cinema_Rot[0] = rx;
        c.Camera_Cinema_Rot[1] = ry;
        c.Camera_Cinema_Rot[2] = rz;
        c.Camera_Cinema_Target = target;
        c.Camera_Cinema_Direct = 0;
    }

    /// <summary>An arena round a pivot: lengths in hundredths of a unit, y down, the limit in 4096ths of a turn.</summary>
    public static void set_camera_boss(float x, float y, float z, float radius, float limit, float minh) =>
        SetArena(CAMERA_MODE_boss, x, y, z, radius, limit, minh);

    public static void set_camera_semi_boss(float x, float y, float z, float radius, float limit, float minh) =>
        SetArena(CAMERA_MODE_semi_boss, x, y, z, radius, limit, minh);

    /// <param name="degrees">The vertical angle of view.</param>
    /// <param name="cut">At once.</param>
    public static void SetLens(float degrees, bool cut = false)
    {
        lens = degrees;
        if (cut) Tarvik1GameController.TheCamera.GetComponent<Camera>()!.FieldOfView = degrees;
    }

    // ---------- shake, fog and background ----------

    public static void Set_Camera_Choc(float force, float decay) => Shake(GV.Operator_Shake_Screen, force, decay);

    /// <summary>For hits on the robot, which have their own option.</summary>
    public static void Set_Camera_Choc_Robot(float force, float decay) => Shake(GV.Operator_Shake_Screen_Robot, force, decay);

    /// <summary>Whatever the options say.</summary>
    public static void Set_Camera_Choc_Force(float force, float decay) => Shake(1, force, decay);

    public static void set_fogColor(int r, int g, int b) => The_Camera.FogColor = new Color(r / 255f, g / 255f, b / 255f);

    public static void set_fogDistance(float n, float f)
    {
        The_Camera.Fog_NEAR = n;
        The_Camera.Fog_FAR = f;
    }

    public static void set_isbg(int r, int g, int b) => set_isbg(r / 255f, g / 255f, b / 255f);

    public static void set_isbg(float r, float g, float b) =>
        Tarvik1GameController.TheCamera.GetComponent<Camera>()!.Background = new Color(r, g, b);

    // ---------- the frame ----------

    public static void gere_camera(float tf)
    {
        Gere_Camera_Choc_Apply();
        var c = The_Camera;
        switch (c.Camera_Mode)
        {
            case CAMERA_MODE_cinema:
                gere_camera_cinema();
                break;
            case CAMERA_MODE_game:
                gere_camera_game_mode1A();
                break;
            case CAMERA_MODE_boss:
            case CAMERA_MODE_semi_boss:
                gere_camera_game_mode2();
                break;
        }
        Tarvik1GameController.TheCamera.SetPose(c.Pos_univers + 0.01f * c.Pos_univers_Choc, c.Matrix_Local);
        var own = Tarvik1GameController.TheCamera.GetComponent<Camera>()!;
        own.Subject = c.Camera_Mode >= CAMERA_MODE_game ? GV.The_Heros.ox : null;
        own.SubjectRadius = Tarvik1Levels.Current.ClearSight;
        own.FieldOfView = compense_delta_fl2(own.FieldOfView, lens, Zoom);
        ApplyFog();
    }

    // ---------- geometry ----------

    /// <summary>A point as the camera sees it, without the shake: z is the depth in front.</summary>
    public static Vector3 GetPos_relative(Vector3 pos) =>
        Vector3.Transform(pos - The_Camera.Pos_univers, Quaternion.Inverse(The_Camera.Matrix_Local));

    /// <summary>
    /// How much is to be seen of something at a place, 0 to 1: what is nearer to the camera than the robot fades, or it
    /// would hide the robot and what threatens it.
    /// </summary>
    public static float PresenceAt(Vector3 pos)
    {
        if (GV.The_Heros.ox is not { IsAlive: true }) return 1;
        float full = Math.Clamp(0.9f * GetPos_relative(GV.The_Heros.ox.Position).Z, 10, 50);
        return Math.Clamp(2 * GetPos_relative(pos).Z / full - 1, 0, 1);
    }

    /// <summary>Heading from one point to another in 0..360: 0 along +z, 90 along +x.</summary>
    public static float calcul_angle_visee_vector(Vector3 start, Vector3 end) => Maths.ToEuler(Maths.LookRotation(end - start)).Y;

    /// <summary>The angle brought into -180..180.</summary>
    public static float calcul_delta_angle(float angle)
    {
        float a = Math.Clamp(angle - 360 * MathF.Floor(angle / 360), 0, 360);
        return a > 180 ? a - 360 : a;
    }

    /// <summary>A fraction of the shorter way from one angle to another. The result may leave 0..360.</summary>
    public static float compense_delta_angle(float a, float b, float lerp) => a + Math.Clamp(lerp, 0, 1) * calcul_delta_angle(b - a);

    /// <summary>Toward a value by at most that much.</summary>
    public static float compense_delta_fl2(float source, float dest, float speed)
    {
        if (MathF.Abs(source - dest) < speed) return dest;
        return source < dest ? source + speed : source > dest ? source - speed : source;
    }

    /// <summary>Pitch and heading from one point to another, unless they are nearer than one step.</summary>
    public static ushort calcul_angle_alignement_vector_2_angles(Vector3 v1, Vector3 v2, ref Vector3 result, float vitesse)
    {
        float squared = Vector3.DistanceSquared(v1, v2);
        if (squared <= vitesse * vitesse || squared < 0.01f) return 0;
        var angles = Maths.ToEuler(Maths.LookRotation(v2 - v1));
        result = new Vector3(angles.X, angles.Y, 0);
        return 1;
    }

    public static float calcul_distance_entre_vecteur_2D(Vector3 v1, Vector3 v2) =>
        MathF.Sqrt((v1.X - v2.X) * (v1.X - v2.X) + (v1.Z - v2.Z) * (v1.Z - v2.Z));

    // ---------- steps ----------

    private static void SetArena(ushort mode, float x, float y, float z, float radius, float limit, float minh)
    {
        var c = The_Camera;
        c.Camera_Mode = mode;
        c.Camera_Boss_Pivot = new Vector3(x * 0.01f, y * -0.01f, z * 0.01f);
        c.Camera_Boss_Radius = radius * 0.01f;
        c.Camera_Boss_Limit = limit * StepsToDegrees;
        c.Camera_Boss_MinH = minh * 0.01f;
    }

    private static void Shake(float option, float force, float decay)
    {
        The_Camera.Force_Camera_Choc = option * force * 0.1f;
        The_Camera.Decay_Camera_Choc = option * decay * 0.1f;
    }

    public static void Gere_Camera_Choc_Apply()
    {
        var c = The_Camera;
        if (c.Decay_Camera_Choc <= 0) return;
        c.Pos_univers_Choc.X = (GV.my_frand() - 0.5f) * c.Force_Camera_Choc;
        c.Pos_univers_Choc.Y = (GV.my_frand() - 0.5f) * c.Force_Camera_Choc;
        c.Force_Camera_Choc -= c.Decay_Camera_Choc;
        if (c.Force_Camera_Choc > 0) return;
        c.Force_Camera_Choc = c.Decay_Camera_Choc = 0;
        c.Pos_univers_Choc = default;
    }

    public static void gere_camera_cinema()
    {
        var c = The_Camera;
        c.Last_Pos_univers = c.Pos_univers;
        var turn = Maths.Euler(
            c.Camera_Cinema_Rot[0] * StepsToDegrees, c.Camera_Cinema_Rot[1] * StepsToDegrees, c.Camera_Cinema_Rot[2] * StepsToDegrees);
        c.Destination_Souhaitee = c.Camera_Cinema_Pivot + Vector3.Transform(c.Camera_Cinema_Offset, turn);
        c.Tracking_Souhaitee = c.Camera_Cinema_Target;
        if (c.Camera_Cinema_Direct != 0)
        {
            c.Pos_univers = c.Destination_Souhaitee;
            c.Tracking = c.Tracking_Souhaitee;
        }
        else
        {
            bouge_camera_vers_destination_souhaitee(8, 256);
            bouge_tracking_vers_tracking_souhaitee();
        }
        oriente_camera_vers_tracking(0);
    }

    /// <summary>Along the rail: 35 units behind the robot, within the walls.</summary>
    public static void gere_camera_game_mode1A() => FollowRobot(behind: 35, ahead: 60, divisor: 8, withinWalls: true);

    /// <summary>In an arena: farther back, and with the robot on the circle it looks at the middle.</summary>
    public static void gere_camera_game_mode2() =>
        FollowRobot(behind: 55, ahead: The_Camera.Camera_Boss_Radius, divisor: 6, withinWalls: false);

    private static void FollowRobot(float behind, float ahead, float divisor, bool withinWalls)
    {
        var c = The_Camera;
        var heros = GV.The_Heros;
        var robot = heros.ox.Position;
        var road = Maths.Euler(0, heros.Path_rot_y, 0);
        c.Last_Pos_univers = c.Pos_univers;
        var to = robot + Vector3.Transform(new Vector3(0, 0, -behind), road);
        if (heros.playerState is not (GV.EtatRobot.ETAT_ROBOT_CHOC or GV.EtatRobot.ETAT_ROBOT_CHOC_FLAMME))
        {
            var way = Vector3.Transform(to - c.Pos_univers, Quaternion.Inverse(road));
            way.X = Slack(way.X, 25, 20);
            way.Y = Slack(way.Y, 15, 15);
            to = c.Pos_univers + Vector3.Transform(way, road);
        }
        c.Destination_Souhaitee = to;
        Tvk1Zonex.Find_Current_Path(to.Z);
        if (withinWalls) Tvk1Heros.KeepWithinWalls(ref to, WallDistance);
        float ground = Tvk1Zonex.get_info_zonex(to.X, to.Z, ref c.Numero_Zone);
        if (c.Numero_Zone != 0xFFFF) to.Y = MathF.Max(to.Y, ground + GroundDistance);
        c.Destination_Souhaitee = to;
        bouge_camera_vers_destination_souhaitee(divisor, 512);
        c.Tracking_Souhaitee = robot + Vector3.Transform(new Vector3(0, 0, ahead), Maths.Euler(0, heros.Path_rot_y + heros.Ajout_Rot_Y, 0));
        bouge_tracking_vers_tracking_souhaitee();
        oriente_camera_vers_tracking(-heros.Ajout_Rot_Y);
    }

    /// <summary>Nothing up to the limit; beyond it, as far as needed to stay <paramref name="rest"/> off.</summary>
    private static float Slack(float way, float limit, float rest) => way < -limit ? way + rest : way > limit ? way - rest : 0;

    public static void bouge_camera_vers_destination_souhaitee(float diviseur, float max) =>
        test_deplace_camera(ref The_Camera.Pos_univers, The_Camera.Destination_Souhaitee, ref The_Camera.Current_Vitesse, diviseur, max);

    public static void bouge_tracking_vers_tracking_souhaitee() =>
        test_deplace_camera(ref The_Camera.Tracking, The_Camera.Tracking_Souhaitee, ref The_Camera.Current_Vitesse_Tracking, 4, 512);

    public static void test_deplace_camera(ref Vector3 source, Vector3 dest, ref Vector3 current, float diviseur, float max)
    {
        var way = dest - source;
        float distance = way.Length();
        float step = MathF.Min(distance / diviseur, max * 0.01f);
        if (step < 0.02f)
        {
            current = default;
            source = dest;
            return;
        }
        current = 0.5f * current + 0.5f * (step / distance) * way;
        source += current;
    }

    public static void oriente_camera_vers_tracking(float rz) =>
        The_Camera.Matrix_Local = Maths.LookRotation(
            The_Camera.Tracking - The_Camera.Pos_univers, Vector3.Transform(Vector3.UnitY, Maths.Euler(0, 0, rz)));

    private static void ApplyFog()
    {
        var c = The_Camera;
        if (c.Fog_FAR <= 0)
        {
            if (RenderSetting_FogEnabled) RenderSettings.Fog = RenderSetting_FogEnabled = false;
            return;
        }
        if (!RenderSetting_FogEnabled) RenderSettings.Fog = RenderSetting_FogEnabled = true;
        if (c.FogColor.Rgb != RenderSetting_FogColor.Rgb) RenderSettings.FogColor = RenderSetting_FogColor = c.FogColor;
        if (c.Fog_NEAR != RenderSetting_FogNear) RenderSettings.FogStart = RenderSetting_FogNear = c.Fog_NEAR;
        if (c.Fog_FAR != RenderSetting_FogFar) RenderSettings.FogEnd = RenderSetting_FogFar = c.Fog_FAR;
    }

    private static void ReadRenderSettings()
    {
        RenderSetting_FogColor = RenderSettings.FogColor;
        RenderSetting_FogNear = RenderSettings.FogStart;
        RenderSetting_FogFar = RenderSettings.FogEnd;
        RenderSetting_FogEnabled = RenderSettings.Fog;
    }
}
