using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// Keeps sprites of one sort, such as fire and smoke, to their share of the picture: one upon another they would cost more than all
/// the rest. None may cover more than there is room for, and how much that is follows from all that were drawn in the last step. So
/// each grows and shrinks smoothly, whoever comes or goes beside it.
/// </summary>
/// <param name="most">How often they may fill the picture.</param>
/// <param name="mostPlain">The same in the plain look.</param>
internal sealed class Crowd(float most, float mostPlain)
{
    /// <summary>Smaller ones cost nothing.</summary>
    private const float Small = 0.004f;

    /// <summary>So much larger they may be in each step.</summary>
    private const float Growth = 1.05f;

    private readonly float[] shares = new float[256];
    private int count;
    private float room = 1;

    /// <param name="share">What it would cover of the picture.</param>
    /// <returns>The part of its size that is left to it.</returns>
    public float RoomFor(float share)
    {
        if (share < Small) return 1;
        if (count < shares.Length) shares[count++] = share;
        return share > room ? MathF.Sqrt(room / share) : 1;
    }

    /// <summary>To be called after each step.</summary>
    public void Settle()
    {
        float limit = RenderSettings.HighQuality ? most : mostPlain, fits = limit;
        if (Filled(limit) > limit)
        {
            fits = 0;
            for (float part = limit / 2; part > Small / 4; part /= 2)
            {
                if (Filled(fits + part) <= limit) fits += part;
            }
        }
        room = MathF.Min(fits, room * Growth);
        count = 0;
    }

    private float Filled(float largest)
    {
        float sum = 0;
        for (int i = 0; i < count; i++) sum += MathF.Min(shares[i], largest);
        return sum;
    }
}
