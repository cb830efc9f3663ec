using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>What nearly everything does that ends with a bang.</summary>
internal static class Blast
{
    /// <summary>The bang, never twice at the same pitch.</summary>
    public static void Sound(Vector3 pos) =>
        GameController.PlayExtra3D(pos, GameController.GCO.SOUND_explo, 1, 0.5f + 0.5f * SeededRandom.Shared.Next());

    /// <summary>The bang with a ball of fire that stands still.</summary>
    public static void Small(Vector3 pos, float scale)
    {
        GameController.myStructManager.insert_explosion(pos, scale, Vector3.Zero);
        Sound(pos);
    }

    /// <summary>Where a bullet ends: sparks and a crack, or what really blows up could not be told from every hit.</summary>
    public static void Spark(Vector3 pos, float scale)
    {
        GameController.myStructManager.insert_explosion(pos, scale, Vector3.Zero);
        GameController.PlayExtra3D(pos, GameController.GCO.BulletBursts, 1, 0.5f + 0.5f * SeededRandom.Shared.Next());
    }

    /// <summary>The farther away, the less the camera shakes.</summary>
    public static void Shake(Vector3 pos, float force = 2, float decay = 2) =>
        GameController.TheCameraScript.SetCameraChoc3D(pos, force, decay);
}
