using System.Diagnostics;
using System.Numerics;
using System.Reflection;
using Tarvik.Engine;
using StateEnemy = Tarvik.EnemyGroundScript.StateEnemy;

namespace Tarvik.Driver;

/// <summary>In game two it also tells when the robot itself can't be seen.</summary>
internal sealed class Game2Fairness : Fairness
{
    /// <summary>Seconds for which the robot may be out of sight.</summary>
    private const float Blink = 0.4f;

    /// <summary>Steps for which a gun warns of a shot: a star grows at the muzzle, or it is raised.</summary>
    private const int Star = 42;

    /// <summary>So near somebody sees what could be taken, or what the way leads into.</summary>
    private const float Near = 1500;

    /// <summary>Steps after which it is looked again what there is; most things wait in pools.</summary>
    private const int Round = 30;

    private readonly Dictionary<SceneObject, Thing> known = [];
    private readonly List<Thing> things = [];
    private readonly Dictionary<SceneObject, (Component? Gun, int Step)> shots = [];

    /// <summary>Who was about to fire, and when last.</summary>
    private readonly Dictionary<Component, int> warned = [];
    private readonly List<MeshRenderer> shapes = [];
    private readonly List<LaserScript> beams = [];

    /// <summary>Since when a beam shines, and until when.</summary>
    private readonly Dictionary<LaserScript, (int Since, int Step)> fired = [];
    private LevelPathManager? course;
    private SceneObject? robot, shield;
    private int hiddenFor, hidden;

    /// <summary>Steps for which the display has warned of missiles; its sign is there half of the time.</summary>
    private int missileSign;

    /// <summary>Something that hurts, can be shot at or can be taken, and what is asked of it in every step.</summary>
    private sealed class Thing(SceneObject body)
    {
        public readonly SceneObject Body = body;
        public readonly EnemyScript? Flyer = body.GetComponent<EnemyScript>();
        public readonly EnemyGroundScript? Walker = body.GetComponent<EnemyGroundScript>();
        public readonly GunTurret? Turret = body.GetComponent<GunTurret>();
        public readonly Boss? Boss = body.GetComponent<Boss>();
        public readonly bool IsBolt = body.GetComponent<BulletScript>() != null;
        public readonly bool IsMissile = body.GetComponent<MissileEnemyScript>() != null;
        public readonly MissileLauncherScript? Launcher = body.GetComponent<MissileLauncherScript>();
        public readonly bool IsBomb = body.GetComponent<FatMamaScript>() != null;
        public readonly bool IsScenery = body.GetComponent<RockActor>() != null || body.GetComponent<TreesScript>() != null
            || body.GetComponent<LevelOBJ>() != null || body.GetComponent<L3PlantScript>() != null;

        /// <summary>The step in which it came, or 0 while it isn't there.</summary>
        public int Since;

        /// <summary>Where it was in the last step.</summary>
        public Vector3 Place;
        public MeshRenderer? Largest;

        /// <summary>Of who is large or near: some of them may stand out of the picture.</summary>
        public MeshRenderer[] Parts = [];
        public float Size;
    }

    public override bool IsOver => GameController.ThePhaseGame == GameController.PHASE_GAME.PHASE_statrank;

    protected override string Where =>
        $"{GameController.Heros_Progression} thousandths, step {GameScript.index}, {GameController.TheHeroScript?.PlayerState}";

    public override void Tell()
    {
        base.Tell();
        Console.WriteLine($"robot out of sight for {hidden / 60f:F1} s");
    }

    protected override void Watch()
    {
        if (GameController.ThePhaseGame != GameController.PHASE_GAME.PHASE_game || GameController.TheHeros is not { IsAlive: true } hero)
        {
            StopIdling();
            return;
        }
        if (hero != robot || course != GameController.pathManager) Begin(hero);
        LookAtEnergy(GameController.Heros_Energy);
        // In a shot of something else time hardly passes.
        if (GameController.TheCameraScript.JumpInProgress) return;
        notice.Turn(GameController.TheCamera, hero.Position);
        bool isFilm = !VirtualControllerManager.PlayerHasControl || GameController.Heros_Energy < 1;
        LookForRobot(hero, isFilm || !GameController.Heros_Draw_Overlay || GameController.TheHeroScript!.OnTourelle);
        missileSign = GameController.WarningMissile > 0 ? missileSign + 1 : 0;
        bool isBusy = HasTarget();
        if (Now % Round == 0) LookRound();
        foreach (var thing in things)
        {
            var body = thing.Body;
            if (!body.IsActive)
            {
                thing.Since = 0;
                continue;
            }
            // A bolt that has struck may fly from another gun in the same step.
            if (thing.IsBolt && Vector3.Distance(body.Position, thing.Place) > 200) thing.Since = 0;
            thing.Place = body.Position;
            if (thing.Since == 0)
            {
                thing.Since = notice.Now;
                notice.Forget(body);
                thing.Largest = LargestOf(body);
                if (thing.Boss != null || thing.Walker != null) thing.Parts = [.. shapes];
                thing.Size = SizeOf(thing.Largest);
                if (thing.IsBolt || thing.IsMissile) shots[body] = (GunAt(body, thing.IsMissile), notice.Now);
            }
            else if (thing.IsBolt)
            {
                thing.Size = SizeOf(thing.Largest);
            }
            // A turret's foot may stand behind a dune that its gun looks over.
            var place = thing.Turret?.TheCannon.Position ?? body.Position;
            float size = thing.Size;
            if (thing.Parts.Length > 0) (place, size) = Whole(thing.Parts);
            // What a bomb tears up stands high over the hill that it fell behind.
            if (thing.IsBomb) (place.Y, size) = (place.Y + 60, 60);
            notice.Put(body, place, size);
            if (Warns(thing) is { } gun)
            {
                notice.Put(gun, place, size);
                warned[gun] = notice.Now;
            }
            if (!isBusy) isBusy = IsToDo(thing, place);
        }
        foreach (var beam in beams)
        {
            if (!beam.Object.IsActive || beam.Object.GetComponent<Light>() is not { Enabled: true }) continue;
            notice.Put(beam, SeenOf(beam), 20);
            if (!fired.TryGetValue(beam, out var last) || last.Step < notice.Now - 1) last = (notice.Now, notice.Now);
            fired[beam] = (last.Since, notice.Now);
        }
        CountIdle(isFilm, isBusy);
    }

