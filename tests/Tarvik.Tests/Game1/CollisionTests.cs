/*
 * Tests which spheres meet and what a hit leaves in the body that was struck. Body makes a body
 * with one sphere on the x axis, and Meets records an attacker and a target and resolves that
 * pair. Other tests fill the lists themselves, to look at order, scenery and limits. The lists are
 * static, so they are emptied before each test.
 */
using System.Numerics;

namespace Tarvik.Tests.Game1;

public class CollisionTests
{
    private const ushort Robot = 0;
    private const ushort Minion = 9;
    /// <summary>
    /// The top bit is set here and in ShotsOwnBody. These two pass through each other, yet a Minion
    /// meets either.
    /// </summary>
    private const ushort Vehicle = 0x8001;
    private const ushort ShotsOwnBody = 0xFFFF;

    /// <summary>
    /// xUnit builds a new instance for each test case, so this clears what the one before left in
    /// the static lists.
    /// </summary>
    public CollisionTests()
    {
        Tvk1Collisio.free_sphere_decor();
        Tvk1Collisio.clear_liste_objet_collision();
    }

    private static GV.OBJET_COLLISION Body(ushort owner, float x, float radius = 1, uint force = 0)
    {
        var body = Tvk1Collisio.request_objet_collision_directe(radius, GV.TEXTURE_fer);
        body.Qui = owner;
        body.Force = force;
        body.Liste_Objet[0].DirectPos = new Vector3(x, 0, 0);
        return body;
    }

    /// <summary>
    /// Flag_Collision is not reset here, so the defensive body has to be a fresh one.
    /// </summary>
    private static bool Meets(GV.OBJET_COLLISION offensive, GV.OBJET_COLLISION defensive)
    {
        Tvk1Collisio.clear_liste_objet_collision();
        Tvk1Collisio.record_objet_collision_offensive(offensive);
        Tvk1Collisio.record_objet_collision_defensive(defensive);
        Tvk1Collisio.resoud_objet_collision();
        return defensive.Flag_Collision != 0;
    }

    /// <summary>
    /// Two radii of 1 give 1 + 1 = 2. 1.41 squared is 1.99 and touches, 1.5 squared is 2.25 and
    /// doesn't, though the radii would add up to 2.
    /// </summary>
    [Theory]
    [InlineData(1.41f, true)]
    [InlineData(1.5f, false)]
    public void SpheresTouchByTheSumOfTheirSquares(float distance, bool touch) =>
        Assert.Equal(touch, Meets(Body(Minion, 0), Body(Robot, distance)));

    [Theory]
    [InlineData(Minion, Robot, true)]
    [InlineData(Minion, Minion, false)]
    [InlineData(Minion, ShotsOwnBody, true)]
    [InlineData(Vehicle, ShotsOwnBody, false)]
    [InlineData(Vehicle, Minion, true)]
    public void OwnersDecideWhoMeets(int offensive, int defensive, bool meet) =>
        Assert.Equal(meet, Meets(Body((ushort)offensive, 0), Body((ushort)defensive, 0)));

    [Fact]
    public void TheRobotsShotsPassItself()
    {
        var shot = Body(Robot, 0);
        shot.Peut_Toucher_Heros = 0;
        Assert.False(Meets(shot, Body(Robot, 0)));
        Assert.True(Meets(shot, Body(Minion, 0)));
        var partner = Body(Minion, 0);
        // Id spares this one body, although other bodies of the same owner are hit.
        shot.Id = partner;
        Assert.False(Meets(shot, partner));
    }

    [Fact]
    public void TheLastHitOfAFrameIsTheOneThatIsReported()
    {
        var target = Body(Robot, 0);
        Tvk1Collisio.record_objet_collision_defensive(target);
        Tvk1Collisio.record_objet_collision_offensive(Body(Minion, 0.5f, force: 1));
        Tvk1Collisio.record_objet_collision_offensive(Body(100, -0.5f, force: 3));
        Tvk1Collisio.resoud_objet_collision();
        // Both attackers overlap the target. The later one replaces the earlier, so the force is 3
        // and not the sum of 4.
        Assert.Equal(3u, target.Force);
        Assert.Equal(100, target.Flag_Qui);
        Assert.Equal(-0.5f, target.Collision_Sphere_Decor.X);
    }

    [Theory]
    [InlineData(0, 0u)]
    [InlineData(1, 1u)]
    public void SceneryHurtsOnlyIfTheOptionSaysSo(int option, uint force)
    {
        GV.Operator_Damage = option;
        // Three spheres spread over a length of 40 lie at 0, 20 and 40, and the body at 21 touches
        // the middle one.
        Tvk1Collisio.installe_custom_sphere_decor(0, 0, 0, 40, 0, 0, 3, 5);
        Assert.Equal([0f, 20, 40], GV.Liste_Sphere_Decor.Select(s => s.pos.X));
        var body = Body(Robot, 21);
        Tvk1Collisio.record_objet_collision_defensive(body);
        Tvk1Collisio.resoud_objet_collision_decor();
        Assert.Equal(0x8000, body.Flag_Qui);
        // The contact is reported with either option. Only its force depends on it.
        Assert.Equal(force, body.Force);
        // The option is static and the constructor doesn't reset it.
        GV.Operator_Damage = 0;
    }

    [Fact]
    public void BrokenSpheresNeverTouch()
    {
        var file = new MemoryStream();
        var w = new BinaryWriter(file);
        w.Write(2);
        // Two spheres of four values, the second with a height that is not a number. The first
        // one's 100 is scaled by 0.01 to 1.
        foreach (float value in (float[])[0, 0, 0, 100, 0, float.NaN, 0, 100]) w.Write(value);
        w.Write(1);
        foreach (float value in (float[])[0, 0, 0, 1000]) w.Write(value);
        w.Write(1);
        // Index 1 picks the broken sphere. The sound one lies right where the body is, and would
        // touch it if it were picked.
        w.Write(1);
        Tvk1Collisio.installe_sphere_decor(file.ToArray(), 0.01f);
        Assert.Equal(1, GV.Liste_Sphere_Decor[0].radius_square);
        Assert.Equal(-1, GV.Liste_Sphere_Decor[1].radius_square);
        var body = Body(Robot, 0);
        Tvk1Collisio.record_objet_collision_defensive(body);
        Tvk1Collisio.resoud_objet_collision_decor();
        Assert.Equal(0u, body.Flag_Collision);
    }

    [Fact]
    public void FullListsDropWhatComesLater()
    {
        for (int i = 0; i < 130; i++) Tvk1Collisio.record_objet_collision_defensive(Body(Minion, i));
        // The list holds 128, so the last two of the 130 are dropped without an error.
        Assert.Equal(128, GV.Liste_Objet_Collision_Defensive.Count);
        Tvk1Collisio.clear_liste_objet_collision();
        // A body without any sphere is not taken into the list at all.
        Tvk1Collisio.record_objet_collision_defensive(Tvk1Collisio.request_objet_collision());
        Assert.Empty(GV.Liste_Objet_Collision_Defensive);
    }
}
