/*
 * Holds one fixed set of ground settings for each level, made once and shared by all who read it.
 * A look names only what it changes; a setting left out keeps the value LandLook itself gives it.
 * Snow and Desert also read their map's place and their wind from their land classes, so those
 * follow a change there.
 */
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Lands;

/// <summary>
/// What the ground of each level is made of. Apart from the lands themselves, so that a change here doesn't paint their
/// tiles anew.
/// </summary>
public static class LandLooks
{
    public static readonly LandLook City = new()
    {
        CoverColor = new(.68f, .29f, .024f, 1),
        Cover = new(Surfaces.Litter, 44, .8f, .9f),
        Rim = new(Surfaces.Litter, 88, 1.1f),
        Bed = new(Surfaces.Masonry, 62, 1.5f, 1),
        RimLight = .35f,
        Grazing = .15f,
        Detail = .25f,
    };

    /// <summary>
    /// Drift repeats the cover's red, green and blue and differs only in the fourth value, .45;
    /// change both colours together or the drifts will stand out from the snow.
    /// </summary>
    public static readonly LandLook Snow = new()
    {
        Map = LandMap.Place(SnowLand.MapCorner, SnowLand.MapWidth),
        Wind = SnowLand.Wind,
        CoverColor = new(.79f, .87f, .89f, 1),
        Cover = new(Surfaces.Snow, 125, .40f, .26f),
        Rim = new(Surfaces.Rock, 900, .25f),
        Swept = .45f,
        Ribs = .55f,
        Crust = .085f,
        Glitter = 5,
        GlitterSize = 2.2f,
        Seeping = new(1.5f, .85f, .70f),
        BedForm = .12f,
        Sheen = new(.62f, .92f, 1, .62f),
        Stain = new(.020f, .021f, .024f),
        WayHalf = 26,
        Ruts = .42f,
        Drift = new(.79f, .87f, .89f, .45f),
        DriftNear = 0,
    };

    /// <summary>
    /// Cover and Bed are the same sand with the same numbers, so a change to one alone makes the
    /// two differ.
    /// </summary>
    public static readonly LandLook Desert = new()
    {
        Map = LandMap.Place(DesertLand.MapCorner, DesertLand.MapWidth),
        Wind = DesertLand.Wind,
        Cover = new(Surfaces.Sand, 140, .60f),
        Bed = new(Surfaces.Sand, 140, .60f),
        Rim = new(Surfaces.Rock, 900, .10f),
        RipplesApart = 23,
        Ripples = .085f,
        Glitter = 1.6f,
        GlitterSize = .6f,
        Grazing = .22f,
        Stain = new(1.06f, .80f, .62f),
        StainTints = 1,
        WayHalf = 42,
        Slabs = new(Surfaces.Masonry, 96),
        SlabColor = new(.60f, .51f, .37f, .92f),
        Drift = new(.90f, .60f, .38f, .50f),
    };

    /// <summary>
    /// Cover and Rim share surface and size and differ in the numbers after them. Only this look
    /// sets Heat, Flow and FlowSize.
    /// </summary>
    public static readonly LandLook Lava = new()
    {
        CoverColor = new(.035f, .030f, .035f, 1),
        Cover = new(Surfaces.Comb, 170, .6f, .9f),
        Rim = new(Surfaces.Comb, 170, 1.3f),
        Bed = new(Surfaces.Rock, 90, .6f, .5f),
        Detail = 1,
        Grit = new(26, .9f),
        RimLight = .45f,
        Heat = 1.7f,
        Flow = .012f,
        FlowSize = 520,
    };

    /// <summary>
    /// Names just a Bed, with no Cover or Rim of its own, and is the only look that sets
    /// MirrorsScene.
    /// </summary>
    public static readonly LandLook Alien = new()
    {
        Bed = new(Surfaces.Plain, 700),
        Detail = 0,
        Sheen = new(.95f, .98f, 1, .86f),
        MirrorsScene = true,
        RimLight = .16f,
    };
}