    private void Begin(SceneObject hero)
    {
        if (robot != hero) hero.AddComponent(new Witness(this));
        robot = hero;
        course = GameController.pathManager;
        known.Clear();
        shots.Clear();
        warned.Clear();
        fired.Clear();
        notice.Forget();
        beams.Clear();
        foreach (var root in World.Roots)
        {
            if (root != hero) root.GetComponentsInChildren(beams);
        }
        LookRound();
    }

    private void LookRound()
    {
        things.Clear();
        foreach (var root in World.Roots)
        {
            if (root == robot) continue;
            if (root.GetComponent<ShieldEffectScript>() is { } guard)
            {
                // What stands before the robot takes the blows.
                if (guard.Owner != robot || root == shield) continue;
                shield = root;
                shield.AddComponent(new Witness(this));
                continue;
            }
            if (!known.TryGetValue(root, out var thing))
            {
                if (!Matters(root)) continue;
                known.Add(root, thing = new Thing(root));
            }
            things.Add(thing);
        }
    }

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
        if (hiddenFor > Blink * 60) Console.WriteLine($"{Now,6}  robot out of sight for {hiddenFor / 60f:F1} s, until {Where}");
        hiddenFor = 0;
    }

    // ---------- what there is to do ----------

    /// <summary>Something can be shot at.</summary>
    private static bool HasTarget()
    {
        foreach (var slot in GameController.MissileLockSystem!.ArrayLockInfo)
        {
            if (slot.target != null && slot.canbelocked && Sight.IsOnPicture(slot.Cible_Destination)) return true;
        }
        return false;
    }

    /// <summary>Something to take, to fly through or to get out of the way of.</summary>
    private static bool IsToDo(Thing thing, Vector3 place)
    {
        var way = GameController.TheHeros!.InverseTransformPoint(place);
        if (way.Length() > Near || !Sight.IsOnPicture(place)) return false;
        return !thing.IsScenery || new Vector2(way.X, way.Y).Length() < thing.Size + 50;
    }

    private static bool Matters(SceneObject thing)
    {
        foreach (var component in thing.Components)
        {
            if (component is IActor or Bullet or Warhead or LobbedBall or BonusScript or StargateScript
                && component is not HeroBulletScript and not MissileScript and not Witness and not ShieldEffectScript)
            {
                return true;
            }
        }
        return false;
    }

    // ---------- what warns ----------

    /// <summary>The gun of somebody who is about to fire, as the picture tells it.</summary>
    private static Component? Warns(Thing thing)
    {
        if (thing.Flyer is { } flyer) return flyer.cptshoot > 0 ? flyer : null;
        if (thing.Turret is { } turret) return turret;
        if (thing.Boss is { } boss) return boss;
        if (thing.Launcher is { } launcher) return launcher;
        return thing.Walker is { State: >= StateEnemy.ETAT_shoot and <= StateEnemy.ETAT_shoot_missile or StateEnemy.ETAT_kick or StateEnemy.ETAT_laser or StateEnemy.ETAT_coup_de_boule } walker ? walker : null;
    }

    /// <summary>The first place along a beam that is on the picture.</summary>
    private static Vector3 SeenOf(LaserScript beam)
    {
        var muzzle = beam.Object.Position;
        if (!beam.Busy()) return muzzle;
        var line = beam.Object.GetComponent<LineRenderer>()!;
        for (int i = 0; i < line.Count; i += 4)
        {
            var place = beam.Object.TransformPoint(line.Points[i]);
            if (Sight.IsOnPicture(place)) return place;
        }
        return muzzle;
    }

    /// <param name="isMissile">It rides on its launcher at first, which turns its tubes to the robot.</param>
    private Component? GunAt(SceneObject bolt, bool isMissile)
    {
        var muzzle = bolt.Position;
        // Turrets' and bosses' bolts are bigger.
        bool isBig = bolt.GetComponentInChildren<SphereCollider>()!.Radius > 10;
        Component? nearest = null;
        float least = 500;
        foreach (var (gun, step) in warned)
        {
            if (isMissile != (gun is MissileLauncherScript)) continue;
            if (!isMissile && isBig != (gun is GunTurret or Boss)) continue;
            // Two flyers may be side by side: it is the one whose nose it left.
            var from = gun is EnemyScript ? gun.Object.TransformPoint(new Vector3(0, 0, 20)) : gun.Object.Root.Position;
            float far = Vector3.Distance(from, muzzle);
            if (step < notice.Now - 3 || far >= least) continue;
            least = far;
            nearest = gun;
        }
        return nearest;
    }

    private MeshRenderer? LargestOf(SceneObject thing)
    {
        shapes.Clear();
        thing.GetComponentsInChildren(shapes);
        return shapes.MaxBy(static shape => shape.WorldBounds.Extents.Length());
    }

    private static (Vector3 Place, float Size) Whole(MeshRenderer[] parts)
    {
        Vector3 min = new(float.MaxValue), max = -min;
        foreach (var part in parts)
        {
            if (!part.Enabled) continue;
            min = Vector3.Min(min, part.WorldBounds.Min);
            max = Vector3.Max(max, part.WorldBounds.Max);
        }
        var extents = (max - min) / 2;
        return (min + extents, MathF.Max(extents.X, MathF.Max(extents.Y, extents.Z)));
    }

    private static float SizeOf(MeshRenderer? shape)
    {
        if (shape == null) return 10;
        var extents = shape.WorldBounds.Extents;
        return MathF.Max(extents.X, MathF.Max(extents.Y, extents.Z));
    }

    // ---------- hits ----------

    private void Hit(ColInfo blow, string how)
    {
        if ((blow.force & 127) == 0) return;
        var (thing, part) = Culprit(blow.pos, how);
        float seen = 0, alive = 0;
        string by = "";
        if (thing != null)
        {
            alive = known.TryGetValue(thing, out var culprit) && culprit.Since > 0 ? (notice.Now - culprit.Since) / 60f : 0;
            // A blow warns by its beginning and by a star, a beam by its glow.
            seen = Seconds(part is LaserScript or EnemyGroundScript ? part : thing, thing, isStar: part is EnemyGroundScript);
            if (culprit is { IsMissile: true }) seen += MathF.Min(notice.Reasons.Values.Sum(), missileSign) / 60f / 2;
            var shot = shots.GetValueOrDefault(thing);
            if (part is LaserScript beam)
            {
                Component? owner = thing.GetComponent<EnemyScript>();
                shot = (owner ?? thing.GetComponent<EnemyGroundScript>() ?? (Component?)thing.GetComponent<Boss>(), fired.GetValueOrDefault(beam).Since);
            }
            if (shot.Gun != null)
            {
                float star = Seconds(shot.Gun, shot.Gun.Object.Root, notice.Now - shot.Step, Star, isStar: true);
                seen += star;
                by = $" from {shot.Gun.Object.Root.Name} with {star:F2} s of warning";
            }
        }
        Hit(
            $"{how} of {thing?.Name} {part?.GetType().Name}{by}, force {blow.force}", seen, alive, thing?.Position ?? blow.pos,
            GameController.TheCamera, $"energy {GameController.Heros_Energy} + {GameController.Heros_Shield}");
    }

    private float Seconds(object what, SceneObject body, int ago = 0, int steps = Notice.Span, bool isStar = false)
    {
        Func<Vector3, float>? heights = null;
        if (GameController.TheTerrainScript is { Visible: true } land) heights = place => land.GetBaseY(place);
        return notice.Seconds(what, body, robot!, heights, ago, steps, isStar);
    }

    /// <summary>Whose blow it was, and which part of it struck.</summary>
    private static (SceneObject? Thing, Component? Part) Culprit(Vector3 place, string how)
    {
        if (how.StartsWith(nameof(VirtualCollisionScript)))
        {
            foreach (var root in World.Roots)
            {
                if (root.IsActive && Holder(root, place) is { } holder) return (holder.Object.Root, holder);
            }
        }
        SceneObject? nearest = null;
        string kind = how.Split('.')[0];
        foreach (var root in World.Roots)
        {
            if (!root.IsActive || !IsOf(root, kind) || root.GetComponent<HeroBulletScript>() != null) continue;
            if (nearest == null || Vector3.Distance(root.Position, place) < Vector3.Distance(nearest.Position, place)) nearest = root;
        }
        return (nearest, null);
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
        if (value is Array { Rank: 1 } many && many.GetType().GetElementType() is { IsPrimitive: false, IsValueType: false })
            return many.Cast<object?>().Any(one => Is(one, place));
        // Weapons hold theirs in a small thing of their own.
        return value?.GetType() is { Namespace: "Tarvik", IsValueType: false } type && type.GetProperty("Script") is { } held
            && Is(held.GetValue(value), place);
    }

    private sealed class Witness(Game2Fairness fairness) : Component, IActor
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
