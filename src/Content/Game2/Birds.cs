using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2;

/// <summary>
/// Birds that circle over the places where the robot lands: its camera looks up at it there. Each flock turns as a whole about
/// y, the way its birds look.
/// </summary>
public sealed class Birds : IContentModule
{
    private static readonly Paint Chalk = new(0xF4EEE6, .25f, 0, .16f), Amber = new(0xE8A23C, .25f), Slate = new(0x3A444C, .25f), Soot = new(0x2E2422, .25f), Blood = new(0xA8322A, .3f);

    public void Register(ContentCatalog catalog)
    {
        catalog.Model("LV1Doves", () => Flock("LV1Doves", 20, 26, 130, 25, Chalk, Amber));
        catalog.Model("LV2Skuas", () => Flock("LV2Skuas", 13, 40, 120, 25, Chalk, Slate));
        catalog.Model("LV3Vultures", () => Flock("LV3Vultures", 9, 44, 110, 36, Soot, Blood));
    }

    /// <param name="from">How near the middle they fly, and <paramref name="to"/> how far from it.</param>
    /// <param name="span">From wing tip to wing tip.</param>
    private static ModelData Flock(string name, int count, float from, float to, float span, Paint feathers, Paint tips)
    {
        var random = new Random(count);
        var flock = new Solid();
        for (int i = 0; i < count; i++)
        {
            float angle = 360f * (i + .6f * random.NextSingle()) / count, away = float.Lerp(from, to, random.NextSingle());
            // Into the curve, each with its wings where its beat has them.
            var bird = Bird(span * (.8f + .4f * random.NextSingle()), -14 + 40 * random.NextSingle(), feathers, tips).RotZ(-16).RotY(90);
            flock.Add(bird.Move(0, 70 * random.NextSingle() - 35, away).RotY(angle));
        }
        return ModelData.Of(name, Mesh.From(flock, 0, 0).ToData());
    }

    /// <param name="lift">Of its wings' hands against their arms, in degrees.</param>
    private static Solid Bird(float span, float lift, Paint feathers, Paint tips)
    {
        var bird = Solid.Tube(feathers, at => .052f * MathF.Sin(MathF.PI * MathF.Min(.12f + .86f * at, 1)), 6, new(0, .035f, .27f), new(0, .03f, .19f), new(0, 0, .06f), new(0, -.005f, -.08f), new(0, .01f, -.21f));
        bird.Add(Solid.Hull(tips, 0, new(0, .02f, .34f), new(.018f, .035f, .26f), new(-.018f, .035f, .26f), new(0, .05f, .26f)));
        for (int i = -1; i <= 1; i++) bird.Add(Feather(feathers, .2f, .045f).RotY(180 + 14 * i).Move(0, .008f, -.15f));

        // The arm is arched, and the hand spreads its feathers.
        var hand = Solid.Hull(feathers, 0, new(0, .012f, .09f), new(0, 0, -.1f), new(.13f, .008f, .05f), new(.11f, 0, -.05f), new(0, -.008f, .05f));
        for (int i = 0; i < 5; i++) hand.Add(Feather(tips, .2f - .012f * i, .034f).RotY(62 + 17 * i).Move(.11f - .018f * i, 0, .035f - .025f * i));
        var arm = Solid.Hull(feathers, 0, new(0, .01f, .07f), new(0, 0, -.11f), new(.14f, .03f, .11f), new(.14f, .015f, -.09f), new(.07f, .035f, .06f), new(.14f, .01f, .06f));
        arm.Add(hand.RotZ(lift - 12).Move(.14f, .02f, .01f));
        return bird.Add(arm.RotZ(12).Move(.025f, .02f, .05f).Both()).Scale(span);
    }

    /// <summary>Ahead, a little arched, widest before its round end.</summary>
    private static Solid Feather(Paint paint, float length, float width) => Solid.Hull(
        paint, 0, new(.25f * width, 0, 0), new(-.25f * width, 0, 0), new(.5f * width, 0, .7f * length), new(-.5f * width, 0, .7f * length), new(0, -.01f, length), new(0, .012f, .4f * length));
}
