/*
 * Watches what the robot of game two bumps into, for the base class that asks through the
 * overridden members. Pushed hangs a Feeler on the robot, which notes collision messages in a
 * field until Take reads and clears it. Take then looks through the world for a trigger near the
 * robot, to put a name to the push. State comes from GameController's statics, so a robot and its
 * script must exist before Where, Distance or Robot are used.
 */
using System.Numerics;
using Tarvik.Engine;
using LAYER = Tarvik.GameController.LAYER;

namespace Tarvik.Driver;

/// <summary>Game two's robot, who is told by whatever it runs into.</summary>
internal sealed class Game2Touch : Touch
{
    private const float BodyRadius = 12;

    private Feeler? feeler;

    public override bool IsOver => GameController.TheHeroScript is { ModeBoss: true };

    /// <summary>
    /// The pattern on TheHeroScript stands before the look at PlayerState, since it also rules out
    /// null.
    /// </summary>
    protected override bool IsFlying =>
        GameController.ThePhaseGame == GameController.PHASE_GAME.PHASE_game && GameController.TypePhaseGame == 2
        && GameController.TheHeroScript is { OnGround: false, ModeBoss: false }
            && GameController.Heros_Draw_Overlay
                && GameController.TheHeroScript.PlayerState != HeroScript.StateRobot.ETAT_ROBOT_INTRODUCTION_BOSS
                && !GameController.TheCameraScript.JumpInProgress;

    protected override SceneObject Robot => GameController.TheHeros!;

    protected override SceneObject Eye => GameController.TheCamera;

    protected override float Radius => BodyRadius;

    protected override float Air => 20;

    protected override string Where
    {
        get
        {
            ref readonly var way = ref GameController.TheHeroScript!.pathData.pathPlane;
            // Turned into the plane's own axes and divided by its radii, 0 is the middle and 1 or
            // -1 the rim: 30 across with a radius of 60 prints 0.50.
            var at = Vector3.Transform(Robot.Position - way.planeCenter, way.worldToLocalRotation);
            return $"at {GameController.Heros_Progression} ({at.X / way.radiusX:F2}, {at.Y / way.radiusY:F2} of {way.radiusX:F0} x {way.radiusY:F0})";
        }
    }

    protected override float Distance => GameController.TheHeroScript!.pathData.pathPlane.distanceOnPath;

    protected override string? Pushed()
    {
        if (GameController.TheHeros is not { IsAlive: true } robot) return null;
        // It lives on, to see the whole course.
        if (GameController.Heros_Energy > 0)
            (GameController.Heros_Energy, GameController.Heros_Lock) = (GameController.Heros_Energy_nb, GameController.Heros_Lock_nb);
        // A new robot needs a new feeler, while the same one keeps its own, or every call would
        // add another.
        if (feeler is not { Object.IsAlive: true } || feeler.Object != robot) robot.AddComponent(feeler = new Feeler());
        return feeler.Take();
    }

    protected override bool IsSolid(SceneObject thing)
    {
        var root = thing.Root;
        return root != Robot && root != GameController.SkySphere && thing.Layer is LAYER.LEVEL_OBJ or LAYER.LEVEL_OBJNoLight or 0
            && !root.Components.Any(c => c is StargateScript or HeroIceScript or BonusScript);
    }

    /// <summary>Hears what the robot hears.</summary>
    private sealed class Feeler : Component, IActor
    {
        private string? felt;

        public void LevelOBJCollision(float[] data)
        {
            var thing = new Vector3(data[0], data[1], data[2]);
            // Data holds the centre and then the radius. The balls touch when their centres are
            // closer than both radii: with 30, below 42.
            if (Vector3.Distance(thing, Object.Position) < data[3] + BodyRadius && !IsSomebody(thing)) felt = $"ball of {data[3]:F0}";
        }

        public void FrontOBJCollisionProcess(float y) => felt = "block";

        /// <summary>Flyers and their shields push, too; they are no scenery.</summary>
        private static bool IsSomebody(Vector3 middle)
        {
            foreach (var enemy in GameController.PoolEnemy!)
            {
                if (enemy is { IsActive: true } && Vector3.Distance(enemy.Position, middle) < 40) return true;
            }
            return false;
        }

        public string? Take()
        {
            // Without a push the search is skipped. A push for which no toucher is found gives
            // null as well, and is forgotten all the same.
            string? last = felt == null || Toucher() is not { } thing ? null : $"{felt} of {thing}";
            felt = null;
            return last;
        }

        private string? Toucher()
        {
            var bodies = new List<Collider>();
            foreach (var root in World.Roots)
            {
                if (root == Object || !root.IsActive) continue;
                bodies.Clear();
                root.GetComponentsInChildren(bodies);
                foreach (var body in bodies)
                {
                    // Negative on all three axes means the box, widened by 22 each way, holds the
                    // robot's centre. With an extent of 10, a centre 31 away gives -1 and counts,
                    // 33 gives 1 and doesn't. The first root that fits is named, not the nearest.
                    var off = Vector3.Abs(body.WorldBounds.Center - Object.Position) - body.WorldBounds.Extents
                        - new Vector3(BodyRadius + 10);
                    if (body.IsTrigger && body.Object.Layer == LAYER.LEVEL_OBJ && MathF.Max(off.X, MathF.Max(off.Y, off.Z)) < 0)
                        return root.Name;
                }
            }
            return null;
        }
    }
}
