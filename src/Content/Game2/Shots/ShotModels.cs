using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Shots;

/// <summary>What flies, bursts and is picked up in game two. Noses point along +z.</summary>
public sealed class ShotModels : IContentModule
{
    public void Register(ContentCatalog catalog)
    {
        catalog.Model("BulletWeapon0Prefab", Bolts.Needle);
        catalog.Model("BulletRedPrefab", Bolts.Drop);
        catalog.Model("MissilePrefab", HeroArms.Missile);
        catalog.Model("PlasmaGunPrefab", HeroArms.PlasmaGun);
        catalog.Model("BonusPlasmaGunPrefab", HeroArms.LyingPlasmaGun);
        catalog.Model("HeroIcePrefab", FireAndIce.IceBlock);
        catalog.Model("LavaBall", FireAndIce.LavaBall);
        catalog.Model("Boss3BallPrefab", FireAndIce.GreenBall);
        catalog.Model("MissileEnemyPrefab", GuestRockets.Small);
        catalog.Model("BossMissilePrefab", GuestRockets.Heavy);
        catalog.Model("FatMamaPrefab", GuestRockets.Bomb);
        catalog.Model("BonusGoldPrefab", Tokens.Gold);
        catalog.Model("BonusLifePrefab", Tokens.Life);
        catalog.Model("BonusLockPrefab", Tokens.Lock);
        catalog.Model("BonusShieldPrefab", Tokens.Shield);
        catalog.Model("BonusPowerPrefab", Tokens.Power);
    }

    /// <summary>A model of one body, with its light in a part of its own, which the game can leave out of flashes.</summary>
    internal static ModelData Alone(string name, Solid shape, Solid? glow, float reach, float maxEdge = 0)
    {
        var rig = new Rig();
        rig.Add(name, null, default, shape);
        if (glow != null) rig.Add("Halo", name, default, null, glow);
        return rig.Build(reach, maxEdge, shade: .1f);
    }
}
