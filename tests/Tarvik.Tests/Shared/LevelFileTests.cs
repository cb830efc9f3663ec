/*
 * Writes a small level to a temporary file and checks the messages of LevelFile.Slip. One form
 * looks for a number within a named entry, the other for the name quoted in a ContentException.
 */
using Tarvik.Engine;

namespace Tarvik.Tests.Shared;

/// <summary>A slip in a level is said with the line on which it stands.</summary>
public sealed class LevelFileTests : IDisposable
{
    /// <summary>
    /// The cases below count these lines from 1, so a line added here moves their numbers.
    /// </summary>
    private const string Text = """
        Sound = "PlaceDusk",
        Fog =
        [
            new(0, 99),
            new(990, 99),
        ],
        Tunnels = new("Doors", "LV3")
        {
            Rooms = [new("Cave", 7)],
            Doors = [new(7, 9)],
        },
        Land = "PlaceDusk",
        Time = 5,
        """;

    private readonly string path = Path.GetTempFileName();
    private readonly LevelFile file;

    public LevelFileTests()
    {
        File.WriteAllText(path, Text);
        file = new LevelFile(path);
    }

    public void Dispose() => File.Delete(path);

    [Theory]
    [InlineData("Fog", 990, 5)]
    [InlineData("Doors", 7, 10)]
    [InlineData("Fog", 5, 2)]
    [InlineData("Time", 5, 13)]
    public void AWordIsFoundInItsEntry(string entry, int word, int line) =>
        Assert.Equal($"{file.Name}, line {line}: Wrong.", file.Slip(entry, word, "Wrong.").Message);

    [Theory]
    [InlineData("No \"LV3Cave\".", ", line 9")]
    [InlineData("No \"PlaceDusk\".", ", line 1 or 12")]
    [InlineData("No \"Elsewhere\".", "")]
    [InlineData("Nothing.", "")]
    [InlineData("dusk.csv, line 3: No \"PlaceDusk\".", "")]
    public void WhatIsMissingIsFoundByItsName(string fault, string lines) =>
        Assert.Equal($"{file.Name}{lines}: {fault}", file.Slip(new ContentException(fault)).Message);
}
