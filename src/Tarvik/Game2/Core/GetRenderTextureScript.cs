using Tarvik.Engine;

namespace Tarvik;

/// <summary>Copies what the camera sees into a texture, for waves of heat. Nothing asks for them.</summary>
public sealed partial class GetRenderTextureScript : Component
{
    public void Init(bool enable) => Enabled = enable;

    public void Free() => Enabled = false;
}
