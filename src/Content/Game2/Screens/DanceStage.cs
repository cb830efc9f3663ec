using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Screens;

/// <summary>
/// "dance-stage": where the robot dances while the names roll by. Built for a camera at the origin that looks along +z, 41
/// degrees wide: boards with a sun of brass around the dancer, folds of velvet behind, the festival's lanterns above. What the
/// spotlights throw is a part of its own, for the stage begins in the dark.
/// </summary>
internal static class DanceStage
{
    private const float Floor = -16.1f;

    /// <summary>Where it dances.</summary>
    private static readonly Vector3 Spot = new(-19, Floor, 60);

    private static readonly Paint Boards = new(0x2E2846, .6f, .1f, 0, Surfaces.Tiles, 46);
    private static readonly Paint Velvet = new(0x43204E, .3f);
    private static readonly Paint Brass = new(0xE3A93C, .74f, .55f);
    private static readonly Paint Jade = new(0x5CFFA6, .5f, 0, .45f);
    private static readonly Paint[] Lanterns = [new(0xFFC45A, .5f, 0, .42f), new(0xFF6A3A, .5f, 0, .40f), new(0xFFE6C0, .5f, 0, .36f)];

    public static ModelData Model()
    {
        var beams = new Air();
        beams.Shaft(new Vector3(-74, 62, 104), Spot, 4, 30, new Vector3(1, .74f, .36f), .2f);
        beams.Shaft(new Vector3(30, 66, 96), Spot, 4, 26, new Vector3(.34f, 1, .74f), .09f);
        beams.Disc(Spot + new Vector3(0, .5f, 0), Vector3.UnitY, 30, new Vector3(1, .78f, .44f), .7f);
        return new ModelData(
            [new NodeData("dance-stage", -1, Vector3.Zero, Quaternion.Identity, Vector3.One),
                Node("boards", Mesh.ToData((SurfaceKind.Solid, Mesh.From(Boarded().Add(Curtain(), Swags(), Garland(54, 26, 150, 17), Garland(66, 44, 172, 19)), 40)))),
                Node("beams", Mesh.ToData((SurfaceKind.Glow, beams.ToMesh())))], []);
    }

    private static NodeData Node(string name, MeshData mesh) => new(name, 0, Vector3.Zero, Quaternion.Identity, Vector3.One, mesh);

    private static Solid Boarded()
    {
        var floor = Crate(Boards, -210, Floor - 6, 26, 210, Floor - .5f, 250);
        floor.Add(Lathe(Boards.Dim(1.3f), 40, (21, -.5f), (20.4f, 0), (0, 0)).Move(Spot), Lathe(Brass, 40, (21.6f, -.5f), (21.2f, .12f), (20.2f, .12f), (20, 0)).Move(Spot));
        for (int i = 0; i < 24; i++)
        {
            float length = i % 2 == 0 ? 44 : 33;
            floor.Add(Extrude(Brass, .3f, 0, [new(-1.9f, 23.4f), new(1.9f, 23.4f), new(0, length)]).RotX(90).RotY(i * 15).Move(Spot + new Vector3(0, -.45f, 0)));
            floor.Add(Box(Jade, 0, 0, -.1f, 22.4f, 1.5f, .5f, .5f).RotY(i * 15 + 7.5f).Move(Spot));
        }
        return floor;
    }

    /// <summary>It hangs in a wide bow and comes forward at both sides.</summary>
    private static Solid Curtain()
    {
        const int folds = 30, steps = folds * 6;
        var curtain = new Solid();
        var group = new SmoothGroup();
        Vector3 At(int i, float y)
        {
            float t = 2f * i / steps - 1, fold = MathF.Sin(i * MathF.Tau / 6);
            // Closer together at the top, where it is gathered.
            return new Vector3(170 * t, y, 214 - 76 * t * t - fold * (y > 0 ? 3 : 5.5f));
        }
        for (int i = 0; i < steps; i++)
        {
            curtain.Faces.Add(new Face([At(i, Floor), At(i, 96), At(i + 1, 96), At(i + 1, Floor)], Velvet, group));
            curtain.Faces.Add(new Face([At(i, Floor + 3) - Vector3.UnitZ * .5f, At(i, Floor + 7) - Vector3.UnitZ * .5f, At(i + 1, Floor + 7) - Vector3.UnitZ * .5f, At(i + 1, Floor + 3) - Vector3.UnitZ * .5f], Brass, group));
        }
        return curtain;
    }

    /// <summary>Shells along the top, as on the hero's back.</summary>
    private static Solid Swags()
    {
        var swags = new Solid();
        for (int i = -4; i <= 4; i++)
        {
            var shell = new Solid();
            for (int k = 0; k < 7; k++)
            {
                var rib = Extrude(k % 2 == 0 ? Velvet : Velvet.Dim(.7f), 2, 0, [new(0, 0), new(-2.9f, -19), new(0, -21.4f), new(2.9f, -19)]);
                shell.Add(rib.Add(Extrude(Brass, 2.6f, 0, [new(-2.9f, -19), new(0, -21.4f), new(2.9f, -19), new(0, -20)])).RotZ((k - 3) * 17));
            }
            swags.Add(shell.Scale(1.12f, 1, 1).Move(i * 35, 79, 178 - i * i * 2.2f));
        }
        return swags;
    }

    private static Solid Garland(float atEnds, float middle, float z, int count)
    {
        float reach = .68f * z;
        Vector3 At(float t) => new(reach * t, middle + (atEnds - middle) * t * t, z);
        var garland = Tube(Palette.Cable, .25f, 3, [.. Enumerable.Range(0, 17).Select(i => At(i / 8f - 1))]);
        for (int i = 0; i < count; i++)
        {
            var lantern = Lathe(Lanterns[i % 3], 8, (.8f, -5), (2.3f, -4), (2.8f, -2.7f), (2.3f, -1.4f), (.8f, -.5f));
            garland.Add(lantern.Add(Lathe(Brass, 6, (.9f, -.6f), (.9f, .1f), (0, .2f))).Move(At((i + .5f) / count * 2 - 1)));
        }
        return garland;
    }
}
