using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Tarvik.Engine;

/// <summary>Counts the pixels that each thing of a picture fills. It waits for the answers, so it is for measuring only.</summary>
internal sealed class FillMeter(GL gl)
{
    private readonly List<uint> queries = [];
    private readonly List<(string Name, float Share)> begun = [];

    /// <param name="name">Things of one name are counted together.</param>
    /// <param name="share">Of the whole picture that one counted sample is.</param>
    public void Begin(string name, float share)
    {
        if (begun.Count == queries.Count) queries.Add(gl.GenQuery());
        // Where the processor draws, a count that its full lists interrupt comes out as several pictures.
        gl.Flush();
        gl.BeginQuery(QueryTarget.SamplesPassed, queries[begun.Count]);
        begun.Add((name, share));
    }

    public void End() => gl.EndQuery(QueryTarget.SamplesPassed);

    /// <summary>How often each has filled the picture since the last time.</summary>
    public Dictionary<string, float> Read()
    {
        var layers = new Dictionary<string, float>();
        for (int i = 0; i < begun.Count; i++)
        {
            gl.GetQueryObject(queries[i], QueryObjectParameterName.Result, out ulong samples);
            CollectionsMarshal.GetValueRefOrAddDefault(layers, begun[i].Name, out _) += samples * begun[i].Share;
        }
        begun.Clear();
        return layers;
    }

    public void Delete()
    {
        foreach (uint query in queries) gl.DeleteQuery(query);
    }
}
