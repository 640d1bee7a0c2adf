using Torvik.Hero;
using Torvik.StandingStill;

namespace Torvik.Town.Healing;

/// <summary>Where the nurse works. It belongs beside the <see cref="UiTrigger"/> in which the player stands.</summary>
public sealed class HealerPlace : Component
{
    /// <summary>Whoever has been followed here and is hurt again needn't leave and come back.</summary>
    private const float SecondsBetweenCups = 5;

    private readonly BoolRemoteValue _healOnEnter = new("heaer_heal_on_enter", true);

    private UiTrigger _trigger = null!;
    private double _lastCup;

    /// <summary>Healing by hand costs a film here.</summary>
    public bool HealForRewardedVideo { get; init; }

    /// <summary>Somebody was healed here.</summary>
    public Signal OnHealedEvent { get; } = [];

    /// <summary>By hand, so that the nurse has done what she could.</summary>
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
        // Where a window opens, the player asks for it there.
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
