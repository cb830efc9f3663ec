/*
 * Places burning bowls: a still stand, a flame that turns and sways, and a lamp above it. One
 * instance is meant to serve many bowls, as it builds the stand once and keeps one flame mesh for
 * each size asked for. Place does the whole job for one bowl and may be called in any order.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>Fire in a bronze bowl on a foot of stone; its flames never stand still.</summary>
internal sealed class FireBowl
{
    private const float Rim = 31;
    private static readonly Paint OuterFlame = new(0xFF7A1E, 0, 0, .21f);
    private static readonly Paint InnerFlame = new(0xFFC860, 0, 0, .27f);
    private static readonly Vector3 Light = new(2.1f, 1.12f, .48f);

    private readonly MeshData stand = Stonework.Baked(Stand(), 12, 0).ToData();
    /// <summary>
    /// Keyed by size because AddMoving gets a position and a rotation but no scale, so the size has
    /// to be in the vertices.
    /// </summary>
    private readonly Dictionary<float, MeshData> flames = [];

    /// <param name="range">How far it lights its surroundings.</param>
    public void Place(Arrangement room, Vector3 at, float size = 1, float range = 190)
    {
        room.Add(stand, at, Quaternion.Identity, new Vector3(size), 1300);
        // A phase taken from the place, so that bowls standing apart don't sway in step.
        float start = at.Z * .37f + at.X;
        if (!flames.TryGetValue(size, out var flame)) flames[size] = flame = Flame(size);
        room.AddMoving(flame, t =>
        {
            // Angle is multiplied by whole numbers below, so the pose at t = 1 equals that at t =
            // 0 and the loop has no jump. A factor such as 1.5 would break this.
            float angle = t * MathF.Tau;
            var lean = Quaternion.CreateFromYawPitchRoll(angle + start, .09f * MathF.Sin(angle * 2 + start), .08f * MathF.Sin(angle * 3));
            return (at + new Vector3(0, (Rim - 3 + 1.4f * MathF.Sin(angle * 4 + start)) * size, 0), lean);
        }, rounds: 46, steps: 12, reach: 1300);
        // The lamp's height grows with the bowl, 44 at size 1 and 55 at size 1.25, but its range
        // does not.
        room.AddLamp(at + new Vector3(0, (Rim + 13) * size, 0), Light, range);
    }

    private static Solid Stand()
    {
        var stand = Solid.Lathe(Stonework.Carved, 8, (9, 0), (9, 4), (5.4f, 7), (4.4f, 17), (6.5f, 21));
        // The profile climbs the outside, turns over the lip and comes back down inside, which
        // makes the bowl hollow.
        stand.Add(Solid.Lathe(SanctuaryPaints.Bronze, 14, (3, 19.5f), (8, 21), (12.5f, 25.5f), (14, Rim), (14.8f, Rim + .8f), (12.6f, Rim + .8f), (11, 27), (0, 26)));
        stand.Add(Solid.Lathe(SanctuaryPaints.Ember, 10, (11.4f, Rim - 3.4f), (7, Rim - 2), (0, Rim - 1.4f)));
        for (int i = 0; i < 4; i++) stand.Add(Solid.Hull(SanctuaryPaints.Bronze, .3f, new(13, 26, -1.5f), new(13, 26, 1.5f), new(15, 33, -1), new(15, 33, 1), new(18, 36, 0), new(12, 29, 0)).RotY(i * 90 + 45));
        return stand;
    }

    /// <summary>Crooked tongues: turning, they flicker.</summary>
    private static MeshData Flame(float size)
    {
        var flame = new Solid();
        void Tongue(Paint paint, float radius, float height, float bend, float turn, float off)
        {
            var tongue = Solid.Lathe(
                paint, 9, (radius * .5f, -1), (radius, height * .16f), (radius * .82f, height * .38f), (radius * .42f, height * .68f),
                (.2f, height));
            // The bend swings to one side at about a third of the height and to the other at the
            // tip. It must come before the turn, which then carries bend and offset round the axis
            // together.
            flame.Add(tongue.Warp(p => p with { X = p.X + off + bend * MathF.Sin(p.Y / height * 4.2f) }).RotY(turn));
        }
        Tongue(OuterFlame, 9.5f, 34, 2.6f, 0, .5f);
        Tongue(OuterFlame, 6, 25, 3, 130, 3.4f);
        Tongue(OuterFlame, 5.5f, 22, -2.6f, 250, 3.8f);
        Tongue(InnerFlame, 6.4f, 21, 1.8f, 60, .3f);
        return Mesh.From(flame.Scale(size)).ToData(SurfaceKind.Glow);
    }
}
