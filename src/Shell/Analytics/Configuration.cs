using System.Text.Json;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// What may be set for one installation. There is no settings file unless somebody puts one into the data folder, and
/// without it nothing leaves the machine.
/// </summary>
public sealed record Configuration
{
    public const string FileName = "analytics.json";

    public DemoAppConfig appConfig { get; init; } = new();

    public bool HasService => appConfig.segmentApiConfig is { writeKey.Length: > 0, host.Length: > 0 };

    public static Configuration Load()
    {
        if (Storage.Read(FileName) is not { } file) return new Configuration();
        try
        {
            var settings = JsonSerializer.Deserialize<SegmentAPIConfig>(file) ?? new SegmentAPIConfig();
            if (settings.host != null && !Uri.TryCreate(settings.host, UriKind.Absolute, out _))
                throw new JsonException($"\"{settings.host}\" is not an address");
            return new Configuration { appConfig = new DemoAppConfig { segmentApiConfig = settings } };
        }
        catch (JsonException e)
        {
            Log.Warning($"{FileName} cannot be understood, so analytics stay off: {e.Message}");
            return new Configuration();
        }
    }
}
