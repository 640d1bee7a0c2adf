using Engine.Desktop;

namespace Torvik.App;

/// <summary>What the words after the program's name say. <c>options.txt</c> tells players about them.</summary>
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

    public DesktopOptions Window { get; init; } = new() { Title = "Torvik" };

    /// <summary>What to say instead of starting the game; null to start it.</summary>
    public string? Answer { get; init; }

    /// <exception cref="FormatException">There is no such option, or it has no such value.</exception>
    public static StartOptions From(string[] arguments)
    {
        var options = new StartOptions();
        for (var i = 0; i < arguments.Length; i++)
        {
            options = arguments[i] switch
            {
                "--help" or "-h" => options with { Answer = ReadHelp() },
                "--version" => options with { Answer = $"{Self.Product} {Self.Version}" },
                "--developer" => options with { IsDeveloper = true },
                "--scene" => options with { Scene = WordAt(++i) },
                "--quality" => options with { Quality = FindQuality(WordAt(++i)) },
                "--size" or "--frames" or "--picture" or "--fixed" => options with
                {
                    Window = options.Window.With([arguments[i], WordAt(++i)]),
                },
                var link when link.StartsWith("torvik:", StringComparison.OrdinalIgnoreCase) => options with
                {
                    Link = link,
                },
                var word => throw new FormatException($"No option '{word}'. There are: {ListNames()}"),
            };
        }
        return options.Window is { Picture: not null, FrameCount: 0 }
            ? throw new FormatException("--picture needs --frames, because it shows the last one.")
            : options;

        string WordAt(int place) => place < arguments.Length ? arguments[place] : "";
    }

    public static ApplicationIdentity Self => ApplicationIdentity.Of(typeof(StartOptions).Assembly);

    private static string ListNames() =>
        string.Join(", ", ReadHelp().Split('\n').Select(static line => line.Split([' ', ','])[0]));

    private static string ReadHelp()
    {
        using var text = typeof(StartOptions).Assembly.GetManifestResourceStream("options.txt")!;
        return new StreamReader(text).ReadToEnd().TrimEnd();
    }

    private static Quality FindQuality(string word) =>
        Enum.TryParse<Quality>(word, ignoreCase: true, out var quality) && Enum.IsDefined(quality)
            ? quality
            : throw new FormatException(
                $"No quality '{word}'. There are: {string.Join(", ", Enum.GetNames<Quality>())}"
            );
}
