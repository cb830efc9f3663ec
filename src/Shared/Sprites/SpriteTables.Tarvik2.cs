namespace Tarvik;

/// <summary>Game two's play screen: digit fonts, messages in two languages, gauge, icons and a text font.</summary>
public static class interfaceSpriteInfo
{
    public static readonly SPRSpriteInfo[] spriteInfo = AtlasTable.Rounded(nameof(interfaceSpriteInfo));
}

/// <summary>The choice between the games.</summary>
public static class frontendSpriteInfo
{
    public static readonly SPRSpriteInfo[] spriteInfo = AtlasTable.Rounded(nameof(frontendSpriteInfo));
}

/// <summary>Game two's title menu.</summary>
public static class titleSpriteInfo
{
    public static readonly SPRSpriteInfo[] spriteInfo = AtlasTable.Rounded(nameof(titleSpriteInfo));
}

/// <summary>Game two's effects in the world.</summary>
public static class effectsSpriteInfo
{
    public static readonly SPRSpriteInfo[] spriteInfo = AtlasTable.Rounded(nameof(effectsSpriteInfo));
}

/// <summary>The planets behind game two's menus and two of its levels.</summary>
public static class planets0SpriteInfo
{
    public static readonly SPRSpriteInfo[] spriteInfo = AtlasTable.Rounded(nameof(planets0SpriteInfo));
}

/// <summary>The lines of game two's epilogue in both languages.</summary>
public static class epilogsprSpriteInfo
{
    public static readonly SPRSpriteInfo[] spriteInfo = AtlasTable.Rounded(nameof(epilogsprSpriteInfo));
}

/// <summary>No screen registers this table.</summary>
public static class loadersprSpriteInfo
{
    public static readonly SPRSpriteInfo[] spriteInfo = AtlasTable.Rounded(nameof(loadersprSpriteInfo));
}

/// <summary>Statistics and leaderboards of both games, first on every score and option screen.</summary>
public static class statSpriteInfo
{
    public static readonly SPRSpriteInfo[] spriteInfo = AtlasTable.Rounded(nameof(statSpriteInfo));
}

/// <summary>Captions and values of the option pages.</summary>
public static class OptionsSpriteInfo
{
    public static readonly SPRSpriteInfo[] spriteInfo = AtlasTable.Rounded(nameof(OptionsSpriteInfo));
}

/// <summary>Game two's shop.</summary>
public static class shopsprSpriteInfo
{
    public static readonly SPRSpriteInfo[] spriteInfo = AtlasTable.Rounded(nameof(shopsprSpriteInfo));
}
