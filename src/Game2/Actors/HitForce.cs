namespace Tarvik;

/// <summary>What the force of a hit is made of.</summary>
public static class HitForce
{
    /// <summary>The bits that hold damage points.</summary>
    public const int Damage = 127;

    // What it does besides.
    public const int Flames = 128;
    public const int Throws = 256;
    public const int SlowMotion = 512;
}
