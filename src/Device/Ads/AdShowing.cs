namespace Device;

/// <summary>An advertisement over the whole screen. The code that draws it passes on what the player does.</summary>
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

    /// <summary>Raised with the creative that the player wants to know more about.</summary>
    public event Action<string>? Clicked;

    /// <summary>
    /// Raised when the player has seen it to the end. This happens once, before <see cref="Closed"/>.
    /// </summary>
    public event Action? Seen;

    /// <summary>Raised once, when it leaves the screen.</summary>
    public event Action? Closed;

    /// <summary>
    /// The creatives that share the screen, mostly just one. They are from <see cref="AdDisplay.Creatives"/>.
    /// </summary>
    public IReadOnlyList<string> Creatives { get; }

    /// <summary>Whether the player gets a reward for seeing it to the end.</summary>
    public bool IsRewarded { get; }

    /// <summary>Its length in seconds.</summary>
    public int Length { get; }

    /// <summary>Whole seconds until it is over; 0 from then on.</summary>
    public int SecondsLeft => Math.Max(0, (int)Math.Ceiling(Length - Passed));

    public bool IsOver => SecondsLeft == 0;

    /// <summary>True while the player can leave it before its end.</summary>
    public bool CanSkip => !IsOver && Passed >= _skipAfter;

    private double Passed => Time.RealNow - _start;

    public void Click(string creative) => Clicked?.Invoke(creative);

    /// <summary>Closes it if the player may leave already.</summary>
    public void Close()
    {
        if (IsOver || CanSkip)
            End();
    }

    /// <summary>Takes it off the screen, however much of it the player has seen.</summary>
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
