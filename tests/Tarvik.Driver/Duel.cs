using System.Numerics;
using Tarvik.Engine;
using PHASE_GAME = Tarvik.GameController.PHASE_GAME;

namespace Tarvik.Driver;

internal static class Duel
{
    private sealed record Stand(short Id, Vector3 Home, float Away, float Above);

    private static readonly Dictionary<int, Stand> Stands = new()
    {
        [10] = new(GameScript.ID_boss1, new(53968, 533.62f, 57856), 1098, 100),
        [20] = new(GameScript.ID_boss2, new(34806, 24, 25621), 549, 150),
        [30] = new(GameScript.ID_boss3, new(-485, 142, 55026), 457, 150),
        [40] = new(GameScript.ID_boss4, new(-21353, -22, 32449), 640, 250),
        [50] = new(GameScript.ID_boss5, new(10961, 160, 70758), 549, 350),
    };

    private sealed class Hand(Func<int, GameAction?> press) : IDeviceFeed
    {
        private int step;
        public void Sample(Devices.DeviceState state)
        {
            if (press(step++) is { } key) state.Hold(key);
        }
    }

    /// <summary>Evades every attack at the same time and in the same way.</summary>
    private sealed class Evader(Boss boss, char way, int at, int lasts) : IDeviceFeed
    {
        private Boss.StateBoss last;
        private int since = 9999, side = 1;
        public void Sample(Devices.DeviceState state)
        {
            if (boss.Etat != last)
            {
                last = boss.Etat;
                if (last is >= Boss.StateBoss.ETAT_shoot1 and <= Boss.StateBoss.ETAT_shoot3) since = 0;
            }
            since++;
            var hands = new Hands();
            hands.Rest();
            if (way is 'S' or 'Z' or 'Y')
            {
                // Always on the side with room: the other way in every other attack.
                if (since == 1) side = -side;
                if (since < 170 && since >= at)
                {
                    if (way != 'Z') hands.Move(GameAxis.LstickHorizontal, side);
                    if (way != 'S' && (since - at) % 40 < 4) hands.Hold(side < 0 ? GameAction.ButtonL : GameAction.ButtonR);
                }
            }
            else if (since >= at && since < at + lasts)
            {
                switch (way)
                {
                    case 'L': if (since < at + 4) hands.Hold(GameAction.ButtonL); break;
                    case 'R': if (since < at + 4) hands.Hold(GameAction.ButtonR); break;
                    case 'l': hands.Move(GameAxis.LstickHorizontal, -1); break;
                    case 'r': hands.Move(GameAxis.LstickHorizontal, 1); break;
                    case 'u': hands.Move(GameAxis.LstickVertical, 1); break;
                    case 'd': hands.Move(GameAxis.LstickVertical, -1); break;
                }
            }
            // Back to where it was, so that walls don't hold it.
            else if (since >= at + lasts && since < at + 2 * lasts)
            {
                switch (way)
                {
                    case 'u': hands.Move(GameAxis.LstickVertical, -1); break;
                    case 'd': hands.Move(GameAxis.LstickVertical, 1); break;
                }
            }
            hands.Do(state);
        }
    }

