/*
 * Interprets a flying pattern, a list in which each command is followed by its numbers.
 * Select_Pattern starts one, Run_Pattern carries out commands until one needs time, and
 * calcul_nextdestination turns that command into NextDestination and sets
 * FlyingPatternCurrentCommandExecuted when the place is reached or time is up. The flag passes
 * control between them: a movement clears it, and Run_Pattern reads nothing while it is clear. An
 * escape steers through calcul_nextdestination_escape instead and ends by the same flag.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// Reads its way to fly, command by command, and turns it into a point to steer for.
public sealed partial class EnemyScript
{
    /// <summary>
    /// The most that an escape may take; arriving ends it sooner.
    /// </summary>
    private const float EscapeSeconds = 10;
    private const float AboveGround = 30;

    /// <summary>Where to leave the robot: to its right and behind, to its left, or straight up.</summary>
    private static readonly Vector3[] EscapeOffsets = [new(200, 0, -500), new(-200, 200, -500), new(0, 2000, 500)];

    public int[]? FlyingPattern;
    /// <summary>
    /// Stands on a command between calls, never on one of its numbers, so each case has to add the
    /// exact length of its command.
    /// </summary>
    public int FlyingPatternIndex;
    public int FlyingPatternCurrentCommand = OP_end;
    public Vector3 FlyingPatternCurrentParam;

    /// <summary>The movement has ended, and the next command may come; in an escape, the escape has.</summary>
    public bool FlyingPatternCurrentCommandExecuted;
    public float Delay;
    /// <summary>
    /// Seconds left for the movement; below 0 it counts as done, wherever the flyer has got to.
    /// </summary>
    public float NextDestinationTimeout;
    /// <summary>
    /// The goal of the movement, while NextDestination is the point to steer for now. They differ
    /// on a path, where a far goal is approached in short pieces.
    /// </summary>
    public Vector3 Destination;
    public Vector3 NextDestination;
    public MovementPathData pathDataDestination;
    public Vector4 pathDestinationRelativeXY;
    public Vector3 WorkV3;
    public Vector3 EscapeOffset;
    public float EscapeTimeout;
    public bool TargetIsHero;
    public float MaxSpeed;

    // What it has been told to fire.
    public bool ShootPlease;
    public bool LaserPlease;
    public bool MissilePlease;
    public bool BigMissilePlease;
    public bool BombPlease;

    public void Select_Pattern(int[] pat)
    {
        FlyingPattern = pat;
        FlyingPatternIndex = 0;
        // Set as if a movement had just ended, so that Run_Pattern reads the first command.
        FlyingPatternCurrentCommandExecuted = true;
        TargetIsHero = false;
    }

    /// <summary>Carries out commands until one of them moves, waits or ends.</summary>
    public void Run_Pattern(float tt)
    {
        // The call that brings the wait to 0 still returns, so the next command is read one call
        // later.
        if (Delay > 0)
        {
            Delay = MathF.Max(Delay - tt, 0);
            return;
        }
        if (!FlyingPatternCurrentCommandExecuted || FlyingPattern is not { } p) return;
        var hero = GameController.TheHeros!;
        // Commands that take no time run one after another in a single call. A loop made by
        // OP_jump therefore needs a movement or a wait in it, and a list has to close with OP_end
        // or OP_jump, or it would be read past its end.
        while (true)
        {
            int i = FlyingPatternIndex;
            FlyingPatternCurrentCommand = p[i];
            switch (p[i])
            {
                case OP_set_world:
                case OP_set_hero:
                    FlyingPatternCurrentParam = new Vector3(p[i + 1], p[i + 2], p[i + 3]);
                    Position = p[i] == OP_set_world ? FlyingPatternCurrentParam : hero.TransformPoint(FlyingPatternCurrentParam);
                    RotLookAt = RotMovement = Maths.LookRotation(hero.Position - Position);
                    Speed = Vector3.Zero;
                    FlyingPatternIndex += 4;
                    break;
                case OP_fly_straight:
                    Move(Object.InverseTransformPoint(new Vector3(0, 0, 100000)), p[i + 1], 2);
                    return;
                case OP_fly_path:
                    pathDataDestination.indexToLeftPathPlane = Hero.pathData.indexToLeftPathPlane;
                    // A distance below 0 is raised to 0, so the goal is not set behind the robot
                    // on the path.
                    Move(new Vector3(p[i + 2], p[i + 3], Math.Max(p[i + 1], 0)), p[i + 4], 5);
                    return;
                case OP_fly_rel:
                    Move(new Vector3(p[i + 1], p[i + 2], p[i + 3]), p[i + 4], 5);
                    return;
                case OP_fly_random_rel:
                    // The depth is added to the nearest distance: 300, 100, 0, 200, 5 picks a
                    // place 300 to 500 ahead, up to 100 to either side and level with the robot,
                    // with 5 seconds to get there.
                    float z = p[i + 1] + Dice.Range(0, p[i + 4]);
                    float x = Dice.Signed() * p[i + 2];
                    Move(new Vector3(x, Dice.Signed() * p[i + 3], z), p[i + 5], 6);
                    return;
                case OP_target_heros:
                case OP_target_default:
                    TargetIsHero = p[i] == OP_target_heros;
                    FlyingPatternIndex++;
                    break;
                case OP_shoot_on:
                    Arm();
                    FlyingPatternIndex++;
                    break;
                case OP_shoot_off:
                    Disarm();
                    FlyingPatternIndex++;
                    break;
                case OP_speed:
                    // Chance takes off up to a tenth: 400 gives 360 to 400, before the level's
                    // factor, which is 1 without a level.
                    MaxSpeed = p[i + 1] * (1 - Dice.Next() * 0.1f) * (Tarvik2Levels.Current?.FlyerSpeed ?? 1);
                    FlyingPatternIndex += 2;
                    break;
                case OP_escape:
                    // Clears the executed flag, yet the loop reads on; an OP_end right behind it
                    // stops the reading while the escape is flown.
                    start_escape();
                    FlyingPatternIndex++;
                    break;
                case OP_jump:
                    FlyingPatternIndex = p[i + 1];
                    break;
                case OP_fly_stationary:
                    // Keeps its present place in the robot's frame, so hovering means moving and
                    // turning along with the robot.
                    Move(hero.InverseTransformPoint(Object.Position), p[i + 1], 2);
                    return;
                case OP_wait:
                    // The index moves on before the return, or the same wait would come up again.
                    FlyingPatternIndex += 2;
                    Delay = p[i + 1] * 0.1f;
                    return;
                case OP_bomb:
                    BombPlease = true;
                    FlyingPatternIndex++;
                    break;
                default:
                    // OP_end lands here and leaves the index alone, so later calls stop at the
                    // same place.
                    return;
            }
        }
    }

    /// <summary>
    /// The length covers the command and its numbers, so the index already stands on the next
    /// command while this one is flown.
    /// </summary>
    private void Move(Vector3 param, float seconds, int length)
    {
        FlyingPatternCurrentParam = param;
        NextDestinationTimeout = seconds;
        FlyingPatternIndex += length;
        FlyingPatternCurrentCommandExecuted = false;
    }

    /// <summary>
    /// Raises one order to fire, by what the kind carries. With bolts, a flyer that has a beam
    /// picks either at even odds; one without it shoots.
    /// </summary>
    private void Arm()
    {
        if (kind.Arms == Flyer.Weapon.HeavyMissile) BigMissilePlease = true;
        else if (kind.Arms == Flyer.Weapon.Missiles) MissilePlease = true;
        else if (TheLaserScript == null || Dice.Next() > 0.5f) ShootPlease = true;
        else LaserPlease = true;
    }

    private void Disarm() => ShootPlease = LaserPlease = MissilePlease = BigMissilePlease = BombPlease = false;

    /// <summary>The point of the movement under way, and whether it has been reached.</summary>
    public void calcul_nextdestination(float tf)
    {
        NextDestinationTimeout -= tf;
        var hero = GameController.TheHeros!;
        bool isLate = NextDestinationTimeout < 0;
        switch (FlyingPatternCurrentCommand)
        {
            case OP_fly_straight:
                NextDestination = FlyingPatternCurrentParam;
                FlyingPatternCurrentCommandExecuted |= isLate;
                valid_yground(ref NextDestination);
                break;
            case OP_fly_rel:
            case OP_fly_random_rel:
                Destination = Level(hero.TransformDirection(FlyingPatternCurrentParam) + Hero.LaggyHeroPosition);
                valid_yground(ref Destination);
                NextDestination = Destination;
                // Measured to the place after the ground has lifted it, since one below ground
                // might not be reached. Eight steps' travel is near enough: with Speed.Z at 400
                // and steps of 0.02 seconds that is 64.
                FlyingPatternCurrentCommandExecuted |= isLate || Vector3.Distance(Position, Destination) <= Speed.Z * tf * 8;
                break;
            case OP_fly_stationary:
                // TransformPoint starts from the robot's real position; taking that out and adding
                // the lagging one gives the same base as for the relative flights above.
                NextDestination = Level(hero.TransformPoint(FlyingPatternCurrentParam) + Hero.LaggyHeroPosition - hero.Position);
                FlyingPatternCurrentCommandExecuted |= isLate;
                valid_yground(ref NextDestination);
                break;
            case OP_fly_path:
                FollowPath(tf, isLate);
                break;
        }
    }

    /// <summary>Chases a point on the path a little ahead of itself, at the place that its goal has in the path's cross-section.</summary>
    private void FollowPath(float tf, bool isLate)
    {
        pm.CalculatePathPlaneAtDistance(
            ref pathDataDestination, FlyingPatternCurrentParam.Z + Hero.pathData.pathPlane.distanceOnPath,
            pathDataDestination.indexToLeftPathPlane);
        ref readonly var goal = ref pathDataDestination.pathPlane;
        var at = Hero.LaggyHeropathRelativeXY;
        var aside = new Vector3(at.Z * goal.radiusX + FlyingPatternCurrentParam.X, at.W * goal.radiusY + FlyingPatternCurrentParam.Y, 0);
        Destination = Level(goal.planeCenter + Vector3.Transform(aside, goal.localToWorldRotation));
        // Has to come before WorkV3 is worked out, which reads the pathDestinationRelativeXY
        // passed here by reference.
        pm.CollidePathInfo(pathDataDestination, ref Destination, ref pathDestinationRelativeXY, 0.9f);
        // At most 100 along the path at a time: with the goal 500 farther on, it steers for the
        // path 100 ahead of itself and so keeps to the bends.
        float ahead = Math.Clamp(goal.distanceOnPath - pathData.pathPlane.distanceOnPath, -100, 100);
        if (isLate || MathF.Abs(ahead) <= Speed.Z * 3 * tf)
        {
            FlyingPatternCurrentCommandExecuted = true;
            return;
        }
        MovementPathData near = default;
        pm.CalculatePathPlaneAtDistance(ref near, pathData.pathPlane.distanceOnPath + ahead, pathData.indexToLeftPathPlane);
        ref readonly var section = ref near.pathPlane;
        WorkV3 = section.planeCenter + Vector3.Transform(
            new Vector3(pathDestinationRelativeXY.Z * section.radiusX, pathDestinationRelativeXY.W * section.radiusY, 0), section.localToWorldRotation);
        NextDestination = WorkV3;
        valid_yground(ref NextDestination);
    }

    public void start_escape()
    {
        Disarm();
        Etat = EtatNMI.ETAT_escape;
        TargetIsHero = TheType == GameScript.ID_helico;
        // A draw of 3 folds back to 0, so the way to the right and behind comes up more often than
        // straight up.
        int way = Dice.Range(0, 4) % 3;
        // Turns 2 into 0 and leaves 0 and 1 alone, so this type does not escape straight up.
        if (TheType == GameScript.ID_l3bomber) way &= 1;
        EscapeOffset = EscapeOffsets[way];
        EscapeTimeout = EscapeSeconds;
        // Keeps Run_Pattern from reading on until the escape is over.
        FlyingPatternCurrentCommandExecuted = false;
    }

    public void calcul_nextdestination_escape(float tf)
    {
        EscapeTimeout -= tf;
        var hero = GameController.TheHeros!;
        Destination = Level(hero.TransformDirection(EscapeOffset) + hero.Position);
        valid_yground(ref Destination);
        NextDestination = Destination;
        // Has to come closer than in a movement: two steps' travel, not eight.
        FlyingPatternCurrentCommandExecuted |= EscapeTimeout < 0 || Vector3.Distance(Position, Destination) <= Speed.Z * tf * 2;
    }

    /// <summary>In space all play in the robot's plane.</summary>
    private static Vector3 Level(Vector3 point) =>
        GameController.Heros_Mode_ShootThemUp ? point with { Y = GameController.TheHeros!.Position.Y } : point;

    public void valid_yground(ref Vector3 v)
    {
        // Only lifts: over ground at 50, a point at 60 goes to 80 and one at 200 stays. Without
        // terrain nothing changes.
        if (GameController.TheTerrainScript is { } ground) v.Y = MathF.Max(v.Y, ground.GetBaseYFlying(v) + AboveGround);
    }
}
