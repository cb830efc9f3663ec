/*
 * Ties the names of the first level's prefabs to the methods that build their models. Register
 * hands over the methods themselves rather than finished models, so the catalog decides when a
 * builder runs. The names are plain strings that the compiler cannot check.
 */
namespace Tarvik.Content;

/// <summary>The first level's place and what the game sets up in it.</summary>
public sealed class CityModels : IContentModule
{
    public void Register(ContentCatalog catalog)
    {
        catalog.Model("course1bprefab", CityRoom.Build);
        catalog.Model("skycourse1prefab", CitySky.Build);

        // Saloons, estates and heavy vehicles are numbered separately, and several names may not
        // share a builder by accident: check both columns when adding one.
        catalog.Model("sed1prefab", Cars.Taxi);
        catalog.Model("sed2prefab", Cars.Blue);
        catalog.Model("sed3prefab", Cars.Red);
        catalog.Model("sed4prefab", Cars.Police);
        catalog.Model("wag1prefab", Cars.Travellers);
        catalog.Model("wag2prefab", Cars.Green);
        catalog.Model("wag3prefab", Cars.Delivery);
        catalog.Model("tra1prefab", Lorries.Cargo);
        catalog.Model("tra2prefab", Lorries.Pipes);
        catalog.Model("tra3prefab", Lorries.Cola);
        catalog.Model("tra4prefab", Lorries.Container);
        catalog.Model("tan1prefab", Lorries.Fuel);
        catalog.Model("tan2prefab", Lorries.Milk);
        catalog.Model("bus1prefab", Lorries.CityBus);
        catalog.Model("bus2prefab", Lorries.Coach);
    }
}
