/*
 * Wraps the service settings, which default to an empty object.
 */
namespace Tarvik;

public sealed record DemoAppConfig
{
    public SegmentAPIConfig segmentApiConfig { get; init; } = new();
}
