/*
 * Turns the recipes of the sound classes into the sound assets that game code plays. Each property
 * gives Assets.Asset a callback, and the callback calls Use to set the clips, the way of picking
 * among them and the limit on simultaneous sounds. The recipe field is read inside that callback.
 * To add a sound, write its recipe in one of the sound classes and then a property here with a
 * limit that suits how often it comes.
 */
using Oskel;

namespace Torvik.Content.Sounds;

/// <summary>
/// The sounds that several objects of the game share. A sound of only one object stands with that object. A limit keeps
/// fifty rocks from breaking louder than one.
/// </summary>
[Content]
public static class GameSounds
{
    /// <summary>
    /// The limit counts playing sounds, not clips. Here a fifth blow is refused while four still
    /// ring.
    /// </summary>
    public static OskelSoundAsset PickOnStone =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, MiningSounds.PickOnStone));
    /// <summary>
    /// Tighter than the blows, since many rocks can break at one moment.
    /// </summary>
    public static OskelSoundAsset RockBreaks =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(3, MiningSounds.RockBreaks));
    /// <summary>
    /// The highest limit here, because ore arrives in quick bursts and a lower one would swallow
    /// more of the pieces.
    /// </summary>
    public static OskelSoundAsset OreCollected =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(6, MiningSounds.OreCollected));
    /// <summary>
    /// With a limit of 1, a second chunk cleared while the first still sounds stays silent.
    /// </summary>
    public static OskelSoundAsset ChunkCleared =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(1, MiningSounds.ChunkCleared));
    public static OskelSoundAsset BackpackFull =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, MiningSounds.BackpackFull));

    /// <summary>
    /// One more voice than most sounds get, for coins picked up in a row. The recipe has six
    /// siblings, so even five at once need not share a clip.
    /// </summary>
    public static OskelSoundAsset Coin => Assets.Asset<OskelSoundAsset>(sound => sound.Use(5, TradeSounds.Coin));
    /// <summary>
    /// Three siblings under a limit of four: when four pours overlap, at least two use the same
    /// clip.
    /// </summary>
    public static OskelSoundAsset CoinsPour =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, TradeSounds.CoinsPour));
    public static OskelSoundAsset UpgradeBought =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, TradeSounds.UpgradeBought));
    public static OskelSoundAsset Refused => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, TradeSounds.Refused));
    public static OskelSoundAsset ExperienceTick =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, TradeSounds.ExperienceTick));
    /// <summary>
    /// A single recipe, which params wraps into an array of one. The limit of 1 keeps two fanfares
    /// from playing over each other; the same holds for the victory.
    /// </summary>
    public static OskelSoundAsset LevelUp => Assets.Asset<OskelSoundAsset>(sound => sound.Use(1, TradeSounds.LevelUp));
    public static OskelSoundAsset Victory => Assets.Asset<OskelSoundAsset>(sound => sound.Use(1, TradeSounds.Victory));

    /// <summary>
    /// A fast wheel ticks again before the last tick has faded, so up to three may overlap.
    /// </summary>
    public static OskelSoundAsset WheelTick =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(3, PrizeSounds.WheelTick));
    public static OskelSoundAsset LampOn => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, PrizeSounds.LampOn));
    public static OskelSoundAsset Key => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, PrizeSounds.Key));
    public static OskelSoundAsset Merge => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, PrizeSounds.Merge));
    public static OskelSoundAsset Mill => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, PrizeSounds.Mill));
    public static OskelSoundAsset Reward => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, PrizeSounds.Reward));

    public static OskelSoundAsset Swing => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, FightSounds.Swing));
    public static OskelSoundAsset HeavySwing =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, FightSounds.HeavySwing));
    public static OskelSoundAsset HitBody => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, FightSounds.HitBody));
    /// <summary>
    /// Unlike the other fight sounds, it is held to one at a time.
    /// </summary>
    public static OskelSoundAsset Faint => Assets.Asset<OskelSoundAsset>(sound => sound.Use(1, FightSounds.Faint));
    public static OskelSoundAsset HitMetal =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, FightSounds.HitMetal));
    public static OskelSoundAsset ShovelClonk =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, FightSounds.ShovelClonk));
    public static OskelSoundAsset PanBong => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, FightSounds.PanBong));
    /// <summary>
    /// Two at once, half of what the blows around it may have.
    /// </summary>
    public static OskelSoundAsset RamThud => Assets.Asset<OskelSoundAsset>(sound => sound.Use(2, FightSounds.RamThud));
    public static OskelSoundAsset SwordRing =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, FightSounds.SwordRing));
    public static OskelSoundAsset PeaPop => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, FightSounds.PeaPop));
    public static OskelSoundAsset Explosion =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, FightSounds.Explosion));
    public static OskelSoundAsset Staple => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, FightSounds.Staple));
    public static OskelSoundAsset Stamp => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, FightSounds.Stamp));
    public static OskelSoundAsset Shatter => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, FightSounds.Shatter));
    public static OskelSoundAsset Fireball =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, FightSounds.Fireball));
    public static OskelSoundAsset Splash => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, FightSounds.Splash));

    /// <summary>
    /// The creature sounds allow four voices each. The limit belongs to the asset, so squeaks do
    /// not use up the room for growls.
    /// </summary>
    public static OskelSoundAsset NibSqueaks =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, CreatureSounds.NibSqueaks));
    public static OskelSoundAsset ClerkMutters =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, CreatureSounds.ClerkMutters));
    public static OskelSoundAsset NibGivesUp =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, CreatureSounds.NibGivesUp));
    public static OskelSoundAsset Growl => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, CreatureSounds.Growl));
    public static OskelSoundAsset BigGrowl =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, CreatureSounds.BigGrowl));
    public static OskelSoundAsset Roar => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, CreatureSounds.Roar));
    public static OskelSoundAsset Burp => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, CreatureSounds.Burp));
    public static OskelSoundAsset Spit => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, CreatureSounds.Spit));
    public static OskelSoundAsset Wings => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, CreatureSounds.Wings));
    public static OskelSoundAsset RatChatter =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, CreatureSounds.RatChatter));

    /// <summary>
    /// The sounds of the world allow four voices each, except the portal.
    /// </summary>
    public static OskelSoundAsset DoorOpens =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, WorldSounds.DoorOpens));
    public static OskelSoundAsset CageRattles =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, WorldSounds.CageRattles));
    public static OskelSoundAsset BuildingRises =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, WorldSounds.BuildingRises));
    public static OskelSoundAsset ChestOpens =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, WorldSounds.ChestOpens));
    public static OskelSoundAsset ItemLands =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, WorldSounds.ItemLands));
    public static OskelSoundAsset Potion => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, WorldSounds.Potion));
    public static OskelSoundAsset Lever => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, WorldSounds.Lever));
    public static OskelSoundAsset Rumble => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, WorldSounds.Rumble));
    /// <summary>
    /// One voice is enough for a sound of 3.2 seconds, and a second portal opening meanwhile is not
    /// heard.
    /// </summary>
    public static OskelSoundAsset Portal => Assets.Asset<OskelSoundAsset>(sound => sound.Use(1, WorldSounds.Portal));

    /// <summary>
    /// Each ground has an asset of its own and so its own count: four steps on stone and four on
    /// gravel can sound together.
    /// </summary>
    public static OskelSoundAsset StepOnStone =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, FootstepSounds.Stone));
    public static OskelSoundAsset StepOnGravel =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, FootstepSounds.Gravel));
    public static OskelSoundAsset StepOnGrass =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, FootstepSounds.Grass));
    public static OskelSoundAsset StepOnWood =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, FootstepSounds.Wood));
    public static OskelSoundAsset StepOnSnow =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, FootstepSounds.Snow));
    public static OskelSoundAsset StepOnMetal =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, FootstepSounds.Metal));
    public static OskelSoundAsset StepOnCarpet =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, FootstepSounds.Carpet));
    public static OskelSoundAsset StepOnPaper =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, FootstepSounds.Paper));
    public static OskelSoundAsset StepInWater =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, FootstepSounds.Water));

    /// <summary>
    /// Two voices, so a fast second click is still heard but a burst of clicks does not pile up.
    /// </summary>
    public static OskelSoundAsset Click => Assets.Asset<OskelSoundAsset>(sound => sound.Use(2, ScreenSounds.Click));
    /// <summary>
    /// Opening and closing are separate assets, so a screen that closes at once does not compete
    /// with its own opening sound.
    /// </summary>
    public static OskelSoundAsset ScreenOpens =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, ScreenSounds.Open));
    public static OskelSoundAsset ScreenCloses =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, ScreenSounds.Close));
    public static OskelSoundAsset Notice => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, ScreenSounds.Notice));

    /// <summary>
    /// The index is the rarity, from 0 for common to 3 for legendary, so the order of Rarities must
    /// match these four properties. Each has one clip, and the pick can only be that one.
    /// </summary>
    public static OskelSoundAsset CommonPrize =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, PrizeSounds.Rarities[0]));
    public static OskelSoundAsset RarePrize =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, PrizeSounds.Rarities[1]));
    public static OskelSoundAsset EpicPrize =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, PrizeSounds.Rarities[2]));
    public static OskelSoundAsset LegendaryPrize =>
        Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, PrizeSounds.Rarities[3]));

    /// <summary>Plays one of the clips each time, and never the same twice running.</summary>
    /// <param name="limit">The number of sounds that can be heard at once. More are refused.</param>
    public static void Use(this OskelSoundAsset sound, int limit, params ClipRecipe[] clips)
    {
        // An array of siblings arrives as it is, and single recipes are gathered into a new one. A
        // call without clips compiles too and leaves the asset with nothing to pick from. Calling
        // Use again replaces the former clips, picker and limit.
        sound.ClipAssetReferences = clips;
        // This is what sets these sounds apart from GameLoops, whose own Use takes one clip with a
        // single-clip picker and sets no limit.
        sound.PickerData = OskelClipReferencePickerData.Of<RandomNonRepetitiveClipReferencePicker>();
        // Set per asset, so the same recipe used in two assets would be counted separately.
        sound.SimultaneousPlaybackLimit = limit;
    }
}
