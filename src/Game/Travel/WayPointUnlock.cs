using Torvik.Commentary;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Hud;
using Torvik.Localization;
using Torvik.Mining;

namespace Torvik.Travel;

/// <summary>
/// A waypoint. The player unlocks it by walking into it, or by winning the combat zone in which it is. That is saved
/// under the name of its object.
/// </summary>
public sealed class WayPointUnlock : Component
{
    /// <summary>
    /// The number of times that the player is told what a waypoint is good for. After that he knows, and sees it light
    /// up.
    /// </summary>
    private const int TimesToTell = 6;

    private readonly List<ParticleSystem> _particles = [];
    private readonly IDataProperty<int> _told = DataSaveManager.Instance.GetProperty("waypoints_told", 0);
    private BoolSaveContextProperty _isUnlocked = null!;
    private Collider _unlockTrigger = null!;
    private CombatZone? _combatZone;

    public required WayPointTransform WayPointTransform { get; set; }
    public GameObject? Sign { get; set; }

    /// <summary>The stone that takes the colour below when the waypoint is unlocked.</summary>
    public MeshRenderer? Stone { get; set; }
    public Color UnlockedTint { get; set; } = Color.White;

    public Signal OnUnlocked { get; } = [];

    public bool IsUnlocked => _isUnlocked.Value;

    public void Unlock()
    {
        if (IsUnlocked)
            return;

        _isUnlocked.Settle(true);
        OnUnlocked.Raise();
        VoiceEvents.Instance?.WaypointMet();
        Run(Announce());
        MarkAsUnlocked();
    }

    public void MarkAsUnlocked() => Show(true);

    protected override void OnCreate()
    {
        GameObject.GetAllInChildren(_particles, inactive: true);
        _unlockTrigger = Need<Collider>();
        _isUnlocked = new BoolSaveContextProperty(this, CaveKeys.Of(this, "waypoint"));
    }

    protected override void OnStart()
    {
        Show(IsUnlocked);
        if (!IsUnlocked)
            GuardBy(CombatZone.At(Transform.Position));
    }

    protected override void OnDestroy() => _combatZone.OrNull()?.OnCompleted.Remove(Unlock);

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.GameObject.Tag == TagTrigger.PlayerTag)
            Unlock();
    }

    /// <summary>
    /// Tells the player about the waypoint. It waits until a glowing prize nearby was taken: the words would seem to be
    /// about the prize.
    /// </summary>
    private IEnumerator<Wait> Announce()
    {
        yield return Wait.Until(() =>
            _combatZone.OrNull() is not { } zone || !zone.Prizes.Exists(static prize => prize.IsWaiting)
        );
        // The text says "here". A player who has gone home meanwhile is told at the next waypoint.
        PassingNote.Instance?.Tell(Explain);
    }

    private string? Explain()
    {
        if (!this.Exists() || PlayerFacade.Instance is not { IsInTown: false } || _told.Value >= TimesToTell)
            return null;

        _told.Value++;
        return LocalizationController.GetString("waypoint_lit", "");
    }

    private void GuardBy(CombatZone? zone)
    {
        if (zone is not { IsCompleted: false })
            return;

        _combatZone = zone;
        _unlockTrigger.Enabled = false;
        zone.OnCompleted.Add(Unlock);
    }

    private void Show(bool isUnlocked)
    {
        WayPointTransform.GameObject.Active = isUnlocked;
        if (Sign.Exists())
            Sign.Active = isUnlocked;
        if (isUnlocked && Stone.Exists())
            Stone.Tint = UnlockedTint;
        foreach (var particle in _particles)
        {
            if (isUnlocked)
                particle.Play();
            else
                particle.Stop();
        }
    }
}
