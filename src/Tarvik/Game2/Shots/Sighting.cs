using System.Numerics;

namespace Tarvik;

/// <summary>
/// For how long the player has had something on the picture: what he hasn't seen coming must not strike. Who loses sight of it
/// forgets it as fast.
/// </summary>
public struct Sighting
{
    /// <summary>Seconds to notice something, and to be out of its way.</summary>
    private const float Warning = 0.75f;

    private float seconds;

    /// <summary>It may strike.</summary>
    public readonly bool IsLongEnough => seconds >= Warning;

    /// <summary>Once a step.</summary>
    /// <returns>It is on the picture now.</returns>
    public bool Look(Vector3 place, float dt)
    {
        bool isSeen = MuzzleStar.IsSeen(place);
        seconds = Math.Clamp(seconds + (isSeen ? dt : -dt), 0, 2 * Warning);
        return isSeen;
    }
}
