using System.Runtime.InteropServices;

namespace Tarvik.Engine;

/// <summary>
/// What native libraries have freed, such as the graphics driver after uploads and compiled shaders. Linux's C library keeps it
/// for the process until it is told not to; other systems give it back by themselves.
/// </summary>
internal static class SpareMemory
{
    public static unsafe void GiveBack()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out nint library)
            && NativeLibrary.TryGetExport(library, "malloc_trim", out nint trim))
            ((delegate* unmanaged[Cdecl]<nuint, int>)trim)(0);
    }
}
