/*
 * Teaches the template table how to build hit spheres, lights, heat waves, shields and explosions.
 * Register pairs each name with a function that makes a new, complete object whenever it is run.
 * Shield and Explosion produce the functions that differ only in layer, radius, clouds or scale,
 * and With adds the components and hands the object back.
 */
using Tarvik.Engine;
using LAYER = Tarvik.GameController.LAYER;

namespace Tarvik;

/// <summary>Hit spheres, shields, lights and explosions.</summary>
internal static class EffectTemplates
{
    public static void Register()
    {
        Templates.Register("VirtualCollisionPrefab", static () =>
            With(new SceneObject("hit sphere") { Layer = LAYER.ENEMY_OFFENSIF }, new SphereCollider(), new VirtualCollisionScript()));
        Templates.Register("DynLightPrefab", static () => With(new SceneObject("light"), new Light { Kind = LightKind.Point, Range = 50 }));
        Templates.Register("HeatWavePrefab", static () => new SceneObject("heat wave"));

        // Shields stand on the layer of whom they protect: what hits them would have hit their owner.
        Shield("ShieldherosPrefab", LAYER.HEROS, 14);
        Shield("ShieldEnemyPrefab", LAYER.ENEMY, 20);
        Shield("ShieldEnemyGroundPrefab", LAYER.ENEMY_GROUND, 20);

        Explosion("Explosion1Prefab", ExplosionClouds.Fire, 2);
        Explosion("Explosion2Prefab", ExplosionClouds.Blast, 1.25f);
        Explosion("Explosion3Prefab", ExplosionClouds.Dust, 2);
        Explosion("Explosion2BigPrefab", ExplosionClouds.Blast, 3.2f);
        Explosion("Explosion4Prefab", ExplosionClouds.Embers, 1);
        Explosion("LiftOffDustPrefab", ExplosionClouds.LiftOff, 1);
    }

    /// <summary>
    /// The name serves twice, for the template and for the model that it is made of, so a new
    /// shield needs a model of the same name.
    /// </summary>
    private static void Shield(string name, int layer, float radius) => Templates.Register(name, () =>
    {
        var shield = new SceneObject("shield");
        Assets.Model(name).Instantiate(shield);
        // Comes after the model is in place, so that its parts get the layer too.
        shield.SetLayerWithChildren(layer);
        return With(shield, new SphereCollider { Radius = radius }, new ShieldEffectScript());
    });

    /// <summary>
    /// Each cloud becomes a child with a particle system of its own, which NewExplosionScript later
    /// gathers and starts. The scale also goes into the pull: the smoke of Fire has 4 and gets 8 at
    /// scale 2.
    /// </summary>
    private static void Explosion(string name, ExplosionClouds.Cloud[] clouds, float scale) => Templates.Register(name, () =>
    {
        var explosion = new SceneObject("explosion") { Layer = LAYER.SPRITE3D };
        foreach (var cloud in clouds)
            With(new SceneObject(cloud.Sprite.ToString(), explosion) { Layer = LAYER.SPRITE3D }, cloud.Build(scale));
        return With(explosion, new NewExplosionScript());
    });

    private static SceneObject With(SceneObject made, params ReadOnlySpan<Component> components)
    {
        foreach (var component in components) made.AddComponent(component);
        return made;
    }
}
