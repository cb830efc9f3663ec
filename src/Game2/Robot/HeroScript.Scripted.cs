using System.Numerics;
using Tarvik.Engine;
using static Tarvik.EnumSprite.SPR;
using static Tarvik.GameController;
using static Tarvik.HeroScript.StateRobot;

namespace Tarvik;

// Scenes in which the player only watches: the beginning of a level, the boss's entrance, victory and death.
public sealed partial class HeroScript
{
    private const int IntroSeconds = 5;

    private void Introduce(ref Frame f)
    {
        BeLeftAlone(ref f);
        Speed.Z = Maths.Ease(Speed.Z, 0, 2 * f.tf);
        ExtraRotation = Maths.Ease(ExtraRotation, Vector3.Zero, f.tf);
        Cpt += f.ms;
        int second = Cpt / 1000;
        if (second < IntroSeconds)
        {
            float turn = float.Lerp(VarF[second], VarF[second + 1], Cpt % 1000 / 1000f);
            TheCameraScript.SetCameraCinema(new Vector3(0, 0, -24), new Vector3(0, 5, 0), turn, 50, 50, NormalView);
            return;
        }
        choisi_etat_flying();
        SetCameraGameFly();
        CutToRobot();
        SetHelpBar(1);
    }

    /// <summary>Two doors close, the sign falls on them, the boss's name is called. It runs by real time, for all else crawls.</summary>
    private void MeetBoss(ref Frame f)
    {
        float t = DeltaTimeFloatReal;
        f.collidePath = false;
        VirtualControllerManager.AllowPlayerControl(false);
        Heros_Draw_Boss = true;
        HoldStill(ref f, t);
        DoorShake = Maths.Ease(DoorShake, 0, 2 * t);
        draw_porte();
        if (Cpt == 0)
        {
            DoorGap -= 1000 * t;
            if (DoorGap <= 0)
            {
                DoorGap = 0;
                DoorShake = 16;
                Cpt = 1;
                PlayExtra3D(f.pos, GCO.SOUND_choc, 1, 0.7f);
                PlayExtra3D(f.pos, GCO.SOUND_explo, 1, 1);
            }
        }
        if (Cpt >= 1) draw_vs();
        // The camera has come to rest, and between the planets all else moves at a twentieth of its pace.
        if (Cpt >= 1 && SignScale < 3.1f) Graphics.HoldScene();
        if (Cpt == 1)
        {
            SignScale -= 3 * t;
            if (SignScale <= 1)
            {
                DoorShake = 16;
                SignScale = 1;
                Cpt = 2;
                PlayExtra3D(f.pos, GCO.SOUND_choc, 1, 1);
                PlayMusic(MUSIC.MUSIC_boss, false);
            }
        }
        if (Cpt == 2 && MeetingTime > 1)
        {
            Cpt = 3;
            Say(Tarvik2Levels.Find(StageLevel)?.BossCall?.Invoke() ?? laudio.Clip ?? GCO.SOUND_fight);
        }
        if (Cpt >= 2) MeetingTime += t;
        TheCameraScript.SetCameraCinema(new Vector3(-0.1f * DoorGap, 0, 40), new Vector3(0, 0, 0.1f * DoorGap), 270, 20, 20, NormalView);
        if (MeetingTime < 6) return;
        // The boss arrives at once: the display is not to flash up between the two films.
        SlowMotion = Heros_Draw_Boss = Heros_Draw_Overlay = false;
        VirtualControllerManager.AllowPlayerControl(true);
        choisi_etat_repos();
        CutToRobot();
    }

    /// <summary>Where the camera is round the winner, in degrees; seconds and frames since he won.</summary>
    private ref float WinnersTurn => ref VarF[0];
    private ref float WordsTime => ref VarF[1];
    private ref int WinFrames => ref VarI[0];

    private void Win(ref Frame f)
    {
        BeLeftAlone(ref f);
        ComeToRest(f.tf);
        if (J_Level != 50)
        {
            TheCameraScript.SetCameraCinema(new Vector3(0, -10, -20), new Vector3(10, 10, 0), WinnersTurn, 50, 50, NormalView);
            if (++WinFrames == 20) Say(GCO.SOUND_mission_complete);
            WinnersTurn += 30 * f.tf;
            WordsTime += f.tf;
            if (WordsTime > 0.5f)
            {
                var fading = new Color(1, 1, 1, MathF.Min(WordsTime - 0.5f, 1));
                SpriteOverlay!.renderParamsIdx = OverlayList.Messages;
                SpriteOverlay.Insert2DSprite(new Vector3(640, 350, 0), fading, (int)SPR_DESTINATION);
                SpriteOverlay.Insert2DSprite(new Vector3(640, 450, 0), fading, (int)SPR_REACHED);
            }
            if (WinnersTurn <= 180) return;
        }
        LeaveLevel();
    }

    private void WaitForDeath(ref Frame f)
    {
        BeLeftAlone(ref f);
        ComeToRest(f.tf);
        if (OnGround) SinkToTheGround(ref f);
        if (++Time_Out_Cpt != 4) return;
        Time_Out_Cpt = 0;
        PlayerState = ETAT_ROBOT_MORT;
        StopCannon();
        LoseIceAndPlasma();
        SmokeAfterDeath();
        SetEngine(false);
        PlayMusic(MUSIC.MUSIC_gameover, false);
        StateTime = PieceTime = 0;
    }

    /// <summary>Seconds since the last piece burst.</summary>
    private ref float PieceTime => ref VarF[1];

