using System.Numerics;
using Tarvik.Engine;
using static Tarvik.Boss.StateBoss;
using static Tarvik.Driver.Sparring;
using PHASE_GAME = Tarvik.GameController.PHASE_GAME;

namespace Tarvik.Driver;

/// <summary>The command "duel": game two's bosses by themselves, without the way to them.</summary>
internal static class Duel
{
    /// <summary>Steps: longer than any fight may last.</summary>
    private const int Longest = 60 * 400;

    private static readonly List<SphereCollider> weakPoints = [];

    /// <param name="args">
    /// The level; then how to fight and how often, "dodge" and how often, or "strip", an attack, a way to fly and a file.
    /// </param>
    public static int Start(string[] args)
    {
        int level = int.Parse(args[0]);
        if (args[1] == "dodge") Dodge(level, int.Parse(args[2]));
        else if (args[1] == "reach") Reach(level, args[2][0]);
        else if (args[1] == "strip") Strip(level, int.Parse(args[2]) - 1, args[3][0], args[4]);
        else Fight(level, args[1], int.Parse(args[2]), args.Length > 3 ? int.Parse(args[3]) : 80);
        return 0;
    }

    /// <summary>Brings robot and boss into their arena; the presentation is left out.</summary>
    private static void Meet(int level, uint seed)
    {
        var stage = new Stage(Options.Read([Tarvik2Scene.Name, "--level", $"{level}", "--seed", $"{seed}"]));
        while (GameController.ThePhaseGame != PHASE_GAME.PHASE_game || GameController.TypePhaseGame != 2) stage.Step();
        for (int i = 0; i < 5; i++) stage.Step();
        Enter(level);
    }

    // ---------- whole fights ----------

    private static void Fight(int level, string how, int fights, int energy)
    {
        var seen = new int[Attacks];
        var struck = new int[Attacks];
        var times = new List<float>();
        var costs = new List<int>();
        int won = 0, sawAll = 0;
        for (uint seed = 1; seed <= fights; seed++)
        {
            Meet(level, seed);
            weakPoints.Clear();
            Opponent.Object.GetComponentsInChildren(weakPoints);
            // Only who is to win or lose gets worn out.
            bool isWorn = how == "person";
            Devices.Feed = how switch { "person" or "rifle" => new Fencer(Arenas[level].Moves, seed), "circle" => new Circler(), "missiles" => new Hand(Salvo), _ => null };
            (GameController.Heros_Energy, GameController.Heros_Shield, GameController.Heros_Lock) = (isWorn ? energy : Full, 0, GameController.Heros_Lock_nb);
            if (how != "missiles") Array.Clear(GameController.Heros_Super_Weapon);
            var saw = new HashSet<int>();
            int steps = 0, lost = 0, last = -1, by = -1;
            for (; steps < Longest && Opponent.Etat != ETAT_mort && GameController.Heros_Energy > 0; steps++)
            {
                int had = GameController.Heros_Energy + GameController.Heros_Shield;
                if (how is "rifle" or "circle") GameController.Heros_Lock = 0;
                int drop;
                if (isWorn)
                {
                    World.Step();
                    drop = Math.Max(0, had - GameController.Heros_Energy - GameController.Heros_Shield);
                }
                else
                {
                    drop = Step();
                }
                if (Attack >= 0 && Attack != last)
                {
                    by = Attack;
                    seen[by]++;
                    saw.Add(by);
                }
                last = Attack;
                lost += drop;
                if (drop > 0 && by >= 0) struck[by]++;
            }
            if (Opponent.Etat == ETAT_mort) won++;
            if (saw.Count == Attacks) sawAll++;
            times.Add(steps / 60f);
            costs.Add(lost);
            Leave();
        }
        Console.WriteLine($"{level} {how}: won {won} of {fights} in {times.Average():F0} s ({times.Min():F0} to {times.Max():F0}), lost {costs.Average():F0} energy ({costs.Min()} to {costs.Max()}), "
            + $"saw all attacks in {sawAll}; attacks {string.Join(" ", seen)}, hits {string.Join(" ", struck)}");
    }

    private static void Leave()
    {
        Devices.Feed = null;
        World.Clear(survivorsToo: true);
    }

    /// <summary>Three locks and a shot, again and again.</summary>
    private static GameAction? Salvo(int step) => (step % 45) switch
    {
        < 4 or (> 8 and < 12) or (> 16 and < 20) => GameAction.ButtonB,
        > 30 and < 35 => GameAction.ButtonA,
        _ => null,
    };

    private sealed class Hand(Func<int, GameAction?> press) : IDeviceFeed
    {
        private int step;

        public void Sample(Devices.DeviceState state)
        {
            if (press(step++) is { } key) state.Hold(key);
        }
    }

