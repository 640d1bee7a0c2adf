namespace Orlith.TesterGUI;

public sealed class ConsoleConfiguration
{
    public bool ShowConsole { get; set; } = true;

    /// <summary>The number of lines that are kept at most.</summary>
    public int BufferLength { get; set; } = 3000;

    /// <summary>The number of old lines that are removed at once.</summary>
    public int BufferRemoveChunk { get; set; } = 100;

    /// <summary>The number of letters of a line that are shown at most. A click on the line shows all of it.</summary>
    public int MaxMessageLen { get; set; } = 300;

    public List<ColorFilterConfiguration> ColorFilters { get; set; } =
    [
        new() { FilterString = "PimsdkSelector", Color = new(.2f, .7f, .2f) },
        new() { FilterString = "Advertisements", Color = new(.6f, .4f, .8f) },
        new() { FilterString = "Engine", Color = new(.8f, .2f, .7f) },
        new() { FilterString = "CrossPromotion", Color = new(.6f, .4f, .4f) },
        new() { FilterString = "the", Color = new(.6f, .7f, .4f) },
    ];

    public List<string> PredefinedFilters { get; set; } =
    ["PimsdkSelector", "Advertisements", "CrossPromotion", "Engine", "error"];
}

/// <summary>Lines with this text get this colour.</summary>
public sealed class ColorFilterConfiguration
{
    public string FilterString { get; set; } = "";

    public Color Color { get; set; } = new(0, 1, 0);
}
