/*
 * Draws figures into a picture on the processor. Render gathers the figures' triangles in one
 * world, projects them to the screen, cuts them at a near plane and sorts them into horizontal
 * bands of sample rows. The bands run in parallel and share the sample arrays, but each writes to
 * its own rows. Inside a band the order matters: first the nearest surface per sample, then its
 * shading, then glow laid over the settled depths. StudioFilm.Develop turns the finished samples
 * into pixels.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Content.Kit;

/// <summary>Paints pictures of models without a graphics card: portraits, icons, pages.</summary>
public static class Studio
{
    /// <summary>
    /// Must stay above zero: projection divides by depth, and this bound keeps 1 / depth at about
    /// 20 or less.
    /// </summary>
    private const float NearPlane = .05f;

    /// <summary>Rows that one worker fills.</summary>
    private const int BandHeight = 16;

    /// <summary>A corner on the screen: x and y in samples, and 1 / depth, which is straight across a triangle.</summary>
    private readonly record struct ScreenTriangle(int Triangle, Vector3 A, Vector3 B, Vector3 C);

    /// <summary>A picture with straight alpha, transparent where nothing stands unless the mood has a sky.</summary>
    /// <param name="smoothing">Samples across and down a pixel.</param>
    public static TextureData Render(
        IReadOnlyList<StudioFigure> figures, StudioCamera camera, Look look, int width, int height, int smoothing = 2)
    {
        // With a width of 100 and a smoothing of 2 there are 200 columns, and four samples make up
        // a pixel.
        int columns = width * smoothing, rows = height * smoothing;
        var scene = new StudioScene(figures);
        var (right, up, forward) = camera.Axes();
        // Dividing by 360 instead of 180 gives half the angle in radians, so this is half the
        // picture's height at depth 1.
        float slope = MathF.Tan(camera.FieldOfView * MathF.PI / 360);
        // Samples per world unit at depth 1; its inverse, given to the shader, is the width of a
        // sample there.
        float scale = rows / 2f / slope;
        var shader = new StudioShader(scene, look, camera.Fog, camera.Eye, 1 / scale);
        // Left unnormalised on purpose: its part along forward is 1, so a distance measured in
        // lengths of this ray equals the depth.
        Vector3 Ray(int x, int y) => forward + right * ((x + .5f - columns / 2f) / scale) - up * ((y + .5f - rows / 2f) / scale);

        // Rounded up so that leftover rows get a band: 100 rows make 7 bands, the last with 4
        // rows.
        var bands = new List<ScreenTriangle>[(rows + BandHeight - 1) / BandHeight];
        for (int i = 0; i < bands.Length; i++) bands[i] = [];
        Span<Vector3> corners = stackalloc Vector3[4];
        for (int i = 0; i < scene.Triangles.Count; i++)
        {
            var triangle = scene.Triangles[i];
            bool hasTwoSides = triangle.Kind is SurfaceKind.Foliage or SurfaceKind.Glow;
            // Drops triangles that face away from the eye. Foliage and glow skip this test, as
            // they show from both sides.
            if (!hasTwoSides && Vector3.Dot(triangle.Normal, scene.Vertices[triangle.A].Position - camera.Eye) >= 0) continue;
            Vector3 View(int vertex)
            {
                var off = scene.Vertices[vertex].Position - camera.Eye;
                return new Vector3(Vector3.Dot(off, right), Vector3.Dot(off, up), Vector3.Dot(off, forward));
            }
            // Cutting comes before the division by depth; a corner behind the eye would otherwise
            // land mirrored on the screen.
            int count = ClipToNear(View(triangle.A), View(triangle.B), View(triangle.C), corners);
            for (int k = 0; k < count; k++)
            {
                var corner = corners[k];
                // Y is turned over because row 0 is at the top. Z becomes 1 / depth, ready to be
                // blended across the screen.
                corners[k] = new Vector3(columns / 2f + corner.X / corner.Z * scale, rows / 2f - corner.Y / corner.Z * scale, 1 / corner.Z);
            }
            // A fan around the first corner: three corners give one triangle, four give two, none
            // gives nothing.
            for (int k = 2; k < count; k++) Bin(bands, new ScreenTriangle(i, corners[0], corners[k - 1], corners[k]), columns, rows);
        }

        var samples = new Vector3[columns * rows];
        var covered = new bool[columns * rows];
        Parallel.For(0, bands.Length, band =>
        {
            int top = band * BandHeight, bottom = Math.Min(rows, top + BandHeight);
            // Holds 1 / depth, so larger is nearer and the initial 0 means infinitely far.
            var nearest = new float[columns * (bottom - top)];
            var visible = new int[nearest.Length];
            // Triangle 0 is a real index, so an empty sample needs -1.
            Array.Fill(visible, -1);
            foreach (var screen in bands[band])
            {
                var triangle = scene.Triangles[screen.Triangle];
                if (triangle.Kind == SurfaceKind.Glow) continue;
                foreach (var (x, y, depth) in Covered(screen, columns, top, bottom))
                {
                    int i = (y - top) * columns + x;
                    // At equal depth the triangle that came first stays.
                    if (depth <= nearest[i]) continue;
                    // The depth test goes first, so hidden leaves need no cut-out test. A hole
                    // leaves the depth as it was, and what lies behind can still show through.
                    if (triangle.Kind == SurfaceKind.Foliage && shader.IsCutOut(triangle, Ray(x, y))) continue;
                    nearest[i] = depth;
                    visible[i] = screen.Triangle;
                }
            }
            // Shading waits until visibility is settled, so a sample is shaded once however many
            // surfaces overlap there.
            for (int i = 0; i < visible.Length; i++)
            {
                int at = top * columns + i;
                covered[at] = visible[i] >= 0 || look.HasSky;
                if (visible[i] >= 0) samples[at] = shader.Shade(scene.Triangles[visible[i]], Ray(i % columns, top + i / columns));
                else if (look.HasSky) samples[at] = shader.Sky(Vector3.Normalize(Ray(i % columns, top + i / columns)));
            }
            foreach (var screen in bands[band])
            {
                var triangle = scene.Triangles[screen.Triangle];
                if (triangle.Kind != SurfaceKind.Glow) continue;
                foreach (var (x, y, depth) in Covered(screen, columns, top, bottom))
                {
                    // Glow is added without writing a depth, so glowing surfaces don't hide one
                    // another. The sample isn't marked as covered either; Develop derives its
                    // alpha from the light.
                    if (depth > nearest[(y - top) * columns + x]) samples[y * columns + x] += shader.Glow(triangle, Ray(x, y), out _);
                }
            }
        });
        return StudioFilm.Develop(samples, covered, width, height, smoothing, look);
    }

    /// <summary>Cuts off what lies behind the eye; gives the corners that are left, at most four.</summary>
    private static int ClipToNear(Vector3 a, Vector3 b, Vector3 c, Span<Vector3> kept)
    {
        ReadOnlySpan<Vector3> points = [a, b, c];
        int count = 0;
        for (int i = 0; i < 3; i++)
        {
            var (p, q) = (points[i], points[(i + 1) % 3]);
            if (p.Z >= NearPlane) kept[count++] = p;
            // An edge that crosses the plane adds the crossing point. From depth .15 to -.05 the
            // share is (.05 - .15) / (-.05 - .15) = .5. The depths lie on different sides, so the
            // divisor isn't zero.
            if (p.Z >= NearPlane != q.Z >= NearPlane) kept[count++] = Vector3.Lerp(p, q, (NearPlane - p.Z) / (q.Z - p.Z));
        }
        return count;
    }

    /// <summary>
    /// Enters a triangle in every band its height touches, so bands need nothing from each other.
    /// Heights 20 to 40 go to bands 1 and 2.
    /// </summary>
    private static void Bin(List<ScreenTriangle>[] bands, ScreenTriangle triangle, int columns, int rows)
    {
        var low = Vector3.Min(triangle.A, Vector3.Min(triangle.B, triangle.C));
        var high = Vector3.Max(triangle.A, Vector3.Max(triangle.B, triangle.C));
        if (high.X < 0 || low.X > columns || high.Y < 0 || low.Y > rows) return;
        // The lower end is limited to the row count before the cast, since a corner close to the
        // eye can project too far out for an int.
        int first = Math.Max(0, (int)low.Y / BandHeight), last = Math.Min(bands.Length - 1, (int)MathF.Min(high.Y, rows) / BandHeight);
        for (int band = first; band <= last; band++) bands[band].Add(triangle);
    }

    /// <summary>The samples of some rows that a triangle covers, with 1 / depth there.</summary>
    private static IEnumerable<(int X, int Y, float Depth)> Covered(ScreenTriangle triangle, int columns, int top, int bottom)
    {
        var (a, b, c) = (triangle.A, triangle.B, triangle.C);
        // Twice the signed area. Dividing by it below makes u and v come out the same for either
        // winding.
        float area = (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
        if (MathF.Abs(area) < 1e-9f) yield break;
        int x0 = Math.Max(0, (int)MathF.Min(a.X, MathF.Min(b.X, c.X)));
        int x1 = Math.Min(columns - 1, (int)MathF.Min(columns, MathF.Max(a.X, MathF.Max(b.X, c.X))));
        int y0 = Math.Max(top, (int)MathF.Min(a.Y, MathF.Min(b.Y, c.Y)));
        int y1 = Math.Min(bottom - 1, (int)MathF.Min(bottom, MathF.Max(a.Y, MathF.Max(b.Y, c.Y))));
        for (int y = y0; y <= y1; y++)
        {
            for (int x = x0; x <= x1; x++)
            {
                // Tests the middle of the sample, the same point that Render sends its ray
                // through.
                float px = x + .5f, py = y + .5f;
                float u = ((px - a.X) * (c.Y - a.Y) - (py - a.Y) * (c.X - a.X)) / area;
                float v = ((b.X - a.X) * (py - a.Y) - (b.Y - a.Y) * (px - a.X)) / area;
                if (u < 0 || v < 0 || u + v > 1) continue;
                // Blending 1 / depth is exact on the screen: halfway between depths 1 and 3 it
                // gives 2/3, a depth of 1.5 and not 2.
                yield return (x, y, a.Z + (b.Z - a.Z) * u + (c.Z - a.Z) * v);
            }
        }
    }
}
