/*
 * Takes a snapshot of a running level into GameController.DataOption and puts it back when the
 * level is continued. AutoSave copies statistics, attack settings, light, weather, enemy limits
 * and both bags, then calls GameToSave; AutoReload copies them the other way, once, while
 * GameIsAContinueGame is set. The two mirror each other, so a value added to one needs its
 * counterpart in the other, and a field in LoadSave.Checkpoint to reach the file. ResetIndex and
 * resetbag clear the same counters, so they have to run before AutoReload, not after it.
 */
using Tarvik.Engine;

namespace Tarvik;

public static partial class GameScript
{
    /// <summary>Stores how the fight stands.</summary>
    /// <param name="ind">The step of the timeline that a continued game goes on with.</param>
    /// <param name="progression">Where the robot starts then, in thousandths of the path.</param>
    public static void AutoSave(int ind, int progression)
    {
        // Asking again for a checkpoint that is already stored changes nothing, so the first
        // snapshot taken there stays.
        if (GameController.IsSavedAt(ind, progression)) return;
        var o = GameController.DataOption;
        // Index and progression belong together: when the file is read, GameScript.IsCheckpoint
        // has to accept the pair for the level, or the checkpoint is dropped.
        o.AutoSaveIndex = ind;
        o.AutoSaveProgression = progression;
        o.Heros_stat_nmi_total = GameController.Heros_stat_nmi_total;
        o.Heros_stat_nmi_destroyed = GameController.Heros_stat_nmi_destroyed;
        o.Heros_stat_bonus_total = GameController.Heros_stat_bonus_total;
        o.Heros_stat_bonus_collected = GameController.Heros_stat_bonus_collected;
        o.Heros_stat_shoot_total = GameController.Heros_stat_shoot_total;
        o.Heros_stat_shoot_hit = GameController.Heros_stat_shoot_hit;
        o.Heros_stat_dodge_total = GameController.Heros_stat_dodge_total;
        o.Heros_stat_dodge_ok = GameController.Heros_stat_dodge_ok;
        // Without a sky sphere the position becomes the zero vector.
        o.AutoSavePosSky = GameController.SkySphere?.Position ?? default;
        o.AutoSaveAttackGround = GameController.AttackGroundAdapative;
        o.AutoSaveAttackFly = GameController.AttackFlyAdapative;
        o.AutoSaveAttackLaserFly = GameController.AttackLaserFlyAdapative;
        o.AutoSaveMainLightIntensityTarget = GameController.MainLightIntensityTarget;
        o.AutoSaveMainLightColorTarget = GameController.MainLightColorTarget;
        o.AutoSaveMainLightRotationTarget = GameController.MainLightRotationTarget;
        o.AutoSaveTheHeroScriptCurrentMaxSpeedZ = GameController.TheHeroScript!.CurrentMaxSpeedZ;
        o.AutoSaveMaximum_Nb_Enemy_Ground = GameController.Maximum_Nb_Enemy_Ground;
        o.AutoSaveMaximum_Nb_Enemy = GameController.Maximum_Nb_Enemy;
        o.AutoSavegroundMAXtoCome = groundMAXtoCome;
        o.AutoSaveSnowAjout = GameController.SnowAjout;
        o.AutoSaveVentFlag = GameController.VentFlag;
        o.AutoSaveThunderFlag = GameController.ThunderFlag;
        o.AutoSaveambientLight = RenderSettings.Ambient;
        o.AutoSaveHerosTimeLeft = GameController.Heros_TimeLeft;
        // The contents are copied, not the reference, so that a later addbag cannot alter the
        // checkpoint. All BagSize slots go along; those from bagNB on are leftovers that the draw
        // never reaches.
        table_enemy.CopyTo(o.AutoSave_table_enemy, 0);
        table_pattern.CopyTo(o.AutoSave_table_pattern, 0);
        table_enemy_ground.CopyTo(o.AutoSave_table_enemy_ground, 0);
        o.AutoSaveindexBag = indexBag;
        o.AutoSavebagNB = bagNB;
        o.AutoSaveindexBagGround = indexBagGround;
        o.AutoSavebagNBGround = bagNBGround;
        o.AutoSaveSkyMaxToCome = skyMAXtoCome;
        // Has to come last: further up it would run while DataOption holds a mix of the old
        // checkpoint and the new one.
        GameController.GameToSave(true);
    }

