using System.Numerics;
using Tarvik.Content.Game2.Robots;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Kit.Palette;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Shots;

/// <summary>The hero's missile and plasma gun, of the same shells and brass as the hero.</summary>
internal static class HeroArms
{
    private static readonly HeroPaints Paints = HeroPaints.ByArmour[2];
    private static readonly Paint Spark = new(0x9C8CFF, .5f, 0, .56f);
    private static readonly Paint SparkGlow = new(0x7A6AFF, 0, 0, .05f);

    /// <summary>Seven long: three wing-cases folded round a core of light.</summary>
    public static ModelData Missile()
    {
        var missile = Lathe(HeroPaints.Hot, 9, (.2f, -3), (.5f, -2.4f), (.55f, 1.4f), (.35f, 2.2f)).RotX(90);
        missile.Add(Lathe(Paints.Edge, 9, (.62f, 1.5f), (.66f, 1.9f), (.42f, 2.8f), (.12f, 3.9f), (0, 4.1f)).RotX(90));
        missile.Add(Lathe(Steel, 9, (0, -2.9f), (.34f, -2.9f), (.62f, -3.5f), (.7f, -3.5f), (.66f, -2.5f), (.5f, -2.3f)).RotX(90));
        var shell = new WingCase(5.2f, 1.45f) { Arch = .34f, Root = .55f, Tip = .3f, Broadest = .5f, Joints = [.35f], BareFrom = .84f, Thickness = .12f, Rim = .12f, Curl = .5f }.Build(Paints);
        shell.RotX(90).Move(0, .5f, 2);
        for (int i = 0; i < 3; i++) missile.Add(shell.Copy().RotZ(i * 120));
        return ShotModels.Alone("Missile", missile, null, 1);
    }

    /// <summary>Held like the rifles: along -y, its grip at the origin.</summary>
    public static ModelData PlasmaGun() => ShotModels.Alone("PlasmaGun", Gun().RotX(90), null, 3);

    /// <summary>The same gun, half again as large, as it turns over the ground in a ring of light.</summary>
    public static ModelData LyingPlasmaGun()
    {
        var gun = Gun().Move(0, 0, -4).Scale(1.5f).RotX(-14).Move(0, 7, 0);
        gun.Add(Lathe(Spark, 28, (10.6f, 0), (11, .3f), (11.4f, 0), (11, -.3f), (10.6f, 0)));
        for (int i = 0; i < 3; i++) gun.Add(Box(Paints.Edge, .15f, 11, 0, 0, 1.6f, .9f, 2.6f).RotY(i * 120 + 30));
        var halo = Lathe(SparkGlow, 24, (11, 0), (10.4f, 9), (7, 16), (0, 19)).Add(Lathe(SparkGlow, 20, (8, 0), (7.4f, 8), (5, 13), (0, 15)));
        return ShotModels.Alone("PlasmaGun", gun, halo, 4);
    }

    /// <summary>Two brass claws round a caught storm. It looks to +z, as long as the rifles.</summary>
    private static Solid Gun()
    {
        var gun = Box(Dark, .08f, 0, -.4f, 0, .9f, 4, 1.1f);
        gun.Add(SymHull(Paints.Under, .2f, new(.95f, 1.1f, -4.4f), new(.9f, 1, 3), new(1.1f, 3, -4.6f), new(.8f, 3.1f, 3.2f), new(.5f, 3.7f, -2)));
        gun.Add(Lathe(Paints.Under, 12, (0, 0), (1.3f, 0), (1.7f, .9f), (1.7f, 2.4f), (1.1f, 3), (0, 3)).RotX(90).Move(0, 2.1f, 1.4f));
        gun.Add(Lathe(Spark, 12, (1.72f, 0), (1.86f, .1f), (1.86f, .4f), (1.72f, .5f)).RotX(90).Move(0, 2.1f, 2.6f));
        gun.Add(Ball(Spark, 1.15f, 10).Move(0, 2.1f, 6.2f), Ball(Spark with { Emission = .7f }, .45f, 8).Move(0, 2.1f, 9.4f));
        var claw = Blade(Paints.Edge, .8f, .16f, t => 1.15f - .7f * t, Curve(4, new Vector2(.9f, 3.6f), new(2.3f, 5.6f), new(2.0f, 8.2f), new(.5f, 10.6f))).RotX(90);
        for (int i = 0; i < 3; i++) gun.Add(claw.Copy().RotZ(i * 120 + 90).Move(0, 2.1f, 0));
        var cover = new WingCase(7, 2.5f) { Arch = .8f, Root = .6f, Tip = .3f, Joints = [.4f], BareFrom = .86f, Thickness = .2f, Rim = .18f, Curl = .6f }.Build(Paints).RotX(-90).Move(0, 3.2f, -4);
        return gun.Add(cover);
    }
}
