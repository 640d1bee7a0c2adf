/*
 * Composes seven looping background sounds, one for each kind of place. Each recipe makes wind
 * from a few filtered layers, mixes short sounds into it at random places, adds an echo where the
 * place has walls, and ends in Settle, which brings the whole to a chosen loudness. All chance
 * comes from fixed seeds, so a recipe gives the same sound each time, but a changed seed, count or
 * order of draws changes it. Scatter serves the later four places; cave, town and river have loops
 * of their own.
 */
namespace Torvik.Content.Sounds;

/// <summary>The sounds of places while nothing happens. They are loops without a seam.</summary>
public static class GameAmbience
{
    public static readonly ClipRecipe Cave = new("ambience_cave", BreatheInCave, isSeamless: true);
    public static readonly ClipRecipe Town = new("ambience_town", SitInTown, isSeamless: true);
    public static readonly ClipRecipe River = new("ambience_river", Flow, isSeamless: true);

    public static readonly ClipRecipe Office = new("ambience_office", WorkLate, isSeamless: true);
    public static readonly ClipRecipe Boilers = new("ambience_boilers", StokeFires, isSeamless: true);
    public static readonly ClipRecipe Cold = new("ambience_cold", Freeze, isSeamless: true);
    public static readonly ClipRecipe Heights = new("ambience_heights", StandAboveClouds, isSeamless: true);

    /// <summary>Lamps hum, and somebody types behind three doors.</summary>
    private static StereoSound WorkLate()
    {
        // The level in ToSound sets the wind against the sounds that are mixed in afterwards.
        // Settle later moves both together, so to make the typing louder, change the gains or this
        // level, not the last number.
        var sound = new WindLoop(seconds: 22, seed: 31)
            .Blow(130, resonance: .8f, gain: .8f, swells: 2)
            .Blow(240, resonance: 9, gain: .3f, swells: 1)
            .Blow(620, resonance: 2, gain: .12f, swells: 5)
            .ToSound(-38);
        Scatter(sound, seed: 32, count: 9, (.1f, .35f), Type);
        // Comes after the typing, so that it echoes too, and before Settle, because the echo adds
        // loudness that has to be measured.
        new Echo(1.6f, .4f, 1.1f, .02f).AddTo(sound, .6f);
        return Settle(sound, -30);
    }

    private static StereoSound StokeFires()
    {
        var sound = new WindLoop(seconds: 20, seed: 41)
            .Blow(150, resonance: .7f, gain: 1, swells: 3)
            .Blow(340, resonance: 1.1f, gain: .5f, swells: 5)
            .Blow(1500, resonance: .8f, gain: .12f, swells: 9)
            .ToSound(-32);
        Scatter(sound, seed: 42, count: 12, (.1f, .4f), Clank);
        // Needs another seed than the clanks. With the same one it would draw the same places, and
        // each hiss would start together with a clank.
        Scatter(sound, seed: 43, count: 6, (.15f, .4f), LetOffSteam);
        new Echo(1.8f, .4f, 1.2f, .02f).AddTo(sound, .4f);
        return Settle(sound, -28);
    }

    /// <summary>Wind whistles through keyholes, and ice cracks.</summary>
    private static StereoSound Freeze()
    {
        var sound = new WindLoop(seconds: 26, seed: 51)
            .Blow(320, resonance: .8f, gain: .5f, swells: 2)
            .Blow(710, resonance: 8, gain: .35f, swells: 3)
            .Blow(1060, resonance: 10, gain: .16f, swells: 5)
            .ToSound(-35);
        // The eleven numbers become one, two or three cracks in turn.
        Scatter(sound, seed: 52, count: 11, (.06f, .25f), Crack);
        new Echo(2.6f, .2f, 1.4f, .03f).AddTo(sound, .5f);
        return Settle(sound, -30);
    }

