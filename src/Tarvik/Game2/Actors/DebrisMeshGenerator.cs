namespace Tarvik;

/// <summary>Cuts models into the pieces that they burst into.</summary>
public sealed partial class DebrisMeshGenerator
{
}
