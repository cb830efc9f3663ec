namespace Tarvik;

/// <summary>
/// The sprite numbers that the screens draw with. A renderer gives each table and picture the next free numbers,
/// so a block of names holds only where a screen registers its artwork in exactly the order the block was made for.
/// </summary>
/// <remarks>
/// Many names are the first of a run: frames of an animation, digits, glyphs. Blocks share numbers.
/// </remarks>
public static partial class EnumSprite
{
    /// <summary>Sprite numbers of the front end: two backgrounds, then its atlas.</summary>
    public enum SPRfrontend
    {
        SCR_BG1 = 0,
        SCR_BG2 = 1,
        SPR_TARVIK1_TITLE = 2,
        SPR_TARVIK1_ROBOT1 = 3,
        SPR_TARVIK1_ROBOT2 = 4,
        SPR_TARVIK1_ROBOT3 = 5,
        SPR_TARVIK2_TITLE = 6,
        SPR_TARVIK2_ORB = 7,
        SPR_TARVIK2_ROBOT = 8,
    }
}
