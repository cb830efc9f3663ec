/*
 * Holds the paints that the sanctuary's builders share, and the direction of its moonlight.
 * Moonbeam has length 1, about (.446, -.793, -.416), so the builders can multiply it by a distance
 * to place the ends of a shaft. It has to stay the reverse of Sun in SanctuaryLook.Night.
 */
using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content;

/// <summary>Colours of the sanctuary: dark stone, bronze, cloth, and the two lights that live in it.</summary>
internal static class SanctuaryPaints
{
    /// <summary>The way of the moonlight.</summary>
    public static readonly Vector3 Moonbeam = Vector3.Normalize(new(.45f, -.80f, -.42f));

    public static readonly Paint Blocks = new(0x8F8880, .32f, 0, 0, Surfaces.Masonry, 62);
    public static readonly Paint Dressed = new(0xA39A8C, .38f, 0, 0, Surfaces.Rock, 74);
    public static readonly Paint Cliff = new(0x6E6A70, .3f, 0, 0, Surfaces.Strata, 90);
    public static readonly Paint Rubble = new(0x6A6668, .3f, 0, 0, Surfaces.Rock, 40);
    public static readonly Paint Flags = new(0x8E8880, .5f, 0, 0, Surfaces.Paving, 44);
    public static readonly Paint Polished = new(0x6E6660, .74f, 0, 0, Surfaces.Tiles, 96);

    /// <summary>Black stone that mirrors the hall.</summary>
    public static readonly Paint Mirror = new(0x3A3638, .92f, 0, 0, Surfaces.Asphalt, 150);
    /// <summary>
    /// Used for the strips in the hall's floor and for the temple's ring that carries the script.
    /// </summary>
    public static readonly Paint Inlay = new(0x5A2E24, .6f, 0, 0, Surfaces.Tiles, 40);
    public static readonly Paint Vault = new(0x77717A, .35f, 0, 0, Surfaces.Masonry, 34);
    public static readonly Paint Bronze = new(0x8A6436, .65f, .75f, 0, Surfaces.Plain, 12);
    public static readonly Paint Cloth = new(0x7A1E22, .2f, 0, 0, Surfaces.Plain, 20);
    public static readonly Paint Gold = new(0xC89A4A, .6f, .6f);
    public static readonly Paint Ember = new(0xFF8A2A, .4f, 0, .5f);
    /// <summary>
    /// Colours the signs and also the eyes of the temple's guardians; those in the hall have Ember.
    /// </summary>
    public static readonly Paint Script = new(0x54F0D0, .5f, 0, .34f);
}
