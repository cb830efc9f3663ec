namespace Tarvik.Content.Pictures;

/// <summary>What the painted labels say, by sprite name, in both languages.</summary>
public static class Words
{
    /// <summary>English sprites, and those that have no twin.</summary>
    public static readonly Dictionary<string, string> English = new()
    {
        // Game one: HUD and menus.
        ["SPR_ENERGY"] = "ENERGY",
        ["SPR_SHIELD"] = "SHIELD",
        ["SPR_LOCK_ENERGY_SYSTEM"] = "LOCK-ON ENERGY",
        ["SPR_GOLD"] = "GOLD",
        ["SPR_BOMB"] = "BOMB",
        ["SPR_SCORE"] = "SCORE",
        ["SPR_TIME"] = "TIME",
        ["SPR_GOOD"] = "GOOD!",
        ["SPR_FANTASTIC"] = "FANTASTIC!",
        ["SPR_AWESOME"] = "AWESOME!",
        ["SPR_TERRIFIC"] = "TERRIFIC!",
        ["SPR_EXCELLENT"] = "EXCELLENT!",
        ["SPR_GROOVY"] = "GROOVY!",
        ["SPR_ROCKIN"] = "ROCKIN'!",
        ["SPR_BOOSTER"] = "BOOSTER",
        ["SPR_LASER_REFUELING"] = "REFUELLING",
        ["SPR_LASER_READY"] = "LASER READY",
        ["SPR_MEGALASER_READY"] = "MEGALASER READY",
        ["SPR_GO"] = "GO!",
        ["SPR_PREPARE_TO_BATTLE"] = "PREPARE|TO|BATTLE",
        ["SPR_FIGHT"] = "FIGHT!",
        ["SPR_VERSUS"] = "VS",
        ["SPR_CONTINUE"] = "CONTINUE?",
        ["SPR_GAMEOVER"] = "GAME|OVER",
        ["SPR_TITLE_1"] = "CONTINUE",
        ["SPR_TITLE_2"] = "NEW GAME",
        ["SPR_TITLE_3"] = "OPTIONS",
        ["SPR_TITLE_4"] = "TUTORIAL",
    };
}
