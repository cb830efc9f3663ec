/*
 * Keeps the paints and bare colours of the level in one place, shared by the builders of land,
 * city and deep life. A paint joins a colour to its surface and its numbers; a bare vector is a
 * colour to be mixed. One entry may serve several things, so look for its uses before changing it.
 */
using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content;

/// <summary>Colours of the sea. The sand on all that looks up is the place's cover and stands in its look.</summary>
internal static class SeaPaints
{
    public static readonly Paint Bed = new(0x7E7862, .25f, 1, 0, Surfaces.Rock, 40);
    public static readonly Paint Boulder = new(0x66766C, .3f, .9f, 0, Surfaces.Rock, 22);
    /// <summary>
    /// These three are vectors because SeaBed.Coat mixes them: Reef into RedReef by noise, then
    /// both toward DeepRock with depth.
    /// </summary>
    public static readonly Vector3 Reef = Paint.Hex(0x56685F);
    public static readonly Vector3 RedReef = Paint.Hex(0x9C7A6E);
    public static readonly Vector3 DeepRock = Paint.Hex(0x3A4048);

    public static readonly Paint Coral = new(0xFFFFFF, .35f, 0, 0, Surfaces.Coral, 6);
    /// <summary>
    /// Readonly guards the array, not its entries; writing to one would change it for all who read
    /// it.
    /// </summary>
    public static readonly Vector3[] Corals = [.. new[] { 0xF0683C, 0xE8487A, 0xF2B33A, 0x9A5AD8, 0x39C2A8, 0xF08A9A, 0xE8DCC0 }.Select(Paint.Hex)];

    /// <summary>Weed that sways: its share of metal says how far.</summary>
    public static readonly Paint Kelp = new(0, .4f, .9f, 0, Surfaces.Weed);
    public static readonly Paint Grass = new(0, .4f, .12f, 0, Surfaces.Weed);
    public static readonly Vector3 GreenWeed = Paint.Hex(0x7C9A3A);
    public static readonly Vector3 BrownWeed = Paint.Hex(0xB08A3A);

    /// <summary>
    /// With Carved, the pair from which SunkenCity makes its masonry.
    /// </summary>
    public static readonly Paint Blocks = new(0x9C9880, .3f, .9f, 0, Surfaces.Masonry, 26);
    public static readonly Paint Carved = new(0xB4AC94, .35f, .8f, 0, Surfaces.Rock, 30);
    public static readonly Paint Verdigris = new(0x4E9A86, .5f, .35f, 0, Surfaces.Rock, 24);
    public static readonly Paint OldGold = new(0xC89A3C, .7f, .8f, 0, Surfaces.Plain, 12);

    public static readonly Paint Rust = new(0x7A5240, .35f, .55f, 0, Surfaces.Coral, 26);
    public static readonly Paint Hull = new(0x5E6E70, .4f, .6f, 0, Surfaces.Rock, 34);
    public static readonly Paint RedLead = new(0x84483A, .35f, .6f, 0, Surfaces.Rock, 34);
    public static readonly Paint Planks = new(0x6E5A48, .3f, .7f, 0, Surfaces.Bark, 16);

    public static readonly Paint Silver = new(0xC8D8DC, .8f, .6f);
    public static readonly Paint GoldFin = new(0xE8A03A, .6f);
    public static readonly Paint BlueFish = new(0x2E7AD8, .7f, .2f);
    public static readonly Paint Whale = new(0x4A6070, .45f, .1f, 0, Surfaces.Plain);

    public static readonly Paint VentRock = new(0x4A4446, .3f, .2f, 0, Surfaces.Rock, 16);
    /// <summary>
    /// Here and in the three glow paints the fourth number is above zero; other paints give zero or
    /// leave it out.
    /// </summary>
    public static readonly Paint Magma = new(0xFF5A14, .3f, 0, .44f);
    public static readonly Paint GlowBlue = new(0x36D8FF, .5f, 0, .50f);
    public static readonly Paint GlowPink = new(0xFF4AC0, .5f, 0, .46f);
    public static readonly Paint GlowGreen = new(0x5CFFA0, .5f, 0, .44f);
    /// <summary>
    /// Also the tubes of the glowing worms, not just the skeleton.
    /// </summary>
    public static readonly Paint Bone = new(0xC8C2A8, .4f, .6f, 0, Surfaces.Rock, 40);
}
