using Tarvik.Engine;

namespace Tarvik;

// Codes by which a pad's own buttons and axes can be given to actions. The low byte is the number on the pad.
public static partial class TheJoyScript
{
    public const int TYPE_AXIS = 1 << 20;
    public const int TYPE_BUTTON = 0;
    public const int POSITIVE_ACTIVATED = 1 << 19;
    public const int NEGATIVE_ACTIVATED = 0;

    /// <summary>The code of what is pressed on the pad at this moment, buttons first; -1 for nothing.</summary>
    public static int ScanKeys()
    {
        for (int button = 0; button < 20; button++)
        {
            if (Devices.IsPadButtonHeld(button)) return button;
        }
        for (int axis = 0; axis < 10; axis++)
        {
            float value = Devices.PadAxis(axis);
            if (MathF.Abs(value) > StickPresses) return axis | TYPE_AXIS | (value >= 0 ? POSITIVE_ACTIVATED : NEGATIVE_ACTIVATED);
        }
        return -1;
    }

    /// <summary>How far the input is pressed that a game's options give to an action.</summary>
    public static float CheckUsbJoy(int[] remap, int index) => ReadPad(remap[index]);

    /// <summary>How far a code's button or axis is pressed, 0 to 1.</summary>
    public static float ReadPad(int code)
    {
        if ((code & TYPE_AXIS) == 0) return Devices.IsPadButtonHeld(code is >= 1 and <= 19 ? code : 0) ? 1 : 0;
        int axis = code & 255;
        float value = Devices.PadAxis(axis is >= 1 and <= 9 ? axis : 0);
        if ((code & POSITIVE_ACTIVATED) == 0) value = -value;
        return value >= StickSteers ? value : 0;
    }
}
