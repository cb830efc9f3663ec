using System.Numerics;
using Tarvik.Engine;
using static Tarvik.EnumSprite.SPR;
using static Tarvik.GameController;

namespace Tarvik;

// What the robot draws itself: words at the beginning, the doors before a boss, flames, flashes, and the arrow that leads
// out of a cleared section.
public sealed partial class HeroScript
{
    private const int ArrowRows = 9;
    private const float ArrowOverGround = 3;

    /// <summary>Of all flames on the robot together; one alone is as bright as 1.</summary>
    private const float FireLight = 15;

    /// <summary>All parts that can burn.</summary>
    private readonly List<MeshRenderer> body = [];

    // ---------- the beginning of a level ----------

    /// <summary>Milliseconds.</summary>
    public int IntroText_cpt;
    public int IntroText_phase;
    public int IntroText_voice = -1;

    /// <param name="ti">Milliseconds since the last step.</param>
    public void affiche_intro_text(int ti)
    {
        int c = IntroText_cpt;
        // The call to fight waits until whoever is presented meanwhile has been seen, and until a super weapon is chosen and used.
        if (c >= 5000 && (TheCameraScript.JumpInProgress || SlowMotion || HalfSlowMotion)) return;
        IntroText_cpt += ti;
        IntroText_phase = Math.Max(IntroText_phase, c / 1000);
        if (IntroText_phase > 5) return;
        SpriteOverlay!.renderParamsIdx = OverlayList.Messages;
        float a = c % 1000 / 1000f;
        switch (c / 1000)
        {
            case 1: Word((int)SPR_SYSTEM_CHECK, a, 0, GCO.SOUND_syscheck); break;
            case 3: Word((int)SPR_GET_READY, a, 1, GCO.SOUND_getready); break;
            case 5: FightWord(a); break;
        }
    }

    /// <summary>Comes from below, stands, and leaves to the left.</summary>
    private void Word(int sprite, float a, int voice, AudioClip says)
    {
        var place = new Vector3(640, 400, 0);
        if (a < 0.1f) place.Y += 4000 * (0.1f - a);
        else if (a >= 0.9f) place.X -= 8000 * (a - 0.9f);
        else if (IntroText_voice < voice)
        {
            Say(says);
            IntroText_voice = voice;
        }
        SpriteOverlay!.Insert2DSprite(place, sprite);
    }

    private void FightWord(float a)
    {
        float far = MathF.Max(0, (0.2f - a) / 0.2f), scale = 1 + 3 * far;
        SpriteOverlay!.Insert2DSprite(new Vector3(640, 400, 0), new Vector3(scale, scale, 1), new Color(1, 1, 1, 1 - far), (int)SPR_FIGHT);
        if (far > 0 || IntroText_voice >= 2) return;
        Say(GCO.SOUND_fight);
        IntroText_voice = 2;
        RaiseGameStart();
    }

    // ---------- before a boss ----------

    /// <summary>Seconds since the sign fell.</summary>
    private ref float MeetingTime => ref VarF[0];

    /// <summary>How far each half of the door is from the middle, how far the door shakes, and how large the sign still is.</summary>
    private ref float DoorGap => ref VarF[1];
    private ref float DoorShake => ref VarF[2];
    private ref float SignScale => ref VarF[3];