    /// <summary>Nothing but wind, and an awning that has come loose.</summary>
    private static StereoSound StandAboveClouds()
    {
        var sound = new WindLoop(seconds: 28, seed: 61)
            .Blow(300, resonance: .7f, gain: .9f, swells: 3)
            .Blow(820, resonance: 1.6f, gain: .4f, swells: 5)
            .Blow(2100, resonance: .8f, gain: .12f, swells: 7)
            .ToSound(-32);
        // No echo follows, as there is nothing up there to throw the sound back.
        Scatter(sound, seed: 62, count: 10, (.1f, .3f), FlapCloth);
        return Settle(sound, -30);
    }

    /// <summary>
    /// Mixes count sounds into the loop, in place. make gets the index, so it can vary each one; a
    /// count of 0 leaves the sound as it was.
    /// </summary>
    private static void Scatter(
        StereoSound sound,
        int seed,
        int count,
        (float Least, float Most) gain,
        Func<int, float[]> make
    )
    {
        var random = new SoundRandom(seed);
        for (int i = 0; i < count; i++)
            sound.Mix(make(i), random.Below(sound.Length), random.Between(gain.Least, gain.Most), random.Noise() * .9f);
    }

    /// <summary>A line on a typewriter, and sometimes the bell at its end.</summary>
    private static float[] Type(int line)
    {
        var sound = new SoundSketch(2.2f, 300 + line);
        int strokes = 4 + sound.Choose(8);
        float at = 0;
        // at moves on after each stroke, so when the loop ends it already stands one gap behind
        // the last stroke, and the bell comes .1 after that.
        for (int stroke = 0; stroke < strokes; stroke++, at += sound.Between(.07f, .22f))
            sound.Strike(.6f, Resonance.Tin, sound.Between(900, 1300), at, softness: .001f);
        if (line % 3 == 0)
            sound.Bell(.3f, 1568, fade: .5f, at: at + .1f);
        return sound.Filter(FilterKind.LowPass, 1800).Finish(-24, 200);
    }

    private static float[] Clank(int number)
    {
        // Each kind of sound has its own range of seeds: clanks use 400 to 411 and steam starts at
        // 430. With more than 30 clanks the two would begin to share seeds.
        var sound = new SoundSketch(.9f, 400 + number);
        return sound.Strike(.8f, Resonance.Steel, sound.Between(210, 460), softness: .002f).Finish(-24, 120);
    }

    private static float[] LetOffSteam(int number)
    {
        var sound = new SoundSketch(1.5f, 430 + number);
        return sound
            .Noise(.8f, FilterKind.BandPass, (3200, 1300 * sound.Vary(.2f)), fade: 1.1f, attack: .05f, flutter: .3f)
            .Finish(-25, 400);
    }

    private static float[] Crack(int number)
    {
        var sound = new SoundSketch(.8f, 500 + number);
        // Gives 1, 2 or 3 strikes, as i runs up to and including number % 3. The first is at 0;
        // the gap is drawn anew for each and multiplied by i, so the third lies between .06 and
        // .18 and the spacing is uneven.
        for (int i = 0; i <= number % 3; i++)
            sound.Strike(.6f, Resonance.Glass, sound.Between(1100, 2300), at: i * sound.Between(.03f, .09f));
        return sound.Finish(-26, 300);
    }

    private static float[] FlapCloth(int number)
    {
        var sound = new SoundSketch(1.2f, 600 + number);
        // Three to five flaps. The fifth starts at .64 at the latest, 4 * .16, so it fits into the
        // 1.2 of the sketch.
        for (int i = 0; i < 3 + number % 3; i++)
            sound.Noise(
                .7f,
                FilterKind.BandPass,
                (520, 260),
                fade: .09f,
                attack: .012f,
                at: i * sound.Between(.1f, .16f),
                flutter: .6f
            );
        return sound.Finish(-25, 100);
    }

