using System.Numerics;
using Tarvik.Content.Game2.Courses;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Lands;

/// <summary>What lies over the snow of the whole level: the track of the people who live there, and the soot of their fires.</summary>
public static class SnowTrack
{
    /// <summary>The level's burning rigs, in x and z.</summary>
    private static readonly Vector2[] Rigs = [new(-2409, 2988), new(1087, 2452), new(6341, 2812), new(16139, 1695), new(20909, 5622), new(20185, 7758), new(21041, 10748)];

    private static readonly Vector2[] Villages = [new(6400, 1700), new(20500, 7350), new(29900, 21800)];

    public static TextureData Map() => SnowLand.Map(Track(), [.. Rigs.Select(r => (r, 1f))], Villages);

    /// <summary>Along the course, but it calls at the rigs and keeps to the lanes of villages.</summary>
    private static Vector2[] Track()
    {
        var track = new Vector2[400];
        for (int i = 0; i < track.Length; i++)
        {
            var place = LevelCourses.Snow.At(i / 399f, out var ahead);
            track[i] = new Vector2(place.X, place.Z)
                + new Vector2(ahead.Z, -ahead.X) * 130 * SpatialNoise.At(i / 9f, 2, 2) * (Math.Abs(i - 240) < 9 ? .1f : 1);
            foreach (var rig in Rigs)
            {
                var stop = rig - new Vector2(70, 30);
                track[i] += (stop - track[i]) * .85f * MathF.Exp(-Vector2.DistanceSquared(stop, track[i]) / (620 * 620));
            }
        }
        return track;
    }
}
