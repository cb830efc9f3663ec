namespace Tarvik;

/// <summary>Game one's effects in the world.</summary>
public static class tvk1effectSpriteInfo
{
    public static readonly SPRSpriteInfo[] spriteInfo = AtlasTable.Exact(nameof(tvk1effectSpriteInfo));
}

/// <summary>Game one's HUD and menus, with its two text fonts.</summary>
public static class tvk1onscreenSpriteInfo
{
    public static readonly SPRSpriteInfo[] spriteInfo = AtlasTable.Exact(nameof(tvk1onscreenSpriteInfo));
}

/// <summary>The figures of a boss introduction; the five tables differ in their textures only.</summary>
public static class tvk1boss1SpriteInfo
{
    public static readonly SPRSpriteInfo[] spriteInfo = AtlasTable.Exact(nameof(tvk1boss1SpriteInfo));
}

public static class tvk1boss2SpriteInfo
{
    public static readonly SPRSpriteInfo[] spriteInfo = AtlasTable.Exact(nameof(tvk1boss2SpriteInfo));
}

public static class tvk1boss3SpriteInfo
{
    public static readonly SPRSpriteInfo[] spriteInfo = AtlasTable.Exact(nameof(tvk1boss3SpriteInfo));
}

public static class tvk1boss4SpriteInfo
{
    public static readonly SPRSpriteInfo[] spriteInfo = AtlasTable.Exact(nameof(tvk1boss4SpriteInfo));
}

public static class tvk1boss6SpriteInfo
{
    public static readonly SPRSpriteInfo[] spriteInfo = AtlasTable.Exact(nameof(tvk1boss6SpriteInfo));
}

/// <summary>Game one's robot choice.</summary>
public static class tvk1selectSpriteInfo
{
    public static readonly SPRSpriteInfo[] spriteInfo = AtlasTable.Exact(nameof(tvk1selectSpriteInfo));
}

/// <summary>Game one's shop: three digit fonts and two frames.</summary>
public static class tvk1shopSpriteInfo
{
    public static readonly SPRSpriteInfo[] spriteInfo = AtlasTable.Exact(nameof(tvk1shopSpriteInfo));
}

/// <summary>Level icons of game one's high scores.</summary>
public static class tvk1stageSpriteInfo
{
    public static readonly SPRSpriteInfo[] spriteInfo = AtlasTable.Exact(nameof(tvk1stageSpriteInfo));
}

/// <summary>The three robots of game one on its statistics screen.</summary>
public static class tvk1statSpriteInfo
{
    public static readonly SPRSpriteInfo[] spriteInfo = AtlasTable.Exact(nameof(tvk1statSpriteInfo));
}

/// <summary>The vignettes of game one's introduction.</summary>
public static class tvk1introSpriteInfo
{
    public static readonly SPRSpriteInfo[] spriteInfo = AtlasTable.Exact(nameof(tvk1introSpriteInfo));
}
