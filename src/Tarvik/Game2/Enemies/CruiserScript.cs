using Tarvik.Engine;

namespace Tarvik;

/// <summary>The carrier from which enemies start in space.</summary>
public sealed partial class CruiserScript : Component, IActor
{
    public void Init() => throw new NotImplementedException();
}
