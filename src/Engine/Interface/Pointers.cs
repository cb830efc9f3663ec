/*
 * Follows each press from its start to its release and turns it into calls and events on the
 * button where it began. Step has the canvases notice their size, marks known presses as
 * unconfirmed, lets touches and then the mouse begin or confirm presses, ends what stayed
 * unconfirmed and calls Hold for active targets of the rest. The presses, the highlighted button
 * and the last mouse state carry over from one step to the next.
 */
using System.Numerics;

namespace Tarvik.Engine;

/// <summary>Brings fingers and the mouse to the buttons of all canvases, once a step, before anything else moves.</summary>
internal static class Pointers
{
    private static readonly List<Press> Presses = [];
    private static Button? under;
    private static bool mouseWasPressed;
    private static Vector2 mouseWas;

    private record struct Press(int Finger, Button Target, Vector2 Position, bool StillThere);

    internal static void Step()
    {
        for (int i = 0; i < Canvas.All.Count; i++) Canvas.All[i].NoticeSize();
        // Only Begin or Keep sets this again, so a finger that has ended and one that is simply
        // absent from the touches both end below.
        for (int i = 0; i < Presses.Count; i++) Presses[i] = Presses[i] with { StillThere = false };
        var touches = Devices.Touches;
        for (int i = 0; i < touches.Count; i++)
        {
            var touch = touches[i];
            if (touch.Phase == TouchPhase.Began) Begin(touch.Finger, touch.Position);
            else if (touch.Phase != TouchPhase.Ended) Keep(touch.Finger, touch.Position);
        }
        StepMouse();
        for (int i = 0; i < Presses.Count; i++)
        {
            // End removes the entry at i, so stepping back makes the loop look at the one that
            // slides into its place.
            if (!Presses[i].StillThere) End(i--);
        }
        var hands = new Devices.DeviceState();
        for (int i = 0; i < Presses.Count; i++)
        {
            var (_, target, position, _) = Presses[i];
            if (target.IsActive) target.Hold(position, hands);
        }
    }

    private static void StepMouse()
    {
        var position = Devices.MousePosition;
        bool pressed = Devices.IsMousePressed;
        var now = Devices.HasMouse ? Find(position, isMouse: true) : null;
        if (now != under)
        {
            if (under != null) under.IsHighlighted = false;
            if (now != null) now.IsHighlighted = true;
            under = now;
        }
        if (position != mouseWas) now?.Raise(new PointerEvent(PointerEventKind.Move, PointerEvent.Mouse, position));
        mouseWas = position;
        if (pressed && !mouseWasPressed) Begin(PointerEvent.Mouse, position);
        else if (pressed) Keep(PointerEvent.Mouse, position);
        mouseWasPressed = pressed;
    }

    private static void Begin(int finger, Vector2 position)
    {
        // A press that meets no button leaves no entry, so Keep finds nothing to update when that
        // finger later slides onto one.
        if (Find(position, finger == PointerEvent.Mouse) is not { } target) return;
        Presses.Add(new Press(finger, target, position, true));
        target.IsPressed = true;
        target.Raise(new PointerEvent(PointerEventKind.Down, finger, position));
    }

    private static void Keep(int finger, Vector2 position)
    {
        for (int i = 0; i < Presses.Count; i++)
        {
            if (Presses[i].Finger == finger) Presses[i] = Presses[i] with { Position = position, StillThere = true };
        }
    }

    /// <summary>The release comes also to a button that was hidden meanwhile: what it holds down must not stay so.</summary>
    private static void End(int index)
    {
        var (finger, target, position, _) = Presses[index];
        Presses.RemoveAt(index);
        target.IsPressed = false;
        if (!target.IsAlive) return;
        target.Release();
        target.Raise(new PointerEvent(PointerEventKind.Up, finger, position));
        // Asked after Up, whose handlers may have switched the button off. The position is the
        // last that Begin or Keep stored, as the step of the release stores none.
        if (target.IsActive && target.Rectangle.Contains(position))
            target.Raise(new PointerEvent(PointerEventKind.Click, finger, position));
    }

    /// <summary>The button that is drawn last at that place.</summary>
    private static Button? Find(Vector2 position, bool isMouse)
    {
        for (int i = Canvas.All.Count - 1; i >= 0; i--)
        {
            var canvas = Canvas.All[i].Object;
            // A canvas without a Raycaster is searched too; only a disabled one shuts it out.
            if (canvas.GetComponent<Raycaster>() is { Enabled: false }) continue;
            if (Find(canvas, position, isMouse) is { } found) return found;
        }
        return null;
    }

    private static Button? Find(SceneObject from, Vector2 position, bool isMouse)
    {
        if (!from.ActiveSelf) return null;
        // Children are asked before their parent and later ones before earlier ones. A button that
        // fails the test below is passed over, so one behind it can still be found.
        for (int i = from.Children.Count - 1; i >= 0; i--)
        {
            if (Find(from.Children[i], position, isMouse) is { } found) return found;
        }
        return from.GetComponent<Button>() is { Enabled: true, Interactable: true } button
            && !(isMouse && button.IsForFingersOnly) && button.Rectangle.Contains(position) ? button : null;
    }
}
