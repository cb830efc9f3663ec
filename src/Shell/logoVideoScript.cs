using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The first scene: the logo's film, then the logo itself for a while.</summary>
public sealed class logoVideoScript : Component
{
    public const string NextScene = "InitializePlatformSpecifics";

    public required LogoFilm video;
    public required Texture logo;

    /// <summary>Seconds that the picture stays.</summary>
    public float logoTime = 4;
    public bool startLogoTimer;

    protected override void Awake() => video.Ended += OnVideoEnd;

    protected override void Start() => video.Play();

    protected override void Step()
    {
        if (!startLogoTimer) return;
        Canvas.DrawTexture(logo, Vector2.Zero, new Vector2(Display.Width, Display.Height));
        logoTime -= Clock.DeltaTime;
        if (logoTime <= 0 && !Scenes.IsChanging) Scenes.Load(NextScene);
    }

    private void OnVideoEnd()
    {
        startLogoTimer = true;
        video.Stop();
    }
}
