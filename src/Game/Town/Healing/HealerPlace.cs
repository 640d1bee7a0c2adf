using Torvik.Hero;
using Torvik.StandingStill;

namespace Torvik.Town.Healing;

/// <summary>
/// The place where the nurse works. It is beside the <see cref="UiTrigger"/> in which the player stands.
/// </summary>
public sealed class HealerPlace : Component
{
    /// <summary>
    /// Seconds after which a player who is hurt again is healed again. Enemies may have followed him, and he need not
    /// leave and come back.
    /// </summary>
    private const float SecondsBetweenCups = 5;

    private readonly BoolRemoteValue _healOnEnter = new("heaer_heal_on_enter", true);

    private UiTrigger _trigger = null!;
    private double _lastCup;

    /// <summary>True if healing by hand costs a film here.</summary>
    public bool HealForRewardedVideo { get; init; }

    /// <summary>Raised when the player was healed here.</summary>
    public Signal OnHealedEvent { get; } = [];

    /// <summary>Raised when he was healed by hand: then the nurse's work is done.</summary>
    public event Action? HealedByHand;

    public void OnHealed()
    {
        OnHealedEvent.Raise();
        HealedByHand?.Invoke();
    }

    protected override void OnCreate() => _trigger = Need<UiTrigger>();

    protected override void OnEnable() => _trigger.OnTrigger.Add(OnSelected);

    protected override void OnDisable() => _trigger.OnTrigger.Remove(OnSelected);

    protected override void OnFrame()
    {
        // If the place opens a window, the player asks for healing there.
        var isAtBedside = _trigger.State is null && PlayerUiTriggerInteractor.Instance?.CurrentTrigger == _trigger;
        if (isAtBedside && Time.Now - _lastCup >= SecondsBetweenCups)
            OnSelected();
    }

    private void OnSelected()
    {
        if (!_healOnEnter.Value || PlayerFacade.Instance is not { Health: { IsFull: false, IsDead: false } } player)
            return;

        _lastCup = Time.Now;
        player.StatHandler.HealFully();
        OnHealedEvent.Raise();
    }
}
