/*
 * Gives Assets.StandIn a function that makes content by kind and name. The module initializer sets
 * it before other code of this assembly runs, so tests need not ask for it.
 */
using System.Runtime.CompilerServices;
using Tarvik.Content;
using Tarvik.Engine;

namespace Tarvik.Tests;

/// <summary>Whatever a test's content lacks: real courses, music that lasts, and boxes, white and silence for the rest.</summary>
internal static class PlainContent
{
    /// <summary>
    /// In seconds. The clip states this length but carries no samples.
    /// </summary>
    private const int LongMusic = 300;

    [ModuleInitializer]
    internal static void Use() => Assets.StandIn = For;

    private static object For(ContentKind kind, string name)
    {
        if (kind == ContentKind.Sound && name.StartsWith("MUSIC_", StringComparison.Ordinal))
            return new AudioClip(name, new SoundData(44100, 2, LongMusic * 44100, SoundCoding.Pcm16, []));
        if (kind != ContentKind.Bytes || !name.StartsWith("Level", StringComparison.Ordinal)) return StandIn.For(kind, name);
        // The digit after "Level" counts from 1, so "Level3" is All[2]; the name's last three
        // letters choose the part of the course.
        var course = CourseModule.All[name["Level".Length] - '1'];
        return name[^3..] switch
        {
            "pth" => CourseData.Rail(course),
            "zon" => CourseData.Ground(course),
            _ => CourseData.Spheres(course),
        };
    }
}
