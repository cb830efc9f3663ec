/*
 * Describes the land as one distance function in straight course coordinates and turns it into a
 * mesh. Distance blends cliffs, scattered stacks, obstacles made of land and the bed; Build
 * samples it on a grid, simplifies, bends and colours the result. SeaSite.Rest walks down the same
 * function to find where things stand, so a change of shape moves them too. Obstacles come in
 * world coordinates and pass through Straight before they are compared.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Field;

namespace Tarvik.Content;

/// <summary>
/// The land under water: bed, banks, stacks and cliffs. It is modelled along a straight and level course, x beside the
/// line and y over the floor, and bent to its place when it is done.
/// </summary>
internal static class SeaBed
{
    private const float Cell = 7;
    private const float Reach = 430;
    private const float Before = -280;
    private const float Beyond = 6050;

    private static readonly Course Way = Level5.Course;

    private readonly record struct Stack(Vector3 Foot, float Radius, float Height);

    /// <summary>
    /// Must stay below Way, which RaiseStacks reads while the static fields are set in order. For
    /// the same reason RaiseStacks asks Level5.Bed for heights: Distance would read this array
    /// while it is still null.
    /// </summary>
    private static readonly Stack[] Stacks = [.. RaiseStacks()];

    /// <summary>Obstacles that are land: all before the city, and the last ones.</summary>
    private static readonly Obstacle[] Grown = [.. Way.Obstacles.Where(IsGrown).Select(o => o with { From = Straight(o.From), To = Straight(o.To) })];

    public static bool IsGrown(Obstacle o) => o.From.Z is < Level5.City or > 3900;

    /// <summary>From the straight course into the world.</summary>
    public static Vector3 Bent(Vector3 p) => new(p.X + Way.CenterAt(p.Z).X, p.Y + Way.SectionAt(p.Z).Bottom, p.Z);

    /// <summary>
    /// Undoes Bent exactly, since both shifts depend on z alone and z stays as it is.
    /// </summary>
    public static Vector3 Straight(Vector3 p) => new(p.X - Way.CenterAt(p.Z).X, p.Y - Way.SectionAt(p.Z).Bottom, p.Z);

    public static Mesh Build()
    {
        var skin = Skin.Field(SeaPaints.Bed, Distance, new(-Reach, -45, Before), new(Reach, 330, Beyond), Cell);
        // Zero inside the corridor, growing to the side and above 170. At 100 units out the two
        // limits below go from .28 to 1.18 and from 24 to 44, so detail is spent near the way. It
        // reads straight coordinates, hence Simplify before Warp.
        float Beside(Vector3 p) => MathF.Max(0, MathF.Max(MathF.Abs(p.X) - Way.SectionAt(p.Z).Half, p.Y - 170));
        skin.Simplify(p => .28f + .009f * Beside(p), p => 24 + .2f * Beside(p));
        return skin.Warp(Bent).ToMesh(Coat);
    }

    /// <summary>Distance from the surface, negative inside the land.</summary>
    public static float Distance(Vector3 p)
    {
        float off = MathF.Abs(p.X), side = MathF.Sign(p.X) * 40;
        float inDeep = Step(Level5.Abyss - 120, Level5.Abyss + 240, p.Z);
        float rough = SpatialNoise.Layers((p.X + side) / 80, p.Y / 130, p.Z / 80, 3);
        // Positive over the way and negative inside the wall, which leans back with height. Common
        // then keeps only what is also below the rim.
        float cliff = 300 + 190 * inDeep + 75 * rough - 14 * SpatialNoise.Ridges(p.X / 30, p.Y / 90, p.Z / 30, 2) - off + p.Y * .15f;
        // The trench on the way down to the deep is narrow.
        float trench = Step(Level5.Abyss - 480, Level5.Abyss - 100, p.Z) * Step(Level5.Abyss + 330, Level5.Abyss + 60, p.Z);
        cliff -= 110 * trench;
        float rim = 175 + 90 * trench + 110 * SpatialNoise.Layers(p.X / 150, 2, p.Z / 150, 2);
        float land = Common(cliff * .8f, (p.Y - rim) * .75f, 12);

        foreach (var stack in Stacks)
        {
            // Saves time far from a stack. A stack that reached 90 units from its foot would be
            // cut off here.
            if (MathF.Abs(p.Z - stack.Foot.Z) > 90 || MathF.Abs(p.X - stack.Foot.X) > 90) continue;
            land = Join(land, Mushroom(p - stack.Foot, stack, rough), 10);
        }
        foreach (var grown in Grown)
        {
            if (p.Z < MathF.Min(grown.From.Z, grown.To.Z) - 80 || p.Z > MathF.Max(grown.From.Z, grown.To.Z) + 80) continue;
            land = Join(land, Standing(p, grown), grown.Kind == ObstacleKind.Beam ? 20 : 8);
        }
        float ground = (p.Y - Level5.Bed(p.X, p.Z) - 1.5f * SpatialNoise.Layers(p.X / 22, 5, p.Z / 22, 2)) * .85f;
        return Join(land, ground, 14);
    }

    /// <summary>A stem worn thin by the current under a broad head.</summary>
    private static float Mushroom(Vector3 p, Stack stack, float rough)
    {
        float r = stack.Radius, h = stack.Height;
        float stem = Rod(p, default, new(r * .3f, h, 0), r * 1.15f, r * .6f);
        float head = Egg(p, new(r * .2f, h * .92f, 0), new(r * 1.05f, r * .5f, r * .95f));
        return (Join(stem, head, 10) + 8 * rough) * .8f;
    }

    private static float Standing(Vector3 p, Obstacle o)
    {
        float rough = SpatialNoise.Layers(p.X / 15, p.Y / 24, p.Z / 15, 2);
        if (o.Kind != ObstacleKind.Beam) return Rod(p, o.From, o.To, o.Radius + 3, o.Radius - 1) * .9f - 4 * rough;
        // Pillars have returned by now, as their ends may share one x and this divides by the
        // difference.
        float t = Math.Clamp((p.X - o.From.X) / (o.To.X - o.From.X), 0, 1);
        // 1 in the middle and 2.1 at both ends: a beam of radius 10 swells to 21 where it meets
        // the cliffs. The rod runs on 190 units each way to be buried in them.
        float thick = 1 + 1.1f * MathF.Pow(MathF.Abs(2 * t - 1), 3);
        var along = Vector3.Normalize(o.To - o.From);
        return Rod(p, o.From - along * 190, o.To + along * 190, o.Radius, o.Radius) - o.Radius * (thick - 1) - 5 * rough;
    }

    private static IEnumerable<Stack> RaiseStacks()
    {
        float? Ground(float aside, float z)
        {
            bool isPlace = z < Level5.City - 60 || z is > Level5.Fleet + 100 and < Level5.Abyss;
            return isPlace && MathF.Abs(aside) > Way.SectionAt(z).Half + 34 ? Level5.Bed(aside, z) : null;
        }
        foreach (var foot in Scatter.Points(3, 900, new(-300, -150), new(300, Level5.Abyss), 74, Ground))
        {
            float radius = 10 + 15 * MathF.Abs(SpatialNoise.At(foot.X, 4, foot.Z));
            yield return new Stack(foot - Vector3.UnitY * 4, radius, 40 + 110 * MathF.Abs(SpatialNoise.At(foot.X / 3, 9, foot.Z / 3)));
        }
    }

    /// <summary>
    /// Gets points that are already bent. The sand's cover falls from 1 to .55 on the way down,
    /// while the rock turns to DeepRock.
    /// </summary>
    private static (Vector3 Color, float Cover) Coat(Vector3 p, Vector3 n)
    {
        var q = Straight(p);
        float deep = Step(Level5.Fleet + 300, Level5.Abyss + 100, q.Z);
        var rock = Vector3.Lerp(SeaPaints.Reef, SeaPaints.RedReef, Step(-.2f, .5f, SpatialNoise.Layers(p.X / 26, p.Y / 18, p.Z / 26, 2)));
        return (Vector3.Lerp(rock, SeaPaints.DeepRock, deep), 1 - .45f * deep);
    }
}
