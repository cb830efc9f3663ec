using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

public static partial class GV
{
    /// <summary>Air of one percent of the course: distances in world units, colours 0 to 1.</summary>
    public sealed class ATMOSPHERE_SECTOR
    {
        public float Fog_NEAR;
        public float Fog_FAR;
        public float Fog_RED;
        public float Fog_GREEN;
        public float Fog_BLUE;
        public float Far_Clipping_Z;
        public int Flag_Sky;
        public int Neige;

        /// <summary>1 switches ground shadows off.</summary>
        public int Pluie;
    }

    /// <summary>A cross-section of the rail: its four corners, its centre, and the way to the next centre.</summary>
    public sealed class PATH
    {
        public Vector3 Haut_Gauche;
        public Vector3 Haut_Droite;
        public Vector3 Bas_Gauche;
        public Vector3 Bas_Droite;
        public Vector3 Centre;
        public Quaternion AngleXY = Quaternion.Identity;

        /// <summary>Heading and pitch of <see cref="AngleXY"/> in 0..360.</summary>
        public float Angle_Y;
        public float Angle_X;
    }

    /// <summary>A quadrilateral of ground. Its first corner is the farthest along z.</summary>
    public sealed class ZONEX
    {
        public readonly ushort[] V = new ushort[4];
        public ushort Type;
        public byte Numero_Sector;
        public byte Zone_Sbire;
        public ushort Light;
        public ushort Flag;
    }

    /// <summary>A sprite in the world that the effect renderer draws.</summary>
    public sealed class SPRITE_3D
    {
        public Vector3 pos_univers;
        public Vector3 scale = Vector3.One;
        public Color color = Color.White;
        public float s;
        public int n;
        public int flag_return;
    }

    /// <summary>A shadow on the ground: four corners that follow it.</summary>
    public sealed class SPRITE_3D_SHADOW
    {
        public readonly Vector3[] pos_univers = new Vector3[4];
        public float Safe_Y;
        public ushort Numero_Zone = 0xFFFF;
        public int n;
    }

    /// <summary>How something falls.</summary>
    public sealed class GRAVITIQUE
    {
        public float Gravity;
        public float Poids;
        public int Flag_Sur_Sol;
    }
}
