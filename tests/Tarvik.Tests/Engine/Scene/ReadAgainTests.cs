/*
 * Checks that sounds and textures are read from the store when they are needed, and that a lost
 * file gives silence or an empty picture but no exception. The constructor points the static
 * Assets.Store at a temporary folder, Add writes content there, and the tests delete files from it
 * between two uses. Dispose puts the earlier store back before it deletes the folder.
 */
using System.Numerics;
using Tarvik.Content;
using Tarvik.Engine;
using Tarvik.Tests.Draw;

namespace Tarvik.Tests;

/// <summary>Content that isn't kept in memory while nobody hears or sees it.</summary>
public sealed class ReadAgainTests : IDisposable
{
    /// <summary>
    /// Field initializers run before the constructor's body, so this holds the store from before
    /// the swap.
    /// </summary>
    private readonly ContentStore before = Assets.Store;
    private readonly string folder = Directory.CreateTempSubdirectory("tarvik").FullName;

    public ReadAgainTests()
    {
        World.Clear(survivorsToo: true);
        Assets.Store = new ContentStore(folder);
    }

    public void Dispose()
    {
        World.Clear(survivorsToo: true);
        Assets.Store = before;
        Directory.Delete(folder, true);
    }

    private void Add(ContentKind kind, string name, object content)
    {
        // One word serves as the content's name and as its key in the store, so the tests can pass
        // the same word to PathOf.
        Assets.Store.Save(name, ContentFile.Write(content));
        Assets.Store.Add(kind, name, name);
    }

    [Fact]
    public void ASongIsReadWhenItBeginsAndALostOneIsOnlySilent()
    {
        var tone = new float[SoundRecorder.Rate];
        for (int i = 0; i < tone.Length; i++) tone[i] = 0.25f * MathF.Sin(i * 0.05f);
        Add(ContentKind.Sound, "song", SoundPacker.Opus(true, 128_000, tone));
        using var recorder = new SoundRecorder();
        var song = Assets.Sound("song");
        // An empty array shows that the song's bytes weren't loaded along with the clip.
        Assert.Empty(song.Data.Bytes);
        var source = new SceneObject("Main Camera").AddComponent(new AudioSource { Clip = song, Loop = true });
        Assert.InRange(Loudest(), 0.1f, 0.3f);
        File.Delete(Assets.Store.PathOf("song"));
        Assert.Equal(0, Loudest());

        // Stopping and playing again makes the source open the song anew. Only samples recorded
        // after Play count, so the result is near the tone's 0.25, or 0 if nothing could be read.
        float Loudest()
        {
            source.Stop();
            // What was heard before fades out.
            for (int i = 0; i < 20; i++) Step();
            source.Play();
            int from = recorder.Samples.Count;
            for (int i = 0; i < 30; i++) Step();
            return recorder.Samples.Skip(from).Max(MathF.Abs);
        }

        void Step()
        {
            World.Step();
            recorder.RecordStep();
        }
    }

    [PictureFact]
    public void APictureThatWasPutAwayComesBackWhenItIsDrawn()
    {
        // Red above blue, the lower half half as dense.
        Add(ContentKind.Texture, "sheet", new TextureData(1, 2, [255, 0, 0, 255, 0, 0, 255, 128], Wrap.Clamp, false));
        var texture = Assets.Texture("sheet");
        new SceneObject("camera").AddComponent(new Camera { Orthographic = true, OrthographicSize = 5, ClearMode = ClearMode.SolidColor, Background = Color.Black });
        byte[] first = Draw();
        // The first byte is the red of the first pixel, and the last but one is the blue of the
        // last pixel. At half density over black that blue is about 128.
        Assert.True(first[0] > 200 && first[^2] > 100);
        texture.PutAway();
        Assert.Equal(first, Draw());
        texture.PutAway();
        texture.ReadAhead();
        Assert.Equal(first, Draw());
        texture.PutAway();
        File.Delete(Assets.Store.PathOf("sheet"));
        Assert.All(Draw().Chunk(4), pixel => Assert.Equal([0, 0, 0], pixel[..3]));

        byte[] Draw()
        {
            World.Step();
            Canvas.DrawTexture(texture, Vector2.Zero, new Vector2(Display.Width, Display.Height));
            return PictureMaker.Capture(8, 8).Rgba;
        }
    }
}
