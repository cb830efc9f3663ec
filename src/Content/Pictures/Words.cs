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

        // Game two: play screen.
        ["SPR_COMPLETED"] = "COMPLETED",
        ["SPR_TIMEOUT"] = "TIME OUT",
        ["SPR_GAME_OVER"] = "GAME OVER",
        ["SPR_SYSTEM_CHECK"] = "SYSTEM CHECK",
        ["SPR_GET_READY"] = "GET READY",
        ["SPR_HURRY_UP"] = "HURRY UP!",
        ["SPR_HIT"] = "HITS",
        ["SPR_DESTINATION"] = "DESTINATION",
        ["SPR_REACHED"] = "REACHED",
        ["SPR_NO_LOCK_ENERGY"] = "NO LOCK ENERGY",
        ["SPR_NO_TARGET_AVAILABLE"] = "NO TARGET AVAILABLE",
        ["SPR_LOCK_ENERGY_TOO_LOW"] = "LOCK ENERGY TOO LOW",
        ["SPR_HOLD_FIRE"] = "HOLD YOUR FIRE",
        ["SPR_WARNING_NO_SHIELD"] = "WARNING: NO SHIELD",
        ["SPR_PAUSE"] = "PAUSE",
        ["SPR_RETURN_TO_GAME"] = "RETURN TO GAME",
        ["SPR_QUIT"] = "QUIT",
        ["SPR_YES"] = "YES",
        ["SPR_NO"] = "NO",
        ["SPR_WARNING_MISSILE"] = "MISSILE",
        ["SPR_VS"] = "VS",
        ["SPR_WRONGWAY"] = "WRONG WAY",
        ["SPR_LOWENERGY"] = "LOW ENERGY",
        ["SPR_UI_RANKING"] = "RANKING",
        ["SPR_UI_CHAMPION"] = "CHAMPION",
        ["SPR_CHECKPOINT"] = "CHECKPOINT",

        // Game two: title menu.
        ["SPR_CONT"] = "CONTINUE",
        ["SPR_NEW_GAME"] = "NEW GAME",
        ["SPR_OPTION"] = "OPTIONS",
        ["SPR_TUTORIAL"] = "TUTORIAL",
    };

    /// <summary>Twins of English sprites, under the English name.</summary>
    public static readonly Dictionary<string, string> Japanese = new()
    {
        ["SPR_NO_LOCK_ENERGY"] = "ロックエネルギー ナシ",
        ["SPR_NO_TARGET_AVAILABLE"] = "ターゲットガ アリマセン",
        ["SPR_LOCK_ENERGY_TOO_LOW"] = "ロックエネルギー ブソク",
        ["SPR_HOLD_FIRE"] = "ウツノヲ マテ",
        ["SPR_WARNING_NO_SHIELD"] = "ケイコク シールド ナシ",
        ["SPR_PAUSE"] = "ポーズ",
        ["SPR_RETURN_TO_GAME"] = "ゲームニ モドル",
        ["SPR_QUIT"] = "ヤメル",
        ["SPR_YES"] = "ハイ",
        ["SPR_NO"] = "イイエ",
        ["SPR_CONT"] = "ツヅキカラ",
        ["SPR_NEW_GAME"] = "ハジメカラ",
        ["SPR_OPTION"] = "オプション",
        ["SPR_TUTORIAL"] = "チュートリアル",
    };

    /// <summary>Lines over the epilogue's three pages; a bar starts a new line.</summary>
    public static readonly string[] Epilogue =
    [
        "The last of their fortresses has fallen,|and the sky over Tavre is clear again.",
        "The robots come home. One by one their lights go out,|and the city lights come on.",
        "Until someone calls their name.",
    ];

    public static readonly string[] EpilogueJapanese =
    [
        "サイゴノ ヨウサイハ オチタ。|タヴレノ ソラハ フタタビ ハレワタル。",
        "ロボットタチハ カエッテキタ。|マチニ アカリガ トモル。",
        "ダレカガ ソノナヲ ヨブ ヒマデ。",
    ];

    /// <summary>Names of what game two presents in a camera shot, by presentation number.</summary>
    public static readonly string[] Presented =
    [
        "MISSILE LAUNCHER", "TROOPER", "WAR MECHA", "QUADRIPOD", "ALIEN", "CARRIER", "FIGHTER", "BOMBER",
        "HOUND", "DRONE", "BRAWLER", "ROLLER", "LAVA TROLL", "GARGOYLE", "PLASMA GUN", "DUNE MECHA",
        "GUN TURRET", "SAND WORM", "FLAK TURRET", "LASER GUN", "LASER TOWER", "ICE GUN",
    ];
}
