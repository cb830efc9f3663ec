using SBIRES_STRUCTURE = Tarvik.Tvk1Insert.SBIRES_STRUCTURE;

namespace Tarvik;

/// <summary>All that sets a kind of minion apart. It attacks in one of two ways, as chance has it.</summary>
internal sealed record MinionKind(int Number, Tvk1Sbire.AttackPlan First, Tvk1Sbire.AttackPlan Second)
{
    public Tvk1Sbire.AttackPlan Attack(int a) => a == 0 ? First : Second;

    /// <summary>Its model is the content's of the same number.</summary>
    public string Template => $"tvk1enemy{Number}prefab";

    public int Life { get; init; } = 1;

    /// <summary>For shooting it down, the same on every difficulty.</summary>
    public int Points { get; init; } = 500;

    public EnemyFlames.Burner[] Flames { get; init; } = [];

    /// <summary>One frame of spinning rotors, tipping discs and snapping pincers, and whether it attacks meanwhile.</summary>
    public Action<SBIRES_STRUCTURE, bool>? MoveParts { get; init; }
}
