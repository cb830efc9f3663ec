using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

public static partial class GV
{
    /// <summary>A sphere of the scenery; a squared radius of -1 marks a disabled one.</summary>
    public sealed class STRUCT_SPHERE
    {
        public Vector3 pos;
        public float radius_square;
    }

    /// <summary>Spheres of the scenery that lie together, within one that bounds them.</summary>
    public sealed class ELEMENT_SPHERE_DECOR
    {
        public readonly STRUCT_SPHERE Bounded_Sphere = new();
        public int Nb_Sphere;
        public int[] Liste_Index = [];
    }

    /// <summary>One sphere of a body: it follows a part of a model, or stands where its owner puts it.</summary>
    public sealed class O_COL_3D
    {
        public OBJET_SKELETON? Objet3D;
        public Vector3 DirectPos;
        public Quaternion DirectRot = Quaternion.Identity;

        /// <summary>In the part's own frame.</summary>
        public Vector3 Center;

        /// <summary>Where the centre is in this frame.</summary>
        public Vector3 WorldPosSphere;
        public float Radius;
        public float Radius_Square;
        public Bounds LocalBounds;

        /// <summary>A TEXTURE_ material.</summary>
        public byte Texture;
        public bool useBoundedBox;
    }

    /// <summary>A body that can hit or be hit. Its owner records it every frame and reads the result in the next.</summary>
    public sealed class OBJET_COLLISION
    {
        public Vector3 Master_Collision_Sphere;

        /// <summary>0 until the world spheres of this frame are computed.</summary>
        public float Master_Collision_Sphere_Radius_Square;
        public bool useBoundedBox;
        public readonly List<O_COL_3D> Liste_Objet = [];

        /// <summary>The other body of the same owner, which it never meets.</summary>
        public OBJET_COLLISION? Id;

        /// <summary>Bit i: sphere i was touched.</summary>
        public uint Flag_Collision;
        public uint Force;
        public float Sens;

        /// <summary>Whose it is: 0 the robot's side, 2 to 0x5FFF enemies, from 0x7FFF on the world.</summary>
        public ushort Qui;
        public ushort Peut_Toucher_Heros;
        public ushort Flag_Parade;
        public ushort Force_Glisse;
        public ushort Flag_Collision_Fer;

        /// <summary>Whose the other side of the last contact was; 0x8000 the scenery.</summary>
        public ushort Flag_Qui;
        public ushort Flag_Test_Decor;
        public ushort Flag_Perce_Shield;

        /// <summary>Centres of the other side's sphere and of its own at the last contact.</summary>
        public Vector3 Collision_Sphere_Decor;
        public Vector3 Collision_Sphere_Defensive;
        public Vector3 Pas_Deplacement;

        /// <summary>The owner's record.</summary>
        public object? Structure;
    }
}
