using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>All that is seen of the city, in the order in which one flies through it.</summary>
internal static class CityRoom
{
    public static ModelData Build()
    {
        var city = new StageSet("City", CityPlan.Way);
        var houses = OldTown.MakeHouses();
        var furniture = new Furniture();
        OldTown.Build(city, houses, furniture);
        MarketHall.Build(city, furniture);
        Viaduct.Build(city, houses, furniture);
        Harbour.Build(city);
        OldTown.BuildQuayStreet(city, houses, furniture);
        Underpass.Build(city);
        NewTown.Build(city, furniture);
        Plaza.Build(city, furniture);
        BeastTrail.Build(city);
        Gantry.Build(city);
        return city.Finish();
    }
}