    /// <summary>The two halves of the door. They shake when they close, and glow red while it burns below.</summary>
    public void draw_porte()
    {
        var overlay = SpriteOverlay!;
        overlay.renderParamsIdx = OverlayList.Messages;
        float y = (IsOddFrame ? -DoorShake : DoorShake) - 32;
        var tint = Color.White;
        if (Cpt > 1)
        {
            // It fills the picture, so it only flickers softly.
            float red = 0.75f + 0.1f * Chance(), rest = red * (1 - MathF.Min(MeetingTime / 5, 1));
            tint = new Color(red, rest, rest);
        }
        overlay.InsertSCROverScan(new Vector3(-DoorGap, y, 0), tint, 1.58f, 1.65f, (int)SCR_TAVRE);
        overlay.InsertSCROverScan(new Vector3(471.04f + DoorGap, y, 0), tint, 1.58f, 1.65f, (int)SCR_BOSS);
        if (Cpt < 2) return;
        var flames = SpriteOverlay2!;
        int frame = VblCounter_Display / 32;
        for (int x = 32; x < 1280; x += 128)
        {
            // They fill half of the picture: each licks up and down in its own time, for in a new place every frame they would flicker.
            float lick = VblCounter_Display * 0.08f + x;
            var place = new Vector3(x + 32 * MathF.Sin(0.7f * lick), 1328 - 100 * MeetingTime + 128 * MathF.Sin(lick), 0);
            flames.Insert2DSprite(place, new Vector3(3, 10, 1), new Color(0.6f, 0.6f, 0.6f), (int)SPR_EXPLO + frame++ % 3);
        }
    }

    /// <summary>The sign between the two opponents, which falls onto the door.</summary>
    public void draw_vs()
    {
        float scale = SignScale;
        if (scale > 3) return;
        float near = Math.Clamp(1 - (scale - 1) / 2, 0, 1);
        SpriteOverlay!.renderParamsIdx = OverlayList.Messages;
        SpriteOverlay.Insert2DSprite(new Vector3(640, 416 + 256 * (1 - near), 0), new Color(0, 0, 0, 0.5f), (int)SPR_VS);
        SpriteOverlay.renderParamsIdx = OverlayList.Covers;
        SpriteOverlay.Insert2DSprite(
            new Vector3(640, 400 - 64 * (1 - near), 0), new Vector3(scale, scale, 1), new Color(1, 1, 1, near), (int)SPR_VS);
    }

    // ---------- on the robot ----------

    // The colour in which the whole robot flashes; a negative red means none.
    public float Flat_R = -1;
    public float Flat_G;
    public float Flat_B;

    private void Flash(float red, float green, float blue) => (Flat_R, Flat_G, Flat_B) = (red, green, blue);

    /// <summary>
    /// Every part burns. Their flames add up, and the robot has to be seen in them. In the plain look every second one burns for two.
    /// </summary>
    public void draw_flamme(float level)
    {
        level = Math.Clamp(level, 0, 1);
        int every = RenderSettings.IsFullLook ? 1 : 2, next = 0;
        float light = level * FireLight / body.Count * every;
        var tint = new Color(light, light, light);
        foreach (var part in body)
        {
            if (!part.IsAlive || !part.Object.IsActive) continue;
            float size = level * (0.05f + 0.05f * Chance());
            // The others keep their place: were there more room for sprites, explosions would last longer than in the full look.
            if (next++ % every > 0) size = 0;
            EffectSprites.DrawFlame(part.Object.Position, size, size * 2, tint);
        }
    }

    /// <summary>Seconds for which it still burns that was thrown by a heavy hit.</summary>
    private ref float FlameTime => ref VarF[0];

    /// <summary>Burns for as long as there are seconds of flame left.</summary>
    private void Burn(float seconds)
    {
        draw_flamme(seconds);
        FlashInFire(seconds + 0.5f);
    }

    /// <summary>Between yellow and red; softly, for all around glows with it, and what is brighter turns white.</summary>
    private void FlashInFire(float light)
    {
        light = MathF.Min(light, 0.85f);
        Flash(light, (IsOddFrame ? 0.5f : 0.4f) * light, 0);
    }

    /// <summary>The muzzle flash by rifle: its colour and where it is.</summary>
    private readonly Color[] ColorFlare = [new(1, 1, 0.2f), new(1, 0.5f, 0.2f), new(0.5f, 0.7f, 1), new(1, 0.5f, 0.7f)];
    private readonly Vector3[] OffsetFlare = [new(0.5f, -9.826f, 3), new(0.5f, -10.826f, 3), new(0.5f, -10.826f, 3), new(0.5f, -10.826f, 3)];

    /// <summary>Seconds since the shot, and how the flash is turned, in degrees.</summary>
    private ref float FlashTime => ref VarF[1];
    private ref int FlashTurn => ref VarI[1];

