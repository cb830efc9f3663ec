using static Tarvik.GameController;

namespace Tarvik;

// What the player's hands ask for: the stick, fresh presses, and two of them in quick succession.
public sealed partial class HeroScript
{
    // The robot's own buttons.
    public const uint BUTTON_A = 1;
    public const uint BUTTON_B = 2;
    public const uint BUTTON_C = 4;
    public const uint BUTTON_UP = 8;
    public const uint BUTTON_DOWN = 16;
    public const uint BUTTON_LEFT = 32;
    public const uint BUTTON_RIGHT = 64;
    public const uint BUTTON_TL = 256;
    public const uint BUTTON_TR = 512;

    private static readonly (uint Theirs, uint Ours)[] ButtonMap =
    [
        (TheJoyScript.JOY_A, BUTTON_A),
        (TheJoyScript.JOY_B, BUTTON_B),
        (TheJoyScript.JOY_C, BUTTON_C),
        (TheJoyScript.JOY_UP, BUTTON_UP),
        (TheJoyScript.JOY_DOWN, BUTTON_DOWN),
        (TheJoyScript.JOY_LEFT, BUTTON_LEFT),
        (TheJoyScript.JOY_RIGHT, BUTTON_RIGHT),
        (TheJoyScript.JOY_L, BUTTON_TL),
        (TheJoyScript.JOY_R, BUTTON_TR),
    ];

    /// <summary>The stick: right and back are positive.</summary>
    private float AccLeftRight;
    private float AccUpDown;

    /// <summary>What counts in this step, and what counts again only after its release.</summary>
    private uint Joy;
    private uint JoyRebond;

    // Two presses of a direction within a fifth of a second make a roll.
    private int DoubleLeftCpt;
    private int DoubleRightCpt;
    private bool DoubleLeft;
    private bool DoubleRight;
    private bool DoubleLeftRebond;
    private bool DoubleRightRebond;

    /// <summary>Milliseconds in which a second push of the stick makes a dash, and its direction.</summary>
    private int CptCourse;
    private int CptCourseDirection = -1;

    private static uint ReadButtons()
    {
        uint joy = TheJoyScript.JoyButton, own = 0;
        foreach (var (theirs, ours) in ButtonMap)
        {
            if ((joy & theirs) != 0) own |= ours;
        }
        return own;
    }

    private void ReadPresses(int ms)
    {
        if (TheCameraScript.JumpInProgress)
        {
            LetGoOfControls();
            ForgetDoublePress();
        }
        uint used = JoyRebond;
        JoyRebond &= Joy;
        Joy &= ~used;
        DoubleLeft = DoubleRight = false;
        DoubleLeftCpt = Math.Max(0, DoubleLeftCpt - ms);
        DoubleRightCpt = Math.Max(0, DoubleRightCpt - ms);
        CptCourse = Math.Max(0, CptCourse - ms);
        bool left = Pressed(BUTTON_LEFT), right = Pressed(BUTTON_RIGHT);
        if (left)
        {
            DoubleRightCpt = 0;
            DoubleLeft = DoubleLeftCpt >= 1 && !DoubleLeftRebond;
            DoubleLeftCpt = DoubleLeft ? 0 : 200;
        }
        if (right)
        {
            DoubleLeftCpt = 0;
            DoubleLeft = false;
            DoubleRight = !left && DoubleRightCpt >= 1 && !DoubleRightRebond;
            DoubleRightCpt = DoubleRight ? 0 : 200;
        }
        DoubleLeftRebond = left;
        DoubleRightRebond = right;
    }

    private void LetGoOfControls()
    {
        AccLeftRight = AccUpDown = 0;
        Joy = 0;
    }

    /// <summary>A button that is held already is no new press.</summary>
    private void ForgetButtons()
    {
        Joy = 0;
        JoyRebond = uint.MaxValue;
        ForgetDoublePress();
    }

    private void ForgetDoublePress()
    {
        DoubleLeftCpt = DoubleRightCpt = 0;
        DoubleLeft = DoubleRight = false;
    }

    // ---------- what the states ask ----------

    private bool Pressed(uint button) => (Joy & button) != 0;

    /// <summary>A press that was used counts again only after the button was let go.</summary>
    private void Consume(uint button) => JoyRebond |= button;

    private bool UsePress(uint button)
    {
        if (!Pressed(button)) return false;
        Consume(button);
        return true;
    }

    /// <summary>Whether the stick was pushed the same way a moment ago.</summary>
    /// <param name="dir">0 ahead, 1 right, 2 back, 3 left.</param>
    public bool new_cpt_course(int dir)
    {
        if (CptCourse > 0 && dir == CptCourseDirection)
        {
            CptCourse = 0;
            CptCourseDirection = -1;
            return true;
        }
        CptCourseDirection = dir;
        CptCourse = 450;
        return false;
    }
}
