using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content.Game2.City;

/// <summary>The golden woods on the ledges of houses: crowns in rows, and leaves that hang over the edge.</summary>
internal sealed class Grove(int seed)
{
    /// <summary>Crowns of so many cards are seen from near by.</summary>
    private const int MostLeaves = 11;

    private readonly Cards cards = new(GardenCityPaints.Leaves, seed);
    private readonly Cards twigs = new(GardenCityPaints.Leaves, seed + 7);
    private readonly Random random = new(seed);

    public Mesh ToMesh() => cards.ToMesh();

    /// <summary>Small leaves that break up the outlines of the crowns; drawn near by only.</summary>
    public Mesh Twigs() => twigs.ToMesh();

    /// <summary>Crowns from one point to another, as on the rim of a terrace.</summary>
    /// <param name="leaves">Cards of a crown; few make a stand-in for the distance.</param>
    /// <param name="hanging">Share of the trees below which leaves hang over the rim.</param>
    public Grove Row(Vector3 from, Vector3 to, float spacing, float size, int leaves, float hanging = 0)
    {
        int count = Math.Max(1, (int)(Vector3.Distance(from, to) / spacing));
        for (int i = 0; i < count; i++)
        {
            float t = (i + .2f + .6f * random.NextSingle()) / count;
            float radius = size * (.65f + .7f * random.NextSingle());
            var at = Vector3.Lerp(from, to, t);
            Crown(at + Vector3.UnitY * radius * .8f, radius, leaves);
            if (random.NextSingle() < hanging) Fall(at, Vector3.Normalize(to - from), radius, leaves / 4);
        }
        return this;
    }

    public Grove Crown(Vector3 center, float radius, int leaves)
    {
        float size = radius * MathF.Min(.95f, 1.75f / MathF.Sqrt(leaves));
        var tint = Tint();
        var size3 = new Vector3(1, .9f, 1) * radius;
        cards.Mass(center, size3 * .9f, leaves, size, tint);
        if (leaves >= MostLeaves) twigs.Mass(center, size3 * 1.18f, 10, radius * .27f, tint * 1.06f);
        return this;
    }

    /// <summary>Fallen leaves that the wind has driven together.</summary>
    public Grove Drift(Vector3 from, Vector3 to, float width, int count, float size)
    {
        var along = Vector3.Normalize(to - from);
        var across = Vector3.Cross(Vector3.UnitY, along);
        for (int i = 0; i < count; i++)
        {
            float aside = (random.NextSingle() + random.NextSingle() - 1) * width;
            var at = Vector3.Lerp(from, to, (i + random.NextSingle()) / count) + across * aside
                + Vector3.UnitY * (.6f + .9f * random.NextSingle());
            float half = size * (.6f + .8f * random.NextSingle()), turn = random.NextSingle() * MathF.Tau;
            // Tilted, or who stands on the ground would see them from their edge, where cards fade.
            var x = new Vector3(MathF.Cos(turn), .30f - .6f * random.NextSingle(), MathF.Sin(turn)) * half;
            var y = new Vector3(-MathF.Sin(turn), .35f, MathF.Cos(turn)) * half;
            cards.Quad(at, x, y, Tint() * .85f, _ => Vector3.UnitY, _ => .7f);
        }
        return this;
    }

    /// <summary>Leaves that hang over the rim.</summary>
    private void Fall(Vector3 rim, Vector3 along, float size, int leaves)
    {
        var outward = Vector3.Cross(along, Vector3.UnitY);
        var tint = Tint();
        for (int i = 0; i < leaves; i++)
        {
            var center = rim + outward * size * .45f - Vector3.UnitY * size * i * .42f;
            cards.Mass(center, new Vector3(.4f, .35f, .4f) * size, 1, size * (.5f - .06f * i), tint);
        }
    }

    private Vector3 Tint()
    {
        float lot = random.NextSingle();
        return lot < .06f
            ? GardenCityPaints.Rust
            : Vector3.Lerp(GardenCityPaints.DeepGold, GardenCityPaints.LightGold, random.NextSingle());
    }
}
