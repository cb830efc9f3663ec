using System.Numerics;
using Tarvik.Engine;
using SBIRES_STRUCTURE = Tarvik.Tvk1Insert.SBIRES_STRUCTURE;

namespace Tarvik;

/// <summary>Where minions fly to, and how they attack.</summary>
public static partial class Tvk1Sbire
{
    /// <summary>On the picture, edges included.</summary>
    public static bool check_sbire_visible(Vector3 Pos_univers)
    {
        var p = Tarvik1GameController.TheCamera.GetComponent<Camera>()!.WorldToScreen(Pos_univers);
        return p.Z >= 0 && p.X >= 0 && p.Y >= 0 && p.X <= Display.Width && p.Y <= Display.Height;
    }

    /// <summary>A point of the rail's cross-section at that depth, in percent from the left and from the bottom.</summary>
    public static Vector3 calcul_sbire_target(float z, float percentage_gauche_droite, float percentage_haut_bas)
    {
        var (left, right, bottom, top) = SectionAt(z);
        return new Vector3(
            left + percentage_gauche_droite / 100 * (right - left), bottom + percentage_haut_bas / 100 * (top - bottom),
            GV.Current_Path.Centre.Z);
    }

    /// <summary>The percentages of a point, held within its section.</summary>
    public static void get_target_pos_info(Vector3 axe, ref float percentage_gauche_droite, ref float percentage_haut_bas)
    {
        var (left, right, bottom, top) = SectionAt(axe.Z);
        percentage_gauche_droite = (Math.Clamp(axe.X, left, right) - left) * 100 / (right - left);
        percentage_haut_bas = (Math.Clamp(axe.Y, bottom, top) - bottom) * 100 / (top - bottom);
    }

    /// <summary>Somewhere ahead of the robot, near its own place in the section; behind it when the minion must go.</summary>
    public static void find_new_sbire_target(SBIRES_STRUCTURE s)
    {
        float across = 0;
        float height = 0;
        get_target_pos_info(GV.The_Heros.ox.Position, ref across, ref height);
        if (GV.Difficulty_Nb_Sbire < 1 || s.LifeTimeCpt >= 1800) s.Pos_Ahead_Z = -100;
        else s.Pos_Ahead_Z = (17000 * GV.my_frand() + 5000) * 0.03f / (GV.Boss_Energie >= 0 ? 3 : 1);
        s.Percentage_Gauche_Droite = Math.Clamp(across + 30 * GV.my_frand() - 15, 10, 90);
        s.Percentage_Haut_Bas = Math.Clamp(height + 30 * GV.my_frand() - 15, 10, 90);
    }

    private static (float Left, float Right, float Bottom, float Top) SectionAt(float z)
    {
        Tvk1Zonex.Find_Current_Path(z);
        var path = GV.Current_Path;
        return ((path.Haut_Gauche.X + path.Bas_Gauche.X) / 2, (path.Haut_Droite.X + path.Bas_Droite.X) / 2,
            (path.Bas_Gauche.Y + path.Bas_Droite.Y) / 2, (path.Haut_Gauche.Y + path.Haut_Droite.Y) / 2);
    }
}
