using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Space.SpacePaints;

namespace Tarvik.Content.Game2.Space;

/// <summary>
/// "Cruiser01Prefab": a whale of iron that spits its brood out of its gills. It is seen from above and behind, so its back
/// carries the drawing: plates like tiles, a red crest, glowing gills, and flukes with the engines.
/// </summary>
public static class Carrier
{
    private static readonly Paint Back = new(0x2E4654, .55f, .35f, 0, Surfaces.Armour, 80);
    private static readonly Paint CrestRed = new(0x74100F, .25f, 0, .12f, Surfaces.Armour, 30);
    private static readonly Paint Patch = new(0xD2D0C4, .45f, .05f, 0, Surfaces.Armour, 50);
    private static readonly Paint Belly = new(0x8F9894, .45f, .1f, 0, Surfaces.Armour, 70);

    /// <summary>
    /// Half width, height of the back and depth of the belly, from the tail to the snout. From the gills back to the flukes the belly is
    /// open: the brood turn about and leave below it.
    /// </summary>
    private static readonly (float Z, float Wide, float High, float Deep)[] Form =
    [
        (-290, 17, 12, 12), (-235, 26, 22, 18), (-180, 38, 33, 26), (-120, 53, 43, -4), (-60, 67, 51, -4), (0, 78, 56, -4),
        (55, 85, 58, -4), (95, 86, 56, -8), (150, 78, 52, -8), (205, 80, 47, -8), (250, 72, 38, 38), (292, 46, 24, 28),
    ];

    /// <summary>The fire in its gills lights whatever it passes.</summary>
    public static ModelData Model() => new(
    [
        new NodeData("Cruiser", -1, Vector3.Zero, Quaternion.Identity, Vector3.One, Build()),
        new NodeData("fire right", 0, new(150, -20, 147), Quaternion.Identity, Vector3.One, Lamp: new LampData(FurnaceLight * 2.4f, 330)),
        new NodeData("fire left", 0, new(-130, -20, 147), Quaternion.Identity, Vector3.One, Lamp: new LampData(FurnaceLight * 2.4f, 330)),
        new NodeData("fire behind", 0, new(0, 10, -400), Quaternion.Identity, Vector3.One, Lamp: new LampData(FurnaceLight * 1.6f, 260)),
    ], []);

    private static MeshData Build()
    {
        var ship = new Solid();
        for (int i = 0; i + 1 < Form.Length; i++) ship.Add(Plate(i));
        ship.Add(Crest(), Fluke().Both(), Fin().Both());
        ship.Add(Gill(94, 1.15f).Move(0, 36, 0), Gill(82, .95f).Mirrored().Move(0, 36, 0));
        ship.Add(Bridge());
        var mesh = Occlusion.Cull(Mesh.From(ship, 44, .16f));
        Occlusion.Bake([mesh], 26, 40, .10f, 1.5f);
        return Mesh.ToData((SurfaceKind.Solid, mesh), (SurfaceKind.Glow, Plumes()));
    }

    /// <summary>Each plate's rear edge stands over the next one's front.</summary>
    private static Solid Plate(int i)
    {
        var (a, b) = (Form[i], Form[i + 1]);
        Vector3[] End((float Z, float Wide, float High, float Deep) f, float grown, float z) =>
        [
            new(f.Wide + grown, 4, z), new(f.Wide * .80f + grown, f.High * .66f + grown, z), new(f.Wide * .34f, f.High + grown, z),
            new(f.Wide * .86f, -f.Deep * .62f, z), new(f.Wide * .42f, -f.Deep, z),
        ];
        var plate = Solid.SymHull(Back, 2.4f, [.. End(a, 5, a.Z - 7), .. End(b, 0, b.Z)]);
        plate.Repaint(f => f.Normal.Y < -.25f ? Belly : f.Paint);
        if (i is > 1 and < 10)
        {
            foreach (float side in new[] { -1f, 1 })
            {
                var slope = new Vector3(side * .62f, .78f, 0);
                if (i % 3 == 0) plate.Vent(slope, 9, 4, 5, Dark, Pipe);
                else if (i % 3 == 1) plate.Plate(slope, 8, 2.5f, Back.Dim(1.25f));
                // An orca's patch behind the eye, and cabins along the flanks.
                plate.Repaint(new Vector3(side, .28f, 0), i >= 8 ? Belly : Cabins, .93f);
            }
        }
        if (i is 8 or 9) plate.Repaint(f => MathF.Abs(f.Normal.X) > .3f && f.Normal.Y > .2f && f.Paint == Back ? Patch : f.Paint);
        return plate;
    }

