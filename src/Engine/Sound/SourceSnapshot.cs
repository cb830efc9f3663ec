using System.Numerics;

namespace Tarvik.Engine;

/// <summary>What one source asks for after a step, for the thread that plays it.</summary>
/// <param name="Number">Tells sources apart.</param>
/// <param name="Frame">Where in the clip it is.</param>
/// <param name="Gain">0 to 1, distance included.</param>
/// <param name="Place">From the listener: x right, y up, z forward; zero for sounds without a place.</param>
/// <param name="Starts">Counts starts and jumps.</param>
/// <param name="Cuts">Counts how often it was stopped before its clip had ended.</param>
internal readonly record struct SourceSnapshot(
    int Number, AudioClip Clip, int Frame, float Gain, float Pitch, Vector3 Place, bool IsLooping, bool IsPlaying, int Starts, int Cuts)
{
    /// <summary>Sounds near the listener come from ahead rather than jump from ear to ear.</summary>
    private const float Near = 60;

    /// <summary>Takes down what all sources ask for now.</summary>
    public static void TakeAll(List<SourceSnapshot> into, ref SceneObject? listener)
    {
        if (listener is not { IsAlive: true }) listener = World.Find("Main Camera");
        into.Clear();
        for (int i = 0; i < AudioSource.All.Count; i++)
        {
            var source = AudioSource.All[i];
            if (source.Clip == null) continue;
            float gain = Math.Clamp(source.Volume, 0, 1);
            var place = Vector3.Zero;
            if (source.SpatialBlend > 0 && listener != null)
            {
                var way = source.Object.Position - listener.Position;
                gain *= Heard(way.Length());
                place = Vector3.Transform(way, Quaternion.Conjugate(listener.Rotation)) + new Vector3(0, 0, Near);
            }
            into.Add(new SourceSnapshot(
                source.Number, source.Clip, source.Frame, gain * Math.Clamp(AudioSource.MasterVolume, 0, 1),
                Math.Clamp(source.Pitch, AudioSource.SlowestPitch, AudioSource.FastestPitch),
                place, source.Loop, source.IsPlaying, source.Restarts, source.Cuts));
        }
    }

    /// <summary>Full volume nearby, then a straight line down to silence.</summary>
    private static float Heard(float distance)
    {
        float range = MathF.Max(1, AudioSource.SilentDistance - AudioSource.FullVolumeDistance);
        return Math.Clamp(1 - (distance - AudioSource.FullVolumeDistance) / range, 0, 1);
    }
}
