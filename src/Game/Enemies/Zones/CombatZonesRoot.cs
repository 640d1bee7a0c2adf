namespace Torvik.Enemies.Zones;

/// <summary>Gives all combat zones below it the same settings, whatever their own are.</summary>
[Order(-100)]
public sealed class CombatZonesRoot : Component
{
    private IReadOnlyList<CombatZone> _zones = [];

    /// <summary>Whether they stay won after this visit; null leaves their own setting.</summary>
    public bool? IsSaving { get; init; }

    /// <summary>Whether they can be won again after a while; null leaves their own setting.</summary>
    public bool? IsRestarting { get; init; }

    /// <summary>Seconds until they can be won again; null leaves their own setting.</summary>
    public int? Cooldown { get; init; }

    /// <summary>
    /// Seconds for which they rest before they are as they were before the fight; null leaves their own setting.
    /// </summary>
    public float? RestoreDuration { get; init; }

    /// <summary>True if they are all to be won anew each time the cave is entered.</summary>
    public bool ClearDataOnStart { get; init; }

    public void ClearData()
    {
        foreach (var zone in _zones)
            zone.ClearData();
    }

    protected override void OnCreate()
    {
        _zones = GetAllInChildren<CombatZone>(inactive: true);
        foreach (var zone in _zones)
            SetUp(zone);
    }

    protected override void OnStart()
    {
        if (ClearDataOnStart)
            ClearData();
    }

    private void SetUp(CombatZone zone)
    {
        if (IsSaving is { } isSaving)
            zone.Need<CombatZoneSave>().IsSaving = isSaving;
        var restarter = zone.Get<CombatZoneRestarter>();
        if (IsRestarting == false)
            restarter?.Destroy();
        else if (IsRestarting == true && restarter is null)
            zone.GameObject.Add(restarter = new CombatZoneRestarter());
        if (Cooldown is { } cooldown)
            restarter?.Cooldown = cooldown;
        if (RestoreDuration is { } duration)
            zone.SetRestoreDuration(duration);
    }
}
