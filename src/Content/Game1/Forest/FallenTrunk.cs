using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>A tree that fell across the way: mossy, with the stumps of its limbs, ferns and beards on it.</summary>
internal static class FallenTrunk
{
    /// <param name="overhang">How far it goes on beyond both ends of what one can hit.</param>
    public static (MeshData Mesh, Vector3 Origin) Build(Obstacle obstacle, int seed, float overhang)
    {
        var random = new Random(seed);
        var middle = (obstacle.From + obstacle.To) / 2;
        var along = Vector3.Normalize(obstacle.To - obstacle.From);
        float half = Vector3.Distance(obstacle.From, obstacle.To) / 2 + overhang;
        Vector3 At(float t) => along * half * (t * 2 - 1) + new Vector3(0, 2.2f * MathF.Sin(t * 7 + seed), 2.5f * MathF.Sin(t * 5 + seed));
        // The first ring is its broken end: a disc, which a tube doesn't have of itself.
        Vector3[] path = [At(0), .. Enumerable.Range(0, 15).Select(i => At(.002f + .998f * i / 14f))];
        float phase = random.NextSingle() * 6;
        var wood = Skin.Sweep(ForestPaints.Bark, 14, (t, angle) =>
            obstacle.Radius * (1.12f - .2f * t + .07f * MathF.Cos(angle * 5 + phase + t * 6) + .05f * MathF.Sin(t * 23))
            * (t is 0 ? .01f : 1),
            path);
        var fern = new Cards(ForestPaints.Fern, seed);
        var beards = new Cards(ForestPaints.Creeper, seed + 1);
        for (int i = 0; i < 9; i++)
        {
            float t = .08f + .84f * random.NextSingle(), angle = random.NextSingle() * MathF.Tau;
            var outward = Vector3.Normalize(new Vector3(along.X * .5f, MathF.Sin(angle), MathF.Cos(angle)));
            float length = obstacle.Radius * (1.4f + 1.6f * random.NextSingle());
            // Stumps of limbs, but none that reaches down to those who fly below.
            if (outward.Y > -.2f)
            {
                wood.Add(
                    Skin.Sweep(
                        ForestPaints.Bark, 6, (k, _) => obstacle.Radius * (.28f - .12f * k), At(t), At(t) + outward * length * .6f,
                        At(t) + outward * length + Vector3.UnitY));
            }
        }
        for (int i = 0; i < 20; i++)
        {
            float t = .04f + .92f * random.NextSingle();
            var top = At(t) + new Vector3(0, obstacle.Radius * .95f, (random.NextSingle() - .5f) * obstacle.Radius);
            if (i % 2 == 0) fern.Tuft(top, 5, 3, 6, 1.2f, Paint.Hex(0x86A044));
            float drop = 5 + 22 * MathF.Pow(random.NextSingle(), 3), turn = random.NextSingle() * 3;
            beards.Quad(At(t) - new Vector3(0, obstacle.Radius * .7f + drop / 2, 0), new Vector3(MathF.Cos(turn), 0, MathF.Sin(turn)) * (.7f + drop * .05f), -Vector3.UnitY * drop / 2,
                ForestPaints.Beard * (.8f + .4f * random.NextSingle()), _ => Vector3.UnitY, _ => .75f);
        }
        var bark = wood.ToMesh((p, n) => (Vector3.Lerp(ForestPaints.Bark.Color, ForestPaints.MossyBark, .5f + .4f * n.Y), 1));
        Occlusion.Bake([bark], obstacle.Radius * 2, 24, .25f);
        return (Mesh.ToData((SurfaceKind.Solid, bark), (SurfaceKind.Foliage, fern.ToMesh()), (SurfaceKind.Foliage, beards.ToMesh())), middle);
    }
}
