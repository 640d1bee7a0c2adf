using System.Globalization;

namespace Orlith.TesterGUI;

/// <summary>
/// The latest lines about something that happens now and then. The part lights up for a moment when a line is added.
/// </summary>
public sealed class LogFoldout
{
    private const float RestingOpacity = .7f;
    private const float FadeSpeed = .6f;
    private const string Incoming = "← ";
    private const string Sent = "→ ";

    private readonly string _name;
    private readonly GroupElement _lines = new();
    private readonly TextElement _removed = new("") { Color = UIStyles.DimColor, Look = LineLook.Small };
    private int _count;

    /// <param name="place">The group that the part is added to.</param>
    internal LogFoldout(string name, GroupElement place)
    {
        _name = name;
        var clear = new ButtonElement("Clear", Clear);
        Foldout.Add(clear);
        Foldout.Add(_removed);
        Foldout.Add(_lines);
        place.Add(Foldout);
        // The group calls this, so that the heading fades while the part is shut, too.
        place.Every(1 / 30.0, Fade);
        Clear();
    }

    /// <summary>The number of lines that are kept at most. A change counts from the next line on.</summary>
    public int Capacity { get; set; } = 10;

    /// <summary>Whether new lines begin with the time.</summary>
    public bool LogTimes { get; set; } = true;

    public FoldoutElement Foldout { get; } = new("") { Opacity = RestingOpacity };

    public void LogIncoming(string message) => Log(Incoming + message);

    public void LogSent(string message) => Log(Sent + message);

    public void Log(string message)
    {
        var time = LogTimes ? string.Create(CultureInfo.InvariantCulture, $"{Time.RealNow:F2}s  ") : "";
        _lines.Add(new TextElement(time + message));
        while (_lines.Children.Count > Capacity)
            _lines.Remove(_lines.Children[0]);
        _count++;
        Foldout.Opacity = 1;
        Update();
    }

    public void Clear()
    {
        _lines.Clear();
        _count = 0;
        Update();
    }

    private void Update()
    {
        var removed = _count - _lines.Children.Count;
        _removed.IsShown = removed > 0;
        _removed.Text = $"{removed} lines removed";
        Foldout.Text = $"{_name} ({_count})";
    }

    private void Fade() => Foldout.Opacity = MathF.Max(RestingOpacity, Foldout.Opacity - FadeSpeed / 30);
}