    /// <summary>Blades along the spine, each rooted in the plate that it stands on.</summary>
    private static Solid Crest()
    {
        var crest = new Solid();
        for (int i = 1; i < Form.Length - 2; i++)
        {
            float rear = Form[i].Z - 42, front = Form[i].Z + 14;
            float low = BackAt(rear) - 3, high = BackAt(front) - 3;
            crest.Add(
                Solid.SymHull(
                    CrestRed, 1.6f, new(8, low, rear), new(8, high, front), new(2, low + 27, rear - 15), new(2, high + 9, front - 16)));
            crest.Add(
                Solid.SymHull(
                    Back.Dim(.7f), 1.2f, new(13, low - 2, rear - 8), new(12, high - 2, front + 6), new(9, low + 6, rear - 4),
                    new(8, high + 5, front)));
            if (i % 3 == 0) crest.Add(Solid.Box(Beacon, .4f, 0, low + 25, rear - 13, 2.4f, 3, 2.4f));
        }
        return crest;
    }

    /// <summary>Height of the back at a place, without the rims of the plates.</summary>
    private static float BackAt(float z)
    {
        int next = Math.Clamp(Array.FindIndex(Form, f => f.Z > z), 1, Form.Length - 1);
        var (a, b) = (Form[next - 1], Form[next]);
        return float.Lerp(a.High, b.High, (z - a.Z) / (b.Z - a.Z));
    }

    /// <summary>A mouth in the flank with fire behind its slats: here the brood comes out.</summary>
    private static Solid Gill(float x, float size)
    {
        var gill = Solid.Hull(Back, 3, new(x - 34, 26, 92), new(x - 34, 26, 200), new(x + 6, 14, 100), new(x + 6, 14, 194), new(x + 10, -8, 104), new(x + 10, -8, 190), new(x - 30, -50, 96), new(x - 30, -50, 196), new(x + 2, -46, 110), new(x + 2, -46, 186));
        for (int i = 0; i < 4; i++)
        {
            float z = 116 + i * 21;
            gill.Add(Solid.Box(Furnace, 0, x + 7, -16, z, 8, 40 * size, 12).RotZ(-6, new(x, -16, z)));
            gill.Add(Solid.Hull(Belly, 1, new(x + 2, 18, z + 8), new(x + 2, 18, z + 13), new(x + 25, 4, z + 1), new(x + 25, 4, z + 4), new(x + 24, -30, z + 1), new(x + 24, -30, z + 4), new(x, -44, z + 8), new(x, -44, z + 13)));
        }
        return gill.Add(Solid.Box(Furnace, 0, x - 12, 23, 146, 4, 2, 84).RotZ(-16, new(x - 12, 23, 146)));
    }

    private static Solid Fluke()
    {
        Vector2[] outline = [new(8, -246), new(50, -262), new(118, -318), new(140, -356), new(104, -344), new(58, -322), new(8, -312)];
        var fluke = Solid.Extrude(Back, 13, 3, outline).RotX(90).Scale(1, 1, 1);
        fluke.Add(Solid.Extrude(Red, 15, 1.4f, new(108, -316), new(140, -356), new(112, -346)).RotX(90));
        foreach (float x in new[] { 34f, 72 })
        {
            var jet = Solid.Lathe(Pipe, 12, (11, -26), (14, -22), (15, 10), (10, 26), (0, 28)).RotX(90);
            fluke.Add(jet.Move(x, 0, -300 - x * .22f), Solid.Lathe(Furnace, 12, (0, 0), (10.5f, .1f)).RotX(90).Move(x, 0, -324 - x * .22f));
        }
        return fluke;
    }

    private static Solid Fin() =>
        Solid.Extrude(Back, 10, 2.6f, new(70, 70), new(128, 10), new(170, -62), new(142, -58), new(96, -34), new(66, -10)).RotX(90).RotZ(-14, new(70, 0, 0)).Move(0, 2, 0);

    private static Solid Bridge()
    {
        var bridge = Solid.SymHull(Belly, 2, new(22, 34, 222), new(18, 58, 214), new(26, 40, 172), new(20, 64, 178), new(10, 40, 244));
        return bridge.Repaint(new Vector3(0, .4f, 1), Cabins with { Emission = .7f }, .6f);
    }

    private static Mesh Plumes()
    {
        var air = new Air();
        foreach (float x in new[] { -72f, -34, 34, 72 })
        {
            float z = -326 - MathF.Abs(x) * .22f;
            air.Shaft(new(x, 0, z + 14), new(x, 0, z - 110), 26, 7, new(1, .42f, .12f), 2.6f);
            air.Disc(new(x, 0, z), -Vector3.UnitZ, 26, new(1, .5f, .2f), 1.4f, 0, 12);
        }
        return air.ToMesh();
    }
}
