using System.Numerics;

namespace Tarvik;

/// <summary>Where minions fly to, and how they attack.</summary>
public static partial class Tvk1Sbire
{
    /// <summary>A point of the rail's cross-section at that depth, in percent from the left and from the bottom.</summary>
    public static Vector3 calcul_sbire_target(float z, float percentage_gauche_droite, float percentage_haut_bas)
    {
        Tvk1Zonex.Find_Current_Path(z);
        var path = GV.Current_Path;
        float left = (path.Haut_Gauche.X + path.Bas_Gauche.X) / 2;
        float right = (path.Haut_Droite.X + path.Bas_Droite.X) / 2;
        float bottom = (path.Bas_Gauche.Y + path.Bas_Droite.Y) / 2;
        float top = (path.Haut_Gauche.Y + path.Haut_Droite.Y) / 2;
        return new Vector3(
            left + percentage_gauche_droite / 100 * (right - left), bottom + percentage_haut_bas / 100 * (top - bottom), path.Centre.Z);
    }
}
