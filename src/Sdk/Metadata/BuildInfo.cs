using System.Globalization;
using System.Reflection;

namespace Orlith.Metadata;

/// <summary>Which build this is.</summary>
public static class BuildInfo
{
    public static string BuildVersion => Application.Version;

    /// <summary>When the program was built, in UTC.</summary>
    public static DateTime BuildDateTime => File.GetLastWriteTimeUtc(ProgramFile);

    /// <summary>One line for people.</summary>
    public static string InfoString =>
        string.Create(
            CultureInfo.InvariantCulture,
            $"{Application.Product} ({BuildVersion}, {BuildDateTime:yyyy-MM-dd HH:mm})"
        );

    private static string ProgramFile =>
        Path.Combine(
            AppContext.BaseDirectory,
            $"{(Assembly.GetEntryAssembly() ?? typeof(BuildInfo).Assembly).GetName().Name}.dll"
        );
}
