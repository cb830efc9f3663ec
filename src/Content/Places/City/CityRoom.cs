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
        var blocks = new Blocks(city, houses, 5);
        Roadway.Lay(city, 2160, 11400);
        Roadway.Mark(city, 2160, 11400, hasMedian: false);
        foreach (int side in (ReadOnlySpan<int>)[1, -1]) blocks.Fill(side, 2160, 11400);
        return city.Finish();
    }
}
