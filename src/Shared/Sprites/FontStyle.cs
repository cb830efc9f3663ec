/*
 * Values run from 0 to 3, so Bold | Italic equals BoldAndItalic.
 */
namespace Tarvik;

public enum FontStyle : byte
{
    Normal,
    Bold,
    Italic,
    BoldAndItalic,
}
