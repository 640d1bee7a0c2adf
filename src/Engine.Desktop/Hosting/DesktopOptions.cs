using System.Globalization;

namespace Engine.Desktop;

/// <summary>How the window starts.</summary>
public sealed record DesktopOptions
{
    public string Title { get; init; } = "";
    public int Width { get; init; } = 1280;
    public int Height { get; init; } = 720;
    public bool Hidden { get; init; }

    /// <summary>The place of the window's upper left corner on the desktop; null leaves it to the system.</summary>
    public Vector2? Place { get; init; }

    /// <summary>
    /// Seconds that every frame lasts for the game, however long it really took. This gives the same pictures on every
    /// machine. 0 follows the clock.
    /// </summary>
    public float FixedFrame { get; init; }

    /// <summary>Ends the program after that many frames; 0 runs until it is closed.</summary>
    public int FrameCount { get; init; }

    /// <summary>The file to which the last frame is written.</summary>
    public string? Picture { get; init; }

    /// <summary>
    /// Reads --size 1280x720, --frames 120, --fixed 0.0333 and --picture file.png, and ignores all other words.
    /// </summary>
    /// <exception cref="FormatException">An option has no such value.</exception>
    public DesktopOptions With(string[] arguments)
    {
        var options = this;
        for (var i = 0; i + 1 < arguments.Length; i++)
            options = options.With(arguments[i], arguments[i + 1]);
        return options;
    }

    private DesktopOptions With(string name, string value)
    {
        return name switch
        {
            "--size" => value.Split('x') is [var width, var height]
                ? this with
                {
                    Width = Whole(width, "1280x720"),
                    Height = Whole(height, "1280x720"),
                }
                : throw Wrong("1280x720"),
            "--frames" => this with { FrameCount = Whole(value, "60") },
            // "0,0333" would be 333 if commas could part thousands.
            "--fixed" => float.TryParse(
                value,
                NumberStyles.AllowDecimalPoint,
                CultureInfo.InvariantCulture,
                out var seconds
            )
                ? this with
                {
                    FixedFrame = seconds,
                }
                : throw Wrong("0.0333"),
            "--picture" => value.Length > 0 ? this with { Picture = value } : throw Wrong("shot.png"),
            _ => this,
        };

        int Whole(string text, string example) =>
            int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) && number > 0
                ? number
                : throw Wrong(example);

        FormatException Wrong(string example) => new($"{name} can't be '{value}'. An example: {name} {example}");
    }
}
