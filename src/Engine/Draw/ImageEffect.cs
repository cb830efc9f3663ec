namespace Tarvik.Engine;

/// <summary>
/// Works on the finished picture of the camera on the same object, and of all cameras before it. Several on one
/// camera follow each other in the order of their components.
/// </summary>
public abstract class ImageEffect : Component
{
    /// <summary>The plain look goes without it, also when the renderer has chosen that look by itself.</summary>
    protected internal virtual bool IsForFullLook => false;

    /// <summary>
    /// Fills the destination, with the operations of <see cref="Graphics"/>. The colours are those of the screen;
    /// what is brighter than white is above 1.
    /// </summary>
    protected internal abstract void OnRenderImage(RenderTexture source, RenderTexture destination);
}
