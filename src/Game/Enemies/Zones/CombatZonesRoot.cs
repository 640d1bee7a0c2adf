namespace Torvik.Enemies.Zones;

/// <summary>Sets up all combat zones below it alike, whatever they say themselves.</summary>
[Order(-100)]
public sealed class CombatZonesRoot : Component
{
    /// <summary>Whether they stay won after this visit; null leaves it to them.</summary>
    public bool? IsSaving { get; init; }

    /// <summary>Seconds until they can be won again; null leaves it to them.</summary>
    public int? Cooldown { get; init; }

    protected override void OnCreate()
    {
        foreach (var zone in GetAllInChildren<CombatZone>(inactive: true))
        {
            if (IsSaving is { } isSaving)
                zone.Need<CombatZoneSave>().IsSaving = isSaving;
            if (Cooldown is { } cooldown && zone.Get<CombatZoneRestarter>() is { } restarter)
                restarter.Cooldown = cooldown;
        }
    }
}
