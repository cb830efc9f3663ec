/*
 * Tests the path from song text to played notes: SongReader.Read parses the text, and
 * Score.NotesOf turns one part into notes with pitch, step, length and velocity. Songs are short
 * strings, with a bar of 16 steps to each chord unless a band sets another metre. The function
 * given to the reader supplies the text of a band that the song uses, and is empty where there is
 * none. Expected pitches are MIDI numbers, where 69 is the A of 440 Hz.
 */
using Tarvik.Content;

namespace Tarvik.Tests;

public class SongTests
{
    /// <summary>
    /// Section a has two chords, so a line for it covers steps 0 to 31. The line break at the end
    /// lets each test go on with lines of its own.
    /// </summary>
    private const string Head = "title Test\nbpm 120\nkey A minor\nsection a i V\norder a\n";

    private static List<PlayedNote> Play(string part)
    {
        var song = SongReader.Read(Head + part, _ => "");
        return Score.NotesOf(song, song.Parts[0]);
    }

    [Fact]
    public void MelodiesFollowTheChordTheyStandOn()
    {
        // the seventh step is G in A minor, and G sharp over its E major chord
        var notes = Play("part lead patch=lead oct=4\n  a 1---7-----------  7---------------");
        Assert.Equal([69, 79, 80], notes.Select(n => n.Pitch));
        Assert.Equal([0, 4, 16], notes.Select(n => n.Step));
        // From holds the pitch of the note before, here the A.
        Assert.Equal(69, notes[1].From);
    }

    [Theory]
    [InlineData("mode=chord low=40", "1---5-----------", new[] { 45, 52, 40, 47 })]
    [InlineData("mode=voicing oct=4", "x---------------", new[] { 69, 72, 76, 68, 71, 76 })]
    public void PatternsAreMovedToEachChord(string mode, string bar, int[] pitches) =>
        Assert.Equal(pitches, Play($"part p patch=pad {mode}\n  a {bar}").Select(n => n.Pitch));

    [Fact]
    public void LinesAreFoundBySectionThenByItsKindThenForEverywhere()
    {
        var song = SongReader.Read("section verse2 i\nsection verse3 i\nsection end i\npart p\n  verse 1...............\n  verse3 2...............\n  * 3...............", _ => "");
        // verse2 has no line of its own and takes that of its kind, verse3 takes its own, and end
        // is left with the star. Neither the first nor the last fitting line simply wins, so their
        // order in the text doesn't matter.
        Assert.Equal(["1", "2", "3"], song.Sections.Values.Select(s => song.Parts[0].LineIn(s)!.Bars[0][..1]));
    }

    [Fact]
    public void BandsBringTheirMetreAndTheirPhrases()
    {
        var song = SongReader.Read(
            "use b\nbpm 120\nsection a i\norder a\npart lead\n  a $call", _ => "metre 4 6 4 4\nphrase call 1-----5---8---\npart lead");
        // The groups 6, 4 and 4 make 14 steps, and at 120 beats a minute a step lasts 0.125 s: 14
        // * 0.125 = 1.75. The groups begin at steps 0, 6 and 10, where the notes of the phrase
        // are.
        Assert.Equal(1.75, song.StepSeconds * song.Steps, 6);
        var notes = Score.NotesOf(song, song.Parts[0]);
        Assert.Equal([0, 6, 10], notes.Select(n => n.Step));
        Assert.All(notes, n => Assert.True(n.Velocity > 0.95f, "each begins a beat of the metre"));
    }

    [Fact]
    public void SectionsCanLeaveTheModeOfTheKey()
    {
        var song = SongReader.Read("key A minor\nsection a IV major IV\norder a\npart lead oct=4\n  a 3...............", _ => "");
        // The third step is C (72) in A minor. After "major" it is C sharp (73), though the chord
        // is IV both times.
        Assert.Equal([72, 73], Score.NotesOf(song, song.Parts[0]).Select(n => n.Pitch));
    }

