using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2;

/// <summary>
/// Birds that circle over the places where the robot lands: its camera looks up at it there. Each flock turns as a whole about
/// y, the way its birds look, and each bird beats its wings and glides in a time of its own.
/// </summary>
public sealed class Birds : IContentModule
{
    /// <summary>From farther away nobody sees feathers or wings that move.</summary>
    private const float PlainFrom = 900;

    /// <summary>Of all birds together, in seconds; each begins somewhere in it.</summary>
    private const float Round = 6;

    private static readonly Vector3 Shoulder = new(.022f, .022f, .04f);

    private static readonly Breed Dove = new(
        20, 26, 130, 25, Back: Feathers(0xF4EEE6, .17f), Belly: Feathers(0xF0E8E0, .17f), Lining: Feathers(0xFFF6EA, .17f), Quills: Feathers(0xC8C6CE, .17f), Tips: Feathers(0xECB46A, .17f), Head: Feathers(0xF6F0EA, .17f),
        Beak: new(0xE06A48, .5f), Hook: .1f, Fingers: .2f, Beats: 15, Effort: .9f);

    private static readonly Breed Skua = new(
        13, 40, 120, 25, Back: Feathers(0x8C98A4), Belly: Feathers(0xE8ECEC), Lining: Feathers(0xD2DADE), Quills: Feathers(0x98A4AE), Tips: Feathers(0x2E363E), Head: Feathers(0xF2F2EE),
        Beak: new(0xE8B43A, .5f), Hook: .5f, Fingers: .1f, Beats: 9, Effort: .6f);

    private static readonly Breed Vulture = new(
        9, 44, 110, 36, Back: Feathers(0x34262A), Belly: Feathers(0x5A4238), Lining: Feathers(0x3C2C28), Quills: Feathers(0xA08A78), Tips: Feathers(0x2A2022), Head: Feathers(0xB83A2C),
        Beak: new(0xE8D8B0, .5f), Hook: 1, Fingers: 1, Beats: 6, Effort: .35f);

    /// <param name="From">How near the middle of the flock they fly, and <paramref name="To"/> how far from it.</param>
    /// <param name="Span">From wing tip to wing tip.</param>
    /// <param name="Lining">What covers the wing's bones, above and below.</param>
    /// <param name="Hook">How far the beak bends down.</param>
    /// <param name="Fingers">How far the outer feathers stand apart.</param>
    /// <param name="Beats">In one round.</param>
    /// <param name="Effort">The share of it in which they beat their wings; then they glide.</param>
    private sealed record Breed(
        int Count, float From, float To, float Span, Paint Back, Paint Belly, Paint Lining, Paint Quills, Paint Tips, Paint Head,
        Paint Beak, float Hook, float Fingers, int Beats, float Effort);

    public void Register(ContentCatalog catalog)
    {
        catalog.Model("LV1Doves", () => Flock("LV1Doves", Dove));
        catalog.Model("LV2Skuas", () => Flock("LV2Skuas", Skua));
        catalog.Model("LV3Vultures", () => Flock("LV3Vultures", Vulture));
    }

    /// <param name="through">Light of the sky that shines through them.</param>
    private static Paint Feathers(int hex, float through = .09f) => new(hex, .25f, 0, through);

