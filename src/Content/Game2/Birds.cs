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

    /// <param name="lift">Of the outer halves of its wings, in degrees.</param>
    private static Solid Bird(float span, float lift, Paint feathers, Paint tips)
    {
        var bird = Solid.SymHull(feathers, 0, new(0, .04f, .30f), new(.05f, 0, .12f), new(0, -.05f, .1f), new(0, .05f, .05f), new(.02f, 0, -.16f), new(.09f, .01f, -.30f), new(0, .02f, -.30f));
        bird.Add(Solid.Hull(tips, 0, new(0, .03f, .36f), new(.025f, .02f, .28f), new(-.025f, .02f, .28f), new(0, .05f, .28f)));
        var wing = Solid.Hull(feathers, 0, new(.02f, .03f, .14f), new(.02f, .03f, -.08f), new(.25f, .07f, .17f), new(.25f, .07f, -.05f), new(.02f, .01f, .02f), new(.25f, .055f, .06f));
        wing.Add(Solid.Hull(tips, 0, new(0, 0, .17f), new(0, 0, -.05f), new(.25f, 0, -.02f), new(.12f, .01f, .15f), new(0, -.015f, .06f)).RotZ(lift).Move(.25f, .07f, 0));
        return bird.Add(wing.Both()).Scale(span);
    }
}
