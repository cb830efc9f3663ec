using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The ground of a main level: it draws the tiles around the camera, and answers how high it lies anywhere. The stages in
/// space have none.
/// </summary>
public sealed partial class TerrainScript : Component
{
    private const int PatternSide = 9;

    /// <summary>Kinds of tiles by column and row; the pattern repeats.</summary>
    private readonly int[,] MiniMap = new int[PatternSide, PatternSide];

    private TileLand land = null!;

    /// <summary>For a kind of tile and a place in it: how high what is built on the ground stands there.</summary>
    private Func<int, Vector2, float>? tops;

    /// <summary>Of the land's content, "LV2" for example.</summary>
    public string Land = "";

    /// <summary>Makes the routine that knows it, for lands whose ground carries columns.</summary>
    public Func<Func<int, Vector2, float>>? Standing;

    /// <summary>Changes to the pattern: column, row and kind; a negative number ends them.</summary>
    public int[] PatchMap = [-1];

    /// <summary>The tile on which the boss is fought has a kind of its own.</summary>
    public int BossBlocX, BossBlocZ = 2;

    /// <summary>Tiles a side of the square that is drawn.</summary>
    public int TotalBloc = 11;

    /// <summary>Up to there each of its meshes but the coarsest is drawn.</summary>
    public float Zlod1 = 5000, Zlod2 = 6000, Zlod3 = 7000;

    /// <summary>It is drawn and answers real heights.</summary>
    public bool Visible = true;

    /// <summary>Where one looks out of caves and tunnels: the land is hidden inside, but it lies before their mouths.</summary>
    private readonly List<Mouth> mouths = [];

    /// <summary>Depths between which it is drawn.</summary>
    public float MinimumZ, MaximumZ = 16000;

    /// <summary>The ground's materials by kind of tile.</summary>
    public IReadOnlyList<Material> material => land.Materials;

    /// <summary>The robot stands on it: what grows there is worth drawing.</summary>
    public bool GroundMode { get; private set; }

    protected override void Awake()
    {
        for (int i = 0; i < PatternSide; i++)
        {
            for (int j = 0; j < PatternSide; j++) MiniMap[i, j] = (i % 3 + 2 - j % 3) % 3;
        }
        for (int k = 0; k + 2 < PatchMap.Length && PatchMap[k] >= 0 && PatchMap[k + 1] >= 0; k += 3)
            MiniMap[PatchMap[k] % PatternSide, PatchMap[k + 1] % PatternSide] = PatchMap[k + 2] % 3;
        land = new TileLand(Land) { KindAt = KindAt, Window = TotalBloc, Reaches = [Zlod1, Zlod2, Zlod3] };
        tops = Standing?.Invoke();
        GrowHerbs();
    }

    protected override void Step()
    {
        if (!IsSeen()) return;
        land.Farthest = MaximumZ;
        land.Draw(GameController.TheCamera);
        if (!Visible) return;
        if (HasHERB && (GroundMode || IsBossOfLevel30)) DrawHerbs();
    }

    /// <param name="s">How fine the ground's details are.</param>
    /// <param name="ground">The robot stands on it.</param>
    public void SetDetailScale(float s, bool ground)
    {
        for (int i = 0; i < land.Materials.Count; i++) land.Materials[i].Set("_DetailTex", new Vector4(s, s, 0, 0));
        GroundMode = ground;
    }

    /// <param name="from">From where on one looks out, in thousandths of the path.</param>
    /// <param name="to">Until where the land is hidden.</param>
    /// <param name="place">The mouth.</param>
    /// <param name="ahead">Which way is out.</param>
    public void AddMouth(int from, int to, in Vector3 place, in Vector3 ahead)
    {
        var way = Vector2.Normalize(new Vector2(ahead.X, ahead.Z));
        mouths.Add(new Mouth(from, to, new Vector4(way, Vector2.Dot(way, new Vector2(place.X, place.Z)), 1)));
    }

    /// <summary>Also tells the ground's materials where the land begins.</summary>
    private bool IsSeen()
    {
        var beyond = default(Vector4);
        if (!Visible)
        {
            int here = GameController.Heros_Progression;
            foreach (var mouth in mouths)
            {
                if (here >= mouth.From && here <= mouth.To) beyond = mouth.Line;
            }
            if (beyond == default) return false;
        }
        for (int i = 0; i < land.Materials.Count; i++) land.Materials[i].Set("_Beyond", beyond);
        return true;
    }

    private readonly record struct Mouth(int From, int To, Vector4 Line);

    private static bool IsBossOfLevel30 => GameController.J_Level == 30 && GameController.TheHeroScript is { ModeBoss: true };

    /// <summary>The one answer for drawing and for heights, so that nobody walks above or below what is seen.</summary>
    private int KindAt(int x, int z) => x == BossBlocX && z == BossBlocZ ? 3 : MiniMap[Wrapped(x), Wrapped(z)];

    private static int Wrapped(int tile) => (tile % PatternSide + PatternSide) % PatternSide;
}
