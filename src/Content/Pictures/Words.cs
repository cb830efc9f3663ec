/*
 * Holds the texts of both games as plain tables, without any logic. Sprite labels are found by
 * name, where upper and lower case count; the Japanese table has only some of the English keys, so
 * a lookup there must allow for a miss. The other tables are read by position, which makes their
 * order part of their meaning. A bar divides a text: in stories it starts a new line, in wares and
 * tutorials it first parts the name from its description. A key written twice in a dictionary here
 * would silently keep its last text.
 */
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
        ["SPR_LASER_REFUELING"] = "LASER REFUELLING",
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

    /// <summary>
    /// The pages of Epilogue in the same order: the clear sky, the robots' return, the last call.
    /// Nothing checks the two arrays against each other, so a page added to one needs its partner
    /// at the same index in the other. Both have two lines on the first two pages and one on the
    /// last. Like the other Japanese texts here, these are written in katakana with spaces between
    /// the words, a style to keep when adding more.
    /// </summary>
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
        ["SPR_option_misc+1"] = "GRAPHICS",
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
        "ENERGY|One step of energy", "LOCK-ON|One step of lock-on", "SHIELD|One step of shield",
        "ENERGY TANK|More room for energy", "LOCK-ON TANK|More room for lock-on", "SHIELD TANK|More room for shield",
        "ARMOUR MK 2|Hardened plates", "ARMOUR MK 3|Layered plates", "ARMOUR MK 4|Fortress plates",
        "JET PACK MK 2|Faster in flight", "JET PACK MK 3|Faster still", "JET PACK MK 4|As fast as it gets",
        "RIFLE MK 2|Stronger shots", "RIFLE MK 3|Stronger still", "RIFLE MK 4|Breaks everything",
        "VORTEX|Shock waves strike|all on the ground", "RAY STRIKE|Lightning on all|you can see", "CANNONS|Two guns beside you|for 30 seconds",
    ];

    /// <summary>
    /// Runs in the same order as Goods, the last three wares included. The sprites show those three
    /// backwards, but ShopTwoArt.Paint does the turning when it picks the index: sprite entry 49
    /// reads index 17 and entry 51 reads index 15. Turning them round here as well would put the
    /// wrong text on two panels. Paint reaches each index from 0 to 17, so a shorter array would
    /// fail with an index out of range. The first 15 texts have a name and one line, the last three
    /// a name and two, and Panel sets the text's height by that.
    /// </summary>
    public static readonly string[] GoodsJapanese =
    [
        "エネルギー|エネルギーヲ ホキュウ", "ロックオン|ロックオンヲ ホキュウ", "シールド|シールドヲ ホキュウ",
        "エネルギータンク|ヨウリョウ アップ", "ロックタンク|ヨウリョウ アップ", "シールドタンク|ヨウリョウ アップ",
        "アーマー 2|カタイ ソウコウ", "アーマー 3|ニジュウ ソウコウ", "アーマー 4|ヨウサイ ソウコウ",
        "ジェット 2|ヒコウ スピードアップ", "ジェット 3|サラニ ハヤイ", "ジェット 4|サイコウ ソクド",
        "ライフル 2|イリョク アップ", "ライフル 3|サラニ ツヨイ", "ライフル 4|サイキョウ",
        "ボルテックス|チジョウノ テキニ|ショウゲキハ", "レイストライク|ミエル テキニ|イナズマ", "キャノン|30ビョウカン|ニモンノ ホウ",
    ];

    /// <summary>Game one's robots answer to their pilots' names.</summary>
    public static readonly string[] Pilots = ["ILVENA", "DORAVIN", "ORTHEON"];

    /// <summary>
    /// Five names in the order of AfterBoss, whose first text speaks of the furnace and the avenue
    /// and so fits VELKARAN. Episodes has six entries, so an episode's index is not a boss's index:
    /// the sixth would run past the end. Judging by their texts, the fourth and fifth entries of
    /// AfterBoss follow the dive and the last fortress, episodes 5 and 6. VELKARAN is also spelled
    /// out in the line of the first episode, which has to be changed by hand if the name changes.
    /// </summary>
    public static readonly string[] BossesOne = ["VELKARAN", "SUNVA", "GRELMOT", "PAWLEN", "ROSTIVA"];

    /// <summary>
    /// Single lines without a bar, each with its own exclamation mark. They have no key or label,
    /// so code that wants a certain shout can know it only by its position; add new ones at the
    /// end.
    /// </summary>
    public static readonly string[] Shouts = ["INCOMING!", "LET'S GO!", "FIRE!"];

    /// <summary>Lines under game one's opening pictures.</summary>
    public static readonly string[] Openings =
    [
        "They came back on a summer evening,|when the shops were still open.",
        "Three robots were ready to fly.|Nobody had to ask the pilots.",
        "One of them is yours.",
    ];

    /// <summary>Game one's levels as they are announced.</summary>
    public static readonly (string Number, string Name, string Line)[] Episodes =
    [
        ("EPISODE 1", "NEON AVENUE", "Velkaran is burning his way downtown."),
        ("EPISODE 2", "THE TALL FOREST", "Somebody has closed the old gate."),
        ("EPISODE 3", "THE SANCTUARY", "Under the roots it is warm, and not empty."),
        ("EPISODE 4", "FROST CANYON", "The only way to the coast, and they know it."),
        ("EPISODE 5", "THE DIVE", "Take a deep breath. The robot won't need one."),
        ("EPISODE 6", "THE LAST FORTRESS", "All lights are on up there. They expect us."),
    ];

    /// <summary>What is said after each of game one's bosses.</summary>
    public static readonly string[] AfterBoss =
    [
        "The furnace is cold and the avenue is ours.|His tracks lead out of the city,|into the forest.",
        "The guardian served others, not the forest.|Behind the gate a stair goes down|to a place that is on no map.",
        "The sting is broken. But the orders came|from far away: from beyond the canyon,|out of the sea.",
        "Down there was only half of them.|The other half has moved to the sky|and shut the door behind it.",
        "It is quiet. The sky belongs to the birds.|Fly home slowly, pilot.|Everybody will want to see you pass.",
    ];

    /// <summary>Game one's shop: refills, a bomb, then larger stores.</summary>
    public static readonly string[] WaresOne = ["ENERGY +1", "SHIELD +1", "LOCK-ON +1", "MEGA BOMB", "ENERGY TANK", "SHIELD TANK", "LOCK-ON TANK"];

    /// <summary>Game two's stages in their order.</summary>
    public static readonly (string Number, string Name, string Line)[] Stages =
    [
        ("STAGE 1", "SEVRA", "Start with a city. You know cities."),
        ("ON THE WAY", "ICE RING", "Keep to the lane. The ice doesn't."),
        ("STAGE 2", "QUELO", "Snow, and an oil field nobody asked for."),
        ("ON THE WAY", "DUST BELT", "What looks like sand is a minefield."),
        ("STAGE 3", "BERUNT", "Old castles in the sand. New owners."),
        ("ON THE WAY", "EMBER STREAM", "Fly where it is dark."),
        ("STAGE 4", "ULVANIR", "A world that is still being made."),
        ("ON THE WAY", "THE LAST ROAD", "There is no sign that says so. But it is."),
        ("STAGE 5", "IVADREL", "This is where they come from."),
    ];

    /// <summary>Game two's story in five pages.</summary>
    public static readonly string[] Introduction =
    [
        "Tavre lies at the end of six worlds.|For a long time nobody came by.",
        "Then a fortress rose out of the ice of Quelo,|and four others answered its call.",
        "They took the cities in a single night.|They overlooked the workshops.",
        "Out of what was left we built one robot:|one pair of wings, one rifle, no spare parts.",
        "It leaves at dawn. Five worlds, five fortresses,|and only one way home.",
    ];

    /// <summary>
    /// The five pages of Introduction in the same order, with two lines each. The translation is
    /// free, and the bars stand where the Japanese sentence allows a break, not where the English
    /// one has it. The facts have to agree in both languages and with the other tables: the last
    /// page speaks of five fortresses, and Stages has five numbered stages, with four stretches
    /// between them that are marked as on the way.
    /// </summary>
    public static readonly string[] IntroductionJapanese =
    [
        "タヴレハ ムッツノ セカイノ ハテニ アル。|ナガイアイダ ダレモ コナカッタ。",
        "アルヒ クエロノ コオリカラ ヨウサイガ アラワレ|ホカノ ヨッツガ ソレニ コタエタ。",
        "マチハ ヒトバンデ ウバワレタ。|シカシ コウジョウハ ノコッタ。",
        "ノコッタ ブヒンデ ロボットヲ ツクッタ。|ツバサト ライフル。ヨビハ ナイ。",
        "ヨアケニ トビタツ。イツツノ ヨウサイ。|カエリミチハ ヒトツ。",
    ];

    /// <summary>Game two's credits: a heading and lines for each page.</summary>
    public static readonly (string Heading, string Lines)[] Credits =
    [
        ("THE END", "And now: everybody."),
        ("ON THE GROUND", "ROBOT DESIGN|WELDING|PAINT AND NUMBERS|SPARE PARTS: NONE"),
        ("IN THE AIR", "FLIGHT SCHOOL|COURSES AND TUNNELS|WEATHER|LOST AND FOUND"),
        ("AT THE MIXING DESK", "MUSIC|EXPLOSIONS|VOICES ON THE RADIO|SILENCE"),
        ("AGAINST US", "FIVE FORTRESSES|FIVE GUARDIANS|ONE SAND WORM|NO HARD FEELINGS"),
        ("THANK YOU", "for flying with us.|THE TARVIK WORKSHOP"),
    ];

    /// <summary>What buttons do, as tutorials say it.</summary>
    public static readonly string[] ActionsOne =
    [
        "STEER|Fly around in your lane. The robot shoots where it looks.",
        "FIRE|Tap to shoot, hold for lasers. Locked targets get missiles.",
        "LOCK ON|Each tap marks one more target.",
        "MEGA BOMB|Five bombs on everything ahead. Mind the stock.",
        "BARREL ROLL|Shots miss a rolling robot. Or tap twice to one side.",
        "PAUSE|Even pilots have to eat.",
    ];

    /// <summary>
    /// Here the bar parts the control's name from its explanation, unlike the story pages, where it
    /// only breaks a line. Each text has exactly one bar, so splitting it gives two parts, and the
    /// explanation is a single string however long it is. STEER covers both air and ground, which
    /// is why GroundTwo has no entry for it.
    /// </summary>
    public static readonly string[] FlightTwo =
    [
        "STEER|Along the lane in the air, anywhere on the ground.",
        "DASH|Out of the way, to the left or to the right.",
        "PAUSE|Everything waits for you.",
    ];

    /// <summary>
    /// Same form as FlightTwo: a name, one bar, an explanation. The last text promises a choice of
    /// three, which agrees with the three wares at the end of Goods: VORTEX, RAY STRIKE and
    /// CANNONS. The number is written into the sentence, so a fourth super weapon would mean
    /// changing this text as well as both tables of wares.
    /// </summary>
    public static readonly string[] WeaponsTwo =
    [
        "FIRE|A volley for each press.",
        "LOCK ON|Marks a target. Fire then sends a missile.",
        "SUPER WEAPON|Choose one of three, as long as there is stock.",
    ];

    /// <summary>
    /// Names from the two tables above come back with other explanations, because the same control
    /// acts differently on the ground: FIRE punches, and shoots only together with back, while in
    /// WeaponsTwo it sends a volley. A change to one control may therefore touch two tables. The
    /// name alone does not identify a text; it takes the table too.
    /// </summary>
    public static readonly string[] GroundTwo =
    [
        "FIRE|Punches up close. Back and fire shoots.",
        "DASH|Through the gap between two shots.",
        "LOCK ON|Marks the nearest. Fire then sends a missile.",
    ];

    /// <summary>What can be picked up in game one.</summary>
    public static readonly string[] PickUpsOne =
    [
        "ENERGY|One unit", "SHIELD|One more hit", "LOCK-ON|Four more targets", "GOLD|For the shop", "COIN|A little gold", "POWER UP|More shots at once", "BOOSTER|Fast and safe for a while",
    ];

    /// <summary>Parts of game one's display.</summary>
    public static readonly string[] DisplayOne = ["ENERGY|At 0 it falls. Five continues a game.", "SHIELD|Each unit takes a hit.", "LOCK-ON|How many missiles you can send.", "TIME|Beat the boss before it runs out."];

    /// <summary>
    /// The same four names in the same order as DisplayOne, so that a position means the same gauge
    /// in both games. Only the explanations differ, as the rules do: here the shield is used up
    /// before energy, and running out of time loses the robot, where game one speaks of beating the
    /// boss in time. A gauge added to one table would shift this match unless it goes at the end.
    /// </summary>
    public static readonly string[] DisplayTwo = ["ENERGY|At 0 the robot falls.", "SHIELD|Takes hits first.", "LOCK-ON|Missiles at hand.", "TIME|When it is up, the robot is lost."];
}
