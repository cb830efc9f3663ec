/*
 * Enters the robots, their one motion strip, the weapons and the pick-ups in the catalog, each
 * under a fixed name. Functions are handed over instead of finished data, so when to build is left
 * to the catalog.
 */
namespace Tarvik.Content.Models.Robots;

/// <summary>The three robots of game one, the motions that they share, their weapons and what they collect.</summary>
public sealed class RobotModels : IContentModule
{
    /// <summary>
    /// These must match the names that RobotBody.ToRig gives, where a pair such as "BRAS*" stands
    /// for BRASD and BRASG. Whoever renames a part there must do so here and in the poses of
    /// RobotMotions.
    /// </summary>
    private static readonly string[] AnimatedParts = ["TORSE", "MAIND", "MAING", "TETE", "BASSIN", "PIEDD", "PIEDG", "BRASD", "BRASG"];

    public void Register(ContentCatalog catalog)
    {
        catalog.Bytes("Heros_ani", () => RobotMotions.Build().ToBytes());
        catalog.Model("heros1prefab", () => StandardRobot.Build().Build(3, 4, 96));
        catalog.Model("heros2prefab", () => SwiftRobot.Build().Build(3, 4, 96));
        catalog.Model("heros3prefab", () => HeavyRobot.Build().Build(3, 4, 96));
        foreach (string robot in new[] { "heros1prefab", "heros2prefab", "heros3prefab" }) catalog.ExpectParts(robot, AnimatedParts);

        catalog.Model("laserprefab", Equipment.SideLaser);
        catalog.Model("Tvk1MissilePrefab", Equipment.Missile);
        catalog.Model("Tvk1BombPrefab", Equipment.MegaBomb);

        catalog.Model("Tvk1BonusEnergyPrefab", PickUps.Energy);
        catalog.Model("Tvk1BonusGoldPrefab", PickUps.GoldBars);
        catalog.Model("Tvk1BonusLockPrefab", PickUps.Lock);
        catalog.Model("Tvk1BonusShieldPrefab", PickUps.Shield);
        catalog.Model("Tvk1BonusPowerUpPrefab", PickUps.PowerUp);
        catalog.Model("Tvk1BonusDolarPrefab", PickUps.Coin);
        catalog.Model("Tvk1BonusBoosterPrefab", PickUps.Booster);
    }
}
