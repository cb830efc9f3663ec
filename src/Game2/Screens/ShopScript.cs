/*
 * Runs the shop from opening to leaving. init_shop builds cameras, renderers, robots and press and
 * clears the state kept in static fields; update_shop then draws the page, moves press, list and
 * robot, and reads the keys; free_shop takes everything down and gives the main camera its old
 * lens back. A bought part is shown in two stages: the purchase sets the press going, and
 * StepPress calls BuildRobot once the press is closed. Update and free rely on the objects made by
 * init.
 */
using System.Numerics;
using Tarvik.Content.Game2.Screens;
using Tarvik.Engine;
using static Tarvik.GameController;
using static Tarvik.SpriteRenderer;
using static Tarvik.SpriteRenderer.Blending;
using BUTTON = Tarvik.NewHelpBar.BUTTON;

namespace Tarvik;

/// <summary>
/// Where gold becomes armour, rifles and super weapons. The robot stands beside the list; whenever a part of it is bought, a
/// press closes over it and opens again on the new one.
/// </summary>
public static partial class ShopScript
{
    /// <summary>
    /// Closings per second: the press shuts in a third of a second and opens in as long again.
    /// </summary>
    private const float PressSpeed = 3;
    private const float LineHeight = 93;

    /// <summary>Wide enough for the robot's stage.</summary>
    private const float Lens = 41;

    private static readonly Vector2 HintsAt = new(790, 22);

    /// <summary>A warm lamp above, jade behind.</summary>
    private static readonly Look Indoors = new()
    {
        SunColor = new(2.3f, 2.1f, 1.9f),
        AmbientUp = new(0.05f, 0.06f, 0.12f),
        AmbientDown = new(0.03f, 0.05f, 0.06f),
        Rim = new(0.25f, 0.85f, 0.60f),
        Horizon = new(0.05f, 0.07f, 0.14f),
        Middle = new(0.05f, 0.06f, 0.16f),
        Zenith = new(0.30f, 0.28f, 0.34f),
        Glow = new(0.5f, 0.4f, 0.26f),
        GlowDirection = new(-1, 0.3f, 0),
        Ground = new(0.01f, 0.04f, 0.03f),
        UsualAmbient = Color.Black,
        Bloom = 0.5f,
        Exposure = 1.1f,
    };

    private static readonly Quaternion pressStartRotation = Maths.Euler(0, 90, 0);
    private static readonly Quaternion pressFinalRotation = Maths.Euler(0, 180, 0);

    /// <summary>
    /// Sprite carries the page; Sprite2 carries the picture behind the robot and sits on Camera2D2.
    /// </summary>
    private static SpriteRendererOstrel? Sprite;
    private static SpriteRendererOstrel? Sprite2;
    private static SceneObject? Camera2D2;
    private static SceneObject? ThePress;
    /// <summary>
    /// One model for each skin level from 0 to 3: robots go by Heros_Skin_Defense, packs by
    /// Heros_Skin_Speed and rifles by Heros_Skin_Weapon. A higher level would need longer arrays as
    /// well as a higher HighestSkin.
    /// </summary>
    private static readonly SceneObject[] Robot = new SceneObject[4];
    private static readonly SceneObject[] Chest = new SceneObject[4];
    private static readonly SceneObject[] Weapon = new SceneObject[4];

    /// <summary>
    /// 0 is open and 1 is closed. The sign of the increment gives the direction, and an increment
    /// of 0 means that the press rests.
    /// </summary>
    private static float pressRotationLerpValue;
    private static float pressRotationLerpIncrement;
    /// <summary>
    /// The list's present scroll in pixels; lerpToYPos is where it is going and lerpToRate the
    /// share of the way covered per frame.
    /// </summary>
    private static float currentYPos;
    private static float lerpToYPos;
    private static float lerpToRate;
    private static bool lerpToRateReset;
    private static Pulse arrowFadeColor;
    private static Pulse superWeaponFadeColor;
    private static Pulse selectedLineFadeColor;

