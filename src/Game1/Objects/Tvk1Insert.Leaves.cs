/*
 * Lets leaves sink ahead of the camera while the robot's progress lies in a given range.
 * insert_nid_feuille registers a nest, and process_nid_feuille drops, moves, draws and removes its
 * leaves in one pass, calling DropLeaf for a new one. Once the range is passed, the nest waits for
 * its last leaf and then ends.
 */
using System.Numerics;

namespace Tarvik;

public static partial class Tvk1Insert
{
    private const int ListAlpha = 0;
    private const int LeafSprite = 51;

    public sealed class FEUILLES_STRUCTURE
    {
        public Vector3 Pos_univers;
        public Vector3 Rot_univers;
        public float Base_Y_Sol;
        /// <summary>
        /// Half the roll added in a call; its sign turns when the roll reaches 45 on either side.
        /// </summary>
        public float Pas;

        /// <summary>1 shows its other side.</summary>
        public int Flag;
    }

    /// <summary>Leaves that sink through the air in front of the camera.</summary>
    public sealed class NID_FEUILLES_STRUCTURE
    {
        public int Start;
        public int End;
        public int Maximum;
        /// <summary>
        /// Runs on below zero while no leaf may drop. A new leaf sets it to 0 to 31, so the next
        /// one waits at least 1 to 32 calls.
        /// </summary>
        public int Delay;
        public readonly List<FEUILLES_STRUCTURE> Liste_Feuille = new(32);
    }

    /// <summary>Leaves fall while the robot's progress lies in start up to end.</summary>
    public static void insert_nid_feuille(int start, int end, int maximum)
    {
        if (Insert(process_nid_feuille, free_nid_feuille) is not { } o) return;
        o.mystruct = new NID_FEUILLES_STRUCTURE { Start = start, End = end, Maximum = maximum };
        o.GraphicMode = ListAlpha;
    }

    public static byte process_nid_feuille(MyObject o)
    {
        var nest = (NID_FEUILLES_STRUCTURE)o.mystruct!;
        int progress = GV.The_Heros.Percent_Progression;
        if (progress > nest.End && nest.Liste_Feuille.Count == 0)
        {
            o.destroy = true;
            return 0;
        }
        nest.Delay--;
        if (progress >= nest.Start && progress < nest.End && nest.Liste_Feuille.Count < nest.Maximum && nest.Delay < 0) DropLeaf(nest);
        // The two change together: last_spr_index tells which list is set and saves setting it
        // again.
        if (last_spr_index != ListAlpha)
        {
            cached_s.SetRenderingParametersIndex(ListAlpha);
            last_spr_index = ListAlpha;
        }
        var color = GV.Current_Master_Track_RGB with { A = 0.9f };
        float cameraZ = Tvk1Camera.The_Camera.Pos_univers.Z;
        for (int i = 0; i < nest.Liste_Feuille.Count; i++)
        {
            var leaf = nest.Liste_Feuille[i];
            leaf.Pos_univers.Y -= 0.4f;
            float roll = leaf.Rot_univers.Z;
            leaf.Rot_univers.Z += 2 * leaf.Pas;
            // A roll of 44 goes to 47 and turns Pas round; the next step, just as large, brings it
            // back to 44, so it does not turn twice in a row.
            if (MathF.Abs(leaf.Rot_univers.Z) >= 45) leaf.Pas = -leaf.Pas;
            // Only the drawn place sways: a roll of 40 shifts it by -2 in X, while Pos_univers
            // keeps its X.
            var place = leaf.Pos_univers - new Vector3(0.05f * roll, 0, 0);
            var scale = new Vector3(0.2f, 0.2f, 1);
            if (leaf.Flag == 1) cached_s.Insert3DSpriteFlipped(place, scale, color, leaf.Rot_univers.Z, LeafSprite);
            else cached_s.Insert3DSprite(place, scale, color, leaf.Rot_univers.Z, LeafSprite);
            if (leaf.Pos_univers.Y > leaf.Base_Y_Sol && leaf.Pos_univers.Z >= cameraZ) continue;
            // Stepping i back keeps the leaf that moves into this slot from being skipped.
            nest.Liste_Feuille.RemoveAt(i--);
            RecordPool<FEUILLES_STRUCTURE>.Give(leaf);
        }
        return 0;
    }

    private static void DropLeaf(NID_FEUILLES_STRUCTURE nest)
    {
        nest.Delay = GV.my_rand() & 31;
        float across = 60 * GV.my_frand() + 20;
        float height = 30 * GV.my_frand() + 80;
        float z = Tvk1Camera.The_Camera.Pos_univers.Z + 20 + 400 * GV.my_frand();
        var leaf = RecordPool<FEUILLES_STRUCTURE>.Take();
        leaf.Pos_univers = Tvk1Sbire.calcul_sbire_target(z, across, height);
        leaf.Base_Y_Sol = (GV.Current_Path.Bas_Gauche.Y + GV.Current_Path.Bas_Droite.Y) / 2;
        leaf.Flag = GV.my_rand() & 1;
        leaf.Rot_univers = new Vector3(0, 0, 44 * GV.my_frand() - 22);
        // The first swing goes towards upright.
        leaf.Pas = leaf.Rot_univers.Z < 0 ? 1.5f : -1.5f;
        nest.Liste_Feuille.Add(leaf);
    }

    public static byte free_nid_feuille(MyObject o)
    {
        free_struct(o.index);
        return 0;
    }
}
