using Tarvik.Content.Pictures;

namespace Tarvik.Content.Game2.Space;

/// <summary>A captive world, and the colours that it lends to everything near it.</summary>
/// <param name="Ground">From the lowest to the highest.</param>
/// <param name="Glow">What shines on the night side: towns, lava, living things.</param>
/// <param name="Current">What runs through the chain: the opposite of the world's own colour.</param>
/// <param name="Aside">Where something rises over its rim: to the left or to the right.</param>
/// <param name="Veins">0 scatters that light like towns, 1 lets it run through cracks.</param>
public sealed record CaptiveWorld(
    string Name, Ramp Ground, int Cloud, float Clouds, int Air, int Dusk, int Glow, float Veins, float Belts, float Seed, int Nebula,
    int Counter, int Current, float Aside)
{
    public static readonly CaptiveWorld Ice = new(
        "ice", Ramp.Of(0x08203C, 0x0E4468, 0x2378A2, 0x7FB6D2, 0xD4E8F2), 0xE2EEF6, .50f, 0x4FB4FF, 0xFF8A4A, 0xFFB45A, 0, 0, 3.1f, 0x1E5E9A, 0xC0602E, 0xFF9A3C, .48f);

    public static readonly CaptiveWorld Desert = new(
        "desert", Ramp.Of(0x4A1E16, 0x8A4426, 0xB8703A, 0xD89C5C, 0xE8C48C), 0xF0D8B8, .40f, 0xFFCE80, 0xFF6A5A, 0x58E0D0, 0, .35f, 21.9f, 0x8A3A5E, 0x2A8A96, 0x4CF0E0, .42f);

    public static readonly CaptiveWorld Lava = new(
        "lava", Ramp.Of(0x140E12, 0x261A1E, 0x3A2A2C, 0x57423E, 0x7A625A), 0x8A6A60, .42f, 0xFF6A30, 0xFF3A1A, 0xFF6A18, 1, 0, 28.3f, 0x8E2A1E, 0x2A5AA0, 0x58B8FF, -.42f);

    public static readonly CaptiveWorld Alien = new(
        "alien", Ramp.Of(0x1E1040, 0x43288A, 0x7A54B8, 0xA88ACC, 0x6AD0B8), 0xD8C8F0, .38f, 0xA878FF, 0xFF6AC0, 0x48FFC0, .7f, .5f, 35.2f, 0x5A2E9E, 0x2E9E7A, 0x6CFFB0, -.44f);

    public static readonly CaptiveWorld[] All = [Ice, Desert, Lava, Alien];
}
