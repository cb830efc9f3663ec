/*
 * Builds a street-wide sign gantry for each z in Level1.Gantries and hands it to the StageSet.
 * Build goes through the pairs of names in turn, and Make turns a pair into a solid layer and a
 * glow layer at its first use. Gantries with the same pair share one MeshData, so a change to that
 * mesh shows wherever it stands.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.CityShapes;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content;

/// <summary>Bridges of signs across the street. They stand where the course has its beams, and fill them.</summary>
internal static class Gantry
{
    private static readonly (string Left, string Right)[] Directions = [
        ("OLD TOWN", "HARBOR"), ("MARKET", "BRIDGE"), ("STATION", "CENTER"), ("TUNNEL", "TOWERS"), ("STADIUM", "PLAZA")];

    public static void Build(StageSet city)
    {
        var made = new MeshData[Directions.Length];
        int next = 0;
        foreach (float z in Level1.Gantries)
        {
            // The index wraps: a sixth gantry has i = 5 % 5 = 0, finds that slot filled and skips
            // Make.
            int i = next++ % made.Length;
            city.KeepWhole(made[i] ??= Make(Directions[i].Left, Directions[i].Right));
            city.Place(made[i], 1, 0, 0, z, 2400);
        }
    }

    private static MeshData Make(string left, string right)
    {
        // Both beams hang on GantryHeight, low 5 under it and high 15 over it. The truss is thus
        // 20 tall, and the 17 high panels leave 1.5 free above and below.
        const float post = CityPlan.KerbAside + 4, low = Level1.GantryHeight - 5, high = Level1.GantryHeight + 15;
        var s = new Solid();
        var light = new Air();
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            s.Add(
                Box(CityPaints.Iron, 0, side * post, high / 2, -3, 2.4f, high, 2.4f),
                Box(CityPaints.Iron, 0, side * post, high / 2, 3, 2.4f, high, 2.4f),
                Box(CityPaints.Cast, 0, side * post, 2.4f, 0, 9, 5, 14));
            // Each brace climbs 13 while it crosses between the posts. The last one starts below
            // low, so it ends under low + 13, beneath the top beam.
            for (float y = 10; y < low; y += 13) s.Add(Bar(CityPaints.Iron, .9f, new(side * post, y, -3), new(side * post, y + 13, 3)));
        }
        foreach (float z in (ReadOnlySpan<float>)[-3, 3])
        {
            foreach (float y in (ReadOnlySpan<float>)[low, high]) s.Add(Box(CityPaints.Iron, 0, 0, y, z, post * 2, 1.6f, 1.6f));
        }
        for (float x = -post + 2; x < post - 10; x += 16.4f) s.Add(
            Bar(CityPaints.Iron, 1, new(x, low, 2), new(x + 8.2f, high, 2)),
            Bar(CityPaints.Iron, 1, new(x + 8.2f, high, 2), new(x + 16.4f, low, 2)));

        foreach (var (x, text) in (ReadOnlySpan<(float, string)>)[(-48, left), (48, right)])
        {
            var green = CityPaints.Petrol.Lit(.17f);
            // Text wider than 52 at size 6 is shrunk to fit beside the arrow: a width of 65 gives
            // 6 * 52 / 65 = 4.8.
            s.Add(
                Box(green, 0, x, (low + high) / 2, -4.4f, 74, 17, 1),
                SignText.Line(
                    CityPaints.Cream.Lit(.4f), text, SignWords.Face,
                    MathF.Min(6, 6 * 52 / SignText.Width(text, SignWords.Face, 6))).Move(x - 6, (low + high) / 2 + 1, -5.1f));
            // An arrow down to the lanes.
            var arrow = new Solid();
            arrow.Faces.Add(
                new Face(
                    [new(-1, 4, 0), new(1, 4, 0), new(1, -.5f, 0), new(3.4f, -.5f, 0), new(0, -4.6f, 0), new(-3.4f, -.5f, 0), new(-1, -.5f, 0)],
                    CityPaints.Cream.Lit(.4f), new SmoothGroup()));
            s.Add(arrow.Move(x + 29, (low + high) / 2, -5.1f));
            for (float lamp = x - 24; lamp < x + 30; lamp += 24) s.Add(Box(CityPaints.WarmTube, 0, lamp, low - 1.4f, -6, 8, .8f, 1.2f));
            light.Pool(new Vector3(x, (low + high) / 2, -5.6f), -Vector3.UnitZ, 40, new Vector3(.3f, .6f, .6f), .16f);
        }
        return Mesh.ToData((SurfaceKind.Solid, Mesh.From(s)), (SurfaceKind.Glow, light.ToMesh()));
    }
}
