using System.Numerics;
using Tarvik.Content.Game2.Lands;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Desert;

/// <summary>Sand that the wind takes off a crest or a roof: thin veils that stream away from the origin. Set up unturned.</summary>
public static class SandSmoke
{
    /// <summary>How far the veils fly.</summary>
    private const float Reach = 170;

    /// <summary>Half the Width of the crest that they leave.</summary>
    private const float Width = 150;

    private const float Strength = .24f;

    public static ModelData Build()
    {
        var wind = new Vector3(DesertLand.Wind.X, 0, DesertLand.Wind.Y);
        var along = new Vector3(wind.Z, 0, -wind.X);
        var random = new Random(6);
        var air = new Air();
        for (int i = 0; i < 9; i++)
        {
            float place = (i - 4) / 4f, far = Reach * (.55f + .45f * random.NextSingle());
            var from = along * Width * place - wind * Reach * .12f + Vector3.UnitY * 3;
            var to = from + wind * far + along * Width * .10f * (random.NextSingle() - .5f)
                + Vector3.UnitY * far * (.10f + .10f * random.NextSingle());
            air.Shaft(
                from, to, Reach * .05f, Reach * (.16f + .12f * random.NextSingle()), new Vector3(1, .72f, .46f),
                Strength * (.6f + .5f * random.NextSingle()), 2);
        }
        return ModelData.Of("SandSmoke", air.ToMesh().ToData(SurfaceKind.Glow));
    }
}
