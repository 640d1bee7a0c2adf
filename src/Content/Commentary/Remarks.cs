/*
 * Puts together the digger's voice for the main scene. Build makes one player, one set of
 * repeatable events and one set of first-time events, then joins them to the lines through two
 * components, one for everyday remarks and one for firsts. Both share the same player, but each
 * speaks through a sound source of its own, with its own priority. Timing and words are kept
 * apart: Moments and FirstTimes say when and how often, Build says what. A new remark therefore
 * usually needs an entry in both places.
 */
using Oskel;
using Torvik.Commentary;
using Torvik.Content.Sounds;
using Torvik.Content.Town;

namespace Torvik.Content.Commentary;

/// <summary>
/// What the digger has to say about it all, and how seldom. Remarks on things that happen at every blow are followed by
/// a long silence, so that nobody ever waits for him to stop.
/// </summary>
[Content]
public static class Remarks
{
    /// <summary>Priorities: the smaller the number, the more important the remark.</summary>
    private const byte OnceInALifePriority = 40;
    /// <summary>
    /// Has to stay the larger number of the two, or everyday chatter would count for as much as a
    /// line that is heard once. Each value reaches its own sound source through Mouth.
    /// </summary>
    private const byte UsualPriority = 60;

    /// <summary>
    /// The scene gets its voice from this one call. The player and both event sets are made first,
    /// as locals, because they are needed twice: as children of the object, and as references
    /// inside the two sound components.
    /// </summary>
    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Build()
    {
        var player = new VoicePlayer();
        var events = Moments();
        // Has to be given the same events object that goes into the scene. A second call of
        // Moments would compile just as well, but the first-time events would then hold a set that
        // nothing else here refers to.
        var firstTimes = FirstTimes(events);
        // The children are made from top to bottom, and the two mouths come before the sound
        // components for that reason: their out variables, usual and once, have no value until
        // Mouth has run. Moving a mouth below its user does not compile.
        return new GameObject("Remarks")
        {
            player,
            events,
            firstTimes,
            Mouth("Usual", UsualPriority, out var usual),
            Mouth("Once in a life", OnceInALifePriority, out var once),
            new VoiceSoundsGeneric
            {
                SoundSource = usual,
                Events = events,
                Player = player,
                OnShopEnterSound = DiggerLines.Phew,
                OnShopSellSound = DiggerLines.Agreed,
                OnShopExitSound = DiggerLines.Chuckle,
                OnBlacksmithEnterSound = DiggerLines.Hm,
                OnBlacksmithUpgradePickaxeSound = DiggerLines.Ha,
                OnBlacksmithUpgradeWeaponSound = DiggerLines.Ha,
                OnBlacksmithExitSound = DiggerLines.HumsOfHome,
                OnCaveEnterSound = DiggerLines.Hm,
                OnCaveExitSound = DiggerLines.HumsOfHome,
                OnHubEnterSound = DiggerLines.Hm,
                OnMiningStartSound = DiggerLines.Hup,
                OnMinedRockSound = DiggerLines.Ahh,
                OnPickedOreSound = DiggerLines.Oh,
                OnMiningAreaClearedSound = DiggerLines.Ahh,
                OnBackpackFullSound = DiggerLines.Oof,
                OnCombatStartSound = DiggerLines.Hup,
                OnEnemyKillSound = DiggerLines.Ha,
                OnCombatZoneDoneSound = DiggerLines.Phew,
                OnChestOpenSound = DiggerLines.Ooh,
                OnBoostCollectedSound = DiggerLines.Ooh,
                OnBridgeBuildSound = DiggerLines.Ahh,
                OnChickenKickSound = DiggerLines.Chuckle,
            },
            new VoiceSoundsFirstTimers
            {
                SoundSource = once,
                OneTimerEvents = firstTimes,
                Player = player,
                OnGameStartSound = DiggerLines.Back,
                OnFirstEnterCaveSound = DiggerLines.FirstCave,
                OnWaitAfrontOfHubSound = DiggerLines.Waits,
                OnSeeCageSound = DiggerLines.CageSeen,
                OnGoblinInPortalSound = DiggerLines.HenSaved,
                OnFirstEnterShopSound = DiggerLines.FirstStall,
                OnBuildShopSound = DiggerLines.StallBuilt,
                OnBuildBlacksmithSound = DiggerLines.SmithyBuilt,
                OnFirstEnterHubSound = DiggerLines.FirstHall,
                OnFirstStartMiningSound = DiggerLines.FirstBlow,
                OnFirstSellShopSound = DiggerLines.FirstSale,
                OnFirstEnterBlacksmithSound = DiggerLines.FirstSmithy,
                OnFirstUpgradePickaxeSound = DiggerLines.FirstPickaxe,
                OnFirstUpgradeWeaponSound = DiggerLines.FirstWeapon,
                OnFirstCurrencyCollectablesShowedSound = DiggerLines.FirstPrizeSeen,
                OnFirstCurrencyCollectablesPickedSound = DiggerLines.FirstPrizeTaken,
                OnFirstWaypointMetSound = DiggerLines.FirstWaypoint,
                OnSecondWaypointMetSound = DiggerLines.SecondWaypoint,
                OnFirstBoostCollectedSound = DiggerLines.FirstBoost,
                OnFirstBridgeMetSound = DiggerLines.FirstBridgeSeen,
                OnFirstBridgeBuiltSound = DiggerLines.FirstBridgeBuilt,
            },
        };
    }

