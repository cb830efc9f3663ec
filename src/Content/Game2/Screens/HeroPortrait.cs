/*
 * Renders the robot in armour 3, with pack and rifle, into the sprite it is handed. The joined
 * model is built on first use and kept; Paint poses it, frames it, renders it at the board's fine
 * resolution and lays the picture over the whole board. The fade comes last, since it can only
 * thin out what is already drawn.
 */
using System.Numerics;
using SkiaSharp;
using Tarvik.Content.Game2.Robots;
using Tarvik.Content.Kit;
using Tarvik.Content.Pictures;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Screens;

/// <summary>The hero on pages that only have room for a sprite: armed, wing-cases lying on its back.</summary>
internal static class HeroPortrait
{
    private static readonly Look Light = StudioLooks.Portrait with
    {
        Sun = Vector3.Normalize(new(-.75f, .55f, .55f)),
        SunColor = new(2.5f, 2.0f, 1.55f),
        AmbientUp = new(.16f, .20f, .42f),
        AmbientDown = new(.08f, .14f, .16f),
        Rim = new(.30f, 1.1f, .75f),
        Bloom = .25f,
    };

    private static readonly Lazy<ModelData> Armed = new(
        () => Join(HeroModels.Robot(3, 48), ("Chest", HeroModels.Pack(3, 48)), ("Rifle", HeroModels.Rifle(3, 48))));

    public static void Paint(Board board)
    {
        var pose = HeroRobot.Posed(HeroClips.Stand);
        float[] opened = [126, 92, 60, 30];
        for (int i = 0; i < 4; i++)
        {
            // Comes to 7.32, 4.74, 2.28 and -.06 for cases 0 to 3, all of which armour 3 has. The
            // left cases mirror the right, so their last two values change sign.
            float turn = (opened[i] - 4 - i * 9) * .06f;
            pose[$"RCase{i}"] = new(6, -14, turn);
            pose[$"LCase{i}"] = new(6, 14, -turn);
        }
        var figure = new StudioFigure(Armed.Value, Matrix4x4.Identity, pose);
        int width = (int)(board.Width * board.Fine), height = (int)(board.Height * board.Fine);
        // The points stand over the left half of the sprite, and the screen ends a fifth before its right edge.
        var camera = StudioCamera.Around([figure], 62, -3, width / (float)height, margin: 1.12f);
        // Eye and target move by the same vector, so the view keeps its direction and the figure
        // only slides sideways in the frame.
        var aside = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, camera.Target - camera.Eye)) * -5.8f;
        camera = camera with { Eye = camera.Eye + aside, Target = camera.Target + aside };
        var texture = Studio.Render([figure], camera, Light, width, height, 2);
        using var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        texture.Rgba.CopyTo(picture.GetPixelSpan());
        Portraits.Place(board, picture, 0, 0, board.Width, board.Height, 0);
        // The sprite ends above the foot of the screen.
        using var fade = new SKPaint
        {
            BlendMode = SKBlendMode.DstIn,
            Shader = SKShader.CreateLinearGradient(new SKPoint(0, board.Height * .80f), new SKPoint(0, board.Height * .97f), [SKColors.Black, SKColors.Transparent], SKShaderTileMode.Clamp),
        };
        board.Canvas.DrawRect(0, 0, board.Width, board.Height, fade);
    }

    /// <summary>Hangs models on nodes of another.</summary>
    private static ModelData Join(ModelData body, params (string Mount, ModelData Thing)[] things)
    {
        // Parents are indices and the body's are not renumbered, so the nameless nodes dropped
        // here must lie behind those that are kept.
        var nodes = new List<NodeData>(body.Nodes.Where(n => n.Name.Length > 0));
        foreach (var (mount, thing) in things)
        {
            // A thing's roots hang on the mount, its other parents shift by the nodes already
            // listed: after 40 nodes, parent 2 becomes 42. A mount that isn't found gives -1,
            // which leaves the thing a root.
            int first = nodes.Count, parent = nodes.FindIndex(n => n.Name == mount);
            foreach (var node in thing.Nodes)
                nodes.Add(node with { Name = $"{mount}/{node.Name}", Parent = node.Parent < 0 ? parent : node.Parent + first });
        }
        return body with { Nodes = [.. nodes] };
    }
}
