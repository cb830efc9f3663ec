using System.Numerics;
using Tarvik.Engine;
using PHASE_GAME = Tarvik.GameController.PHASE_GAME;

namespace Tarvik.Driver;

/// <summary>
/// Plays game two with a pad's buttons and stick. In the air it follows the middle of the path, or puts itself behind
/// whatever it can shoot; on foot it turns to the nearest enemy and fights, or goes on along the path; riding, it steers.
/// </summary>
public sealed class Game2Pilot : Pilot
{
    private const int LastStep = 99;

    // Kinds of targets: what bursts but never bites, and what the turret is there to shoot.
    private const int Barrel = 0;
    private const int HeavyMissile = 100;

    /// <summary>Of the robot across its way, with the stick pushed all the way.</summary>
    private const float SteerSpeed = 140;

    /// <summary>The same in a roll.</summary>
    private const float RollSpeed = 230;

    /// <summary>The same on the skate, and how much of the path's width it has.</summary>
    private const float SlideSpeed = 120;
    private const float TubeShare = 0.3f;

    /// <summary>Of the buggy across its way, soon after the stick was pushed.</summary>
    private const float DriftSpeed = 90;

    private static readonly Vector2[] Sticks = [new(1, 0), new(-1, 0), new(0, 1), new(0, -1), new(0.7f, 0.7f), new(-0.7f, 0.7f), new(0.7f, -0.7f), new(-0.7f, -0.7f), new(0, 0)];

    private readonly Threats threats = new();

    /// <summary>How often it was lost.</summary>
    public int Continues { get; private set; }

    /// <summary>Where it was lost last, in thousandths of the path.</summary>
    private int lostAt = -Near;

    /// <summary>Thousandths: so far around that place it knows what comes.</summary>
    private const int Near = 50;

    /// <summary>Steps that the menu of big weapons is open.</summary>
    private int choosing;

    /// <summary>The level was left to be entered again at a checkpoint.</summary>
    private bool isOnItsWay;

    private static bool IsPlaying => GameController.ThePhaseGame == PHASE_GAME.PHASE_game && GameController.TypePhaseGame == 2;

    protected override bool KnowsThePlace => Math.Abs(GameController.Heros_Progression - lostAt) < Near;

    public override bool SeesFilm => GameController.TheCameraScript.JumpInProgress || !GameController.Heros_Draw_Overlay;

    public override int NearBoss => GameController.J_Level < 10 ? 0 : 95;

    public override void GoTo(string? phase, int? level)
    {
        if (level is { } wanted)
        {
            var levels = GameController.TableProgression[..^1];
            if (!levels.Contains((short)wanted))
                throw new ArgumentException($"Game two has no level {wanted}, only {string.Join(", ", levels.Order())}.");
            GameController.J_Level = wanted;
        }
        GameController.overridePhase = Enum.Parse<PHASE_GAME>(phase ?? nameof(PHASE_GAME.PHASE_game));
    }

    /// <summary>Goes on at the last checkpoint before that place, as a saved game would.</summary>
    public override bool SkipTo(int percent)
    {
        if (!IsPlaying) return false;
        if (isOnItsWay) return !GameController.WantExit;
        if (GameScript.index < 2) return false;
        for (int p = percent * 10; p > 0; p--)
        {
            for (int at = 0; at <= LastStep; at++)
            {
                if (!GameScript.IsCheckpoint(GameController.J_Level, at, p)) continue;
                // Whoever plays that far leaves an empty sky behind.
                GameController.Maximum_Nb_Enemy = 0;
                GameScript.AutoSave(at, p);
                GameController.GameIsAContinueGame = true;
                GameController.overridePhase = PHASE_GAME.PHASE_game;
                GameController.WantExit = true;
                GameController.SpeedFade = 100;
                isOnItsWay = true;
                return false;
            }
        }
        throw new ArgumentException(
            $"There is no checkpoint before {percent} per cent of this level. Without --from it begins at its start.");
    }

