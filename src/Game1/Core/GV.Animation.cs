using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

public static partial class GV
{
    /// <summary>Times are in frames of the animation.</summary>
    public sealed class TCB_QUAT_ROT_KEY
    {
        public float numero_key;
        public float numero_key_suivante;
        public Quaternion q = Quaternion.Identity;
    }

    /// <summary>Read with the rotations, but parts only turn.</summary>
    public sealed class TCB_POS_KEY
    {
        public float numero_key;
        public float numero_key_suivante;
        public Vector3 pos;
        public Vector3 ajout;
    }

    /// <summary>The motion of one named part.</summary>
    public sealed class O_ANIME
    {
        public string Name = "";
        public int nb_rot_key;
        public int nb_pos_key;
        public TCB_POS_KEY[] tcb_pos_key_buffer = [];
        public TCB_QUAT_ROT_KEY[] tcb_rot_key_buffer = [];

        /// <summary>The rotation applied last, from which a cross-fade starts.</summary>
        public Quaternion oldq = Quaternion.Identity;
    }

    public sealed class STRUCT_ANIME
    {
        public int Nb_Frame;
        public int Nb_Objet;
        public O_ANIME[] Data_Anime = [];
    }

    /// <summary>One mesh part of a model.</summary>
    public sealed class OBJET_SKELETON
    {
        public string Name = "";
        public string Parent = "";
        public SceneObject T = null!;

        /// <summary>The track that moves it, or -1.</summary>
        public int Remap_Animation = -1;
    }

    /// <summary>All mesh parts of a model, in their order in the tree.</summary>
    public sealed class SKELETON
    {
        public Vector3 Pos_univers;
        public Quaternion Rot_univers = Quaternion.Identity;

        /// <summary>Empty once the model is released.</summary>
        public OBJET_SKELETON[] Ox = [];
        public STRUCT_ANIME? anime;
    }

    /// <summary>Plays stretches of an animation on a skeleton.</summary>
    public sealed class DATA_ANIME
    {
        public SKELETON skeleton = null!;

        /// <summary>Negative while a cross-fade runs.</summary>
        public float key_transition;
        public float key_transition_rom;
        public float key_current;
        public float key_speed;
        public float key_start_animation;
        public float key_end_animation;
        public float key_start_loop_animation;

        /// <summary>How often the end was reached.</summary>
        public int nb_cycle_animation;
        public ushort first_interpolation;
    }
}
