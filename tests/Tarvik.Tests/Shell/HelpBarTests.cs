/*
 * Checks the help bar's layout, fading and clean-up by reading the meshes it writes into a
 * front-end renderer. Two small bar types share that renderer and differ only in whether they end
 * by themselves. A test adds items, calls start and then update with seconds, and inspects the
 * vertices or AlphaFade.
 */
using System.Numerics;
using Tarvik.Engine;
using Tarvik.Tests.Render2D;
using static Tarvik.NewHelpBar;

namespace Tarvik.Tests.Shell;

public sealed class HelpBarTests : IDisposable
{
    /// <summary>
    /// Static because the bars reach it through static properties; each test's constructor puts a
    /// new one here.
    /// </summary>
    private static SpriteRendererFrontEnd renderer = null!;
    private readonly ShellScenes scenes = new();

    public HelpBarTests()
    {
        renderer = new SpriteScene<SpriteRendererFrontEnd>(
            quads: 16,
            lists: [new(SpriteRenderer.Blending.NoTextureAlpha, 4010, true), new(SpriteRenderer.Blending.Alpha, 4011, true)]).Renderer;
        renderer.AddInfo(tvk1backTextureInfo.textureInfo, [Texture.White]);
        renderer.InitFontSystem(ScreenFont.Load(), [new(SpriteRenderer.Blending.Alpha, 4012, true)], 16, 64);
        renderer.Enabled = false;
        // The bars' state is static and outlives a test, so both are stopped before the next one
        // begins.
        Bar.stop();
        Lasting.stop();
    }

    public void Dispose() => scenes.Dispose();

    [Fact]
    public void ItemsStandSideBySideOnABand()
    {
        Bar.add(BUTTON.LEFT_RIGHT, ":game selection");
        Bar.add(BUTTON.A, ":play", 40);
        Bar.start(3600, 180);
        Bar.update(0.5f);
        var band = renderer.MeshAt(0, 0);
        // The two items stand 220 apart and make a band of 440 centred on 640, drawn as two halves
        // that meet there.
        Assert.Equal([new(420, 772, 1), new(640, 772, 1), new(420, 750, 1), new(640, 750, 1), new(640, 772, 1), new(860, 772, 1)], band.verts.Take(6));
        // Half a second brings the fade to 0.5, hence 128 in the middle; the outer edges stay
        // transparent.
        Assert.Equal([0, 128, 0, 128, 128, 0, 128, 0], band.colors32.Take(8).Select(c => (int)c.A));
        var icons = renderer.MeshAt(1, 0);
        Assert.Equal(new Vector3(500, 766, 1), (icons.verts[0] + icons.verts[3]) / 2);
        Assert.Equal(new Vector3(720, 760, 1), (icons.verts[4] + icons.verts[7]) / 2);
    }

    [Fact]
    public void OneBarEndsByItselfAndTheOtherStays()
    {
        Bar.start(1.5f, 100);
        Lasting.start(1.5f, 100);
        var alphas = new List<float>();
        for (int i = 0; i < 8; i++)
        {
            Bar.update(0.25f);
            Lasting.update(0.25f);
            alphas.Add(Bar.AlphaFade);
        }
        // The bar fades by one per second and must be gone after 1.5, so it turns back at 0.75 and
        // never reaches 1.
        Assert.Equal([0.25f, 0.5f, 0.75f, 0.5f, 0.25f, 0, 0, 0], alphas);
        Assert.Equal((false, true, 1f), (Bar.HelpEnabled, Lasting.HelpEnabled, Lasting.AlphaFade));
    }

    [Fact]
    public void ANewBarShowsNothingOfTheLastOne()
    {
        Bar.add(BUTTON.B, ":no");
        Bar.start(3600, 100);
        Bar.update(1);
        Bar.stop();
        Bar.start(3600, 100);
        World.Step();
        // Unused icon quads must be collapsed to zero, or the old button would still be drawn.
        Assert.All(renderer.MeshAt(1, 0).verts, v => Assert.Equal(Vector3.Zero, v));
        Assert.Equal(0, renderer.TextMeshAt(0).LastCurrentQuads);
    }

    /// <summary>
    /// Passing itself as type argument gives each bar its own set of static fields, so stopping one
    /// leaves the other running.
    /// </summary>
    private abstract class Bar : NewHelpBar<Bar>, IHelpBarScene
    {
        public static SpriteRenderer? Renderer => renderer;

        public static bool EndsByItself => true;
    }

    private abstract class Lasting : NewHelpBar<Lasting>, IHelpBarScene
    {
        public static SpriteRenderer? Renderer => renderer;

        public static bool EndsByItself => false;
    }
}
