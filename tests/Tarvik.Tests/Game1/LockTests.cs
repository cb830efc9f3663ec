/*
 * Checks the lock-on in Tvk1Lock: which targets are in range, which is locked next, when a missile
 * may leave, and what the player is told when nothing can be locked. The constructor puts the
 * camera at the origin with no rotation, so a target's z is its depth. ListAndStep plays one frame
 * by clearing the list, recording the targets and running gere_lock; only then do
 * lock_best_lock_info and missile_for_lock have something to work on.
 */
using System.Numerics;

namespace Tarvik.Tests.Game1;

[Collection("World")]
public class LockTests
{
    /// <summary>
    /// The aim point lies straight ahead at depth 400, and there is enough lock energy for eight
    /// locks.
    /// </summary>
    public LockTests()
    {
        LevelScene.Start();
        var camera = Tvk1Camera.The_Camera;
        camera.Pos_univers = Vector3.Zero;
        camera.Matrix_Local = Quaternion.Identity;
        camera.Camera_Mode = Tvk1Camera.CAMERA_MODE_libre;
        Tarvik1GameController.TheCamera.SetPose(Vector3.Zero, Quaternion.Identity);
        GV.The_Heros.Pos_Cible = new Vector3(0, 0, 400);
        GV.The_Heros_Data.Lock = 8;
    }

    /// <summary>
    /// Both limits are exclusive: depths 5 and 819.2 are out. The target is 200 to the side, so at
    /// depth 819 it is some 843 away and still in range, which shows that only depth counts.
    /// </summary>
    [Theory]
    [InlineData(5f, 0)]
    [InlineData(5.1f, 1)]
    [InlineData(819f, 1)]
    [InlineData(819.2f, 0)]
    public void RangeIsADepth(float depth, int inRange)
    {
        var target = Target(200, 0, depth);
        ListAndStep(target);
        Assert.Equal(inRange, target.Can_Be_Locked);
        Assert.Equal(inRange, GV.The_Heros.Cible_Attack);
    }

    /// <summary>
    /// The two targets at the same spot are locked in the order in which they were listed. Three
    /// locks bring the energy from 8 to 5; the fourth try finds nothing new, says so and costs
    /// nothing.
    /// </summary>
    [Fact]
    public void NearestToTheAimPointIsLockedFirstAndThenTheNext()
    {
        var far = Target(90, 0, 400);
        var near = Target(-20, 10, 300);
        var twin = Target(-20, 10, 300);
        ListAndStep(far, near, twin);
        foreach (var expected in new[] { near, twin, far })
        {
            Assert.Equal(0, expected.Is_Locked);
            Tvk1Lock.lock_best_lock_info();
            Assert.Equal(1, expected.Is_Locked);
        }
        Assert.Equal(5, GV.The_Heros_Data.Lock);
        Tvk1Lock.lock_best_lock_info();
        Assert.Equal("NO NEW TARGET(S) IN RANGE", GV.Message_Error);
        Assert.Equal(5, GV.The_Heros_Data.Lock);
    }

    /// <summary>
    /// Locking sets Is_Locked to 1 and each frame in range adds one. At 31 no missile leaves yet;
    /// the next frame in range makes it 32, and one may.
    /// </summary>
    [Fact]
    public void MarkerNeedsThirtyFramesInRangeAndThenTakesOneMissile()
    {
        var target = Target(0, 0, 300);
        ListAndStep(target);
        Tvk1Lock.lock_best_lock_info();
        for (int i = 0; i < 30; i++) ListAndStep(target);
        Assert.Equal(31, target.Is_Locked);
        Assert.Equal(0, Tvk1Lock.missile_for_lock(Vector3.Zero, 0, 0));

        // Out of range the lock waits.
        target.pos_univers.Z = 2000;
        ListAndStep(target);
        Assert.Equal(31, target.Is_Locked);
        target.pos_univers.Z = 300;
        ListAndStep(target);
        Assert.Equal(1, Tvk1Lock.missile_for_lock(Vector3.Zero, 0, 0));

        // A target that already has a missile gets no second one. Freeing the target must also
        // clear the missile's link back to it.
        target.Missile_Ptr ??= new Tvk1Insert.MISSILE_STRUCTURE { Lock = target };
        Assert.Equal(0, Tvk1Lock.missile_for_lock(Vector3.Zero, 0, 0));
        var missile = (Tvk1Insert.MISSILE_STRUCTURE)target.Missile_Ptr;
        Tvk1Lock.free_lock_info(target);
        Assert.Null(missile.Lock);
    }

    /// <summary>
    /// Three reasons in turn: an empty list, a target in range but no energy, and energy but the
    /// only target in range already locked while another lies too deep.
    /// </summary>
    [Fact]
    public void SaysWhyNothingWasLocked()
    {
        GV.The_Heros_Data.Lock = 0;
        ListAndStep();
        Tvk1Lock.lock_best_lock_info();
        Assert.Equal("NO TARGET IN RANGE", GV.Message_Error);

        var shown = Target(0, 0, 300);
        var gone = Target(0, 0, 3000);
        ListAndStep(shown, gone);
        Tvk1Lock.lock_best_lock_info();
        Assert.Equal("LOCK ENERGY TOO LOW", GV.Message_Error);

        GV.The_Heros_Data.Lock = 1;
        shown.Is_Locked = gone.Is_Locked = 32;
        Tvk1Lock.lock_best_lock_info();
        Assert.Equal("NEW TARGET(S) OUT OF RANGE", GV.Message_Error);
    }

    /// <summary>
    /// A target counts for the lock-on only once ListAndStep has recorded it.
    /// </summary>
    private static GV.LOCK_INFO Target(float x, float y, float z)
    {
        var target = new GV.LOCK_INFO();
        Tvk1Lock.init_lock_info(target, 1, 0, 0, 0, 0);
        target.pos_univers = new Vector3(x, y, z);
        return target;
    }

    /// <summary>One frame: the targets list themselves, then the lock-on looks at them.</summary>
    private static void ListAndStep(params GV.LOCK_INFO[] targets)
    {
        // The list is built anew each frame, so a target that is not passed again drops out of it.
        Tvk1Lock.clear_lock_info();
        foreach (var target in targets) Tvk1Lock.record_lock_info(target);
        Tvk1Lock.gere_lock();
    }
}
