using Torvik.Analytics;
using Torvik.Collectables;
using Torvik.Hero;
using Torvik.Localization;
using Torvik.Monetization;
using Torvik.StandingStill;
using Torvik.Ui;

namespace Torvik.Turbo;

/// <summary>
/// A stand with a bottle of charges. It fills up again some time after the bottle was taken, or for a film, that is a
/// video advertisement. All stands outside the arenas share that time.
/// </summary>
public sealed class TurboModeSpawner : Component
{
    private const float SecondsBetweenLooks = .5f;

    private readonly IntRemoteValue _arenaRespawnCooldown = new("turbo_mode_respawn_cooldown_for_arena", 180);

    private IDataProperty<DateTime> _respawnTime = null!;
    private CollectableDropper _dropper = null!;

    /// <summary>What is shown while there is no bottle.</summary>
    public required GameObject CanvasHighlight { get; init; }

    /// <summary>Says how long it takes until the next bottle.</summary>
    public required Label Text { get; init; }

    /// <summary>
    /// The place where the player can get a bottle at once for the <see cref="Film"/>; null if he can't.
    /// </summary>
    public UiTrigger? Place { get; init; }

    /// <summary>The film that he has to watch for it.</summary>
    public IRewardedAd? Film { get; init; }

    /// <summary>True for a stand in an arena. It has a time of its own, which begins with the arena.</summary>
    public bool IsInArena { get; init; }

    /// <summary>Raised when there is a bottle, or when there is none any more.</summary>
    public event Action? Changed;

    /// <summary>The time at which every stand outside the arenas has a bottle.</summary>
    public static DateTime RespawnTime
    {
        get => Shared.Value;
        set => Shared.Value = value;
    }

    /// <summary>The time until then.</summary>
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
        // Nobody should watch a film for a bottle for which he has no room.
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
        // A player who is elsewhere by now finds the bottle at his next visit.
        if (this.Exists())
            Look();
    }

    private void BeginAnew() => _respawnTime.Value = ServerTimeGetter.BestNow.AddSeconds(Cooldown);

    private void OnCollected(ICollectable bottle)
    {
        BeginAnew();
        // The bottle still counts as lying there when it reports that it was taken.
        Later(0, Look);
    }
}
