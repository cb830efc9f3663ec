/*
 * Checks text meshes and button icons of the front end renderer with a made-up font whose letters
 * are all alike, so that positions can be worked out by hand. Scene sets up the font system with
 * room for 3 texts. Inserted text is read from TextMeshAt after World.Step, whereas an icon is an
 * ordinary sprite and is in its mesh at once.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.SpriteRenderer;

namespace Tarvik.Tests.Render2D;

public class TextTests
{
    /// <summary>Every letter is 10 wide, 20 high, 2 below the line, and moves the pen by 12.</summary>
    private static readonly ScreenFont Font = new(
        Texture.White,
        new FontData(Enumerable.Repeat(new FontGlyph(1, -2, 11, 18, 12, 0, 0, 1, 1), 95).ToArray()));

    /// <summary>
    /// Left is 100 plus the letter's offset of 1. Centring takes off half of the two advances: 100
    /// - 24 / 2 + 1 = 89.
    /// </summary>
    [Theory]
    [InlineData(false, 101)]
    [InlineData(true, 89)]
    public void TextsStandOnTheirLine(bool centred, float left)
    {
        var scene = Scene(quads: 8);
        scene.Insert2DFont32(
            0, new Vector3(100, 50, 1), Vector3.One, new Color32(1, 2, 3, 4), new Color32(5, 6, 7, 8), "AB", FontStyle.Normal, centred);
        World.Step();
        var text = scene.TextMeshAt(0);
        Assert.Equal([new(left, 36, 1), new(left + 10, 36, 1), new(left, 16, 1), new(left + 10, 16, 1)], text.verts.Take(4));
        Assert.Equal(left + 12, text.verts[4].X);
        // The lower two vertices come first and take the second colour; the upper two take the
        // first.
        Assert.Equal([5, 5, 1, 1], text.colors32.Take(4).Select(c => (int)c.R));
        Assert.Equal(4012, Graphics.Requests.Single().Material.Queue);

        // The text is gone with its step.
        World.Step();
        Assert.Empty(Graphics.Requests);
        // Emptied text vertices are parked at z = -1, not at zero.
        Assert.All(scene.TextMeshAt(0).verts, v => Assert.Equal(new Vector3(0, 0, -1), v));
    }

    /// <summary>
    /// Two limits hold: thirty letters stop at the 8 quads of the mesh, and of five one-letter
    /// texts only 3 are taken, the number given to InitFontSystem.
    /// </summary>
    [Fact]
    public void TooMuchTextIsCut()
    {
        var scene = Scene(quads: 8);
        for (int i = 0; i < 5; i++)
            scene.Insert2DFont32(0, default, Vector3.One, Color32.White, i == 0 ? new string('x', 30) : "y", FontStyle.Normal, true);
        World.Step();
        Assert.Equal(8, scene.TextMeshAt(0).LastCurrentQuads);
        for (int i = 0; i < 5; i++) scene.Insert2DFont32(0, default, Vector3.One, Color32.White, "y", FontStyle.Normal, true);
        World.Step();
        Assert.Equal(3, scene.TextMeshAt(0).LastCurrentQuads);
    }

    [Fact]
    public void ButtonIconsComeFromTheSheet()
    {
        var scene = Scene(quads: 8);
        scene.AddInfo(tvk1backTextureInfo.textureInfo, [Texture.White]);
        scene.InsertHelpButton(new Vector3(100, 100, 1), new Vector3(0.35f), Color.White, 5);
        var icon = scene.MeshAt(0, 0);
        // The icon is 128 units wide before scaling: 128 * 0.35 = 44.8.
        Assert.Equal(44.8f, icon.verts[3].X - icon.verts[0].X, 3);
        Assert.Equal(100, (icon.verts[3].Y + icon.verts[0].Y) / 2, 3);
        Assert.Equal(new Vector2(0.25f, 0.75f), icon.uv[0]);
        Assert.Equal(new Vector2(0.25f + 127 / 512f, 0.75f - 127 / 512f), icon.uv[3]);
    }

    private static SpriteRendererFrontEnd Scene(int quads)
    {
        var renderer = new SpriteScene<SpriteRendererFrontEnd>().Renderer;
        renderer.InitFontSystem(Font, [new(Blending.Alpha, 4012, true)], 3, quads);
        return renderer;
    }
}
