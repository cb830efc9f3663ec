/*
 * Ties the names that the level uses to the methods that build its models, and to one texture for
 * the sky. Register only hands the methods to the catalog and calls none of them itself.
 */
namespace Tarvik.Content.Game2.City;

/// <summary>The second game's first level: its models by the names that the level loads.</summary>
public sealed class GardenCityModels : IContentModule
{
    /// <summary>
    /// The names must stay exactly as the level writes them, mixed capitals included.
    /// Boulevard.IsFree also goes by such names: whatever starts with "Build" counts as a house
    /// that fills its plot, as do the names in OnHousePlots. A new model of that size needs one or
    /// the other, or trees may grow into it.
    /// </summary>
    public void Register(ContentCatalog catalog)
    {
        catalog.Model("Building1a", Houses.Terrace);
        catalog.Model("Building2a", Houses.Hill);
        catalog.Model("Building3a", Houses.Twins);
        catalog.Model("Building4a", Houses.Corners);
        catalog.Model("Building5a", Houses.Needle);
        catalog.Model("Building6a", Houses.Gate);

        catalog.Model("DomePrefab", Landmarks.Dome);
        catalog.Model("MonumentPrefab", Landmarks.Monument);
        catalog.Model("PedBridgePrefab", Landmarks.PedBridge);

        catalog.Model("BarrelPrefab", StreetThings.Barrel);
        catalog.Model("CableAPrefab", StreetThings.Cable);
        catalog.Model("ManHolePrefab", StreetThings.ManHole);
        catalog.Model("PancarteVPrefab", StreetThings.Banner);
        catalog.Model("RoofFencePrefab", StreetThings.RoofFence);
        catalog.Model("aerationPrefab", StreetThings.Vent);
        catalog.Model("barrierPrefab", StreetThings.Barrier);
        catalog.Model("guardRailSPrefab", StreetThings.GuardRail);
        catalog.Model("CableASPrefab", StreetWorks.ShortPennants);
        // Lanterns takes arguments, so a lambda binds them here; the long and the short cable
        // share one method.
        catalog.Model("CableBPrefab", () => StreetWorks.Lanterns("CableB", 506, 80, 12));
        catalog.Model("CableBSPrefab", () => StreetWorks.Lanterns("CableBS", 300, 50, 7));
        catalog.Model("EboxPrefab", StreetWorks.SkyLantern);
        catalog.Model("PancarteHPrefab", StreetWorks.Board);
        catalog.Model("TrafficLightPrefab", StreetWorks.TrafficLight);
        catalog.Model("pipelinePrefab", StreetWorks.Pipes);
        catalog.Model("BorderPrefab", StreetWorks.Median);
        catalog.Model("fencePrefab", StreetWorks.Hedge);
        catalog.Model("guardRailPrefab", StreetWorks.LongRail);
        catalog.Model("ArcdetriomphePrefab", Monuments.Arch);
        catalog.Model("FountainAPrefab", Monuments.Fountain);
        // Counts as a house by the start of its name, while the arch, the fountain and the high
        // road are listed in OnHousePlots.
        catalog.Model("BuildWareHouse", Monuments.Hall);
        catalog.Model("HighwayPrefab", Monuments.HighRoad);
        catalog.Model("cranePrefab", Monuments.Crane);
        catalog.Model("TankVillePrefab", Monuments.Tank);
        catalog.Model("JeepPrefab", Vehicles.Jeep);
        catalog.Model("camionPrefab", Vehicles.Lorry);
        catalog.Model("carPrefab", Vehicles.Car);

        // Boulevard.Build reads level1.csv by that same name, so a change of the file's name has
        // to be made in both places.
        catalog.Model("LV1Boulevard", Boulevard.Build, "course1.csv", "level1.csv");
        catalog.Model("LV1Stalls", Fair.Stalls);
        catalog.Model("LV1Masts", Fair.Masts);
        catalog.Model("LV1RoofGarden", RoofGarden.Build);
        catalog.Model("LV1CraneFoot", Monuments.CraneFoot);
        catalog.Model("SkySphereLevel1", GardenSky.Sphere);
        catalog.Texture("SkyCloudsLevel1", GardenSky.Clouds);
    }
}
