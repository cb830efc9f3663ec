using System.Numerics;

namespace Tarvik.Content;

/// <summary>One measured place of a course; between two of them everything changes smoothly.</summary>
/// <param name="Z">Depth along the course.</param>
/// <param name="X">Middle of the corridor.</param>
/// <param name="Floor">Height of the ground in the middle.</param>
/// <param name="Line">How far above the floor the line runs that figures fly along.</param>
/// <param name="Ceiling">How far above the floor they can fly.</param>
/// <param name="Half">Half the corridor's width.</param>
public readonly record struct Station(float Z, float X, float Floor, float Line, float Ceiling, float Half);

/// <summary>The corridor at one depth: what flies is kept within it.</summary>
public readonly record struct Section(Vector3 Center, float Left, float Right, float Bottom, float Top)
{
    public float Half => (Right - Left) / 2;
}
