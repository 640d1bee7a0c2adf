using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>
/// Asks the graphics driver and tells it what the window library doesn't pass on: which card it is, and how depths and
/// colours are drawn.
/// </summary>
internal static unsafe class NativeGraphics
{
    private const int Maker = 0x1F00;
    private const int Renderer = 0x1F01;
    private const int Version = 0x1F02;
    private const int LargestTexture = 0x0D33;

    /// <summary>
    /// The memory of the card, and how much of it is free, in kilobytes. Each is only known to some makers' drivers.
    /// </summary>
    private const int WholeMemory = 0x9047;
    private const int FreeMemory = 0x87FC;
    private const int ContextLost = 0x0507;

    private static readonly delegate* unmanaged<int> GetError = (delegate* unmanaged<int>)Find("glGetError");
    private static readonly delegate* unmanaged<int, void> DepthFunction = (delegate* unmanaged<int, void>)Find(
        "glDepthFunc"
    );
    private static readonly delegate* unmanaged<int, void> DrawBuffer = (delegate* unmanaged<int, void>)Find(
        "glDrawBuffer"
    );
    private static readonly delegate* unmanaged<int, void> ReadBuffer = (delegate* unmanaged<int, void>)Find(
        "glReadBuffer"
    );

    /// <summary>Whether the driver was reset since the window opened.</summary>
    public static bool IsLost => GetError != null && GetError() == ContextLost;

    /// <summary>A pixel is drawn where its depth stands in this relation to what was drawn there before.</summary>
    public static void CompareDepth(int relation)
    {
        if (DepthFunction != null)
            DepthFunction(relation);
    }

    /// <summary>
    /// Tells the driver that the bound framebuffer has only depth. Without this, some drivers don't draw into it at
    /// all.
    /// </summary>
    public static void LeaveOutColors()
    {
        const int Nothing = 0;

        if (DrawBuffer == null || ReadBuffer == null)
            return;
        DrawBuffer(Nothing);
        ReadBuffer(Nothing);
    }

    /// <summary>Only call this after the window has been opened.</summary>
    public static GraphicsFacts Read()
    {
        if (!NativeLibrary.TryLoad(LibraryName, out var library))
            return GraphicsFacts.None;

        var getString = (delegate* unmanaged<int, nint>)NativeLibrary.GetExport(library, "glGetString");
        var getInteger = (delegate* unmanaged<int, int*, void>)NativeLibrary.GetExport(library, "glGetIntegerv");
        var memory = Math.Max(Number(WholeMemory), Number(FreeMemory));
        // This clears the error of a driver that doesn't know the question.
        _ = IsLost;
        return new GraphicsFacts(Text(Renderer), Text(Maker), $"OpenGL {Text(Version)}", Number(LargestTexture))
        {
            Memory = memory >> 10,
        };

        int Number(int name)
        {
            // Some answers are four numbers long.
            var numbers = stackalloc int[4];
            getInteger(name, numbers);
            return numbers[0];
        }

        string Text(int name) => Marshal.PtrToStringUTF8(getString(name)) ?? "Unknown";
    }

    private static nint Find(string name) =>
        NativeLibrary.TryLoad(LibraryName, out var library) ? NativeLibrary.GetExport(library, name) : 0;

    private static string LibraryName =>
        OperatingSystem.IsWindows() ? "opengl32"
        : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL"
        : "libGL.so.1";
}
