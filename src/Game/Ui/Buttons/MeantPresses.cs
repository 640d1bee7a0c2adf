namespace Torvik.Ui;

/// <summary>
/// Tells which presses of the keys for "yes" and "back" are meant for a screen. Nothing is pressed before the player has seen
/// it, nor by presses that only go on from before.
/// </summary>
internal sealed class MeantPresses(ButtonFocus screen)
{
    /// <summary>
    /// Seconds in which a hasty second press does nothing to what the first one led to: a screen that it opened or uncovered,
    /// or another control.
    /// </summary>
    private const float SecondsToSee = .4f;

    private readonly InputState _input = InputState.Current;
    private double _openedAt;

    /// <summary>When the screen, or what is chosen there, came into sight by itself.</summary>
    private double _seenAt;

    /// <summary>When the chosen one can be pressed.</summary>
    private double _readyAt;

    /// <summary>Whoever closes one thing after the other presses once too often, and would end what has only just begun.</summary>
    private bool IsJustBegun => screen.IsCareful && Time.SeenNow < _openedAt + SecondsToSee;

    /// <summary>But a player who hammers on through a scene that ends by itself wants it to end.</summary>
    private bool IsHammeredOpen =>
        screen is { IsCareful: true, LetsTimeRun: false } && _input.Confirms.Begin < _openedAt + SecondsToSee;

    /// <summary>The screen has come.</summary>
    public void Begin() => _openedAt = _seenAt = Time.SeenNow;

    /// <summary>The player goes through the screen by himself, and sees where he comes.</summary>
    public void LookRound() => _seenAt = 0;

    /// <summary>What is chosen now can be pressed at once.</summary>
    public void BeReady() => _readyAt = 0;

    /// <summary>What is chosen now has come by itself.</summary>
    public void LetSee()
    {
        _seenAt = Time.SeenNow;
        _readyAt = _seenAt + SecondsToSee;
    }

    /// <inheritdoc cref="IScreen.IsSafe"/>
    public bool IsSafe(GameObject target, double time) =>
        _openedAt < time
        && target.GetInParents<Control>() is { } control
        && (control == screen.BackButton || control.Get<ChosenFirst>() is { IsGift: true });

    public bool MayGoBack(Button back) => !IsJustBegun && AreFor(back, _input.Backs, _openedAt);

    public bool MayConfirm(Control chosen) =>
        Time.SeenNow >= _readyAt && !IsJustBegun && !IsHammeredOpen && AreFor(chosen);

    /// <summary>Also without its having been chosen.</summary>
    public bool AreFor(Control control) => AreFor(control, _input.Confirms, _seenAt);

    /// <summary>Whoever hammers on from before has not chosen what came meanwhile. What stands ready only leads on.</summary>
    private bool AreFor(Control control, PressRow presses, double since) =>
        control == screen.FirstButton || !presses.IsBlindTo(since) || IsSafe(control.GameObject, presses.Begin);
}
