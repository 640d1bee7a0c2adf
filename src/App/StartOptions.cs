namespace Torvik.App;

/// <summary>What the words after the program's name say about where the game starts.</summary>
internal sealed record StartOptions
{
    /// <summary>The program's own way: logo, loading page, and the game from there.</summary>
    public const string Splash = "Splash Screen";

    public string Scene { get; init; } = Splash;

    /// <summary>The quality of the picture; null for the one that suits the machine.</summary>
    public Quality? Quality { get; init; }

    /// <summary>True if the debug tools need no password.</summary>
    public bool IsDeveloper { get; init; }

    /// <summary>Where in the game to go, as a browser passes it on: torvik://shop. Null for the usual start.</summary>
    public string? Link { get; init; }

    /// <summary>Reads --scene "Name", --quality High, --developer and links, and ignores all other words.</summary>
    /// <exception cref="FormatException">There is no such quality.</exception>
    public static StartOptions From(string[] arguments) =>
        new()
        {
            Scene = WordAfter("--scene", arguments) ?? Splash,
            Quality = WordAfter("--quality", arguments) is { } word ? FindQuality(word) : null,
            IsDeveloper = arguments.Contains("--developer"),
            Link = arguments.FirstOrDefault(static word =>
                word.StartsWith("torvik:", StringComparison.OrdinalIgnoreCase)
            ),
        };

    private static Quality FindQuality(string word) =>
        Enum.TryParse<Quality>(word, ignoreCase: true, out var quality) && Enum.IsDefined(quality)
            ? quality
            : throw new FormatException(
                $"No quality '{word}'. There are: {string.Join(", ", Enum.GetNames<Quality>())}"
            );

    private static string? WordAfter(string name, string[] arguments)
    {
        var place = Array.IndexOf(arguments, name);
        return place >= 0 && place + 1 < arguments.Length ? arguments[place + 1] : null;
    }
}