    private void StartMuzzleFlash()
    {
        FlashTime = 0;
        FlashTurn = SeededRandom.Shared.Range(0, 360);
    }

    /// <summary>A tenth of a second of light at the rifle's mouth.</summary>
    private void DrawMuzzleFlash(float tf)
    {
        if (FlashTime < 0.1f)
        {
            int rifle = Heros_Skin_Weapon;
            float size = (Math.Clamp(1 - 10 * FlashTime, 0, 1) * 0.5f + rifle * 0.1f + 0.5f) * 0.2f;
            SpriteEffect!.renderParamsIdx = EffectList.Shining;
            SpriteEffect.Insert3DSprite(
                Weapon.TransformPoint(OffsetFlare[rifle]), new Vector3(size, size, 1), ColorFlare[rifle], FlashTurn, (int)SPR_FLASH);
        }
        FlashTime += tf;
    }

    // ---------- the way out ----------

    private DynamicMesh Fleche = null!;
    private Material FlechMat = null!;

    private void MakeArrow()
    {
        var triangles = new int[(ArrowRows - 1) * 6];
        for (int row = 0; row < ArrowRows - 1; row++)
        {
            int i = row * 2;
            ReadOnlySpan<int> strip = [i, i + 2, i + 3, i, i + 3, i + 1];
            strip.CopyTo(triangles.AsSpan(row * 6));
        }
        Fleche = new DynamicMesh(ArrowRows * 2, triangles);
        FlechMat = new Material(GCO.BlendingNoTextureAlpha_shader) { Queue = ArrowQueue };
    }

    /// <summary>Along the path; but what waits to be ridden comes first, for the way is closed until somebody rides it.</summary>
    public Quaternion WayOnFoot()
    {
        foreach (var mount in (ReadOnlySpan<Mount?>)[TheChopperScript, TheBuggyScript, TheSkateScript])
        {
            if (mount is not { IsFree: true }) continue;
            return FlatLook(mount.Object.Position - Object.Position);
        }
        if (WaitingTurret is { IsFree: true } turret) return FlatLook(turret.Object.Position - Object.Position);
        return pathData.pathPlane.localToWorldRotation;
    }

    /// <summary>An arrow on the ground that bends from where the robot looks to where it has to go.</summary>
    public void DrawFleche()
    {
        var place = Object.Position;
        var own = Object.Rotation;
        var way = WayOnFoot();
        float feet = place.Y - StandsAt + ArrowOverGround, top = feet;
        var turn = own;
        for (int row = 0; row < ArrowRows; row++)
        {
            float half = row == ArrowRows - 1 ? 0 : row == ArrowRows - 2 ? 30 : 10;
            var color = new Color32(new Color(0, 1, 0, row / (float)ArrowRows));
            for (int side = 0; side < 2; side++)
            {
                var corner = place + Vector3.Transform(new Vector3(side == 0 ? -half : half, 0, 0), turn);
                if (TheTerrainScript != null) top = MathF.Max(top, TheTerrainScript.GetBaseY(corner) + ArrowOverGround);
                Fleche.Positions[row * 2 + side] = corner;
                Fleche.Colors[row * 2 + side] = color;
            }
            place += Vector3.Transform(new Vector3(0, 0, 20), turn);
            turn = Maths.Blend(own, way, (row + 1f) / ArrowRows);
        }
        // A straight ramp that clears the ground.
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        for (int i = 0; i < ArrowRows * 2; i++)
        {
            ref var corner = ref Fleche.Positions[i];
            corner.Y = feet + (top - feet) * (i / 2) / ArrowRows;
            low = Vector3.Min(low, corner);
            high = Vector3.Max(high, corner);
        }
        Fleche.Bounds = Bounds.FromMinMax(low, high);
        Fleche.Changed();
        Graphics.DrawMesh(Fleche, Matrix4x4.Identity, FlechMat, CAMERA_3D_LAYER_MASK);
    }
}
