namespace Tarvik;

/// <summary>Everything that can be locked on, and the marks on what is.</summary>
public sealed partial class LockSystem
{
}
