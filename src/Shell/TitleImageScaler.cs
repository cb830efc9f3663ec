using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Makes a title picture as large as the screen calls for.</summary>
public sealed class TitleImageScaler : Component
{
    protected override void Start()
    {
        float scale = Display.Width / Display.Height < 2 ? Display.Height / 1080f : Display.Width / 1920f;
        Object.LocalScale = new Vector3(scale);
    }
}
