using Tarvik.Engine;

namespace Tarvik;

/// <summary>Changes light and air where the path leads into caves and tunnels, and back.</summary>
public sealed class PlaceMood : Component
{
    /// <summary>Steps of a change: eyes need half a second.</summary>
    private const int Steps = 32;

    /// <summary>Two a stretch, made beforehand: into it, and from it into the open.</summary>
    private Look[][] changes = [];
    private int current = -1, step = Steps, change;

    public Look Outside = new();
    public Stretch[] Inside = [];

    /// <summary>A part of the path, in thousandths, both ends included.</summary>
    public readonly record struct Stretch(int From, int To, Look Look);

    protected override void Awake()
    {
        changes = new Look[2 * Inside.Length][];
        for (int i = 0; i < Inside.Length; i++)
        {
            bool follows = i > 0 && Inside[i - 1].To + 1 >= Inside[i].From;
            changes[2 * i] = Change(follows ? Inside[i - 1].Look : Outside, Inside[i].Look);
            changes[2 * i + 1] = Change(Inside[i].Look, Outside);
        }
    }

    private static Look[] Change(Look from, Look to)
    {
        var looks = new Look[Steps];
        for (int i = 0; i < Steps; i++) looks[i] = from.Toward(to, (i + 1f) / Steps);
        return looks;
    }

    protected override void Step()
    {
        int here = -1;
        for (int i = 0; i < Inside.Length; i++)
        {
            if (GameController.Heros_Progression >= Inside[i].From && GameController.Heros_Progression <= Inside[i].To) here = i;
        }
        if (here != current)
        {
            change = here >= 0 ? 2 * here : 2 * current + 1;
            current = here;
            step = 0;
        }
        if (step < Steps) RenderSettings.Look = changes[change][step++];
    }
}
