/*
 * Gives pictures names that the compiler checks, and ties to each the descriptor of its texture.
 * Nearly all the holders take one of two presets, Page or Planet, which using static brings in
 * from SCRTextureFile; a few state their own values or alter a preset. The holders have no methods
 * and don't refer to each other, so their order here decides nothing. Holders with the same preset
 * have equal values: which picture is meant follows from the holder, not from the descriptor. An
 * edit to a preset reaches all that take it.
 */
using System.Numerics;
using static Tarvik.SCRTextureFile;

namespace Tarvik;

// One holder for each picture, so that screens name pictures as they name atlases.
// Some stand for a whole family of pictures: a screen may load any page under level0ATextureInfo.

public static class beruntTextureInfo
{
    /// <summary>
    /// Six holders take Planet: this one, ivadrel, quelo, sevra, tavre and ulvanir. Reading it
    /// first runs the static initialisers of SCRTextureFile, so the preset is ready before it is
    /// stored here.
    /// </summary>
    public static readonly SCRTextureFile textureInfo = Planet;
}

public static class credit1TextureInfo
{
    /// <summary>
    /// Being readonly, the field is set once, by this initialiser. Code that needs other values for
    /// a picture has to make a changed copy, or the holder has to be given another descriptor here.
    /// </summary>
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class credit2TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class credit3TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class credit4TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

/// <summary>
/// The one holder with two pictures, which is why its fields have names of their own where the
/// others have textureInfo.
/// </summary>
public static class credit_s6_TextureInfo
{
    public static readonly SCRTextureFile s6Page1TextureInfo = Page;
    /// <summary>
    /// Spelt with a small t in textureInfo, unlike s6Page1TextureInfo. C# tells the two apart, so
    /// changing only the digit in one name doesn't give the other.
    /// </summary>
    public static readonly SCRTextureFile s6Page2textureInfo = Page;
}

public static class epilog1TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class epilog2TextureInfo
{
    /// <summary>
    /// Written out in full, so an edit to Page passes it by, while epilog1 and epilog3 follow. The
    /// vectors run from (0, 0) to (1, 1), the whole range in both directions, with 1024 for each
    /// side.
    /// </summary>
    public static readonly SCRTextureFile textureInfo = new(SCRTextureFormat.RGBA32, 1024, 1024, Vector2.Zero, Vector2.One);
}

public static class epilog3TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

/// <summary>
/// The number that a picture is drawn by isn't kept here. A renderer hands out the next free one as
/// pictures and tables are registered, and SPRfrontend counts on two backgrounds taking 0 and 1
/// before the atlas begins at 2. Registering them in another order would shift what its names stand
/// for.
/// </summary>
public static class frontendbg2TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class frontendgb1TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

/// <summary>
/// Each holder with a j before TextureInfo has a partner without it, here give5TextureInfo. Both of
/// a pair take Page, so a screen can show one in place of the other with an equal descriptor; if
/// one gets other values, its partner doesn't follow.
/// </summary>
public static class give5jTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class give5TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class intro1TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class intro2TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class intro3TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class intro4TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class intro5TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class ivadrelTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Planet;
}

public static class level0AjTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class level0ATextureInfo
{
    /// <summary>
    /// One descriptor serves whatever page is loaded under this name, so all of them have to suit
    /// Page. A page with another format needs a holder of its own, as the warning picture has.
    /// </summary>
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class level0BjTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class level0BTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class level0CjTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class level0CTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class level0DjTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class level0DTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class level1jTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class level1TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class level2jTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class level2TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class level3jTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class level3TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class level4jTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class level4TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class level5jTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class level5TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class NEWPENTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class NEWPJPTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class queloTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Planet;
}

public static class radarTextureInfo
{
    /// <summary>
    /// Here y begins at 0.5 instead of 0, so the vectors span the full width but half the height.
    /// That agrees with the size: 64 / 0.5 = 128, as if the picture filled half of a square of 128.
    /// The size and the vectors belong together, and changing one without the other would break
    /// that proportion.
    /// </summary>
    public static readonly SCRTextureFile textureInfo = new(SCRTextureFormat.RGBA24, 128, 64, new(0, 0.5f), Vector2.One);
}

public static class resolutionTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class sevraTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Planet;
}

public static class shaderjTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class shaderTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class shopTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tavreTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Planet;
}

public static class tuto1jTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tuto1TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tuto2jTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tuto2TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tuto3jTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tuto3TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tuto4jTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tuto4TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tvk1backTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

/// <summary>
/// The boss holders are numbered with two digits, 01 to 05, but the episodes and texts with one,
/// which matters when searching for a name or adding another.
/// </summary>
public static class tvk1boss01TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tvk1boss02TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tvk1boss03TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tvk1boss04TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tvk1boss05TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tvk1episode1TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tvk1episode2TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tvk1episode3TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tvk1episode4TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tvk1episode5TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tvk1hero1TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tvk1hero2TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tvk1hero3TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tvk1open1TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tvk1open2TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tvk1open3TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tvk1plongeaTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tvk1plongebTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tvk1plongecTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tvk1shopbackTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tvk1text1TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tvk1text2TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tvk1text3TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tvk1text4TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tvk1text5TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class tvk1titleTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

/// <summary>
/// These are other holders than tvk1text1 to tvk1text5, yet of the same type and with equal values.
/// The compiler can't notice if one is used where the other was meant.
/// </summary>
public static class txt1jTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class txt1TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class txt2jTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class txt2TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class txt3jTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class txt3TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class txt4jTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class txt4TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class txt5jTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

public static class txt5TextureInfo
{
    public static readonly SCRTextureFile textureInfo = Page;
}

/// <summary>
/// Takes Planet although its neighbours take Page, so a new holder of this kind shouldn't be copied
/// from the lines around it.
/// </summary>
public static class ulvanirTextureInfo
{
    public static readonly SCRTextureFile textureInfo = Planet;
}

public static class warningTextureInfo
{
    /// <summary>
    /// The with expression copies Page and changes the format in the copy only, so Page and the
    /// holders that take it keep theirs. An edit to Page's other values still reaches this picture,
    /// but an edit to its format doesn't.
    /// </summary>
    public static readonly SCRTextureFile textureInfo = Page with { format = SCRTextureFormat.RGBA24 };
}
