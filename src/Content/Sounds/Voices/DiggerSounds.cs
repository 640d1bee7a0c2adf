/*
 * Computes the digger's wordless sounds from a seed, as sets of variants that differ in pitch, and
 * often in pace. Most recipes describe a mouth, a row of Phones with their lengths, and a melody
 * of moments and pitches, and leave the rest to Say. Laugh and HumTune build both lists
 * themselves, since theirs come out of a loop. All three hand them to Throat.Speak with the
 * digger's voice and the seed, and close the sketch with Finish. Moments in a melody count from
 * the start of the sound, so they must follow the lengths in the mouth.
 */
namespace Torvik.Content.Sounds;

/// <summary>The sounds that a digger makes to himself: hardly ever a word.</summary>
public static class DiggerSounds
{
    /// <summary>
    /// The levels handed to Finish. Loud is the higher one, as the numbers are negative; Phew takes
    /// one less, -19.
    /// </summary>
    private const float Loud = -18;
    private const float Quiet = -21;

    /// <summary>"Hm": there is something to think about.</summary>
    public static readonly ClipRecipe[] Hm = ClipRecipe.Siblings(
        "digger_hm",
        4,
        seed => Say(seed, Quiet, [Hum(.28f)], (0, 1.02f), (.1f, 1.08f), (.3f, .84f))
    );

    /// <summary>"Mm-hm": quite right.</summary>
    public static readonly ClipRecipe[] Agreed = ClipRecipe.Siblings(
        "digger_agreed",
        3,
        seed =>
            Say(seed, Quiet, [Hum(.15f), Breath(.05f), Hum(.24f)], (0, .9f), (.17f, .86f), (.22f, 1.12f), (.44f, 1.2f))
    );

    /// <summary>
    /// The three Phones last .39 in all. The pitch climbs from 1.15 to 1.55 within the first tenth
    /// of a second and is back at 1 by .36, just before the end.
    /// </summary>
    public static readonly ClipRecipe[] Oh = ClipRecipe.Siblings(
        "digger_oh",
        4,
        seed => Say(seed, Loud, [Breath(.03f), O(.3f), U(.06f)], (0, 1.15f), (.1f, 1.55f), (.36f, 1))
    );

    /// <summary>"Ooh": a find, and what a find.</summary>
    public static readonly ClipRecipe[] Ooh = ClipRecipe.Siblings(
        "digger_ooh",
        3,
        seed => Say(seed, Loud, [U(.3f), O(.22f), U(.1f)], (0, .95f), (.22f, 1.5f), (.42f, 1.35f), (.6f, .95f))
    );

    /// <summary>"Ahh": he straightens his back.</summary>
    public static readonly ClipRecipe[] Ahh = ClipRecipe.Siblings(
        "digger_ahh",
        3,
        seed => Say(seed, Loud, [Breath(.06f), A(.5f), Breath(.14f)], (0, 1.2f), (.12f, 1.3f), (.6f, .78f))
    );

    /// <summary>
    /// Spells out its own Phones, as none of the shared ones fit. They add up to .45 seconds, where
    /// the last point of the melody lies.
    /// </summary>
    public static readonly ClipRecipe[] Phew = ClipRecipe.Siblings(
        "digger_phew",
        4,
        seed =>
            Say(
                seed,
                Loud - 1,
                [
                    new Phone(.09f, 320, 1300, 2400, 0, .8f, 3200),
                    new Phone(.14f, 320, 1500, 2300, .3f, .5f, 1900),
                    new Phone(.22f, 320, 900, 2200, .22f, .42f, 950),
                ],
                (0, 1.35f),
                (.2f, 1.25f),
                (.45f, .8f)
            )
    );

    /// <summary>"Oof": he lifts something too heavy.</summary>
    public static readonly ClipRecipe[] Oof = ClipRecipe.Siblings(
        "digger_oof",
        4,
        seed =>
            Say(
                seed,
                Loud,
                [U(.05f), O(.14f), new Phone(.12f, 330, 1000, 2300, .05f, .45f, 2600)],
                (0, 1.1f),
                (.1f, 1),
                (.3f, .72f)
            )
    );

    /// <summary>"Hup!": he begins to work.</summary>
    public static readonly ClipRecipe[] Hup = ClipRecipe.Siblings(
        "digger_hup",
        4,
        seed =>
            Say(
                seed,
                Quiet,
                [Breath(.05f), new Phone(.11f, 640, 1200, 2400, 1), new Phone(.03f, 300, 800, 2300, .05f)],
                (0, 1.05f),
                (.08f, 1.2f),
                (.2f, 1)
            )
    );

    public static readonly ClipRecipe[] Ha = ClipRecipe.Siblings(
        "digger_ha",
        4,
        seed => Say(seed, Loud, [Breath(.05f), A(.17f), Breath(.05f)], (0, 1.25f), (.08f, 1.5f), (.26f, 1.1f))
    );

    /// <summary>
    /// Passes the method itself, because the number of syllables depends on the seed and cannot
    /// stand in a fixed list.
    /// </summary>
    public static readonly ClipRecipe[] Chuckle = ClipRecipe.Siblings("digger_chuckle", 4, Laugh);

    /// <summary>The first notes of the town's tune, through closed lips.</summary>
    public static readonly ClipRecipe[] HumsOfHome = ClipRecipe.Siblings("digger_hums", 2, HumTune);

