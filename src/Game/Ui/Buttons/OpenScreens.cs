using Torvik.Controls;

namespace Torvik.Ui;

/// <summary>
/// The open screens that can be used without a pointer. The uppermost has the keys, or of equal ones the one that
/// opened last. Keys that the screens don't use are the game's.
/// </summary>
internal sealed class OpenScreens
{
    private const string LockReason = "open screens";

    private static readonly PerGame<OpenScreens> OfGame = new(static () => new());

    private readonly List<ButtonFocus> _screens = [];
    private int _changedAt;

    public static OpenScreens Current => OfGame.Value;

    /// <summary>The screen that has the keys; null if none is open.</summary>
    public ButtonFocus? Uppermost => _screens.LastOrDefault();

    /// <summary>True if a screen has opened or closed in this frame: its keys have already been used.</summary>
    public bool HaveChanged => _changedAt == Time.Frame;

    /// <inheritdoc cref="ButtonFocus.HoldsPlayer"/>
    public bool HoldPlayer => _screens.Exists(static screen => !screen.LetsPlayerWalk && !screen.LetsTimeRun);

    /// <inheritdoc cref="ButtonFocus.HoldsLetters"/>
    public bool HoldLetters => _screens.Exists(static screen => !screen.LetsPlayerWalk);

    /// <summary>
    /// Whether prize cards lie over a canvas of that order, or are about to. The code that shows them sets this.
    /// </summary>
    public Func<int, bool> IsCovered { get; set; } = static _ => false;

    public bool Has(ButtonFocus screen) => _screens.Contains(screen);

    /// <summary>Adds a screen that has opened. If another screen is above it, it waits for that.</summary>
    public void Add(ButtonFocus screen)
    {
        _screens.Insert(_screens.FindLastIndex(other => other.Order <= screen.Order) + 1, screen);
        _changedAt = Time.Frame;
        ShareKeys();
    }

    public void Remove(ButtonFocus screen)
    {
        _screens.Remove(screen);
        _changedAt = Time.Frame;
        ShareKeys();
    }

    /// <summary>
    /// Shares the keys out between the screens and the game. Call it also when the player begins to walk behind a
    /// screen, or stops.
    /// </summary>
    public void ShareKeys()
    {
        InputState.Current.IsChoosing = Uppermost is { IsWalking: false };
        var locks = MainInput.Current.Player.Map.Locks;
        if (HoldLetters)
            locks.Lock(LockReason);
        else
            locks.Unlock(LockReason);
    }
}
