using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The sheets of button icons: one with a pad's buttons, one with the keys that do the same.</summary>
public static class ButtonIcons
{
    private const string Pad = "buttontex0";
    private const string Keys = "buttontex0-keys";

    /// <summary>Cells in a row of the sheet.</summary>
    private const int Cells = 4;

    private static readonly Dictionary<(Texture, NewHelpBar.BUTTON), Sprite> Sprites = [];

    /// <summary>For the device that was used last.</summary>
    public static Texture Sheet => Assets.Texture(Devices.KeyboardIsInUse ? Keys : Pad);

    /// <summary>Both, for scenes that must not read one in the middle of play.</summary>
    public static void Preload()
    {
        Assets.Texture(Pad);
        Assets.Texture(Keys);
    }

    /// <summary>One icon, for canvases.</summary>
    public static Sprite Of(NewHelpBar.BUTTON button)
    {
        var sheet = Sheet;
        if (Sprites.TryGetValue((sheet, button), out var sprite)) return sprite;
        var corner = new Vector2((int)button % Cells, Cells - 1 - (int)button / Cells) / Cells;
        return Sprites[(sheet, button)] = new Sprite(sheet, corner, corner + new Vector2(1f / Cells));
    }
}
