using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The language and country that the user has set for the machine.</summary>
/// <param name="Language">Two or three small letters, as "pt".</param>
/// <param name="Region">Two capital letters, as "BR"; empty if unknown.</param>
/// <param name="Script">Four letters, as "Hant"; empty unless it is told.</param>
public sealed partial record UserLocale(string Language, string Region, string Script = "")
{
    private static readonly UserLocale Unknown = new("en", "");

    private static readonly Dictionary<string, string> Names = new()
    {
        ["ar"] = "Arabic",
        ["cs"] = "Czech",
        ["da"] = "Danish",
        ["de"] = "German",
        ["el"] = "Greek",
        ["en"] = "English",
        ["es"] = "Spanish",
        ["fi"] = "Finnish",
        ["fr"] = "French",
        ["he"] = "Hebrew",
        ["hi"] = "Hindi",
        ["hu"] = "Hungarian",
        ["id"] = "Indonesian",
        ["it"] = "Italian",
        ["ja"] = "Japanese",
        ["ko"] = "Korean",
        ["ms"] = "Malay",
        ["nb"] = "Norwegian",
        ["nl"] = "Dutch",
        ["nn"] = "Norwegian",
        ["no"] = "Norwegian",
        ["pl"] = "Polish",
        ["pt"] = "Portuguese",
        ["ro"] = "Romanian",
        ["ru"] = "Russian",
        ["sv"] = "Swedish",
        ["th"] = "Thai",
        ["tr"] = "Turkish",
        ["uk"] = "Ukrainian",
        ["vi"] = "Vietnamese",
    };

    /// <summary>The code as in "pt-BR".</summary>
    public string Code => Region == "" ? Language : $"{Language}-{Region}";

    /// <summary>
    /// The name in English and one word, as "Portuguese" or "ChineseTraditional"; empty for rare languages.
    /// </summary>
    public string LanguageName
    {
        get
        {
            if (Language != "zh")
                return Names.GetValueOrDefault(Language, "");
            var isTraditional = Script == "Hant" || Script == "" && Region is "TW" or "HK" or "MO";
            return isTraditional ? "ChineseTraditional" : "ChineseSimplified";
        }
    }

    /// <summary>Reads what systems write: "de_AT.UTF-8", "zh-Hant-TW", "C".</summary>
    public static UserLocale Parse(string? text)
    {
        var parts = (text ?? "").Split('.', '@')[0].Split('_', '-');
        if (parts[0].Length is not (2 or 3) || !parts[0].All(char.IsAsciiLetter))
            return Unknown;

        return new UserLocale(
            parts[0].ToLowerInvariant(),
            Array.Find(parts[1..], part => part.Length == 2)?.ToUpperInvariant() ?? "",
            Array.Find(parts[1..], part => part.Length == 4) ?? ""
        );
    }

    internal static UserLocale OfSystem()
    {
        if (OperatingSystem.IsWindows())
            return Parse(OfWindows());
        foreach (var variable in (string[])["LC_ALL", "LC_MESSAGES", "LANG"])
        {
            if (Environment.GetEnvironmentVariable(variable) is { Length: > 0 } value)
                return Parse(value);
        }
        // Programs started from the Finder have no such variables.
        return OperatingSystem.IsMacOS() ? Parse(OfMac()) : Unknown;
    }

    private static string OfWindows()
    {
        Span<ushort> letters = stackalloc ushort[85];
        var length = GetUserDefaultLocaleName(ref letters[0], letters.Length);
        return length > 0 ? new string(MemoryMarshal.Cast<ushort, char>(letters[..(length - 1)])) : "";
    }

    private static string OfMac()
    {
        var start = new ProcessStartInfo("/usr/bin/defaults", ["read", "-g", "AppleLocale"])
        {
            RedirectStandardOutput = true,
        };
        using var process = Process.Start(start);
        return process?.StandardOutput.ReadToEnd().Trim() ?? "";
    }

    [LibraryImport("kernel32")]
    private static partial int GetUserDefaultLocaleName(ref ushort name, int length);
}
