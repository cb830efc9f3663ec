using System.Numerics;
using Tarvik.Engine;
using LAYER = Tarvik.GameController.LAYER;

namespace Tarvik;

/// <summary>The army in the air, each known by its engine, and the carrier.</summary>
internal static class EnemyTemplates
{
    private static readonly Color Lamp = new(2.2f, 0.9f, 0.3f);
    private static readonly Color Beam = new(1, 0.25f, 0.2f);

    public static void Register()
    {
        foreach (var kind in GameScript.Enemies.OfType<Flyer>())
        {
            string name = kind.Template;
            var looks = new MaterialSet(name, Shader.LitedDiffuseSpecular).With("Engine", "Engine", Shader.Glow);
            Templates.Register(name, () =>
            {
                var flyer = looks.PutOn(Assets.Model(name).Instantiate());
                flyer.SetLayerWithChildren(LAYER.ENEMY);
                flyer.AddComponent(new SphereCollider { Radius = kind.Radius });
                // Before the beam, whose light is its own: the flyer takes the first one for its lamp.
                new SceneObject("Lamp", flyer) { LocalPosition = new Vector3(0, 4, -20) }.AddComponent(
                    new Light { Kind = LightKind.Point, Color = Lamp, Range = 90 });
                if (kind.HasBeam)
                {
                    ShotTemplates.AddLaser(
                        new SceneObject("Beam", flyer) { LocalPosition = new Vector3(0, 0, 18) }, Beam,
                        Color.Lerp(Beam, Color.White, 0.5f));
                }
                flyer.AddComponent(new AudioSource { Clip = Assets.Sound(kind.Engine), Loop = true, SpatialBlend = 1 });
                flyer.AddComponent<EnemyScript>();
                return flyer;
            });
        }
        Templates.Register("Cruiser01Prefab", () =>
        {
            var carrier = Assets.Model("Cruiser01Prefab").Instantiate();
            carrier.SetLayerWithChildren(LAYER.ENEMY);
            carrier.AddComponent(new BoxCollider { Center = new Vector3(0, 0, 0), Size = new Vector3(200, 110, 420) });
            carrier.AddComponent(
                new AudioSource { Clip = Assets.Sound("CruiserEngine"), Loop = true, SpatialBlend = 1, PlaysWhenOn = true });
            carrier.AddComponent<CruiserScript>();
            return carrier;
        });
    }
}
