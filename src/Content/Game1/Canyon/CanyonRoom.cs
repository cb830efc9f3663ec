/*
 * Puts the scenery of the canyon together into one ModelData. Build makes the land, bakes shade
 * and sunlight into it, trims it by the places that Eyes gives, and cuts it into slices together
 * with the river. One CanyonSite then passes through the builders of the single places. The order
 * matters: HangingIce reads the trimmed land, and the site is finished before the room is built.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>All that is seen of the canyon.</summary>
public static class CanyonRoom
{
    /// <summary>Toward the last sun, low on the right.</summary>
    public static readonly Vector3 Sun = new(0.80f, 0.46f, 0.12f);

    private const float Slice = 120;

    private static readonly float[] ViewDistances = [30, 90, 190, 350, 600, 1000, 1600];

    internal static ModelData Build()
    {
        var room = new Arrangement("Canyon");
        var land = CanyonLand.Build();
        // Both bakes take the whole land, before the trim, so that what is cut away afterwards
        // still counts for the shade.
        Occlusion.Bake([land], 70, 20, .2f);
        Sunlight.Bake([land], [land], Sun, 900);
        land = Sight.Trim(land, [land], Eyes);
        new Slices(room, Slice).Cut(land).Cut(River.Build()).Finish();
        CanyonWoods.Plant(room);
        var site = new CanyonSite(room);
        Mine.Furnish(site);
        ValleyBuildings.Build(site);
        MiningVillage.Build(site);
        HangingIce.Build(site, land);
        GlacierLight.Build(site);
        Fortress.Build(site);
        site.Finish();
        return room.Build();
    }

    /// <summary>Places along the course from which something might be seen: cameras look ahead, but for the dive.</summary>
    private static IEnumerable<Vector3> Eyes(Vector3 place)
    {
        // Up to seven distances give five eyes each. For a place at z 6400 the views from 30 and
        // 90 back would lie past the edge and drop out, which leaves 25 eyes, and the three of the
        // dive are added.
        foreach (float back in ViewDistances)
        {
            float z = place.Z - back;
            if (z > Level4.Edge) continue;
            var section = Level4.Course.SectionAt(MathF.Max(z, -35));
            float low = section.Bottom + 25, high = section.Top;
            yield return new(section.Center.X, section.Center.Y, z);
            yield return new(section.Left + 10, low, z);
            yield return new(section.Right - 10, high, z);
            yield return new(section.Right - 10, low, z);
            yield return new(section.Left + 10, high, z);
        }
        if (place.Z < Level4.Edge - 300) yield break;
        yield return new(5, 40, Level4.Edge);
        yield return new(20, -120, Level4.Edge + 130);
        yield return new(30, -300, Level4.Edge + 310);
    }
}
