using System.Numerics;
using Tarvik.Engine;
using static Tarvik.EnumSprite.SPR;
using static Tarvik.GameController;
using static Tarvik.HeroScript.StateRobot;

namespace Tarvik;

// The choice among the super weapons: vortex, strikes from the sky, shoulder cannons, and the way back.
public sealed partial class HeroScript
{
    private const int BackIcon = 3;

    /// <summary>Where the icons wait, to the left of the screen.</summary>
    private const float IconsWait = -400;
    private const float SecondsToChoose = 12;

    /// <summary>The chosen icon blinks before its weapon starts.</summary>
    private const float SecondsToConfirm = 1.5f;

    private int WeaponChoice = -1;

    /// <summary>The icon that shines in the weapon menu; 3 leads back.</summary>
    public int CurrentWeaponChoice;

    /// <summary>How far from the left an icon has come.</summary>
    private ref float IconPlace(int icon) => ref VarF[icon + 1];

    /// <summary>Seconds left to choose, or until the weapon starts.</summary>
    private ref float ChoiceTime => ref VarF[5];

    /// <summary>Seconds since the cursor began to swell.</summary>
    private ref float PulseTime => ref VarF[7];

    public void choisi_etat_choose_weapon()
    {
        VirtualControllerManager.AllowPlayerControl(false);
        SlowMotion = true;
        Enter(ETAT_ROBOT_CHOOSE_WEAPON);
        StateTime = PulseTime = 0;
        VarF.AsSpan(1, 4).Fill(IconsWait);
        ChoiceTime = SecondsToChoose;
        StandStill();
        Invicible = Booster_Energy = 0;
        WeaponChoice = -1;
        CurrentWeaponChoice = BackIcon;
        SetHalfMusicVolume();
        SetHelpBar(ChoiceHints);
        PlayExtra2D(GCO.SOUND_get_bonus2, 2, 1);
    }

    // ---------- choosing ----------

    private static bool CanChoose(int icon) => icon == BackIcon || Heros_Super_Weapon[icon] > 0;

    public void next_icon_choice()
    {
        int icon = CurrentWeaponChoice;
        do icon = (icon + 1) % 4;
        while (!CanChoose(icon));
        if (icon == CurrentWeaponChoice) return;
        CurrentWeaponChoice = icon;
        PlayExtra2D(GCO.SOUND_button, 1, 1);
        PulseTime = 0.5f;
    }

    public void previous_icon_choice()
    {
        int icon = CurrentWeaponChoice;
        do icon = (icon + 3) % 4;
        while (!CanChoose(icon));
        if (icon == CurrentWeaponChoice) return;
        CurrentWeaponChoice = icon;
        PlayExtra2D(GCO.SOUND_button, 1, 1);
    }

    public void SetWeaponChoice(int choice) => CurrentWeaponChoice = choice;

    /// <summary>Takes the icon that shines.</summary>
    public void SelectWeapon()
    {
        ConfirmSound(2);
        if (CurrentWeaponChoice == BackIcon)
        {
            VirtualControllerManager.AllowPlayerControl(true);
            ChoiceTime = 0;
            return;
        }
        WeaponChoice = CurrentWeaponChoice;
        Cpt = 2;
        ChoiceTime = SecondsToConfirm;
    }

    private static void ConfirmSound(float volume)
    {
        PlayExtra2D(GCO.SOUND_get_bonus2, volume, 1);
        PlayExtra2D(GCO.SOUND_get_bonus2, volume, 0.7f);
    }

    // ---------- drawing ----------

    /// <summary>Swells and fades once a second.</summary>
    private (float Scale, float Light) Pulse()
    {
        int k = (int)(PulseTime * 64) % 64;
        float m = MathF.Min((k < 32 ? k : 63 - k) / 31f, 1);
        return (1.1f - 0.1f * m, 1 - 0.2f * m);
    }

