using System.Numerics;
using Tarvik.Driver;
using Tarvik.Engine;
using static Tarvik.Boss.StateBoss;

namespace Tarvik.Tests.Game2;

public class BossTests
{
    /// <summary>Stands where the robot would hover, and remembers what struck it.</summary>
    private sealed class Bystander : Component, IActor
    {
        public required Func<Boss.StateBoss> Attack;
        public readonly HashSet<Boss.StateBoss> StruckIn = [];

        public void ApplyDamage(ColInfo data) => StruckIn.Add(Attack());

        public void FrozeCollisionProcess() => StruckIn.Add(Attack());
    }

    /// <summary>Brings a boss into its level, and somebody before it.</summary>
    private static (Boss Boss, Bystander Robot) Meet(int level, short id, Vector3 home, float distance, float height)
    {
        SeededRandom.Shared = new SeededRandom(1);
        PlayScene.Start(level);
        PlayScene.Step(5);
        var hero = GameController.TheHeroScript!;
        hero.Enabled = false;
        GameScript.index = 1000;
        GameController.pathManager!.UpdatePathData(ref hero.pathData, home);
        for (int i = 0; i < 2000; i++) GameController.pathManager.UpdatePathData(ref hero.pathData, home);
        GameScript.CreateBoss(id, home);
        var body = GameController.GetEnemyFromPool(id) == null
            ? Array.Find(GameController.PoolEnemy, e => e?.GetComponent<Boss>() != null)!
            : throw new InvalidOperationException("The boss has not come.");
        var boss = body.GetComponent<Boss>()!;

        var stand = new SceneObject("Robot") { Layer = GameController.LAYER.HEROS, Position = home + body.Forward * distance + new Vector3(0, height, 0), Rotation = Maths.LookRotation(-body.Forward) };
        stand.AddComponent(new SphereCollider { Radius = 15 });
        var robot = stand.AddComponent(new Bystander { Attack = () => boss.Etat });
        GameController.TheHeros = stand;
        hero.Object.Position = home - new Vector3(0, 20000, 0);
        hero.CurrentOrientation = stand.Rotation;
        hero.PlayerState = HeroScript.StateRobot.ETAT_ROBOT_FLYING;
        hero.Touchable = true;
        return (boss, robot);
    }

    /// <summary>
    /// A boss that only hovers is none: it shows all its ways, each attack reaches who stands still, and it falls when it has
    /// been hit enough, but not before a robot without energy.
    /// </summary>
    [Theory]
    [InlineData(10, 17, 53968, 533.62f, 57856, 1098, 123)]
    [InlineData(20, 12, 34806, 24, 25621, 575, 150)]
    [InlineData(30, 26, -485, 142, 55026, 480, 150)]
    [InlineData(40, 20, -21353, -22, 32449, 645, 277)]
    [InlineData(50, 27, 10961, 160, 70758, 549, 350)]
    public void EveryBossFightsInAllItsWaysAndFalls(int level, short id, float x, float y, float z, float distance, float height)
    {
        var (boss, robot) = Meet(level, id, new Vector3(x, y, z), distance, height);
        var seen = new HashSet<Boss.StateBoss>();
        int whole = CountParts(boss);
        for (int i = 0; i < 12000; i++) Step(boss, seen);
        Assert.Superset(
            new HashSet<Boss.StateBoss> { ETAT_arrive, ETAT_presentation_weak_point, ETAT_static, ETAT_shoot1, ETAT_shoot2, ETAT_shoot3 },
            seen);
        // The missiles of the first one arrive after their attack.
        Assert.Superset(new HashSet<Boss.StateBoss> { ETAT_shoot1, level == 10 ? ETAT_static : ETAT_shoot2, ETAT_shoot3 }, robot.StruckIn);

        var weak = boss.Object.GetComponentInChildren<SphereCollider>()!.Object;
        PauseScript.StartPause();
        PlayScene.Step(2);
        var held = weak.Position;
        PlayScene.Step(60);
        Assert.Equal(held, weak.Position);
        PauseScript.ConfirmSelection();
        // Some of its ways are to stand still for a while.
        for (int i = 0; i < 1200 && weak.Position == held; i++) Step(boss, seen);
        Assert.NotEqual(held, weak.Position);

        GameController.Heros_Energy = 0;
        var underFire = new HashSet<Boss.StateBoss>();
        for (int i = 0; i < 20000 && GameController.BossEnergieCurrent > 1; i++) Strike(boss, underFire);
        for (int i = 0; i < 600; i++) Strike(boss, underFire);
        // Who never lets it rest is struck back at, with the first two.
        Assert.Superset(new HashSet<Boss.StateBoss> { ETAT_shoot1, ETAT_shoot2 }, underFire);
        seen.UnionWith(underFire);
        Assert.Equal(1, GameController.BossEnergieCurrent);
        int worn = CountParts(boss);
        GameController.Heros_Energy = 100;
        for (int i = 0; i < 6000 && GameController.BossSpr != -100; i++) Strike(boss, seen);
        Assert.Equal(-100, GameController.BossSpr);
        Assert.Superset(new HashSet<Boss.StateBoss> { ETAT_encaisse, ETAT_parade, ETAT_mort }, seen);
        // The second one laughs at whom it has struck.
        Assert.Equal(level == 20, seen.Contains(ETAT_rire));
        Assert.True(whole > worn && worn > CountParts(boss), "Nothing has come off.");
    }

