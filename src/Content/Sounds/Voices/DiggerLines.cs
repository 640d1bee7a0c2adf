/*
 * Offers the digger's remarks as sound assets, one property for each. The recurring ones take
 * their ready sets of recipes from DiggerSounds, while the others hand a sentence to Line, which
 * has Voices.Digger turn it into sound. Both ways end in Use, which gives the asset its clips and
 * the manner of choosing among them.
 */
using Oskel;

namespace Torvik.Content.Sounds;

/// <summary>The digger's remarks: those that come again and again, and those that come once.</summary>
[Content]
public static class DiggerLines
{
    /// <summary>
    /// The lambda receives the asset and fills it through Use. The whole array of variants is
    /// passed, not one of them, so the choice is left to the picker.
    /// </summary>
    public static OskelSoundAsset Hm => Assets.Asset<OskelSoundAsset>(line => line.Use(DiggerSounds.Hm));
    public static OskelSoundAsset Agreed => Assets.Asset<OskelSoundAsset>(line => line.Use(DiggerSounds.Agreed));
    public static OskelSoundAsset Oh => Assets.Asset<OskelSoundAsset>(line => line.Use(DiggerSounds.Oh));
    public static OskelSoundAsset Ooh => Assets.Asset<OskelSoundAsset>(line => line.Use(DiggerSounds.Ooh));
    public static OskelSoundAsset Ahh => Assets.Asset<OskelSoundAsset>(line => line.Use(DiggerSounds.Ahh));
    public static OskelSoundAsset Phew => Assets.Asset<OskelSoundAsset>(line => line.Use(DiggerSounds.Phew));
    public static OskelSoundAsset Oof => Assets.Asset<OskelSoundAsset>(line => line.Use(DiggerSounds.Oof));
    public static OskelSoundAsset Hup => Assets.Asset<OskelSoundAsset>(line => line.Use(DiggerSounds.Hup));
    public static OskelSoundAsset Ha => Assets.Asset<OskelSoundAsset>(line => line.Use(DiggerSounds.Ha));
    public static OskelSoundAsset Chuckle => Assets.Asset<OskelSoundAsset>(line => line.Use(DiggerSounds.Chuckle));
    /// <summary>
    /// Has two variants, the fewest of these sets; the others have three or four.
    /// </summary>
    public static OskelSoundAsset HumsOfHome =>
        Assets.Asset<OskelSoundAsset>(line => line.Use(DiggerSounds.HumsOfHome));

    /// <summary>
    /// The property's own name travels along with the sentence, because the compiler fills it in
    /// for Line. Renaming a property from here on therefore changes the name given to its asset,
    /// and changing the sentence changes the sound.
    /// </summary>
    public static OskelSoundAsset Back => Line("Where was I? Ah.");
    public static OskelSoundAsset FirstCave => Line("Dear tenant. Hm!");
    public static OskelSoundAsset Waits => Line("Well? Off we go!");
    public static OskelSoundAsset CageSeen => Line("Hold on in there!");
    public static OskelSoundAsset HenSaved => Line("And the hen. Naturally.");
    public static OskelSoundAsset FirstStall => Line("Anybody want stones?");
    public static OskelSoundAsset StallBuilt => Line("Look, it has a roof!");
    public static OskelSoundAsset SmithyBuilt => Line("I paid for that!");
    public static OskelSoundAsset FirstHall => Line("Doors. So many doors.");
    public static OskelSoundAsset FirstBlow => Line("Right, then!");
    public static OskelSoundAsset FirstSale => Line("So that is what stones are for.");
    public static OskelSoundAsset FirstSmithy => Line("Warm in here.");
    public static OskelSoundAsset FirstPickaxe => Line("Now that is a pickaxe!");
    public static OskelSoundAsset FirstWeapon => Line("It will do for a clerk!");
    public static OskelSoundAsset FirstPrizeSeen => Line("And what are you?");
    public static OskelSoundAsset FirstPrizeTaken => Line("Mine, I should think.");
    public static OskelSoundAsset FirstWaypoint => Line("I can find this again.");
    public static OskelSoundAsset SecondWaypoint => Line("And this, too.");
    public static OskelSoundAsset FirstBoost => Line("Ooh, that tickles!");
    public static OskelSoundAsset FirstBridgeSeen => Line("That was a bridge, once.");
    public static OskelSoundAsset FirstBridgeBuilt => Line("After you, then!");

    /// <summary>A remark. Only the melody of the words is heard.</summary>
    private static OskelSoundAsset Line(
        string words,
        [System.Runtime.CompilerServices.CallerMemberName] string name = ""
    ) => Assets.Asset<OskelSoundAsset>(line => line.Use(Voices.Digger.Say(words)), name);

    /// <summary>
    /// An extension method, so that a lambda can set up its asset in one expression. Thanks to
    /// params it takes a finished array as it is.
    /// </summary>
    private static void Use(this OskelSoundAsset line, params AudioClipReference[] clips)
    {
        // Replaces the asset's clips rather than adding to them, so one call has to bring them
        // all.
        line.ClipAssetReferences = clips;
        // Set for every remark alike. The picker draws at random without repeating itself, which
        // matters where there are several variants.
        line.PickerData = OskelClipReferencePickerData.Of<RandomNonRepetitiveClipReferencePicker>();
    }
}
