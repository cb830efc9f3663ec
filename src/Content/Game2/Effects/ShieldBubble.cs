using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Effects;

/// <summary>
/// The bubble of a shield, of radius 1: cells of light that are brightest on its +z side. The game turns that side to
/// where it is struck, and lets it flare up and fade.
/// </summary>
public static class ShieldBubble
{
    /// <summary>The shader multiplies what a vertex shines by this.</summary>
    private const float Strongest = 6;

    /// <summary>What a cell shows from its rim inwards; in its middle hardly anything.</summary>
    private static readonly (float Inward, float Light)[] Rings = [(0, 2), (.22f, .12f)];

    /// <param name="light">Linear colour.</param>
    /// <param name="fineness">1 has 42 cells, 2 has 162.</param>
    public static MeshData Build(Vector3 light, int fineness)
    {
        var ball = Skin.Blob(default, fineness, static _ => 1);
        // The cells stand around the corners of the ball, and end where its triangles have their middles.
        var rims = ball.Points.ConvertAll(static _ => new List<Vector3>());
        for (int i = 0; i < ball.Indices.Count; i += 3)
        {
            var middle = Vector3.Normalize(
                ball.Points[ball.Indices[i]] + ball.Points[ball.Indices[i + 1]] + ball.Points[ball.Indices[i + 2]]);
            for (int k = 0; k < 3; k++) rims[ball.Indices[i + k]].Add(middle);
        }
        var vertices = new List<Vertex>();
        var indices = new List<int>();
        for (int i = 0; i < rims.Count; i++) AddCell(ball.Points[i], rims[i]);
        return new MeshData([.. vertices], [.. indices], [new SubMesh(0, indices.Count, SurfaceKind.Glow)]);

        void AddCell(Vector3 center, List<Vector3> rim)
        {
            var x = Vector3.Normalize(Vector3.Cross(center, MathF.Abs(center.Y) < .9f ? Vector3.UnitY : Vector3.UnitX));
            var y = Vector3.Cross(center, x);
            rim.Sort(
                (p, q) => MathF.Atan2(Vector3.Dot(p, y), Vector3.Dot(p, x)).CompareTo(MathF.Atan2(Vector3.Dot(q, y), Vector3.Dot(q, x))));
            int first = vertices.Count;
            foreach (var (inward, share) in Rings)
            {
                foreach (var corner in rim) vertices.Add(Shining(Vector3.Normalize(Vector3.Lerp(corner, center, inward)), share));
            }
            int middle = vertices.Count;
            vertices.Add(Shining(center, .05f));
            for (int i = 0; i < rim.Count; i++)
            {
                int a = first + i, b = first + (i + 1) % rim.Count;
                indices.AddRange([a, b, b + rim.Count, a, b + rim.Count, a + rim.Count, a + rim.Count, b + rim.Count, middle]);
            }
        }

        Vertex Shining(Vector3 at, float share)
        {
            float away = MathF.Acos(Math.Clamp(at.Z, -1, 1));
            float hot = MathF.Exp(-away * away * 2.2f);
            // Around the blow even the cells' middles shine.
            float strength = (.10f + 1.5f * hot) * (share + MathF.Max(1 - share, 0) * hot * hot * .8f);
            return new Vertex
            {
                Position = at,
                Normal = at,
                Tangent = Vector3.UnitX,
                Color = Mesh.Pack(Vector3.SquareRoot(Vector3.Lerp(light, Vector3.One, hot * hot * .45f)), 1),
                Surface = new Color32(0, 255, 0, Color32.Round(strength / Strongest)),
            };
        }
    }
}
