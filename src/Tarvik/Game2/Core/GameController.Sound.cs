/*
 * Gives the sound side of the controller its numbers, its voices and its entry points: music,
 * spoken comments, sounds of the menus and bonuses, and effects with or without a place in the
 * scene. Effects share 16 voices, and a second array of the same length tells which of them are
 * reserved. A voice is known by its index, which must mean the same slot in both arrays.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

public sealed partial class GameController
{
    public enum MUSIC
    {
        MUSIC_none = 0,
        MUSIC_level0 = 1,
        MUSIC_title = 2,
        /// <summary>
        /// The numbers don't follow the levels evenly: levels 1 to 3 are 3 to 5, but 6 is a battle
        /// tune, so levels 4 and 5 are 7 and 8. A tune can't be found by adding a constant to the
        /// level.
        /// </summary>
        MUSIC_level1 = 3,
        MUSIC_level2 = 4,
        MUSIC_level3 = 5,
        MUSIC_level2_battle = 6,
        MUSIC_level4 = 7,
        MUSIC_level5 = 8,
        MUSIC_boss = 9,
        MUSIC_intro = 10,
        MUSIC_introj = 11,
        MUSIC_gameover = 12,
        MUSIC_stat = 13,
        MUSIC_credit = 14,
        MUSIC_victory = 15,
    }

    /// <summary>
    /// Slot i belongs with PoolAudioSourceLocked[i]. The slots are null until they are filled,
    /// though the type doesn't say so.
    /// </summary>
    public static readonly SceneObject[] PoolAudioSource = new SceneObject[16];

    /// <summary>Reserved for whoever plays a loop on it.</summary>
    public static readonly bool[] PoolAudioSourceLocked = new bool[16];

    public static void PlayMusic(MUSIC n, bool cont) => throw new NotImplementedException();

    public static void StopMusicNow() => throw new NotImplementedException();

    public static void SetHalfMusicVolume() => throw new NotImplementedException();

    public static void SetNormalMusicVolume() => throw new NotImplementedException();

    public static bool IsMusicPlaying() => throw new NotImplementedException();

    public static void UpdateMusicVolume() => throw new NotImplementedException();

    public static void PlayComment(AudioClip n) => throw new NotImplementedException();

    public static void PlayComment(AudioClip n, float volume) => throw new NotImplementedException();

    public static void StopComment() => throw new NotImplementedException();

    public static bool IsPlayingComment() => throw new NotImplementedException();

    public static void PlayUISound(AudioClip n, float volume, float pitch) => throw new NotImplementedException();

    public static void PlayBonus(AudioClip n) => throw new NotImplementedException();

    public static void PlayBonus(AudioClip n, float volume, float pitch) => throw new NotImplementedException();

    /// <summary>Reserves a voice; -1 if there is none. Its owner frees its flag in <see cref="PoolAudioSourceLocked"/>.</summary>
    public static int GetAudioChannelLocked() => throw new NotImplementedException();

    public static int PlayExtra2D(AudioClip n, float volume, float pitch) => throw new NotImplementedException();

    /// <summary>
    /// Takes the voice from the caller, while the form above takes none and returns a number.
    /// </summary>
    public static void PlayExtra2D(int voice, AudioClip n, float volume, float pitch) => throw new NotImplementedException();

    /// <summary>
    /// The beam of a flying enemy starts its sound here, at the enemy's own place with volume and
    /// pitch 1.
    /// </summary>
    public static void PlayExtra3D(Vector3 pos, AudioClip n, float volume, float pitch) => throw new NotImplementedException();

    public static void StopAllSFX() => throw new NotImplementedException();
}
