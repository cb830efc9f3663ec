using Tarvik.Engine;

namespace Tarvik;

/// <summary>Copies what the camera sees into a texture.</summary>
public sealed partial class GetRenderTextureScript : Component
{
}
