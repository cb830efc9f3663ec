/*
 * Checks the slot list that drives the moving things of game one: its order and capacity, the life
 * of what is inserted, and that clearing gives everything back. A test usually calls Fly for a
 * level with the robot in flight and an empty list, inserts something, advances it with Walk and
 * reads the records with All. Walk runs the list alone, so collisions are then written into the
 * records by hand; World.Step runs a whole frame where a real hit is wanted. The list and GV are
 * static, so Fly has to come before the insertions. Other test classes use the same three helpers.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Tests.Game1;

/// <summary>The list of moving things: its order, and what flies, drifts, falls and opens in it.</summary>
public class ObjectListTests
{
    /// <summary>
    /// The names in the order in which the callbacks of Put ran. It is static and has to be cleared
    /// before a run is compared.
    /// </summary>
    private static readonly List<string> Ran = [];

    /// <summary>A level in flight, its own minions away.</summary>
    internal static Vector3 Fly(int level = 0)
    {
        LevelScene.Start(level);
        Tvk1Heros.choisi_etat_robot_introduction_battle();
        // The introduction takes many steps to reach the flying state; the bound keeps a robot
        // that never gets there from hanging the run.
        for (int i = 0; i < 1200 && GV.The_Heros.playerState != GV.EtatRobot.ETAT_ROBOT_FLYING; i++) World.Step();
        GV.Current_Master_Track_RGB = GV.Master_Track_RGB = Color.White;
        // Done only after the steps above, since the running level may have inserted things of its
        // own. Clearing frees what they hold before the list is set up empty again.
        Tvk1Insert.clear_liste_structure();
        Tvk1Insert.init_liste_structure();
        GV.Sac_Sbire = 0;
        GV.Difficulty_Nb_Sbire = 1;
        return GV.The_Heros.ox.Position;
    }

    /// <summary>
    /// One fixed step of the list alone, without the rest of a frame.
    /// </summary>
    internal static void Walk() => Tvk1Insert.process_liste_structure(Clock.StepSeconds);

    /// <summary>
    /// Takes a slot and hangs logging callbacks on it. A full list answers with a negative index,
    /// so this may be called only while there is room.
    /// </summary>
    private static Tvk1Insert.MyObject Put(string name, Action? onRun = null)
    {
        var o = Tvk1Insert.List_Struct[Tvk1Insert.request_struct()];
        o.mystruct = name;
        o.ProcessPTR = slot =>
        {
            Ran.Add((string)slot.mystruct!);
            onRun?.Invoke();
            return 0;
        };
        o.FreePTR = slot =>
        {
            Ran.Add("free " + slot.mystruct);
            // The callback has to hand back its own slot; otherwise it would go on counting as
            // used after the object's end.
            Tvk1Insert.free_struct(slot.index);
            return 0;
        };
        return o;
    }

    /// <summary>Records of one kind in the list, the newest first.</summary>
    internal static List<T> All<T>()
    {
        // Follows the chain from its head until a negative index ends it. The records are gathered
        // in a list of their own, so callers may step the world while they go through them.
        var found = new List<T>();
        for (int s = Tvk1Insert.Debut_Struct_Utilise; s >= 0; s = Tvk1Insert.List_Struct[s].suivant)
        {
            if (Tvk1Insert.List_Struct[s].mystruct is T record) found.Add(record);
        }
        return found;
    }

    [Fact]
    public void TheNewestRunsFirstAndTheDyingRunNoMore()
    {
        Fly();
        Ran.Clear();
        Put("a");
        Tvk1Insert.MyObject? late = null;
        // Inserts "late" on the first run of b only. The newcomer goes to the head of the chain,
        // which this pass has already left behind, so it first runs in the next pass.
        var b = Put("b", () => late ??= Put("late"));
        Put("c");
        Walk();
        Assert.Equal(["c", "b", "a"], Ran);
        // A marked object is freed in its turn instead of being run, which is why "free b" stands
        // between c and a. That leaves late, c and a: three slots.
        b.destroy = true;
        Ran.Clear();
        Walk();
        Assert.Equal(["late", "c", "free b", "a"], Ran);
        Assert.Equal(3, Tvk1Insert.Nb_Struct_Used);
        // Takes slots until none is left, which shows the capacity of 256.
        while (Tvk1Insert.request_struct() >= 0)
        {
        }
        Assert.Equal(256, Tvk1Insert.Nb_Struct_Used);
        int bubbles = GV.Nb_Bubble;
        // With no slot free the insertion must come to nothing, and the bubble must not be counted
        // either.
        Tvk1Insert.insert_bubble(default, 0, 1, 0, 20, 1);
        Assert.Equal(bubbles, GV.Nb_Bubble);
    }

    [Fact]
    public void FallingThingsLandExactlyAndRisingOnesPass()
    {
        var g = new GV.GRAVITIQUE { Poids = 2 };
        var pos = new Vector3(0, 10, 0);
        Tvk1Insert.gere_gravite(g, ref pos, 0);
        // With a weight of 2 the fall gains 0.0625 per call: the first call moves by 0.0625, the
        // second by 0.125, together 0.1875.
        Assert.Equal(10 - 0.0625f, pos.Y);
        Tvk1Insert.gere_gravite(g, ref pos, 0);
        Assert.Equal(10 - 0.1875f, pos.Y);
        for (int i = 0; i < 100 && g.Flag_Sur_Sol == 0; i++) Tvk1Insert.gere_gravite(g, ref pos, 0);
        // The last step would carry it below the ground; it is set to exactly 0 there, and its
        // speed is taken away.
        Assert.Equal((0f, 0f, 1), (pos.Y, g.Gravity, g.Flag_Sur_Sol));
        // A positive speed points upwards. Though below the ground, the thing must not be caught
        // and marked as landed; it rises, by less than 5 in this one call.
        g.Gravity = 20;
        pos.Y = -5;
        Tvk1Insert.gere_gravite(g, ref pos, 0);
        Assert.Equal(0, g.Flag_Sur_Sol);
        Assert.True(pos.Y < 0);
    }

    [Fact]
    public void ExplosionsEndOnTimeAndGiveTheirLightBack()
    {
        var at = Fly() + new Vector3(0, 0, 100);
        for (int i = 0; i < 10; i++) Tvk1Insert.insert_explosion(at + new Vector3(0, 0, 200 * i), 8, 1, 1, default, 1, 1, 1);
        // Ten explosions share eight lights, so two of them go without.
        Assert.Equal(8, All<Tvk1Insert.EXPLOSION_STRUCTURE>().Count(e => e.light != null));
        // After 24 steps all ten are still there; the 25th ends them together. The next explosion
        // gets a light again, which shows that the lights were returned.
        for (int i = 0; i < 24; i++) Walk();
        Assert.Equal(10, Tvk1Insert.Nb_Struct_Used);
        Walk();
        Assert.Equal(0, Tvk1Insert.Nb_Struct_Used);
        Tvk1Insert.insert_explosion(at, 8, 1, 1, default, 1, 1, 1);
        Assert.NotNull(All<Tvk1Insert.EXPLOSION_STRUCTURE>()[0].light);

        // One that follows at the same spot takes the light over as dim as it has become, and lets it glow up slowly.
        for (int i = 0; i < 15; i++) Walk();
        float dim = Assert.Single(All<Tvk1Insert.EXPLOSION_STRUCTURE>()).light!.Intensity;
        Tvk1Insert.insert_explosion(at, 8, 1, 1, default, 1, 1, 1);
        Walk();
        // Two explosions burn at one spot now, but only one may hold a light. It has to go on from
        // the dimmed value and may gain at most 0.1 in the step.
        var light = Assert.Single(All<Tvk1Insert.EXPLOSION_STRUCTURE>(), e => e.light != null).light!;
        Assert.InRange(light.Intensity, dim, dim + 0.1f);

        // A small spark leaves two explosions, four frames apart.
        Tvk1Insert.clear_liste_structure();
        Tvk1Insert.insert_explosion_gravity(at, 0.25f, 20, 1);
        for (int i = 0; i < 5; i++) Walk();
        // The newest comes first, so 0.2 is the size of the second explosion and 0.25 that of the
        // first.
        Assert.Equal([0.2f, 0.25f], All<Tvk1Insert.EXPLOSION_STRUCTURE>().Select(e => MathF.Round(e.sprite.scale.X, 4)));
    }

    [Fact]
    public void AShotDownsAMinionAndPays()
    {
        Fly();
        Tvk1Insert.insert_sbire(GV.Sbire_STARTREK, 200);
        var minion = All<Tvk1Insert.SBIRES_STRUCTURE>()[0];
        World.Step();
        int score = GV.The_Heros_Data.Score;
        // Taken before the first ball, to be compared once all balls have ended.
        int shots = (int)GV.Heros_stat_shoot_in_progress;
        for (int i = 0; i < 10 && minion.Etat != GV.ETAT_SBIRE_MORT; i++)
        {
            // The ball starts inside the minion, so it cannot miss. A whole frame follows, because
            // the hit has to come from the collision check and not from a flag set by hand.
            Tvk1Insert.insert_ball(minion.Pos_univers, minion.Pos_univers + Vector3.UnitZ, 1);
            World.Step();
        }
        Assert.Equal(GV.ETAT_SBIRE_MORT, minion.Etat);
        Assert.Equal(2, GV.Liste_Sbire_ID[minion.Sbire_ID]);
        Assert.True(GV.The_Heros_Data.Score >= score + 500);
        Assert.Equal(1, GV.Heros_stat_nmi_destroyed);
        for (int i = 0; i < 600 && minion.sbire.IsActive; i++) World.Step();
        Assert.DoesNotContain(minion, All<Tvk1Insert.SBIRES_STRUCTURE>());
        // Balls left over from the loop need time to end, after which the count of shots in flight
        // must be back at its old value.
        LevelScene.Step(50);
        Assert.Equal(shots, (int)GV.Heros_stat_shoot_in_progress);
    }

    [Fact]
    public void AMissileEndsWithItsTarget()
    {
        var heros = Fly();
        var target = new GV.LOCK_INFO { pos_univers = heros + new Vector3(0, 0, 300) };
        Tvk1Insert.insert_missile(heros + new Vector3(0, 10, 20), target, 0, 300);
        var missile = All<Tvk1Insert.MISSILE_STRUCTURE>()[0];
        Assert.Same(missile, target.Missile_Ptr);
        for (int i = 0; i < 90; i++) Walk();
        Assert.Equal(1, missile.etat);
        Assert.True(missile.missile.ActiveSelf);
        // Giving up the lock is what ends the missile; for 90 steps before, it flew on with its
        // target still held.
        Tvk1Lock.free_lock_info(target);
        // Kept aside, because the record may no longer lead to its model once the missile is
        // freed.
        var model = missile.missile;
        Walk();
        Walk();
        Assert.Empty(All<Tvk1Insert.MISSILE_STRUCTURE>());
        Assert.False(model.ActiveSelf);
    }

    /// <summary>
    /// Gold is worth 20 and a dolar 2, with a limit of 999: 990 + 20 would be 1010 and stops at
    /// 999, while 997 + 2 just reaches it.
    /// </summary>
    [Theory]
    [InlineData(GV.BONUS_gold, 990, 999)]
    [InlineData(GV.BONUS_gold, 100, 120)]
    [InlineData(GV.BONUS_dolar, 997, 999)]
    [InlineData(GV.BONUS_dolar, 10, 12)]
    public void GoldFliesIntoTheRobotUpToItsLimit(int kind, int before, int after)
    {
        var heros = Fly();
        GV.The_Heros_Data.Sac_Gold = before;
        int counted = GV.Heros_stat_bonus_total;
        Tvk1Insert.insert_bonus(heros + new Vector3(-7, 2, 10), kind, 0);
        var bonus = All<Tvk1Insert.BONUS_STRUCTURE>()[0];
        // While the robot may not take bonuses, this one comes as far as state 1 and waits there
        // without paying.
        GV.The_Heros.CanProcessBonus = 0;
        for (int i = 0; i < 20; i++) Walk();
        Assert.Equal((1, before), (bonus.Etat, GV.The_Heros_Data.Sac_Gold));
        GV.The_Heros.CanProcessBonus = 1;
        for (int i = 0; i < 4; i++) Walk();
        Assert.Equal(after, GV.The_Heros_Data.Sac_Gold);
        // Only the dolar counts in the statistics of bonuses; gold raises the purse alone.
        Assert.Equal(kind == GV.BONUS_gold ? 0 : 1, GV.Heros_stat_bonus_total - counted);
        Walk();
        Assert.Empty(All<Tvk1Insert.BONUS_STRUCTURE>());
    }

    [Fact]
    public void BallsOfADestroyedMinionTurnIntoGold()
    {
        Fly();
        Tvk1Insert.insert_sbire(GV.Sbire_STARTREK, 200);
        var minion = All<Tvk1Insert.SBIRES_STRUCTURE>()[0];
        Tvk1Insert.insert_ball_sbire(minion, minion.sbire, 0, 0, 0, 1, 0, 0, 250);
        Walk();
        Assert.Single(All<Tvk1Insert.BALL_SBIRE_STRUCTURE>());
        // Marks the owner of the ball as destroyed without harming the minion. The ball looks its
        // owner up by id, so the mark alone must turn it into a dolar.
        GV.Liste_Sbire_ID[minion.Sbire_ID] = 2;
        Walk();
        Walk();
        Assert.Empty(All<Tvk1Insert.BALL_SBIRE_STRUCTURE>());
        Assert.Equal(GV.BONUS_dolar, Assert.Single(All<Tvk1Insert.BONUS_STRUCTURE>()).Type);
    }

    [Fact]
    public void ADoorTakesFifteenHitsAndOpens()
    {
        var heros = Fly();
        // Positions are handed over in hundredths and with Y pointing down, hence the factor 100
        // and the minus sign.
        Tvk1Insert.insert_door("door1prefab", 1, heros.X * 100, -heros.Y * 100, (heros.Z + 300) * 100);
        var door = All<Tvk1Insert.DOOR_STRUCTURE>()[0];
        Walk();
        Assert.Equal((1, 1), (door.Etat, GV.Shoot_Door_Flag));
        // Ten hits leave 5 and four more leave 1, both with the door still shut in state 1; the
        // fifteenth puts it into state 2, in which it opens and leaves the list.
        Hit(10);
        Assert.Equal((1, 5), (door.Etat, door.Vie));
        Hit(4);
        Assert.Equal((1, 1), (door.Etat, door.Vie));
        Hit(1);
        Assert.Equal(2, door.Etat);
        for (int i = 0; i < 150; i++) Walk();
        Assert.Empty(All<Tvk1Insert.DOOR_STRUCTURE>());

        void Hit(uint force)
        {
            (door.Objet_Collision_Defensive.Flag_Collision, door.Objet_Collision_Defensive.Flag_Qui, door.Objet_Collision_Defensive.Force) = (1, 0, force);
            Walk();
        }
    }

    [Fact]
    public void AParkedCarHopsAndThenBlowsUpOnce()
    {
        var heros = Fly();
        Tvk1Insert.insert_car("sed1prefab", heros.X * 100, 0, (heros.Z + 400) * 100);
        var car = All<Tvk1Insert.CAR_STRUCTURE>()[0];
        Walk();
        int score = GV.The_Heros_Data.Score;
        Hit();
        Assert.Equal(4, car.Vie);
        // Struck again right after the first hit, the car loses nothing; 30 steps later a hit
        // counts again.
        Hit();
        Assert.Equal(4, car.Vie);
        for (int i = 0; i < 30; i++) Walk();
        // More than the 4 lives left, so that the next hit destroys the car at once. Hit keeps a
        // force that is already above 1.
        car.Objet_Collision_Defensive.Force = 10;
        Hit();
        Assert.Equal((1, score + GV.Point500), (car.Etat, GV.The_Heros_Data.Score));
        int drops = 0;
        for (int i = 0; i < 200 && car.Etat == 1; i++)
        {
            int before = All<Tvk1Insert.BONUS_STRUCTURE>().Count;
            Walk();
            // Adds up the growth from step to step, because a bonus may be gone again before the
            // car is burnt out. A shrinking count adds nothing.
            drops += Math.Max(0, All<Tvk1Insert.BONUS_STRUCTURE>().Count - before);
        }
        Assert.Equal((2, 1), (car.Etat, drops));

        void Hit()
        {
            var body = car.Objet_Collision_Defensive;
            body.Flag_Collision = 1;
            body.Force = Math.Max(1, body.Force);
            Walk();
        }
    }

    [Fact]
    public void AFallingBlockStrikesUntilItLands()
    {
        var heros = Fly();
        Tvk1Insert.insert_trap(2, heros.X * 100, -20000, (heros.Z + 100) * 100);
        var block = All<Tvk1Insert.TRAP_STRUCTURE>()[0];
        // Lets the block fall at once, without waiting for what would set it off. It starts 200
        // units up: -20000 in hundredths, with Y pointing down.
        block.Etat = 2;
        // The contact is renewed before every step, so striking somebody must not end the fall.
        // The first explosion shows that the block has landed, within 6 units of its ground.
        for (int i = 0; i < 600 && All<Tvk1Insert.EXPLOSION_STRUCTURE>().Count == 0; i++)
        {
            (block.Objet_Collision_Offensive.Flag_Collision, block.Objet_Collision_Offensive.Flag_Qui) = (1, 0);
            Walk();
        }
        Assert.Equal(block.base_y_sol, block.script.Object.Position.Y, 6f);
        Walk();
        Assert.Empty(All<Tvk1Insert.TRAP_STRUCTURE>());
    }

    [Fact]
    public void ATurretFiresAsSoonAsItIsAimed()
    {
        var heros = Fly();
        Tvk1Insert.insert_trap(0, heros.X * 100, -heros.Y * 100, (heros.Z + 300) * 100);
        var turret = All<Tvk1Insert.TRAP_STRUCTURE>()[0];
        // The turret stands 300 ahead of the robot, so this part has to be turned by 180 degrees
        // to aim back at it. It is then due to fire in the very first step.
        turret.o.Ox[1].T.Euler = new Vector3(0, 180, 0);
        Walk();
        Assert.Single(All<Tvk1Insert.MISSILE_LASER_STRUCTURE>());
        for (int i = 0; i < 199; i++) Walk();
        Assert.Equal(1, turret.Reload_Cpt);
    }

    /// <summary>The saved game begins with a level whose flames stand ready before its script says how hard they hit.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void FlamesAlsoHurtWhoContinuesTheGameAtTheirLevel(int level)
    {
        // Wipes out the force that an earlier level may have left in the static field, as in a
        // game that begins right at this level.
        GV.Difficulty_Force = 0;
        LevelScene.Start(level);
        var flames = All<Tvk1Insert.TRAP_STRUCTURE>().FindAll(trap => trap.Objet_Collision_Fake != null);
        Assert.NotEmpty(flames);
        Assert.All(flames, trap => Assert.True(trap.Objet_Collision_Fake!.Force > 0));
    }

    /// <summary>
    /// Fills the list with many kinds of things, lets them run for ten steps and clears it.
    /// Counters must fall to 0 and the shared models must be switched off.
    /// </summary>
    [Fact]
    public void ClearingGivesEverythingBack()
    {
        var heros = Fly();
        var ahead = heros + new Vector3(0, 0, 200);
        var body = Tvk1Collisio.request_objet_collision();
        for (int kind = 1; kind <= 12; kind++) Tvk1Insert.insert_sbire(kind, 300);
        var minion = All<Tvk1Insert.SBIRES_STRUCTURE>()[0];
        for (int type = 0; type < 10; type++) Tvk1Insert.insert_laser_sbire(type, minion);
        Tvk1Insert.insert_ball_boss(ahead, body, 0, 0, 1, 0, 0);
        Tvk1Insert.insert_missile_laser(ahead, body, 1, 0, 0, 8);
        Tvk1Insert.insert_ball_objet(minion.o.Ox[0].T, body, 0, 0, 1, 0, 0, 1000, 1);
        Tvk1Insert.insert_objet_explose_boss(minion.o.Ox[0].T);
        Tvk1Insert.insert_ligne_explosion(ahead, body, 8);
        Tvk1Insert.insert_fire_dragon(ahead, body, Quaternion.Identity, 0, 0, 10, 100, 1, 1, 1, 100);
        Tvk1Insert.insert_megabomb(heros, 0, 50, 50, 0);
        Tvk1Insert.insert_bubble(ahead, 0, 1, 0, 20, 1);
        Tvk1Insert.insert_missile(heros, new GV.LOCK_INFO { pos_univers = ahead }, 0, 300);
        // Counted before the traps come but after the rest, so the smaller number at the end shows
        // that clearing removes more than the traps.
        int roots = World.Roots.Count;
        for (int type = 0; type < 4; type++) Tvk1Insert.insert_trap(type, ahead.X * 100, 0, ahead.Z * 100);
        for (int i = 0; i < 10; i++) Walk();
        Tvk1Insert.clear_liste_structure();
        Assert.Equal((0, 0, 0), (Tvk1Insert.Nb_Struct_Used, GV.Nb_Bubble, GV.Global_Nb_Sbire));
        for (int i = 0; i < Tvk1Dynamic.NbDynamicObject; i++)
        {
            // Room and sky belong to the place and not to the list, so clearing may leave them on.
            if (i != Tvk1Dynamic.dyn_ROOM && i != Tvk1Dynamic.dyn_SKY)
                Assert.False(Tvk1Dynamic.DynamicObject[i]!.ActiveSelf, Tvk1Dynamic.DynamicObject[i]!.Name);
        }
        Assert.True(World.Roots.Count < roots);
    }
}
