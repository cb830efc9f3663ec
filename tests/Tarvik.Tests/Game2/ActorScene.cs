/*
 * Sets up game two's scene for tests of single actors. Open starts the scene, then switches off
 * the controller and the camera script, so the frame time and camera pose it sets by hand stay as
 * they are. Ball makes a collider to be struck, and a Victim added to it records the messages it
 * gets.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Tests.Game2;

/// <summary>Game two's scene with its controller at rest: tests decide how time goes on.</summary>
internal static class ActorScene
{
    public static void Open(float seconds = 1 / 60f)
    {
        PlayScene.Open();
        GameController.GCO.Enabled = false;
        GameController.DeltaTimeFloat = GameController.DeltaTimeFloatReal = seconds;
        GameController.TheCamera.SetPose(Vector3.Zero, Quaternion.Identity);
        GameController.TheCameraScript.Enabled = false;
        GameController.Heros_Energy = 160;
    }

    public static SceneObject Ball(Vector3 place, int layer, params Component[] components)
    {
        var ball = new SceneObject("ball") { LocalPosition = place, Layer = layer };
        ball.AddComponent(new SphereCollider { Radius = 2 });
        foreach (var component in components) ball.AddComponent(component);
        return ball;
    }

    /// <summary>Notes what happened to it.</summary>
    internal sealed class Victim : Component, IActor
    {
        public List<ColInfo> Hits { get; } = [];

        public int Frozen { get; private set; }

        public float[]? Bump { get; private set; }

        public void ApplyDamage(ColInfo data) => Hits.Add(data);

        /// <summary>
        /// Keeps a copy, so a caller that reuses its array can't change what was noted. Null means
        /// that no bump has come; a later one replaces the earlier.
        /// </summary>
        public void LevelOBJCollision(float[] data) => Bump = [.. data];

        public void FrozeCollisionProcess() => Frozen++;
    }
}
