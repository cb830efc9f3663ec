/*
 * Checks four things that actors share: the hit sphere of VirtualCollisionScript, the enemy shield
 * that gathers damage for its owner, and the switching of materials and of colliders by
 * ChangeShaderCollider. Victims from ActorScene record the blows, freezes and bumps that reach
 * them, and the tests compare those records. Sphere and Strike set up a hit sphere and run it step
 * by step; Figure and Materials build a body of three parts and read what it wears.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.Tests.Game2.ActorScene;
using LAYER = Tarvik.GameController.LAYER;
using LAYERMASK = Tarvik.GameController.LAYERMASK;

namespace Tarvik.Tests.Game2;

/// <summary>Hit spheres, shields, and what actors do to their looks and colliders.</summary>
public class HitTests
{
    /// <summary>
    /// Runs before each test, so every one starts in a scene just opened.
    /// </summary>
    public HitTests() => Open();

    [Fact]
    public void SphereHitsAllAtOnceButWaitsBetweenBlows()
    {
        var (first, second) = (new Victim(), new Victim());
        // Both victims stand 3 from the centre of a sphere with radius 5, so both are within
        // reach.
        Ball(new Vector3(3, 0, 0), LAYER.ENEMY, first);
        Ball(new Vector3(-3, 0, 0), LAYER.ENEMY, second);
        var sphere = Sphere(delay: 0);
        Strike(sphere, 3);
        Assert.Equal((1, 1), (first.Hits.Count, second.Hits.Count));
        Assert.Equal(135, first.Hits[0].force);

        // Now with a delay of 1. Two steps bring one blow more, to one of the two victims: 2 + 1 =
        // 3.
        sphere.Init(LAYERMASK.HEROS_OFFENSIF, Vector3.Zero, 5, 135, 1, -1, -1, 1);
        Strike(sphere, 2);
        Assert.Equal(3, first.Hits.Count + second.Hits.Count);
        // Off and on again is a new blow, but not before the second is over; a pause doesn't count.
        PauseScript.PauseStatus = 2;
        Strike(sphere, 90);
        PauseScript.PauseStatus = 0;
        sphere.Stop();
        // Together with the two steps before the pause these are 32 that count, too few for the
        // delay. Had the 90 paused steps counted, a blow would have been due.
        Strike(sphere, 30);
        Assert.Equal(3, first.Hits.Count + second.Hits.Count);
        sphere.Stop();
        // With 40 more steps the delay is over, and the next strike lands a fourth blow.
        PlayScene.Step(40);
        Strike(sphere, 2);
        Assert.Equal(4, first.Hits.Count + second.Hits.Count);
        Assert.True(sphere.AllTimeCollided());
    }

    [Fact]
    public void IceFreezesInPlaceOfHurting()
    {
        var hero = new Victim();
        Ball(Vector3.Zero, LAYER.HEROS, hero);
        var sphere = Sphere(delay: 0);
        // The sphere is made to hit enemies; without this change of mask it would pass over the
        // hero.
        sphere.SetLayer(LAYERMASK.ENEMY_OFFENSIF);
        sphere.SetIce(true);
        Strike(sphere, 2);
        Assert.Equal((1, 0), (hero.Frozen, hero.Hits.Count));
    }

    [Fact]
    public void ShieldKeepsDamageForItsOwnerUntilTheStepEnds()
    {
        var owner = new Victim();
        var protectedOne = Ball(new Vector3(0, 0, 50), LAYER.ENEMY, owner);
        var shield = Templates.Instantiate("ShieldEnemyPrefab")!.GetComponent<ShieldEffectScript>()!;
        shield.Init(Vector3.Zero, 10);
        shield.Owner = protectedOne;

        // The force carries flags beside the damage: 512 asks for slow motion and does no damage
        // by itself.
        Messages.ApplyDamage(shield.Object, new ColInfo(512, Vector3.UnitX, shield.Object));
        Assert.Equal((true, 0), (shield.CurrentDamageSlowMotion, shield.CurrentDamage));
        // Each blow is the eject flag 256 plus a damage of i, and the damages add up: 1 + 2 + 3 +
        // 4 + 5 = 15.
        for (int i = 1; i <= 5; i++) Messages.ApplyDamage(shield.Object, new ColInfo(256 + i, new Vector3(i, 1, 0), shield.Object));
        Assert.Equal((15, true, false), (shield.CurrentDamage, shield.CurrentDamageEject, shield.CurrentDamageFlamme));
        Assert.Empty(owner.Hits);
        // The fifth blow took the place of the last of the four, which glowed alike.
        Assert.Equal(Vector3.Normalize(new Vector3(5, 1, 0)) * 10, shield.Impacts[3].pos);

        // Unlike damage, a bump reaches the owner at once, before any step, with its last number
        // changed from 0 to 1.
        Messages.LevelOBJCollision(shield.Object, [1, 2, 3, 4, 0]);
        Assert.Equal([1, 2, 3, 4, 1], owner.Bump!);

        // The step clears what was gathered and moves the shield from the origin to its owner at
        // (0, 0, 50).
        World.Step();
        Assert.Equal((0, false), (shield.CurrentDamage, shield.CurrentDamageEject));
        Assert.Equal(protectedOne.Position, shield.Object.Position);
    }

    [Fact]
    public void OneFlashesAndItsTwinDoesNot()
    {
        var set = new MaterialSet("body", Shader.LitedBumpedSpecular).With("flame", "ExploEngine", Shader.Ribbon);
        var (a, b) = (Figure(set), Figure(set));
        var switcher = new ChangeShaderCollider(a, "a");
        Assert.Equal([set.Body, set.Body, set["ExploEngine"]!], Materials(a));

        switcher.SetShader(ChangeShaderCollider.ShaderType.FLATCOLOR, Color.White, false);
        // The body is already in this shader, so without true as the last argument the new colour
        // is ignored and white stays.
        switcher.SetShader(ChangeShaderCollider.ShaderType.FLATCOLOR, Color.Black, false);
        var flashing = Materials(a)[0];
        Assert.Equal((Shader.FlatColor, Color.White), (flashing.Shader, flashing.Color));
        // Trunk and arm share one flashing material, apart from the set's own, which is why the
        // twin keeps its looks. The flame isn't switched at all.
        Assert.Same(flashing, Materials(a)[1]);
        Assert.Same(set["ExploEngine"], Materials(a)[2]);
        Assert.Equal([set.Body, set.Body, set["ExploEngine"]!], Materials(b));
        switcher.SetShader(ChangeShaderCollider.ShaderType.FLATCOLOR, Color.Black, true);
        Assert.Equal(Color.Black, flashing.Color);

        switcher.PreCalculBossImpactMaterial(
            ChangeShaderCollider.ShaderType.BOSSBSRIMPACT, ChangeShaderCollider.ShaderType.BOSSBSIMPACT,
            ChangeShaderCollider.ShaderType.BOSSLDIMPACT);
        // The flashing material itself is changed, not replaced, so the reference taken above
        // still shows it. For this body the second of the three types applies, and position and 4
        // travel in one vector.
        switcher.SetShaderBossImpact(Color.White, new Vector3(1, 2, 3), 4);
        Assert.Equal((Shader.BossBSImpact, new Vector4(1, 2, 3, 4)), (flashing.Shader, flashing.Get("_Impact")));
        switcher.SetShader(ChangeShaderCollider.ShaderType.ORIGINAL, Color.White, false);
        Assert.Equal([set.Body, set.Body, set["ExploEngine"]!], Materials(a));
    }

    [Fact]
    public void CollidersSwitchOnceUntilTheActorIsReused()
    {
        var actor = Ball(Vector3.Zero, LAYER.ENEMY);
        var collider = actor.GetComponent<SphereCollider>()!;
        var switcher = new ChangeShaderCollider(actor, "ball");
        switcher.ActiveNoneCollider(LAYERMASK.HEROS);
        Assert.True(collider.Enabled);
        // The mask fits this time, but the call before has used up the one switch, though it
        // changed nothing. ResetGlobalVar makes the next call count again.
        switcher.ActiveNoneCollider(LAYERMASK.ENEMY);
        Assert.True(collider.Enabled);
        switcher.ResetGlobalVar();
        switcher.ActiveNoneCollider(LAYERMASK.ENEMY);
        Assert.False(collider.Enabled || collider.IsTrigger);
        switcher.ActiveNormalCollider();
        Assert.True(collider.Enabled && collider.IsTrigger);
    }

    private static VirtualCollisionScript Sphere(float delay)
    {
        var sphere = Templates.Instantiate("VirtualCollisionPrefab")!.GetComponent<VirtualCollisionScript>()!;
        sphere.Init(LAYERMASK.HEROS_OFFENSIF, Vector3.Zero, 5, 135, delay, -1, -1, 1);
        return sphere;
    }

    private static void Strike(VirtualCollisionScript sphere, int steps)
    {
        for (int i = 0; i < steps; i++)
        {
            // Run is called again before each step, so a sphere that hits once in three steps does
            // so by its own delay and not for want of being asked.
            sphere.Run(Vector3.Zero, 5, true);
            World.Step();
        }
    }

    /// <summary>Two parts of one body, and a part that burns.</summary>
    private static SceneObject Figure(MaterialSet set)
    {
        var root = new SceneObject("figure");
        foreach (string part in (string[])["trunk", "arm", "flame"])
            new SceneObject(part, root).AddComponent(new MeshRenderer(new Mesh(DebrisTests.Bar)));
        // The set picks materials by part name: flame gets ExploEngine, trunk and arm get the body
        // material.
        return set.PutOn(root);
    }

    private static Material[] Materials(SceneObject figure)
    {
        var parts = new List<MeshRenderer>();
        figure.GetComponentsInChildren(parts);
        // The shared materials are read, so that the tests can compare them by reference with
        // those of the set, in the order trunk, arm, flame.
        return [.. parts.Select(p => p.SharedMaterials[0])];
    }
}
