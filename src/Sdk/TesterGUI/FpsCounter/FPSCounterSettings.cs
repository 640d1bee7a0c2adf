namespace Orlith.TesterGUI;

/// <summary>How the graph of the frames' lengths is measured and how it looks.</summary>
public sealed class FPSCounterSettings
{
    /// <summary>
    /// Measures frames from the start on. Otherwise that begins when somebody first opens the overlay or the graph.
    /// </summary>
    public bool CaptureInTheBackground { get; set; } = true;

    /// <summary>The number of frames that are remembered.</summary>
    public int SampleCount { get; set; } = 240;

    public Color PlotColor { get; set; } = new(0, 1, 0);
    public Color GuidesColor { get; set; } = new(.2f, .7f, .7f, .5f);
    public Color BgColor { get; set; } = new(.12f, .4f, .3f, .6f);
    public Color BgColorAlt { get; set; } = new(.4f, .5f, .5f, .6f);
    public Color MarkerColor { get; set; } = new(.9f, .2f, .2f);
}
