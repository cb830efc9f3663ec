using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Enemies;

/// <summary>What all flying guests share: the order of their parts, and two motions.</summary>
internal static class Flyer
{
    /// <param name="body">Modelled round the origin, looking ahead; shots leave from (0, 0, 20).</param>
    public static Rig Start(string name, Solid body)
    {
        var rig = new Rig("R", "L");
        rig.Add(name, null, Vector3.Zero);
        rig.Add("Body", name, Vector3.Zero, body);
        return rig;
    }

    /// <summary>Jets at a place and its mirror image; the game lets parts named "Engine" glow.</summary>
    public static void Jets(this Rig rig, Livery livery, float radius, float length, params ReadOnlySpan<Vector3> places)
    {
        var flames = new Solid();
        foreach (var place in places)
        {
            rig["Body"].Shape.Add(Dress.Jet(livery, radius).Move(place).Both());
            flames.Add(Dress.Flame(radius * .8f, length).Move(place - new Vector3(0, 0, radius * .3f)).Both());
        }
        rig.Add("Engine", "Body", Vector3.Zero, null, flames);
    }

    /// <summary>
    /// "fly" goes on while nothing else happens. "open" is the warning: the game plays it when the enemy is armed and has
    /// turned to the robot, half a second before the first shot.
    /// </summary>
    /// <param name="carriage">What the wings do at each moment of the round, 0 to 1.</param>
    /// <param name="attack">How the parts stand when the face is open.</param>
    public static Rig Moved(this Rig rig, float seconds, Func<float, Pose> carriage, Pose attack)
    {
        const int count = 6;
        var keys = new (float, Pose)[count + 1];
        for (int i = 0; i <= count; i++) keys[i] = (seconds * i / count, carriage(i % count / (float)count));
        rig.Clip("fly", WrapMode.Loop, keys);
        rig.Clip("open", WrapMode.ClampForever, (0, carriage(0)), (.35f, Mask.Opened(attack, 1)));
        return rig;
    }

    public static float Wave(float t, float late = 0) => MathF.Sin(MathF.Tau * (t - late));
}
