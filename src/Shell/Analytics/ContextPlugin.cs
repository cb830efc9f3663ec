/*
 * Fills the context object that the client puts into each event, and returns the same event.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Tarvik;

/// <summary>Says with every event where it came from.</summary>
public sealed class ContextPlugin : IAnalyticsPlugin
{
    public PluginType type => PluginType.Before;

    public JsonObject Execute(JsonObject analyticsEvent)
    {
        var context = analyticsEvent["context"]!.AsObject();
        context.Add("locale", CultureInfo.CurrentCulture.Name);
        context.Add("timezone", TimeZoneInfo.Local.StandardName);
        // Cloned because a JSON node can have only one parent; a name already present would throw.
        foreach (var (name, facts) in SegmentAPI.globalContextData) context.Add(name, facts.DeepClone());
        return analyticsEvent;
    }
}
