using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

public sealed partial class StructManager
{
    public enum StructType
    {
        TYPE_explosion = 0,
        TYPE_smoke = 1,
        TYPE_starfield = 2,
        TYPE_starfieldStreched = 3,
        TYPE_asteroidzone = 4,
        TYPE_objet_explode = 5,
        TYPE_explosion2 = 6,
        TYPE_impact = 7,
        TYPE_generator_ground = 8,
        TYPE_light = 9,
        TYPE_particule = 10,
    }

    /// <summary>One effect. Each kind uses the fields that it needs.</summary>
    public struct MyObject
    {
        public StructType type;
        public Vector3 pos;

        /// <summary>Units a second; the size of an impact.</summary>
        public Vector3 pas;
        public Quaternion rot;
        public Color color;

        /// <summary>Size of a sprite, or the spin of a piece in degrees a second.</summary>
        public Vector3 scale;
        public Vector3 scaleobj;

        /// <summary>The pooled light.</summary>
        public SceneObject? go;

        /// <summary>Age in 256ths of a second; for a piece the frames that it has left.</summary>
        public int cpt;
        public float cptf;

        /// <summary>Degrees; how fast a light fades.</summary>
        public float angle;

        /// <summary>Speed upwards.</summary>
        public float gravity;

        // Thousandths of the path.
        public int end_zone;
        public int start_zone;

        /// <summary>Draw list of the effect renderer.</summary>
        public int GraphicMode;

        /// <summary>Frames of an impact, or what a spawner may still bring.</summary>
        public int Nb;
        public Mesh? mesh;
        public Material? material;
        public Vector3[]? ListVector3;
        public int precedent;
        public int suivant;
        public int index;

        /// <summary>A piece that bounces.</summary>
        public bool OnGround;
        public bool flipped;

        /// <summary>The first sprite of an impact, or what a spawner brings.</summary>
        public int Spr;

        // Streams of sprites: whom they follow, and what they are at both ends.
        public SceneObject? Pt;
        public int Pspr;
        public Vector3 POffsetStart;
        public Vector3 POffsetEnd;
        public float PZoomStart;
        public float PZoomEnd;
        public Color PColorStart;
        public Color PColorEnd;
        public float PRotateStart;
        public float PRotateEnd;

        /// <summary>Rounds a second.</summary>
        public float PSpeed;
        public int PNb;
        public bool POnOff;
    }
}
