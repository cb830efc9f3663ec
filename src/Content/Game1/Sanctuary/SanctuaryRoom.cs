/*
 * Puts the whole sanctuary into one arrangement: each part adds its own stone, then SetUpObstacles
 * and HangSockets add what depends on the course and the loose stones. One FireBowl serves all the
 * parts that have fires.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>All that is seen of the sanctuary.</summary>
internal static class SanctuaryRoom
{
    public static ModelData Build()
    {
        var room = new Arrangement("Sanctuary");
        var fire = new FireBowl();
        Gorge.Build(room, fire);
        SinkingGallery.Build(room, fire);
        HallOfColumns.Build(room, fire);
        CryptOfSigns.Build(room);
        RoundTemple.Build(room, fire);
        SetUpObstacles(room);
        HangSockets(room);
        return room.Build();
    }

    private static void SetUpObstacles(Arrangement room)
    {
        var cache = new Dictionary<(int, bool), MeshData>();
        foreach (var obstacle in Level3.Course.Obstacles)
        {
            if (obstacle.Kind == ObstacleKind.Beam)
            {
                var (from, to) = (obstacle.From, obstacle.To);
                var along = to - from;
                // The 70 is an overhang of 35 at both ends; the column is set down 35 before its
                // start to match. The stumps stand 16 past the ends, and so under the overhang.
                float reach = along.Length() + 70;
                var lying = Stonework.Column((int)from.Z, reach, obstacle.Radius + .5f, isWhole: false);
                // Turns the upright column into the direction of the beam. A beam must not be
                // vertical: the cross product would be zero and have no direction.
                var turn = Quaternion.CreateFromAxisAngle(
                    Vector3.Normalize(Vector3.Cross(Vector3.UnitY, along)), MathF.Acos(Vector3.Normalize(along).Y));
                foreach (var end in (ReadOnlySpan<Vector3>)[from - Vector3.Normalize(along) * 16, to + Vector3.Normalize(along) * 16])
                {
                    // Each end rests on what is left of another one.
                    float floor = Level3.Course.GroundAt(end.X, end.Z);
                    room.Add(
                        Stonework.Piece(room, Stonework.Column((int)end.X, end.Y - floor - obstacle.Radius, 9), 20, 24, 60),
                        end with { Y = floor });
                }
                room.Add(Stonework.Piece(room, lying, 14, 24, 10), from - Vector3.Normalize(along) * 35, turn, Vector3.One);
                continue;
            }
            // The 4 is taken off here because the column is set down 4 higher.
            int height = (int)(obstacle.To.Y - obstacle.From.Y) - 4;
            bool isWhole = height is 92 or > 150;
            // Columns of equal height share one mesh.
            if (!cache.TryGetValue((height, isWhole), out var column))
                cache[(height, isWhole)] = column = Stonework.Piece(room, Stonework.Column(height, height, 8, isWhole), 20, 24, 60);
            room.Add(column, obstacle.From + Vector3.UnitY * 4);
        }
    }

    /// <summary>What the loose stones hang in, up to the ceiling.</summary>
    private static void HangSockets(Arrangement room)
    {
        var socket = Stonework.Piece(room, Solid.Block(Stonework.Smooth, 1.4f, (0, 0, 0, 58, 58), (0, 40, 0, 74, 74)).Add(Solid.Box(Stonework.Carved, 1, 0, 3, 0, 64, 7, 64)), 14, 0, 10);
        foreach (var stone in Level3.LooseStones)
        {
            // Top of the socket: the hall's ceiling, or 14 above the gallery's.
            float top = stone.Z > Level3.Hall ? Level3.HallFloor + 196 : SinkingGallery.CeilingAt(stone.Z) + 14;
            float foot = stone.Y + 4;
            // The socket is modelled 40 high. In the hall it spans 83.8 - 38.75, so it is
            // stretched by 1.13; it never shrinks below a quarter.
            room.Add(socket, stone with { Y = foot }, Quaternion.Identity, new Vector3(1, MathF.Max(top - foot, 10) / 40, 1));
        }
    }
}