    /// <summary>It bursts piece by piece while the camera backs away; the level ends with the music.</summary>
    private void Die(ref Frame f)
    {
        Heros_Draw_Overlay = false;
        BeLeftAlone(ref f);
        if (OnGround) SinkToTheGround(ref f);
        if (StateTime == 0) KeepLostGame();
        StateTime += f.tf;
        reset_hit_bonus();
        if (StateTime > 1)
        {
            PieceTime += f.tf;
            if (PieceTime > 0.1f)
            {
                PieceTime -= 0.1f;
                var piece = cs.ExplodeMeshFilter(TintExplose);
                if (piece != Vector3.Zero) InsertNewExplo(BlastBehind(f.pos, piece), Chance() < 0.5f ? 0 : 1, 5);
            }
        }
        if (StateTime > BurstAfter) BurnOut(f.pos, f.tf);
        if (StateTime > 2)
        {
            if (StateTime - f.tf <= 2) PlayComment(GCO.SOUND_gameover);
            SpriteOverlay!.renderParamsIdx = OverlayList.Messages;
            SpriteOverlay.Insert2DSprite(new Vector3(640, 400, 0), new Color(1, 1, 1, MathF.Min(StateTime - 2, 1)), (int)SPR_GAME_OVER);
        }
        ComeToRest(f.tf);
        Look(new Vector3(0, 8, -50 - 20 * StateTime), StraightAhead, 5, 7);
        if (Heros_Mode_ShootThemUp) TheCameraScript.ModeDirect = true;
        // A player who has seen enough need not hear all of the music.
        if (StateTime > 3 && StateTime - f.tf <= 3) SetHelpBar(GoOnHint);
        if (CanGoOnAfterDeath && UsePress(BUTTON_A)) GoOnAfterDeath();
        if (StateTime > 5 && !IsMusicPlaying()) LeaveLevel();
    }

    public bool CanGoOnAfterDeath => PlayerState == ETAT_ROBOT_MORT && StateTime > 3;

    public void GoOnAfterDeath()
    {
        if (CanGoOnAfterDeath) PlayMusic(MUSIC.MUSIC_none, false);
    }

    // ---------- what is left of it ----------

    /// <summary>Seconds after which it has burst, and only a heap of scrap burns.</summary>
    private const float BurstAfter = 2;

    /// <summary>Blasts are so large that nearer to the camera they would hide what bursts.</summary>
    private const float BehindRobot = 90;

    /// <summary>It trails away rather than dropping out of the picture, for the camera looks straight ahead.</summary>
    private const float WreckSinks = 18;

    private Vector3 wreck, wreckSpeed;

    private bool HasBurst => PlayerState == ETAT_ROBOT_MORT && StateTime > BurstAfter;

    private Vector3 BlastBehind(Vector3 pos, Vector3 piece)
    {
        var away = Object.InverseTransformDirection(piece - pos) * 10;
        return pos + Object.TransformDirection(away with { Z = BehindRobot + MathF.Abs(away.Z) });
    }

    /// <summary>It falls out of its flight, and burns where it lies until the picture fades.</summary>
    private void BurnOut(Vector3 pos, float tf)
    {
        if (StateTime - tf <= BurstAfter)
        {
            wreck = pos;
            wreckSpeed = OnGround ? Vector3.Zero : Object.TransformDirection(new Vector3(0, 25, 130));
        }
        wreck += wreckSpeed * tf;
        if (TheTerrainScript is { } terrain)
        {
            wreckSpeed.Y -= WreckSinks * tf;
            float ground = terrain.GetBaseY(wreck) + 4;
            if (wreck.Y <= ground)
            {
                if (wreckSpeed.Y < -20)
                {
                    InsertNewExplo(wreck, 1, 5);
                    Blast.Sound(wreck);
                    Blast.Shake(wreck, 4);
                }
                wreck.Y = ground;
                wreckSpeed = Vector3.Zero;
            }
        }
        // Where it has fallen to it is farther away.
        float large = OnGround ? 1 : 2;
        for (int i = 0; i < 12; i++)
        {
            float size = large * (0.07f + 0.07f * Chance());
            EffectSprites.DrawFlame(wreck + 9 * large * SeededRandom.Shared.InBall(), size, size * 2, Color.White);
        }
        if (IsEvery(8))
        {
            myStructManager.insert_smoke(
                wreck + new Vector3(0, 10, 0), large * (0.25f + 0.15f * Chance()), Vector3.Zero, 45, EffectList.Shining);
        }
        if (IsEvery(16)) myStructManager.insert_light(wreck + new Vector3(0, 15, 0), 1, 0.4f, 0.1f, 2 + 2 * Chance(), 260, 3);
    }

    // ---------- what they share ----------

    private void BeLeftAlone(ref Frame f)
    {
        f.collidePath = false;
        Heros_CanProcessBonus = Touchable = false;
    }

    /// <summary>It dies where it stood.</summary>
    private void SinkToTheGround(ref Frame f)
    {
        LetGoOfBarrel();
        manage_heros_gravity(f.tf);
        f.hoverHeight = StandsAt;
    }

    private void ComeToRest(float rate)
    {
        Speed = Maths.Ease(Speed, Vector3.Zero, rate);
        ExtraRotation = Maths.Ease(ExtraRotation, Vector3.Zero, rate);
    }

    /// <summary>On the spot, while everything else crawls.</summary>
    /// <param name="t">Real seconds.</param>
    private void HoldStill(ref Frame f, float t)
    {
        f.collidePath = false;
        Touchable = false;
        Speed = Vector3.Zero;
        if (!OnGround) return;
        manage_heros_gravity(t);
        f.hoverHeight = StandsAt;
    }

    private static void LeaveLevel() => LeavePhase(0.8f);
}
