/*
 * Paints a song into a bitmap whose width is its bars and whose height is pitch. Draw first lays
 * down the grid of sections, chords and octaves, then goes through the parts in their order, so
 * later ones cover earlier ones. Two local functions, X and Y, turn steps and pitches into pixels
 * for the grid and the notes alike; drums have no pitch here and get a row each at the bottom.
 */
using SkiaSharp;

namespace Tarvik.Content;

/// <summary>Draws a song as notes over time: the form and its chords on top, one colour for each player, drums below.</summary>
public static class ScorePicture
{
    private const int Left = 64;
    private const int Top = 34;
    /// <summary>
    /// The two pitches span the note area. Notes outside aren't clamped: they land in the header or
    /// among the drums.
    /// </summary>
    private const int Lowest = 26;
    private const int Highest = 98;

    public static SKBitmap Draw(Song song, int width, int height)
    {
        var picture = new SKBitmap(width, height);
        using var canvas = new SKCanvas(picture);
        canvas.Clear(new SKColor(14, 15, 22));
        using var text = new SKPaint { Color = SKColors.White, IsAntialias = true };
        using var bar = new SKPaint { Color = new SKColor(255, 255, 255, 28) };
        using var edge = new SKPaint { Color = new SKColor(255, 255, 255, 120) };
        using var font = new SKFont(SKTypeface.Default, 10);
        var drums = song.Parts.Where(p => p.IsDrum).ToList();
        int drumHeight = 9;
        // What header and drum rows leave over: 760 pixels with five drums give 760 - 34 - 45 - 8
        // = 673.
        int notes = height - Top - drums.Count * drumHeight - 8;
        float steps = song.Bars * song.Steps;
        // Step 0 lies at the left margin, the end of the song 4 pixels before the right edge.
        float X(double step) => (float)(Left + step / steps * (width - Left - 4));
        float Y(float pitch) => Top + notes * (1 - (pitch - Lowest) / (Highest - Lowest));

        int at = 0;
        foreach (var section in song.Order)
        {
            canvas.DrawLine(X(at * song.Steps), 0, X(at * song.Steps), height, edge);
            canvas.DrawText(section.Name, X(at * song.Steps) + 3, 11, SKTextAlign.Left, font, text);
            foreach (var chord in section.Chords)
            {
                canvas.DrawLine(X(at * song.Steps), Top, X(at * song.Steps), height, bar);
                canvas.DrawText(NameOf(chord, song.Key.Root + section.Shift), X(at * song.Steps) + 3, 25, SKTextAlign.Left, font, text);
                at++;
            }
        }
        for (int octave = 2; octave < 8; octave++)
        {
            // C4 is pitch 60 in this count, so C2 to C7 are 36 to 96, all within the range.
            canvas.DrawLine(Left, Y(octave * 12 + 12), width, Y(octave * 12 + 12), bar);
            canvas.DrawText($"C{octave}", Left - 22, Y(octave * 12 + 12) + 4, SKTextAlign.Left, font, text);
        }
        int hue = 0;
        int row = 0;
        foreach (var part in song.Parts)
        {
            bool chords = part.Options.Text("mode", "") == "voicing";
            // Steps of 47 degrees put neighbours far apart on the colour wheel, and drums use up a
            // hue too. Voicings are mostly transparent, so notes beneath them show through.
            using var paint = new SKPaint { Color = SKColor.FromHsl(hue++ * 47 % 360, 85, 62).WithAlpha((byte)(chords ? 80 : 235)) };
            if (part.IsDrum)
            {
                // With three drums the rows start 27, 18 and 9 pixels above the bottom.
                float y = height - (drums.Count - drums.IndexOf(part)) * drumHeight;
                canvas.DrawText(part.Name, 4, y + 8, SKTextAlign.Left, font, paint);
                foreach (var note in Score.NotesOf(song, part))
                    canvas.DrawRect(X(note.Step), y, 2, note.Velocity * drumHeight * 0.8f, paint);
                continue;
            }
            canvas.DrawText(part.Name, 4, Top + 10 + row++ * 12, SKTextAlign.Left, font, paint);
            float thick = part.Role is "lead" or "brass" ? 6 : 3.5f;
            foreach (var note in Score.NotesOf(song, part))
            {
                // One pixel less than the full length parts notes that touch, and at least two
                // keep short ones visible.
                canvas.DrawRect(
                    X(note.Step), Y(note.Pitch) - thick / 2, Math.Max(2, X(note.Step + note.Length) - X(note.Step) - 1), thick, paint);
            }
        }
        // The canvas is disposed here, the bitmap is not: it passes to the caller.
        return picture;
    }

    /// <summary>
    /// The interval between the first two tones picks the suffix, so a chord needs at least two; 4
    /// semitones, a major third, get none.
    /// </summary>
    private static string NameOf(Chord chord, int root) => Key.NameOf(chord.Tones[0] + root) + (chord.Tones[1] - chord.Tones[0]) switch
    {
        3 => "m",
        5 => "sus",
        _ => "",
    };
}
