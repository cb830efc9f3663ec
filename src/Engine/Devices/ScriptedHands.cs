using System.Globalization;
using System.Numerics;

namespace Tarvik.Engine;

/// <summary>
/// Plays from a text, for demos and tests. Orders are parted by semicolons or line breaks; steps count sixty a second:
/// <code>
/// press START        hold for three steps, let go for three
/// hold A+RIGHT 10    hold for ten steps
/// down A             hold until "up A", whatever comes between
/// stick 0.5 -1 20    right and up are positive
/// touch 640 400 10   a finger for ten steps, in 1280 × 800 from the top-left corner
/// click 640 400      the mouse
/// wait 60
/// again              from the beginning
/// </code>
/// Buttons: A B X L R START LEFT RIGHT UP DOWN, and BACK for the Escape key.
/// </summary>
public sealed class ScriptedHands : IDeviceFeed
{
    private const int PressSteps = 3;
    private const int Back = 10;

    private static readonly string[] Buttons = ["LEFT", "RIGHT", "UP", "DOWN", "A", "B", "X", "START", "L", "R", "BACK"];

    private readonly List<Order> orders = [];
    private int current;
    private int done;
    private int lasting;

    /// <param name="Buttons">Bits of the buttons held, by their place in the list.</param>
    private readonly record struct Order(OrderKind Kind, int Steps, int Buttons, Vector2 Place);

    private enum OrderKind
    {
        Hold,
        Down,
        Up,
        Stick,
        Touch,
        Click,
        Again,
    }

    /// <exception cref="FormatException">An order makes no sense; the message quotes it.</exception>
    public ScriptedHands(string text)
    {
        foreach (string line in text.Split([';', '\n'], StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            if (!line.StartsWith('#')) Read(line);
        }
    }

    /// <summary>All orders have been carried out.</summary>
    public bool IsDone => current >= orders.Count;

    public void Sample(Devices.DeviceState state)
    {
        int held = lasting;
        while (current < orders.Count)
        {
            var order = orders[current];
            if (order.Kind is OrderKind.Down or OrderKind.Up or OrderKind.Again)
            {
                if (order.Kind == OrderKind.Down) lasting |= order.Buttons;
                else if (order.Kind == OrderKind.Up) lasting &= ~order.Buttons;
                held = lasting;
                current = order.Kind == OrderKind.Again ? 0 : current + 1;
                continue;
            }
            switch (order.Kind)
            {
                case OrderKind.Hold:
                    held |= order.Buttons;
                    break;
                case OrderKind.Stick:
                    state.Move(GameAxis.LstickHorizontal, order.Place.X);
                    state.Move(GameAxis.LstickVertical, order.Place.Y);
                    break;
                case OrderKind.Touch:
                    var phase = done == 0 ? TouchPhase.Began : done == order.Steps - 1 ? TouchPhase.Ended : TouchPhase.Stationary;
                    state.Touch(new Touch(0, Pixel(order.Place), phase));
                    break;
                case OrderKind.Click:
                    state.PointMouse(Pixel(order.Place), pressed: done < order.Steps - 1);
                    break;
            }
            if (++done == order.Steps)
            {
                done = 0;
                current++;
            }
            break;
        }
        for (int i = 0; i < Back; i++)
        {
            if ((held >> i & 1) != 0) state.Hold((GameAction)i);
        }
        if ((held >> Back & 1) != 0) state.HoldBackKey();
    }

    private static Vector2 Pixel(Vector2 place) => new(place.X / 1280 * Display.Width, (1 - place.Y / 800) * Display.Height);

    private void Read(string line)
    {
        string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        try
        {
            switch (words[0].ToLowerInvariant())
            {
                case "wait":
                    Add(OrderKind.Hold, Number(1), 0);
                    break;
                case "press":
                    Add(OrderKind.Hold, PressSteps, Held());
                    Add(OrderKind.Hold, PressSteps, 0);
                    break;
                case "hold":
                    Add(OrderKind.Hold, Number(2), Held());
                    break;
                case "down":
                    Add(OrderKind.Down, 0, Held());
                    break;
                case "up":
                    Add(OrderKind.Up, 0, Held());
                    break;
                case "stick":
                    Add(OrderKind.Stick, Number(3), 0, Place());
                    break;
                case "touch":
                    Add(OrderKind.Touch, words.Length > 3 ? Math.Max(2, Number(3)) : PressSteps, 0, Place());
                    break;
                case "click":
                    Add(OrderKind.Click, PressSteps, 0, Place());
                    break;
                case "again":
                    if (!orders.Exists(o => o.Steps > 0)) throw new FormatException("nothing to do again");
                    Add(OrderKind.Again, 0, 0);
                    break;
                default:
                    throw new FormatException("no such order");
            }
        }
        catch (Exception e) when (e is FormatException or IndexOutOfRangeException or OverflowException)
        {
            throw new FormatException($"The hands do not understand \"{line}\".", e);
        }

        int Number(int word) =>
            int.Parse(words[word], CultureInfo.InvariantCulture) is > 0 and var n ? n : throw new FormatException("less than one step");
        Vector2 Place() => new(float.Parse(words[1], CultureInfo.InvariantCulture), float.Parse(words[2], CultureInfo.InvariantCulture));
        int Held() =>
            words[1].Split('+')
            .Sum(
                name => Array.IndexOf(Buttons, name.ToUpperInvariant()) is >= 0 and var i
                ? 1 << i
                : throw new FormatException($"no button {name}"));
    }

    private void Add(OrderKind kind, int steps, int buttons, Vector2 place = default) => orders.Add(new Order(kind, steps, buttons, place));
}
