/*
 * Cycles a board through its pictures: it shows one for three seconds, dims for one, swaps while
 * dark and brightens for one. ChoosePUB picks the picture and sets the state that Step continues
 * from, so Init must call it before the first step. A board without a "SignAd" material runs the
 * same cycle but shows nothing.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>A board that shows one picture after the other. All are in one texture, which it moves.</summary>
public sealed class PannelScript : LevelActor
{
    private const int Showing = 0;
    private const int Brightening = 1;
    private const int Dimming = 2;

    /// <summary>Where the rows of pictures begin in the texture, which is 512 high.</summary>
    private static readonly float[] Rows = [2, 118, 233, 350];

    private float YCOL;
    private Material? Sign;
    private float light;
    private int Etat;
    private float Cpt;
    /// <summary>
    /// -1 matches no picture, so the first choice is free.
    /// </summary>
    private int lastpub = -1;

    public bool IsHorizontal = true;

    protected override void Awake()
    {
        TakeShapes();
        YCOL = Object.GetComponent<Collider>()?.WorldBounds.Center.Y ?? Object.Position.Y;
        Sign = GameController.GetChild(Object, "SignAd")?.GetComponent<Renderer>()?.Material;
    }

    protected override void OnTriggerStay(Collider own, Collider other) => TellBlock(other, YCOL);

    public override void Init(int idx, int deb)
    {
        index = idx;
        ChoosePUB(true);
    }

    public void ChoosePUB(bool first)
    {
        int count = IsHorizontal ? 3 : 5, a = Dice.Range(0, count);
        // Moves on to the next picture instead of repeating the last one.
        if (a == lastpub) a = (a + 1) % count;
        // A horizontal board uses rows 1 to 3 of the right-hand column. The other kind uses all
        // four rows of the left one, and its fifth picture is row 0 on the right.
        int row = IsHorizontal ? a + 1 : a % 4;
        float column = IsHorizontal || a == 4 ? 0.5f : 0;
        Cpt = 3;
        lastpub = a;
        light = first ? 1 : 0;
        Etat = first ? Showing : Brightening;
        // The random extra time keeps boards woken together from changing together.
        if (first) Cpt += Dice.Range(0, 5);
        SetLight();
        // Row 2, for example, gives (233 - 2) / 512, about 0.45.
        if (Sign != null) Sign.MainTextureOffset = new Vector2(-column, -(Rows[row] - 2) / 512);
    }

    protected override void Step()
    {
        if (IsPassed)
        {
            Object.SetActiveWithChildren(false);
            return;
        }
        switch (Etat)
        {
            case Showing:
                Cpt -= DeltaTime;
                if (Cpt < 0) Etat = Dimming;
                break;
            case Dimming:
                light -= DeltaTime;
                if (light < 0)
                {
                    // ChoosePUB has already set the light to 0, so nothing is left to do in this
                    // step.
                    ChoosePUB(false);
                    return;
                }
                SetLight();
                break;
            case Brightening:
                light += DeltaTime;
                if (light >= 1)
                {
                    light = 1;
                    Etat = Showing;
                    Cpt = 3;
                }
                SetLight();
                break;
        }
    }

    private void SetLight()
    {
        if (Sign != null) Sign.Color = new Color(light, light, light);
    }
}