    /// <param name="cpt">0 the icons come, 1 they can be chosen, 2 one has been.</param>
    public void draw_icon_weapon(float x, int n, int cpt)
    {
        int left = Heros_Super_Weapon[n], icon = (int)SPR_ICON_em + n;
        var (scale, light) = (1f, 0.8f);
        if (left == 0)
        {
            if (cpt == 2) return;
            (scale, light) = (0.8f, 0.4f);
        }
        else if (cpt >= 2)
        {
            if (n != WeaponChoice || !IsOddFrame) return;
            x = 640;
            light = 1;
        }
        else if (cpt == 0)
        {
            // They light up when they can be chosen.
            light = 0.5f;
        }
        else if (n == CurrentWeaponChoice)
        {
            (scale, light) = Pulse();
            DrawCursor(x, 400, 190, 150);
        }
        var overlay = SpriteOverlay!;
        var size = new Vector3(scale, scale, 1);
        var tint = new Color(light, light, light);
        overlay.renderParamsIdx = OverlayList.Messages;
        overlay.Insert2DSprite(new Vector3(x + 8, 408, 0), size, new Color(0, 0, 0, 0.5f), icon);
        overlay.Insert2DSprite(new Vector3(x, 400, 0), size, tint, icon);
        overlay.renderParamsIdx = OverlayList.Covers;
        overlay.Insert2DSprite(
            new Vector3(x + 90 * scale, 400 + 80 * scale, 0), new Vector3(0.5f * scale, scale, 1), tint, (int)SPR_POINT_FONT + 1 + left);
    }

    public void draw_icon_back(float x, float y, int cpt)
    {
        var (scale, light) = CurrentWeaponChoice == BackIcon ? Pulse() : (1, 0.8f);
        if (CurrentWeaponChoice == BackIcon) DrawCursor(x, y, 209, 70);
        SpriteOverlay!.renderParamsIdx = OverlayList.Messages;
        SpriteOverlay.Insert2DSprite(
            new Vector3(x, y, 0), new Vector3(scale, scale, 1), new Color(light, light, light), (int)SPR_ICON_back);
    }

    /// <summary>Behind the icon that the next press takes, as in all menus: a full icon is bright even when it isn't the one.</summary>
    private void DrawCursor(float x, float y, float tx, float ty)
    {
        SpriteOverlay!.renderParamsIdx = OverlayList.Back;
        PageDrawing.DrawCursor(SpriteOverlay, x, y - ty, tx, 2 * ty, new Color(1, 0, 0, Pulse().Light * 0.9f));
    }

    private static void DrawEmptyStock()
    {
        SpriteOverlay!.renderParamsIdx = OverlayList.Covers;
        PageDrawing.DrawCentred(SpriteOverlay, "OUT OF STOCK"u8, new Vector3(640, 580, 0), 1.5f, Color.White);
    }

    /// <summary>The seconds left, in two digits.</summary>
    public void draw_icon_time(float x, float y, int n)
    {
        var overlay = SpriteOverlay!;
        overlay.renderParamsIdx = OverlayList.Back;
        overlay.Insert2DBox(-16, -16, 0, 1296, y + 32, new Color(0, 0, 0, 0.1f));
        n = Math.Max(n, 0);
        int tens = (int)SPR_CONTINUE_FONT + n / 10, units = (int)SPR_CONTINUE_FONT + n % 10;
        var shadow = new Color(0, 0, 0, 0.5f);
        overlay.renderParamsIdx = OverlayList.Messages;
        overlay.Insert2DSprite(new Vector3(x - 26, y + 8, 0), shadow, tens);
        overlay.Insert2DSprite(new Vector3(x + 42, y + 8, 0), shadow, units);
        overlay.renderParamsIdx = OverlayList.Covers;
        overlay.Insert2DSprite(new Vector3(x - 34, y, 0), tens);
        overlay.Insert2DSprite(new Vector3(x + 34, y, 0), units);
    }
}
