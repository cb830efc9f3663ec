/*
 * Gives the games one shared component for reporting, which merges global facts into each report
 * and passes it to an analytics client. Awake claims the static instance and fills the key tables;
 * Start then creates the client, but only if analytics are enabled and a service is configured.
 * While there is no client, reports of actions, screens and users are merely logged. The context
 * data is static and is read by the context plug-in for each event.
 */
using System.Runtime.InteropServices;
using System.Text;
using System.Text.Json.Nodes;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The one place through which the games report what players reach. Without a settings file it only logs.</summary>
public sealed class SegmentAPI : Component
{
    /// <summary>The application that analytics are reported for.</summary>
    public const string APP_ID = App.Identifier;

    private const string DeviceFile = "device-id.txt";

    /// <summary>
    /// Taken from the configuration in Awake; Start hands its service settings to the client.
    /// </summary>
    private DemoAppConfig appConfig = new();
    /// <summary>
    /// Null until Start has found a usable service; this alone decides between sending and logging.
    /// </summary>
    private AnalyticsClient? analytics;
    /// <summary>
    /// Pairs added to each report unless the caller gives the same key. Awake empties it, so set
    /// them afterwards.
    /// </summary>
    private JsonObject globalMetaData = [];

    public enum Actions
    {
        GameCompleted,
    }

    public enum MetaDataKeyNames
    {
        Timestamp,
        PackageName,
    }

    /// <summary>
    /// The settings file is read whenever a component is constructed, even if an initializer then
    /// replaces the value.
    /// </summary>
    public Configuration config { get; init; } = Configuration.Load();

    public bool analyticsEnabled { get; init; } = true;

    /// <summary>Null in a scene that was started on its own.</summary>
    public static SegmentAPI? Instance { get; private set; }

    /// <summary>Facts that go with every event.</summary>
    public static Dictionary<string, JsonObject> globalContextData { get; set; } = [];

    /// <summary>
    /// The names under which the keys are sent. Empty until Awake, and merging needs the Timestamp
    /// entry, so reporting earlier throws.
    /// </summary>
    public Dictionary<MetaDataKeyNames, string> MetaDataKeys { get; set; } = [];

    public Dictionary<Actions, string> ActionKeys { get; set; } = [];

    public void Track(Actions name, JsonObject? properties = null)
    {
        var merged = ApplyGlobalMetaData(properties);
        // Taken before the client gets the object, so the log shows what was merged here without
        // the client's additions.
        string text = merged.ToJsonString();
        if (analytics == null)
        {
            Log.Info($"Analytics disabled - Attempted to fire SegmentAPI.Track() with name: {name} and properties: {text}");
            return;
        }
        analytics.Track(ActionKeys[name], merged);
        Log.Info($"Fired SegmentAPI.Track() with name: {name} and properties: {text}");
    }

    public void Screen(Actions title, JsonObject? properties = null)
    {
        var merged = ApplyGlobalMetaData(properties);
        string text = merged.ToJsonString();
        if (analytics == null)
        {
            Log.Info($"Analytics disabled - Attempted to fire SegmentAPI.Screen() with name:{title} and properties: {text}");
            return;
        }
        analytics.Screen(ActionKeys[title], merged, "");
        Log.Info($"Fired SegmentAPI.Screen() with title: {title} and properties: {text}");
    }

    public void Identify(string userId, JsonObject? traits = null)
    {
        // Only the caller's traits are logged; the global pairs and the time are sent as well.
        string text = traits?.ToJsonString() ?? "";
        if (analytics == null)
        {
            Log.Info($"Analytics disabled - Attempted to fire SegmentAPI.Identify() with userId:{userId} and properties: {text}");
            return;
        }
        analytics.Identify(userId, ApplyGlobalMetaData(traits));
        Log.Info($"Fired SegmentAPI.Identify() with userId:{userId} and properties: {text}");
    }

    /// <summary>
    /// Without a client this does nothing and, unlike the other reports, logs nothing.
    /// </summary>
    public void Group(string groupId, JsonObject? traits = null) => analytics?.Group(groupId, ApplyGlobalMetaData(traits));

    /// <exception cref="ArgumentException">The key has a value already.</exception>
    public void SetGlobalMetaData(MetaDataKeyNames key, int value) => globalMetaData.Add(MetaDataKeys[key], value);