    /// <summary>Brings the fight back to where the checkpoint left it, if the level is continued from one.</summary>
    /// <returns>Whether it is.</returns>
    public static bool AutoReload()
    {
        // A level that starts afresh leaves here with nothing touched.
        if (!GameController.GameIsAContinueGame) return false;
        var o = GameController.DataOption;
        GameController.Heros_stat_nmi_total = o.Heros_stat_nmi_total;
        GameController.Heros_stat_nmi_destroyed = o.Heros_stat_nmi_destroyed;
        GameController.Heros_stat_bonus_total = o.Heros_stat_bonus_total;
        GameController.Heros_stat_bonus_collected = o.Heros_stat_bonus_collected;
        GameController.Heros_stat_shoot_total = o.Heros_stat_shoot_total;
        GameController.Heros_stat_shoot_hit = o.Heros_stat_shoot_hit;
        GameController.Heros_stat_dodge_total = o.Heros_stat_dodge_total;
        GameController.Heros_stat_dodge_ok = o.Heros_stat_dodge_ok;
        // The timeline waits at this step next. Progression and sky position are not put back
        // here; progression only serves to work out the time below.
        index = o.AutoSaveIndex;
        GameController.AttackGroundAdapative = o.AutoSaveAttackGround;
        GameController.AttackFlyAdapative = o.AutoSaveAttackFly;
        GameController.AttackLaserFlyAdapative = o.AutoSaveAttackLaserFly;
        GameController.MainLightIntensityTarget = o.AutoSaveMainLightIntensityTarget;
        GameController.MainLightColorTarget = o.AutoSaveMainLightColorTarget;
        GameController.MainLightRotationTarget = o.AutoSaveMainLightRotationTarget;
        // The hero script must exist by now, or this throws halfway through the restore.
        GameController.TheHeroScript!.CurrentMaxSpeedZ = o.AutoSaveTheHeroScriptCurrentMaxSpeedZ;
        GameController.Maximum_Nb_Enemy_Ground = o.AutoSaveMaximum_Nb_Enemy_Ground;
        GameController.Maximum_Nb_Enemy = o.AutoSaveMaximum_Nb_Enemy;
        groundMAXtoCome = o.AutoSavegroundMAXtoCome;
        GameController.SnowAjout = o.AutoSaveSnowAjout;
        GameController.VentFlag = o.AutoSaveVentFlag;
        GameController.ThunderFlag = o.AutoSaveThunderFlag;
        RenderSettings.Ambient = o.AutoSaveambientLight;
        // A robot that got here late would run out of time with every try: as much as the rest of the course may take, and half of all for
        // what fights at its end.
        int rest = Math.Max(500, 1000 - o.AutoSaveProgression);
        // The larger of the saved time and a share of the full time counts. With 200000 in full
        // and a checkpoint at 300, rest is 700 and the share 140000, so a saved 90000 is raised to
        // it; at 800 rest stays at 500 and the share is 100000. The product is taken as long,
        // because a large time multiplied by up to 1000 can exceed an int.
        GameController.Heros_TimeLeft = Math.Max(o.AutoSaveHerosTimeLeft, (int)(GameController.Heros_TimeLeftRom * (long)rest / 1000));
        // The tables are readonly fields, so their contents are overwritten in place. The indexes
        // and counts below must come from the same snapshot, since CreateEnemy reads the slot at
        // indexBag before it wraps the index.
        o.AutoSave_table_enemy.CopyTo(table_enemy, 0);
        o.AutoSave_table_pattern.CopyTo(table_pattern, 0);
        o.AutoSave_table_enemy_ground.CopyTo(table_enemy_ground, 0);
        indexBag = o.AutoSaveindexBag;
        bagNB = o.AutoSavebagNB;
        indexBagGround = o.AutoSaveindexBagGround;
        bagNBGround = o.AutoSavebagNBGround;
        skyMAXtoCome = o.AutoSaveSkyMaxToCome;
        // Clearing the flag makes the restore happen once; the next call returns false.
        GameController.GameIsAContinueGame = false;
        return true;
    }
}
