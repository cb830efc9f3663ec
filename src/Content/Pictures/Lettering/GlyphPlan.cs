namespace Tarvik.Content.Pictures.Lettering;

/// <summary>The middle lines of one character's strokes, on a box that stretches with weight and width.</summary>
/// <remarks>
/// Strokes are separated by bars, points by blanks, "x,y" each. x runs from the left stem's middle (0) to the right
/// one's (1). y runs from the middle of the lowest bar (0) to that of the highest (1) of the glyph's own height;
/// "A" stands for the top of a capital, "D" for the foot of a descender. "z" closes a stroke.
/// Corners are cut off unless marked "!". Ends reach the glyph's edge; one marked "-" stops square at its point.
/// </remarks>
/// <param name="Width">Outer width at bold weight.</param>
/// <param name="Height">Outer height of what lies between y 0 and 1.</param>
/// <param name="Bars">Thickness of level strokes against upright ones: letters with three bars need thinner ones.</param>
/// <param name="Free">Slanted ends are cut square to the stroke, not along the base line.</param>
/// <param name="Pen">Thickness against that of a letter: crowded signs need a finer one.</param>
internal readonly record struct GlyphPlan(
    float Width, string Strokes, float Height = 1, float Bars = 0.86f, bool Free = false, float Pen = 1)
{
    private const float SmallHeight = 0.76f;

    public static GlyphPlan Small(float width, string strokes, float bars = 0.84f) => new(width, strokes, SmallHeight, bars);
}
