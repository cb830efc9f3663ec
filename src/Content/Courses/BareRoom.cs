/*
 * Turns a Course into a plain model within one Scenery: ground strips first, then two rows of
 * rails, then a tube for each obstacle and landmark. Widths and heights come from the course's
 * SectionAt and GroundAt, so a change to a level's numbers shows here without further work.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>
/// A course as it is measured, and nothing else: its ground, low walls along the corridor, and what stands in the way.
/// Levels whose scenery isn't modelled yet are seen like this.
/// </summary>
public static class BareRoom
{
    private const float Cell = 25;
    private const float Slice = 500;
    private const float WallHeight = 18;

    public static ModelData Of(Course course, Paint ground, Paint solid)
    {
        var room = new Scenery();
        for (float z = -300; z < course.Length + 900; z += Slice)
        {
            // Measured once, at the strip's middle, so each strip is a rectangle: the first runs
            // from -300 to 200 and takes its width at -50.
            var s = course.SectionAt(z + Slice / 2);
            float left = s.Left - course.Margin, right = s.Right + course.Margin;
            room.AddUnshaded(Skin.Ground(ground, course.GroundAt, left, right, z, z + Slice, Cell).ToMesh());
        }
        for (float z = 0; z < course.Length; z += 50)
        {
            var a = course.SectionAt(z);
            var b = course.SectionAt(z + 46);
            room.Add(Rail(course, solid, a.Left, z, b.Left, z + 46));
            room.Add(Rail(course, solid, a.Right, z, b.Right, z + 46));
        }
        foreach (var obstacle in course.Obstacles.Concat(course.Landmarks))
        {
            // Normalizing a zero vector would give NaN, so an obstacle that is a point gets an
            // upright axis. Half a unit at either end then makes it a tube 1 long.
            var along = Vector3.Normalize(obstacle.To == obstacle.From ? Vector3.UnitY : obstacle.To - obstacle.From) * 0.5f;
            room.Add(Solid.Tube(solid, obstacle.Radius, 10, obstacle.From - along, obstacle.To + along));
        }
        return room.Build(course.Name, 0, Slice);
    }

    /// <summary>
    /// Four wide, from 3 below the ground to 18 above it, measured under the middle of each end.
    /// </summary>
    private static Solid Rail(Course course, Paint paint, float x0, float z0, float x1, float z1)
    {
        float y0 = course.GroundAt(x0, z0), y1 = course.GroundAt(x1, z1);
        return Solid.Hull(
            paint, 0.3f,
            new(x0 - 2, y0 - 3, z0), new(x0 + 2, y0 - 3, z0), new(x0 - 2, y0 + WallHeight, z0), new(x0 + 2, y0 + WallHeight, z0),
            new(x1 - 2, y1 - 3, z1), new(x1 + 2, y1 - 3, z1), new(x1 - 2, y1 + WallHeight, z1), new(x1 + 2, y1 + WallHeight, z1));
    }
}