    // duel LEVEL MODE FIGHTS [ENERGY] [LOCK] [TheLife]
    public static int Start(string[] a)
    {
        int level = int.Parse(a[0]), fights = int.Parse(a[2]), arrive = a.Length > 3 ? int.Parse(a[3]) : 80, locks = a.Length > 4 ? int.Parse(a[4]) : -1;
        int life = a.Length > 5 ? int.Parse(a[5]) : 0;
        string mode = a[1];
        var stand = Stands[level];
        var lines = new List<string>();
        int won = 0; double time = 0, cost = 0; var perAttack = new SortedDictionary<string, (int Times, int Hits, int Cost)>();
        var times = new List<double>(); var costs = new List<int>();
        for (uint seed = 1; seed <= fights; seed++)
        {
            var stage = new Stage(Options.Read(["tarvik2", "--level", $"{level}", "--person", "--seed", $"{seed}"]));
            while (!(GameController.ThePhaseGame == PHASE_GAME.PHASE_game && GameController.TypePhaseGame == 2)) stage.Step();
            for (int i = 0; i < 5; i++) stage.Step();
            var person = Devices.Feed;
            GameScript.index = 1000;
            var robot = GameController.TheHeroScript!;
            for (int i = 0; i < 2000; i++) GameController.pathManager!.UpdatePathData(ref robot.pathData, stand.Home);
            GameController.BossSpr = -1;
            GameController.KillBonus = false;
            (GameController.Heros_Energy, GameController.Heros_Shield, GameController.Heros_TimeLeft) = (160, 0, 600_000);
            robot.choisi_etat_flying();
            if (life > 0)
            {
                foreach (var e in GameController.PoolEnemy) if (e?.GetComponent<Boss>() is { } b) b.TheLife = life;
            }
            GameController.Heros_Skin_Weapon = int.Parse(Environment.GetEnvironmentVariable("SKIN") ?? "0");
            GameScript.CreateBoss(stand.Id, stand.Home);
            var boss = Array.Find(GameController.PoolEnemy, e => e is { IsActive: true } && e.GetComponent<Boss>() != null)!.GetComponent<Boss>()!;
            robot.Object.Position = stand.Home + boss.Object.Forward * stand.Away + new Vector3(0, int.Parse(Environment.GetEnvironmentVariable("ABOVE") ?? "0") + stand.Above, 0);
            Devices.Feed = null;
            while (boss.Etat != Boss.StateBoss.ETAT_presentation_weak_point) { World.Step(); GameController.Heros_Energy = 160; }
            GameController.Heros_CanShoot = GameController.Heros_Draw_Overlay = GameController.Heros_Time_Is_On = true;
            GameController.BossSpr = 162;
            robot.AutoPilotZ = 0;
            boss.choisi_etat_static();
            World.Step();
            GameController.Heros_Energy = mode == "person" ? arrive : 160;
            GameController.Heros_Lock = mode == "rifle" ? 0 : locks >= 0 ? locks : GameController.Heros_Lock_nb;
            if (mode != "missiles") Array.Clear(GameController.Heros_Super_Weapon);
            Devices.Feed = mode switch
            {
                "missiles" => new Hand(static step => (step % 45) switch
                {
                    < 4 or (> 8 and < 12) or (> 16 and < 20) => GameAction.ButtonB,
                    > 30 and < 35 => GameAction.ButtonA,
                    _ => null,
                }),
                "single" => new Hand(static step => (step % 45) switch
                {
                    < 4 => GameAction.ButtonB,
                    > 30 and < 35 => GameAction.ButtonA,
                    _ => null,
                }),
                _ when mode.StartsWith("evade") => new Evader(boss, mode[5], int.Parse(mode[6..]), 60),
                _ when mode.StartsWith("perfect") => new Hand(static _ => null),
                "idle" => new Hand(static _ => null),
                _ => person,
            };
            int energy = GameController.Heros_Energy, shield = 0, lost = 0, steps = 0;
            var last = boss.Etat;
            bool counted = false;
            string attack = "none";
            int limit = mode == "idle" || mode.StartsWith("evade") ? 60 * 90 : 60 * 400;
            while (boss.Etat != Boss.StateBoss.ETAT_mort && GameController.Heros_Energy > 0 && steps < limit)
            {
                World.Step();
                steps++;
                if (mode.StartsWith("perfect") && steps % int.Parse(mode[7..]) == 0)
                {
                    var part = boss.Object.Find(level switch { 10 => "oeil", 20 => "Head", 30 => "tete", 40 => "Bip01 HeadNub", _ => "Bip01 Head" })!;
                    Messages.ApplyDamage(part, new ColInfo(5, part.Position, part));
                }
                GameController.Heros_TimeLeft = 600_000;
                if (boss.Etat != last)
                {
                    last = boss.Etat;
                    if (last is >= Boss.StateBoss.ETAT_shoot1 and <= Boss.StateBoss.ETAT_shoot3)
                    {
                        var (x, h, c) = perAttack.GetValueOrDefault($"{last}");
                        perAttack[$"{last}"] = (x + 1, h, c);
                        counted = false;
                        attack = $"{last}";
                    }
                }
                int drop = energy - GameController.Heros_Energy + Math.Max(0, shield - GameController.Heros_Shield);
                if (drop > 0)
                {
                    lost += drop;
                    string by = attack;
                    var (x, h, c) = perAttack.GetValueOrDefault(by);
                    perAttack[by] = (x, h + (counted ? 0 : 1), c + drop);
                    counted = true;
                }
                if (mode != "person") { GameController.Heros_Energy = 160; if (mode == "rifle") GameController.Heros_Lock = 0; if (mode == "missiles") GameController.Heros_Shield = 0; }
                (energy, shield) = (GameController.Heros_Energy, GameController.Heros_Shield);
            }
            bool wins = boss.Etat == Boss.StateBoss.ETAT_mort;
            if (wins) won++;
            time += steps / 60.0;
            cost += lost;
            times.Add(steps / 60.0); costs.Add(lost);
            lines.Add($"{(wins ? "won" : "LOST")} {steps / 60.0:F0}s -{lost} left {GameController.BossEnergieCurrent}");
            Devices.Feed = null;
            World.Clear(survivorsToo: true);
        }
        times.Sort(); costs.Sort();
        Console.WriteLine($"{level} {mode} e{arrive} life {life}: won {won}/{fights}, mean {time / fights:F0} s (from {times[0]:F0} to {times[^1]:F0}), cost {cost / fights:F0} (from {costs[0]} to {costs[^1]}); "
            + string.Join(", ", perAttack.Select(p => $"{p.Key.Replace("ETAT_", "")} {p.Value.Times}x hit {p.Value.Hits} -{p.Value.Cost}")));
        if (Environment.GetEnvironmentVariable("V") != null) Console.WriteLine("   " + string.Join("; ", lines));
        return 0;
    }
}
