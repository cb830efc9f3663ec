using Tarvik.Engine;

namespace Tarvik;

/// <summary>Copies the camera's picture to where materials can read it.</summary>
public sealed class MyGrabPass : ImageEffect
{
    public RenderTexture Grabtexture = new(640, 400, true, false);

    protected override void OnRenderImage(RenderTexture source, RenderTexture destination)
    {
        Graphics.Blit(source, Grabtexture);
        // The picture itself goes on as it is.
        Graphics.Blit(source, destination);
    }
}
