/*
 * Runs a film of 6.3 seconds off a single clock, time, from which each step works out the whole
 * picture anew. Awake builds the sprite renderer and the voices and must come before the first
 * step. Play sets the clock to zero, and while the film runs, Step advances it, starts the sounds
 * that are due, poses the robot and inserts pieces and lights. Share turns the clock into the
 * progress of one motion, so motions overlap freely and keep no state of their own. Ended is
 * raised in each step from End on until Stop is called, so a listener has to call Stop.
 */
using System.Numerics;
using Tarvik.Content.Pictures.Shell;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The film before the logo: the first robot rushes past, and in its wake the emblem and the name put themselves
/// together. Its last picture is the logo itself.
/// </summary>
public sealed class LogoFilm : Component
{
    /// <summary>
    /// These four index the rendering parameters that Awake passes to Initialize, so both must keep
    /// the same order.
    /// </summary>
    private const int BackdropList = 0;
    private const int PieceList = 1;
    private const int LightList = 2;
    private const int FlashList = 3;

    // Seconds.
    private const float RobotFrom = 0.2f;
    private const float RobotPasses = 1.95f;
    private const float BackdropFrom = 1.7f;
    private const float BackdropLasts = 1.6f;
    /// <summary>
    /// The wings start at 2.2 and take 0.55, so they arrive at 2.75. Bang, shake and flash hang on
    /// this moment; change it together with the wings' entries in Arrivals.
    /// </summary>
    private const float WingsLock = 2.75f;
    private const float CoreLights = 3.2f;
    private const float GlintFrom = 4.5f;
    private const float GlintLasts = 1.1f;
    /// <summary>
    /// Later than every motion: the last letter is there at 4.19, the core has settled at 4.35 and
    /// the glint is gone at 5.6. The picture is therefore at rest when the film ends.
    /// </summary>
    private const float End = 6.3f;

    /// <summary>How far from the camera the robot begins, and where it leaves the picture.</summary>
    private const float FarAway = 170;
    private const float Close = 13;

    /// <summary>How each piece comes to its place. A piece is there once its time is over.</summary>
    private static readonly Arrival[] Arrivals =
    [
        new(LogoPiece.Ring, 2.85f, .6f, default, 2.1f, 140),
        new(LogoPiece.LeftWing, 2.2f, .55f, new(-760, -230), 1.5f, -34),
        new(LogoPiece.RightWing, 2.2f, .55f, new(760, -230), 1.5f, 34),
        new(LogoPiece.Blade, 2.62f, .45f, new(0, -760), 1.3f, 0),
        new("T", 3.35f, .34f, new(-150, 60), 2.6f, 0),
        new("A", 3.45f, .34f, new(-90, 60), 2.6f, 0),
        new("R", 3.55f, .34f, new(-30, 60), 2.6f, 0),
        new("V", 3.65f, .34f, new(30, 60), 2.6f, 0),
        new("I", 3.75f, .34f, new(90, 60), 2.6f, 0),
        new("K", 3.85f, .34f, new(150, 60), 2.6f, 0),
    ];

    /// <summary>
    /// Shares its index with voices: entry i is played by voice i.
    /// </summary>
    private static readonly (float At, string Sound, float Volume)[] Sounds =
    [
        (1.15f, "SAMPLE_thrust1", 1),
        (WingsLock, "SAMPLE_bang", 1),
        (CoreLights, "SAMPLE_power", 1),
        (3.7f, "SAMPLE_glissand", .8f),
    ];

    public required SceneObject Robot;

    /// <summary>Dust that the robot flies through.</summary>
    public required ParticleSystem Dust;

    private readonly AudioSource[] voices = new AudioSource[Sounds.Length];
    private SpriteRendererFrontEnd sprites = null!;
    private Camera camera = null!;
    private int backdrop;
    private float time;
    private bool isPlaying;

    /// <summary>Raised when the film is over; its last picture is still shown in that step.</summary>
    public event Action? Ended;

    /// <param name="From">Where it starts, seen from its place.</param>
    private readonly record struct Arrival(int Sprite, float At, float Lasts, Vector2 From, float Scale, float Turn)
    {
        /// <summary>
        /// Looks the piece up by name. An unknown name gives -1, which would fail as an index in
        /// DrawPieces.
        /// </summary>
        public Arrival(string piece, float at, float lasts, Vector2 from, float scale, float turn) : this(LogoSprites.NumberOf(piece), at, lasts, from, scale, turn)
        {
        }
    }

    public void Play()
    {
        time = 0;
        isPlaying = true;
    }

    public void Stop()
    {
        isPlaying = false;
        Robot.SetActive(false);
        Dust.Enabled = false;
    }

