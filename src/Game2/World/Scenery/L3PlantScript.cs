/*
 * Runs a plant through three states: green, burning and burnt. Init wakes it green and fixes four
 * spots on the ground for the flames. Step then fades it in or burns it, and ends with the shake
 * that each hit restarts. ApplyDamage only switches the state and resets the counters; the fire
 * itself advances in Burn, one step at a time.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.ChangeShaderCollider;

namespace Tarvik;

/// <summary>A dry plant that sways, and burns down when it is hit.</summary>
public sealed class L3PlantScript : LevelActor, IActor
{
    private const int Green = 0;
    private const int Burning = 1;
    private const int Burnt = 2;

    /// <summary>The fire counts three in a second.</summary>
    private const float BurnTime = 15;

    /// <summary>
    /// World positions on the ground, not offsets: Init computes them once, so the flames stay put
    /// while the plant shakes.
    /// </summary>
    private readonly Vector3[] OffsetFlamme = new Vector3[4];
    private int Etat;
    private int Cpt;
    private bool IsVisible;
    private ClipPlayer? Anime;
    private float AnimeSpeed;
    private float CurrentAnimeSpeed;
    private float FlammeCpt;

    public int Live = 3;

    protected override void Awake()
    {
        AppearWithFade = true;
        Build("plant");
        Anime = Object.GetComponentInChildren<ClipPlayer>();
        AnimeSpeed = CurrentAnimeSpeed = Dice.Range(0.25f, 1f);
        Anime?.Play("idle");
        Sway();
    }

    public override void Init(int idx, int deb) => Init(idx);

    public void Init(int idx)
    {
        Wake(idx);
        ScaleRadius();
        Etat = Green;
        alpha = 0;
        ChocY = 0;
        OriginalY = Object.Position.Y;
        TakeTurns();
        Cpt = 0;
        AppearWithFade = true;
        for (int i = 0; i < OffsetFlamme.Length; i++)
        {
            var v = Dice.OnSphere();
            var at = Object.Position + 0.5f * Radius * new Vector3(v.X, 0, v.Z);
            OffsetFlamme[i] = at with { Y = GroundAt(at) };
        }
    }

    protected override void Step()
    {
        // Only a green plant at rest gives up its turn; one that shakes or burns runs at every
        // step.
        if (Etat == Green && ChocY <= 0 && IsOthersTurn) return;
        if (IsPassed)
        {
            Object.SetActiveWithChildren(false);
            return;
        }
        IsVisible = cs.IsVisible();
        if (Etat == Burning) Burn();
        else if (Etat == Green) Grow();
        Shake();
    }

    public void ApplyDamage(ColInfo data)
    {
        if (Etat == Green && Live > 0)
        {
            GameController.Check_Shoot_Accuracy();
            // A force above 511 empties Live first. Whatever Live is left, the first hit sets the
            // plant alight, and later ones only shake it.
            if (data.force > 511) Live = 0;
            Live -= data.force & 0x7f;
            CurrentAnimeSpeed = 2;
            FlammeCpt = 0;
            Etat = Burning;
            Cpt = 0;
        }
        ChocY = 10;
    }

    private void Grow()
    {
        if (AppearWithFade) FadeIn();
        if (CurrentAnimeSpeed <= AnimeSpeed + 0.1f) return;
        CurrentAnimeSpeed = Maths.Ease(CurrentAnimeSpeed, AnimeSpeed, DeltaTime);
        if (CurrentAnimeSpeed <= AnimeSpeed + 0.1f) CurrentAnimeSpeed = AnimeSpeed;
        Sway();
    }

    private void Burn()
    {
        FlammeCpt += 3 * DeltaTime;
        // The level starts near 0.1 and is full once FlammeCpt reaches 9, after three seconds. The
        // tint darkens with it from 0.93 to 0.3, and the fire ends past 15, after five seconds.
        float level = MathF.Min(0.1f * FlammeCpt + 0.1f, 1);
        if (IsVisible)
        {
            float c = 1 - 0.7f * level;
            cs.SetShader(ShaderType.LITEDDIFFUSECOLOR, new Color(c, c, c), true);
            draw_flamme(level);
        }
        if (++Cpt % 8 == 0) Smoke(Object.Position, Radius * 0.01f, new Vector3(0, 100 * level, 0));
        CurrentAnimeSpeed = Maths.Ease(CurrentAnimeSpeed, 0, 0.5f * DeltaTime);
        Sway();
        if (FlammeCpt <= BurnTime) return;
        Etat = Burnt;
        CurrentAnimeSpeed = 0;
        Sway();
        Anime?.Stop();
    }

    public void draw_flamme(float level)
    {
        // New random sizes at each draw make the flames flicker.
        foreach (var flame in OffsetFlamme)
            EffectSprites.DrawFlame(flame, level * (0.5f + 0.5f * Dice.Next()), level * (1 + Dice.Next()), new Color(level, level, level));
    }

    private void Sway()
    {
        // Does nothing if the model has no player or no "idle" clip.
        if (Anime?["idle"] is { } sway) sway.Speed = CurrentAnimeSpeed;
    }
}
