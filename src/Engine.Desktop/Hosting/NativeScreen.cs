using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>
/// Looks for a screen and its OpenGL before the window library does. Without them the library crashes instead of
/// reporting that. Only Linux has machines without them.
/// </summary>
internal static unsafe partial class NativeScreen
{
    private const string Drawing = "libGL.so.1";
    private const int DoubleBuffer = 5;
    private const int Major = 0x2091;
    private const int Minor = 0x2092;
    private const int Profile = 0x9126;
    private const int CoreProfile = 1;

    // The connection is never closed. A virtual screen starts anew when its last program leaves, and a window that
    // opens meanwhile fails.
    internal static readonly nint Connection = Connect();
    private static readonly bool HasOpenGl = Connection != 0 && TryOpenGl();

    public static bool IsThere => !OperatingSystem.IsLinux() || Connection != 0;
    public static bool CanDraw => !OperatingSystem.IsLinux() || HasOpenGl;

    /// <summary>
    /// Runs a question whose errors don't matter. Otherwise an error of the connection would end the program.
    /// </summary>
    internal static T IgnoringErrors<T>(Func<T> ask)
    {
        var before = SetErrorHandler(&Ignore);
        var answer = ask();
        Synchronise(Connection, 0);
        SetErrorHandler(before);
        return answer;
    }

    private static nint Connect()
    {
        if (!OperatingSystem.IsLinux())
            return 0;

        try
        {
            return Open(0);
        }
        catch (DllNotFoundException)
        {
            return 0;
        }
    }

    private static bool TryOpenGl()
    {
        try
        {
            return QueryExtension(Connection, null, null) != 0 && TryContext();
        }
        catch (DllNotFoundException)
        {
            return false;
        }
    }

    private static bool TryContext()
    {
        int count;
        var wanted = stackalloc int[] { DoubleBuffer, 1, 0 };
        var formats = ChooseFormats(Connection, GetScreen(Connection), wanted, &count);
        var create = (delegate* unmanaged<nint, nint, nint, int, int*, nint>)FindFunction("glXCreateContextAttribsARB");
        if (formats == null || count == 0 || create == null)
            return false;

        // A refusal comes as an error of the connection.
        var version = stackalloc int[] { Major, 3, Minor, 3, Profile, CoreProfile, 0 };
        var context = IgnoringErrors(() => create(Connection, formats[0], 0, 1, version));
        if (context != 0)
            DestroyContext(Connection, context);
        Free(formats);
        return context != 0;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Ignore(nint connection, nint error) => 0;

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay")]
    private static partial nint Open(nint name);

    [LibraryImport("libX11.so.6", EntryPoint = "XDefaultScreen")]
    private static partial int GetScreen(nint connection);

    [LibraryImport("libX11.so.6", EntryPoint = "XSetErrorHandler")]
    private static partial delegate* unmanaged[Cdecl]<nint, nint, int> SetErrorHandler(
        delegate* unmanaged[Cdecl]<nint, nint, int> handler
    );

    [LibraryImport("libX11.so.6", EntryPoint = "XSync")]
    private static partial int Synchronise(nint connection, int discard);

    [LibraryImport("libX11.so.6", EntryPoint = "XFree")]
    private static partial int Free(void* memory);

    [LibraryImport(Drawing, EntryPoint = "glXQueryExtension")]
    private static partial int QueryExtension(nint connection, int* error, int* first);

    [LibraryImport(Drawing, EntryPoint = "glXChooseFBConfig")]
    private static partial nint* ChooseFormats(nint connection, int screen, int* wanted, int* count);

    [LibraryImport(Drawing, EntryPoint = "glXGetProcAddressARB", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint FindFunction(string name);

    [LibraryImport(Drawing, EntryPoint = "glXDestroyContext")]
    private static partial void DestroyContext(nint connection, nint context);
}