    protected override void Awake()
    {
        Robot.SetActive(false);
        // Both cameras must be in the World by now, or these lookups fail on null.
        camera = World.Find(SceneCameras.World3D)!.GetComponent<Camera>()!;
        sprites = World.Find(SceneCameras.Flat)!.AddComponent<SpriteRendererFrontEnd>();
        sprites.Initialize(
            SpriteRenderer.CameraType.CameraType2D,
            32,
            [
                new(SpriteRenderer.Blending.Alpha, 4000, true),
                new(SpriteRenderer.Blending.Alpha, 4001, true),
                new(SpriteRenderer.Blending.Additive, 4002, true),
                new(SpriteRenderer.Blending.NoTextureAdditive, 4003, true),
            ],
            2);
        // Table keeps the order of LogoPiece.All, so an index from NumberOf serves both as sprite
        // number and as index of the piece.
        sprites.AddInfo(LogoSprites.Table, [Assets.Texture("logo-parts")]);
        backdrop = sprites.AddInfo(
            new SCRTextureFile(SCRTextureFile.SCRTextureFormat.RGBA24, 1280, 800, Vector2.Zero, Vector2.One),
            [Assets.Texture("logo-backdrop")]);
        sprites.AddInfo();
        for (int i = 0; i < Sounds.Length; i++)
        {
            voices[i] = Object.AddComponent<AudioSource>();
            voices[i].Clip = Assets.Sound(Sounds[i].Sound);
            voices[i].Volume = Sounds[i].Volume;
        }
    }

    protected override void OnDestroy()
    {
        // The renderer sits on the flat camera's object, and robot and dust are objects of their
        // own, so they are removed here by hand.
        sprites.DestroyAtOnce();
        Robot.DestroyAtOnce();
        Dust.Object.DestroyAtOnce();
    }

    protected override void Step()
    {
        if (!isPlaying) return;
        float before = time;
        time += Clock.DeltaTime;
        for (int i = 0; i < Sounds.Length; i++)
        {
            // True in the one step that crosses the moment: from 2.74 to 2.76 starts the bang at
            // 2.75. A long step that crosses several moments starts all their sounds, and none is
            // skipped.
            if (before < Sounds[i].At && time >= Sounds[i].At) voices[i].Play();
        }
        FlyRobot();
        DrawPieces();
        DrawLight();
        // Comes after the drawing, so that a listener that calls Stop still leaves this step with
        // a full picture.
        if (time >= End) Ended?.Invoke();
    }

    private void FlyRobot()
    {
        float way = Share(RobotFrom, RobotPasses - RobotFrom);
        // Share stays at 0 before the flight and at 1 after it, so the strict bounds hide the
        // robot at both ends.
        Robot.SetActive(way is > 0 and < 1);
        Dust.Emitting = time < RobotPasses;
        // It grows evenly, and swings out to the right at last: the place is told in halves of the picture.
        float depth = FarAway * MathF.Pow(Close / FarAway, way);
        // Depth shrinks by equal factors in equal times: 170 at first, about 47 halfway, 13 at the
        // end. The high powers hardly count until late: right is -0.3 at first, about -0.02
        // halfway and 1.95 at the end, well past the edge at 1.
        float right = -0.3f + 0.5f * way + 1.75f * MathF.Pow(way, 6);
        float up = -0.16f + 0.1f * way + 0.3f * MathF.Pow(way, 5);
        // Half the picture's height at this depth; times the aspect it is half the width. With a
        // field of view of 50 degrees it is about 79 at depth 170 and 6 at 13.
        float half = MathF.Tan(camera.FieldOfView / 2 * Maths.DegreesToRadians) * depth;
        Robot.SetPose(
            new Vector3(right * half * camera.Aspect, up * half, depth),
            Maths.Euler(-20 + 16 * way, 200 - 44 * way, -46 * MathF.Sin(way * 2 * MathF.PI)));
    }

    private void DrawPieces()
    {
        sprites.SetRenderingParametersIndex(BackdropList);
        float light = Share(BackdropFrom, BackdropLasts);
        if (light > 0) sprites.InsertSCR(new Vector3(0, 0, 1), new Color(1, 1, 1, Smooth(light)), backdrop);

        sprites.SetRenderingParametersIndex(PieceList);
        // A hard stop shakes everything that is there already.
        float shake = MathF.Max(0, 1 - MathF.Abs(time - WingsLock - .15f) / .15f) * MathF.Sin(time * 90) * 5;
        // The shake lasts from 2.75 to 3.05, is strongest around 2.9 and stays within 5 units.
        // Outside that span MathF.Max makes it 0.
        foreach (var arrival in Arrivals)
        {
            float way = Share(arrival.At, arrival.Lasts);
            if (way <= 0) continue;
            // Falls from 1 to 0, quickly at first and gently at the end. Halfway it is 0.125: the
            // left wing is then (-95, -28.75) from its place, at scale 1.06 and turned by -4.25.
            // At 0 the piece has exactly its own place, size and angle.
            float left = (1 - way) * (1 - way) * (1 - way);
            ref readonly var piece = ref LogoPiece.All[arrival.Sprite];
            var place = new Vector3(piece.CenterX + arrival.From.X * left, piece.CenterY + arrival.From.Y * left + shake, 0);
            var scale = new Vector3(1 + (arrival.Scale - 1) * left);
            // Opacity is full after 40 percent of the way, long before the piece arrives.
            sprites.Insert2DSprite(place, scale, new Color(1, 1, 1, MathF.Min(1, way * 2.5f)), arrival.Turn * left, arrival.Sprite);
        }
    }

