namespace Tarvik;

/// <summary>Electric arcs and beams.</summary>
public static partial class Tvk1ArcElectric
{
    public sealed partial class ARC_ELECTRIQUE
    {
    }
}