    private static ModelData Flock(string name, Breed breed)
    {
        var random = new Random(breed.Count);
        Mesh body = Made(Body(breed)), right = Made(Wing(breed)), left = Made(Wing(breed).Mirrored());
        Occlusion.Bake(
            [body, right.Move(Shoulder * breed.Span), left.Move(Shoulder with { X = -Shoulder.X } * breed.Span)], breed.Span * .1f);
        Mesh Made(Solid part) => Mesh.From(part.Scale(breed.Span));
        var (rightData, leftData) = (right.ToData(), left.ToData());
        var (bodies, far, nodes, tracks) = (new List<Mesh>(), new List<Mesh>(), new List<NodeData>(), new List<TrackData>());
        for (int i = 0; i < breed.Count; i++)
        {
            float angle = 360f * (i + .6f * random.NextSingle()) / breed.Count,
                away = float.Lerp(breed.From, breed.To, random.NextSingle()), size = .8f + .4f * random.NextSingle();
            float begun = Round * random.NextSingle(), height = 70 * random.NextSingle() - 35;
            // Into the curve, which it flies about the flock's middle.
            var turn = Turn(Vector3.UnitY, angle + 90) * Turn(Vector3.UnitZ, -16);
            var place = Vector3.Transform(new Vector3(0, height, away), Turn(Vector3.UnitY, angle));
            var pose = Matrix4x4.CreateScale(size) * Matrix4x4.CreateFromQuaternion(turn) * Matrix4x4.CreateTranslation(place);
            bodies.Add(body.Apply(pose));
            foreach (int side in (ReadOnlySpan<int>)[1, -1])
            {
                var joint = Vector3.Transform(Shoulder with { X = side * Shoulder.X } * breed.Span, pose);
                Quaternion Lifted(float time) => turn * Turn(Vector3.UnitZ, side * Lift(breed, time + begun));
                float[] times = [.. Enumerable.Range(0, breed.Beats * 10 + 1).Select(k => k * Round / (breed.Beats * 10))];
                string wing = $"Wing {2 * i + (side > 0 ? 0 : 1)}";
                nodes.Add(new NodeData(wing, 0, joint, Lifted(0), new Vector3(size), side > 0 ? rightData : leftData, PlainFrom));
                tracks.Add(new TrackData(wing, times, Array.ConvertAll(times, Lifted)));
                far.Add(
                    Made(PlainWing(breed, side))
                    .Apply(Matrix4x4.CreateScale(size) * Matrix4x4.CreateFromQuaternion(Lifted(0)) * Matrix4x4.CreateTranslation(joint)));
            }
        }
        var root = new NodeData(
            name, -1, Vector3.Zero, Quaternion.Identity, Vector3.One, Mesh.Join(bodies).ToData(),
            Plain: Mesh.Join([.. bodies, .. far]).ToData(), PlainFrom: PlainFrom);
        return new ModelData([root, .. nodes], [new ClipData("fly", Round, WrapMode.Loop, [.. tracks])]);
    }

    private static Quaternion Turn(Vector3 axis, float degrees) => Quaternion.CreateFromAxisAngle(axis, degrees * MathF.PI / 180);

    /// <summary>Of the wings, in degrees: strong beats that fade into a glide.</summary>
    private static float Lift(Breed breed, float time)
    {
        float strength = Field.Step(-.25f, .25f, breed.Effort - .5f + .5f * MathF.Cos(MathF.Tau * time / Round));
        return 6 + strength * (4 + 34 * MathF.Sin(MathF.Tau * time * breed.Beats / Round));
    }

    /// <summary>With wings one unit wide, its beak ahead.</summary>
    private static Solid Body(Breed breed)
    {
        var body = Solid.Tube(
            breed.Back, at => .054f * MathF.Sin(MathF.PI * MathF.Pow(.1f + .86f * at, .8f)), 10,
            Solid.Curve(2, new Vector3(0, .034f, .22f), new(0, .018f, .13f), new(0, 0, .03f), new(0, .002f, -.08f), new(0, .014f, -.19f)));
        body.Repaint(-Vector3.UnitY, breed.Belly, .1f);
        body.Add(Solid.Ball(breed.Head, .034f, 10).Scale(.92f, .95f, 1.25f).Move(0, .042f, .225f));
        // The upper half of the beak closes over the lower one.
        body.Add(Solid.SymHull(breed.Beak, 0, new(0, .056f, .255f), new(.015f, .044f, .25f), new(.012f, .036f, .26f), new(.006f, .04f, .30f), new(0, .048f, .30f), new(0, .036f - .03f * breed.Hook, .322f)));
        body.Add(Solid.SymHull(breed.Beak.Dim(.6f), 0, new(.011f, .036f, .25f), new(0, .026f, .252f), new(0, .035f, .302f)));
        body.Add(Solid.Ball(new Paint(0x120E10, .9f), .0065f, 6).Move(.029f, .049f, .24f).Both());
        for (int i = -3; i <= 3; i++)
        {
            var feather = Feather(breed.Quills.Dim(i % 2 == 0 ? 1 : .88f), breed.Tips, .17f - .006f * i * i * (1 - breed.Fingers), .04f)
                .RotZ(5);
            body.Add(feather.RotY(180 + 9 * i).Move(0, .012f - .001f * Math.Abs(i), -.14f));
        }
        // Feet drawn up under the tail.
        return body.Add(Solid.Tube(breed.Beak, .006f, 4, new(.018f, -.036f, -.05f), new(.02f, -.034f, -.12f), new(.022f, -.022f, -.15f)).Both());
    }

