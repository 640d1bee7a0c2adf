/*
 * Synthesises the sounds of the prize screens and their props in code. The fields pair a clip name
 * with a method that renders it, and the one-shot props come as three siblings that differ by
 * seed. A seeded method makes a fresh SoundSketch, lays strikes, tones, bells and noise into it at
 * offsets in seconds, and ends with Finish, which yields the samples. The rarity reveals go
 * another way: they take a rarity instead of a seed and play instruments into a StereoSound.
 */
namespace Torvik.Content.Sounds;

/// <summary>Chests, cards and the Refund Wheel.</summary>
public static class PrizeSounds
{
    /// <summary>Common to legendary: each adds tones to the one before and rings longer.</summary>
    public static readonly ClipRecipe[] Rarities =
    [
        .. Enumerable
            .Range(0, 4)
            .Select(rarity => new ClipRecipe($"prize_rarity_{rarity}", () => Reveal(rarity), isSeamless: false)),
    ];
    public static readonly ClipRecipe[] WheelTick = ClipRecipe.Siblings("wheel_tick", 3, Tick);
    public static readonly ClipRecipe[] LampOn = ClipRecipe.Siblings("lamp_on", 3, SwitchOn);
    public static readonly ClipRecipe[] Key = ClipRecipe.Siblings("key", 3, TurnKey);
    public static readonly ClipRecipe[] Merge = ClipRecipe.Siblings("merge", 3, MergeItems);
    public static readonly ClipRecipe[] Mill = ClipRecipe.Siblings("mill", 3, GrindCards);
    public static readonly ClipRecipe[] Reward = ClipRecipe.Siblings("reward", 3, GiveReward);

    /// <summary>
    /// Expects a rarity from 0 to 3, the same number that GameSounds uses as index into Rarities.
    /// The sound lasts 1.4, 1.9, 2.4 or 2.9 seconds.
    /// </summary>
    private static StereoSound Reveal(int rarity)
    {
        // The order matters, since a rarity plays the first tones of this list: the lowest takes
        // G5 and D6.
        string[] tones = ["G5", "D6", "B5", "G6", "D6", "B6", "D7"];
        // Gives 2, 3, 4 and 7 tones. The legendary count uses up the whole list, so a higher count
        // needs more tones above.
        int count = 2 + rarity + (rarity == 3 ? 2 : 0);
        var sound = new StereoSound(1.4f + .5f * rarity);
        var chime = ChimeInstrument.Celesta();
        for (int i = 0; i < count; i++)
            chime.Play(sound, Sampling.Count(.075f * i), new Note(1, Pitch.ToFrequency(tones[i]), 1, i));
        // Epic and legendary put a brass chord under the chime, held for .9 and 1.1. The letter of
        // the tone goes in as a number, so G, D and B pass 71, 68 and 66, a different one for each
        // voice.
        if (rarity >= 2)
            foreach (string tone in new[] { "G3", "D4", "B4" })
                SawEnsemble
                    .Brass()
                    .Play(sound, 0, new Note(.5f + .2f * rarity, Pitch.ToFrequency(tone), .35f, tone[0]));
        if (rarity == 3)
            new Choir { Width = .5f }.Play(sound, 0, new Note(1.1f, Pitch.ToFrequency("D5"), .5f, 1));
        // The echo follows the last instrument so that it takes in the whole chord.
        new Echo(1.2f + .3f * rarity, Size: .9f).AddTo(sound, .2f);
        return sound.FadeOut(.4f).Master(-19 + rarity);
    }

    private static float[] Tick(int seed)
    {
        var sound = new SoundSketch(.12f, seed);
        return sound
            .Strike(.6f, Resonance.Wood, 1150 * sound.Vary(.04f))
            .Noise(.3f, FilterKind.BandPass, (3800, 2600), fade: .008f)
            .Finish(-23, 100);
    }

    /// <summary>
    /// Tin and bell share one size, which keeps the interval between them while the pitch varies.
    /// The low hum stays at 120.
    /// </summary>
    private static float[] SwitchOn(int seed)
    {
        var sound = new SoundSketch(.6f, seed);
        float size = sound.Vary(.04f);
        return sound
            .Strike(.5f, Resonance.Tin, 820 * size)
            .Bell(.25f, 880 * size, fade: .35f, at: .03f, ratio: 2, brightness: 1)
            .Tone(.12f, 120, fade: .3f, attack: .03f, at: .03f)
            .Finish(-21, 80);
    }

    private static float[] TurnKey(int seed)
    {
        var sound = new SoundSketch(.8f, seed);
        float size = sound.Vary(.05f);
        // Three teeth click at 0, .06 and .12, rising from 1900 to 2160 before scaling. The bolt
        // falls at .26, after the last of them.
        for (int tooth = 0; tooth < 3; tooth++)
            sound.Strike(.3f, Resonance.Steel, (1900 + 130 * tooth) * size, at: .06f * tooth, scatter: .05f);
        return sound
            .Strike(.7f, Resonance.Tin, 520 * size, at: .26f)
            .Tone(.5f, (190, 110), fade: .08f, glide: .01f, at: .26f)
            .Finish(-18, 70);
    }

    /// <summary>Five cards fly together and are one.</summary>
    private static float[] MergeItems(int seed)
    {
        var sound = new SoundSketch(1.4f, seed);
        // The cards start .07 apart and the fifth sweeps from .28 to .48, so it is still in the
        // air when the thud lands at .42.
        for (int card = 0; card < 5; card++)
            sound.Swish(.5f, (700 + 180 * card, 2400 + 500 * card), seconds: .2f, resonance: 2, at: .07f * card);
        return sound
            .Tone(.8f, (180, 80), fade: .2f, glide: .03f, at: .42f)
            .Bell(.4f, 784, fade: .6f, at: .42f)
            .Bell(.4f, 1175, fade: .7f, at: .46f)
            .Bell(.3f, 1568, fade: .8f, at: .5f)
            .Finish(-17, 70);
    }

    /// <summary>The crank turns, cards crunch, and dust trickles out.</summary>
    private static float[] GrindCards(int seed)
    {
        var sound = new SoundSketch(1.4f, seed);
        // The pitch alternates between 390 and 440 like the two halves of a crank's turn. Vary is
        // called inside the loop, so each knock gets its own deviation.
        for (int turn = 0; turn < 5; turn++)
            sound.Strike(.25f, Resonance.Wood, (390 + 50 * (turn % 2)) * sound.Vary(.05f), at: .15f * turn);
        return sound
            .Rubble(.5f, 60, (800, 2400), seconds: .75f, at: .06f)
            .Swish(.3f, (2600, 5200), seconds: .45f, at: .7f)
            .Finish(-19, 90);
    }

    private static float[] GiveReward(int seed)
    {
        var sound = new SoundSketch(1.2f, seed);
        float[] tones = [784, 988, 1175, 1568];
        // Four rising bells start at 0, .07, .14 and .21. The coin at .3 closes the run.
        for (int i = 0; i < tones.Length; i++)
            sound.Bell(.35f, tones[i], fade: .5f, at: .07f * i, ratio: 2, brightness: 1.1f);
        return sound.Strike(.3f, Resonance.Coin, 2093, at: .3f, scatter: .004f).Finish(-18, 100);
    }
}