    protected override void Play(Hands hands)
    {
        if (GameController.ThePhaseGame == PHASE_GAME.PHASE_name && GameController.Heros_Energy < 1) Continue();
        if (!IsPlaying || GameController.pathManager is null) return;
        var hero = GameController.TheHeroScript!;
        threats.Look(IsPerson);
        if (hero.PlayerState == HeroScript.StateRobot.ETAT_ROBOT_CHOOSE_WEAPON)
        {
            ChooseWeapon(hands);
            return;
        }
        choosing = 0;
        bool onFoot = hero is { OnGround: true, OnBike: false, OnBuggy: false, OnSkate: false, OnTourelle: false };
        if (onFoot) Walk(hands, hero);
        else if (hero.OnBuggy) Drive(hands, hero);
        else if (hero.OnTourelle) Aim(hands, hero);
        else if (hero.OnSkate) Slide(hands, hero);
        else Fly(hands, hero);
        if (IsPeaceful && hero is { OnGround: false, ModeBoss: false }) return;
        // Pressed and let go again: a held button fires once.
        bool hasTarget = !hero.OnGround || NearestTarget(hero, 1000) != null;
        // On the bike the button slides: that is how it gets through whoever stands in the way.
        // Shooting stops it on foot: once a fight is over it runs on, out of reach of the guns that are left.
        int pause = onFoot && !IsFight ? 150 : 12;
        if (hero.OnBike ? IsInTheWay(hero) : hasTarget && step % pause < 6) hands.Hold(GameAction.ButtonA);
        // Missiles are for the fights on foot; in the air there is room to aim.
        int rhythm = onFoot ? 16 : GameController.Heros_Lock > 60 ? 50 : 200;
        if (hero is { OnBike: false, OnBuggy: false } && step % rhythm is > 7 and < 11) hands.Hold(GameAction.ButtonB);
        if (NeedsHelp(hero, onFoot)) hands.Hold(GameAction.ButtonX);
    }

    /// <summary>Lost: goes on at the last checkpoint, as the title offers it, or begins the level anew.</summary>
    private void Continue()
    {
        if (GameController.WantExit) return;
        Continues++;
        lostAt = GameController.Heros_Progression;
        int level = GameController.J_Level;
        GameController.Init_Debut_Game(true);
        GameController.J_Level = level;
        GameController.overridePhase = PHASE_GAME.PHASE_game;
        GameController.WantExit = true;
        GameController.SpeedFade = 100;
    }

    /// <summary>The big weapons are for crowds, and for when it gets tight; a person thinks of them in the air, too.</summary>
    private bool NeedsHelp(HeroScript hero, bool onFoot) =>
        (onFoot || (IsPerson && !hero.OnGround)) && GameController.Heros_Super_Weapon[0] > 0 && GameController.Heros_Shield + GameController.Heros_Energy < 110
            && CountTargets(hero, onFoot ? 300 : 1500) >= 2;

    /// <summary>Waits for the icons, goes to the first weapon and takes it.</summary>
    private void ChooseWeapon(Hands hands)
    {
        choosing++;
        if (choosing % 120 is > 60 and < 64) hands.Hold(GameAction.Right);
        if (choosing > 120 && choosing % 120 is > 90 and < 94) hands.Hold(GameAction.ButtonA);
    }