    /// <summary>A note may hang over from the chord before if it sinks into the next one.</summary>
    [Theory]
    [InlineData("4---3---........", 0)]
    [InlineData("4---5---........", 1)]
    [InlineData("4---............", 1)]
    public void LongNotesBesideTheChordHaveToResolve(string bar, int expected)
    {
        // Step 4 is D, which isn't in the chord A C E. Going down to C settles it; going up to E
        // or stopping doesn't.
        var song = SongReader.Read($"{Head}part lead patch=lead oct=4\n  a {bar} .", _ => "");
        int doubts = 0;
        Score.NotesOf(song, song.Parts[0], _ => doubts++);
        Assert.Equal(expected, doubts);
    }

    /// <summary>Nobody sings for half a minute without air; a rest or quick notes at the end of a phrase are left alone.</summary>
    [Theory]
    [InlineData("8-------9-------", 2)]
    [InlineData("9-------8---9-a-", 2)]
    [InlineData("8-------9---....", 0)]
    [InlineData("8-9-a-b-c-b-a-9-", 0)]
    public void MelodiesTakeBreathInEveryFourthBar(string lastBar, float expected)
    {
        var song = SongReader.Read(
            $"key A minor\nsection a i i i i i i i i\norder a\npart lead oct=4 gate=1\n  a 8-9-a-b-a-9-8-7- % % {lastBar}", _ => "");
        var notes = Score.NotesOf(song, song.Parts[0]);
        // Adds up the silence between neighbouring notes that start in the first four bars. The
        // line is played again for the other four chords, so the last note of bar four has a
        // successor too. With gate=1 notes fill their time, and what is left over is breath or a
        // written rest.
        float missing = notes.Zip(notes.Skip(1)).Where(pair => pair.First.Step < 64)
            .Sum(pair => (float)(pair.Second.Step - pair.First.Step - pair.First.Length));
        // Takes off the four steps of rest that the song itself asks for.
        Assert.Equal(expected, missing - (lastBar.EndsWith('.') ? 4 : 0), 3);
    }

    [Theory]
    [InlineData("taiko", "Bb minor", 58.27f)]
    [InlineData("toml", "B lydian", 92.5f)]
    [InlineData("congah", "C dorian", 349.23f)]
    public void DrumsThatSingSuitTheKey(string drum, string key, float hertz)
    {
        string[] words = key.Split(' ');
        float tune = Drums.Tune(drum, 1, Key.Parse(words[0], words[1]));
        // Tune is a factor on the drum's own frequency. The results are notes of the keys: 58.27
        // Hz is B flat, 92.5 F sharp and 349.23 F.
        Assert.Equal(hertz, tune * Drums.Notes[drum], 0.1f);
    }

    [Fact]
    public void TheBandEndsWithOneStrokeUnderTheLastWordOfTheMelody()
    {
        var song = SongReader.Read("key A minor\nsection close i i i i\norder close\npart kick drum=kick\n  * ..x...x.........\npart lead oct=4\n  close 1---2---3-------", _ => "");
        // The pattern strikes at 2 and 6 of each bar. From the third bar on, the strokes at 34,
        // 38, 50 and 54 give way to a single one at 32.
        Assert.Equal([2, 6, 18, 22, 32], Score.NotesOf(song, song.Parts[0]).Select(n => n.Step));
        // The melody isn't cut short: three notes in each of four bars.
        Assert.Equal(12, Score.NotesOf(song, song.Parts[1]).Count);
    }

    [Theory]
    [InlineData("part lead\n  a 1---", "16")]
    [InlineData("part lead patsch=lead", "patsch")]
    [InlineData("section b i Q", "Q")]
    [InlineData("order nowhere", "nowhere")]
    public void FaultsNameTheirLine(string text, string word)
    {
        var fault = Assert.Throws<FormatException>(() => SongReader.Read(Head + text, _ => ""));
        Assert.Contains("line ", fault.Message);
        Assert.Contains(word, fault.Message);
    }
}
