using System.Numerics;
using Tarvik.Content.Game2.Robots;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Screens;

/// <summary>
/// "ShopPressPrefab": the front half of the cocoon in which the robot sheds one armour and grows the next. A wing-case of the
/// hero's own kind, as large as a gate, hinged at the origin and reaching along +x; its back looks toward +z.
/// </summary>
public static class ShopPress
{
    private const float Width = 25;
    private const float Height = 37;

    private static readonly Paint Brass = new(0xE3A93C, .74f, .55f);
    private static readonly Paint Jade = new(0x5CFFA6, .5f, 0, .30f);
    private static readonly Paint Iron = new(0x3A3848, .6f, .5f, 0, Surfaces.Armour, 8);

    /// <summary>The room is black; it brings its own light.</summary>
    public static readonly (Vector3 At, Color Light)[] Lamps = [(new(24, 13, 13), new(.95f, .82f, .70f)), (new(2, -12, 16), new(.22f, .30f, .75f))];

    public static ModelData Model() => ModelData.Of("press", Mesh.ToData((SurfaceKind.Solid, Shaded(Build()))));

    private static Mesh Shaded(Solid solid)
    {
        var mesh = Mesh.From(solid);
        Occlusion.Bake([mesh], 9, 64, .12f, 1.3f);
        return mesh;
    }

    private static Solid Build()
    {
        var press = new Solid();
        press.Add(Case(Height, Width, 4.6f).Move(Width / 2, Height / 2, 0));
        // A second, shorter case lies on the first, as on the hero's back.
        press.Add(Case(Height * .52f, Width * .72f, 3.6f).Move(Width * .36f + 1.2f, Height / 2 + .2f, 2.1f));
        // Lights along the free edge: the only part of it that is seen before it has closed.
        for (int i = 0; i < 11; i++)
        {
            float t = .14f + .07f * i, half = Width / 2 * Outline(t);
            press.Add(Solid.Box(Jade, .08f, 1.70f * half, Height * (.5f - t), 2.45f, .5f, 1.5f, .5f));
        }
        foreach (float y in (ReadOnlySpan<float>)[-11, 0, 11])
        {
            press.Add(Solid.Lathe(Iron, 14, (0, -2.6f), (1.5f, -2.6f), (1.5f, 2.6f), (0, 2.6f)).Move(0, y, 0));
            press.Add(Solid.Hull(Brass, .2f, new(0, y - 1.1f, -.7f), new(0, y + 1.1f, -.7f), new(6.4f, y - .5f, 1.7f), new(6.4f, y + .5f, 1.7f), new(0, y - 1.1f, 1.3f), new(0, y + 1.1f, 1.3f), new(6.2f, y - .5f, 3.1f), new(6.2f, y + .5f, 3.1f)));
        }
        return press;
    }

    private static float Outline(float t) => t < .45f ? 1 - .20f * MathF.Pow(1 - t / .45f, 2) : 1 - .54f * MathF.Pow((t - .45f) / .55f, 2.1f);

    /// <summary>Its straight edge is the one at the hinge.</summary>
    private static Solid Case(float height, float width, float arch) => new WingCase(height, width)
    {
        Arch = arch,
        Straight = 1,
        Root = .80f,
        Tip = .46f,
        Broadest = .45f,
        Thickness = .9f,
        Rim = 1.0f,
        Steps = 12,
        Joints = [.30f, .58f],
        BareFrom = .90f,
    }.Build(HeroPaints.ByArmour[2]);
}
