/*
 * Checks how LockSystem hands out places for targets and chooses among them for missiles, cannons
 * and blows. Each case has a LockSystem of its own, but the supply in Heros_Lock is static and is
 * refilled by the constructor. A target gets a place and a number, and is then marked as seen or
 * unseen, which Target does in one go. ManageLock has to run after that and before a choice is
 * asked for.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Tests.Game2;

public class LockTests
{
    private readonly LockSystem locks = new();

    public LockTests()
    {
        ActorScene.Open();
        GameController.Heros_Lock = 160;
    }

    [Fact]
    public void PlacesAreGivenFromTheTopAndOldNumbersDoNothing()
    {
        var first = new SceneObject("first");
        int place = locks.GetLock(first, 2, 1), id = locks.GetLockID(place);
        Assert.Equal(31, place);
        // With the first, these 31 fill all 32 places, so the next request gets -1.
        for (int i = 0; i < 31; i++) locks.GetLock(new SceneObject("other"), 2, 1);
        Assert.Equal(-1, locks.GetLock(new SceneObject("late"), 2, 1));
        locks.DeleteLock(place, id + 1);
        Assert.Equal(place, locks.UpdateLock(place, id, true));
        locks.DeleteLock(place, id);
        Assert.Equal(-1, locks.UpdateLock(place, id, true));
        // Only the freed place is open, so it is given out again, but under a new number. The old
        // number must not reach the new holder, which is why callers keep both.
        int again = locks.GetLock(first, 2, 1);
        var found = Vector3.One;
        Assert.False(locks.GetTargetPos(again, id, ref found));
        Assert.True(locks.GetTargetPos(again, locks.GetLockID(again), ref found));
    }

    [Theory]
    [InlineData(3000, 0, true, true)]
    [InlineData(3001, 0, true, false)]
    [InlineData(3001, 10000, true, true)]
    [InlineData(-1, 0, true, false)]
    [InlineData(100, 0, false, false)]
    public void OnlyWhatIsSeenAndNearCanBeLocked(float depth, float range, bool isVisible, bool canBeLocked)
    {
        int place = Target(new Vector3(0, 0, depth), isVisible);
        // A range of 0 in the rows keeps the reach a new lock has: 3000 is still near enough and
        // 3001 isn't, until the reach is raised to 10000.
        if (range > 0) locks.SetRangeZ(place, locks.GetLockID(place), range);
        locks.ManageLock();
        Assert.Equal(canBeLocked, locks.TargetInRange);
        Assert.Equal(canBeLocked, locks.LockClosestLock(Vector3.Zero));
    }

    /// <summary>An arrow on the picture's edge shows where to turn: to the nearest that the picture doesn't show.</summary>
    [Theory]
    [InlineData(0, 0, 1000, -900, 0, "<-1, 0>")]
    [InlineData(0, 0, 500, 20, 800, null)]
    [InlineData(500, 0, -300, 0, 5000, "<1, 0>")]
    [InlineData(0, 0, -300, 0, 800, "<1, 0>")]
    [InlineData(0, -900, 500, 0, 5000, "<0, -1>")]
    [InlineData(0, 900, 500, 0, 5000, "<0, 1>")]
    public void WhatThePictureDoesNotShowIsPointedTo(float x, float y, float z, float otherX, float otherZ, string? expected)
    {
        foreach (var place in (ReadOnlySpan<Vector3>)[new(x, y, z), new(otherX, 0, otherZ)])
        {
            int slot = Target(place);
            locks.SetWhatType(slot, locks.GetLockID(slot), 100);
        }
        // Far above the picture but without type 100, so the search must pass it over; otherwise
        // the row that expects null would get an arrow.
        Target(new Vector3(0, 5000, 10));
        locks.ManageLock();
        Assert.Equal(expected, locks.FindUnseen(100, Vector3.Zero, out var way) ? way.ToString() : null);
    }

    [Fact]
    public void FlightLocksByTheAimAndFeetByNearness()
    {
        int far = Target(new Vector3(5, 0, 2000));
        int near = Target(new Vector3(100, 0, 300));
        locks.ManageLock();
        GameController.Heros_Lock = 3;
        // In flight depth counts too, but what stands aside on the screen is farther off the aim.
        Assert.True(locks.LockeBestLock(new Vector3(5, 0, 1900)));
        Assert.True(locks.ArrayLockInfo[far].MissileLocked);
        // Measured from the origin, the near target is about 316 away and the far one 2000. The
        // two locks use up the supply of 3, so the third target is refused although it is seen and
        // closer still.
        Assert.True(locks.LockClosestLock(Vector3.Zero));
        Assert.True(locks.ArrayLockInfo[near].MissileLocked);
        Assert.Equal(0, GameController.Heros_Lock);
        Target(new Vector3(0, 0, 100));
        locks.ManageLock();
        Assert.False(locks.LockClosestLock(Vector3.Zero));
    }

    [Fact]
    public void EachCannonGetsATargetOfItsOwn()
    {
        Target(new Vector3(0, 0, 500));
        locks.ManageLock();
        Vector3[] aims = [Vector3.One, Vector3.One];
        locks.GetTargetCannon([new SceneObject("left"), new SceneObject("right")], ref aims, Quaternion.Identity);
        // One target serves one cannon: the second finds none left and its aim keeps the value it
        // came with.
        Assert.Equal([new Vector3(0, 0, 500), Vector3.One], aims);
    }

    [Fact]
    public void BlowsGoToWhatLiesAheadAndIsNotTaken()
    {
        // Seen from the origin, the first lies about 3 degrees off the way ahead, the second about
        // 82, and the third straight ahead but taken.
        int ahead = Target(new Vector3(10, 0, 200)), aside = Target(new Vector3(150, 0, 20)), taken = Target(new Vector3(0, 0, 50));
        locks.SetAction(taken, locks.GetLockID(taken), 0);
        locks.ManageLock();
        locks.CalculTargetGround(Vector3.Zero, 2000, Quaternion.Identity);
        int index = -1, id = -1;
        var way = Quaternion.Identity;
        float coefficient = 0;
        Assert.True(locks.DoWeHaveTargetGROUND(0, 1000, 60, ref index, ref id, ref way, ref coefficient));
        Assert.Equal(ahead, index);
        // At 90 degrees the one aside comes within the limit and wins, being about 151 away
        // against 200.
        Assert.True(locks.DoWeHaveTargetGROUND(0, 1000, 90, ref index, ref id, ref way, ref coefficient));
        Assert.Equal(aside, index);
        Assert.False(locks.DoWeHaveTargetGROUNDType(0, 1000, 90, ref index, ref id, ref way, ref coefficient, 100));
    }

    private int Target(Vector3 place, bool isVisible = true)
    {
        int slot = locks.GetLock(new SceneObject("target") { LocalPosition = place }, 2, 1);
        // UpdateLock returns the place itself for a valid number, so the caller gets the slot with
        // its visibility already set.
        return locks.UpdateLock(slot, locks.GetLockID(slot), isVisible);
    }
}
