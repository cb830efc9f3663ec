using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>
/// Mountains all round the canyon, beyond the fog. The game keeps the model's origin 2000 under the horizon.
/// </summary>
internal static class Peaks
{
    private const float Horizon = 2000;
    private const float Near = 2700;
    private const float Far = 6400;
    /// <summary>Where the camera can be in the model: always in its middle.</summary>
    private static readonly Vector3[] Eyes = [new(0, Horizon - 40, 0), new(0, Horizon + 240, 0)];

    private const int Around = 620;
    private const int Across = 44;

    public static ModelData Build()
    {
        var land = new Skin(CanyonPaints.Peak);
        for (int k = 0; k <= Across; k++)
        {
            float distance = Near * MathF.Pow(Far / Near, (float)k / Across);
            for (int i = 0; i < Around; i++)
            {
                float angle = i * MathF.Tau / Around;
                float x = distance * MathF.Cos(angle), z = distance * MathF.Sin(angle);
                land.Points.Add(new Vector3(x, Horizon + Height(x, z, distance), z));
                if (k == Across) continue;
                int next = i + 1 < Around ? i + 1 : 0;
                int a = k * Around + i, b = k * Around + next;
                land.Indices.AddRange([a, b, b + Around, a, b + Around, a + Around]);
            }
        }
        land.Simplify(p => 12, p => 1500);
        var mesh = land.ToMesh();
        Occlusion.Bake([mesh], 900, 24, .3f);
        Sunlight.Bake([mesh], [mesh], CanyonRoom.Sun, 3000);
        mesh = Sight.Trim(mesh, [mesh], _ => Eyes);
        return new ModelData([new NodeData("Peaks", -1, Vector3.Zero, Quaternion.Identity, Vector3.One, mesh.ToData())], []);
    }

    /// <summary>A lower range in front, a higher one behind it, with gaps to see through.</summary>
    private static float Height(float x, float z, float distance)
    {
        float ridge = SpatialNoise.Ridges(x / 1800, 3, z / 1800, 6);
        float range = .45f * Field.Step(2750, 3500, distance) + .75f * Field.Step(3900, 5600, distance);
        float gaps = .62f + .6f * SpatialNoise.At(x / 1900, 7, z / 1900);
        return -420 + 4600 * range * ridge * MathF.Max(gaps, .15f);
    }
}
