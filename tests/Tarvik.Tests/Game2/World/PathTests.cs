/*
 * Checks LevelPathManager on a straight path of four planes that Asset builds in memory. A lookup
 * fills the MovementPathData passed by ref, and the collision calls then take that place as the
 * box to hold a point in. The last two tests turn to the binary form, both sound and damaged.
 */
using System.Numerics;

namespace Tarvik.Tests.Game2;

public class PathTests
{
    /// <summary>Straight ahead, with planes at 0, 20, 40 and 100.</summary>
    private static readonly LevelPathManager Straight = new(Asset(0, 20, 40, 100), 1);

    /// <summary>
    /// The search starts at plane `from`, which matters just on a boundary: 0.4 is exactly the
    /// plane at 40, so it is segment 2 coming from 0 and segment 1 coming from 3. Shares beyond the
    /// path stop at its ends, and NaN counts as the beginning.
    /// </summary>
    [Theory]
    [InlineData(0.25f, 0, 25, 1)]
    [InlineData(0.25f, 3, 25, 1)]
    [InlineData(0.4f, 0, 40, 2)]
    [InlineData(0.4f, 3, 40, 1)]
    [InlineData(1.5f, 0, 100, 3)]
    [InlineData(-1, 2, 0, 0)]
    [InlineData(float.NaN, 2, 0, 0)]
    public void APlaceIsFoundFromEitherSide(float percentage, int from, float z, int segment)
    {
        var place = default(MovementPathData);
        Straight.CalculatePathPlaneAtPathPercentage(ref place, percentage, from);
        Assert.Equal((z, segment), (MathF.Round(place.pathPlane.planeCenter.Z, 3), place.indexToLeftPathPlane));
        place = default;
        // The path is 100 long, so share times 100 is the same place as a distance and must give
        // the same answer.
        Straight.CalculatePathPlaneAtDistance(ref place, percentage * 100, from);
        Assert.Equal((z, segment), (MathF.Round(place.pathPlane.planeCenter.Z, 3), place.indexToLeftPathPlane));
    }

    [Fact]
    public void TheBoxHoldsAndTellsWhichSidesWereTouched()
    {
        var place = default(MovementPathData);
        Straight.CalculatePathPlaneAtPathPercentage(ref place, .5f, 0);
        var relXY = Vector4.Zero;
        var outside = new Vector3(30, 9, 52);
        // The last argument scales the box: radii 10 and 5 at .5 hold the point to 5 and 2.5. The
        // touch is told in whole radii and from before the move: 30 / 10 = 3 and 9 / 5 = 1.8.
        Assert.Equal(
            LevelPathManager.CollidingPlane.Right | LevelPathManager.CollidingPlane.Up,
            Straight.CollidePathInfo(place, ref outside, ref relXY, .5f));
        Assert.Equal(new Vector3(5, 2.5f, 52), outside);
        Assert.Equal(new Vector4(0, 0, 3, 1.8f), relXY);

        // The ground is the floor for whoever stands on it.
        var below = new Vector3(-4, -9, 50);
        Assert.Equal(LevelPathManager.CollidingPlane.None, Straight.CollidePathInfoGROUND(place, ref below, ref relXY, 1));
        Assert.Equal((new Vector3(-4, -9, 50), -6), (below, relXY.X));
        // The call before left the point at -9, so this one still has something to lift to the
        // floor at -5.
        Assert.Equal(LevelPathManager.CollidingPlane.Down, Straight.CollidePathInfoSimple(place, ref below, 1));
        Assert.Equal(-5, below.Y);
    }

    [Fact]
    public void WhatIsWrittenIsReadAgain()
    {
        byte[] asset = Asset(0, 20, 40, 100);
        var stream = new MemoryStream();
        Straight.levelPath.Write(new BinaryWriter(stream));
        Assert.Equal(asset, stream.ToArray());
        // Bytes after the last plane are ignored, and the scale of 2 doubles the radius of 5.
        Assert.Equal(10, new LevelPathManager([.. asset, 1, 2, 3], 2).levelPath.pathPoints[1].pathPlane.radiusY);
        Assert.Equal(0, new LevelPathManager(null, 1).levelPath.numPathPoints);
    }

    [Fact]
    public void ADamagedPathIsRefused()
    {
        byte[] asset = Asset(0, 20, 40, 100), negative = [.. asset];
        // The count is little-endian, so its fourth byte carries the sign.
        negative[3] = 0xff;
        // In turn: a byte short, a negative count, nothing at all, two planes, and a place that is
        // no number. Empty is refused although null gives a path without points.
        foreach (byte[] broken in (byte[][])[asset[..^1], negative, [], Asset(0, 20), Asset(0, float.NaN, 100)])
            Assert.Throws<InvalidDataException>(() => new LevelPathManager(broken, 1));
    }

    private static byte[] Asset(params float[] places)
    {
        var stream = new MemoryStream();
        var writer = new BinaryWriter(stream);
        writer.Write(places.Length);
        foreach (float z in places)
        {
            // Fifteen doubles a plane, rounded to float first so that they come back from the
            // manager's floats byte for byte. The share z / 100 suits a path that ends at 100.
            foreach (double value in (double[])[0, 0, z, 0, 0, 0, 1, 0, 0, 0, 1, 10, 5, z / 100, z]) writer.Write((double)(float)value);
        }
        return stream.ToArray();
    }
}
