/*
 * Keeps the paints that the fortress's shapes are covered with and, apart from them, the colours
 * of the light pools laid near glowing surfaces. Foundry, Gates and ReactorHall import it
 * statically, so its names stand there without a class in front.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Surfaces;

namespace Tarvik.Content;

/// <summary>Black steel, crimson plates with edges of gold, and fire behind every gap: the colours of its lord.</summary>
internal static class FortressPaints
{
    public static readonly Paint Plating = new(0x4A5262, .52f, .35f, 0, HullPanels, 76);
    public static readonly Paint DarkHull = new(0x30353F, .5f, .4f, 0, HullPanels, 60);
    /// <summary>
    /// The surface needs its class in front: within this class the bare name Armour is this paint.
    /// </summary>
    public static readonly Paint Armour = new(0x2A2E37, .6f, .45f, 0, Surfaces.Armour, 44);
    public static readonly Paint Crimson = new(0x7E1A20, .6f, .25f, 0, Surfaces.Armour, 40);
    public static readonly Paint Gold = new(0xC08A34, .7f, .75f);
    public static readonly Paint Plate = new(0x4C5260, .55f, .45f, 0, MetalPlate, 26);
    public static readonly Paint Floor = new(0x3A3E4A, .72f, .2f, 0, Asphalt, 110);
    public static readonly Paint Steel = new(0x6A6E78, .62f, .7f);
    public static readonly Paint Copper = new(0x9A5A34, .66f, .75f);
    public static readonly Paint Ribbed = new(0x3B4048, .5f, .6f, 0, Bellows, 22);
    public static readonly Paint Dark = new(0x101218, .4f, .3f);

    public static readonly Paint Ember = new(0xFF5A1E, .5f, 0, .52f);
    public static readonly Paint Eye = new(0xFF2A1A, .5f, 0, .78f);
    public static readonly Paint Amber = new(0xFFB050, .5f, 0, .60f);
    public static readonly Paint Charge = new(0x7C9CFF, .5f, 0, .58f);
    public static readonly Paint ColdTube = new(0xB8D4FF, .5f, 0, .62f);

    /// <summary>
    /// The light colours are numbers of their own, not derived from Ember, Amber and Charge;
    /// recolouring a paint leaves its light as it was.
    /// </summary>
    public static readonly Vector3 EmberLight = new(1, .26f, .08f);
    public static readonly Vector3 AmberLight = new(1, .6f, .26f);
    public static readonly Vector3 ChargeLight = new(.3f, .45f, 1);
}