    /// <summary>
    /// Timing of what can happen again and again. Long silences go to what happens often or has
    /// little news in it, such as 240 for entering the shop, and short ones to rarer deeds, such as
    /// 12 for an upgrade. Delays leave room for whatever else is heard at that moment. Prizes
    /// picked up, waypoints met and bridges met are timed here too, although Build gives them words
    /// just among the firsts.
    /// </summary>
    private static VoiceEvents Moments() =>
        new()
        {
            // The digger puts his backpack down.
            OnShopEnter = Moment(delay: 0, silence: 240),
            // Barnaby and Hetta speak first.
            OnShopSell = Moment(delay: 1.9f, silence: 25, chance: .6f),
            OnShopExit = Moment(delay: .8f, silence: 240, chance: .5f),
            OnBlacksmithEnter = Moment(delay: 2, silence: 150),
            OnBlacksmithUpgradePickaxe = Moment(delay: .6f, silence: 12, chance: .7f),
            OnBlacksmithUpgradeWeapon = Moment(delay: .6f, silence: 12, chance: .7f),
            OnBlacksmithExit = Moment(delay: 1.5f, silence: 240, chance: .5f),
            OnCaveEnter = Moment(delay: 1.4f, silence: 90, chance: .6f),
            OnCaveExit = Moment(delay: 2.4f, silence: 240, chance: .6f),
            OnHubEnter = Moment(delay: 1, silence: 180),
            OnMiningStart = Moment(delay: 0, silence: 70),
            OnMinedRock = Moment(delay: 1, silence: 30),
            OnPickedOre = Moment(delay: .4f, silence: 300),
            OnMiningAreaCleared = Moment(delay: 1.8f, silence: 20),
            OnBackpackFull = Moment(delay: .3f, silence: 45),
            OnPickedCurrencyCollectable = Moment(delay: .5f, silence: 5),
            OnCombatStart = Moment(delay: 0, silence: 60),
            OnEnemyKill = Moment(delay: .35f, silence: 40),
            OnCombatZoneDone = Moment(delay: 1.5f, silence: 20),
            OnChestOpen = Moment(delay: .8f, silence: 15, chance: .8f),
            OnWaypointMet = Moment(delay: .8f, silence: 5),
            OnBoostCollected = Moment(delay: .3f, silence: 60),
            OnBridgeMet = Moment(delay: .6f, silence: 30),
            OnBridgeBuild = Moment(delay: 1.2f, silence: 20),
            OnChickenKick = Moment(delay: .25f, silence: 8, chance: .5f),
        };

    /// <summary>
    /// Timing of the firsts. Most have a silence of 0, since a line that is meant for one occasion
    /// needs no pause before its next. Two differ: waiting in front of the hall has 25, and the
    /// first blow has 600. Several delays are longer or shorter than those of the everyday event
    /// for the same deed, so change the two with an eye on each other.
    /// </summary>
    private static VoiceEventsOneTimers FirstTimes(VoiceEvents events) =>
        new()
        {
            Events = events,
            // Pomfrey, who stands nearest, speaks first.
            OnGameStart = Moment(delay: 3.5f, silence: 0),
            OnFirstEnterCave = Moment(delay: .5f, silence: 0),
            OnWaitAfrontOfHub = Moment(delay: .3f, silence: 25),
            OnSeeCage = Moment(delay: .4f, silence: 0),
            OnGoblinInPortal = Moment(delay: .3f, silence: 0),
            OnFirstEnterShop = Moment(delay: 1.4f, silence: 0),
            OnBuildShop = Moment(delay: .2f, silence: 0),
            OnBuildBlacksmith = Moment(delay: .2f, silence: 0),
            OnFirstEnterHub = Moment(delay: 1.5f, silence: 0),
            OnFirstStartMining = Moment(delay: .3f, silence: 600),
            OnFirstSellShop = Moment(delay: 2, silence: 0),
            OnFirstEnterBlacksmith = Moment(delay: 2.1f, silence: 0),
            OnFirstUpgradePickaxe = Moment(delay: .7f, silence: 0),
            OnFirstUpgradeWeapon = Moment(delay: .7f, silence: 0),
            OnFirstCurrencyCollectablesShowed = Moment(delay: 1, silence: 0),
        };

    /// <summary>
    /// Makes a new item at each call, so no two events share one. Moment(delay: 1.9f, silence: 25,
    /// chance: .6f) becomes Delay 1.9, NextInvokeTime 25 and Chance .6; without a chance the item
    /// gets 1. Callers name the arguments because delay and silence are both floats and would swap
    /// unnoticed.
    /// </summary>
    private static VoiceEventsItem Moment(float delay, float silence, float chance = 1) =>
        new()
        {
            Delay = delay,
            NextInvokeTime = silence,
            Chance = chance,
        };

    /// <summary>
    /// Returns the object for the scene and hands out its sound source for the component that
    /// speaks through it. The brackets round the assignment matter: without them the compiler would
    /// take it for setting a property called source, not for adding a child.
    /// </summary>
    private static GameObject Mouth(string name, byte priority, out OskelSoundSource source) =>
        new(name)
        {
            (source = new OskelSoundSource { SoundSettings = new OskelSoundSettings { Priority = priority } }),
            new OskelSoundDefaultLifetime(),
        };
}
