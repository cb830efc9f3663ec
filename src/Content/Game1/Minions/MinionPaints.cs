using Tarvik.Content.Kit;

namespace Tarvik.Content.Models.Minions;

/// <summary>The pair of colours by which one kind of minion is known, and its light. Iron and dark parts are common to all.</summary>
internal sealed record MinionPaints(Paint Shell, Paint Second, Paint Trim, Paint Light)
{
    public static readonly Paint Iron = Palette.Frame;
    public static readonly Paint Dark = Palette.Dark;
    public static readonly Paint Hot = new(0xFFB060, .5f, 0, .52f);

    public static Paint Armour(int hex, float gloss = .6f, float metal = .15f) => new(hex, gloss, metal, 0, Surfaces.Armour, 9);

    public static Paint Lamp(int hex, float emission = .5f) => new(hex, .5f, 0, emission);
}