    /// <summary>
    /// These helpers leave nothing but the length open, so a change to one is heard in every sound
    /// that uses it. Hum serves Hm, Agreed and the hummed tune.
    /// </summary>
    private static Phone Hum(float seconds) => new(seconds, 320, 1250, 2300, .8f);

    private static Phone Breath(float seconds) => new(seconds, 560, 1250, 2400, .02f, .3f, 1400);

    private static Phone A(float seconds) => new(seconds, 730, 1180, 2440, 1, .04f, 1800);

    private static Phone O(float seconds) => new(seconds, 540, 900, 2400, 1, .03f, 1500);

    private static Phone U(float seconds) => new(seconds, 330, 820, 2250, .8f, .03f, 1200);

    /// <param name="melody">The moments in seconds, with their pitch as a factor on the speaking pitch.</param>
    private static float[] Say(int seed, float loudness, Phone[] mouth, params (float At, float Pitch)[] melody)
    {
        // The mouth's length before the change of pace, plus .12 seconds of room for a slower pace
        // and for the silence at the end.
        var sound = new SoundSketch(mouth.Sum(phone => phone.Seconds) + .12f, seed);
        // One factor for the whole melody: it moves the voice up or down and keeps the shape of
        // the phrase.
        float pitch = Voices.Digger.Pitch * sound.Vary(.07f);
        // Applied below to the lengths and to the moments of the melody alike, or the pitch would
        // turn on the wrong Phone. At a pace of 1.1 the hum of Hm lasts .308 seconds instead of
        // .28, and its turn at .1 moves to .11. The closing silence is not stretched.
        float pace = sound.Vary(.12f);
        // A copy with this variant's seed; the shared voice is left as it is.
        var voice = Voices.Digger with { Seed = seed };
        return sound
            .Add(
                Throat.Speak(
                    voice,
                    [.. mouth.Select(phone => phone with { Seconds = phone.Seconds * pace }), Phone.Silence(.05f)],
                    [.. melody.Select(tone => (tone.At * pace, tone.Pitch * pitch))]
                )
            )
            .Finish(loudness, 70);
    }

    private static float[] Laugh(int seed)
    {
        var sound = new SoundSketch(1, seed);
        // At least three syllables, and more if the draw adds to them.
        int count = 3 + sound.Choose(2);
        var mouth = new List<Phone>();
        var melody = new List<(float, float)>();
        float now = 0;
        for (int i = 0; i < count; i++)
        {
            // Each syllable starts lower than the last: the factors are 1.45, 1.32, 1.19. The
            // weight below falls with them: 1, .84, .68.
            float pitch = Voices.Digger.Pitch * (1.45f - .13f * i) * sound.Vary(.03f);
            float weight = 1 - .16f * i;
            mouth.Add(Breath(.055f));
            mouth.Add(new Phone(.075f, 560, 1500, 2450, weight));
            // The pitch also sinks within the syllable, from 6 percent above its centre to 6
            // percent below.
            melody.Add((now + .04f, pitch * 1.06f));
            melody.Add((now + .12f, pitch * .94f));
            // Must equal the two Phones of a syllable, .055 + .075 = .13; otherwise the melody
            // drifts away from the mouth.
            now += .13f;
        }
        mouth.Add(Phone.Silence(.05f));
        return sound.Add(Throat.Speak(Voices.Digger with { Seed = seed }, [.. mouth], [.. melody])).Finish(Loud, 70);
    }

    private static float[] HumTune(int seed)
    {
        // D G A B A G B, an octave below the fiddle.
        ReadOnlySpan<(int HalfSteps, float Beats)> notes =
        [
            (-5, 1),
            (0, .5f),
            (2, .5f),
            (4, 1),
            (2, .5f),
            (0, .5f),
            (4, 2),
        ];
        // The pitch of G in hertz, to which the half steps above are relative. The digger's
        // speaking pitch is not used, so the tune stays near the key of the town's music.
        const float G = 196;
        // The notes make six beats, about 1.8 seconds at .3 each, so 2.6 leaves room for a slower
        // beat and the last silence.
        var sound = new SoundSketch(2.6f, seed);
        float beat = .3f * sound.Vary(.06f);
        var mouth = new List<Phone>();
        var melody = new List<(float, float)>();
        float now = 0;
        foreach (var (halfSteps, beats) in notes)
        {
            float seconds = beat * beats;
            // Twelve half steps double the pitch: -5 gives 196 * 2^(-5/12), about 147, the D
            // below. The divisor has to be a float, as whole numbers would round most steps to
            // zero.
            float pitch = G * MathF.Pow(2, halfSteps / 12f) * sound.Vary(.006f);
            // A note is a full hum and .035 seconds of a weaker one, which sets it apart from the
            // next even at the same pitch. Together they last exactly the note's time.
            mouth.Add(Hum(seconds - .035f));
            mouth.Add(Hum(.035f) with { Voice = .3f });
            // Two points of equal pitch hold the note level, and the .07 seconds between one
            // note's last point and the next one's first are left for the slide. A note must last
            // longer than .07 seconds to keep its points in order; the shortest here has about
            // .15.
            melody.Add((now + .04f, pitch));
            melody.Add((now + seconds - .03f, pitch));
            now += seconds;
        }
        mouth.Add(Phone.Silence(.08f));
        return sound.Add(Throat.Speak(Voices.Digger with { Seed = seed }, [.. mouth], [.. melody])).Finish(Quiet, 70);
    }
}
