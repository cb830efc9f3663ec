using Tarvik.Content.Kit;

namespace Tarvik.Content;

/// <summary>Signs of the old people in rows. Nobody can read them any more, but they still shine.</summary>
internal static class OldScript
{
    /// <summary>A row along +x from the origin, to be read by someone who looks towards +z.</summary>
    /// <param name="height">Of one sign; two thirds of it are its width.</param>
    public static Solid Row(Paint paint, int seed, int count, float height)
    {
        var row = new Solid();
        var random = new Random(seed);
        var group = new SmoothGroup();
        float unit = height / 6, weight = height * .11f;
        void Stroke(float x0, float y0, float x1, float y1) =>
            row.Faces.Add(new Face([new(x0, y0, 0), new(x0, y1, 0), new(x1, y1, 0), new(x1, y0, 0)], paint, group));
        for (int i = 0; i < count; i++)
        {
            float left = i * height * .92f;
            if (random.Next(7) == 0) continue;
            // A stem, and one to three bars that cross or leave it.
            float stem = left + unit * random.Next(4);
            Stroke(stem, 0, stem + weight, height);
            for (int bar = random.Next(1, 4); bar > 0; bar--)
            {
                float y = unit * random.Next(6), from = left + unit * random.Next(2), to = left + unit * (3 + random.Next(2));
                Stroke(from, y, to, y + weight);
                if (random.Next(2) == 0) Stroke(to - weight, y, to, MathF.Min(height, y + unit * 2));
            }
        }
        return row;
    }
}
