using Torvik.Localization;

namespace Torvik.Multiplayer;

/// <summary>Shows the waves of a match in a row, the boss behind them, and a clock for the next one.</summary>
public sealed class WavesPanel : Component, IShows<WavesView>
{
    /// <summary>The last seconds before a wave, in which the clock changes so that players look up.</summary>
    private const int LastSeconds = 5;
    private const float FillSeconds = .8f;

    private WavesView? _shown;
    private Tween _way;

    /// <summary>
    /// The marks of the waves. If there are more waves than marks, the row is turned over like a page.
    /// </summary>
    public required IReadOnlyList<WaveMark> Marks { get; init; }

    /// <summary>A line behind the marks, up to the last wave that has come.</summary>
    public required Image Way { get; init; }
    public required GameObject Clock { get; init; }
    public required Label ClockText { get; init; }
    public required Image ClockGround { get; init; }
    public required Sprite UsualGround { get; init; }
    public required Sprite LateGround { get; init; }

    public void Show(WavesView waves)
    {
        if (waves == _shown)
            return;
        if (waves.Come != _shown?.Come || waves.Beaten != _shown.Beaten || waves.Count != _shown.Count)
            ShowMarks(waves);
        var wasLate = _shown?.NextIn <= LastSeconds;
        _shown = waves;
        Clock.Active = waves.NextIn > 0;
        if (waves.NextIn is not > 0)
            return;

        ClockText.Text = Tell(waves);
        var isLate = waves.NextIn <= LastSeconds;
        ClockGround.Sprite = isLate ? LateGround : UsualGround;
        if (isLate)
            Clock.Transform.ShakeScale(.3f, strength: wasLate ? .12f : .3f);
    }

    protected override void OnCreate() => LocalizationController.LanguageChanged += TellAnew;

    protected override void OnDestroy() => LocalizationController.LanguageChanged -= TellAnew;

    private static string Tell(WavesView waves)
    {
        var time = TextFormatter.FormatTime(TimeSpan.FromSeconds(waves.NextIn ?? 0));
        return waves.IsBossNext
            ? string.Format(NumberText.Format, LocalizationController.GetString("boss_comes_in"), time)
            : string.Format(NumberText.Format, LocalizationController.GetString("wave_comes_in"), waves.Come + 1, time);
    }

    private void TellAnew()
    {
        if (_shown is not null)
            ClockText.Text = Tell(_shown);
    }

    private void ShowMarks(WavesView waves)
    {
        var page = Math.Max(0, Math.Min(waves.Come, waves.Count - 1)) / Marks.Count * Marks.Count;
        var shown = Math.Min(Marks.Count, waves.Count - page);
        for (var i = 0; i < Marks.Count; i++)
        {
            var wave = page + i;
            Marks[i].GameObject.Active = i < shown;
            Marks[i]
                .Show(
                    wave + 1,
                    isBoss: wave == waves.Count - 1,
                    wave < waves.Beaten ? WaveMark.Look.Beaten
                        : wave < waves.Come ? WaveMark.Look.Here
                        : WaveMark.Look.ToCome
                );
        }
        var reached = Math.Clamp(waves.Come - page - 1, 0, Math.Max(1, shown - 1)) / (float)Math.Max(1, shown - 1);
        _way.Kill();
        _way = Way.FillTo(reached, FillSeconds);
    }
}
