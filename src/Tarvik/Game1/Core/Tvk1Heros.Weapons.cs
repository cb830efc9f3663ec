using System.Numerics;

namespace Tarvik;

// Lasers, shield, shock and booster.
public static partial class Tvk1Heros
{
    /// <summary>Starts the booster.</summary>
    public static void active_heros_booster()
    {
    }

    /// <summary>Arcs, emitters and bodies of the weapons, made anew at level start.</summary>
    private static void InstallWeapons()
    {
    }

    private static void FreeWeapons()
    {
    }

    /// <summary>The countdown of the booster, at the beginning of the frame.</summary>
    private static void StepBooster()
    {
    }

    /// <summary>The countdown, flash and sound of an electric shock, before the state's own work.</summary>
    private static void StepShock(Vector3 position)
    {
    }

    /// <summary>The countdown, flash and sound of the shield, before the robot moves.</summary>
    private static void StepShield()
    {
    }

    /// <summary>Both lasers, before the model is moved. Each state says which of them may run.</summary>
    private static void StepLasers(bool sideAllowed, bool chargedAllowed)
    {
    }

    private static void stop_extra_laser()
    {
    }

    private static void stop_opaii_laser()
    {
    }

    /// <summary>Shock and shield arcs round the robot, when it has its place for this frame.</summary>
    private static void DrawArcs()
    {
    }
}
