using Torvik.Analytics;
using Torvik.Collectables;
using Torvik.Hero;
using Torvik.Localization;
using Torvik.Monetization;
using Torvik.StandingStill;
using Torvik.Ui;

namespace Torvik.Turbo;

/// <summary>
/// Fills up again some time after its bottle was taken, or for a film. All of them share that time.
/// </summary>
public sealed class TurboModeSpawner : Component
{
    private const float SecondsBetweenLooks = .5f;

    private readonly IntRemoteValue _arenaRespawnCooldown = new("turbo_mode_respawn_cooldown_for_arena", 180);

    private IDataProperty<DateTime> _respawnTime = null!;
    private CollectableDropper _dropper = null!;

    /// <summary>Shown while there is no bottle.</summary>
    public required GameObject CanvasHighlight { get; init; }

    /// <summary>Says how long that will be so.</summary>
    public required Label Text { get; init; }

    /// <summary>Who stops there may have one at once; null where nobody may.</summary>
    public UiTrigger? Place { get; init; }

    /// <summary>The price of that.</summary>
    public IRewardedAd? Film { get; init; }

    /// <summary>It has a time of its own, which begins with the arena.</summary>
    public bool IsInArena { get; init; }

    /// <summary>There is a bottle, or there is none any more.</summary>
    public event Action? Changed;

    /// <summary>When there is a bottle on every stand outside the arenas.</summary>
    public static DateTime RespawnTime
    {
        get => Shared.Value;
        set => Shared.Value = value;
    }

    /// <summary>Until then.</summary>
    public static TimeSpan TimeLeft => ServerTimeGetter.LeftUntil(RespawnTime, SharedCooldown);

    public bool IsSpawned => _dropper.DroppedCount > 0;

    private static IDataProperty<DateTime> Shared =>
        DataSaveManager.Instance.GetDateTimeProperty("turbo_mode_respawn_time");

    private static int SharedCooldown =>
        AdsConfig.Instance.IsRewardedVideosDisabled
            ? new IntRemoteValue("turbo_mode_no_ads_respawn_cooldown", 60).Value
            : new IntRemoteValue("turbo_mode_respawn_cooldown", 600).Value;

    private int Cooldown => IsInArena ? _arenaRespawnCooldown.Value : SharedCooldown;

    protected override void OnCreate()
    {
        _respawnTime = IsInArena ? DataSaveManager.Instance.GetDateTimeProperty("turbo_arena_respawn_time") : Shared;
        _dropper = Need<CollectableDropper>();
        _dropper.Collected += OnCollected;
        Place?.OnSelected.Add(OfferFilm);
    }

    protected override void OnDestroy() => _dropper.Collected -= OnCollected;

    protected override void OnEnable()
    {
        if (IsInArena)
            BeginAnew();
        Look();
        Every(SecondsBetweenLooks, Look);
    }

    private void Look()
    {
        if (IsSpawned)
            return;

        var left = ServerTimeGetter.LeftUntil(_respawnTime.Value, Cooldown);
        if (left == TimeSpan.Zero)
            _dropper.Drop();
        else
            Text.Text = TextFormatter.FormatTime(left);
        if (CanvasHighlight.Active == IsSpawned)
            Show();
        // Nobody sees a film for what he has no room for.
        if (Place is { } place)
            place.GameObject.Active =
                !IsSpawned && Film is { IsFree: false } && PlayerFacade.Instance?.Turbo is not { IsFull: true };
    }

    private void Show()
    {
        CanvasHighlight.Active = !IsSpawned;
        Changed?.Invoke();
    }

    private void OfferFilm()
    {
        if (PlayerFacade.Instance is { IsInCombat: true })
            return;

        GenericPopup.Ask(PopupSettings.YesOrNo("turbo", "turbo_film"), yesClicked: Watch);
    }

    private void Watch()
    {
        AdsAnalytics.Reward.SetReward("turbo", 1);
        Film!.Show(null, Refill, static () => { });
    }

    private void Refill()
    {
        _respawnTime.Value = ServerTimeGetter.BestNow;
        // A player who is elsewhere by now finds it at the next visit.
        if (this.Exists())
            Look();
    }

    private void BeginAnew() => _respawnTime.Value = ServerTimeGetter.BestNow.AddSeconds(Cooldown);

    private void OnCollected(ICollectable bottle)
    {
        BeginAnew();
        // It still lies there while it tells of it.
        Later(0, Look);
    }
}