    /// <summary>Without the chain of a fist that is out.</summary>
    private static int CountParts(Boss boss)
    {
        var parts = new List<MeshRenderer>();
        boss.Object.GetComponentsInChildren(parts);
        return parts.Count(part => part.Enabled && part.Object.Name != "Link");
    }

    /// <summary>
    /// Every attack is a fair duel: it strikes who stays, at whatever height he fights, and misses who has seen it begin and
    /// then, as late as a person does, flies the way that gets out of it.
    /// </summary>
    /// <param name="least">Hits of ten on who stays: the gate's balls fall where they like.</param>
    [Theory]
    [InlineData(10)]
    [InlineData(20)]
    [InlineData(30, 4)]
    [InlineData(40)]
    [InlineData(50)]
    public void WhoSeesAnAttackComingGetsAway(int level, int least = 8)
    {
        const int tries = 10;
        SeededRandom.Shared = new SeededRandom(1);
        PlayScene.Start(level);
        PlayScene.Step(5);
        Sparring.Enter(level);
        for (int attack = 0; attack < 3; attack++)
        {
            int stayed = Sparring.CountHits(level, attack, '.', tries), fled = Sparring.CountHits(level, attack, null, tries);
            Assert.True(
                stayed >= least && fled <= 2,
                $"Attack {attack + 1} struck {stayed} of {tries} times who stayed, and {fled} times who fled.");
        }
        Devices.Feed = null;
        TestStorage.Forget();
    }

    /// <summary>Shots don't fly through a boss, but they hurt it only where it glows.</summary>
    [Fact]
    public void ShotsBurstOnArmour()
    {
        PlayScene.Start(30);
        PlayScene.Step(5);
        var home = new Vector3(-485, 142, 55026);
        GameScript.index = 1000;
        GameScript.CreateBoss(26, home);
        var boss = Array.Find(GameController.PoolEnemy, e => e?.GetComponent<Boss>() != null)!;
        for (int i = 0; i < 700; i++) World.Step();
        var gate = boss.Find("FRIEZE")!.Position;
        int life = GameController.BossEnergieCurrent;
        var shot = GameController.GetGreenBulletFromPool()!;
        shot.SetActiveWithChildren(true);
        var from = gate - new Vector3(0, 25, 0) + boss.Forward * 600;
        shot.GetComponent<HeroBulletScript>()!.Init(from, Maths.LookRotation(-boss.Forward), 5, 3048, 0, 0.5f, 0);
        for (int i = 0; i < 2000 && shot.ActiveSelf; i++) World.Step();
        Assert.InRange(Vector3.Distance(from, shot.Position), 400, 600);
        Assert.Equal(life, GameController.BossEnergieCurrent);
    }

    /// <summary>The first weak point is hit every quarter of a second.</summary>
    private static void Strike(Boss boss, HashSet<Boss.StateBoss> seen)
    {
        if (GameController.VblCounter_Display % 15 == 0)
        {
            var weak = boss.Object.GetComponentInChildren<SphereCollider>()!.Object;
            Messages.ApplyDamage(weak, new ColInfo(10, weak.Position, weak));
        }
        Step(boss, seen);
    }

    private static void Step(Boss boss, HashSet<Boss.StateBoss>? seen)
    {
        GameController.TheHeroScript!.Action_Offensive = 1;
        // Missiles behind the camera have missed: it comes back to the bystander, wherever it followed the robot to.
        var stand = GameController.TheHeros!;
        GameController.TheCamera.SetPose(stand.Position - stand.Forward * 50, stand.Rotation);
        World.Step();
        seen?.Add(boss.Etat);
    }
}