    /// <summary>The first text given for a key stays.</summary>
    public void SetGlobalMetaData(MetaDataKeyNames key, string value)
    {
        if (!globalMetaData.ContainsKey(MetaDataKeys[key])) globalMetaData.Add(MetaDataKeys[key], value);
    }

    /// <summary>What is sent: the caller's own pairs first, then the global ones that they lack, then the time.</summary>
    /// <exception cref="ArgumentException">Somebody has used the time's key.</exception>
    public JsonObject ApplyGlobalMetaData(JsonObject? traits)
    {
        var merged = new JsonObject();
        // Clones leave the caller's object untouched and free to be used again, since a JSON node
        // has only one parent. JSON nulls are kept as null.
        foreach (var (key, value) in traits ?? []) merged.Add(key, value?.DeepClone());
        foreach (var (key, value) in globalMetaData)
        {
            // The caller wins: with a global packageName of "a" and a caller's "b", "b" is sent.
            if (!merged.ContainsKey(key)) merged.Add(key, value?.DeepClone());
        }
        // Add throws on a key in use, where an assignment would overwrite it. The text is local
        // time in the current culture's format; the client stamps the event in UTC separately.
        merged.Add(MetaDataKeys[MetaDataKeyNames.Timestamp], DateTime.Now.ToString("G"));
        return merged;
    }

    /// <summary>
    /// Replaces the whole table with values of this moment, so later changes of the display size
    /// show only after another call.
    /// </summary>
    public void SetGlobalContextData() => globalContextData = new Dictionary<string, JsonObject>
    {
        ["app"] = new() { ["name"] = App.ProductName, ["namespace"] = App.Identifier, ["version"] = App.Version },
        ["device"] = new()
        {
            ["id"] = DeviceId(),
            ["model"] = RuntimeInformation.OSArchitecture.ToString(),
            ["name"] = Environment.MachineName,
            ["type"] = "android",
        },
        ["os"] = new() { ["name"] = RuntimeInformation.OSDescription },
        ["screen"] = new() { ["width"] = Display.Width, ["height"] = Display.Height, ["density"] = Display.DotsPerInch },
    };

    /// <summary>A routine that reports one step later.</summary>
    public IEnumerator<float> TrackDelayed(Actions name, JsonObject? properties)
    {
        // Nothing runs until the routine is stepped. The merging happens in the second step, so
        // global pairs and time are those of that moment.
        yield return 0;
        Track(name, properties);
    }

    public IEnumerator<float> IdentifyDelayed(string userId, JsonObject? traits)
    {
        yield return 0;
        Identify(userId, traits);
    }

    protected override void Awake()
    {
        // A second component, as when its scene is loaded again, removes itself and leaves the
        // first with its client and global pairs.
        if (Instance != null && Instance != this)
        {
            Destroy();
            return;
        }
        Object.SurvivesScenes = true;
        Instance = this;
        appConfig = config.appConfig;
        MetaDataKeys = new() { [MetaDataKeyNames.Timestamp] = "timestamp", [MetaDataKeyNames.PackageName] = "packageName" };
        ActionKeys = new() { [Actions.GameCompleted] = "Game Completed" };
        globalMetaData = [];
    }

    protected override void Start()
    {
        // HasService ensures a non-empty write key and host, which the client relies on.
        if (!analyticsEnabled || !config.HasService || App.Identifier != APP_ID) return;
        // Set before the client exists, so that no event goes out without these facts.
        SetGlobalContextData();
        analytics = new AnalyticsClient(appConfig.segmentApiConfig, DeviceId());
        analytics.Add(new ContextPlugin());
    }

    protected override void OnDestroy()
    {
        analytics?.Dispose();
        // A duplicate that destroys itself must not clear the reference to the surviving instance.
        if (Instance == this) Instance = null;
    }

    /// <summary>A number drawn once for this installation; it says nothing about the machine or its owner.</summary>
    private static string DeviceId()
    {
        // A Guid in format "N" is 32 hex digits without hyphens, one ASCII byte each. A missing
        // file or one of another length leads to a new number, which is stored for the next call.
        if (Storage.Read(DeviceFile) is { Length: 32 } known) return Encoding.ASCII.GetString(known);
        string drawn = Guid.NewGuid().ToString("N");
        Storage.Write(DeviceFile, Encoding.ASCII.GetBytes(drawn));
        return drawn;
    }
}
