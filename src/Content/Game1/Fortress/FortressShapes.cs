using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content;

/// <summary>
/// The shapes that the whole fortress is made of: ribs like talons that close over the way, and walls in folded steps.
/// Like the city's they are made for the right side and look towards -x.
/// </summary>
internal static class FortressShapes
{
    /// <summary>A wall along z that follows an outline from its foot up; each step has a paint of its own.</summary>
    /// <param name="outline">Distance from the wall's plane towards the way, height, and the paint of the step that ends there.</param>
    public static Solid Folded(float z0, float z1, params (float Out, float Y, Paint Paint)[] outline)
    {
        var wall = new Solid();
        for (int i = 1; i < outline.Length; i++)
        {
            var (a, b) = (outline[i - 1], outline[i]);
            wall.Faces.Add(
                new Face(
                    [new(-a.Out, a.Y, z0), new(-a.Out, a.Y, z1), new(-b.Out, b.Y, z1), new(-b.Out, b.Y, z0)], b.Paint, new SmoothGroup()));
        }
        return wall;
    }

    /// <summary>A rib that grows out of the wall and hooks over the way.</summary>
    /// <param name="height">Of the bend; the tip hangs in above it.</param>
    /// <param name="hook">How far the tip reaches in.</param>
    public static Solid Talon(Paint paint, float height, float hook, float thickness)
    {
        float h = height;
        var rib = Extrude(
            paint, thickness, 1.2f,
            new(-9, 0), new(30, 0), new(34, h * .5f), new(26, h * .82f), new(8, h * 1.02f), new(-hook * .45f, h * 1.13f), new(-hook, h * 1.15f),
            new(-hook * .55f, h * 1.05f), new(-6, h * .94f), new(4, h * .80f), new(10, h * .5f), new(4, h * .16f));
        // A plate on its shin and a line of gold down its edge.
        rib.Add(
            Hull(
                FortressPaints.Crimson, .8f, new(-11, 4, -thickness * .7f), new(-11, 4, thickness * .7f), new(5, h * .42f, -thickness * .5f),
                new(5, h * .42f, thickness * .5f), new(12, 4, -thickness * .7f), new(12, 4, thickness * .7f), new(18, h * .42f, -thickness * .5f),
                new(18, h * .42f, thickness * .5f)));
        return rib.Add(Tube(FortressPaints.Gold, 1.1f, 4, new Vector3(9, h * .46f, 0), new(9.4f, h * .6f, 0), new(3, h * .8f, 0), new(-7, h * .945f, 0)));
    }

    /// <summary>A pillar that stands in the way, filled with fire: as thick as the course says.</summary>
    public static Solid Rod(float radius, float height, Paint fire)
    {
        var rod = Lathe(
            FortressPaints.Armour, 10, (radius * 1.5f, 0), (radius * 1.5f, 5), (radius * 1.05f, 9), (radius, 12), (radius, height - 12),
            (radius * 1.2f, height - 8), (radius * 1.2f, height));
        for (float y = 18; y < height - 20; y += 26)
            rod.Add(
                Lathe(fire, 10, (radius * .98f, y), (radius * 1.03f, y + .4f), (radius * 1.03f, y + 5), (radius * .98f, y + 5.4f)),
                Lathe(FortressPaints.Gold, 10, (radius, y + 7), (radius * 1.12f, y + 8), (radius * 1.12f, y + 10), (radius, y + 11)));
        return rod;
    }

    /// <summary>A pipe from one point to another with flanges, as thick as the course says.</summary>
    public static Solid Pipe(Vector3 from, Vector3 to, float radius)
    {
        var pipe = Tube(FortressPaints.Copper, radius, 10, from, to);
        for (int i = 1; i < 8; i++)
        {
            var at = Vector3.Lerp(from, to, i / 8f);
            var along = Vector3.Normalize(to - from);
            pipe.Add(
                Tube(i % 4 == 0 ? FortressPaints.Ember : FortressPaints.Steel, radius * 1.14f, 10, at - along * 1.6f, at + along * 1.6f));
        }
        return pipe;
    }

    /// <summary>Darker towards the foot and under what hangs over.</summary>
    public static Mesh Shaded(Mesh mesh, float foot, float top, float least = .35f)
    {
        foreach (ref var v in mesh.Vertices.AsSpan())
        {
            float open = least + (1 - least) * Field.Step(foot, top, v.Position.Y);
            v.Color = v.Color with { A = Color32.Round(v.Normal.Y < -.6f ? open * .6f : open) };
        }
        return mesh;
    }
}
