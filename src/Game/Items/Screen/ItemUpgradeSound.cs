/*
 * Plays the same sound at each ItemUpgraded event, whatever the rarity or level, but only while
 * enabled, because the handler is added in OnEnable and removed in OnDisable.
 */
using Oskel;

namespace Torvik.Items;

/// <summary>Cards fly together and are a better item.</summary>
public sealed class ItemUpgradeSound : Component
{
    public required OskelSoundSourceCompatibilityWrapper Sound { get; init; }

    protected override void OnEnable()
    {
        base.OnEnable();
        InventoryEvents.Instance.ItemUpgraded += OnUpgraded;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        InventoryEvents.Instance.ItemUpgraded -= OnUpgraded;
    }

    private void OnUpgraded(Rarity rarity, int level) => Sound.PlaySound();
}
