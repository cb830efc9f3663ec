/*
 * Names the layers twice: LAYER holds positions, LAYERMASK the matching single bits, each derived
 * from its position so that the two can't drift apart. A new layer needs an unused number from 0
 * to 31 and a line in both classes.
 */
namespace Tarvik;

public sealed partial class GameController
{
    /// <summary>Object layers.</summary>
    public static class LAYER
    {
        public const int WATER = 4;
        public const int SPRITE2D = 8;
        public const int SPRITE3D = 9;
        public const int ENEMY = 10;
        public const int HEROS = 11;
        public const int ENEMY_OFFENSIF = 12;
        public const int HEROS_OFFENSIF = 13;
        public const int LEVEL_OBJ = 14;

        /// <summary>Enemy weapons that can be shot.</summary>
        public const int ENEMY_AND_ENENY_OFFENSIF = 15;
        public const int SKYBOX = 16;
        public const int ENEMY_GROUND = 17;

        /// <summary>Blasts that hurt both sides.</summary>
        public const int OFFSENSIVE_ALL = 18;
        public const int LEVEL_OBJNoLight = 19;
        public const int NOBOSSDAMAGE = 20;
    }

    /// <summary>The same layers as bits.</summary>
    public static class LAYERMASK
    {
        /// <summary>
        /// Shifting 1 by the position gives the bit: layer 4 becomes 16. Masks can be joined with
        /// the | operator.
        /// </summary>
        public const uint WATER = 1u << LAYER.WATER;
        public const uint SPRITE2D = 1u << LAYER.SPRITE2D;
        public const uint SPRITE3D = 1u << LAYER.SPRITE3D;
        public const uint ENEMY = 1u << LAYER.ENEMY;
        public const uint HEROS = 1u << LAYER.HEROS;
        public const uint ENEMY_OFFENSIF = 1u << LAYER.ENEMY_OFFENSIF;
        public const uint HEROS_OFFENSIF = 1u << LAYER.HEROS_OFFENSIF;
        public const uint LEVEL_OBJ = 1u << LAYER.LEVEL_OBJ;
        /// <summary>
        /// A layer of its own, bit 15 (32768), and not the union of ENEMY and ENEMY_OFFENSIF, which
        /// would be 5120.
        /// </summary>
        public const uint ENEMY_AND_ENENY_OFFENSIF = 1u << LAYER.ENEMY_AND_ENENY_OFFENSIF;
        public const uint SKYBOX = 1u << LAYER.SKYBOX;
        public const uint ENEMY_GROUND = 1u << LAYER.ENEMY_GROUND;
        public const uint OFFSENSIVE_ALL = 1u << LAYER.OFFSENSIVE_ALL;
        public const uint LEVEL_OBJNoLight = 1u << LAYER.LEVEL_OBJNoLight;
        public const uint NOBOSSDAMAGE = 1u << LAYER.NOBOSSDAMAGE;
        /// <summary>
        /// Bits 0 to 30; bit 31 is left out, so a layer 31 would not be matched.
        /// </summary>
        public const uint ALL = int.MaxValue;
    }
}
