using System.Diagnostics;
using System.Numerics;
using System.Reflection;
using Tarvik.Engine;

namespace Tarvik.Driver;

/// <summary>
/// Watches a player of game two: who hits the robot, and how long that was on the picture before; how long there is
/// nothing to do; and when the robot itself can't be seen.
/// </summary>
internal sealed class Fairness
{
    /// <summary>Seconds that a person needs to see something, and to be out of its way.</summary>
    private const float Warning = 0.6f;

    /// <summary>Seconds without anything to do that nobody minds.</summary>
    private const int Patience = 8;

    /// <summary>Seconds for which the robot may be out of sight.</summary>
    private const float Blink = 0.4f;

    private readonly Dictionary<SceneObject, int> seen = [];
    private readonly Dictionary<SceneObject, int> there = [];
    private SceneObject? robot, shield;
    private int step, idleSince, hits, surprises, longest, hiddenFor, hidden;

    /// <summary>Once a step, after it.</summary>
    public void Look()
    {
        step++;
        if (GameController.ThePhaseGame != GameController.PHASE_GAME.PHASE_game || GameController.TheHeros is not { IsAlive: true } hero)
        {
            idleSince = step;
            return;
        }
        if (hero != robot)
        {
            robot = hero;
            hero.AddComponent(new Witness(this));
            seen.Clear();
            there.Clear();
        }
        bool isBusy = !VirtualControllerManager.PlayerHasControl || GameController.TheCameraScript.JumpInProgress;
        LookForRobot(hero, isBusy || !GameController.Heros_Draw_Overlay);
        foreach (var thing in World.Roots)
        {
            if (thing != shield && thing.GetComponent<ShieldEffectScript>() is { } guard && guard.Owner == robot)
            {
                shield = thing;
                shield.AddComponent(new Witness(this));
                break;
            }
            if (thing == robot || thing == shield || !thing.IsActive)
            {
                seen.Remove(thing);
                there.Remove(thing);
                continue;
            }
            if (!Matters(thing)) continue;
            if (!there.ContainsKey(thing) && thing.GetComponent<BulletScript>() != null) seen[thing] = Announced(thing.Position);
            there[thing] = there.GetValueOrDefault(thing) + 1;
            // A turret's foot may stand behind a dune that its gun looks over.
            if (!Sight.IsOnPicture(thing.GetComponent<GunTurret>()?.TheCannon.Position ?? thing.Position)) continue;
            seen[thing] = seen.GetValueOrDefault(thing) + 1;
            isBusy |= IsToDo(thing);
        }
        if (!isBusy) return;
        longest = Math.Max(longest, step - idleSince);
        if (step - idleSince > Patience * 60)
        {
            Console.WriteLine($"{step,6}  nothing to do for {(step - idleSince) / 60f:F0} s, until {GameController.Heros_Progression} thousandths, {GameController.TheHeroScript!.PlayerState}");
        }
        idleSince = step;
    }

    public void Tell() => Console.WriteLine(
        $"{hits} hits, {surprises} of them not to be seen coming; never longer than {longest / 60f:F1} s without anything to do; robot out of sight for {hidden / 60f:F1} s");

    /// <summary>Behind a hill or beside the picture, while somebody steers it.</summary>
    /// <param name="isFilm">Nobody steers, and the picture may be of something else.</param>
    private void LookForRobot(SceneObject hero, bool isFilm)
    {
        if (!isFilm && !Sight.IsOnPicture(hero.Position))
        {
            hiddenFor++;
            hidden++;
            return;
        }
        if (hiddenFor > Blink * 60)
        {
            Console.WriteLine($"{step,6}  robot out of sight for {hiddenFor / 60f:F1} s, until {GameController.Heros_Progression} thousandths, {GameController.TheHeroScript!.PlayerState}");
        }
        hiddenFor = 0;
    }

    /// <summary>Steps for which who fires has warned: a star grows at the muzzle, or the gun is raised.</summary>
    private int Announced(Vector3 muzzle)
    {
        foreach (var (shooter, steps) in seen)
        {
            bool warns = shooter.GetComponent<EnemyScript>() != null || shooter.GetComponent<GunTurret>() != null || shooter.GetComponent<EnemyGroundScript>() != null;
            bool isBoss = shooter.GetComponent<Boss>() != null;
            if ((warns || isBoss) && Vector3.Distance(shooter.Position, muzzle) < (isBoss ? 500 : 250)) return Math.Min(steps, 30);
        }
        return 0;
    }

