using Tarvik.Engine;

namespace Tarvik;

/// <summary>Changes light and air where the path leads into caves and tunnels, and back.</summary>
public sealed class PlaceMood : Component
{
    private int current = -1;

    public Look Outside = new();
    public Stretch[] Inside = [];

    /// <summary>A part of the path, in thousandths, both ends included.</summary>
    public readonly record struct Stretch(int From, int To, Look Look);

    protected override void Step()
    {
        int here = -1;
        for (int i = 0; i < Inside.Length; i++)
        {
            if (GameController.Heros_Progression >= Inside[i].From && GameController.Heros_Progression <= Inside[i].To) here = i;
        }
        if (here == current) return;
        current = here;
        RenderSettings.Look = here < 0 ? Outside : Inside[here].Look;
    }
}
