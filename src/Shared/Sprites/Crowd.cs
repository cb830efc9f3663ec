namespace Tarvik;

/// <summary>
/// Keeps sprites of one sort, such as fire and smoke, to their share of the picture: one upon another they would cost more than all
/// the rest. Where there are too many, all become smaller by as much, so that a blast stays larger than the smoke around it. How much
/// that is follows from those of the last step: each grows and shrinks smoothly, whoever comes or goes beside it.
/// </summary>
internal sealed class Crowd
{
    /// <summary>Smaller ones cost nothing.</summary>
    private const float Small = 0.004f;

    /// <summary>So much larger they may be in each step.</summary>
    private const float Growth = 1.05f;

    private float filled;
    private float size = 1;

    /// <param name="share">What it would cover of the picture.</param>
    /// <returns>The part of its size that is left to it.</returns>
    public float RoomFor(float share)
    {
        if (share < Small) return 1;
        filled += MathF.Min(share, 1);
        return MathF.Max(size, MathF.Sqrt(Small / share));
    }

    /// <summary>To be called after each step.</summary>
    /// <param name="most">How often they may fill the picture.</param>
    public void Settle(float most)
    {
        size = MathF.Min(filled > most ? MathF.Sqrt(most / filled) : 1, size * Growth);
        filled = 0;
    }
}
