/*
 * Binds the native sound library: constants for its properties and thin imports of its functions.
 * A device is opened first, then a context is created on it and made current; the calls on sources
 * and buffers act on that current context. Closing goes the other way round: no current context,
 * destroy it, close the device. The runtime looks for the library and each entry point at the
 * first call, so a missing one surfaces there as an exception, which AudioOutput's thread catches.
 */
using System.Runtime.InteropServices;

namespace Tarvik.Engine;

/// <summary>What we use of the sound library, which comes with the application.</summary>
internal static unsafe partial class OpenAl
{
    private const string Library = "openal";

    public const int SourceRelative = 0x202;
    public const int Pitch = 0x1003;
    public const int Position = 0x1004;
    public const int Looping = 0x1007;
    public const int Buffer = 0x1009;
    public const int Gain = 0x100A;
    public const int SourceState = 0x1010;
    /// <summary>
    /// A source also gets here when its queue runs dry, so Voice checks what is still queued before
    /// it takes the music as ended.
    /// </summary>
    public const int Stopped = 0x1014;
    public const int BuffersQueued = 0x1015;
    public const int BuffersProcessed = 0x1016;
    public const int SampleOffset = 0x1025;
    public const int Mono16 = 0x1101;
    public const int Stereo16 = 0x1103;
    public const int NoDistanceModel = 0;
    public const int ResamplerCount = 0x1210;
    public const int Resampler = 0x1212;
    public const int ResamplerName = 0x1213;
    /// <summary>
    /// Shares its number with Looping without a clash: this is a key in the attribute list for
    /// CreateContext, the other a property of a source.
    /// </summary>
    public const int Frequency = 0x1007;
    public const int Connected = 0x313;
    public const int DeviceClock = 0x1600;
    public const int OutputChannels = 0x1990;
    public const int OutputType = 0x1991;
    public const int OutputStereo = 0x1501;
    public const int OutputFloat = 0x1406;

    [LibraryImport(Library, EntryPoint = "alcOpenDevice", StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint OpenDevice(string? name);

    [LibraryImport(Library, EntryPoint = "alcLoopbackOpenDeviceSOFT", StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint OpenLoopback(string? name);

    /// <summary>
    /// Counts frames, not samples: 400 stereo float frames fill 800 floats, and the buffer must
    /// have room for them.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "alcRenderSamplesSOFT")]
    public static partial void RenderSamples(nint device, void* buffer, int frames);

    [LibraryImport(Library, EntryPoint = "alcCloseDevice")]
    public static partial byte CloseDevice(nint device);

    /// <summary>
    /// Attributes are pairs of key and value closed by a single 0; null takes the defaults. Returns
    /// 0 on failure.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "alcCreateContext")]
    public static partial nint CreateContext(nint device, int* attributes);

    [LibraryImport(Library, EntryPoint = "alcDestroyContext")]
    public static partial void DestroyContext(nint context);

    [LibraryImport(Library, EntryPoint = "alcMakeContextCurrent")]
    public static partial byte MakeContextCurrent(nint context);

    [LibraryImport(Library, EntryPoint = "alcGetIntegerv")]
    public static partial void GetDeviceInteger(nint device, int what, int size, int* value);

    [LibraryImport(Library, EntryPoint = "alcGetInteger64vSOFT")]
    public static partial void GetDeviceLong(nint device, int what, int size, long* value);

    [LibraryImport(Library, EntryPoint = "alGenSources")]
    public static partial void GenSources(int count, uint* sources);

    [LibraryImport(Library, EntryPoint = "alDeleteSources")]
    public static partial void DeleteSources(int count, uint* sources);

    [LibraryImport(Library, EntryPoint = "alGenBuffers")]
    public static partial void GenBuffers(int count, uint* buffers);

    [LibraryImport(Library, EntryPoint = "alDeleteBuffers")]
    public static partial void DeleteBuffers(int count, uint* buffers);

    /// <summary>
    /// The size is in bytes: 4800 stereo frames of 16 bits are 4800 * 2 * 2 = 19200. The library
    /// copies the data, so Voice can reuse its sample array at once.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "alBufferData")]
    public static partial void BufferData(uint buffer, int format, void* data, int bytes, int rate);

    [LibraryImport(Library, EntryPoint = "alSourcei")]
    public static partial void Set(uint source, int what, int value);

    /// <summary>
    /// The type of the value picks the overload and so the native function: a whole number goes to
    /// alSourcei, a float here.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "alSourcef")]
    public static partial void Set(uint source, int what, float value);

    [LibraryImport(Library, EntryPoint = "alSource3f")]
    public static partial void Set(uint source, int what, float x, float y, float z);

    [LibraryImport(Library, EntryPoint = "alGetSourcei")]
    public static partial void Get(uint source, int what, int* value);

    [LibraryImport(Library, EntryPoint = "alSourcePlay")]
    public static partial void Play(uint source);

    [LibraryImport(Library, EntryPoint = "alSourceStop")]
    public static partial void Stop(uint source);

    [LibraryImport(Library, EntryPoint = "alSourceQueueBuffers")]
    public static partial void QueueBuffers(uint source, int count, uint* buffers);

    /// <summary>
    /// Takes the oldest buffers off the queue and writes their names to the array; only processed
    /// ones can be taken, so Refill asks for BuffersProcessed first.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "alSourceUnqueueBuffers")]
    public static partial void UnqueueBuffers(uint source, int count, uint* buffers);

    [LibraryImport(Library, EntryPoint = "alDistanceModel")]
    public static partial void DistanceModel(int model);

    [LibraryImport(Library, EntryPoint = "alGetInteger")]
    public static partial int GetInteger(int what);

    [LibraryImport(Library, EntryPoint = "alGetStringiSOFT")]
    private static partial nint GetStringAt(int what, int index);

    /// <summary>
    /// The text belongs to the library, so the import returns a bare pointer and the string is
    /// copied here; a string return type would make the marshaller free that memory.
    /// </summary>
    public static string NameOfResampler(int index) => Marshal.PtrToStringUTF8(GetStringAt(ResamplerName, index)) ?? "";
}
