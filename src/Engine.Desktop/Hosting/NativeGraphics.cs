using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>Asks the graphics driver who it is.</summary>
internal static unsafe class NativeGraphics
{
    private const int Maker = 0x1F00;
    private const int Renderer = 0x1F01;
    private const int Version = 0x1F02;
    private const int LargestTexture = 0x0D33;
    private const int ContextLost = 0x0507;

    private static readonly delegate* unmanaged<int> GetError = FindGetError();

    /// <summary>Whether the driver was reset since the window opened.</summary>
    public static bool IsLost => GetError != null && GetError() == ContextLost;

    /// <summary>Only after the window has been opened.</summary>
    public static GraphicsFacts Read()
    {
        if (!NativeLibrary.TryLoad(LibraryName, out var library))
            return GraphicsFacts.None;

        var getString = (delegate* unmanaged<int, nint>)NativeLibrary.GetExport(library, "glGetString");
        var getInteger = (delegate* unmanaged<int, int*, void>)NativeLibrary.GetExport(library, "glGetIntegerv");
        int largest;
        getInteger(LargestTexture, &largest);
        return new GraphicsFacts(Text(Renderer), Text(Maker), $"OpenGL {Text(Version)}", largest);

        string Text(int name) => Marshal.PtrToStringUTF8(getString(name)) ?? "Unknown";
    }

    private static delegate* unmanaged<int> FindGetError() =>
        NativeLibrary.TryLoad(LibraryName, out var library)
            ? (delegate* unmanaged<int>)NativeLibrary.GetExport(library, "glGetError")
            : null;

    private static string LibraryName =>
        OperatingSystem.IsWindows() ? "opengl32"
        : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL"
        : "libGL.so.1";
}
