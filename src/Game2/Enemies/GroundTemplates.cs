/*
 * Registers the templates from which ground enemies are made: one for each Walker in
 * GameScript.Enemies, and one for the rolling ball, which is no Walker and is put together by
 * hand. Each registered function instantiates the model afresh when it is called; for a Walker,
 * Build then adds the collider, the optional lights and the script with the settings of its kind.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.EnemyGroundScript.TagType;
using LAYER = Tarvik.GameController.LAYER;

namespace Tarvik;

/// <summary>The army on foot.</summary>
internal static class GroundTemplates
{
    private static readonly Color Beam = new(1, 0.25f, 0.2f);
    private static readonly Color Ember = new(2.4f, 0.8f, 0.2f);

    public static void Register()
    {
        foreach (var walker in GameScript.Enemies.OfType<Walker>())
        {
            // Made once for each kind and captured by the function below, so that enemies of one
            // kind share their material set.
            var looks = new MaterialSet(walker.Template, Shader.LitedDiffuseSpecular);
            Templates.Register(walker.Template, () => Build(walker, looks));
        }
        var ball = new MaterialSet("EnemyBallPrefab", Shader.LitedDiffuseSpecular);
        Templates.Register("EnemyBallPrefab", () =>
        {
            var made = ball.PutOn(Assets.Model("EnemyBallPrefab").Instantiate());
            made.SetLayerWithChildren(LAYER.ENEMY_GROUND);
            // Smaller than it looks: it pushes away whoever it meets, but hurts him first.
            made.AddComponent(new SphereCollider { Center = new Vector3(0, 14, 0), Radius = 8 });
            made.AddComponent(new L5EnemyballScript { OffsetY = 14 });
            return made;
        });
    }

    private static SceneObject Build(Walker walker, MaterialSet looks)
    {
        var made = looks.PutOn(Assets.Model(walker.Template).Instantiate());
        made.AddComponent(new SphereCollider { Center = new Vector3(0, walker.Middle, 0), Radius = walker.Radius });
        // A kind that gives no place for a beam has a zero vector here and gets no laser.
        if (walker.Beam != default)
        {
            ShotTemplates.AddLaser(
                new SceneObject("Beam", made) { LocalPosition = walker.Beam }, Beam, Color.Lerp(Beam, Color.White, 0.5f));
        }
        if (walker.Body == LAVATROLL)
        {
            new SceneObject("Lamp", made) { LocalPosition = new Vector3(0, 24, 14) }.AddComponent(
                new Light { Kind = LightKind.Point, Color = Ember, Range = 110 });
        }
        // Comes after the beam and the lamp have been added, so that they get the layer too.
        made.SetLayerWithChildren(LAYER.ENEMY_GROUND);
        var script = new EnemyGroundScript { TheType = walker.Body, Introduction = walker.Introduction, Points = walker.Points, StartLife = walker.Life, TargetOffsetY = walker.Middle, KickAttackSound1 = 0, KickAttackSound2 = 0, Ember = looks.Body };
        // A blast throws the heavy ones less high, and nobody out of the picture: his end would not be seen.
        script.ForceEjecteGravityFlamme = 225 - 1.5f * walker.Life;
        // Runs after the values above, so that a kind can override them. The throw falls with the
        // life: 15 gives 202.5, 60 gives 135.
        walker.Settings(script);
        made.AddComponent(script);
        return made;
    }
}
