namespace Tarvik;

/// <summary>The pool of short-lived effects.</summary>
public sealed partial class StructManager
{
}