    /// <summary>Of all ways to push the stick it takes the one that leads where it wants to be and into the fewest shots.</summary>
    private void Fly(Hands hands, HeroScript hero)
    {
        ref var here = ref hero.pathData.pathPlane;
        var place = Vector3.Transform(hero.Object.Position - here.planeCenter, here.worldToLocalRotation);
        // Never quite at rest, and behind a target if there is one.
        var wanted = new Vector3(0.2f * here.radiusX * MathF.Sin(step * 0.02f), 0.2f * here.radiusY * MathF.Sin(step * 0.03f), 0);
        if ((NearestHelp(hero, 1500) ?? NearestTarget(hero, 1500)) is { } target)
            wanted = Vector3.Transform(target - here.planeCenter, here.worldToLocalRotation);
        if (Edge is { } edge) wanted = new Vector3(edge.X * here.radiusX, edge.Y * here.radiusY, 0);
        var way = wanted - place;
        var straight = new Vector2(Math.Clamp(way.X / 60, -1, 1), hero.OnBike ? 0 : Math.Clamp(way.Y / 60, -1, 1));
        var best = straight;
        float least = Edge != null ? 0 : threats.Danger(hero, straight * SteerSpeed);
        for (int i = 0; i < Sticks.Length && least > 0; i++)
        {
            // The bike stays on the ground.
            if (hero.OnBike && Sticks[i].Y != 0) continue;
            float cost = threats.Danger(hero, Sticks[i] * SteerSpeed) + 0.05f * Vector2.Distance(Sticks[i], straight);
            // Walls end the dodge.
            if (MathF.Abs(place.X + 60 * Sticks[i].X) > 0.85f * here.radiusX
                || MathF.Abs(place.Y + 60 * Sticks[i].Y) > 0.85f * here.radiusY)
            {
                cost += 0.3f;
            }
            if (cost >= least) continue;
            least = cost;
            best = Sticks[i];
        }
        hands.Move(GameAxis.LstickHorizontal, best.X);
        hands.Move(GameAxis.LstickVertical, best.Y);
        // Too close for the stick: a roll is faster.
        if (least < 0.6f || step % 8 >= 4) return;
        float left = threats.Danger(hero, new Vector2(-RollSpeed, 0)), right = threats.Danger(hero, new Vector2(RollSpeed, 0));
        if (MathF.Min(left, right) < 0.7f * least) hands.Hold(left < right ? GameAction.ButtonL : GameAction.ButtonR);
    }

    /// <summary>In the tube there is only left and right: to what lies ahead, and out of the way of what comes.</summary>
    private void Slide(Hands hands, HeroScript hero)
    {
        ref var here = ref hero.pathData.pathPlane;
        float place = Vector3.Transform(hero.Object.Position - here.planeCenter, here.worldToLocalRotation).X,
            width = TubeShare * here.radiusX;
        float wanted = (NearestHelp(hero, 1500) ?? NearestTarget(hero, 1500)) is { } target
            ? Vector3.Transform(target - here.planeCenter, here.worldToLocalRotation).X
            : 0;
        float straight = Math.Clamp((wanted - place) / 30, -1, 1), best = 0, least = float.MaxValue;
        for (float aside = -1; aside <= 1; aside += 0.5f)
        {
            // The wall ends the dodge.
            float cost = threats.Danger(hero, new Vector2(aside * SlideSpeed, 0)) + 0.05f * MathF.Abs(aside - straight);
            if (MathF.Abs(place + 20 * aside) > width) cost += 0.5f;
            if (cost >= least) continue;
            least = cost;
            best = aside;
        }
        hands.Move(GameAxis.LstickHorizontal, best);
    }

    /// <summary>On along the path, from side to side: nothing holds it for long.</summary>
    private Vector3 WayAhead(HeroScript hero)
    {
        ref readonly var here = ref hero.pathData.pathPlane;
        float pace = hero.OnBuggy ? 0.03f : 0.005f;
        return here.planeCenter
            + Vector3.Transform(new Vector3(0.4f * here.radiusX * MathF.Sin(step * pace), 0, 300), here.localToWorldRotation);
    }

