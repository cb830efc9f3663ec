using System.Numerics;
using Tarvik.Engine;
using LAYER = Tarvik.GameController.LAYER;

namespace Tarvik;

/// <summary>The army in the air, each known by its engine, and the carrier.</summary>
internal static class EnemyTemplates
{
    private static readonly Color Lamp = new(2.2f, 0.9f, 0.3f);
    private static readonly Color Beam = new(1, 0.25f, 0.2f);

    /// <summary>Model, engine, how large it is for a shot, and whether it carries a beam.</summary>
    private static readonly (string Name, string Engine, float Radius, bool HasBeam)[] Flyers =
    [
        ("SharkPrefab", "SharkEngine", 42, true),
        ("MantaPrefab", "MantaEngine", 44, false),
        ("CrabPrefab", "CrabEngine", 42, true),
        ("SfBigShip", "BigShipEngine", 76, false),
        ("SfHover", "HoverEngine", 74, true),
        ("SfShip1", "ShipEngine", 70, false),
        ("HelicoPrefab", "SOUND_helico", 68, false),
        ("L3Fighter12Prefab", "FighterEngine", 42, true),
        ("L3Bomber02Prefab", "BomberEngine", 76, false),
    ];

    /// <summary>Whether a kind of enemy may be sent into the sky; all others walk.</summary>
    public static bool Flies(short id) => Array.Exists(Flyers, flyer => flyer.Name == GameScript.EnemyTemplatesById[id]);

    public static void Register()
    {
        foreach (var (name, engine, radius, hasBeam) in Flyers)
        {
            var looks = new MaterialSet(name, Shader.LitedDiffuseSpecular).With("Engine", "Engine", Shader.Glow);
            Templates.Register(name, () =>
            {
                var flyer = looks.PutOn(Assets.Model(name).Instantiate());
                flyer.SetLayerWithChildren(LAYER.ENEMY);
                flyer.AddComponent(new SphereCollider { Radius = radius });
                // Before the beam, whose light is its own: the flyer takes the first one for its lamp.
                new SceneObject("Lamp", flyer) { LocalPosition = new Vector3(0, 4, -20) }.AddComponent(
                    new Light { Kind = LightKind.Point, Color = Lamp, Range = 90 });
                if (hasBeam) ShotTemplates.AddLaser(new SceneObject("Beam", flyer) { LocalPosition = new Vector3(0, 0, 18) }, Beam, Color.Lerp(Beam, Color.White, 0.5f));
                flyer.AddComponent(new AudioSource { Clip = Assets.Sound(engine), Loop = true, SpatialBlend = 1 });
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
