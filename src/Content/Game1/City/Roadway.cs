/*
 * Builds the ground of the street as meshes for a StageSet: the road surface, its painted lines
 * and the crossings. Lay gathers bands of road, kerb and pavement, has Shaded darken them and
 * joins them as outline, which is drawn at any distance. Mark and AddCrossing join their paint
 * with Rank.Middle, which is drawn only to a limited reach. No call depends on an earlier one:
 * positions are given aside from the course and in z along it.
 */
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>The street itself: asphalt, lanes, kerbs and pavement, along the course.</summary>
internal static class Roadway
{
    /// <summary>
    /// Paint lies this far above the asphalt, which Lay puts at height 0; at equal heights the two
    /// would flicker through each other.
    /// </summary>
    private const float LineHeight = .14f;

    /// <summary>Asides of the lines between lanes.</summary>
    private static readonly float[] Lanes = [29.5f, 52, 74.5f];

    /// <summary>Road and pavements from front to front.</summary>
    public static void Lay(StageSet city, float z0, float z1, bool hasPavement = true)
    {
        const float kerb = CityPlan.KerbAside, front = CityPlan.FrontAside, raised = CityPlan.PavementHeight;
        var ground = new Solid();
        // Shaded sets light at vertices only, so the edges at 60 give the road points of its own
        // between the darker kerbs.
        ReadOnlySpan<float> edges = [-kerb, -60, 60, kerb];
        for (int i = 0; i + 1 < edges.Length; i++) ground.Add(CityPlan.Way.Band(CityPaints.Road, edges[i], edges[i + 1], 0, z0, z1));
        if (hasPavement)
        {
            foreach (int side in (ReadOnlySpan<int>)[1, -1])
            {
                ground.Add(
                    CityPlan.Way.Sided(CityPaints.Kerb, side, kerb, kerb + 2.5f, raised, z0, z1),
                    CityPlan.Way.Riser(CityPaints.Kerb, side * kerb, 0, raised, z0, z1),
                    CityPlan.Way.Sided(CityPaints.Pavement, side, kerb + 2.5f, front + 2, raised, z0, z1));
            }
        }
        city.Join(Shaded(Mesh.From(ground)));
    }

    /// <summary>White lines between the lanes, and the places to park at the kerb.</summary>
    public static void Mark(StageSet city, float z0, float z1, bool hasMedian)
    {
        var lines = new Solid();
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            foreach (float lane in Lanes[..2])
            {
                // Dashes of 18 every 40 leave gaps of 22. One may start just short of z1 - 12 and
                // so end almost 6 beyond z1.
                for (float z = z0; z < z1 - 12; z += 40)
                    lines.Add(CityPlan.Way.Sided(Palette.WhiteLine, side, lane - .5f, lane + .5f, LineHeight, z, z + 18));
            }
            lines.Add(CityPlan.Way.Sided(Palette.WhiteLine, side, Lanes[2] - .4f, Lanes[2] + .4f, LineHeight, z0, z1));
            for (float z = z0 + 20; z < z1; z += 58)
                lines.Add(CityPlan.Way.Sided(Palette.WhiteLine, side, Lanes[2], CityPlan.KerbAside - 1, LineHeight, z, z + .9f));
            float middle = hasMedian ? 9 : 1.6f;
            lines.Add(CityPlan.Way.Sided(Palette.YellowLine, side, middle, middle + .7f, LineHeight, z0, z1));
        }
        city.Join(Mesh.From(lines), Rank.Middle);
    }

    /// <summary>Broad stripes where people cross, with a line to stop at before them.</summary>
    public static void AddCrossing(StageSet city, float z)
    {
        const float length = 22;
        var stripes = new Solid();
        for (float a = -CityPlan.KerbAside + 5; a < CityPlan.KerbAside - 6; a += 9)
            stripes.Add(CityPlan.Way.Band(Palette.WhiteLine, a, a + 4.6f, LineHeight, z, z + length));
        // The right half stops 5.6 before the stripes; the left half, coming the other way, stops
        // 5.6 beyond their far edge.
        stripes.Add(CityPlan.Way.Band(Palette.WhiteLine, 10, CityPlan.KerbAside - 3, LineHeight, z - 8, z - 5.6f));
        stripes.Add(CityPlan.Way.Band(Palette.WhiteLine, 3 - CityPlan.KerbAside, -10, LineHeight, z + length + 5.6f, z + length + 8));
        city.Join(stripes, Rank.Middle);
    }

    /// <summary>Less light reaches the ground beside the houses.</summary>
    private static Mesh Shaded(Mesh ground)
    {
        foreach (ref var v in ground.Vertices.AsSpan())
        {
            // Measured from the course's middle at this z, so the shade follows the bends.
            float aside = MathF.Abs(v.Position.X - CityPlan.Way.Course.CenterAt(v.Position.Z).X);
            float open = 1 - .5f * Field.Step(CityPlan.KerbAside - 30, CityPlan.FrontAside, aside);
            v.Color = v.Color with { A = Color32.Round(open) };
        }
        return ground;
    }
}
