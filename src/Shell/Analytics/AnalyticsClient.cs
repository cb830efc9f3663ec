/*
 * Turns each call into one JSON text, lets the plug-ins extend it and appends it to a list that is
 * mirrored in the queue file. A background loop posts batches from the front of that list and
 * removes them only after an answer that settles them. Callers and loop share the list under a
 * lock on itself; one semaphore wakes the loop and a cancellation token stops it.
 */
using System.Net.Http.Headers;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// Brings events to the analytics service in batches, on a thread of its own. What has not arrived stays in a file and
/// is tried again, also after the next start; the game never waits for any of it.
/// </summary>
public sealed class AnalyticsClient : IDisposable
{
    public const string QueueFile = "analytics-queue.json";

    /// <summary>So many events wait at most; then the oldest go.</summary>
    private const int MostWaiting = 1000;

    private const int MostInBatch = 100;
    private static readonly TimeSpan LongestPause = TimeSpan.FromMinutes(5);

    private readonly SegmentAPIConfig config;
    private readonly string deviceId;
    private readonly HttpClient http = new() { Timeout = TimeSpan.FromSeconds(15) };
    private readonly List<IAnalyticsPlugin> plugins = [];
    /// <summary>
    /// Finished JSON texts, oldest first. Lock this list for access once the upload loop runs.
    /// </summary>
    private readonly List<string> waiting = [];
    private readonly SemaphoreSlim news = new(0);
    private readonly CancellationTokenSource end = new();

    public AnalyticsClient(SegmentAPIConfig config, string deviceId)
    {
        this.config = config;
        this.deviceId = deviceId;
        // Basic authentication with the write key as user name and an empty password, hence the
        // trailing colon.
        http.DefaultRequestHeaders.Authorization =
            new AuthenticationHeaderValue("Basic", Convert.ToBase64String(Encoding.UTF8.GetBytes(config.writeKey + ":")));
        // The old queue is read before the loop starts, so this needs no lock and earlier events
        // stay ahead of new ones.
        ReadQueue();
        _ = Task.Run(Upload);
    }

    /// <summary>Events that the service does not have yet.</summary>
    public int WaitingCount
    {
        get
        {
            lock (waiting) return waiting.Count;
        }
    }

    public void Add(IAnalyticsPlugin plugin)
    {
        // Inserts before the first plug-in of a later stage, so equal stages keep their order of
        // adding. With Before and After present, another Before lands at index 1.
        int place = plugins.FindIndex(other => other.type > plugin.type);
        plugins.Insert(place < 0 ? plugins.Count : place, plugin);
    }

    /// <summary>
    /// The properties become a child of the event, so they must not already belong to another JSON
    /// node.
    /// </summary>
    public void Track(string name, JsonObject properties) =>
        Enqueue(new JsonObject { ["type"] = "track", ["event"] = name, ["properties"] = properties });

    public void Screen(string title, JsonObject properties, string category) =>
        Enqueue(new JsonObject { ["type"] = "screen", ["name"] = title, ["category"] = category, ["properties"] = properties });

    public void Identify(string userId, JsonObject traits) =>
        Enqueue(new JsonObject { ["type"] = "identify", ["userId"] = userId, ["traits"] = traits });

    public void Group(string groupId, JsonObject traits) =>
        Enqueue(new JsonObject { ["type"] = "group", ["groupId"] = groupId, ["traits"] = traits });

    /// <summary>Stops uploading; what is waiting stays in the file.</summary>
    public void Dispose()
    {
        // Cancelling comes first, so that a request under way ends as a shutdown and not as a
        // failure to retry.
        end.Cancel();
        http.Dispose();
    }

    private void Enqueue(JsonObject analyticsEvent)
    {
        analyticsEvent["messageId"] = Guid.NewGuid().ToString();
        analyticsEvent["anonymousId"] = deviceId;
        analyticsEvent["timestamp"] = DateTime.UtcNow.ToString("o");
        // Plug-ins find this object already there and fill it in.
        analyticsEvent["context"] = new JsonObject();
        foreach (var plugin in plugins) analyticsEvent = plugin.Execute(analyticsEvent);
        lock (waiting)
        {
            // Serialised here, on the caller's side, so the loop handles only immutable strings.
            waiting.Add(analyticsEvent.ToJsonString());
            if (waiting.Count > MostWaiting) waiting.RemoveAt(0);
            WriteQueue();
        }
        news.Release();
    }

    private async Task Upload()
    {
        var interval = TimeSpan.FromSeconds(Math.Max(1, config.flushInterval));
        // Doubles after each failure up to five minutes: 30 seconds become 60, 120, 240, then 300.
        // A success resets it.
        var pause = interval;
        int enoughEvents = Math.Max(1, config.flushAt);
        try
        {
            while (true)
            {
                // Either enough events have come together, or the interval has passed.
                bool enough = WaitingCount >= enoughEvents && pause == interval;
                // A signal with too few events starts the wait again; a timeout goes on to upload
                // whatever is there.
                if (!enough && await news.WaitAsync(pause, end.Token) && WaitingCount < enoughEvents) continue;
                if (WaitingCount == 0) continue;
                pause = await UploadBatch() ? interval : pause * 2 < LongestPause ? pause * 2 : LongestPause;
            }
        }
        catch (OperationCanceledException)
        {
            // The application ends.
        }
    }

    /// <returns>Whether the service has taken the batch, or refuses it for good.</returns>
    private async Task<bool> UploadBatch()
    {
        string[] batch;
        // A copy, so the lock isn't held during the request and events can still be added.
        lock (waiting) batch = [.. waiting.Take(MostInBatch)];
        // The events are JSON already and are joined as they are; serialising them again would
        // turn them into quoted strings.
        string body = $$"""{"batch":[{{string.Join(',', batch)}}],"sentAt":"{{DateTime.UtcNow:o}}"}""";
        try
        {
            using var question = new HttpRequestMessage(HttpMethod.Post, config.host!.TrimEnd('/') + "/v1/batch") { Content = new StringContent(body, Encoding.UTF8, "application/json") };
            // The status says all: what else the service sends isn't read.
            using var answer = await http.SendAsync(question, HttpCompletionOption.ResponseHeadersRead, end.Token);
            int status = (int)answer.StatusCode;
            // Server errors, timeouts and throttling are temporary, so the batch stays; 503 and
            // 429 are retried, while 400 drops it.
            if (status >= 500 || status is 408 or 429) return false;
            if (status >= 400) Log.Warning($"The analytics service refuses {batch.Length} events with status {status}; they are dropped.");
        }
        catch (Exception e) when (e is HttpRequestException or TaskCanceledException && !end.IsCancellationRequested)
        {
            return false;
        }
        lock (waiting)
        {
            // Removed by content, not by position, because the oldest may have been dropped
            // meanwhile. The messageId keeps texts distinct.
            waiting.RemoveAll(batch.Contains);
            WriteQueue();
        }
        return true;
    }

    private void WriteQueue() => Storage.Write(QueueFile, JsonSerializer.SerializeToUtf8Bytes(waiting));

    private void ReadQueue()
    {
        if (Storage.Read(QueueFile) is not { } file) return;
        try
        {
            waiting.AddRange(JsonSerializer.Deserialize<string[]>(file) ?? []);
        }
        catch (JsonException e)
        {
            // The list stays empty, and the next write replaces the damaged file.
            Log.Warning($"{QueueFile} is damaged and starts anew: {e.Message}");
        }
    }
}