    /// <summary>An enemy, something to take, or something in the way.</summary>
    private static bool IsToDo(SceneObject thing)
    {
        var way = GameController.TheHeros!.InverseTransformPoint(thing.Position);
        bool isScenery = thing.GetComponent<RockActor>() != null || thing.GetComponent<TreesScript>() != null || thing.GetComponent<LevelOBJ>() != null || thing.GetComponent<L3PlantScript>() != null;
        return way.Length() < (isScenery ? 1500 : 3500) && (!isScenery || new Vector2(way.X, way.Y).Length() < 250);
    }

    private static bool Matters(SceneObject thing)
    {
        foreach (var component in thing.Components)
        {
            if (component is IActor or Bullet or Warhead or LobbedBall or BonusScript or StargateScript && component is not HeroBulletScript and not MissileScript and not Witness and not ShieldEffectScript) return true;
        }
        return false;
    }

    private void Hit(ColInfo blow, string how)
    {
        if ((blow.force & 127) == 0) return;
        hits++;
        var culprit = Culprit(blow.pos, how);
        float before = culprit == null ? 0 : seen.GetValueOrDefault(culprit) / 60f;
        float alive = culprit == null ? 0 : there.GetValueOrDefault(culprit) / 60f;
        var camera = GameController.TheCamera.GetComponent<Camera>()!;
        var at = camera.WorldToViewport(culprit?.Position ?? blow.pos);
        string from = at.Z < 0 ? "behind the camera" : at.X is < 0 or > 1 || at.Y is < 0 or > 1 ? "beside the picture" : "on the picture";
        bool isSurprise = before < Warning;
        if (isSurprise) surprises++;
        var hero = GameController.TheHeroScript!;
        Console.WriteLine($"{step,6}  {(isSurprise ? "SURPRISE" : "hit")} {GameController.Heros_Progression} {GameScript.index} {hero.PlayerState} by {how} of {culprit?.Name}, force {blow.force}, seen {before:F1} of {alive:F1} s, {from}, energy {GameController.Heros_Energy} + {GameController.Heros_Shield}");
    }

    /// <summary>Whose blow it was.</summary>
    private static SceneObject? Culprit(Vector3 place, string how)
    {
        if (how.StartsWith(nameof(VirtualCollisionScript)))
        {
            foreach (var root in World.Roots)
            {
                if (root.IsActive && Holder(root, place) is { } holder) return holder.Object.Root;
            }
        }
        SceneObject? nearest = null;
        string kind = how.Split('.')[0];
        foreach (var root in World.Roots)
        {
            if (!root.IsActive || !IsOf(root, kind) || root.GetComponent<HeroBulletScript>() != null) continue;
            if (nearest == null || Vector3.Distance(root.Position, place) < Vector3.Distance(nearest.Position, place)) nearest = root;
        }
        return nearest;
    }

    private static bool IsOf(SceneObject thing, string kind)
    {
        foreach (var component in thing.Components)
        {
            for (var type = component.GetType(); type != null; type = type.BaseType)
            {
                if (type.Name == kind) return true;
            }
        }
        return false;
    }

    /// <summary>The component that holds the hit sphere at that place.</summary>
    private static Component? Holder(SceneObject thing, Vector3 place)
    {
        foreach (var component in thing.Components)
        {
            if (component is VirtualCollisionScript) continue;
            for (var type = component.GetType(); type != null && type != typeof(Component); type = type.BaseType)
            {
                foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public | BindingFlags.DeclaredOnly))
                {
                    if (Is(field.GetValue(component), place)) return component;
                }
            }
        }
        foreach (var child in thing.Children)
        {
            if (Holder(child, place) is { } holder) return holder;
        }
        return null;
    }

    private static bool Is(object? value, Vector3 place)
    {
        if (value is VirtualCollisionScript sphere) return sphere.Object.IsActive && sphere.Object.Position == place;
        if (value is Array { Rank: 1 } many && many.GetType().GetElementType() is { IsPrimitive: false, IsValueType: false }) return many.Cast<object?>().Any(one => Is(one, place));
        // Weapons hold theirs in a small thing of their own.
        return value?.GetType() is { Namespace: "Tarvik", IsValueType: false } type && type.GetProperty("Script") is { } held && Is(held.GetValue(value), place);
    }

    private sealed class Witness(Fairness fairness) : Component, IActor
    {
        void IActor.ApplyDamage(ColInfo data) => fairness.Hit(data, Sender());

        void IActor.FrontOBJCollisionProcess(float y)
        {
        }

        private static string Sender()
        {
            foreach (var frame in new StackTrace().GetFrames())
            {
                var method = frame.GetMethod();
                if (method?.DeclaringType is { Namespace: "Tarvik" } type && type != typeof(Messages)) return $"{type.Name}.{method.Name}";
            }
            return "nobody";
        }
    }
}
