using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Tarvik.Engine;

/// <summary>
/// Linux's sound layer writes a page of complaints whenever there is no device, and the library above it another line for every
/// moment that a device fails. One line of ours is enough.
/// </summary>
internal static unsafe class AlsaMessages
{
    /// <summary>To be called before the library above has been loaded.</summary>
    public static void Silence()
    {
        if (!OperatingSystem.IsLinux()) return;
        _ = SetEnvironment("ALSOFT_LOGLEVEL"u8, "0"u8, 0);
        if (NativeLibrary.TryLoad("libasound.so.2", out nint library)
            && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out nint set))
            ((delegate* unmanaged[Cdecl]<nint, int>)set)((nint)(delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void>)&Ignore);
    }

    private static int SetEnvironment(ReadOnlySpan<byte> name, ReadOnlySpan<byte> value, int overwrite)
    {
        // What .NET sets is not seen by native libraries.
        fixed (byte* n = name, v = value) return setenv(n, v, overwrite);
    }

    [DllImport("libc")]
    private static extern int setenv(byte* name, byte* value, int overwrite);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore(byte* file, int line, byte* function, int error, byte* format)
    {
    }
}
