using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Alien.AlienPaints;

namespace Tarvik.Content.Game2.Alien;

/// <summary>At both ends of the tube an eye of black glass opens for whoever flies. The pivots lie on the tube's axis.</summary>
internal static class TubeDoor
{
    private const float Radius = SkateTube.Radius + 6;

    public static ModelData Frame()
    {
        var gate = Mesh.Join(SkateTube.Gate(), SkateTube.GateLights());
        return Doorway.Finish("Door frame", gate.Move(new Vector3(0, -SkateTube.Middle, 0)));
    }

    /// <param name="side">-1 is the left leaf.</param>
    public static ModelData Leaf(int side)
    {
        var leaf = Doorway.HalfRing(IronLit, side, 96, Radius, 10);
        leaf.Add(Doorway.HalfRing(IronPlain, side, Radius - 16, Radius, 20), Doorway.HalfRing(IronPlain, side, 88, 104, 22));
        leaf.Add(Doorway.HalfRing(TubeMark, side, 80, 88, 16), Doorway.HalfRing(Glass, side, .5f, 80, 12));
        for (int i = 0; i < 6; i++)
        {
            float turn = -side * (15 + i * 30);
            leaf.Add(Solid.Hull(IronPlain, 1, new(-5, 104, -12), new(5, 104, -12), new(-5, 104, 12), new(5, 104, 12), new(-9, Radius - 14, -9), new(9, Radius - 14, -9), new(-9, Radius - 14, 9), new(9, Radius - 14, 9)).RotZ(turn));
            leaf.Add(Solid.Box(TubeLine, 0, 0, 168, 0, 3, 96, 25).RotZ(turn));
        }
        return Doorway.Finish(side < 0 ? "Door left" : "Door right", Mesh.From(leaf, 60, .1f));
    }
}
