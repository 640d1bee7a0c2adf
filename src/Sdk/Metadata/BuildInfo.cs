using System.Diagnostics;
using System.Globalization;
using System.Reflection;

namespace Orlith.Metadata;

/// <summary>Tells which build this is.</summary>
public static class BuildInfo
{
    public static string BuildVersion => Application.Version;

    /// <summary>
    /// The number of the build. It is set when a release is built: the fourth part of <c>-p:FileVersion=1.0.0.7</c>.
    /// </summary>
    public static int BuildNumber => FileVersionInfo.GetVersionInfo(ProgramFile).FilePrivatePart;

    /// <summary>When the program was built, in UTC.</summary>
    public static DateTime BuildDateTime => File.GetLastWriteTimeUtc(ProgramFile);

    /// <summary>All of this in one line.</summary>
    public static string InfoString =>
        string.Create(
            CultureInfo.InvariantCulture,
            $"{Application.Product} ({BuildVersion} build:{BuildNumber} ({BuildDateTime:yyyy-MM-dd HH:mm}))"
        );

    private static string ProgramFile =>
        Path.Combine(
            AppContext.BaseDirectory,
            $"{(Assembly.GetEntryAssembly() ?? typeof(BuildInfo).Assembly).GetName().Name}.dll"
        );
}