    private void DrawLight()
    {
        sprites.SetRenderingParametersIndex(LightList);
        ref readonly var shine = ref LogoPiece.All[LogoSprites.Shine];
        var core = new Vector3(shine.CenterX, shine.CenterY, 0);

        // The robot's jets fill the picture as it passes, and the emblem rises from their light.
        float pass = Share(RobotPasses - .5f, 1.2f);
        if (pass is > 0 and < 1)
        {
            // Rises from 0 to 1 and back between 1.45 and 2.65, with its peak at 2.05, just after
            // the robot is gone. Squaring it below makes the round light swell more softly than
            // the streak.
            float strength = MathF.Sin(pass * MathF.PI);
            sprites.Insert2DSprite(
                core, new Vector3(3 + 7 * pass), new Color(.35f, .75f, 1, .55f * strength * strength), LogoSprites.Shine);
            sprites.Insert2DSprite(core, new Vector3(2 + 9 * pass, 1.2f, 1), new Color(.6f, .9f, 1, .6f * strength), LogoSprites.Streak);
        }

        // The core lights up brighter than it stays.
        float lit = Share(CoreLights, .25f);
        float settled = Smooth(Share(CoreLights + .25f, .9f));
        if (lit > 0)
        {
            var color = FromHex(LogoPiece.ShineColor);
            // Climbs to 1 by 3.45, then falls to 0 by 4.35. At its peak the shine has 2.6 times
            // its size and twice its opacity, capped at 1; afterwards it keeps its plain size and
            // colour, and the streak has faded out.
            float burst = lit * (1 - settled);
            sprites.Insert2DSprite(
                core, new Vector3(1 + 1.6f * burst), color with { A = Math.Min(1, color.A * lit * (1 + burst)) }, LogoSprites.Shine);
            sprites.Insert2DSprite(
                core, new Vector3(1 + 4 * lit, 1 - .6f * settled, 1), new Color(.7f, .93f, 1, burst), LogoSprites.Streak);
        }

        // A glint runs along the name.
        float glint = Share(GlintFrom, GlintLasts);
        if (glint is > 0 and < 1)
        {
            float strength = MathF.Sin(glint * MathF.PI);
            // Smooth lets the glint start and stop gently: x runs from 300 to 980 and passes the
            // middle, 640, at 5.05.
            var place = new Vector3(300 + 680 * Smooth(glint), 606, 0);
            sprites.Insert2DSprite(place, new Vector3(.5f), new Color(.8f, .95f, 1, .8f * strength), LogoSprites.Shine);
            sprites.Insert2DSprite(place, new Vector3(1.1f, .5f, 1), new Color(1, 1, 1, strength), LogoSprites.Streak);
        }

        sprites.SetRenderingParametersIndex(FlashList);
        // Follows the wings' stop: 0 at 2.75, full at 2.95, 0 again at 3.15. Even then the box
        // over the whole picture has an opacity of just 0.09.
        float flash = MathF.Max(0, 1 - MathF.Abs(time - WingsLock - .2f) / .2f);
        if (flash > 0) sprites.Insert2DBox(0, 0, 0, 1280, 800, new Color(.5f, .8f, 1, .09f * flash));
    }

    /// <summary>How much of a span of time is over, 0 to 1.</summary>
    private float Share(float from, float lasts) => Math.Clamp((time - from) / lasts, 0, 1);

    /// <summary>
    /// Eases in and out, with no slope at 0 and 1; 0.25 gives about 0.16. It expects t from 0 to 1,
    /// as Share returns it.
    /// </summary>
    private static float Smooth(float t) => t * t * (3 - 2 * t);

    /// <summary>
    /// The top byte is the opacity, the lower three are the colour: 0x80FFFFFF is white at 128/255,
    /// about half.
    /// </summary>
    private static Color FromHex(uint argb) => Color.FromHex((int)(argb & 0xFFFFFF), (argb >> 24) / 255f);
}
