/*
 * Registers three bosses by the same steps: animation bytes, model, then the part names expected
 * of that model. Bytes and models are passed as functions for the catalog to call. The names tie
 * motions, rig and list together, so a renamed part must change in all of them.
 */
namespace Tarvik.Content.Models.Bosses;

/// <summary>The bosses of game one's first three levels.</summary>
public sealed class FirstBosses : IContentModule
{
    public void Register(ContentCatalog catalog)
    {
        catalog.Bytes("Boss1_ani", () => VelkaranMotions.Build().ToBytes());
        catalog.Model("boss1prefab", () => Velkaran.Build().Build(30, 24, 64));
        catalog.ExpectParts(
            "boss1prefab", "_BODY00", "_BODY01", "L01", "L02", "L03", "L04", "L05", "L06", "L07", "R01", "R02", "R03", "R04", "R05", "R06", "R07",
            "LHAND01", "RHAND01", "RED", "LHEAD01", "RHEAD01", "RHEAD02", "RHAND02", "RHAND03", "RFINGER01", "RFINGER02", "RFINGER03", "RFINGER04",
            "LHAND03", "LFINGER01", "LFINGER02", "LFINGER03", "LFINGER04");

        catalog.Bytes("Boss2_ani", () => SunvaMotions.Build().ToBytes());
        catalog.Model("boss2prefab", () => Sunva.Build().Build(30, 24, 64));
        catalog.ExpectParts(
            "boss2prefab", "KOSI", "MUNE", "MIKATA", "MIUDE", "MITE", "HIKATA", "HIUDE", "HITE", "MIMOMO", "MISUNE", "MIASHI", "HIMOMO", "HISUNE", "HIASHI", "KAO", "RED");

        catalog.Bytes("Boss3_ani", () => GrelmotMotions.Build().ToBytes());
        catalog.Model("boss3prefab", () => Grelmot.Build().Build(30, 24, 64));
        // Names a part of the rig only: Grelmot also builds BODDY01 and legs such as RARM02B.
        // SIPPO01 to SIPPO11 must follow Grelmot.TailLinks.
        catalog.ExpectParts(
            "boss3prefab", "BODDY00", "SIPPO01", "SIPPO02", "SIPPO03", "SIPPO04", "SIPPO05", "SIPPO06", "SIPPO07", "SIPPO08", "SIPPO09", "SIPPO10", "SIPPO11",
            "LARM01A", "LARM01B", "LARM01C", "RARM01A", "RARM01B", "RARM01C", "LARM02B", "LARM02C", "RARM03B", "RARM03C", "RED");
    }
}
