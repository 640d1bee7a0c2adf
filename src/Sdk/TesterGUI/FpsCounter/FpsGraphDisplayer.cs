/*
 * Draws the buffer of frame lengths as a strip of bars with two lines of text on top. Each Draw
 * works out the window from Place, paints background, guides and bars, and then writes the texts,
 * which are renewed only at intervals and kept in fields between draws. The buffer is filled
 * elsewhere; here it is only read.
 */
using System.Globalization;

namespace Orlith.TesterGUI;

/// <summary>Shows a bar for each of the last frames, over the running game. The game keeps its input.</summary>
internal sealed class FpsGraphDisplayer(FrameTimeBuffer times, FPSCounterSettings settings) : IOverlay
{
    private const float ShortestBar = 1 / 90f;
    private const float HighestBar = .1f;

    /// <summary>The height of the two lines of text and the edge round them.</summary>
    private const float LeastHeight = 62;
    private const double TextInterval = .25;
    private const int Stripes = 16;

    private static readonly float[] Guides = [.3f, .6f];

    private string _extremes = "";
    private string _present = "";
    private double _nextText;

    public bool TakesInput => false;

    public float Opacity { get; set; }

    /// <summary>The place of the graph, in parts of the screen's width and height.</summary>
    public Area Place { get; set; }

    public void Draw(IOverlayPainter painter)
    {
        var screen = painter.Screen;
        // The edges are set one by one and may cross, so the smaller one counts as the start.
        var (left, right) = (
            MathF.Min(Place.Left, Place.Right) * screen.X,
            MathF.Max(Place.Left, Place.Right) * screen.X
        );
        var (top, bottom) = (
            MathF.Min(Place.Top, Place.Bottom) * screen.Y,
            MathF.Max(Place.Top, Place.Bottom) * screen.Y
        );
        var size = new Vector2(right - left, MathF.Max(bottom - top, LeastHeight));
        // Moves the window up if the least height would push it off the screen. With a screen 600
        // high and a place from .95 to 1, the height grows from 30 to 62 and the top goes from 570
        // to 538.
        top = MathF.Min(top, screen.Y - size.Y);
        painter.BeginWindow("FPS", new Area(left, top, left + size.X, top + size.Y), Color.Clear, isForLooking: true);
        DrawBars(painter, painter.Room);
        UpdateText();
        painter.Text(_extremes, UIStyles.NormalColor, LineLook.Single);
        painter.Text(_present, UIStyles.NormalColor, LineLook.Single);
        painter.EndWindow();
    }

    private void DrawBars(IOverlayPainter painter, Vector2 size)
    {
        Fill(0, 0, size.X, size.Y, settings.BgColor);
        for (var i = 0; i < Stripes; i++)
            Fill(i * size.X / Stripes, 0, i * size.X / Stripes + 1, size.Y, settings.BgColorAlt);
        foreach (var share in Guides)
            Fill(0, size.Y * (1 - share), size.X, size.Y * (1 - share) + 1, settings.GuidesColor);

        var width = size.X / times.Length;
        for (var i = 0; i < times.Length; i++)
        {
            var time = times[i];
            var isMarker = FrameTimeBuffer.IsMarker(time);
            // A frame of 1/90 s fills .07 of the height, one of 1/60 s about .13, and one of about
            // .104 s or more all of it. Below about .004 s the share is negative and no bar is
            // drawn. A marker's time is negative too, so it gets the full height without the
            // formula.
            var share = isMarker ? 1 : MathF.Min(1, .07f + (time - ShortestBar) / HighestBar);
            if (time != 0 && share > 0)
                Fill(
                    i * width,
                    size.Y * (1 - share),
                    (i + 1) * width,
                    size.Y,
                    isMarker ? settings.MarkerColor : settings.PlotColor
                );
        }

        void Fill(float x, float y, float endX, float endY, Color color) =>
            painter.Fill(new Area(x, y, endX, endY), color.WithAlpha(color.A * Opacity));
    }

    private void UpdateText()
    {
        if (Time.RealNow < _nextText)
            return;
        // Between renewals the old texts are drawn, which spares most draws the walk through the
        // whole buffer.
        _nextText = Time.RealNow + TextInterval;
        var (shortest, longest) = times.GetRange();
        // Low and high refer to the rate, so the longest frame stands under "Low".
        _extremes = $"Low: {Milliseconds(longest)}/{Rate(longest)} High: {Milliseconds(shortest)}/{Rate(shortest)}";
        _present = $"Current average {Rate(times.Average)} last time {Milliseconds(times.Last)}";
    }

    private static string Milliseconds(float time) => time == 0 ? "NaN" : $"{MathF.Ceiling(time * 1000)}ms";

    private static string Rate(float time) =>
        time == 0 ? "NaN" : string.Create(CultureInfo.InvariantCulture, $"{1 / time:0.#} FPS");
}
