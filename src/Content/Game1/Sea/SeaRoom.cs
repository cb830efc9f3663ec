/*
 * Builds the whole level as one model: first the land, then what stands on it. The bed is baked,
 * trimmed to what can be seen and cut into slices, after which each builder adds its pieces
 * through one SeaSite. Finish has to come after the last of them and before the room is built.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>All that is seen of the sea.</summary>
public static class SeaRoom
{
    /// <summary>Toward the noon sun.</summary>
    public static readonly Vector3 Sun = new(0.22f, 1, 0.26f);

    private const float Slice = 120;

    private static readonly float[] ViewDistances = [30, 90, 190, 340, 560];

    internal static ModelData Build()
    {
        var room = new Arrangement("Sea");
        var bed = SeaBed.Build();
        Occlusion.Bake([bed], 60, 20, .2f);
        Sunlight.Bake([bed], [bed], Sun, 300, .1f);
        // Comes after both bakes, so that land which is never seen still darkens what is.
        bed = Sight.Trim(bed, [bed], Eyes);
        new Slices(room, Slice).Cut(bed).Finish();
        var site = new SeaSite(room);
        CoralGarden.Plant(site);
        SunkenCity.Build(site);
        SunkenFleet.Build(site);
        BeastTraces.Leave(site);
        DeepLife.Build(site);
        BeastNest.Build(site);
        Swimmers.Release(site);
        SeaLight.Fill(site);
        site.Finish();
        return room.Build();
    }

    /// <summary>Places along the course from which something might be seen; in the arena cameras look all ways.</summary>
    private static IEnumerable<Vector3> Eyes(Vector3 place)
    {
        var way = Level5.Course;
        bool isArena = place.Z > Level5.Abyss;
        foreach (float back in ViewDistances)
        {
            // Eyes go no further than z 4560: for a place at 5000, 30 back gives 4560 and 560 back
            // gives 4440. Before the start, the section is read at -35 while the eye keeps its own
            // z.
            float z = MathF.Min(place.Z - back, 4560);
            var section = way.SectionAt(MathF.Max(z, -35));
            yield return new(section.Center.X, section.Center.Y, z);
            yield return new(section.Left + 10, section.Bottom + 25, z);
            yield return new(section.Right - 10, section.Top, z);
            yield return new(section.Right - 10, section.Bottom + 25, z);
            yield return new(section.Left + 10, section.Top, z);
        }
        if (!isArena) yield break;
        yield return new(398, -617, 4697);
        yield return new(260, -600, 4480);
        yield return new(540, -600, 4480);
    }
}
