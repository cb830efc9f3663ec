using System.Text.Json.Nodes;

namespace Tarvik;

/// <summary>When a plug-in sees an event; earlier stages come first.</summary>
public enum PluginType
{
    Before,
    After,
}

/// <summary>Adds to an event before it is queued.</summary>
public interface IAnalyticsPlugin
{
    PluginType type { get; }

    JsonObject Execute(JsonObject analyticsEvent);
}
