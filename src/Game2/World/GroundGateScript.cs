using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The two fences of light that bound a ground section: the robot and its enemies stay between them. When the section moves
/// on, the far one sinks into the ground and rises again where the new end is.
/// </summary>
public sealed class GroundGateScript : Component
{
    private const int CAMERA_3D_LAYER_MASK = GameController.LAYER.SPRITE3D;
    private const int Still = 0;
    private const int Rising = 1;
    private const int Sinking = 2;

    /// <summary>Height of a fence, and its way down.</summary>
    private const float Height = 15;
    private const float Depth = 50;

    /// <summary>Fences are never wider than the widest box on any course.</summary>
    private const int MostColumns = 64;

    /// <summary>Posts stand so far apart, also beside the way.</summary>
    private const float PostsApart = 50;

    /// <summary>
    /// Shares of the way's half width: where posts begin to rise beside it, where they stand high, and where they are: a runner is held a
    /// little beyond the edge.
    /// </summary>
    private const float SideRises = 0.7f;
    private const float SideStands = 0.82f;
    private const float SideAt = 1.12f;

    /// <summary>To each side of the robot along the way.</summary>
    private const int SidePosts = 4;

    /// <summary>The far fence, then the first one.</summary>
    private readonly DynamicMesh[] mesh = new DynamicMesh[2];
    private readonly Vector3[] PosGate = new Vector3[2];
    private readonly float[] SizeGuate = new float[2];
    private int Etat;
    private float YOffset;

    /// <summary>What the fences were last built for, in thousandths of the path; -1 for none.</summary>
    private int OldGateProgression = -1;
    private MovementPathData pathData, pathStartGround;
    private Vector2 OffsetUV;
    private bool CanCheckStart;

    /// <summary>Where the posts of each fence stand.</summary>
    private readonly Vector3[][] posts = [new Vector3[MostColumns + 1], new Vector3[MostColumns + 1]];
    private readonly int[] postCount = new int[2];

    public Material mat = null!;

    /// <summary>Lies behind the light.</summary>
    public required Material Shade { get; init; }

    /// <summary>Carries the light, and is higher.</summary>
    public required Mesh Post { get; init; }

    public required Material PostLook { get; init; }

    protected override void Awake()
    {
        var indices = new int[MostColumns * 6];
        for (int j = 0; j < MostColumns; j++)
        {
            int c = 2 * j;
            (indices[6 * j], indices[6 * j + 1], indices[6 * j + 2], indices[6 * j + 3], indices[6 * j + 4], indices[6 * j + 5]) = (c, c + 2, c + 1, c + 2, c + 3, c + 1);
        }
        for (int i = 0; i < mesh.Length; i++) mesh[i] = new DynamicMesh(2 * MostColumns + 2, indices) { IndexCount = 0 };
    }

    /// <summary>Holds a position in front of the far fence.</summary>
    /// <param name="smooth">It is drawn back, not put.</param>
    public bool ClampGate(ref Vector3 pos, float distance, bool smooth)
    {
        if (OldGateProgression < 0) return false;
        var off = pos - PosGate[0];
        if (off.Length() > SizeGuate[0]) return false;
        var local = Vector3.Transform(off, pathData.pathPlane.worldToLocalRotation);
        if (local.Z < -distance) return false;
        Draw(ref pos, PosGate[0] + Vector3.Transform(local with { Z = -distance }, pathData.pathPlane.localToWorldRotation), smooth);
        return true;
    }

    /// <summary>Keeps a position from going back past the first fence.</summary>
    public bool ClampGateStart(ref Vector3 pos, float distance, bool smooth)
    {
        if (!CanCheckStart) return false;
        var local = Vector3.Transform(pos - PosGate[1], pathStartGround.pathPlane.worldToLocalRotation);
        if (local.Z >= distance || local.Length() > SizeGuate[1]) return false;
        Draw(ref pos, PosGate[1] + Vector3.Transform(local with { Z = distance }, pathStartGround.pathPlane.localToWorldRotation), smooth);
        return true;
    }

    protected override void Step()
    {
        if (OldGateProgression != GameController.GroundZoneCheckPoint) Etat = Sinking;
        switch (Etat)
        {
            case Sinking:
                Sink();
                break;
            case Rising:
                YOffset = MathF.Min(YOffset + Depth * GameController.DeltaTimeFloat, 0);
                if (YOffset == 0) Etat = Still;
                break;
            default:
                YOffset = 0;
                break;
        }
        if (!GameController.MustBeOnGround)
        {
            CanCheckStart = false;
            return;
        }
        if (OldGateProgression >= 0) DrawFence(0, YOffset);
        DrawFence(1, 0);
        if (GameController.TheHeroScript is { IsOnFoot: true } robot) DrawSide(robot);
        mat.MainTextureOffset = OffsetUV;
        OffsetUV.X += 5 * GameController.DeltaTimeFloat;
        if (OffsetUV.X > 1) OffsetUV.X--;
    }

