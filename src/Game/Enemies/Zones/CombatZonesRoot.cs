namespace Torvik.Enemies.Zones;

/// <summary>Sets up all combat zones below it alike, whatever they say themselves.</summary>
[Order(-100)]
public sealed class CombatZonesRoot : Component
{
    private IReadOnlyList<CombatZone> _zones = [];

    /// <summary>Whether they stay won after this visit; null leaves it to them.</summary>
    public bool? IsSaving { get; init; }

    /// <summary>Whether they can be won again after a while; null leaves it to them.</summary>
    public bool? IsRestarting { get; init; }

    /// <summary>Seconds until they can be won again; null leaves it to them.</summary>
    public int? Cooldown { get; init; }

    /// <summary>Seconds for which they rest before they are as they were; null leaves it to them.</summary>
    public float? RestoreDuration { get; init; }

    /// <summary>None of them is won when it is entered.</summary>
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
