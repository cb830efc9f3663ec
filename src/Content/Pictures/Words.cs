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

        // Scores of both games.
        ["SPR_STAT_title"] = "MISSION REPORT",
        ["SPR_STAT_enemy_destroyed"] = "ENEMIES DESTROYED",
        ["SPR_STAT_bonus_collected"] = "BONUSES COLLECTED",
        ["SPR_STAT_shoot_accuracy"] = "SHOT ACCURACY",
        ["SPR_STAT_dodge_accuracy"] = "DODGE ACCURACY",
        ["SPR_STAT_time_bonus"] = "TIME BONUS",
        ["SPR_STAT_score"] = "SCORE",
        ["SPR_STAT_gauge"] = "PROGRESS TO THE NEXT RANK",
        ["SPR_STAT_rank"] = "RANK",
        ["SPR_LEAD_leaderboard"] = "LEADERBOARD",
        ["SPR_LEAD_onlineleaderboad"] = "ONLINE LEADERBOARD",
        ["SPR_LEAD_name"] = "NAME",
        ["SPR_LEAD_level"] = "STAGE",
        ["SPR_LEAD_rank"] = "RANK",
        ["SPR_LEAD_score"] = "SCORE",
        ["SPR_LEAD_entername"] = "ENTER YOUR NAME",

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
        "The robots come home. Their lights go out,|and the lights of the city come on.",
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

    /// <summary>Option pages, by sprite name. Titles begin with a sign, a bar starts a new line.</summary>
    public static readonly Dictionary<string, string> Options = new()
    {
        ["SPR_option_calibration_calibration+1"] = "#CALIBRATION",
        ["SPR_option_calibration_calibration+2"] = "HOLD THE DEVICE STILL|CALIBRATING...",
        ["SPR_option_calibration_calibration+3"] = "DONE!",
        ["SPR_option_calibration_calibration+5"] = "#キャリブレーション",
        ["SPR_option_calibration_calibration+6"] = "ウゴカサナイデ クダサイ|ソクテイチュウ",
        ["SPR_option_calibration_calibration+7"] = "カンリョウ!",
        ["SPR_option_controls+2"] = "REVERSE UP/DOWN",
        ["SPR_option_game"] = "#GAME OPTIONS",
        ["SPR_option_misc"] = "#MISCELLANEOUS",
        ["SPR_option_misc+1"] = "GRAPHIC QUALITY",
        ["SPR_option_misc+2"] = "FULL",
        ["SPR_option_misc+3"] = "REDUCED",
        ["SPR_option_sound"] = "#SOUND",
        ["SPR_option_sound+1"] = "MUSIC VOLUME",
        ["SPR_option_sound+2"] = "EFFECTS VOLUME",
        ["SPR_net_en+1"] = "YES",
        ["SPR_net_en+2"] = "NO",
        ["SPR_net_en+3"] = "ON",
        ["SPR_net_en+4"] = "OFF",
        ["SPR_net_jp+1"] = "ハイ",
        ["SPR_net_jp+2"] = "イイエ",
    };

    /// <summary>Wares of game two's shop in the order of their panels: name, then two lines about it.</summary>
    public static readonly string[] Goods =
    [
        "ENERGY|Refills your energy", "LOCK-ON|Refills your lock-on stock", "SHIELD|Refills your shield",
        "ENERGY TANK|More room for energy", "LOCK-ON TANK|More room for lock-on", "SHIELD TANK|More room for shield",
        "ARMOUR MK 2|Hardened plates", "ARMOUR MK 3|Layered plates", "ARMOUR MK 4|Fortress plates",
        "JET PACK MK 2|Faster in flight", "JET PACK MK 3|Faster still", "JET PACK MK 4|As fast as it gets",
        "RIFLE MK 2|Stronger shots", "RIFLE MK 3|Stronger still", "RIFLE MK 4|Breaks everything",
        "VORTEX|Draws in whatever|stands on the ground", "RAY STRIKE|Lightning on all|you can see", "CANNONS|Two guns beside you|for 30 seconds",
    ];

    public static readonly string[] GoodsJapanese =
    [
        "エネルギー|エネルギーヲ ホキュウ", "ロックオン|ロックオンヲ ホキュウ", "シールド|シールドヲ ホキュウ",
        "エネルギータンク|ヨウリョウ アップ", "ロックタンク|ヨウリョウ アップ", "シールドタンク|ヨウリョウ アップ",
        "アーマー 2|カタイ ソウコウ", "アーマー 3|ニジュウ ソウコウ", "アーマー 4|ヨウサイ ソウコウ",
        "ジェット 2|ヒコウ スピードアップ", "ジェット 3|サラニ ハヤイ", "ジェット 4|サイコウ ソクド",
        "ライフル 2|イリョク アップ", "ライフル 3|サラニ ツヨイ", "ライフル 4|サイキョウ",
        "ボルテックス|チジョウノ テキヲ|スイコム", "レイストライク|ミエル テキニ|イナズマ", "キャノン|30ビョウカン|ニモンノ ホウ",
    ];

    /// <summary>Game one's robots answer to their pilots' names.</summary>
    public static readonly string[] Pilots = ["ILVENA", "DORAVIN", "ORTHEON"];

    public static readonly string[] BossesOne = ["VELKARAN", "SUNVA", "GRELMOT", "PAWLEN", "ROSTIVA"];

    public static readonly string[] Shouts = ["INCOMING!", "LET'S GO!", "FIRE!"];
}