    /// <summary>
    /// It accelerates by itself, and is steered along the path from side to side, so that shots miss; its cannon shoots straight
    /// ahead, so that it drives at whoever stands there. What comes at it is driven past.
    /// </summary>
    private void Drive(Hands hands, HeroScript hero)
    {
        float left = threats.Danger(hero, new Vector2(-DriftSpeed, 0)), right = threats.Danger(hero, new Vector2(DriftSpeed, 0));
        if (threats.Danger(hero, Vector2.Zero) > 0 && left != right)
        {
            hands.Move(GameAxis.LstickHorizontal, left < right ? -1 : 1);
            return;
        }
        var way = Seen(hero, WayAhead(hero));
        if (NearestTarget(hero, 1800) is { } target && Seen(hero, target) is var foe && MathF.Abs(foe.X) < 0.3f * foe.Z) way = foe;
        hands.Move(GameAxis.LstickHorizontal, Math.Clamp(2 * MathF.Atan2(way.X, way.Z), -1, 1));
    }

    private static Vector3 Seen(HeroScript hero, Vector3 place) =>
        Vector3.Transform(place - hero.Object.Position, Quaternion.Inverse(hero.CurrentOrientation));

    /// <summary>The turret turns to the side that the stick is held to, the faster the farther, and its barrel rises with it.</summary>
    private void Aim(Hands hands, HeroScript hero)
    {
        if ((NearestTarget(hero, 8000, HeavyMissile) ?? NearestTarget(hero, 8000)) is not { } target) return;
        var way = target - hero.Object.Position;
        var seen = Vector3.Transform(way, Quaternion.Inverse(hero.CurrentOrientation));
        float aside = MathF.Atan2(seen.X, seen.Z);
        hands.Move(GameAxis.LstickHorizontal, Math.Clamp(MathF.CopySign(MathF.Sqrt(3 * MathF.Abs(aside)), aside), -1, 1));
        var barrel = Vector3.Transform(Vector3.UnitZ, hero.CurrentOrientation);
        float wanted = Slope(way), rises = Slope(barrel);
        hands.Move(GameAxis.LstickVertical, Math.Clamp(0.5f * wanted + 2 * (wanted - rises), -1, 1));
    }

    private static float Slope(Vector3 way) => way.Y / MathF.Max(new Vector2(way.X, way.Z).Length(), 0.01f);

    private bool IsInTheWay(HeroScript hero)
    {
        if (NearestTarget(hero, 300) is not { } target) return false;
        var way = Vector3.Transform(target - hero.Object.Position, Quaternion.Inverse(hero.CurrentOrientation));
        return way.Z > 0 && MathF.Abs(way.X) < 60;
    }

    /// <summary>Energy, shields and missiles that lie ahead, for a robot that needs them.</summary>
    private Vector3? NearestHelp(HeroScript hero, float reach)
    {
        bool needsEnergy = GameController.Heros_Energy + GameController.Heros_Shield < GameController.Heros_Energy_nb
            + GameController.Heros_Shield_nb - 40;
        bool needsMissiles = GameController.Heros_Lock < 100;
        Vector3? nearest = null;
        // The ranges of the three kinds follow each other.
        for (int at = GameController.IndexBonusLIFE; at < GameController.IndexBonusPOWER; at++)
        {
            bool isMissiles = at >= GameController.IndexBonusLOCK && at < GameController.IndexBonusSHIELD;
            if (!(isMissiles ? needsMissiles : needsEnergy)) continue;
            if (GameController.DynamicObject[at] is not { IsActive: true } thing) continue;
            var way = Vector3.Transform(thing.Position - hero.Object.Position, Quaternion.Inverse(hero.CurrentOrientation));
            if (!hero.OnGround && way.Z < 100 || way.Length() >= reach) continue;
            reach = way.Length();
            nearest = thing.Position;
        }
        return nearest;
    }

    /// <summary>Somebody is there or still comes. Turrets alone hold nobody up: some stand where no shot reaches them.</summary>
    private static bool IsFight =>
        GameController.Global_Nb_Enenmy_Ground + GameController.Global_Nb_Enemy > 0 || GameScript.groundMAXtoCome > 0;

