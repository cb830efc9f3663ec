/*
 * Hands the catalog three models and, for the two bosses, their motions as bytes, each behind a
 * delegate that runs a builder's Build when called, together with the part names the boss models
 * are expected to hold.
 */
namespace Tarvik.Content.Models.Bosses;

/// <summary>The bosses of game one's fifth and sixth level, and the power units on the way to the last.</summary>
public sealed class LastBosses : IContentModule
{
    public void Register(ContentCatalog catalog)
    {
        catalog.Model("mbossprefab", () => PowerUnit.Build().Build(14, 16, 64));

        catalog.Bytes("Boss4_ani", () => PawlenMotions.Build().ToBytes());
        catalog.Model("boss4prefab", () => Pawlen.Build().Build(30, 24, 64));
        // These are the twelve DEFAULT parts of Pawlen.Build; helpers such as DRIFT, ROD and TAIL1
        // are not listed.
        catalog.ExpectParts(
            "boss4prefab", "DEFAULT01", "DEFAULT02", "DEFAULT03", "DEFAULT04", "DEFAULT05", "DEFAULT06", "DEFAULT07", "DEFAULT08", "DEFAULT09", "DEFAULT13",
            "DEFAULT14", "DEFAULT17");

        catalog.Bytes("Boss6_ani", () => RostivaMotions.Build().ToBytes());
        catalog.Model("boss6prefab", () => Rostiva.Build().Build(30, 24, 64));
        catalog.ExpectParts(
            "boss6prefab", "DEFAULT", "DEFAULT03", "DEFAULT04", "DEFAULT05", "DEFAULT06", "DEFAULT07", "DEFAULT08", "DEFAULT09", "DEFAULT10", "DEFAULT11",
            "DEFAULT13", "DEFAULT14", "DEFAULT15", "DEFAULT16", "DEFAULT17", "DEFAULT18", "KAO1", "KAO2");
    }
}
