/*
 * Takes overscan and font shader from FrontEndController, with the base shader as fallback while
 * GCO or its shader is null.
 */
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The front end's sprite renderer.</summary>
public sealed class SpriteRendererFrontEnd : SpriteRenderer
{
    protected override float AndroidTVOverscan => FrontEndController.AndroidTVOverscan;

    protected override Shader FontShader => FrontEndController.GCO?.FontBlendingAlpha_shader ?? base.FontShader;
}
