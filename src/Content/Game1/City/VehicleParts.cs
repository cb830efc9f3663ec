using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content;

/// <summary>What the vehicles of the street share. All stand on y = 0 and look towards +z; what is seen is their back.</summary>
internal static class VehicleParts
{
    public static readonly Paint HeadLight = new(0xFFE8C0, .5f, 0, .55f);
    public static readonly Paint Indicator = new(0xFF9A20, .5f, 0, .60f);
    public static readonly Paint Cabin = new(0xFFC88A, .5f, 0, .22f);
    public static readonly Paint Chrome = new(0xA8ACB0, .85f, .9f);
    public static readonly Paint Plastic = new(0x1C1E22, .35f);

    /// <summary>A wheel on the right side, its outer face at x.</summary>
    public static Solid Wheel(float x, float z, float radius, float width)
    {
        var wheel = Lathe(
            Palette.Rubber, 12, (0, 0), (radius * .66f, 0), (radius * .94f, 0), (radius, width * .2f), (radius, width),
            (radius * .9f, width),
            (radius * .64f, width), (radius * .56f, width * .84f), (radius * .2f, width * .8f), (0, width * .9f));
        wheel.Repaint(
            f => f.Normal.Y > .4f && f.Points.All(p => p.X * p.X + p.Z * p.Z < radius * radius * .45f) ? Chrome.Dim(.7f) : f.Paint);
        return wheel.RotZ(-90).Move(x - width, radius, z);
    }

    /// <summary>Pairs of wheels in dark arches.</summary>
    public static Solid Axles(float half, float radius, float width, params float[] places)
    {
        var axles = new Solid();
        foreach (float z in places)
        {
            axles.Add(Wheel(half + .3f, z, radius, width));
            axles.Add(Lathe(Plastic, 14, (0, 0), (radius * 1.16f, 0), (radius * 1.16f, .4f), (0, .4f)).RotZ(-90).Move(half - .28f, radius, z));
        }
        return axles.Both();
    }

    /// <summary>A number plate, its face towards -z.</summary>
    public static Solid Plate(string number, float y, float z, float size = 1) =>
        Box(CityPaints.Cream, 0, 0, y, z, 4.4f * size, 1.2f * size, .12f)
        .Add(SignText.Line(Plastic, number, SignWords.Face, .8f * size).Move(0, y, z - .1f));

    /// <summary>The finished vehicle: one part, with a red glimmer behind its lamps.</summary>
    /// <param name="turn">How askew it was left on the road, in degrees to the right.</param>
    public static ModelData Finish(string name, Solid shape, float turn, float tailHeight, float tailZ, float tailAside)
    {
        var mesh = Mesh.From(shape, 0, .2f);
        mesh = Occlusion.Cull(mesh);
        Occlusion.Bake([mesh, Mesh.From(CityShapes.Sheet(CityPaints.Road, -60, 60, 0, -80, 80))], 9, 40, .2f);
        var light = new Air();
        foreach (int side in (ReadOnlySpan<int>)[1, -1]) light.Pool(
            new Vector3(side * tailAside, tailHeight, tailZ - .6f), -Vector3.UnitZ, 5, new Vector3(1, .1f, .06f), .5f);
        light.Pool(new Vector3(0, .2f, tailZ - 6), Vector3.UnitY, 12, new Vector3(1, .12f, .08f), .32f);
        var stand = Matrix4x4.CreateRotationY(turn * MathF.PI / 180);
        var data = Mesh.ToData((SurfaceKind.Solid, mesh.Apply(stand)), (SurfaceKind.Glow, light.ToMesh().Apply(stand)));
        return new ModelData(
            [new NodeData(name, -1, Vector3.Zero, Quaternion.Identity, Vector3.One, data, Plain: Plainer.Of(data, 1), PlainFrom: 330)], []);
    }
}
