/*
 * Works out the screen's diagonal from pixels and dots per inch, classes the device in Awake and
 * keeps the answer in a static property.
 */
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Tells a tablet from a phone by its screen.</summary>
public sealed class DeviceTypeChecker : Component
{
    private const float TabletInches = 6.5f;

    public enum ENUM_Device_Type
    {
        Tablet = 0,
        Phone = 1,
    }

    /// <summary>
    /// Reads Tablet, the zero value, until Awake has run.
    /// </summary>
    public static ENUM_Device_Type CurrentDeviceType { get; private set; }

    public static bool IsTablet => CurrentDeviceType == ENUM_Device_Type.Tablet;

    public static float DeviceDiagonalSizeInInches() =>
        MathF.Sqrt(Display.Width * (float)Display.Width + Display.Height * (float)Display.Height) / Display.DotsPerInch;

    public static ENUM_Device_Type GetDeviceType()
    {
        int longer = Math.Max(Display.Width, Display.Height);
        int shorter = Math.Min(Display.Width, Display.Height);
        // Whole-number division: 2048 by 1536 gives 1 and can be a tablet, 2400 by 1080 gives 2
        // and is a phone.
        return DeviceDiagonalSizeInInches() > TabletInches && longer / shorter < 2 ? ENUM_Device_Type.Tablet : ENUM_Device_Type.Phone;
    }

    protected override void Awake() => CurrentDeviceType = GetDeviceType();
}
