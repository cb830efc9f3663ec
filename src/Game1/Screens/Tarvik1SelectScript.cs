/*
 * Runs the robot choice as a small state machine: init builds the room, update is called once per
 * frame, and free undoes it all. Each update reads the buttons, lets the method of the current
 * Selecte_Phase move camera and robot, then shows one robot and draws the signs. Phase 0 ends
 * through Pick, by button or when time runs out; phases 1 to 3 count frames in Selecte_Cpt and end
 * in LeavePhase. GV.J_Perso holds the choice and indexes the candidates, models, headings and name
 * signs alike.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.EnumSprite.SPRtarvik1;
using static Tarvik.Tarvik1GameController;
using BUTTON = Tarvik.NewHelpBar.BUTTON;

namespace Tarvik;

/// <summary>
/// The choice of a robot: three stand round the camera, which turns to one after another. The chosen one is called by name,
/// glides to the middle of the room and rises out of it.
/// </summary>
public static class Tarvik1SelectScript
{
    private const int Robots = 3;
    /// <summary>
    /// Shown divided by 60, so the countdown starts at 30.
    /// </summary>
    private const int ChoiceFrames = 1800;
    private const float Lens = 55;
    /// <summary>
    /// Converts degrees to 4096ths of a turn: 90 degrees are 1024 steps, and the pick window of 128
    /// steps is 11.25 degrees.
    /// </summary>
    private const float StepsPerDegree = 4096f / 360;

    /// <summary>How far off the camera may look, in 4096ths of a turn, and the robot can still be picked.</summary>
    private const float PickWindow = 128;
    private const int BoxQueue = 4001;
    private const int SignList = 0;
    private const int BoxList = 3;
    private const int TextList = 2;

    private static readonly Vector3 HeadHeight = new(0, 8, 0);

    /// <summary>Where a robot stands, and how many segments its bars have.</summary>
    private readonly record struct Candidate(Vector3 Place, int Power, int Speed, int Weapon, int Armor);

    /// <summary>
    /// Each stands 20 units from the middle, 120 degrees from the next. The order must match the
    /// numbered prefabs, the name signs and the name samples in CallName.
    /// </summary>
    private static readonly Candidate[] Candidates =
    [
        new(new(0, -1, -20), 8, 8, 9, 8),
        new(new(-17.32f, -1, 10), 5, 11, 7, 5),
        new(new(17.32f, -1, 10), 11, 5, 10, 11),
    ];

    /// <summary>Whether a robot can be picked at this moment.</summary>
    public static event Action<bool>? OnSelectEnabled;

    /// <summary>0 choosing, 1 name call, 2 glide to the middle, 3 rise.</summary>
    public static byte Selecte_Phase;
    /// <summary>
    /// A request to skip that update takes up from phase 2 on; set earlier, it waits until then.
    /// </summary>
    public static bool forceSkipSelectionAnimation;

    private static SceneObject? TheRoom;
    private static readonly SceneObject[] player = new SceneObject[Robots];

    /// <summary>Headings toward the middle.</summary>
    private static readonly float[] BaseRotate = new float[Robots];

    /// <summary>The slow turn of the robot on show.</summary>
    private static float AjoutRotate;
    private static int Selecte_Timer;

    /// <summary>Frames within the phase.</summary>
    private static int Selecte_Cpt;

    /// <summary>Where the robot stood when it began to glide.</summary>
    private static Vector3 Selecte_Pos;

    /// <summary>360 minus the camera's heading.</summary>
    private static float CameraRot;
    /// <summary>
    /// Channels locked in init: 0 for voices, 1 for the cursor and the confirming sound, 2 for the
    /// platform.
    /// </summary>
    private static readonly int[] SoundChannel = new int[Robots];
    /// <summary>
    /// Field of view found by init and given back by free, as the camera outlives this page.
    /// </summary>
    private static float usualLens;

    private static Camera Eye => TheCamera.GetComponent<Camera>()!;

    private static SceneObject Chosen => player[GV.J_Perso];

    public static void init()
    {
        Tarvik1Screen.Begin(-0.5f);
        TheRoom = Templates.Instantiate("tvk1selectroomprefab");
        cdda_play(MUSIC.MUSIC_robot, 0);
        // Must come after Tarvik1Screen.Begin, which sets both colours to white.
        GV.Master_Track_RGB = GV.Current_Master_Track_RGB = new Color(0.5f, 0.5f, 0.5f);

        // The display's texts are drawn with it too.
        var sprite = Tvk1Tableau.SpriteOverlay = Tarvik1Screen.AddForPictures(BoxQueue);
        sprite.AddInfo(tvk1onscreenSpriteInfo.spriteInfo, [GCO.tvk1Onscreentex0]);
        sprite.AddInfo(tvk1selectSpriteInfo.spriteInfo, [Assets.Texture("tvk1selectTexture0")]);
        for (int i = 0; i < Robots; i++)
        {
            var place = Candidates[i].Place;
            BaseRotate[i] = Maths.Turn(Heading(-place));
            player[i] = Templates.Instantiate($"tvk1selectpl{i + 1}prefab", place, Maths.Euler(0, BaseRotate[i], 0))!;
            SoundChannel[i] = get_channel_locked(false);
        }
        AjoutRotate = 0;
        GV.J_Perso = 0;
        Selecte_Phase = 0;
        forceSkipSelectionAnimation = false;
        Selecte_Timer = ChoiceFrames;
        // Starts the camera exactly on robot 0, so that it can be picked without a turn first.
        CameraRot = 360 - Heading(Candidates[0].Place);
        usualLens = Eye.FieldOfView;
        Eye.FieldOfView = Lens;
        Tvk1NewHelpBar.add(BUTTON.LEFT_RIGHT, ":choose");
        Tvk1NewHelpBar.add(BUTTON.A, ":select");
        Tvk1NewHelpBar.add(BUTTON.B, ":back");
        Tvk1NewHelpBar.start(3600, 160);
        OnSelectEnabled?.Invoke(true);
    }

    public static void update(float tf)
    {
        // A tap is forced in as button A before the buttons are read, so that it takes the same
        // path as a key press.
        if (Tarvik1UIManager.Instance?.HasUserTappedToSelectMech() == true) TheJoyScript.ForcePressA();
        uint joy = runjoy();
        var sprite = Tvk1Tableau.SpriteOverlay;
        sprite.renderParamsIdx = SignList;
        if (VblCounter_Display == 64 && Selecte_Phase == 0) PlayExtra2D(SoundChannel[0], GCO.SAMPLE_select_character, 1, -4096);

        float panel = 0;
        switch (Selecte_Phase)
        {
            case 0: panel = Choose(joy); break;
            case 1: CallName(); break;
            case 2: Glide(); break;
            case 3: Rise(); break;
        }
        // Tests the phase after the switch has run, so it may already be the next one. WantExit
        // keeps the page from being left twice, and JoyRebond holds back a button that stays down.
        if (Selecte_Phase > 1 && !WantExit && (forceSkipSelectionAnimation || (joy & TheJoyScript.JOY_A) != 0))
        {
            forceSkipSelectionAnimation = false;
            JoyRebond |= TheJoyScript.JOY_A;
            SkipSelectionAnimation();
        }
        // Comes after the phase, which may have changed both the camera's heading and the choice.
        ShowOneRobot();

        PageDrawing.DrawCinemaBars(sprite);
        if (Selecte_Phase == 0)
        {
            sprite.renderParamsIdx = TextList;
            sprite.Insert2DSprite(new Vector3(160, -20, 1), new Vector3(2, 2, 1), (int)SPR_SELECT_TITLE);
            sprite.renderParamsIdx = SignList;
            if (panel > 0) affiche_info_select(panel);
            affiche_selecte_timer(1212, 180);
        }
        else if (Selecte_Phase == 1 && VblCounter_Display % 2 != 0)
        {
            sprite.Insert2DSprite(new Vector3(640, 400, 1), new Vector3(2, 2, 1), (int)SPR_SELECT_NOM1 + GV.J_Perso);
        }
        // Applies CameraRot while the camera is free; from phase 1 on, FilmFrom sets a filmed view
        // instead.
        if (Tvk1Camera.The_Camera.Camera_Mode == Tvk1Camera.CAMERA_MODE_libre)
            Tvk1Camera.The_Camera.Matrix_Local = Maths.Euler(0, 360 - CameraRot, 0);
        Tvk1Camera.gere_camera(tf);
    }

    /// <summary>
    /// Carries out the step at once by running a whole extra update, which also takes a frame off
    /// the timer. DropDrawn follows because that update has inserted sprites of its own.
    /// </summary>
    public static void OnMechSelectNavigate(bool selectNext)
    {
        TheJoyScript.ForceHorizontalButton(selectNext);
        update(GV.PZK_smoothDeltaTime());
        PageSprites.DropDrawn(TheCamera2D);
    }

    public static void OnMechSelect()
    {
        TheJoyScript.ForcePressA();
        update(GV.PZK_smoothDeltaTime());
        PageSprites.DropDrawn(TheCamera2D);
    }

    /// <summary>To the title, as long as no robot is picked.</summary>
    public static void GoBack()
    {
        // NextPhase is set before LeavePhase is called, and from then on Choose returns early, so
        // no robot can be picked on the way out.
        if (Selecte_Phase != 0 || WantExit) return;
        NextPhase = PHASE_GAME.PHASE_title;
        Tvk1NewHelpBar.stop();
        Tarvik1UIManager.Instance?.ToggleMechSelection(false);
        Tarvik1Screen.PlayConfirm();
        SkipSelectionAnimation();
    }

    public static void SkipSelectionAnimation() => LeavePhase();

    /// <summary>
    /// Needs init to have run, since the robots are destroyed without a null check. The lens is
    /// restored here because Tarvik1Screen.End doesn't know of it.
    /// </summary>
    public static void free()
    {
        TheRoom?.DestroyAtOnce();
        TheRoom = null;
        foreach (var robot in player) robot.DestroyAtOnce();
        Array.Clear(player);
        Eye.FieldOfView = usualLens;
        Tarvik1Screen.End(Tvk1Tableau.SpriteOverlay);
        Tvk1Tableau.SpriteOverlay = null!;
    }

    /// <summary>
    /// Drops the height, so that the angle is that of the floor plan.
    /// </summary>
    private static float Heading(Vector3 way) => Tvk1Camera.calcul_angle_visee_vector(default, way with { Y = 0 });

    // ---------- phases ----------

    /// <returns>Opacity of the panel about the robot in view.</returns>
    private static float Choose(uint joy)
    {
        if ((joy & TheJoyScript.JOY_B) != 0) GoBack();
        if (NextPhase != null) return 1;
        // Time runs on while the camera turns.
        if (Selecte_Timer > 0) Selecte_Timer--;
        float goal = Heading(Candidates[GV.J_Perso].Place);
        CameraRot = Tvk1Camera.compense_delta_angle(CameraRot, 360 - goal, 1 / 16f);
        Tvk1Camera.The_Camera.Pos_univers = Vector3.Transform(new Vector3(0, 8, -7.5f), Maths.Euler(0, 360 - CameraRot, 0));
        // Angle between camera and chosen robot in steps; right after a change it is about 1365, a
        // third of a turn.
        float error = MathF.Abs(Tvk1Camera.calcul_delta_angle(goal - (360 - CameraRot))) * StepsPerDegree;
        // When time is up, buttons no longer count: the camera finishes its turn to within one
        // step, and the robot there is picked.
        if (Selecte_Timer < 1)
        {
            if (error < 1) Pick();
            // Full when the camera is on the robot, 0.75 at 64 steps off, and gone from 256 steps,
            // or 22.5 degrees.
            return 1 - MathF.Min(error, 256) / 256;
        }
        OnSelectEnabled?.Invoke(error < PickWindow);
        // Still turning: left, right and A are ignored until the robot is nearly in view, and the
        // slow turn winds back.
        if (error >= PickWindow)
        {
            EndTurn();
            return 1 - MathF.Min(error, 256) / 256;
        }
        AjoutRotate += 0.35f;
        int before = GV.J_Perso;
        if ((joy & TheJoyScript.JOY_LEFT) != 0) Turn(TheJoyScript.JOY_LEFT, Robots - 1);
        if ((joy & TheJoyScript.JOY_RIGHT) != 0) Turn(TheJoyScript.JOY_RIGHT, 1);
        if ((joy & TheJoyScript.JOY_A) != 0)
        {
            JoyRebond |= TheJoyScript.JOY_A;
            Pick();
        }
        // The error was measured for the former robot, so after a change the panel is hidden for
        // this frame instead of showing the new one's values.
        return GV.J_Perso == before ? 1 - MathF.Min(error, 256) / 256 : 0;
    }

    /// <summary>
    /// Steps forward modulo 3, so left adds 2 and the index never goes negative: 0 goes to 2. Left
    /// and right together add 3 and change nothing.
    /// </summary>
    private static void Turn(uint button, int by)
    {
        PlayExtra2D(SoundChannel[1], GCO.SAMPLE_curmove, 0.3f, -1048);
        JoyRebond |= button;
        GV.J_Perso = (GV.J_Perso + by) % Robots;
    }

    private static void Pick()
    {
        Selecte_Phase = 1;
        Selecte_Cpt = 0;
        Tvk1NewHelpBar.stop();
        Tarvik1UIManager.Instance?.ToggleMechSelection(false);
    }

    private static void CallName()
    {
        EndTurn();
        var robot = Chosen;
        // The first frame of the phase starts the sounds once; this relies on Pick resetting the
        // counter.
        if (Selecte_Cpt == 0)
        {
            var name = GV.J_Perso switch { 0 => GCO.SAMPLE_ilvena, 1 => GCO.SAMPLE_doravin, _ => GCO.SAMPLE_ortheon };
            PlayExtra2D(SoundChannel[0], name, 1, -4096);
            PlayExtra2D(SoundChannel[1], GCO.SAMPLE_glissand, 0.3f, -1048);
            Tvk1Camera.The_Camera.Tracking = robot.Position + HeadHeight;
        }
        FilmFrom(-800, BaseRotate[GV.J_Perso]);
        if (++Selecte_Cpt < 120) return;
        Selecte_Phase = 2;
        Selecte_Cpt = 0;
        Tvk1NewHelpBar.add(BUTTON.A, ":skip");
        Tvk1NewHelpBar.start(3600, 80);
        // Glide scales this fixed start; scaling the current position each frame would shrink the
        // way ever faster.
        Selecte_Pos = robot.Position;
        PlayExtra3D(SoundChannel[2], robot.Position, GCO.SAMPLE_pforme1L, 0.3f, -2696, true);
    }

    private static void Glide()
    {
        EndTurn();
        var robot = Chosen;
        // Share of the way still to go: 1 at frame 0, a half at frame 60, 1/120 at frame 119, the
        // last. Height is left alone.
        float k = (120 - MathF.Min(Selecte_Cpt, 120)) / 120;
        robot.Position = new Vector3(k * Selecte_Pos.X, robot.Position.Y, k * Selecte_Pos.Z);
        FilmFrom(-800, BaseRotate[GV.J_Perso]);
        if (++Selecte_Cpt < 120) return;
        Selecte_Phase = 3;
        Selecte_Cpt = 0;
        PlayExtra3D(SoundChannel[2], robot.Position, GCO.SAMPLE_pforme2, 0.4f, -4096, false);
    }

    /// <summary>
    /// Waits 33 frames, then lifts the robot by 0.32 units a frame, about 21.4 by the time the page
    /// is left, and turns it 8 steps a frame. The camera's height is given relative to the robot,
    /// so it shrinks as the robot climbs: 9 units at height -1 and 5 at height 3 both put it at 8.
    /// </summary>
    private static void Rise()
    {
        EndTurn();
        var robot = Chosen;
        if (Selecte_Cpt > 32)
        {
            if (Selecte_Cpt == 33) PlayExtra3D(SoundChannel[2], robot.Position, GCO.SAMPLE_pforme1L, 0.3f, -2796, true);
            robot.Position += new Vector3(0, 0.32f, 0);
            robot.Rotation = Maths.Euler(0, robot.Euler.Y + 8 / StepsPerDegree, 0);
        }
        // The camera stays where it is and lets the robot go.
        FilmFrom((8 - robot.Position.Y) * -100, robot.Euler.Y);
        // The counter equals 100 just once, and a skip that came first is respected; the robot
        // goes on rising while the page is being left.
        if (++Selecte_Cpt == 100 && !WantExit) SkipSelectionAnimation();
    }

    private static void EndTurn() => AjoutRotate = Tvk1Camera.compense_delta_angle(AjoutRotate, 0, 1 / 16f);

    /// <param name="height">Above the robot, in hundredths of a unit, y down.</param>
    /// <param name="heading">The side that it is seen from, in degrees.</param>
    private static void FilmFrom(float height, float heading)
    {
        var robot = Chosen;
        Tvk1Camera.set_camera_cinema(robot.Position, 0, height, 2750, 0, (short)(heading * StepsPerDegree), 0, robot.Position + HeadHeight);
    }

    /// <summary>While the camera turns, the robot nearer to its view is there alone.</summary>
    private static void ShowOneRobot()
    {
        // In phase 0 the angle to the camera decides, not the choice, so the models swap about
        // half way through a turn. On a tie the lower index stays.
        int shown = GV.J_Perso;
        if (Selecte_Phase == 0)
        {
            float nearest = float.MaxValue;
            for (int i = 0; i < Robots; i++)
            {
                float off = MathF.Abs(Tvk1Camera.calcul_delta_angle(Heading(Candidates[i].Place) - (360 - CameraRot)));
                if (off >= nearest) continue;
                nearest = off;
                shown = i;
            }
        }
        for (int i = 0; i < Robots; i++)
        {
            if (player[i].ActiveSelf != (i == shown)) player[i].SetActive(i == shown);
        }
        // From phase 2 on the rotation is left alone, or Rise would lose its turn each frame.
        if (Selecte_Phase < 2) player[shown].Rotation = Maths.Euler(0, BaseRotate[shown] + AjoutRotate, 0);
    }

    // ---------- drawing ----------

    public static void affiche_info_select(float alpha)
    {
        var white = new Color(1, 1, 1, alpha);
        var robot = Candidates[GV.J_Perso];
        var sprite = Tvk1Tableau.SpriteOverlay;
        // The order must be that of the label and bar signs, which are reached by adding the row.
        ReadOnlySpan<int> counts = [robot.Power, robot.Speed, robot.Weapon, robot.Armor];
        // The hangar behind the bars is as colourful as they are.
        for (int row = 0; row < counts.Length; row++)
            PageDrawing.DrawRow(sprite, BoxList, 0, 264 + 64 * row, 560, 52, new Color(0.4f, 0.6f, 0.9f, 0.35f), alpha);
        sprite.renderParamsIdx = TextList;
        Draw(284, 212, white, (int)SPR_SELECT_NOM1 + GV.J_Perso);
        for (int row = 0; row < counts.Length; row++)
        {
            float y = 290 + 64 * row;
            Draw(130, y, white, (int)SPR_SELECT_POWER + row);
            for (int i = 0; i < counts[row]; i++) Draw(224 + 26 * i, y + 2, white with { A = 0.8f * alpha }, (int)SPR_SELECT_BAR1 + row);
        }
        // Back to the list that the callers draw in, as the renderer keeps the last one set.
        sprite.renderParamsIdx = SignList;

        static void Draw(float x, float y, Color color, int sprite) =>
            Tvk1Tableau.SpriteOverlay.Insert2DSprite(new Vector3(x, y, 1), new Vector3(2, 2, 1), color, sprite);
    }

    public static void affiche_selecte_timer(float x, float y)
    {
        // Two characters are enough for 30 seconds; with a longer choice time of 100 seconds or
        // more TryFormat would fail and write nothing.
        Span<char> seconds = stackalloc char[2];
        (Selecte_Timer / 60).TryFormat(seconds, out int length);
        Tvk1Tableau.affiche_chaine_centre_sprite(x, y, 1, seconds[..length], 1, (int)SPR_FONT32, 1.5f);
        Tvk1Tableau.affiche_chaine_centre_sprite(x, y - 48, 1, "TIME", 1, (int)SPR_FONT16, 1.5f);
    }
}
