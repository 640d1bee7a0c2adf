/*
 * Computes the voices and wingbeats of creatures from a seed. The public arrays hold recipes that
 * pair a name and a count with a private method, and that method returns the finished samples. The
 * throats (Squeak, Wail, Grumble, Belch) pass a list of phones and a pitch curve to Throat.Speak
 * and lay the result into a SoundSketch; SpitOut and Flap use only noise, tones and swishes.
 * Chatter is put together from whole Squeaks, so a change to Squeak is heard there too.
 * ClerkMutters has one sentence spoken by Murmur, and only the seed of the voice differs.
 */
namespace Torvik.Content.Sounds;

/// <summary>Throats that do not speak.</summary>
public static class CreatureSounds
{
    public static readonly ClipRecipe[] NibSqueaks = ClipRecipe.Siblings("nib_squeaks", 6, Squeak);
    public static readonly ClipRecipe[] NibGivesUp = ClipRecipe.Siblings("nib_gives_up", 3, Wail);
    /// <summary>
    /// Growl, BigGrowl and Roar share Grumble and differ only in size, which sets length, pitch and
    /// throat together.
    /// </summary>
    public static readonly ClipRecipe[] Growl = ClipRecipe.Siblings("growl", 3, seed => Grumble(seed, size: 1));
    public static readonly ClipRecipe[] BigGrowl = ClipRecipe.Siblings("big_growl", 3, seed => Grumble(seed, 2.2f));
    public static readonly ClipRecipe[] Roar = ClipRecipe.Siblings("roar", 3, seed => Grumble(seed, 3.6f));
    public static readonly ClipRecipe[] Burp = ClipRecipe.Siblings("burp", 3, Belch);
    public static readonly ClipRecipe[] Spit = ClipRecipe.Siblings("spit", 3, SpitOut);
    public static readonly ClipRecipe[] Wings = ClipRecipe.Siblings("wings", 3, Flap);
    public static readonly ClipRecipe[] RatChatter = ClipRecipe.Siblings("rat_chatter", 3, Chatter);

    /// <summary>Clerks who mutter "Form seven", "not my desk" and the like, under their breath.</summary>
    public static readonly ClipRecipe[] ClerkMutters = ClipRecipe.Siblings(
        "clerk_mutters",
        6,
        static seed => Murmur.Say("Not my desk.", Voices.Nib with { Seed = seed }, loudness: -20)
    );

    /// <summary>
    /// The seed goes into both the sketch and the voice, so siblings differ in pitch as well as in
    /// the grain of the throat. The phones last .14 s in all, and the pitch curve has its last
    /// point at .12 s, within them. A pitch of 1000 leaps to 1500 and drops to 800.
    /// </summary>
    private static float[] Squeak(int seed)
    {
        var sound = new SoundSketch(.4f, seed);
        float pitch = sound.Between(800, 1150);
        float[] cry = Throat.Speak(
            new VoiceCharacter
            {
                Smallness = 1.05f,
                Roughness = .2f,
                Breath = .2f,
                Seed = seed,
            },
            [
                new Phone(.02f, 800, 1400, 2700, .3f, .04f, 2600),
                new Phone(.05f, 1150, 1700, 2900, 1, .04f, 2600),
                new Phone(.05f, 900, 1400, 2700, .6f, .04f, 2600),
                Phone.Silence(.02f),
            ],
            [(0, pitch), (.05f, pitch * 1.5f), (.12f, pitch * .8f)]
        );
        // The filter has to follow Add, because it works on the cry that is already in the sketch.
        return sound.Add(cry).Filter(FilterKind.LowPass, 3200).Finish(-18, 200);
    }

    /// <summary>Three sinking steps: not hurt, only very disappointed.</summary>
    private static float[] Wail(int seed)
    {
        var sound = new SoundSketch(.9f, seed);
        // Every point of the curve is a multiple of this one draw, so the shape of the wail stays
        // the same at any pitch: 600 rises to 810, is back at 600 after .3 s and sinks to 300 at
        // .6 s. The three long phones sink along with it, in their first frequency (760, 560, 380)
        // and in strength (1, .9, .7).
        float pitch = sound.Between(560, 680);
        float[] cry = Throat.Speak(
            new VoiceCharacter
            {
                Smallness = 1.4f,
                Roughness = .15f,
                Breath = .15f,
                Seed = seed,
            },
            [
                new Phone(.03f, 350, 900, 2500, .5f),
                new Phone(.16f, 760, 1300, 2700, 1),
                new Phone(.16f, 560, 1100, 2600, .9f),
                new Phone(.22f, 380, 900, 2500, .7f),
                Phone.Silence(.06f),
            ],
            [(0, pitch), (.08f, pitch * 1.35f), (.3f, pitch), (.6f, pitch * .5f)]
        );
        return sound.Add(cry).Finish(-19, 150);
    }

