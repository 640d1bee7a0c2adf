using Torvik.StandingStill;
using Torvik.Ui;

namespace Torvik.Town.Healing;

/// <summary>The nurse away from her tent: she comes when she is called, stays for a while, and leaves again.</summary>
public sealed class HealerVisit : Component
{
    private const float SecondsToCome = .6f;
    private const float SecondsToGo = .4f;
    private const float Tiny = .05f;

    /// <summary>Seconds until she leaves after she has healed the player.</summary>
    private const float SecondsToPack = .5f;

    private float _timeToDisappear;

    /// <summary>The nurse herself.</summary>
    public required Transform Healer { get; init; }

    /// <summary>The place for her patients.</summary>
    public required GameObject Place { get; init; }

    /// <summary>Particles where she comes and goes.</summary>
    public required ParticleSystem Puff { get; init; }

    /// <summary>The mode of the screen for her window. While it is open her time doesn't run.</summary>
    public required UiAnimState HealerState { get; init; }

    public required PoolData HealerPlacePoolData { get; init; }

    /// <summary>Seconds for which she stays.</summary>
    public float LifeTime { get; init; } = 120;

    [Runtime]
    public bool IsSummoned { get; private set; }

    public void OnSummoned()
    {
        IsSummoned = true;
        _timeToDisappear = LifeTime;
        Puff.Play();
        Healer.LocalScale = new(Tiny);
        Healer.ScaleTo(1, SecondsToCome).SetEase(Ease.OutBack).OnComplete(() => Place.Active = true);
    }

    protected override void OnCreate() =>
        Place.GetInChildren<HealerPlace>(inactive: true)!.HealedByHand += () => Later(SecondsToPack, GoHome);

    protected override void OnDisable()
    {
        IsSummoned = false;
        Place.Active = false;
    }

    protected override void OnFrame()
    {
        if (!IsSummoned || HealerState.IsActive)
            return;

        _timeToDisappear -= Time.Delta;
        if (_timeToDisappear <= 0)
            Disappear();
    }

    private void GoHome()
    {
        if (!IsSummoned)
            return;
        if (HealerState.IsActive)
            PlayerUiTriggerInteractor.Instance?.ClearAllRegistered();
        Disappear();
    }

    private void Disappear()
    {
        IsSummoned = false;
        Place.Active = false;
        Puff.Play();
        Healer
            .ScaleTo(Tiny, SecondsToGo)
            .SetEase(Ease.InBack)
            .OnComplete(() => Pools.TryReturn(HealerPlacePoolData, GameObject));
    }
}
