/*
 * Walks the scene depth first from World.Roots, folding names, active flags and local transforms
 * into a 64-bit FNV-1a style hash, and ends with the count of graphics requests and one random
 * draw.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Driver;

/// <summary>One number for where everything in the scene stands: two runs alike give the same.</summary>
internal static class StateHash
{
    public static ulong Compute()
    {
        ulong hash = 14695981039346656037;
        void Add(uint value) => hash = (hash ^ value) * 1099511628211;
        void AddVector(Vector4 v)
        {
            // Raw bits go in, so the last bit of a float counts, and 0 and -0 differ.
            for (int i = 0; i < 4; i++) Add(BitConverter.SingleToUInt32Bits(v[i]));
        }
        void AddObject(SceneObject o)
        {
            foreach (char c in o.Name) Add(c);
            Add(o.ActiveSelf ? 1u : 0);
            AddVector(new Vector4(o.LocalPosition, o.LocalScale.X));
            var r = o.LocalRotation;
            AddVector(new Vector4(r.X, r.Y, r.Z, r.W));
            foreach (var child in o.Children) AddObject(child);
        }
        foreach (var root in World.Roots) AddObject(root);
        Add((uint)Graphics.Requests.Count);
        AddVector(new Vector4(SeededRandom.Shared.Next()));
        return hash;
    }
}
