/*
 * Keeps the state of one minion in a record of public fields without logic of its own, so the code
 * that fills and steps it has to keep the fields consistent. References initialised with null!
 * must be set before their first use, while the nullable ones may stay empty and need a check.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

public static partial class Tvk1Insert
{
    /// <summary>A minion.</summary>
    public sealed class SBIRES_STRUCTURE
    {
        public int Type;
        public int Etat;
        public int LifeTimeCpt;
        public GV.SKELETON o = null!;
        public Tvk1FlatColorShader script = null!;
        public Light? light;

        /// <summary>The model, from the pool of its kind.</summary>
        public SceneObject sbire = null!;
        public SceneObject? c0;
        public SceneObject? c1;
        public SceneObject? c2;
        public Vector3 Pos_univers;
        public Vector3 Rot_univers;
        public Vector3 Rot_univers_c0;
        public Vector3 Rot_univers_c1;
        public Vector3 Rot_univers_c2;

        // How the moving parts came out of the pool, and must go back into it.
        public Vector3 OffsetRom_c0;
        public Vector3 OffsetRom_c1;
        public Vector3 OffsetRom_c2;
        /// <summary>
        /// A new record holds all-zero quaternions here, which are not the identity, so they must
        /// be filled before a part is turned back with them.
        /// </summary>
        public Quaternion RotationRom_c0;
        public Quaternion RotationRom_c1;
        public Quaternion RotationRom_c2;
        public float Speed;
        public float Max_Speed;
        public int Cpt_Vol;
        public float Pos_Ahead_Z;
        /// <summary>
        /// Tvk1Sbire.calcul_sbire_target blends from left at 0 to right at 100: with edges at -200
        /// and 200, 25 gives -100. It does not clamp, so other values land outside the edges.
        /// </summary>
        public float Percentage_Gauche_Droite;
        public float Percentage_Haut_Bas;
        public int Cpt;
        public int Vie;
        public int Vulnerable;
        public int Cpt_Attack;
        public int Reload_Attack;
        public float Distance_Attack;
        public float Range_Attack;
        public int Type_Attack;
        public int Local_Cpt;
        public readonly GV.SPRITE_3D_SHADOW Shadow = new();
        public GV.OBJET_COLLISION Objet_Collision_Offensive = null!;
        public GV.OBJET_COLLISION Objet_Collision_Defensive = null!;
        public ushort NumeroZone = 0xFFFF;
        public float BaseYSol;
        public readonly GV.LOCK_INFO Lock = new();
        public LASER_SBIRE_STRUCTURE? Structure_Laser;
        public ushort Sbire_ID;
    }

    /// <param name="ahead_z_creation">From the camera's depth; negative ones come from behind.</param>
    public static void insert_sbire(int type, float ahead_z_creation)
    {
    }
}
