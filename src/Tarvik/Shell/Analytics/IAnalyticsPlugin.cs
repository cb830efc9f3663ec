using System.Text.Json.Nodes;

namespace Tarvik;

/// <summary>Adds to an event before it is queued.</summary>
public interface IAnalyticsPlugin
{
    JsonObject Execute(JsonObject analyticsEvent);
}
