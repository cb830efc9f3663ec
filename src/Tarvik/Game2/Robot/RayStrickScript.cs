using Tarvik.Engine;

namespace Tarvik;

/// <summary>One strike of light from the sky.</summary>
public sealed class RayStrickScript : Component
{
    public Color OriginalStart = Color.White;

    public Color OriginalEnd = Color.White;

    public void Init(bool fake) => throw new NotImplementedException();
}
