namespace Tarvik.Engine;

/// <summary>
/// Makes what the sources play heard, on a thread of its own. Without a device it waits for one, and the games notice
/// nothing.
/// </summary>
public sealed unsafe class AudioOutput : IDisposable
{
    private const int UpdateMilliseconds = 6;
    private const double LookForDeviceSeconds = 3;

    /// <summary>For a device that fails: the library asks it again without a pause, which takes a whole core.</summary>
    private const double LetDeviceRestSeconds = 60;

    private readonly Thread thread;
    private readonly List<SourceSnapshot> published = new(128);
    private readonly List<SourceSnapshot> taken = new(128);
    private volatile bool isEnding;
    private SceneObject? listener;
    private nint device;
    private nint context;
    private VoiceBank? voices;

    /// <summary>When the device was looked at last; in the future while it rests.</summary>
    private double looked = double.NegativeInfinity;

    /// <summary>How long the device had played then.</summary>
    private long played;

    public AudioOutput()
    {
        thread = new Thread(Run) { Name = "sound", IsBackground = true, Priority = ThreadPriority.AboveNormal };
        thread.Start();
    }

    /// <summary>Takes down what is to be heard; to be called after the steps.</summary>
    public void Publish()
    {
        lock (published) SourceSnapshot.TakeAll(published, ref listener);
    }

    public void Dispose()
    {
        isEnding = true;
        // A driver that hangs must not keep the application from ending.
        thread.Join(1000);
    }

    private void Run()
    {
        try
        {
            AlsaMessages.Silence();
            var clock = System.Diagnostics.Stopwatch.StartNew();
            double last = 0;
            while (!isEnding)
            {
                double now = clock.Elapsed.TotalSeconds;
                if (now - looked > LookForDeviceSeconds)
                {
                    bool isFirst = looked < 0;
                    looked = now;
                    CheckDevice(isFirst);
                }
                if (voices != null)
                {
                    lock (published)
                    {
                        taken.Clear();
                        taken.AddRange(published);
                    }
                    voices.Update(taken, (float)(now - last));
                }
                last = now;
                Thread.Sleep(UpdateMilliseconds);
            }
            Close();
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException or BadImageFormatException)
        {
            Log.Warning($"There will be no sound: {e.Message}");
        }
        catch (Exception e)
        {
            // The games do not need their sound to go on.
            Log.Error($"The sound has stopped because of a fault: {e}");
        }
    }

    private void CheckDevice(bool isFirst)
    {
        if (device != 0)
        {
            int connected = 1;
            long before = played, now;
            OpenAl.GetDeviceInteger(device, OpenAl.Connected, 1, &connected);
            OpenAl.GetDeviceLong(device, OpenAl.DeviceClock, 1, &now);
            played = now;
            if (connected != 0 && now != before) return;
            Log.Warning(connected != 0 ? "The sound device has failed." : "The sound device is gone.");
            Close();
            if (connected != 0)
            {
                looked += LetDeviceRestSeconds;
                return;
            }
        }
        device = OpenAl.OpenDevice(null);
        if (device != 0) context = OpenAl.CreateContext(device, null);
        if (context == 0 || OpenAl.MakeContextCurrent(context) == 0)
        {
            if (isFirst) Log.Warning("There is no sound device; the game goes on in silence.");
            Close();
            return;
        }
        voices = new VoiceBank();
        played = -1;
    }

    private void Close()
    {
        voices?.Delete();
        voices = null;
        OpenAl.MakeContextCurrent(0);
        if (context != 0) OpenAl.DestroyContext(context);
        if (device != 0) OpenAl.CloseDevice(device);
        context = 0;
        device = 0;
    }
}
