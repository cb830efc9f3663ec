/*
 * Tests which of the 16 voices in PoolAudioSource a new sound gets, which sound is cut off when
 * none is free, and how music fades, ducks and pauses. PlayExtra2D returns the index of the voice,
 * or -1 if the sound is dropped; for PlayExtra3D the tests look at the pool itself.
 * LevelScene.Step lets time pass, 60 steps to a second, which also decides whether equal sounds
 * count as started together. Clip and Spoken make the sounds, and the volumes set in the
 * constructor are part of the expected numbers.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.Tarvik1GameController;

namespace Tarvik.Tests.Game1;

/// <summary>
/// Classes of one xUnit collection don't run in parallel. These tests share static state, such as
/// GV and the pool, with others of the collection.
/// </summary>
[Collection("World")]
public class SoundPoolTests
{
    /// <summary>
    /// A minute outlasts the steps of each test here, so a voice that plays it becomes free by
    /// being stopped, not by running out.
    /// </summary>
    private static readonly AudioClip Long = Clip(seconds: 60, rate: 44100);

    public SoundPoolTests()
    {
        LevelScene.Open();
        GV.Operator_SFX_Volume = 0.5f;
        GV.Operator_MUSIC_Volume = 0.8f;
    }

    [Fact]
    public void ReservedVoiceIsNeverTakenAndSurvivesItsSilence()
    {
        short mine = get_channel_locked(false);
        PlayExtra2D(mine, Long, 1, 1, true);
        // The first 15 fill the free voices and the other 25 must cut each other, going round the
        // pool more than once without touching the reserved voice.
        for (int i = 0; i < 40; i++) Assert.NotEqual(mine, PlayExtra2D(Long, 1, 1, highpriority: true));
        Assert.Equal(0, GetNbFreeAudioChannel());
        Assert.Equal(-1, PlayExtra2D(Long, 1, 1, highpriority: false));

        // Stopping silences the voice but leaves it reserved, so the next sound still finds
        // nothing. Only free_channel_locked gives it back, and it is then the one free voice.
        StopVoiceSFX(mine);
        Assert.Equal(-1, PlayExtra2D(Long, 1, 1, highpriority: false));
        free_channel_locked(mine);
        Assert.Equal(mine, PlayExtra2D(Long, 1, 1, highpriority: false));
    }

    [Fact]
    public void UrgentSoundsCutTheOthersInTurn()
    {
        for (int i = 0; i < 16; i++) Assert.Equal(i, PlayExtra2D(Long, 1, 1, false));
        // The second urgent sound must not cut the first, although all three come in the same
        // frame.
        Assert.Equal([0, 1, 2], new[] { PlayExtra2D(Long, 1, 1, true), PlayExtra2D(Long, 1, 1, true), PlayExtra2D(Long, 1, 1, true) });
    }

    [Fact]
    public void SpeechIsTheLastToBeCutOff()
    {
        var speech = Spoken(Speech.Words);
        int speaks = PlayExtra2D(speech, 1, 1, false);
        for (int i = 0; i < 40; i++) Assert.NotEqual(speaks, PlayExtra2D(Long, 1, 1, highpriority: true));

        StopAllSFX();
        // With the other 15 reserved, speech sits in the one voice that may be taken, and there it
        // does give way. StopAllSFX has to come first, or there would be too few voices to
        // reserve.
        for (int i = 0; i < 15; i++) get_channel_locked(false);
        speaks = PlayExtra2D(speech, 1, 1, false);
        Assert.Equal(speaks, PlayExtra2D(Long, 1, 1, highpriority: true));
    }

    [Theory]
    [InlineData(19999.9f, 15)]
    [InlineData(20000f, 16)]
    [InlineData(-300f, 15)]
    public void SoundsTooDeepInTheViewAreDropped(float depth, int freeAfterwards)
    {
        PlayExtra3D(new Vector3(0, 0, depth), Long, 1, 1, false);
        Assert.Equal(freeAfterwards, GetNbFreeAudioChannel());
    }

    [Fact]
    public void NoRecordingOfASoundIsHeardTwiceInARow()
    {
        var shot = new AudioClip("shot", Long.Data, Clip(1, 44100), Clip(2, 44100));
        for (int i = 0; i < 7; i++)
        {
            PlayExtra3D(Vector3.Zero, shot, 1, 1, false);
            // Without the pause the shots would count as one sound. Seven of them start within 48
            // steps, before even the recording of one second has ended, so they lie in voices 0 to
            // 6 in the order they were heard.
            LevelScene.Step(8);
        }
        var heard = PoolAudioSource.Take(7).Select(voice => voice.GetComponent<AudioSource>()!.Clip).ToList();
        Assert.Equal(3, heard.Distinct().Count());
        Assert.DoesNotContain(heard.Zip(heard.Skip(1)), pair => pair.First == pair.Second);
    }

    /// <summary>A volley that strikes home takes one voice, and is heard where it is nearest.</summary>
    [Fact]
    public void EqualSoundsThatStartTogetherAreOne()
    {
        PlayExtra3D(new Vector3(0, 0, 900), Long, 0.5f, 1, false);
        PlayExtra3D(new Vector3(0, 0, 300), Long, 1, 1, false);
        PlayExtra3D(new Vector3(0, 0, 300), Clip(3, 44100), 1, 1, false);
        // Two voices for three sounds. The shared one moves to the nearer place and takes the
        // louder volume: 1 times the option's 0.5, where the first sound alone asked for half of
        // that.
        Assert.Equal(14, GetNbFreeAudioChannel());
        Assert.Equal(300, PoolAudioSource[0].Position.Z);
        Assert.Equal(0.5f, Source(0).Volume);
        LevelScene.Step(8);
        PlayExtra3D(new Vector3(0, 0, 300), Long, 1, 1, false);
        Assert.Equal(13, GetNbFreeAudioChannel());
    }

    [Fact]
    public void WithAllVoicesBusyASoundTakesThatOfAnEqualOneOnly()
    {
        AudioClip[] clips = [.. Enumerable.Range(1, 15).Select(i => Clip(10 + i, 44100))];
        for (int i = 0; i < 16; i++)
        {
            // The sixteenth sound is clips[0] again, so voices 0 and 15 play the same. The equal
            // sound below restarts the older of them, while Long has no equal and is dropped.
            PlayExtra2D(clips[i % 15], 1, 1, false);
            LevelScene.Step(8);
        }
        PlayExtra3D(new Vector3(0, 0, 300), clips[0], 1, 1, false);
        Assert.Equal(0, Source(0).Time);
        PlayExtra3D(new Vector3(0, 0, 300), Long, 1, 1, false);
        Assert.DoesNotContain(PoolAudioSource, voice => voice.GetComponent<AudioSource>()!.Clip == Long);
    }

    [Fact]
    public void TheRobotsOwnShotIsHeardInAnyCrowd()
    {
        for (int i = 0; i < 16; i++) PlayExtra2D(Clip(10 + i, 44100), 1, 1, false);
        GV.The_Heros.ox = new SceneObject("robot") { LocalPosition = new Vector3(20, 0, 400) };
        // Not urgent, and without an equal in the pool: nothing but the position, which is the
        // robot's own, sets this sound apart from the one dropped in the test above.
        PlayExtra3D(GV.The_Heros.ox.Position, Long, 1, 1, false);
        Assert.Single(PoolAudioSource, voice => voice.GetComponent<AudioSource>()!.Clip == Long);
    }

    [Fact]
    public void WhatHasJustBurstNearbyIsCutAfterWhatIsFarAway()
    {
        // Each clip is a different one, so none are merged. By turn voice 0 would go first;
        // distance makes it voice 9.
        for (int i = 0; i < 16; i++) PlayExtra3D(new Vector3(0, 0, i == 9 ? 15000 : 300), Clip(10 + i, 44100), 1, 1, false);
        Assert.Equal(9, PlayExtra2D(Long, 1, 1, highpriority: true));
    }

    /// <summary>Of many blasts the one that is nearly over gives way, and none as long as there is a shot to cut off.</summary>
    [Theory]
    [InlineData(0.3f, 9)]
    [InlineData(3, 0)]
    public void BlastsNearbyEndWhole(float seconds, int expected)
    {
        for (int i = 0; i < 16; i++)
        {
            PlayExtra3D(new Vector3(0, 0, 300), Clip(i == 9 ? seconds : 3 + i, 44100), 1, 1, false);
            LevelScene.Step(1);
        }
        // Sound 9 has run for 7 steps, sound 0 for 16. At 0.3 seconds number 9 has about 0.18 left
        // and goes. At 3 seconds it has 2.88 left against 2.73 for number 0, which goes instead.
        Assert.Equal(expected, PlayExtra2D(Long, 1, 1, highpriority: true));
    }

    /// <summary>An introduction that is skipped still speaks when the next line begins.</summary>
    [Fact]
    public void OnlyOneSpeaksAtATime()
    {
        var (name, go, praise) = (Spoken(Speech.Words), Spoken(Speech.Words), Spoken(Speech.Praise));
        // Words silence praise and also earlier words, but praise that comes while words are
        // spoken isn't played at all.
        PlayComment(praise);
        int first = PlayExtra2D(name, 1, 1, true);
        Assert.False(IsPlayingComment());
        int second = PlayExtra2D(go, 1, 1, true);
        Assert.False(Source(first).IsPlaying);
        PlayComment(praise);
        Assert.False(IsPlayingComment());
        Assert.True(Source(second).IsPlaying);
    }

    [Theory]
    [InlineData(44100, 1f)]
    [InlineData(22050, 2f)]
    public void NegativePitchIsARate(int sampleRate, float factor)
    {
        // -4096 asks for 44100 samples a second whatever the clip's own rate, so one recorded at
        // 22050 has to run twice as fast.
        int voice = PlayExtra2D(Clip(1, sampleRate), 1, -4096, false);
        Assert.Equal(factor, Source(voice).Pitch, 4);
        Assert.Equal(0.5f, Source(voice).Volume);
    }

    [Fact]
    public void OnlyWhatPlayedGoesOnAfterAPause()
    {
        int playing = PlayExtra2D(Long, 1, 1, false);
        PauseUnpauseSFX(true);
        Assert.False(Source(playing).IsPlaying);
        PauseUnpauseSFX(false);
        // Going on must not start the 15 voices that were silent before the pause.
        Assert.Equal(15, GetNbFreeAudioChannel());
        Assert.True(Source(playing).IsPlaying);
    }

    [Fact]
    public void MusicChangesWithAFadeAndFollowsTheOption()
    {
        cdda_play(MUSIC.MUSIC_city, 0);
        LevelScene.Step(1);
        Assert.Same(GCO.MUSIC_city, AudioSourceMusic.Clip);
        Assert.Equal(0.8f, AudioSourceMusic.Volume);
        GV.Operator_MUSIC_Volume = 0.5f;
        UpdateMusicVolume();
        Assert.Equal(0.5f, AudioSourceMusic.Volume);

        PlayMusic(MUSIC.MUSIC_boss, false);
        // The old track fades out first: it is still there after 28 steps and replaced by the
        // 32nd.
        LevelScene.Step(28);
        Assert.Same(GCO.MUSIC_city, AudioSourceMusic.Clip);
        LevelScene.Step(4);
        Assert.Same(GCO.MUSIC_boss, AudioSourceMusic.Clip);
        Assert.True(AudioSourceMusic.IsPlaying);
    }

    /// <summary>Ducked again before it has come back, changed while it is down: it always comes back to the option.</summary>
    [Fact]
    public void DuckedMusicComesBackToFullVolume()
    {
        cdda_play(MUSIC.MUSIC_city, 0);
        LevelScene.Step(1);
        SetHalfMusicVolume();
        LevelScene.Step(60);
        // Ducked music plays at 0.3 of the option: 0.8 * 0.3 = 0.24. The way back must aim at the
        // option as it is then, 0.6, and not at a volume noted before ducking.
        Assert.Equal(0.24f, AudioSourceMusic.Volume, 3);
        SetNormalMusicVolume();
        LevelScene.Step(10);
        SetHalfMusicVolume();
        LevelScene.Step(30);
        GV.Operator_MUSIC_Volume = 0.6f;
        SetNormalMusicVolume();
        LevelScene.Step(60);
        Assert.Equal(0.6f, AudioSourceMusic.Volume, 3);
    }

    [Fact]
    public void NoTrackStartsWhilePaused()
    {
        cdda_play(MUSIC.MUSIC_city, 0);
        LevelScene.Step(1);
        PlayMusic(MUSIC.MUSIC_boss, false);
        // Five steps are too few for the fade, so the change is still pending when the pause
        // begins. It has to wait, then finish afterwards.
        LevelScene.Step(5);
        GV.IsPaused = true;
        PauseUnpauseMUSIC(true);
        LevelScene.Step(100);
        Assert.False(AudioSourceMusic.IsPlaying);
        GV.IsPaused = false;
        PauseUnpauseMUSIC(false);
        LevelScene.Step(100);
        Assert.Same(GCO.MUSIC_boss, AudioSourceMusic.Clip);
    }

    [Fact]
    public void MusicThatWasNeverHeardStartsAtItsBeginning()
    {
        cdda_play(MUSIC.MUSIC_city, 0);
        LevelScene.Step(300);
        Assert.InRange(AudioSourceMusic.Time, 4.5f, 5.5f);
        // Changes its mind before the city's music has faded out.
        PlayMusic(MUSIC.MUSIC_boss, true);
        LevelScene.Step(5);
        PlayMusic(MUSIC.MUSIC_city, true);
        // The city's music plays on through the change of mind: 405 steps are 6.75 seconds. The
        // boss's music was asked for but not heard, so it has no place to return to and begins at
        // 0.
        LevelScene.Step(100);
        Assert.InRange(AudioSourceMusic.Time, 5, 7);
        PlayMusic(MUSIC.MUSIC_boss, true);
        LevelScene.Step(60);
        Assert.Same(GCO.MUSIC_boss, AudioSourceMusic.Clip);
        Assert.InRange(AudioSourceMusic.Time, 0, 1);
    }

    private static AudioSource Source(int voice) => PoolAudioSource[voice].GetComponent<AudioSource>()!;

    private static AudioClip Spoken(Speech kind) => new("speech", Long.Data with { Speech = kind });

    /// <summary>
    /// Carries a length but no samples, which is enough for tests that look at time and voices.
    /// Each call makes a new clip, so a test that wants the same sound twice keeps it in a
    /// variable.
    /// </summary>
    private static AudioClip Clip(float seconds, int rate) =>
        new("test", new SoundData(rate, 1, (int)(seconds * rate), SoundCoding.Pcm16, []));
}
