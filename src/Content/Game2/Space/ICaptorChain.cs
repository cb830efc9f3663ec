using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content.Game2.Space;

/// <summary>What lies round a captive world: each has been chained with something else.</summary>
internal interface ICaptorChain
{
    /// <summary>Fills a segment from its station to the next one.</summary>
    void Lay(Arrangement room, in ChainSegment segment);

    /// <summary>What the chain ends at: the last that is seen of the stage.</summary>
    void End(Arrangement room, Vector3 at);
}

/// <summary>What stands at a segment's beginning: something wide, a row of something, or where many live.</summary>
internal enum Station
{
    Wheels,
    Yokes,
    Quay,
}

/// <param name="Z">Where the space stages place it; a template that is used twice stands here with its second place.</param>
/// <param name="Before">How far it reaches back to meet its neighbour.</param>
internal readonly record struct ChainSegment(string Name, float Z, float Length, Station Station, float Before = 0);
