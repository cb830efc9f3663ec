using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.City.GardenCityPaints;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.City;

/// <summary>What was left standing when the festival was called off. Few faces: each bursts into three pieces.</summary>
internal static class Vehicles
{
    /// <summary>A lorry dressed as the festival's sun, 110 long.</summary>
    public static ModelData Lorry()
    {
        var lorry = new Solid();
        lorry.Add(SymHull(White, 1, new(17, 6, 54), new(17, 22, 54), new(14, 40, 44), new(14, 40, 26), new(17, 6, 26)));
        lorry.Add(SymHull(Palette.Glass, .5f, new(15.6f, 23, 54.6f), new(13, 37, 46), new(15.6f, 23, 52), new(13, 37, 44)));
        lorry.Add(Box(Vermilion, 1, 0, 15, -16, 38, 13, 78), Box(Cloth, .5f, 0, 23, -16, 41, 4, 81));
        for (int i = 0; i < 6; i++)
        {
            foreach (float x in (ReadOnlySpan<float>)[-19.6f, 19.6f]) lorry.Add(Box(White, .4f, x, 14, -48 + i * 13, 1.2f, 8, 5));
        }
        foreach (float z in (ReadOnlySpan<float>)[40, -14, -38])
            foreach (float x in (ReadOnlySpan<float>)[-15, 15]) lorry.Add(Lathe(Palette.Rubber, 10, (0, -3), (8, -3), (8, 3), (0, 3)).RotZ(90).Move(x, 8, z));
        lorry.Add(SunDisc().Move(0, 25, -16));
        var garland = new Grove(61);
        foreach (float x in (ReadOnlySpan<float>)[-17, 17]) garland.Row(new(x, 24, 20), new(x, 24, -54), 13, 9, 4);
        return ModelData.Of("camion", Kit.Mesh.ToData((SurfaceKind.Solid, Kit.Mesh.From(lorry)), (SurfaceKind.Foliage, garland.ToMesh())));
    }

    private static Solid SunDisc()
    {
        const int rays = 9;
        var sun = new Solid();
        var half = new Vector2[rays + 3];
        for (int i = 0; i < half.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / (half.Length - 1));
            half[i] = new Vector2(cos, sin) * 24;
        }
        sun.Add(Extrude(Brass, 5, .8f, half));
        for (int i = 0; i < rays; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * (i + .5f) / rays);
            Vector2 along = new(cos, sin), side = new(-sin, cos);
            float length = i % 2 == 0 ? 50 : 40;
            sun.Add(Extrude(i % 2 == 0 ? Cloth : Vermilion, 2.4f, 0, along * 25 - side * 4.4f, along * length, along * 25 + side * 4.4f));
        }
        return sun;
    }

    /// <summary>Round as a drop, 44 long.</summary>
    public static ModelData Car()
    {
        var paint = new Paint(0x3E9C96, .7f, .1f);
        var car = SymHull(paint, .8f, new(8.6f, 3.4f, 20), new(9.6f, 8, 17), new(9.8f, 9, -15), new(8.4f, 4, -22), new(6, 11, 10), new(7, 11.5f, -18));
        car.Add(SymHull(Palette.Glass, .5f, new(8.2f, 10.6f, 8), new(6.2f, 17, 1), new(6.4f, 17, -9), new(8.2f, 10.6f, -17)));
        car.Add(SymHull(White, .5f, new(6.2f, 16.6f, 1.4f), new(6.4f, 16.6f, -9.6f), new(5, 18, -.5f), new(5, 18, -8)));
        foreach (float z in (ReadOnlySpan<float>)[12.5f, -13])
            foreach (float x in (ReadOnlySpan<float>)[-8.4f, 8.4f]) car.Add(Lathe(Palette.Rubber, 10, (0, -1.8f), (4.6f, -1.8f), (4.6f, 1.8f), (0, 1.8f)).RotZ(90).Move(x, 4.6f, z));
        foreach (float x in (ReadOnlySpan<float>)[-6, 6]) car.Add(Box(Palette.TailLight, .2f, x, 8, -21, 3, 1.6f, 1));
        return ModelData.Of("car", Kit.Mesh.From(car).ToData());
    }
}
