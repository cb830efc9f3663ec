using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// Tilt calibration, and the touch zones that the menus ask for. Fingers reach the menus through canvas buttons, so
// the list that the zones look at stays empty.
public static partial class TheJoyScript
{
    private const ushort CalibrationFrames = 120;

    /// <summary>Where gravity points once the calibration has turned it.</summary>
    private static readonly Vector3 LevelDirection = -Vector3.UnitX;

    /// <summary>Steps that a running calibration still takes.</summary>
    public static ushort CalibrationFrameCpt;
    public static Vector3 CalibrationVector;
    public static Quaternion CalibrationMatrix = Quaternion.Identity;
    public static Quaternion TiltAxisCorrection = Quaternion.Identity;
    public static TouchFinger[] ListTouchFinger = new TouchFinger[16];
    public static int TotalTouchFinger;

    /// <summary>Set by a menu that has used up the finger.</summary>
    public static bool TouchRebond;

    /// <summary>A finger in pixels of the virtual screen.</summary>
    public record struct TouchFinger(int x, int y);

    /// <summary>Measures for two seconds how the device is held.</summary>
    public static void CalibrateStart()
    {
        CalibrationFrameCpt = CalibrationFrames;
        CalibrationVector = Vector3.Zero;
        CalibrationMatrix = Quaternion.Identity;
    }

    /// <summary>One step of the measurement; what it has found so far can be used at any time.</summary>
    /// <returns>Whether it goes on.</returns>
    public static bool CalibrateRun()
    {
        if (CalibrationFrameCpt == 0) return false;
        var gravity = Devices.Acceleration;
        gravity = Vector3.Transform(new Vector3(gravity.X, -gravity.Y, gravity.Z), TiltAxisCorrection);
        CalibrationVector += Maths.NormalizeOrZero(gravity);
        CalibrationMatrix = Maths.FromToRotation(Maths.NormalizeOrZero(CalibrationVector), LevelDirection);
        return --CalibrationFrameCpt != 0;
    }

    public static bool TouchZone(int x, int y, int tx, int ty) => !TouchRebond && FingerIn(x, y, tx, ty) >= 0;

    public static int TouchZoneIndex(int x, int y, int tx, int ty) => TouchRebond ? -1 : FingerIn(x, y, tx, ty);

    /// <summary>How far the finger is from the zone's middle line, or -1.</summary>
    public static float TouchZoneY(int x, int y, int tx, int ty)
    {
        int finger = FingerIn(x, y, tx, ty);
        return finger < 0 ? -1 : Math.Abs(y + ty / 2 - ListTouchFinger[finger].y);
    }

    /// <summary>The squared distance of the first finger that is near enough, or -1.</summary>
    public static int TouchZonePOINT(int x, int y, int size)
    {
        for (int i = 0; i < TotalTouchFinger; i++)
        {
            var (fx, fy) = ListTouchFinger[i];
            int distance = (fx - x) * (fx - x) + (fy - y) * (fy - y);
            if (distance <= size) return distance;
        }
        return -1;
    }

    public static void ClearTouch() => TotalTouchFinger = 0;

    private static void InitTilt()
    {
        TiltAxisCorrection = Maths.Euler(0, 0, 90);
        CalibrationFrameCpt = 0;
        CalibrationVector = Vector3.Zero;
        CalibrationMatrix = Maths.FromToRotation(new Vector3(-0.7f, 0, -0.7f), LevelDirection);
        ListTouchFinger = new TouchFinger[16];
        ClearFingers();
    }

    private static void ClearFingers()
    {
        TotalTouchFinger = 0;
        TouchRebond = false;
    }

    private static int FingerIn(int x, int y, int tx, int ty)
    {
        for (int i = 0; i < TotalTouchFinger; i++)
        {
            var (fx, fy) = ListTouchFinger[i];
            if (fx >= x && fx < x + tx && fy >= y && fy < y + ty) return i;
        }
        return -1;
    }
}