    /// <summary>
    /// The right one, from its shoulder: an arm and a hand that carry long feathers, and rows of short ones over their roots.
    /// </summary>
    private static Solid Wing(Breed breed)
    {
        var wing = new Solid();
        for (int i = 0; i < 9; i++)
        {
            // Of the arm: they lie close and end in one line.
            float along = i / 8f;
            wing.Add(Feather(breed.Quills.Dim(i % 2 == 0 ? 1 : .88f), breed.Quills.Dim(.7f), .165f + .01f * along, .036f).RotZ(7).RotY(184 - 16 * along).Move(.005f + .175f * along, 0, .03f * along));
        }
        for (int i = 0; i < 9; i++)
        {
            // Of the hand: the outer the longer, but for the last two.
            float along = i / 8f, length = .17f + .05f * MathF.Sin(MathF.PI * (.1f + .75f * along));
            wing.Add(Feather(breed.Quills.Dim(i % 2 == 0 ? 1 : .88f), breed.Tips.Dim(i % 2 == 0 ? 1 : .88f), length, .036f - .008f * breed.Fingers).RotZ(7).RotX(-7 * along * breed.Fingers)
                .RotY(164 - (66 + 14 * breed.Fingers) * along).Move(.185f + .095f * along, 0, .035f + .025f * along));
        }
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            for (int row = 0; row < 2; row++)
            {
                for (int i = 0; i < 10; i++)
                {
                    float along = i / 9f;
                    var paint = (side > 0 ? Vector3.Lerp(breed.Back.Color, breed.Lining.Color, .3f) : breed.Lining.Color)
                        * (row == 0 ? .86f : 1) * (i % 2 == 0 ? 1 : .93f);
                    wing.Add(Feather(breed.Lining with { Color = paint }, breed.Lining with { Color = paint * .85f }, .085f - .03f * row, .036f).RotZ(6).RotX(side * 3)
                        .RotY(182 - 70 * along * along).Move(.005f + .27f * along, side * (.006f + .003f * row), .022f + .045f * MathF.Sin(2.1f * along) + .012f * row));
                }
            }
        }
        var bones = breed.Lining with { Color = Vector3.Lerp(breed.Back.Color, breed.Lining.Color, .5f) };
        wing.Add(Solid.Tube(bones, at => .017f - .011f * at, 6, new(-.01f, 0, .03f), new(.08f, .003f, .066f), new(.185f, .003f, .088f), new(.30f, 0, .062f)));
        // It is arched, and its hand hangs a little.
        return wing.Warp(p => p with { Y = p.Y + .30f * p.X - .75f * p.X * p.X });
    }

    private static Solid PlainWing(Breed breed, int side)
    {
        var wing = Solid.Hull(breed.Quills, 0, new(0, .01f, .05f), new(0, -.004f, -.15f), new(.19f, .03f, .09f), new(.2f, .025f, -.12f), new(.1f, .04f, .05f))
            .Add(Solid.Hull(breed.Tips, 0, new(.19f, .03f, .09f), new(.2f, .025f, -.12f), new(.46f, -.02f, .04f), new(.42f, -.02f, -.04f), new(.3f, .03f, .05f)));
        return side > 0 ? wing : wing.Mirrored();
    }

    /// <summary>
    /// Ahead, widest before its round end, which has a colour of its own. It is a leaf with two sides: anything thicker would be all edge.
    /// </summary>
    private static Solid Feather(Paint paint, Paint tip, float length, float width)
    {
        var feather = new Solid();
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            Vector3[] At(params (float X, float Z)[] outline) =>
                Array.ConvertAll(outline, p => new Vector3(side * p.X * width, side * .001f, p.Z * length));
            var group = new SmoothGroup();
            feather.Faces.Add(new Face(At((-.3f, 0), (-.5f, .74f), (.5f, .74f), (.3f, 0)), paint, group));
            feather.Faces.Add(new Face(At((-.5f, .74f), (-.36f, .93f), (0, 1), (.36f, .93f), (.5f, .74f)), tip, group));
        }
        return feather;
    }
}
