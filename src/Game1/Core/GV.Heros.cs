using System.Numerics;
using Tarvik.Engine;
using ARC_ELECTRIQUE = Tarvik.Tvk1ArcElectric.ARC_ELECTRIQUE;

namespace Tarvik;

public static partial class GV
{
    /// <summary>The robot while it flies a level. Speeds are in hundredths of a unit a frame, angles in degrees.</summary>
    public sealed class HEROS
    {
        /// <summary>Raised by every assignment of the state, also when it stays the same.</summary>
        public static event Action<EtatRobot>? OnPlayerStateChange;

        public float Path_rot_y;
        public float OrientationX_Robot;
        public float Ajout_Rot_Y;
        public float Ajout_Rot_X;
        public float deplacement_haut_bas;
        public float deplacement_lateral;

        /// <summary>The model: its pose is the robot's.</summary>
        public SceneObject ox = null!;
        public readonly DATA_ANIME Anime = new();
        public float speed;
        public float max_speed;
        public float acceleration;
        public EtatRobot playerState;

        /// <summary>Frames or steps of the death and of the scripted states.</summary>
        public int Cpt;

        /// <summary>1 when enemy hits may register in this frame.</summary>
        public int Touchable;
        public int Invincible;

        /// <summary>From the centre of the rail's section to the robot.</summary>
        public Vector3 Decalage_Lateral;

        /// <summary>What the robot aims at.</summary>
        public Vector3 Pos_Cible;
        public int Cible_Attack;
        public int id_torse;
        public int id_maind;
        public int id_maing;
        public int id_tete;
        public int id_bassin;
        public int id_piedd;
        public int id_piedg;
        public int id_brasd;
        public int id_brasg;
        public int Booster_Energie;
        public readonly SPRITE_3D Gunflare = new();
        public int Gunflare_Cpt;
        public OBJET_COLLISION Objet_Collision_Defensive = null!;
        public OBJET_COLLISION Objet_Collision_Defensive_Shield = null!;
        public ushort Numero_Zone;
        public float Base_Y_Sol;
        public float Current_Progression;
        public float Total_Progression;

        /// <summary>0 to 99.</summary>
        public int Percent_Progression;

        /// <summary>Frames left on the level clock.</summary>
        public int Time;

        /// <summary>Colour flashed over the model; a negative red means none.</summary>
        public float flat_red;
        public float flat_green;
        public float flat_blue;
        public int Extra_Fumee_Cpt;
        public int Electrique_Cpt;
        public readonly byte[] Liste_Arc_Objet = new byte[8];
        public readonly ARC_ELECTRIQUE[] Liste_Arc_Electrique = new ARC_ELECTRIQUE[8];
        public readonly ARC_ELECTRIQUE[] Shield_Arc_Electrique = new ARC_ELECTRIQUE[6];
        public int Shield_Cpt;
        public int Shield_Pas;
        public int Megabomb_Cpt;
        public short Channel_Shield = -1;
        public short Channel_Laser = -1;

        /// <summary>Counts down from 30 after the player fired; bosses answer to it.</summary>
        public ushort Action_Offensive;

        /// <summary>The buttons that the robot acts on in this frame.</summary>
        public uint Joy;

        /// <summary>0 takes A, B and C from the player.</summary>
        public uint Can_Joy;
        public readonly SceneObject[] Liste_Extra_Laser = new SceneObject[4];
        public readonly ARC_ELECTRIQUE[] Liste_Extra_Laser_Arc = new ARC_ELECTRIQUE[4];
        public readonly OBJET_COLLISION[] Extra_Laser_Collision = new OBJET_COLLISION[4];
        public int Extra_Laser_Flag;
        public float Extra_Laser_Distance_From_Body;
        public float Extra_Laser_Rotation;
        public int Extra_Laser_Cpt;
        public int Extra_Laser_Fuel;
        public readonly ARC_ELECTRIQUE[] Liste_Opaii_Laser_Arc = new ARC_ELECTRIQUE[4];
        public readonly OBJET_COLLISION[] Opaii_Laser_Collision = new OBJET_COLLISION[4];
        public int Opaii_Laser_Flag;
        public int Opaii_Laser_Cpt;

        /// <summary>1 while pick-ups can be caught.</summary>
        public int CanProcessBonus;

        /// <summary>Smoothed velocity, units a frame; enemies lead their aim by it.</summary>
        public Vector3 PasDeplacement;

        public EtatRobot PlayerState
        {
            get => playerState;
            set
            {
                playerState = value;
                OnPlayerStateChange?.Invoke(value);
            }
        }
    }

    /// <summary>What the robot keeps from level to level, and what a saved game holds of it.</summary>
    public sealed class HEROS_DATA
    {
        public int Sac_Gold;
        public int Sac_Bomb;
        public int Score;
        public int Shield;
        public int Shield_Nb;
        public int Lock;
        public int Lock_Nb;
        public float Energie;
        public float Energie_Nb;

        /// <summary>Factors of the robot flown on damage taken and on steering.</summary>
        public float Shock_Coef;
        public float Speed_Coef;
        public int Power_Up;
        public int NbContinue;
    }

    /// <summary>A game that can be continued: the state at the start of its level.</summary>
    public sealed class SAVE_DATA
    {
        public int J_Level;
        public int J_Perso;
        public int Difficulty_Speed;
        public int Difficulty_Speed_Boss;
        public HEROS_DATA The_Heros_Data = new();
    }

    public sealed class HighScore_s
    {
        public int Score;

        /// <summary>Six letters.</summary>
        public byte[] Name = new byte[6];
        public byte Level;
        public byte Ranking;
    }

    /// <summary>A target that homing missiles can be set on.</summary>
    public sealed class LOCK_INFO
    {
        public Vector3 pos_univers;
        public Vector3 offset;
        public float scale;
        public int Is_Locked;
        public int Can_Be_Locked;
        public int Lock_Id;
        public int Cpt;

        /// <summary>The missile that flies at it.</summary>
        public object? Missile_Ptr;
        public Vector3 Cible_Depart;
        public float Scale_Depart;
        public float Cible_View_OffsetZ;
        public Vector3 Cible_2d;
    }
}