    /// <summary>Seconds until the next purchase.</summary>
    private static float disallowInputTime;
    private static int midPurchaseOffset;
    private static float showingGold;
    private static bool ButtonEnable;
    /// <summary>
    /// The main camera's field of view from before the shop, kept for free_shop.
    /// </summary>
    private static float preSceneLens;

    /// <summary>
    /// Row in Items and BuyListIds; Move keeps it between 0 and the last row.
    /// </summary>
    public static int CurrentSelectedItem;

    /// <summary>The line that the mouse is over, seen from the selected one: a press takes it, so it shines.</summary>
    public static int PointedLine;

    /// <summary>Between 0.6 and 1 and back.</summary>
    private struct Pulse
    {
        public float Value;
        private float increment;

        /// <summary>
        /// Starts at full brightness with a rising increment; the first step runs into the upper
        /// end, is held at 1 and turns downwards.
        /// </summary>
        public void Reset() => (Value, increment) = (1, 1);

        public void Step(float dt)
        {
            Value += dt * increment;
            // Strictly between the ends the direction stays. On reaching or passing one, the value
            // is clamped and the direction set anew, so a long frame can't carry it out of range.
            // One way takes 0.4 seconds at normal speed.
            if (Value is < 1 and > 0.6f) return;
            Value = Math.Clamp(Value, 0.6f, 1);
            increment = Value >= 1 ? -1 : 1;
        }
    }

    public static void init_shop()
    {
        Tarvik2Screen.Begin();
        VblCounterFloat = 0;
        RenderSettings.Look = Indoors;
        // The report before it has ended its music; a buyer shouldn't stand in silence.
        if (!IsMusicPlaying()) PlayMusic(MUSIC.MUSIC_stat, false);
        Tarvik2Screen.Light(Color.White, 1, Color.Black, 300);
        AddCameras();
        // The order of these parameters is what the list numbers of the drawing code refer to,
        // such as 10 for the case and 1 for the shadows.
        Sprite = Tarvik2Screen.Add(
            256, new(Alpha, 3996, true), new(Alpha, 3997, true), new(Alpha, 3998, true), new(Alpha, 3999, true), new(NoTextureAlpha, 4000, true),
            new(NoTextureAlpha, 3995, true), new(NoTextureAlpha, 3996, true), new(NoTextureAlpha, 3997, true), new(Alpha, 4003, true), new(Alpha, 4004, true),
            new(Alpha, 3993, true), new(Alpha, 3994, true));
        Sprite.AddStatAtlas(Tarvik2Screen.Atlases);
        Sprite.AddInfo(
            shopsprSpriteInfo.spriteInfo,
            [Assets.Texture("shopsprTexture0"), Assets.Texture("shopsprTexture1"), Assets.Texture("shopsprTexture2")]);
        caseFront = Sprite.AddPicture(Case, "shop");
        sign = Sprite.AddPicture(
            new SCRTextureFile(SCRTextureFile.SCRTextureFormat.RGBA32, ShopPage.SignWidth, ShopPage.SignHeight, Vector2.Zero, Vector2.One),
            "shop-sign");
        PreInstallSpriteOverlay(1000);

        for (int i = 0; i < 4; i++)
        {
            Robot[i] = Templates.Instantiate($"Robot{i}ShopPrefab", Vector3.Zero)!;
            Chest[i] = Templates.Instantiate($"Chest{i}Prefab", Vector3.Zero)!;
            Weapon[i] = Templates.Instantiate($"Rifle{i}Prefab", Vector3.Zero)!;
        }
        ThePress = Templates.Instantiate("ShopPressPrefab", new Vector3(30, -1, 50), pressStartRotation)!;
        foreach (var (at, light) in ShopPress.Lamps)
            new SceneObject("lamp", ThePress) { LocalPosition = at }.AddComponent(
                new Light { Kind = LightKind.Point, Color = light, Range = 30, Intensity = 1.1f });
        // Waits unseen until a bought part makes StepPress switch it on.
        ThePress.SetActive(false);
        // Static fields outlive a visit, so selection, scroll and press are set back here;
        // otherwise the shop would open where the last one was left.
        pressRotationLerpValue = pressRotationLerpIncrement = disallowInputTime = 0;
        midPurchaseOffset = CurrentSelectedItem = PointedLine = 0;
        currentYPos = lerpToYPos = lerpToRate = 0;
        lerpToRateReset = false;
        // Starts at the real amount, so that the gold doesn't count up on entering.
        showingGold = Heros_Gold;
        ButtonEnable = true;
        arrowFadeColor.Reset();
        ResetSuperWeaponFadeColor();
        ResetSelectedLineFadeColor();
        // Needs all twelve models from the loop above and picks the three that match the hero's
        // skins.
        BuildRobot();
        Tarvik2Screen.KeepTime();
        Tvk2NewHelpBar.add(BUTTON.UP_DOWN, ":choose");
        Tvk2NewHelpBar.add(BUTTON.A, ":buy");
        Tvk2NewHelpBar.add(BUTTON.B, ":exit");
        // At the foot of the page it would cover the super weapons.
        Tvk2NewHelpBar.start(5, 160, HintsAt);
    }

