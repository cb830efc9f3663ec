/*
 * Checks the text, hit bonus and messages of the heads-up display in Tvk1Tableau without showing
 * anything. The constructor starts a new level for each test case, and Draw then moves the
 * display's clock on by sixtieths of a second. The chain of hits, the score and the current
 * message are static state in GV, so the tests act through Tvk1Tableau and read the outcome there.
 */
using EtatRobot = Tarvik.GV.EtatRobot;
using SPRtarvik1 = Tarvik.EnumSprite.SPRtarvik1;

namespace Tarvik.Tests.Game1;

[Collection("World")]
public class HudTests
{
    public HudTests()
    {
        LevelScene.Start();
        GV.The_Heros.playerState = EtatRobot.ETAT_ROBOT_FLYING;
        GV.Info_Tableau_Flag = 1;
    }

    [Theory]
    [InlineData("LEVEL", SPRtarvik1.SPR_FONT32, 128)]
    [InlineData("TIME", SPRtarvik1.SPR_FONT16, 43)]
    public void TextHasTheWidthThatTheScreensWereLaidOutFor(string text, SPRtarvik1 font, float width) =>
        Assert.Equal(width, Tvk1Tableau.taille_chaine_sprite(text, text.Length, (int)font, Tvk1Tableau.SpriteOverlay));

    /// <summary>
    /// The result is the font's first sprite, here 192, plus the glyph's place: "A" gives 225. The
    /// characters of the first row all share place 0.
    /// </summary>
    [Theory]
    [InlineData(" @^`{|}é", 0)]
    [InlineData("_", 13)]
    [InlineData("-", 14)]
    [InlineData("0", 16)]
    [InlineData("A", 33)]
    [InlineData(".", 62)]
    [InlineData("a", 65)]
    public void GlyphsHaveAnOrderOfTheirOwn(string characters, int glyph) =>
        Assert.All(characters, c => Assert.Equal(192 + glyph, Tvk1Tableau.get_spr_from_char(c, 192)));

    /// <summary>
    /// Ten frames between hits keep the chain alive; 150 frames without one end it and pay. A
    /// single hit earns nothing, and 12 hits earn no more than 9.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 100)]
    [InlineData(5, 700)]
    [InlineData(9, 2900)]
    [InlineData(12, 2900)]
    public void ChainPaysByItsLengthWhenItHasRested(int hits, int points)
    {
        for (int i = 0; i < hits; i++)
        {
            Tvk1Tableau.record_hit_bonus();
            Draw(10);
        }
        Draw(150);
        Assert.Equal(points, GV.The_Heros_Data.Score);
    }

    /// <summary>
    /// Five hits would have paid 700, but the reset comes before the chain has rested.
    /// </summary>
    [Fact]
    public void BrokenChainPaysNothing()
    {
        for (int i = 0; i < 5; i++) Tvk1Tableau.record_hit_bonus();
        Draw(20);
        Tvk1Tableau.reset_hit_bonus();
        Draw(150);
        Assert.Equal((0, 0, 0), (GV.The_Heros_Data.Score, GV.Hit_Flag, GV.Commentaire_Flag));
    }

    /// <summary>
    /// The phrase is read after 55 frames; 100 more end the chain, so that the next eight hits
    /// start a new one. After four phrases the first returns.
    /// </summary>
    [Fact]
    public void LongestChainsArePraisedInTurn()
    {
        var praise = new List<int>();
        for (int chain = 0; chain < 5; chain++)
        {
            for (int i = 0; i < 8; i++) Tvk1Tableau.record_hit_bonus();
            Draw(55);
            praise.Add(GV.Commentaire_Phrase);
            Draw(100);
        }
        Assert.Equal([89, 90, 91, 92, 89], praise);
    }

    /// <summary>
    /// Ten frames in the megabomb state leave the message standing, while two in flight are enough
    /// to remove it.
    /// </summary>
    [Fact]
    public void EverythingStandsStillInACutScene()
    {
        Tvk1Tableau.record_message_error("NO TARGET IN RANGE", 2);
        GV.The_Heros.playerState = EtatRobot.ETAT_ROBOT_MEGABOMB;
        Draw(10);
        Assert.NotNull(GV.Message_Error);
        GV.The_Heros.playerState = EtatRobot.ETAT_ROBOT_FLYING;
        Draw(2);
        Assert.Null(GV.Message_Error);
    }

    /// <summary>
    /// Queued sprites are dropped after each frame, as nothing here draws them and they would
    /// otherwise pile up.
    /// </summary>
    private static void Draw(int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            Tvk1Tableau.affiche_info_tableau(1f / 60);
            Tvk1Tableau.SpriteOverlay.DropQueued();
        }
    }
}
