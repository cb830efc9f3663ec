/*
 * Checks the built sounds against what the game controllers and the sound module ask for. The
 * class fixture registers the sound module alone, builds its store once before the first test, and
 * hands the same store to each test. The measuring tests turn clips into findings through Read and
 * a checker, and AssertFine judges the findings together.
 */
using System.Reflection;
using Tarvik.Content;
using Tarvik.Engine;

namespace Tarvik.Tests;

/// <summary>The finished sounds, as the content builder left them. `check-sound` measures more, and takes a minute.</summary>
public sealed class SoundContentTests : IClassFixture<SoundContentTests.BuiltSounds>
{
    private readonly ContentStore store;

    public SoundContentTests(BuiltSounds built) => store = built.Store;

    [Theory]
    [InlineData(typeof(Tarvik1GameController), 106)]
    [InlineData(typeof(GameController), 93)]
    public void EveryClipThatAGameLoadsIsThere(Type controller, int count)
    {
        // The name of a public AudioClip field is the key of its sound in the store, so renaming a
        // field without its sound fails here.
        string[] clips = [.. controller.GetFields(BindingFlags.Public | BindingFlags.Instance).Where(f => f.FieldType == typeof(AudioClip)).Select(f => f.Name)];
        // Were no field found, the next check would pass on an empty list; the fixed count rules
        // that out.
        Assert.Equal(count, clips.Length);
        Assert.DoesNotContain(clips, clip => !store.Has(ContentKind.Sound, clip));
    }

    [Fact]
    public void EffectsAreInBoundsAtTheSpeedOfTheGame() =>
        AssertFine(
            SoundModule.Effects.SelectMany(
                effect => Enumerable.Range(1, effect.Takes)
                .SelectMany(take => EffectCheck.Check(effect, Read(AudioClip.NameOf(effect.Name, take))))));

    [Fact]
    public void VoicesAreLevelAndEndInTime() =>
        AssertFine(SoundModule.Voices.SelectMany(clip => VoiceCheck.Check(clip, Read(clip.Name))));

    [Fact]
    public void MusicLastsAsTheGameNeedsItAndLoopsWithoutSeam() =>
        AssertFine(Resources.Names(".song").Select(Path.GetFileNameWithoutExtension).SelectMany(name =>
            MusicCheck.CheckQuickly(name!, SongReader.Read(Resources.Text($"{name}.song"), Resources.Text), Read(name!))));

    private static void AssertFine(IEnumerable<Finding> findings)
    {
        // The findings are lazy, and a second pass over them would read and measure the clips
        // again.
        var all = findings.ToList();
        // A module that lists nothing would otherwise count as fine.
        Assert.NotEmpty(all);
        Assert.DoesNotContain(all, finding => !finding.IsFine);
    }

    private SoundData Read(string name) => ContentFile.ReadSound(store.Read(ContentKind.Sound, name));

    /// <summary>Builds the sounds if that has not been done, and only them.</summary>
    public sealed class BuiltSounds
    {
        public BuiltSounds()
        {
            var catalog = new ContentCatalog();
            new SoundModule().Register(catalog);
            string index = Path.Combine(AppContext.BaseDirectory, "sounds.index");
            Store = ContentBuilder.Build(catalog, ContentStore.DefaultFolder, index, _ => { });
        }

        public ContentStore Store { get; }
    }
}