    private void DrawFence(int ind, float lifted)
    {
        var place = PosGate[ind] + new Vector3(0, lifted, 0);
        Graphics.DrawMesh(mesh[ind], Matrix4x4.CreateTranslation(place), Shade, CAMERA_3D_LAYER_MASK);
        Graphics.DrawMesh(mesh[ind], Matrix4x4.CreateTranslation(place), mat, CAMERA_3D_LAYER_MASK);
        for (int i = 0; i < postCount[ind]; i++)
            Graphics.DrawMesh(Post, Matrix4x4.CreateTranslation(place + posts[ind][i]), PostLook, GameController.LAYER.LEVEL_OBJNoLight);
    }

    /// <summary>
    /// The robot can't get off the way to the side, and most ways end on open ground: posts rise where it would run against nothing.
    /// </summary>
    private void DrawSide(HeroScript robot)
    {
        float aside = robot.pathRelativeXY.Z;
        float risen = Math.Clamp((MathF.Abs(aside) - SideRises) / (SideStands - SideRises), 0, 1);
        if (risen == 0) return;
        float first = (MathF.Floor(robot.pathData.pathPlane.distanceOnPath / PostsApart) - SidePosts + 1) * PostsApart;
        var at = robot.pathData;
        for (int i = 0; i < 2 * SidePosts; i++)
        {
            GameController.pathManager!.CalculatePathPlaneAtDistance(
                ref at, MathF.Max(0, first + i * PostsApart), robot.pathData.indexToLeftPathPlane);
            ref readonly var plane = ref at.pathPlane;
            var foot = plane.planeCenter
                + Vector3.Transform(new Vector3(MathF.Sign(aside) * SideAt * plane.radiusX, 0, 0), plane.localToWorldRotation);
            foot.Y = GameController.TheTerrainScript!.GetBaseY(foot) - (1 - risen) * Depth;
            // Roofs end there, with a railing of their own.
            if (foot.Y < robot.Object.Position.Y - Depth - Height) continue;
            Graphics.DrawMesh(Post, Matrix4x4.CreateTranslation(foot), PostLook, GameController.LAYER.LEVEL_OBJNoLight);
        }
    }

    private static void Draw(ref Vector3 pos, Vector3 to, bool smooth) =>
        pos = smooth ? Maths.Ease(pos, to, 4 * GameController.DeltaTimeFloat) : to;

    private void Sink()
    {
        YOffset -= Depth * GameController.DeltaTimeFloat;
        if (YOffset >= -Depth) return;
        OldGateProgression = GameController.GroundZoneCheckPoint;
        Etat = OldGateProgression < 0 ? Still : Rising;
        if (OldGateProgression < 0) return;
        build_gate();
        CanCheckStart = true;
    }

    private void build_gate()
    {
        var paths = GameController.pathManager!;
        paths.CalculatePathPlaneAtPathPercentage(ref pathData, GameController.GroundZoneCheckPoint / 1000f, 0);
        paths.CalculatePathPlaneAtPathPercentage(ref pathStartGround, GameController.GroundZoneStart / 1000f, 0);
        build_mesh(ref pathData, 0);
        build_mesh(ref pathStartGround, 1);
    }

    /// <summary>A strip across the way that follows the ground.</summary>
    private void build_mesh(ref MovementPathData path, int ind)
    {
        ref readonly var plane = ref path.pathPlane;
        PosGate[ind] = plane.planeCenter;
        SizeGuate[ind] = 3 * plane.radiusX;
        float width = 2 * plane.radiusX;
        int pieces = (int)(width / PostsApart), columns = Math.Clamp(pieces, 10, MostColumns);
        float step = pieces >= 10 ? PostsApart : width / 10;
        var fence = mesh[ind];
        for (int k = 0; k <= columns; k++)
        {
            var foot = plane.planeCenter + Vector3.Transform(new Vector3(step * (k - columns / 2f), 0, 0), plane.localToWorldRotation);
            foot.Y = GameController.TheTerrainScript!.GetBaseY(foot);
            foot -= plane.planeCenter;
            posts[ind][k] = foot;
            fence.Positions[2 * k] = foot + new Vector3(0, Height, 0);
            fence.Positions[2 * k + 1] = foot;
            fence.Uvs[2 * k] = new Vector2(k, 1);
            fence.Uvs[2 * k + 1] = new Vector2(k, 0);
            // The ends fade away.
            fence.Colors[2 * k] = fence.Colors[2 * k + 1] = k == 0 || k == columns
                ? new Color32(0, 0, 0, 255)
                : new Color32(0, 255, 184, 255);
        }
        postCount[ind] = columns + 1;
        fence.IndexCount = 6 * columns;
        fence.Bounds = new Bounds(Vector3.Zero, new Vector3(width, 2000, width));
        fence.Changed();
    }
}
