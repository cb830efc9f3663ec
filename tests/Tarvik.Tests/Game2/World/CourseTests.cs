using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Tests.Game2;

/// <summary>Where the levels run, and whether what stands on them meets it.</summary>
public class CourseTests
{
    /// <summary>
    /// Things wake where the way comes as near as they say, and are put away where it leaves them: a step off, and they pop in or vanish in
    /// view.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void EveryRecordMeetsItsCourse(int level)
    {
        const float tolerance = 60;
        var paths = Load(level);
        var table = Tables[level - 1];
        for (int i = 0; i < table.Length - 1; i++)
        {
            var r = table[i];
            if (r.startingPercentage > 0) Check(r.startingPercentage);
            if (r.endingPercentage < 1 && r.endingPercentage > r.startingPercentage) Check(r.endingPercentage);

            void Check(float percentage)
            {
                float off = Vector3.Distance(Center(paths, percentage), r.position) - r.clipDist;
                Assert.True(MathF.Abs(off) <= tolerance, $"Record {i} of level {level} is {off:0} units off at {percentage:0.0000}.");
            }
        }
    }

    /// <summary>
    /// Near either side of the box, at its floor and its ceiling, the place on the path climbs from 0 to 1 without a jump.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void WhoeverFliesAlongTheCourseIsFollowed(int level)
    {
        var paths = Load(level);
        foreach (var side in (Vector2[])[new(-.8f, 0), new(.8f, 0), new(.8f, -.8f), new(-.8f, .8f)])
        {
            MovementPathData ahead = default, place = default;
            float last = 0;
            for (float distance = 0; distance <= paths.GetTotalPathLength(); distance += 10)
            {
                paths.CalculatePathPlaneAtDistance(ref ahead, distance, ahead.indexToLeftPathPlane);
                ref readonly var plane = ref ahead.pathPlane;
                var flyer = plane.planeCenter
                    + Vector3.Transform(new Vector3(plane.radiusX * side.X, plane.radiusY * side.Y, 0), plane.localToWorldRotation);
                paths.UpdatePathData(ref place, flyer);
                float step = place.pathPlane.distanceOnPath - last;
                Assert.True(step is > -1 and < 110, $"At {distance:0} the place jumps by {step:0}.");
                last = place.pathPlane.distanceOnPath;
                // Asteroids look for theirs from the very beginning.
                if (level > 0) continue;
                var fresh = default(MovementPathData);
                paths.UpdatePathData(ref fresh, flyer);
                Assert.Equal(place.indexToLeftPathPlane, fresh.indexToLeftPathPlane);
            }
            Assert.True(place.pathPlane.percentage > .999f);
        }
    }

    private static readonly TaggedObjectInfo[][] Tables =
    [
        Level1StaticAndDynamicObjectInfo.taggedObjectInfo, level2StaticAndDynamicObjectInfo.taggedObjectInfo, level3StaticAndDynamicObjectInfo.taggedObjectInfo,
        level4StaticAndDynamicObjectInfo.taggedObjectInfo, level5StaticAndDynamicObjectInfo.taggedObjectInfo,
    ];

    private static LevelPathManager Load(int level)
    {
        PlayScene.Open();
        return new LevelPathManager(Assets.Bytes($"pathLevel{level}"), 1);
    }

    private static Vector3 Center(LevelPathManager paths, float percentage)
    {
        var place = default(MovementPathData);
        paths.CalculatePathPlaneAtPathPercentage(ref place, percentage, 0);
        return place.pathPlane.planeCenter;
    }
}
