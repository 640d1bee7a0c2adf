using Torvik.Combat;
using Torvik.Enemies.Zones;
using Torvik.Ui;

namespace Torvik.Hero.Stats;

/// <summary>
/// Shows the player's health bar when it matters: in a fight, when hurt in town or a match, when little is left.
/// </summary>
public sealed class PlayerHealthPresenterController : IDisposable
{
    private const float LowHealth = .25f;
    private const float FlashSeconds = 1;
    private const float HealedSeconds = 1.5f;

    private readonly PlayerStatisticsHandler _owner;
    private readonly IHealthPresenter _presenter;
    private readonly IHealth _health;
    private readonly PlayerFacade _player;
    private Routine? _flash;

    /// <summary>
    /// True if he is hurt in a match. Nothing else shows his own health there, and a player who digs on under fire
    /// isn't in a fight.
    /// </summary>
    private bool IsHurtInMatch =>
        NetworkRunner.Current is not null
        && _player == PlayerFacade.Instance
        && _health is { IsFull: false, IsDead: false };

    public PlayerHealthPresenterController(PlayerStatisticsHandler owner, IHealthPresenter presenter, IHealth health)
    {
        (_owner, _presenter, _health) = (owner, presenter, health);
        _player = owner.Need<PlayerFacade>();
        UiAnimStateMachine.StateChanged += OnStateChanged;
        CombatZoneRegister.RegisteredCountChanged += RefreshHealthVisibility;
        _player.IsInTownChanged += RefreshHealthVisibility;
        _player.IsInCombatChanged += RefreshHealthVisibility;
        _player.IsInCombatZoneChanged += RefreshHealthVisibility;
        _health.ValueChanged += OnValueChanged;
        // A player who comes back into a match has a new bar, and may never have left his fight.
        _presenter.BarGot += RefreshHealthVisibility;
    }

    public void Dispose()
    {
        UiAnimStateMachine.StateChanged -= OnStateChanged;
        CombatZoneRegister.RegisteredCountChanged -= RefreshHealthVisibility;
        _player.IsInTownChanged -= RefreshHealthVisibility;
        _player.IsInCombatChanged -= RefreshHealthVisibility;
        _player.IsInCombatZoneChanged -= RefreshHealthVisibility;
        _health.ValueChanged -= OnValueChanged;
        _presenter.BarGot -= RefreshHealthVisibility;
    }

    public void RefreshHealthVisibility() => _presenter.ToggleBar(IsBarNeeded());

    /// <summary>Shows the bar with its number for a moment.</summary>
    public void RefreshPresenter()
    {
        _presenter.ForceBarToBeShown();
        _presenter.ToggleValueText(true);
        _flash?.Stop();
        _flash = Wait(FlashSeconds, EndFlash);
    }

    private static bool Contains(UiAnimState? current, IReadOnlyList<UiAnimState> states)
    {
        foreach (var state in states)
        {
            if (state.CompareWith(current))
                return true;
        }
        return false;
    }

    private bool IsBarNeeded()
    {
        var screen = UiAnimStateMachine.CurrentState;
        if (Contains(screen, _owner.StatesForcingToShow))
            return true;
        if (!Contains(screen, _owner.StatesAllowedToShowBar))
            return false;
        if (_player.IsInCombat || CombatZoneRegister.IsPlayerFighting)
            return !_health.IsDead;
        if (IsHurtInMatch)
            return true;
        return _player.IsInTown ? !_health.IsFull : _health.Percent <= LowHealth;
    }

    private void EndFlash()
    {
        _presenter.DisableAlwaysShow();
        _presenter.ToggleValueText(false);
        RefreshHealthVisibility();
    }

    private void OnStateChanged(UiAnimState? state) => RefreshHealthVisibility();

    /// <summary>
    /// Shows the bar when the health has changed: players are to see that somebody was healed, also another player in
    /// his own game.
    /// </summary>
    private void OnValueChanged()
    {
        if (IsBarNeeded())
            RefreshHealthVisibility();
        else
            Wait(HealedSeconds, RefreshHealthVisibility);
    }

    /// <summary>
    /// Calls something later. If the player is away, it is called at once: his gear may arrive, and heal him, while his
    /// object is inactive.
    /// </summary>
    private Routine? Wait(float seconds, Action call)
    {
        if (_owner.IsActive)
            return _owner.Later(seconds, call);
        call();
        return null;
    }
}
