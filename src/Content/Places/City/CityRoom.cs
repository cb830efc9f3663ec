using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>All that is seen of the city.</summary>
internal static class CityRoom
{
    public static ModelData Build()
    {
        var city = new CitySet("City");
        var houses = OldTown.MakeHouses();
        OldTown.Build(city, houses, new Furniture());
        return city.Finish();
    }
}
