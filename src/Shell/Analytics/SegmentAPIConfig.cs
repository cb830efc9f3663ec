namespace Tarvik;

/// <summary>Settings of the analytics client.</summary>
public sealed record SegmentAPIConfig
{
    public string eventSource { get; init; } = "";

    /// <summary>Names the application to the service.</summary>
    public string? writeKey { get; init; }

    /// <summary>Where the service is, without a path.</summary>
    public string? host { get; init; }

    /// <summary>Waiting events that start an upload.</summary>
    public int flushAt { get; init; } = 1;

    /// <summary>Seconds after which fewer are uploaded as well.</summary>
    public int flushInterval { get; init; } = 10;
}