    public static void update_shop()
    {
        VirtualControllerManager.AllowPlayerControl(false);
        float dt = DeltaTimeFloat;
        uint held = runjoy();
        // Brings the light back to 1 after the flash of 3 that StepPress sets: at 60 frames a
        // second the first step goes from 3 to about 2.93. The clamp keeps a long frame from
        // overshooting.
        MainLight.Intensity += Math.Clamp(2 * dt, 0, 1) * (1 - MainLight.Intensity);
        Sprite2!.renderParamsIdx = RoomList;
        Sprite2.InsertSCRFullScreenOverScan(0);
        DrawCase();
        DrawShopPage();
        DrawHeroEnergyBar();
        DrawSuperWeapons();

        arrowFadeColor.Step(dt);
        if (BuyListIds[CurrentSelectedItem] >= (int)ShopSprites.EMImpulse) superWeaponFadeColor.Step(dt);
        else ResetSuperWeaponFadeColor();
        // Twelve times as fast during a purchase, so the bought line flickers instead of
        // breathing.
        selectedLineFadeColor.Step(disallowInputTime > 0 ? 12 * dt : dt);
        StepPress(dt);
        Scroll();
        // Turns half a radian a second about the world's upright axis, about 12.6 seconds for a
        // full turn. Normalizing keeps rounding errors from piling up over many frames.
        Robot[Heros_Skin_Defense].Rotation = Quaternion.Normalize(
            Quaternion.CreateFromAxisAngle(Vector3.UnitY, 0.5f * dt) * Robot[Heros_Skin_Defense].Rotation);
        // Stands before the pause's early return, so one can leave even while a purchase is being
        // shown.
        if (ButtonEnable && ((held & TheJoyScript.JOY_B) != 0 || Tarvik2Screen.WantsBack())) ShopExit();
        disallowInputTime = MathF.Max(0, disallowInputTime - dt);
        // Until the pause is over, neither choosing nor buying is read from the keys.
        if (disallowInputTime > 0) return;
        JoyRebond |= held & (TheJoyScript.JOY_DOWN | TheJoyScript.JOY_UP | TheJoyScript.JOY_A);
        if ((held & TheJoyScript.JOY_DOWN) != 0) ShopPageDown();
        if ((held & TheJoyScript.JOY_UP) != 0) ShopPageUp();
        if ((held & TheJoyScript.JOY_A) != 0) TryBuyCurrentItem(0);
    }

    public static void free_shop()
    {
        Tarvik2Screen.RestoreTime();
        StopMusicNow();
        PreInstallSpriteOverlay(-1);
        for (int i = 0; i < 4; i++)
        {
            // Pack and rifle go before the robots, because BuildRobot hangs one of each on a
            // robot.
            Chest[i].DestroyAtOnce();
            Weapon[i].DestroyAtOnce();
            Robot[i].DestroyAtOnce();
        }
        Camera2D2?.DestroyAtOnce();
        ThePress?.DestroyAtOnce();
        Camera2D2 = ThePress = null;
        Tarvik2Screen.RestoreLight();
        var main = TheCamera.GetComponent<Camera>()!;
        main.ClearMode = ClearMode.SolidColor;
        main.FieldOfView = preSceneLens;
        StopAllSFX();
        Tarvik2Screen.End(Sprite);
        Sprite = Sprite2 = null;
    }