    /// <summary>Air that comes from far away, and a drop now and then.</summary>
    private static StereoSound BreatheInCave()
    {
        // The swells, 2, 3, 5 and 7, have no common divisor, so the layers do not rise and fall in
        // step within the loop.
        var sound = new WindLoop(seconds: 24, seed: 5)
            .Blow(90, resonance: .7f, gain: 1, swells: 2)
            .Blow(210, resonance: 1.4f, gain: .4f, swells: 3)
            .Blow(460, resonance: 2.2f, gain: .16f, swells: 5)
            .Blow(820, resonance: 4, gain: .06f, swells: 7)
            .ToSound(-38);
        var random = new SoundRandom(5);
        // Thirteen drops from nine kinds, so the first four kinds are heard twice, at other places
        // and gains.
        for (int drop = 0; drop < 13; drop++)
            sound.Mix(
                WorldSounds.FallDrop(drop % 9),
                random.Below(sound.Length),
                random.Between(.12f, .5f),
                random.Noise()
            );
        new Echo(3.2f, .25f, 1.5f, .03f).AddTo(sound, .5f);
        return Settle(sound, -29);
    }

    /// <summary>Leaves in the lime tree, the brook behind the houses, birds that answer each other.</summary>
    private static StereoSound SitInTown()
    {
        var sound = new WindLoop(seconds: 48, seed: 11)
            .Blow(260, resonance: .7f, gain: .5f, swells: 2)
            .Blow(2600, resonance: .8f, gain: .3f, swells: 3)
            .Blow(5200, resonance: .9f, gain: .16f, swells: 5)
            .ToSound(-42);
        var random = new SoundRandom(12);
        // Six birds share 19 calls: bird 0 sings four times, the others three. A bird's song
        // depends only on its number, so it is recognised when it sings again.
        for (int bird = 0; bird < 19; bird++)
            sound.Mix(Chirp(bird % 6), random.Below(sound.Length), random.Between(.08f, .32f), random.Noise() * .9f);
        new Echo(.9f, .6f, .8f).AddTo(sound, .2f);
        return Settle(sound, -31);
    }

    private static StereoSound Flow()
    {
        var sound = new WindLoop(seconds: 16, seed: 21)
            .Blow(420, resonance: .7f, gain: .8f, swells: 5)
            .Blow(1100, resonance: .9f, gain: .5f, swells: 7)
            .Blow(2900, resonance: .8f, gain: .2f, swells: 9)
            .ToSound(-32);
        var random = new SoundRandom(22);
        // The 17 kinds of drop come seven or eight times each, close enough together to be heard
        // as water and not as single drops.
        for (int bubble = 0; bubble < 130; bubble++)
            sound.Mix(
                WorldSounds.FallDrop(bubble % 17),
                random.Below(sound.Length),
                random.Between(.05f, .3f),
                random.Noise() * .8f
            );
        return Settle(sound, -28);
    }

    /// <summary>Two to five notes of one bird; each has its own song.</summary>
    private static float[] Chirp(int bird)
    {
        var sound = new SoundSketch(1, 100 + bird);
        // Pitch, number of notes and fall are drawn once, before the loop, so all notes of a bird
        // are alike. A fall above 1 makes them rise: 3000 goes to 2250 at .75, but to 3900 at 1.3.
        float pitch = sound.Between(2400, 4300);
        int notes = 2 + sound.Choose(4);
        float fall = sound.Between(.75f, 1.3f);
        for (int note = 0; note < notes; note++)
            sound.Tone(.6f, (pitch, pitch * fall), fade: .09f, glide: .03f, attack: .012f, at: note * .13f);
        return sound.Finish(-28, 1000);
    }

    /// <summary>
    /// Changes the sound it is given and returns the same one. The gain is the wished level less
    /// the measured one: a mean of -35 with a goal of -30 gives 5 decibels, about 1.78 times.
    /// </summary>
    private static StereoSound Settle(StereoSound sound, float loudness)
    {
        sound.Scale(Sampling.FromDecibels(loudness - Loudness.Mean(sound.Left, sound.Right)));
        // After the scaling, because raising the level also raises the peaks; limiting first would
        // let them through. Both channels go in together.
        Limiter.Apply(.5f, sound.Left, sound.Right);
        return sound;
    }
}
