namespace Tarvik.Content.Pictures.Shell;

/// <summary>What the buttons for fingers show. Each has a normal and a pressed picture on the sheet "touch-controls".</summary>
public enum TouchIcon
{
    Lasers,
    Bomb,
    LockOn,
    AirShot,
    GroundShot,
    Punch,
    Cannon,
    Special,
    Jump,
    DashLeft,
    DashRight,
    Pad,
    Knob,
    Previous,
    Next,
    Pause,
    Up,
    Down,
    Back,
    Done,
    Skip,
}
