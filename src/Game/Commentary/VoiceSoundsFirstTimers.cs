/*
 * Ties items of VoiceEventsOneTimers to their sounds. OnStart hands each pair to Answer, which
 * adds a listener that passes the sound to Player when the item's Action is raised. Which time
 * counts as the first, and whether the player is still in the beginning, is settled by
 * VoiceEventsOneTimers or its callers, so no pair here has a condition of its own.
 */
using Oskel;

namespace Torvik.Commentary;

/// <summary>The remarks for the moments of <see cref="VoiceEventsOneTimers"/>, once in a player's life.</summary>
public sealed class VoiceSoundsFirstTimers : VoiceSounds
{
    public required VoiceEventsOneTimers OneTimerEvents { get; init; }

    /// <summary>
    /// A sound left null adds no listener. OnStart reads these once, so they have to be set when
    /// the object is built.
    /// </summary>
    public OskelSoundAsset? OnGameStartSound { get; init; }
    public OskelSoundAsset? OnWaitAfrontOfHubSound { get; init; }
    public OskelSoundAsset? OnFirstEnterHubSound { get; init; }
    public OskelSoundAsset? OnFirstEnterCaveSound { get; init; }
    public OskelSoundAsset? OnFirstStartMiningSound { get; init; }
    public OskelSoundAsset? OnSeeCageSound { get; init; }
    public OskelSoundAsset? OnGoblinInPortalSound { get; init; }
    public OskelSoundAsset? OnBuildShopSound { get; init; }
    public OskelSoundAsset? OnFirstEnterShopSound { get; init; }
    public OskelSoundAsset? OnFirstSellShopSound { get; init; }
    public OskelSoundAsset? OnBuildBlacksmithSound { get; init; }
    public OskelSoundAsset? OnFirstEnterBlacksmithSound { get; init; }
    public OskelSoundAsset? OnFirstUpgradePickaxeSound { get; init; }
    public OskelSoundAsset? OnFirstUpgradeWeaponSound { get; init; }
    public OskelSoundAsset? OnFirstBridgeBuiltSound { get; init; }
    public OskelSoundAsset? OnFirstBridgeMetSound { get; init; }
    public OskelSoundAsset? OnFirstBoostCollectedSound { get; init; }
    public OskelSoundAsset? OnFirstCurrencyCollectablesPickedSound { get; init; }
    public OskelSoundAsset? OnFirstCurrencyCollectablesShowedSound { get; init; }
    public OskelSoundAsset? OnFirstWaypointMetSound { get; init; }
    public OskelSoundAsset? OnSecondWaypointMetSound { get; init; }

    protected override void OnStart()
    {
        // GameStart only puts this item in a list, and Action is raised from a later Advance, so
        // even with a Delay of 0 it isn't raised while OneTimerEvents is still in its OnStart.
        Answer(OneTimerEvents.OnGameStart, OnGameStartSound);
        Answer(OneTimerEvents.OnWaitAfrontOfHub, OnWaitAfrontOfHubSound);
        Answer(OneTimerEvents.OnFirstEnterHub, OnFirstEnterHubSound);
        Answer(OneTimerEvents.OnFirstEnterCave, OnFirstEnterCaveSound);
        // Its item has no counter, so the sound can come again at later blows until
        // Beginning.IsOver.
        Answer(OneTimerEvents.OnFirstStartMining, OnFirstStartMiningSound);
        Answer(OneTimerEvents.OnSeeCage, OnSeeCageSound);
        Answer(OneTimerEvents.OnGoblinInPortal, OnGoblinInPortalSound);
        Answer(OneTimerEvents.OnBuildShop, OnBuildShopSound);
        Answer(OneTimerEvents.OnFirstEnterShop, OnFirstEnterShopSound);
        Answer(OneTimerEvents.OnFirstSellShop, OnFirstSellShopSound);
        Answer(OneTimerEvents.OnBuildBlacksmith, OnBuildBlacksmithSound);
        Answer(OneTimerEvents.OnFirstEnterBlacksmith, OnFirstEnterBlacksmithSound);
        Answer(OneTimerEvents.OnFirstUpgradePickaxe, OnFirstUpgradePickaxeSound);
        Answer(OneTimerEvents.OnFirstUpgradeWeapon, OnFirstUpgradeWeaponSound);
        Answer(OneTimerEvents.OnFirstBridgeBuilt, OnFirstBridgeBuiltSound);
        Answer(OneTimerEvents.OnFirstBridgeMet, OnFirstBridgeMetSound);
        Answer(OneTimerEvents.OnFirstBoostCollected, OnFirstBoostCollectedSound);
        Answer(OneTimerEvents.OnFirstCurrencyCollectablesPicked, OnFirstCurrencyCollectablesPickedSound);
        Answer(OneTimerEvents.OnFirstCurrencyCollectablesShowed, OnFirstCurrencyCollectablesShowedSound);
        Answer(OneTimerEvents.OnFirstWaypointMet, OnFirstWaypointMetSound);
        // A further sound needs its own Answer call here, as a property alone is tied to nothing.
        Answer(OneTimerEvents.OnSecondWaypointMet, OnSecondWaypointMetSound);
    }
}