    private void Walk(Hands hands, HeroScript hero)
    {
        // A dash to the side lets a shot pass.
        float danger = threats.Danger(hero, Vector2.Zero);
        if (danger > 0.7f && step % 8 < 4)
        {
            float left = threats.Danger(hero, new Vector2(-SteerSpeed, 0)), right = threats.Danger(hero, new Vector2(SteerSpeed, 0));
            // Either way will do as often as not: then toward the middle of the path.
            ref readonly var here = ref hero.pathData.pathPlane;
            float aside = Vector3.Transform(hero.Object.Position - here.planeCenter, here.worldToLocalRotation).X / here.radiusX;
            if (MathF.Min(left, right) < danger)
                hands.Hold(left - 0.2f * aside < right + 0.2f * aside ? GameAction.ButtonL : GameAction.ButtonR);
        }
        var body = hero.Object;
        var wanted = WaitingMount() is { } mount
            ? mount - body.Position
            : step % 900 < 300 && NearestTarget(hero, 120) == null && NearestHelp(hero, 300) is { } help
            ? help - body.Position
            : IsFight && NearestTarget(hero, 600) is { } target
            ? target - body.Position
            : WayAhead(hero) - body.Position;
        var way = Vector3.Transform(wanted, Quaternion.Inverse(hero.CurrentOrientation));
        float turn = MathF.Atan2(way.X, way.Z);
        // It aims by itself at what is ahead, if it is let stand; now and then it goes nearer, should something cover the enemy.
        if (IsFight && step % 900 < 600 && WaitingMount() == null && NearestTarget(hero, 700) == body.Position + wanted
            && MathF.Abs(turn) < 0.8f)
        {
            return;
        }
        // Slow hands would turn too far, and back again for ever.
        float haste = IsPerson ? 0.7f : 2;
        if (MathF.Abs(turn) > 0.15f) hands.Move(GameAxis.LstickHorizontal, Math.Clamp(haste * turn, -1, 1));
        // Up to an enemy's feet, and on along the path.
        if (MathF.Abs(turn) < 1 && way.Length() is < 2 or > 40) hands.Move(GameAxis.LstickVertical, 1);
    }

    /// <summary>Whatever stands there to be ridden on.</summary>
    private static Vector3? WaitingMount() =>
        (World.FindComponent<ChopperScript>()?.Object ?? World.FindComponent<BuggyScript>()?.Object ?? World.FindComponent<SkateScript>()?.Object ?? FreshTurret())?.Position;

    /// <summary>The big turret, as long as nobody has fought from it and its platform can be walked on.</summary>
    private static SceneObject? FreshTurret() =>
        GameController.GroundZoneCheckPoint == -1 && World.FindComponent<BigTourelleScript>() is { TotalMissile: > 0 } turret
            && Vector3.Distance(turret.Object.Position, GameController.TheHeros!.Position) < 800 ? turret.Object : null;

    private static int CountTargets(HeroScript hero, float reach)
    {
        int count = 0;
        foreach (var info in GameController.MissileLockSystem!.ArrayLockInfo)
        {
            if (info.target is { IsActive: true } target && Vector3.Distance(target.Position, hero.Object.Position) < reach) count++;
        }
        return count;
    }

    private Vector3? NearestTarget(HeroScript hero, float reach, int? type = null)
    {
        Vector3? nearest = null;
        foreach (var info in GameController.MissileLockSystem!.ArrayLockInfo)
        {
            if (info.target is not { IsActive: true } target || (type == null ? info.WhatType == Barrel : info.WhatType != type)) continue;
            var way = target.Position - hero.Object.Position;
            // What the robot has passed in flight is gone.
            if (!hero.OnGround && Vector3.Transform(way, Quaternion.Inverse(hero.CurrentOrientation)).Z < 50) continue;
            if (way.Length() >= reach || (IsPerson && !hero.OnGround && !Sight.IsOnPicture(target.Position))) continue;
            reach = way.Length();
            nearest = target.Position;
        }
        return nearest is { } place && IsPerson && !hero.OnGround ? Sight.Guess(GameController.TheCamera, place, step) : nearest;
    }
}