    public static void ShopPageUp() => Move(-1);

    public static void ShopPageDown() => Move(1);

    /// <param name="offset">From the selected line.</param>
    public static void TryBuyCurrentItem(int offset)
    {
        // The offset counts from the selected line, 0 being that line itself. A purchase that
        // isn't possible ends here without sound or change.
        if (CanBuyCurrentItem(offset) == CanBuyEnum.CanBuy) BuyCurrentItem(offset);
    }

    public static void ShopExit()
    {
        // If the phase can't be left now, nothing happens and the buttons stay on, so a later
        // press can try again.
        if (!LeavePhase()) return;
        // Stops update_shop from asking to leave again while the key is still held.
        ButtonEnable = false;
        PlayExtra2D(0, GCO.SOUND_get_bonus2, 0.5f, 1);
        PlayExtra2D(1, GCO.SOUND_get_bonus2, 0.5f, 0.7f);
        PlayMusic(MUSIC.MUSIC_none, false);
    }

    /// <summary>The picture is drawn by a camera of its own, before the robot.</summary>
    private static void AddCameras()
    {
        Camera2D2 = new SceneObject("Camera2D2") { Position = TheCamera2D.Position, Rotation = TheCamera2D.Rotation };
        var behind = new Camera();
        behind.CopyFrom(TheCamera2D.GetComponent<Camera>()!);
        behind.Order = -4;
        behind.ClearMode = ClearMode.SolidColor;
        behind.CullingMask = 1 << CAMERA_2DBEFORE_LAYER_MASK;
        Camera2D2.AddComponent(behind);
        var main = TheCamera.GetComponent<Camera>()!;
        // The main camera clears just its depth, so that the picture drawn before it stays visible
        // behind the robot.
        main.ClearMode = ClearMode.DepthOnly;
        // Must be read before the line below overwrites it. Calling this twice without free_shop
        // between would remember the shop's own lens.
        preSceneLens = main.FieldOfView;
        main.FieldOfView = Lens;
        Sprite2 = Camera2D2.AddComponent<SpriteRendererOstrel>();
        Sprite2.Initialize(CameraType.CameraType2DBefore, 256, [new(Alpha, 3997, true), new(Alpha, 3998, true), new(Alpha, 3999, true), new(Alpha, 4000, true), new(NoTextureAlpha, 4001, true)], 2);
        Sprite2.AddPicture(shopTextureInfo.textureInfo, "shop");
    }

    public static void BuildRobot()
    {
        for (int i = 0; i < 4; i++)
        {
            Robot[i].SetActive(i == Heros_Skin_Defense);
            // All packs and rifles are taken off and hidden first, since the ones worn until now
            // may hang on a robot that is no longer shown.
            Chest[i].SetParent(null);
            Weapon[i].SetParent(null);
            Chest[i].SetActive(false);
            Weapon[i].SetActive(false);
        }
        var body = Robot[Heros_Skin_Defense];
        // High enough for its feet to stand above the gauges.
        body.SetPose(new Vector3(22, 4.6f, 60), Maths.Euler(0, 180, 0));
        Dress(body, Chest[Heros_Skin_Speed], Weapon[Heros_Skin_Weapon], "run");
    }

    /// <summary>Hangs pack and rifle on a robot that plays a clip on its feet.</summary>
    internal static SceneObject Dress(SceneObject body, SceneObject pack, SceneObject rifle, string clip)
    {
        Hang(pack, body, "Chest");
        Hang(rifle, body, "Rifle");
        // Flames and glowing soles are switched off for a robot that stands on its feet; a model
        // without such a piece is passed over.
        pack.Find("JetFlames")?.SetActive(false);
        body.Find("RJetSole")?.SetActive(false);
        body.Find("LJetSole")?.SetActive(false);
        if (body.GetComponentInChildren<ClipPlayer>() is { } clips) clips.Play(clip);
        return body;
    }

