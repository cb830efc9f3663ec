/*
 * Registers, by prefab name, recipes for the pick-ups, the plasma gun, the ice, the mounts and the
 * turret. ShotTemplates.Register calls RegisterPickUps and RegisterMounts. Material sets are made
 * once, outside the lambdas, and used for every object a recipe builds, while scene objects and
 * scripts are made anew each time. Lights, lines and sounds go on first; then Finish sets the
 * layer and adds the script.
 */
using System.Numerics;
using Tarvik.Engine;
using LAYER = Tarvik.GameController.LAYER;

namespace Tarvik;

/// <summary>What the robot picks up, holds and rides. None of it touches anything, so it stands on a layer that meets none.</summary>
internal static partial class ShotTemplates
{
    /// <summary>
    /// For the pick-ups, the ice and the turret; the held gun and the mounts go on HEROS instead.
    /// </summary>
    private const int Untouchable = 0;

    private static void RegisterPickUps()
    {
        // Each turn of the foreach has its own name and look, so each lambda keeps the pair it was
        // made with.
        foreach (string name in new[] { "BonusGoldPrefab", "BonusLifePrefab", "BonusLockPrefab", "BonusShieldPrefab", "BonusPowerPrefab" })
        {
            var look = new MaterialSet(name, Shader.LitedDiffuseSpecular);
            Templates.Register(name, () => Finish(look.PutOn(Assets.Model(name).Instantiate()), Untouchable, new BonusScript()));
        }

        // One set serves both the gun to be picked up and the one that is held.
        var gun = new MaterialSet("PlasmaGun", Shader.LitedDiffuseSpecular);
        Templates.Register(
            "BonusPlasmaGunPrefab",
            () => Finish(
                gun.PutOn(Assets.Model("BonusPlasmaGunPrefab").Instantiate()), Untouchable, new BonusPlasmaGunScript { SprName = 14 }));
        Color near = new(0.55f, 0.5f, 1), far = new(0.95f, 0.6f, 1);
        var arc = new Material(Shader.Ribbon, ShotTextures.Arc) { Color = new Color(1.8f, 1.8f, 1.8f), MainTextureScale = new Vector2(3, 1) };
        Templates.Register("PlasmaGunPrefab", () =>
        {
            var held = gun.PutOn(Assets.Model("PlasmaGunPrefab").Instantiate());
            // The barrel lies along the gun's -y, as those of the rifles do; the beam leaves along the muzzle's +z.
            var muzzle = new SceneObject("Muzzle", held) { LocalPosition = new Vector3(0, -10.8f, 1.5f), LocalRotation = Maths.Euler(90, 0, 0) };
            muzzle.AddComponent(new LineRenderer(20, arc) { UseWorldSpace = true, Width = 16, StartColor = near, EndColor = far });
            muzzle.AddComponent(new Light { Kind = LightKind.Point, Color = near, Range = 180, Intensity = 3 });
            // The script sits on the muzzle, beside the line and the light, and not on the gun. So
            // Finish isn't used, and the layer is set by hand once the muzzle hangs on the gun.
            muzzle.AddComponent(new PlasmaGunScript { c1 = near, c2 = far });
            held.SetLayerWithChildren(LAYER.HEROS);
            return held;
        });

        // Glass-clear: the robot must be seen in it.
        var ice = new MaterialSet("Ice", Shader.LitedDiffuseColorBlend);
        ice.Body.Color = new Color(0.45f, 0.58f, 0.62f, 0.12f);
        Templates.Register(
            "HeroIcePrefab", () => Finish(ice.PutOn(Assets.Model("HeroIcePrefab").Instantiate()), Untouchable, new HeroIceScript()));
    }

    private static void RegisterMounts()
    {
        Register("ChopperPrefab", () => new ChopperScript());
        Register("jeep03Prefab", () => new BuggyScript());
        Register("SkatePrefab", () => new SkateScript());

        var turret = new MaterialSet("DefTurret", Shader.LitedDiffuseGlow);
        Templates.Register("DefTurretPrefab", () =>
        {
            var made = turret.PutOn(Assets.Model("DefTurretPrefab").Instantiate());
            // Hangs on the model's Dummy and so moves with it. It must be there before Finish,
            // which gives the children their layer.
            var flash = new SceneObject("Flash", made.Find("Dummy")) { LocalPosition = new Vector3(0, 8.5f, 60) };
            flash.AddComponent(new Light { Kind = LightKind.Point, Range = 600, Intensity = 4 });
            return Finish(made, Untouchable, new BigTourelleScript());
        });
    }

    /// <summary>
    /// The script is passed as a function because each mount built needs a component of its own.
    /// </summary>
    private static void Register(string name, Func<Mount> script)
    {
        // Their flames can be switched off apart from them.
        var look = new MaterialSet(name, Shader.LitedDiffuseSpecular).With("Jet", "Engine", Shader.LitedDiffuseSpecular);
        Templates.Register(name, () =>
        {
            var mount = look.PutOn(Assets.Model(name).Instantiate());
            mount.AddComponent(new AudioSource { SpatialBlend = 1 });
            if (name == "SkatePrefab")
            {
                var jets = new SceneObject("Jet light", mount) { LocalPosition = new Vector3(0, -8, -4) };
                jets.AddComponent(new Light { Kind = LightKind.Point, Color = Jade, Range = 120, Intensity = 2 });
            }
            return Finish(mount, LAYER.HEROS, script());
        });
    }
}