    /// <summary>The same throat as everybody's, only longer, rougher and slower.</summary>
    private static float[] Grumble(int seed, float size)
    {
        // The sketch has a fixed length while the growl grows with size. The phones take .16 s
        // plus 1.02 times seconds, which is about 1.42 s for the Roar at 3.6. Above a size of
        // about 4.7 they would be longer than these 1.6 s.
        var sound = new SoundSketch(1.6f, seed);
        float seconds = .7f + .15f * size;
        // Size divides here and stands under a root below, so it must be greater than zero. Sizes
        // 1, 2.2 and 3.6 give pitches of 62, about 28 and about 17, while Smallness falls more
        // slowly, from .78 to about .53 and .41.
        float pitch = 62 / size;
        // Bends one frequency in each of the two long phones, so that siblings differ in vowel and
        // not only in noise.
        float mood = sound.Vary(.1f);
        var throat = new VoiceCharacter
        {
            Smallness = .78f / MathF.Sqrt(size),
            Roughness = .9f,
            Breath = .35f,
            Hiss = .6f,
            Seed = seed,
        };
        float[] growl = Throat.Speak(
            throat,
            [
                new Phone(.06f, 300, 800, 2000, .2f, .02f, 700),
                new Phone(seconds * .33f, 520 * mood, 1000, 2200, 1, .03f, 700),
                new Phone(seconds * .33f, 680, 1250 * mood, 2300, .9f, .03f, 800),
                new Phone(seconds * .2f, 440, 950, 2100, .5f, .03f, 700),
                new Phone(seconds * .16f, 350, 800, 2100, .12f, .02f, 700),
                Phone.Silence(.1f),
            ],
            [(0, pitch * .8f), (seconds * .35f, pitch * 1.35f), (seconds * .7f, pitch * 1.1f), (seconds, pitch * .6f)],
            growl: .55f
        );
        return sound.Add(growl).Drive(2.2f).Finish(-14, 40);
    }

    /// <summary>Uncle Sump burps and is sorry. A little.</summary>
    private static float[] Belch(int seed)
    {
        var sound = new SoundSketch(.9f, seed);
        // A draw of 80 climbs to 120 within .12 s and sags to 56 at .6 s, shortly before the
        // phones end at .63 s.
        float pitch = sound.Between(70, 90);
        var throat = new VoiceCharacter
        {
            Smallness = .9f,
            Roughness = .8f,
            Breath = .2f,
            Seed = seed,
        };
        float[] burp = Throat.Speak(
            throat,
            [
                new Phone(.03f, 300, 700, 2200, .3f),
                new Phone(.25f, 620, 950, 2300, 1),
                new Phone(.2f, 480, 820, 2200, .9f),
                new Phone(.1f, 350, 700, 2100, .3f),
                Phone.Silence(.05f),
            ],
            [(0, pitch), (.12f, pitch * 1.5f), (.6f, pitch * .7f)],
            growl: .3f
        );
        return sound.Add(burp).Drive(1.5f).Finish(-17, 60);
    }

    /// <summary>
    /// The hiss comes first, and the falling tone and the lower noise follow 30 and 40 ms later.
    /// Size moves the hiss and the start of the tone, but the tone ends at 160 in every sibling.
    /// </summary>
    private static float[] SpitOut(int seed)
    {
        var sound = new SoundSketch(.5f, seed);
        float size = sound.Vary(.1f);
        return sound
            .Noise(.8f, FilterKind.BandPass, (2600 * size, 4200 * size), fade: .07f, attack: .012f)
            .Tone(.6f, (480 * size, 160), fade: .1f, glide: .04f, at: .03f)
            .Noise(.5f, FilterKind.BandPass, (900, 500), fade: .12f, at: .04f, flutter: .7f)
            .Finish(-18, 90);
    }

    /// <summary>
    /// The second, higher swish lies inside the first: it runs from .1 to .3 s, while the first
    /// lasts until .36 s. Both scale with the same size, so their distance in pitch holds.
    /// </summary>
    private static float[] Flap(int seed)
    {
        var sound = new SoundSketch(.5f, seed);
        float size = sound.Vary(.1f);
        return sound
            .Swish(1, (110 * size, 480 * size), seconds: .36f, resonance: 1.2f)
            .Swish(.4f, (500 * size, 1500 * size), seconds: .2f, resonance: 1.5f, at: .1f)
            .Finish(-19, 50);
    }

    private static float[] Chatter(int seed)
    {
        var sound = new SoundSketch(.8f, seed);
        float at = 0;
        // Steps of .07 to .14 s give between four and eight squeaks. The last one starts before .5
        // s and its cry lasts about .14 s, so it is over well before the sketch ends at .8 s.
        while (at < .5f)
        {
            // The start time in milliseconds is added to the seed, so that no two squeaks of one
            // chatter are alike: the one at .105 s uses seed + 105. The first, at 0, uses the seed
            // itself.
            sound.Add(Squeak(seed + (int)(at * 1000)), sound.Between(.4f, 1), at);
            sound.Strike(.3f, Resonance.Wood, sound.Between(1800, 2600), at + .04f);
            at += sound.Between(.07f, .14f);
        }
        return sound.Finish(-18, 250);
    }
}
