/*
 * Builds fire and smoke from a handful of overlapping Lobes, then hands them to a Fire whose
 * settings depend on age, and paints it. Lobes are placed in units of half the board's shorter
 * side, or of half its width for columns, around the point given to Paint, with negative y
 * upwards. Randomness comes only from the seed, so a seed and size give the same layout at each
 * age and the pictures of a run fit together. Adding, removing or reordering calls to NextSingle
 * changes the existing pictures.
 */
using System.Numerics;

namespace Tarvik.Content.Pictures;

/// <summary>The stages of explosions, smoke and flashes.</summary>
public static class Explosions
{
    /// <summary>A ball of fire in the air, from the flash (0) to torn smoke (1).</summary>
    public static void Ball(Board board, float age, int seed)
    {
        float unit = MathF.Min(board.Width, board.Height) / 2;
        // 1 along the shorter side and more along the longer, so the ring of lobes stretches with
        // a board that isn't square.
        float wide = board.Width / 2 / unit, tall = board.Height / 2 / unit;
        var random = new Random(seed);
        var lobes = new Lobe[8];
        float spread = 0.16f + 0.2f * MathF.Sqrt(age);
        lobes[0] = new(default, 0.62f);
        for (int i = 1; i < lobes.Length; i++)
        {
            // Each of the seven outer lobes strays at most 0.7 of its own seventh of the circle,
            // so they keep their order and surround the middle one.
            float turn = MathF.Tau * (i + 0.7f * random.NextSingle()) / (lobes.Length - 1);
            float away = spread * (0.75f + 0.5f * random.NextSingle());
            var (sin, cos) = MathF.SinCos(turn);
            lobes[i] = new(
                new(cos * away * wide, sin * away * tall, 0.4f * (random.NextSingle() - 0.5f)), 0.46f + 0.16f * random.NextSingle());
        }
        // Heat falls from 1.1 in the flash to 0.43 at age 0.5 and 0.02 at 1, while Gone stays 0
        // until 0.4 and ends at 0.57: the fire cools before it is torn.
        new Fire
        {
            Lobes = lobes,
            Grain = p => p * (2.5f - 0.8f * age) + new Vector3(seed, 0.9f * age, 0.6f * age),
            Heat = age < 0.1f ? 1.1f : 1.02f - 1.0f * MathF.Pow(age, 0.75f),
            Ragged = 0.55f + 0.55f * age,
            Gone = MathF.Max(0, age - 0.4f) * 0.95f,
            Density = 12 - 6 * age,
        }.Paint(board, board.Width / 2, board.Height / 2, unit);
    }

    /// <summary>A column that shoots up from the ground: the pivot is its foot.</summary>
    public static void Column(Board board, AtlasSprite s, float age, int seed)
    {
        float unit = board.Width / 2;
        // Height above the foot in half widths, with one pixel kept free at the top.
        float tall = (s.PivotY - 1) / unit;
        var random = new Random(seed);
        // The head is a ball as wide as the sprite; below it the stem gets narrower, with a splash at the foot.
        float head = MathF.Min(0.62f, tall * 0.42f);
        // Taller columns get more lobes so that the stem stays closed: a height of 2 gives 3 + 5 =
        // 8. At least three keeps count - 1 below from being zero.
        int count = 3 + (int)(tall / 0.36f);
        var lobes = new Lobe[count + 4];
        for (int i = 0; i < count; i++)
        {
            float up = i / (count - 1f);
            float radius = head * (0.5f + 0.5f * up * up) * (0.9f + 0.2f * random.NextSingle());
            float sway = 0.2f * (random.NextSingle() - 0.5f) * (0.4f + up);
            // The lowest lobe is centred 0.6 of its radius above the foot and the highest 1.15
            // below the top, so its edge stops slightly short of the sprite's.
            lobes[i] = new(new(sway, -(radius * 0.6f + up * (tall - radius * 1.75f)), 0.2f * (random.NextSingle() - 0.5f)), radius);
        }
        float top = tall - head * 1.15f;
        lobes[count] = new(new(-0.3f, -top + 0.1f, 0.1f), head * 0.66f);
        lobes[count + 1] = new(new(0.32f, -top + 0.02f, -0.1f), head * 0.62f);
        // The two lobes of the splash shrink to 0.4 of their size as the column ages.
        lobes[count + 2] = new(new(-0.34f, -0.14f, 0), 0.26f * (1 - 0.6f * age));
        lobes[count + 3] = new(new(0.36f, -0.12f, 0), 0.24f * (1 - 0.6f * age));
        // Adding 2.4 * age to the grain's y makes the pattern climb, by 1.2 units over the whole
        // life.
        new Fire
        {
            Lobes = lobes,
            Grain = p => new Vector3(p.X * 2.3f + seed, p.Y * 2.0f + 2.4f * age, p.Z * 2.3f),
            Heat = 1.05f - 1.02f * MathF.Pow(age, 0.8f),
            Ragged = 0.55f + 0.55f * age,
            Gone = MathF.Max(0, age - 0.55f) * 1.1f,
            Density = 12 - 6 * age,
        }.Paint(board, s.PivotX + 0.5f, s.PivotY, unit);
    }

    /// <summary>A puff of cold smoke that swells and thins.</summary>
    public static void Puff(Board board, float age, int seed, Vector4 soot)
    {
        float unit = MathF.Min(board.Width, board.Height) / 2;
        float wide = board.Width / 2 / unit, tall = board.Height / 2 / unit;
        var random = new Random(seed);
        var lobes = new Lobe[7];
        // The root of wide * tall enlarges the round lobes to suit a long board without stretching
        // them.
        lobes[0] = new(default, 0.6f * MathF.Sqrt(wide * tall));
        for (int i = 1; i < lobes.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i + 0.6f * random.NextSingle()) / lobes.Length);
            float away = 0.2f + 0.14f * age;
            lobes[i] = new(
                new(cos * away * wide, sin * away * tall, 0.3f * (random.NextSingle() - 0.5f)),
                (0.46f + 0.14f * random.NextSingle()) * MathF.Sqrt(wide * tall));
        }
        // Without heat only the soot's colour is left. Gone starts at 0.05 and grows with the
        // square of age, to 0.2 halfway and 0.65 at the end, so the puff thins late.
        new Fire
        {
            Lobes = lobes,
            Grain = p => p * (2.2f - 0.6f * age) + new Vector3(seed, 0.9f * age, 0.5f * age),
            Heat = 0,
            Ragged = 0.75f + 0.3f * age,
            Gone = 0.05f + 0.6f * age * age,
            Density = 6 - 4.2f * age,
            Soot = soot,
        }.Paint(board, board.Width / 2, board.Height / 2, unit);
    }

    /// <summary>A lick of flame without a beginning or end of its own, for streams of many.</summary>
    public static void Flame(Board board, int seed)
    {
        float unit = MathF.Min(board.Width, board.Height) / 2;
        // The lobes are fixed and there is no age; the seed only moves the grain, so different
        // seeds give different licks of the same outline.
        new Fire
        {
            Lobes = [new(new(0, 0.06f, 0), 0.7f), new(new(-0.24f, -0.26f, 0.1f), 0.46f), new(new(0.28f, -0.14f, -0.1f), 0.44f), new(new(0.06f, 0.34f, 0), 0.44f)],
            Grain = p => p * 2.4f + new Vector3(seed),
            Heat = 0.86f,
            Ragged = 0.9f,
            Density = 7,
        }.Paint(board, board.Width / 2, board.Height / 2, unit);
    }
}
