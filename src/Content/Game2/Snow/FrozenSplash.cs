using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Snow;

/// <summary>Where a ship blew up, the water rose like a crown round its bow, and froze before it could fall back.</summary>
public static class FrozenSplash
{
    private const int Around = 66, Tall = 8, Points = 11;
    private const float Reach = 118, Height = 330;

    public static ModelData Build()
    {
        var crown = new Skin(SnowPaints.Slab);
        // The outside from the foot up, then the inside down again.
        for (int ring = 0; ring < 2 * Tall; ring++)
        {
            bool isOutside = ring < Tall;
            float up = (isOutside ? ring : 2 * Tall - 1 - ring) / (Tall - 1f), thick = isOutside
                ? 13 * (1 - up * .9f)
                : -13 * (1 - up * .9f);
            for (int i = 0; i < Around; i++)
            {
                float angle = i * MathF.Tau / Around;
                // Between its points the rim hangs low.
                float lot = SpatialNoise.At(MathF.Cos(angle) * 2.2f, 4, MathF.Sin(angle) * 2.2f);
                float point = MathF.Pow(MathF.Abs(MathF.Cos(angle * Points / 2 + .7f * lot)), 2.2f);
                float high = Height * (.40f + .60f * point * (.72f + .45f * lot));
                float bulge = 1 + .10f * SpatialNoise.At(i * .8f, ring % Tall * .9f, 3);
                float far = (Reach * (1 + .85f * up * up + .45f * point * MathF.Pow(up, 5)) + thick) * bulge;
                // The last drops had begun to fall.
                float height = high * (up - .06f * point * MathF.Pow(up, 9)) - 26;
                crown.Points.Add(new Vector3(MathF.Cos(angle) * far, height, MathF.Sin(angle) * far));
            }
        }
        for (int ring = 0; ring + 1 < 2 * Tall; ring++)
        {
            for (int i = 0; i < Around; i++)
            {
                int next = (i + 1) % Around, a = ring * Around + i, b = ring * Around + next;
                crown.Indices.AddRange([a, a + Around, b + Around, a, b + Around, b]);
            }
        }
        var ice = crown.ToMesh((p, _) => (Vector3.Lerp(SnowPaints.OldIce, SnowPaints.Flaw, Math.Clamp(p.Y / Height, 0, 1)), .5f));
        var bow = Mesh.From(Tanker.Bow(isAfloat: false).RotX(-72).RotY(35).RotZ(9).Scale(1.35f).Move(10, -20, 0), 0, .2f);
        Occlusion.Bake([ice, bow], 110, 28, .25f);
        return ModelData.Of("FrozenSplash", Mesh.Join(ice, bow).ToData());
    }
}