    private static void Hang(SceneObject part, SceneObject body, string place)
    {
        // The part takes its place from the named point of the body, and the zero offset and
        // rotation below put it exactly there, whatever pose it had before.
        part.SetParent(body.Find(place), keepWorldPose: false);
        part.LocalPosition = Vector3.Zero;
        part.LocalRotation = Quaternion.Identity;
        part.SetActive(true);
    }

    private static void StepPress(float dt)
    {
        var press = ThePress!;
        // At rest the press is hidden. A full run goes from 0 up to 1, swaps the robot, comes back
        // to 0 and ends here one frame later.
        if (pressRotationLerpIncrement == 0)
        {
            press.SetActive(false);
            return;
        }
        // True just at the start of a run, so the door sounds once. A part bought while the press
        // is still opening turns it round from where it stands, without this sound.
        if (!press.IsActive)
        {
            press.SetActive(true);
            PlayExtra3D(press.Position, GCO.SOUND_door, 1, 1);
        }
        // Slides in from x 60 to 30 as the value rises, with 45 at one half. It uses the value
        // from before this frame's step, while the rotation below uses the new one.
        press.Position = new Vector3(60 - 30 * MathF.Min(pressRotationLerpValue, 1), -1, 50);
        pressRotationLerpValue += dt * pressRotationLerpIncrement;
        press.LocalRotation = Quaternion.Normalize(
            Quaternion.Lerp(pressStartRotation, pressFinalRotation, Math.Clamp(pressRotationLerpValue, 0, 1)));
        if (pressRotationLerpValue >= 1)
        {
            pressRotationLerpValue = 1;
            // The models are swapped at the moment of full closure, when the press hides the
            // change; the bright light covers it as well. Then the increment changes its sign and
            // the press opens.
            BuildRobot();
            MainLight.Intensity = 3;
            PlayExtra3D(press.Position, GCO.SOUND_choc, 0.8f, 1);
            pressRotationLerpIncrement = -pressRotationLerpIncrement;
        }
        else if (pressRotationLerpValue <= 0)
        {
            pressRotationLerpValue = pressRotationLerpIncrement = 0;
        }
    }

    public static void ResetSuperWeaponFadeColor() => superWeaponFadeColor.Reset();

    public static void ResetSelectedLineFadeColor() => selectedLineFadeColor.Reset();

    private static void Move(int step)
    {
        CurrentSelectedItem = Math.Clamp(CurrentSelectedItem + step, 0, Items.Length - 1);
        ResetSuperWeaponFadeColor();
        ResetSelectedLineFadeColor();
        lerpToRate = 0.3f;
        lerpToRateReset = true;
        // Moves the goal by the same step and within the same ends as the selection, so it stays
        // at LineHeight times the selected row. The rate of 0.3 and the flag give the scroll a
        // quick start that Scroll slows once.
        lerpToYPos = Math.Clamp(lerpToYPos + step * LineHeight, 0, LineHeight * (Items.Length - 1));
        PlayExtra2D(0, GCO.SOUND_button, 0.5f, 1);
    }

    private static void Scroll()
    {
        currentYPos += (lerpToYPos - currentYPos) * Math.Clamp(lerpToRate, 0, 1);
        float left = MathF.Abs(lerpToYPos - currentYPos);
        if (left < 0.5f) currentYPos = lerpToYPos;
        // Halves the rate once per move, when fewer than 50 pixels are left. For one line of 93
        // the first frames leave 65.1 and then 45.57, and from there the rate is 0.15. The snap
        // under half a pixel ends an approach that would otherwise go on in ever smaller steps.
        if (left < 50 && lerpToRateReset)
        {
            lerpToRate /= 2;
            lerpToRateReset = false;
        }
        currentYPos = MathF.Max(0, currentYPos);
    }
}
