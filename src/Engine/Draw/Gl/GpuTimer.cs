using Silk.NET.OpenGL;

namespace Tarvik.Engine;

/// <summary>Measures how long the graphics card works on a picture, without ever waiting for it.</summary>
internal sealed class GpuTimer(GL gl)
{
    /// <summary>Results arrive some pictures late.</summary>
    private readonly uint[] queries = [gl.GenQuery(), gl.GenQuery(), gl.GenQuery(), gl.GenQuery()];
    private int begun;
    private int read;
    private bool isRunning;

    public void Begin()
    {
        // Nobody has fetched the oldest result yet: this picture goes without.
        if (begun - read >= queries.Length) return;
        gl.BeginQuery(QueryTarget.TimeElapsed, queries[begun % queries.Length]);
        isRunning = true;
    }

    public void End()
    {
        if (!isRunning) return;
        gl.EndQuery(QueryTarget.TimeElapsed);
        isRunning = false;
        begun++;
    }

    /// <summary>Seconds of the next picture that has been measured, if it has.</summary>
    public double? Read()
    {
        if (read == begun) return null;
        uint query = queries[read % queries.Length];
        if (gl.GetQueryObject(query, QueryObjectParameterName.ResultAvailable) == 0) return null;
        read++;
        gl.GetQueryObject(query, QueryObjectParameterName.Result, out ulong nanoseconds);
        return nanoseconds * 1e-9;
    }

    public void Delete()
    {
        foreach (uint query in queries) gl.DeleteQuery(query);
    }
}
