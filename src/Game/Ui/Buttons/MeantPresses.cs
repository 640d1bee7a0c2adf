namespace Torvik.Ui;

/// <summary>
/// Decides which presses of the keys for "yes" and "back" are meant for a screen. Nothing is pressed before the player
/// has seen it, nor by a row of quick presses that began before.
/// </summary>
internal sealed class MeantPresses(ButtonFocus screen)
{
    /// <summary>
    /// Seconds in which a hasty second press does nothing to the result of the first: a screen that it opened or
    /// uncovered, or another control.
    /// </summary>
    private const float SecondsToSee = .4f;

    private readonly InputState _input = InputState.Current;
    private double _openedAt;

    /// <summary>The time at which the screen, or the chosen control, came into sight by itself.</summary>
    private double _seenAt;

    /// <summary>The time from which on the chosen control can be pressed.</summary>
    private double _readyAt;

    /// <summary>
    /// True just after a careful screen has opened. A player who closes one thing after the other presses once too
    /// often, and would end something that has only just begun.
    /// </summary>
    private bool IsJustBegun => screen.IsCareful && Time.SeenNow < _openedAt + SecondsToSee;

    /// <summary>
    /// True if the player was already hammering on the key when a careful screen opened. That doesn't count for scenes
    /// that end by themselves: there he wants to end them.
    /// </summary>
    private bool IsHammeredOpen =>
        screen is { IsCareful: true, LetsTimeRun: false } && _input.Confirms.Begin < _openedAt + SecondsToSee;

    /// <summary>Called when the screen has opened.</summary>
    public void Begin() => _openedAt = _seenAt = Time.SeenNow;

    /// <summary>Called when the player moves through the screen by himself, and so sees what is chosen.</summary>
    public void LookRound() => _seenAt = 0;

    /// <summary>Lets the chosen control be pressed at once.</summary>
    public void BeReady() => _readyAt = 0;

    /// <summary>Waits for a moment before the chosen control can be pressed, because it was chosen by itself.</summary>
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

    /// <summary>Whether presses are meant for a control, even if it was not chosen.</summary>
    public bool AreFor(Control control) => AreFor(control, _input.Confirms, _seenAt);

    /// <summary>
    /// Whether a row of presses is meant for a control. A player who still hammers on a key has not chosen controls
    /// that came since then. The <see cref="ButtonFocus.FirstButton"/> only leads on, so it may always be pressed.
    /// </summary>
    private bool AreFor(Control control, PressRow presses, double since) =>
        control == screen.FirstButton || !presses.IsBlindTo(since) || IsSafe(control.GameObject, presses.Begin);
}
