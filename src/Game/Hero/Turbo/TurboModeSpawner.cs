using Torvik.Collectables;
using Torvik.Monetization;

namespace Torvik.Hero.Turbo;

/// <summary>Fills up again some time after its bottle was taken. All of them share that time.</summary>
public sealed class TurboModeSpawner : Component
{
    private readonly IntRemoteValue _respawnCooldown = new("turbo_mode_respawn_cooldown", 600);
    private readonly IntRemoteValue _noAdsRespawnCooldown = new("turbo_mode_no_ads_respawn_cooldown", 60);
    private readonly IDataProperty<DateTime> _respawnTime = GetRespawnTime();

    private CollectableDropper _dropper = null!;

    /// <summary>Shown while there is no bottle.</summary>
    public required GameObject CanvasHighlight { get; init; }

    public bool IsSpawned => _dropper.DroppedCount > 0;

    private int Cooldown =>
        AdsConfig.Instance.IsRewardedVideosDisabled ? _noAdsRespawnCooldown.Value : _respawnCooldown.Value;

    internal static IDataProperty<DateTime> GetRespawnTime() =>
        DataSaveManager.Instance.GetDateTimeProperty("turbo_mode_respawn_time");

    protected override void OnCreate()
    {
        base.OnCreate();
        _dropper = Need<CollectableDropper>();
        _dropper.Collected += OnCollected;
    }

    protected override void OnDestroy()
    {
        _dropper.Collected -= OnCollected;
        base.OnDestroy();
    }

    protected override void OnFrame()
    {
        if (!IsSpawned && IsDue())
            _dropper.Drop();
        if (CanvasHighlight.Active == IsSpawned)
            CanvasHighlight.Active = !IsSpawned;
    }

    /// <summary>A clock that was set back must not keep the bottle for ever.</summary>
    private bool IsDue()
    {
        var left = _respawnTime.Value - ServerTimeGetter.BestNow;
        return left <= TimeSpan.Zero || left > TimeSpan.FromSeconds(Cooldown);
    }

    private void OnCollected(ICollectable bottle) => _respawnTime.Value = ServerTimeGetter.BestNow.AddSeconds(Cooldown);
}
