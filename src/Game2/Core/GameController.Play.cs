namespace Tarvik;

public sealed partial class GameController
{
    /// <summary>One frame of play. Robot, enemies and things of the level step for themselves, after it.</summary>
    public static void Update_game()
    {
        if (TheHeroScript == null)
        {
            // The level couldn't be built.
            WantExit = QuittedGame = true;
            return;
        }
        DataOption.DifficultyLevelAdapative = (byte)Math.Min(Heros_Progression / 170, 3);
        AttackGroundAdapative = GameScript.CoefDifAdapative(CoefDifAttackGround);
        AttackFlyAdapative = GameScript.CoefDifAdapative(CoefDifAttackFly);
        AttackLaserFlyAdapative = GameScript.CoefDifAdapative(CoefDifAttackLaserFly);
        if (PauseScript.PauseStatus > 0)
        {
            DeltaTimeFloat = 0;
            PauseScript.ManagePause(DeltaTimeFloatReal);
            return;
        }
        float tf = DeltaTimeFloat;
        AttackGroundInProgress = MathF.Max(0, AttackGroundInProgress - tf);
        Heros_stat_shoot_in_progress = MathF.Max(0, Heros_stat_shoot_in_progress - tf);
        Heros_stat_dodge_bullet_in_progress = MathF.Max(0, Heros_stat_dodge_bullet_in_progress - tf);
        if (ModeClignoteLight) GCO.BlinkLight();
        var level = Tarvik2Levels.Current;
        if (level != null) GameScript.RunTimeline(level);
        StepWeather(tf);
        if (level != null && SkySphere != null) StepSky(level, tf);
        StepLight(tf);
        StepThunder(tf);
        PowerUp_Delay++;
        DrawDisplay(tf);
        StepFog();
    }

    /// <summary>
    /// The player only watches: hints for the hands would be wrong. While weapons are chosen, and when the game is over, they are needed.
    /// </summary>
    private static bool IsWatching =>
        ThePhaseGame == PHASE_GAME.PHASE_game && PauseScript.PauseStatus == 0 && !HasPlayDisplay && !Heros_Draw_Weapon
            && helpBar != GoOnHint;

    private static bool HasPlayDisplay =>
        Heros_Draw_Overlay && !Heros_Draw_Cinema && !TheCameraScript.JumpInProgress && !Heros_Draw_Weapon && !Heros_Draw_Boss;

    private static void DrawDisplay(float tf)
    {
        if (HasPlayDisplay) Affiche_Overlay(tf);
        else if (Heros_Draw_Weapon) Affiche_BackgroundSuperWeapon();
        else if (!Heros_Draw_Boss) Affiche_Overlay_Cinema(tf);
        SpriteOverlay!.renderParamsIdx = OverlayList.Labels;
    }

    // ---------- ground sections ----------

    /// <summary>The robot lands, and fights from the start to the gate.</summary>
    /// <param name="checkpoint">The gate; -1 for an open way.</param>
    public static void SetGroundZone(int start, int end, int checkpoint, int numero)
    {
        MustBeOnGround = true;
        UpdateGroundZone(start, end, checkpoint);
        GroundNumero = numero;
        LevelSetup.WakeUpGround(numero);
    }

    public static void UpdateGroundZone(int start, int end, int checkpoint)
    {
        GroundZoneStart = start;
        GroundZoneEnd = end;
        GroundZoneCheckPoint = checkpoint;
    }
}
