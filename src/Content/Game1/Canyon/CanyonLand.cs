/*
 * Turns the distance field of CanyonRock into a coloured mesh. Build samples the field in a fixed
 * box, thins the triangles, lets Coat colour the points and lastly has Paint store a surface in
 * each vertex. Coat and Paint both ask PaintAt, so colour and surface change at the same places.
 */
using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content;

/// <summary>The canyon's land as painted triangles.</summary>
internal static class CanyonLand
{
    private const float Cell = 6.5f;

    public static Mesh Build()
    {
        var course = Level4.Course;
        var skin = Skin.Field(CanyonPaints.Rock, CanyonRock.Distance, new(-560, -420, -330), new(560, 500, 7250), Cell);
        // Both limits grow with the distance from the corridor: .24 and 25 inside it, 1.04 and 45
        // at 100 units beside it.
        skin.Simplify(p => .24f + .008f * Beside(p), p => 25 + .2f * Beside(p));
        return Paint(skin.ToMesh(Coat));
    }

    /// <summary>How far a place lies beside the corridor.</summary>
    private static float Beside(Vector3 p)
    {
        var section = Level4.Course.SectionAt(p.Z);
        return MathF.Max(0, MathF.Max(MathF.Abs(p.X - section.Center.X) - section.Half, p.Y - section.Top));
    }

    private static (Vector3 Color, float Cover) Coat(Vector3 p, Vector3 n)
    {
        var paint = PaintAt(p);
        var color = paint.Color;
        // Uses the same shift and bed height of 27 as the wall ledges in CanyonRock, so the colour
        // bands follow the steps in the rock.
        float bed = (p.Y + 8 * SpatialNoise.At(p.X / 120, 0, p.Z / 120)) / 27;
        float tone = SpatialNoise.At(MathF.Floor(bed) * 5.3f, 1, 7);
        if (paint.Layer == Surfaces.Ice)
        {
            color = Vector3.Lerp(color, CanyonPaints.DeepIce, .5f + .5f * SpatialNoise.Layers(p.X / 60, p.Y / 30, p.Z / 60, 2));
        }
        else
        {
            color = Vector3.Lerp(color, tone > 0 ? CanyonPaints.PaleBed : CanyonPaints.DarkBed, MathF.Abs(tone) * .7f);
            // Streaks are stretched in height and fade out where the ground is level.
            float stain = Field.Step(.05f, .4f, SpatialNoise.Layers(p.X / 14, p.Y / 120, p.Z / 14, 2)) * (1 - MathF.Abs(n.Y));
            color *= 1 - stain * .22f;
        }
        return (color, paint.Metal);
    }

    private static Paint PaintAt(Vector3 p)
    {
        // On the ground places change in a straight line, under the planks that lie there.
        float ragged = p.Y < Level4.Course.SectionAt(p.Z).Bottom + 9 ? 0 : 22 * SpatialNoise.Layers(p.X / 50, p.Y / 50, 1, 2);
        float z = p.Z + ragged;
        // The first match wins, so the limits must rise along the course.
        return z switch
        {
            < Level4.Valley - 25 => CanyonPaints.MineRock,
            < Level4.Gorge - 200 => CanyonPaints.Rock,
            < Level4.Glacier - 15 => CanyonPaints.Beds,
            < Level4.Fortress + 15 => CanyonPaints.Ice,
            _ => CanyonPaints.Rock,
        };
    }

    private static Mesh Paint(Mesh mesh)
    {
        foreach (ref var v in mesh.Vertices.AsSpan()) v.Surface = Mesh.PackSurface(PaintAt(v.Position));
        return mesh;
    }
}
