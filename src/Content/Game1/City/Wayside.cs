using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content;

/// <summary>Places and surfaces measured from the middle line of a course and from its floor.</summary>
internal sealed class Wayside(Course course)
{
    /// <summary>Length of one piece of what follows a bend.</summary>
    private const float Step = 40;

    public Course Course => course;

    /// <param name="aside">Distance to the right of the middle.</param>
    public Vector3 At(float aside, float height, float z)
    {
        var section = course.SectionAt(z);
        return new Vector3(section.Center.X + aside, section.Bottom + height, z);
    }

    /// <summary>Where the course leads there, in degrees to the right.</summary>
    public float Heading(float z) => MathF.Atan2(course.CenterAt(z + 12).X - course.CenterAt(z - 12).X, 24) * 180 / MathF.PI;

    /// <summary>A level band that follows the course.</summary>
    /// <param name="from">Distance to the right of the middle; smaller than <paramref name="to"/>.</param>
    public Solid Band(Paint paint, float from, float to, float height, float z0, float z1) =>
        Strip(paint, z0, z1, z => At(from, height, z), z => At(to, height, z));

    /// <summary>A band on the right or left side, measured outwards.</summary>
    public Solid Sided(Paint paint, int side, float inner, float outer, float height, float z0, float z1) =>
        side > 0 ? Band(paint, inner, outer, height, z0, z1) : Band(paint, -outer, -inner, height, z0, z1);

    /// <summary>An upright band that follows the course and looks towards its middle.</summary>
    public Solid Riser(Paint paint, float aside, float low, float high, float z0, float z1) => aside > 0
        ? Strip(paint, z0, z1, z => At(aside, high, z), z => At(aside, low, z))
        : Strip(paint, z0, z1, z => At(aside, low, z), z => At(aside, high, z));

    /// <summary>A band between two lines; it looks up if the second one lies to the right.</summary>
    public static Solid Strip(Paint paint, float z0, float z1, Func<float, Vector3> left, Func<float, Vector3> right)
    {
        var band = new Solid();
        var group = new SmoothGroup();
        int steps = Math.Max(1, (int)MathF.Round((z1 - z0) / Step));
        for (int i = 0; i < steps; i++)
        {
            float a = z0 + (z1 - z0) * i / steps, b = z0 + (z1 - z0) * (i + 1) / steps;
            band.Faces.Add(new Face([left(a), left(b), right(b), right(a)], paint, group));
        }
        return band;
    }
}