    /// <summary>How the stick is held to bring the weak point that is nearest to the line of fire right into it.</summary>
    /// <param name="ahead">Where the rifle shoots: straight ahead, or aside for as long as the robot banks.</param>
    private static Vector2 ToAim(Quaternion ahead)
    {
        var nearest = new Vector2(float.MaxValue);
        foreach (var weak in weakPoints)
        {
            var way = Vector3.Transform(weak.WorldCenter - Robot.Object.Position, Quaternion.Inverse(ahead));
            var off = new Vector2(way.X, way.Y);
            if (off.LengthSquared() < nearest.LengthSquared()) nearest = off;
        }
        return new(Push(nearest.X), Push(nearest.Y));
    }

    /// <summary>Nobody corrects what is as good as right.</summary>
    private static float Push(float off) => MathF.Abs(off) < 20 ? 0 : Math.Clamp(off / 60, -1, 1);

    /// <summary>Flies round the boss without a rest, and fires.</summary>
    private sealed class Circler : IDeviceFeed
    {
        private int step;

        public void Sample(Devices.DeviceState state)
        {
            step++;
            state.Move(GameAxis.LstickHorizontal, step / 900 % 2 == 0 ? 1 : -1);
            state.Move(GameAxis.LstickVertical, ToAim(Robot.Object.Rotation).Y);
            if (step % 12 < 6) state.Hold(GameAction.ButtonA);
        }
    }

    /// <summary>
    /// A person: fires at what is level with the robot, sends a missile now and then, and has learned how to get out of the
    /// attacks, but thinks of it only two times out of three.
    /// </summary>
    private sealed class Fencer(string moves, uint seed) : IDeviceFeed
    {
        private readonly SeededRandom whim = new(seed);
        private Dodger? dodger;
        private int step, last = -1;

        public void Sample(Devices.DeviceState state)
        {
            step++;
            if (Attack != last && Attack >= 0) dodger = whim.Next() < 0.67f ? new Dodger(moves[Attack]) : null;
            last = Attack;
            // Heavy missiles fly on after their attack.
            if (Boss1Script.BossMissileFlag == 0 && (last < 0 || dodger is { IsOver: true })) dodger = null;
            if (dodger != null)
            {
                dodger.Sample(state);
                // A shot would break off a roll.
                if (dodger.Rolls) return;
            }
            else
            {
                var aim = ToAim(Robot.CurrentOrientation);
                state.Move(GameAxis.LstickHorizontal, aim.X);
                state.Move(GameAxis.LstickVertical, aim.Y);
            }
            if (step % 12 < 6) state.Hold(GameAction.ButtonA);
            if (step % 100 < 4) state.Hold(GameAction.ButtonB);
        }
    }

    // ---------- single attacks ----------

    /// <summary>How near the spheres of each blow come to a robot that stays, at three heights, and on which side they pass.</summary>
    private static void Reach(int level, char way)
    {
        Meet(level, 1);
        var arena = Arenas[level];
        Robot.Object.GetComponent<SphereCollider>()!.Enabled = false;
        for (int attack = 0; attack < Attacks; attack++)
        {
            foreach (float higher in new[] { -100f, 0, 100 })
            {
                var near = new SortedDictionary<int, (float Gap, Vector3 Way)>();
                TakePlace(arena, higher);
                Undergo(arena, attack, way, higher, step =>
                {
                    foreach (var sphere in GameController.PoolVirtualCollision)
                    {
                        if (sphere is not { IsActive: true } || sphere.GetComponentInChildren<SphereCollider>() is not { Enabled: true } ball) continue;
                        var apart = ball.WorldCenter - Robot.Object.Position;
                        float gap = apart.Length() - ball.WorldRadius - 12;
                        // In tenths of game seconds.
                        int when = (int)(step * 1.15f / 6);
                        if (!near.TryGetValue(when, out var before) || gap < before.Gap)
                            near[when] = (gap, Vector3.Transform(apart, Quaternion.Inverse(Robot.CurrentOrientation)));
                    }
                });
                Console.WriteLine($"{level} attack {attack + 1}, {higher,4:F0} higher: " + string.Join("  ", near.Where(n => n.Value.Gap < 100).Select(n => $"{n.Key / 10f:F1}s {n.Value.Gap:F0} ({n.Value.Way.X:F0} {n.Value.Way.Y:F0} {n.Value.Way.Z:F0})")));
            }
        }
        Leave();
    }

    private static void Dodge(int level, int tries)
    {
        for (int attack = 0; attack < Attacks; attack++)
        {
            // Fresh: it is hit each time.
            Meet(level, 1);
            var told = new List<string>();
            foreach (char way in ".lrLRudcCwW")
            {
                told.Add($"{way} {CountHits(level, attack, way, tries)}");
            }
            Console.WriteLine($"{level} attack {attack + 1}, hits of {tries}: {string.Join("  ", told)}");
            Leave();
        }
    }

    /// <summary>Pictures of one attack as the player sees it, a tenth of a second apart.</summary>
    private static void Strip(int level, int attack, char way, string file)
    {
        Meet(level, 1);
        var pictures = new List<TextureData>();
        Undergo(Arenas[level], attack, way, 0, step =>
        {
            if (step % 9 == 1 && pictures.Count < 24) pictures.Add(PictureMaker.Capture(480, 300, true));
        });
        PictureMaker.Save(ContactSheet.Of(pictures), file);
        Leave();
    }
}
