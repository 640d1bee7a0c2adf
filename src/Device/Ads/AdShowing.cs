namespace Device;

/// <summary>An advertisement over the whole screen. Whoever draws it passes on what the player does.</summary>
public sealed class AdShowing
{
    private readonly double _start = Time.RealNow;
    private readonly int _skipAfter;
    private bool _wasSeen;
    private bool _isClosed;

    internal AdShowing(IReadOnlyList<string> creatives, AdFormat format, AdSettings settings)
    {
        (Creatives, IsRewarded, _skipAfter) = (creatives, format == AdFormat.Rewarded, settings.SkipAfter);
        Length = IsRewarded ? settings.FilmTime : settings.PictureTime;
    }

    /// <summary>With the creative that the player wants to know more of.</summary>
    public event Action<string>? Clicked;

    /// <summary>Its end has come, and the player is still there. Raised once, before <see cref="Closed"/>.</summary>
    public event Action? Seen;

    /// <summary>Raised once.</summary>
    public event Action? Closed;

    /// <summary>Some of <see cref="AdDisplay.Creatives"/>, which share the screen; mostly one.</summary>
    public IReadOnlyList<string> Creatives { get; }

    /// <summary>Whoever sees the end gets something.</summary>
    public bool IsRewarded { get; }

    /// <summary>Seconds.</summary>
    public int Length { get; }

    /// <summary>Whole seconds until it is over; 0 then.</summary>
    public int SecondsLeft => Math.Max(0, (int)Math.Ceiling(Length - Passed));

    public bool IsOver => SecondsLeft == 0;

    /// <summary>It can be left before its end.</summary>
    public bool CanSkip => !IsOver && Passed >= _skipAfter;

    private double Passed => Time.RealNow - _start;

    public void Click(string creative) => Clicked?.Invoke(creative);

    /// <summary>Leaves it, if it lets the player go yet.</summary>
    public void Close()
    {
        if (IsOver || CanSkip)
            End();
    }

    /// <summary>Takes it off the screen, wherever it is.</summary>
    public void End()
    {
        if (_isClosed)
            return;
        Watch();
        _isClosed = true;
        Closed?.Invoke();
    }

    /// <summary>Called in every frame.</summary>
    internal void Watch()
    {
        if (_wasSeen || !IsOver)
            return;
        _wasSeen = true;
        Seen?.Invoke();
    }
}
