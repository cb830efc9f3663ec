/*
 * Builds the whole city into one CitySet: the named stretches first, then road and houses between
 * and beyond them. Finish comes last, since it turns what was joined until then into the model.
 */
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>All that is seen of the city.</summary>
internal static class CityRoom
{
    public static ModelData Build()
    {
        var city = new CitySet("City");
        var houses = OldTown.MakeHouses();
        var furniture = new Furniture();
        OldTown.Build(city, houses, furniture);
        MarketHall.Build(city, furniture);
        Viaduct.Build(city, houses, furniture);
        Harbour.Build(city);
        Underpass.Build(city);
        // Both sides and stretches draw from this one random sequence, so reordering the Fill
        // calls changes the houses.
        var blocks = new Blocks(city, houses, 5);
        Roadway.Lay(city, Harbour.To, Underpass.From);
        Roadway.Mark(city, Harbour.To, Underpass.From, hasMedian: false);
        Roadway.Lay(city, Underpass.To, 11400);
        Roadway.Mark(city, Underpass.To, 11400, hasMedian: false);
        foreach (int side in (ReadOnlySpan<int>)[1, -1]) {
            blocks.Fill(side, Harbour.To, Underpass.From - 12);
            blocks.Fill(side, Underpass.To + 12, 11400);
        }
        return city.Finish();
    }
}
