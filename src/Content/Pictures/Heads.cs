using System.Numerics;

namespace Tarvik.Content.Pictures;

/// <summary>Portraits of robots and bosses.</summary>
public static class Heads
{
    public static void Boss(Board board, int boss)
    {
    }
}
