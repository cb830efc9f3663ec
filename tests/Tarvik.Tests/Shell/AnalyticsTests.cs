/*
 * Drives the analytics wrapper and its client through a real queue file and a local HTTP server.
 * Create starts a wrapper and steps the world once; Answer plays the server for a single request.
 * The settings file decides whether anything is sent, and the queue file carries events from one
 * start to the next. Both files and the world are shared state, so they are cleared before and
 * after each test.
 */
using System.Net;
using System.Text;
using System.Text.Json.Nodes;
using Tarvik.Engine;

namespace Tarvik.Tests.Shell;

public sealed class AnalyticsTests : IDisposable
{
    /// <summary>
    /// Collects what the program logs during a test; the handler must be removed again, or the
    /// static event would keep this object.
    /// </summary>
    private readonly List<string> log = [];

    public AnalyticsTests()
    {
        World.Clear(survivorsToo: true);
        foreach (string file in new[] { Configuration.FileName, AnalyticsClient.QueueFile }) Storage.Delete(file);
        Log.Written += log.Add;
    }

    public void Dispose()
    {
        Log.Written -= log.Add;
        World.Clear(survivorsToo: true);
        foreach (string file in new[] { Configuration.FileName, AnalyticsClient.QueueFile }) Storage.Delete(file);
    }

    [Fact]
    public void WithoutSettingsNothingLeavesTheMachine()
    {
        // The constructor has deleted the settings, which leaves the wrapper disabled: tracking
        // only writes a log line.
        var api = Create();
        api.SetGlobalMetaData(SegmentAPI.MetaDataKeyNames.PackageName, "first");
        api.SetGlobalMetaData(SegmentAPI.MetaDataKeyNames.PackageName, "second");
        api.Track(SegmentAPI.Actions.GameCompleted);
        // The line must hold "first", so setting a key a second time does not replace its value.
        Assert.Contains(
            log,
            line => line.Contains("Analytics disabled - Attempted to fire SegmentAPI.Track() with name: GameCompleted")
            && line.Contains("first"));
        // A key the event already has is not added twice, and the timestamp joins it.
        Assert.Equal(["packageName", "timestamp"], api.ApplyGlobalMetaData(new JsonObject { ["packageName"] = "own" }).Select(p => p.Key));
        // The timestamp belongs to the wrapper, so an event that brings its own is rejected.
        Assert.Throws<ArgumentException>(() => api.Track(SegmentAPI.Actions.GameCompleted, new JsonObject { ["timestamp"] = 1 }));
        Assert.Null(Storage.Read(AnalyticsClient.QueueFile));
    }

    [Fact]
    public void EventsWaitForTheServerAndArriveOnce()
    {
        int port = FreePort();
        Storage.Write(Configuration.FileName, Encoding.UTF8.GetBytes($$"""{"writeKey":"key","host":"http://127.0.0.1:{{port}}","flushInterval":1}"""));

        // Nobody listens yet.
        var api = Create();
        api.Track(
            SegmentAPI.Actions.GameCompleted,
            new JsonObject { [api.MetaDataKeys[SegmentAPI.MetaDataKeyNames.PackageName]] = App.Identifier });
        // Ends the first run. The event could not be delivered and must now be in the queue file.
        World.Clear(survivorsToo: true);
        Assert.Single(JsonNode.Parse(Storage.Read(AnalyticsClient.QueueFile))!.AsArray());

        // The next start finds what the last one left, and a server that stumbles once.
        using var server = new HttpListener();
        server.Prefixes.Add($"http://127.0.0.1:{port}/");
        server.Start();
        Create();
        // After a 503 the batch has to come again, so the second answer sees the same single
        // event.
        Answer(server, 503);
        var (path, authorization, body) = Answer(server, 200);
        Assert.Equal(("/v1/batch", "Basic a2V5Og=="), (path, authorization));
        var batch = body["batch"]!.AsArray();
        var sent = Assert.Single(batch)!;
        Assert.Equal(("track", "Game Completed"), ((string?)sent["type"], (string?)sent["event"]));
        Assert.Equal(["packageName", "timestamp"], sent["properties"]!.AsObject().Select(p => p.Key));
        Assert.Equal(["locale", "timezone", "app", "device", "os", "screen"], sent["context"]!.AsObject().Select(p => p.Key));
        // The file is emptied some time after the answer, outside this thread's control, so the
        // test waits up to five seconds.
        Assert.True(SpinWait.SpinUntil(() => Encoding.UTF8.GetString(Storage.Read(AnalyticsClient.QueueFile)!) == "[]", 5000));
    }

    [Fact]
    public void ASecondWrapperLeavesTheFirstInPlace()
    {
        var first = Create();
        var second = new SceneObject("second").AddComponent<SegmentAPI>();
        World.Step();
        Assert.Same(first, SegmentAPI.Instance);
        // Only the surplus component goes; its object stays, which is why two roots remain.
        Assert.False(second.IsAlive);
        Assert.Equal(2, World.Roots.Count);
    }

    private static SegmentAPI Create()
    {
        var api = new SceneObject("analytics").AddComponent<SegmentAPI>();
        World.Step();
        return api;
    }

    private static (string Path, string? Authorization, JsonNode Body) Answer(HttpListener server, int status)
    {
        // Waiting on the task gives a time limit, so a request that never comes fails the test and
        // does not hang it.
        var waiting = server.GetContextAsync();
        Assert.True(waiting.Wait(15000), "Nothing has come.");
        var request = waiting.Result.Request;
        using var reader = new StreamReader(request.InputStream);
        // The body is read to the end before the response is closed.
        var body = JsonNode.Parse(reader.ReadToEnd())!;
        waiting.Result.Response.StatusCode = status;
        waiting.Result.Response.Close();
        return (request.Url!.AbsolutePath, request.Headers["Authorization"], body);
    }

    private static int FreePort()
    {
        // Port 0 lets the system pick a free one. The probe is closed on return, so the server can
        // take the port later and until then connections find nobody.
        using var probe = new System.Net.Sockets.TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }
}
