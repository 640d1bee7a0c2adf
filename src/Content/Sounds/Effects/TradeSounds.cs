/*
 * Renders the sounds of money, purchases and experience. The seeded methods each fill a
 * SoundSketch and return the samples from Finish, and Siblings makes several variants of them.
 * Level-up and victory are single recipes without a seed, played by Fanfares from lists of notes
 * and start times.
 */
namespace Torvik.Content.Sounds;

/// <summary>Coins, purchases and progress.</summary>
public static class TradeSounds
{
    public static readonly ClipRecipe[] Coin = ClipRecipe.Siblings("coin", 6, PickCoin);
    public static readonly ClipRecipe[] CoinsPour = ClipRecipe.Siblings("coins_pour", 3, PourCoins);
    public static readonly ClipRecipe[] UpgradeBought = ClipRecipe.Siblings("upgrade_bought", 3, BuyUpgrade);
    public static readonly ClipRecipe[] Refused = ClipRecipe.Siblings("refused", 3, Refuse);
    public static readonly ClipRecipe[] ExperienceTick = ClipRecipe.Siblings("experience_tick", 3, TickExperience);
    /// <summary>
    /// Each note has its start time at the same place in the second list, so the two must stay
    /// equally long: four and four here, six and six for the victory.
    /// </summary>
    public static readonly ClipRecipe LevelUp = new(
        "level_up",
        () => Fanfares.Play(["C5", "E5", "G5", "C6"], [0, .13f, .26f, .42f], last: .75f, chord: ["G5", "E5"]),
        isSeamless: false
    );
    public static readonly ClipRecipe Victory = new(
        "victory",
        () =>
            Fanfares.Play(
                ["G4", "C5", "E5", "G5", "E5", "G5"],
                [0, .15f, .3f, .45f, .7f, .85f],
                last: 1.2f,
                chord: ["E5", "C5"]
            ),
        isSeamless: false
    );

    /// <summary>Two pings a fourth apart: the coin turns over once.</summary>
    private static float[] PickCoin(int seed)
    {
        var sound = new SoundSketch(.7f, seed);
        // Moves the coin by whole semitones, so that repeated coins stay in tune with each other.
        // A choice of 2 gives 1976 × 1.1225, about 2218 Hz.
        float pitch = 1976 * MathF.Pow(2, sound.Choose(3) / 12f);
        // The factor 1.3348 is five semitones, the fourth. The bell's .6674 is half of it and so
        // sings an octave below the second ping.
        return sound
            .Strike(.5f, Resonance.Coin, pitch, scatter: .004f)
            .Strike(.7f, Resonance.Coin, pitch * 1.3348f, at: .055f, scatter: .004f)
            .Bell(.22f, pitch * .6674f, fade: .35f, at: .055f, ratio: 2, brightness: 1.2f)
            .Noise(.25f, FilterKind.HighPass, 6000, fade: .01f)
            .Filter(FilterKind.LowPass, 9000)
            .Finish(-19);
    }

    private static float[] PourCoins(int seed)
    {
        var sound = new SoundSketch(1.9f, seed);
        for (int coin = 0; coin < 46; coin++)
        {
            float share = coin / 46f;
            // An exponent below 1 makes the pour thicken: the gaps shrink from about .044 to .021
            // seconds before the random shift. The last coin falls by about 1.16, ahead of the
            // closing one at 1.25.
            float at = 1.15f * MathF.Pow(share, .85f) + sound.Between(0, .03f);
            // Later coins are quieter, down to about .61 of the drawn gain. The hiss below uses
            // the same gain and time, so it sticks to its coin.
            float gain = sound.Between(.12f, .5f) * (1 - .4f * share);
            sound.Strike(gain, Resonance.Coin, sound.Between(1500, 3100), at, scatter: .03f);
            sound.Noise(gain * .3f, FilterKind.HighPass, 5000, fade: .012f, at: at);
        }
        return sound
            .Noise(.16f, FilterKind.BandPass, (2600, 3800), fade: .9f, attack: .1f, flutter: .7f)
            .Strike(.7f, Resonance.Coin, 2093, at: 1.25f, scatter: .004f)
            .Filter(FilterKind.LowPass, 8000)
            .Finish(-18, 200);
    }

    /// <summary>One blow on the anvil, and the new edge glitters.</summary>
    private static float[] BuyUpgrade(int seed)
    {
        var sound = new SoundSketch(1.5f, seed);
        // Blade and bells share this key of whole semitones, so the glitter is in tune with the
        // blow.
        float key = MathF.Pow(2, sound.Choose(3) / 12f);
        sound
            .Noise(.6f, FilterKind.HighPass, 3500, fade: .02f)
            .Tone(.6f, (240, 110), fade: .08f, glide: .01f)
            .Strike(.45f, Resonance.Blade, 1046.5f * key, scatter: .003f)
            .Swish(.25f, (900, 5200), seconds: .4f, at: .05f);
        float at = .12f;
        // A major third, a fifth and an octave above the blade's note, as factors. The bells start
        // at .12, .185, .25 and .315.
        foreach (float ratio in new[] { 1f, 1.26f, 1.498f, 2f })
        {
            sound.Bell(.3f, 1046.5f * key * ratio, fade: .55f, at: at);
            at += .065f;
        }
        return sound.Finish(-16, 80);
    }

    /// <summary>Two low knocks a half step apart: no, but politely.</summary>
    private static float[] Refuse(int seed)
    {
        var sound = new SoundSketch(.4f, seed);
        // One size for both knocks, or the half step between 262 and 247 would drift. The wood
        // doubles each bell about an octave higher.
        float size = sound.Vary(.02f);
        return sound
            .Bell(.5f, 262 * size, fade: .1f, ratio: 1, brightness: 1.5f)
            .Strike(.2f, Resonance.Wood, 523 * size)
            .Bell(.5f, 247 * size, fade: .13f, at: .1f, ratio: 1, brightness: 1.5f)
            .Strike(.2f, Resonance.Wood, 494 * size, at: .1f)
            .Finish(-20, 80);
    }

    /// <summary>
    /// The second bell has twice the pitch of the first and a shorter fade, so it adds just a
    /// glint.
    /// </summary>
    private static float[] TickExperience(int seed)
    {
        var sound = new SoundSketch(.2f, seed);
        return sound
            .Bell(.5f, 1318.5f, fade: .08f, ratio: 2, brightness: .6f)
            .Bell(.2f, 2637, fade: .05f, at: .01f)
            .Finish(-25, 200);
    }
}
