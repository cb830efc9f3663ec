using System.Numerics;
using Tarvik.Engine;
using static Tarvik.Tarvik1GameController;

namespace Tarvik.Tests.Game1;

[Collection("World")]
public class SoundPoolTests
{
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
        for (int i = 0; i < 40; i++) Assert.NotEqual(mine, PlayExtra2D(Long, 1, 1, highpriority: true));
        Assert.Equal(0, GetNbFreeAudioChannel());
        Assert.Equal(-1, PlayExtra2D(Long, 1, 1, highpriority: false));

        StopVoiceSFX(mine);
        Assert.Equal(-1, PlayExtra2D(Long, 1, 1, highpriority: false));
        free_channel_locked(mine);
        Assert.Equal(mine, PlayExtra2D(Long, 1, 1, highpriority: false));
    }

    [Fact]
    public void UrgentSoundsCutTheOthersInTurn()
    {
        for (int i = 0; i < 16; i++) Assert.Equal(i, PlayExtra2D(Long, 1, 1, false));
        Assert.Equal([0, 1, 2], new[] { PlayExtra2D(Long, 1, 1, true), PlayExtra2D(Long, 1, 1, true), PlayExtra2D(Long, 1, 1, true) });
    }

    [Fact]
    public void SpeechIsTheLastToBeCutOff()
    {
        var speech = new AudioClip("speech", Long.Data with { IsVoice = true });
        int speaks = PlayExtra2D(speech, 1, 1, false);
        for (int i = 0; i < 40; i++) Assert.NotEqual(speaks, PlayExtra2D(Long, 1, 1, highpriority: true));
        for (int i = 0; i < 15; i++) PlayExtra2D(speech, 1, 1, highpriority: true);
        Assert.InRange(PlayExtra2D(Long, 1, 1, highpriority: true), 0, 15);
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
        for (int i = 0; i < 9; i++) PlayExtra3D(Vector3.Zero, shot, 1, 1, false);
        var heard = PoolAudioSource.Take(9).Select(voice => voice.GetComponent<AudioSource>()!.Clip).ToList();
        Assert.Equal(3, heard.Distinct().Count());
        Assert.DoesNotContain(heard.Zip(heard.Skip(1)), pair => pair.First == pair.Second);
    }

    [Theory]
    [InlineData(44100, 1f)]
    [InlineData(22050, 2f)]
    public void NegativePitchIsARate(int sampleRate, float factor)
    {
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
        LevelScene.Step(100);
        Assert.InRange(AudioSourceMusic.Time, 5, 7);
        PlayMusic(MUSIC.MUSIC_boss, true);
        LevelScene.Step(60);
        Assert.Same(GCO.MUSIC_boss, AudioSourceMusic.Clip);
        Assert.InRange(AudioSourceMusic.Time, 0, 1);
    }

    private static AudioSource Source(int voice) => PoolAudioSource[voice].GetComponent<AudioSource>()!;

    private static AudioClip Clip(int seconds, int rate) => new("test", new SoundData(rate, 1, seconds * rate, SoundCoding.Pcm16, []));
}
