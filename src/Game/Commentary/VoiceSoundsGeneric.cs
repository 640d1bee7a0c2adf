/*
 * Ties items of VoiceEvents to sounds that may be heard repeatedly. OnStart passes each pair to
 * Answer, which listens to the item's Action and sends the sound to Player. Delay, Chance and the
 * silence between remarks are handled before that, in VoiceAttempts and VoiceEventsItem; a few
 * pairs add a condition that is asked when Action is raised.
 */
using Oskel;
using Torvik.Hero;
using Torvik.States;
using Torvik.Town;

namespace Torvik.Commentary;

/// <summary>The remarks for the moments of <see cref="VoiceEvents"/>, again and again.</summary>
public sealed class VoiceSoundsGeneric : VoiceSounds
{
    public required VoiceEvents Events { get; init; }

    public OskelSoundAsset? OnShopEnterSound { get; init; }
    public OskelSoundAsset? OnShopSellSound { get; init; }
    public OskelSoundAsset? OnShopExitSound { get; init; }
    public OskelSoundAsset? OnBlacksmithEnterSound { get; init; }
    public OskelSoundAsset? OnBlacksmithUpgradePickaxeSound { get; init; }
    public OskelSoundAsset? OnBlacksmithUpgradeWeaponSound { get; init; }
    public OskelSoundAsset? OnBlacksmithExitSound { get; init; }
    public OskelSoundAsset? OnCaveEnterSound { get; init; }
    public OskelSoundAsset? OnCaveExitSound { get; init; }
    public OskelSoundAsset? OnHubEnterSound { get; init; }
    public OskelSoundAsset? OnHubExitSound { get; init; }
    public OskelSoundAsset? OnMiningStartSound { get; init; }
    public OskelSoundAsset? OnMinedRockSound { get; init; }
    public OskelSoundAsset? OnPickedOreSound { get; init; }
    public OskelSoundAsset? OnMiningAreaClearedSound { get; init; }
    public OskelSoundAsset? OnBackpackFullSound { get; init; }
    public OskelSoundAsset? OnCombatStartSound { get; init; }
    public OskelSoundAsset? OnEnemyKillSound { get; init; }
    public OskelSoundAsset? OnCombatZoneDoneSound { get; init; }
    public OskelSoundAsset? OnChestOpenSound { get; init; }
    public OskelSoundAsset? OnBoostCollectedSound { get; init; }
    public OskelSoundAsset? OnBridgeBuildSound { get; init; }
    public OskelSoundAsset? OnChickenKickSound { get; init; }

    protected override void OnStart()
    {
        Answer(Events.OnShopEnter, OnShopEnterSound);
        Answer(Events.OnShopSell, OnShopSellSound);
        Answer(Events.OnShopExit, OnShopExitSound);
        Answer(Events.OnBlacksmithEnter, OnBlacksmithEnterSound);
        Answer(Events.OnBlacksmithUpgradePickaxe, OnBlacksmithUpgradePickaxeSound);
        Answer(Events.OnBlacksmithUpgradeWeapon, OnBlacksmithUpgradeWeaponSound);
        Answer(Events.OnBlacksmithExit, OnBlacksmithExitSound);
        Answer(Events.OnCaveEnter, OnCaveEnterSound);
        // Asked after the item's Delay, when somebody may have begun to speak. A refusal still
        // costs the item its silence, since TryInvoke clears CanInvoke after the raise whatever
        // the listeners did.
        Answer(Events.OnCaveExit, OnCaveExitSound, static () => !Townsperson.IsAnybodySpeaking);
        // No condition is needed, since EnterHub already asks Beginning.IsOver; the same goes for
        // CombatStart and its item.
        Answer(Events.OnHubEnter, OnHubEnterSound);
        Answer(Events.OnHubExit, OnHubExitSound);
        Answer(Events.OnMiningStart, OnMiningStartSound);
        Answer(Events.OnMinedRock, OnMinedRockSound);
        Answer(Events.OnMiningAreaCleared, OnMiningAreaClearedSound);
        Answer(Events.OnCombatStart, OnCombatStartSound);
        Answer(Events.OnEnemyKill, OnEnemyKillSound);
        Answer(Events.OnCombatZoneDone, OnCombatZoneDoneSound);
        Answer(Events.OnChestOpen, OnChestOpenSound);
        Answer(Events.OnBoostCollected, OnBoostCollectedSound);
        Answer(Events.OnBridgeBuild, OnBridgeBuildSound);
        // PickedOre begins its item during the beginning too, so the check has to be here.
        Answer(Events.OnPickedOre, OnPickedOreSound, static () => Beginning.IsOver);
        // BackpackFull checks the cave and the map when called; the fight is checked here, at the
        // raise, because one may start during Delay. Without a PlayerFacade the pattern fails and
        // nothing is said.
        Answer(
            Events.OnBackpackFull,
            OnBackpackFullSound,
            static () => Beginning.IsOver && PlayerFacade.Instance is { IsInCombat: false }
        );
        Answer(Events.OnChickenKick, OnChickenKickSound, static () => Beginning.IsOver);
    }
}
