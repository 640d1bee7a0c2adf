using Torvik.Minimap;
using Torvik.Places;
using Torvik.States;

namespace Torvik.Commentary;

/// <summary>
/// Gets a call for every moment that is worth a remark: <c>VoiceEvents.Instance?.ChestOpen()</c>. Whether there is one
/// depends on the moment's item. A new player hears no remarks about halls and fights.
/// </summary>
public sealed class VoiceEvents : MonoSingleton<VoiceEvents>
{
    private readonly VoiceAttempts _attempts = new();

    public VoiceEventsItem OnShopEnter { get; init; } = new();
    public VoiceEventsItem OnShopSell { get; init; } = new();
    public VoiceEventsItem OnShopExit { get; init; } = new();
    public VoiceEventsItem OnBlacksmithEnter { get; init; } = new();
    public VoiceEventsItem OnBlacksmithUpgradePickaxe { get; init; } = new();
    public VoiceEventsItem OnBlacksmithUpgradeWeapon { get; init; } = new();
    public VoiceEventsItem OnBlacksmithExit { get; init; } = new();
    public VoiceEventsItem OnCaveEnter { get; init; } = new();
    public VoiceEventsItem OnCaveExit { get; init; } = new();
    public VoiceEventsItem OnHubEnter { get; init; } = new();
    public VoiceEventsItem OnHubExit { get; init; } = new();
    public VoiceEventsItem OnMiningStart { get; init; } = new();
    public VoiceEventsItem OnMinedRock { get; init; } = new();
    public VoiceEventsItem OnPickedOre { get; init; } = new();
    public VoiceEventsItem OnMiningAreaCleared { get; init; } = new();
    public VoiceEventsItem OnBackpackFull { get; init; } = new();
    public VoiceEventsItem OnPickedCurrencyCollectable { get; init; } = new();
    public VoiceEventsItem OnCombatStart { get; init; } = new();
    public VoiceEventsItem OnEnemyKill { get; init; } = new();
    public VoiceEventsItem OnCombatZoneDone { get; init; } = new();
    public VoiceEventsItem OnChestOpen { get; init; } = new();
    public VoiceEventsItem OnWaypointMet { get; init; } = new();
    public VoiceEventsItem OnBoostCollected { get; init; } = new();
    public VoiceEventsItem OnBridgeMet { get; init; } = new();
    public VoiceEventsItem OnBridgeBuild { get; init; } = new();
    public VoiceEventsItem OnChickenKick { get; init; } = new();

    public void EnterShop() => _attempts.Begin(OnShopEnter);

    public void SellShop() => _attempts.Begin(OnShopSell);

    public void ExitShop() => _attempts.Begin(OnShopExit);

    public void EnterBlacksmith() => _attempts.Begin(OnBlacksmithEnter);

    public void UpgradePickaxe() => _attempts.Begin(OnBlacksmithUpgradePickaxe);

    public void UpgradeWeapon() => _attempts.Begin(OnBlacksmithUpgradeWeapon);

    public void ExitBlacksmith() => _attempts.Begin(OnBlacksmithExit);

    public void EnterCave() => _attempts.Begin(OnCaveEnter);

    public void ExitCave() => _attempts.Begin(OnCaveExit);

    /// <summary>Called when the player has left the town for the hall of doors.</summary>
    public void EnterHub()
    {
        if (Beginning.IsOver)
            _attempts.Begin(OnHubEnter);
    }

    public void ExitHub() => _attempts.Begin(OnHubExit);

    /// <summary>Called for every blow at a rock.</summary>
    public void StartMining() => _attempts.Begin(OnMiningStart);

    /// <summary>Called when a relic was dug out of the rocks round it.</summary>
    public void MinedRock() => _attempts.Begin(OnMinedRock);

    /// <summary>Called when ore flies into the backpack, or the prize of a chunk was taken.</summary>
    public void PickedOre() => _attempts.Begin(OnPickedOre);

    public void MiningAreaCleared() => _attempts.Begin(OnMiningAreaCleared);

    /// <summary>
    /// Called when there is no room for ore that lies about. Only inside a cave, and not over its map.
    /// </summary>
    public void BackpackFull()
    {
        if (CaveTrigger.IsPlayerInCave && !MinimapUi.InMinimapView)
            _attempts.Begin(OnBackpackFull);
    }

    public void PickedCurrencyCollectable() => _attempts.Begin(OnPickedCurrencyCollectable);

    /// <summary>Called for every blow at an enemy.</summary>
    public void CombatStart()
    {
        if (Beginning.IsOver)
            _attempts.Begin(OnCombatStart);
    }

    public void EnemyKill() => _attempts.Begin(OnEnemyKill);

    public void CombatZoneDone() => _attempts.Begin(OnCombatZoneDone);

    public void ChestOpen() => _attempts.Begin(OnChestOpen);

    public void WaypointMet() => _attempts.Begin(OnWaypointMet);

    public void BoostCollected() => _attempts.Begin(OnBoostCollected);

    public void BridgeMet() => _attempts.Begin(OnBridgeMet);

    public void BridgeBuild() => _attempts.Begin(OnBridgeBuild);

    public void ChickenKick() => _attempts.Begin(OnChickenKick);

    protected override void OnFrame() => _attempts.Advance();

    protected override void OnDisable() => _attempts.End();
}
