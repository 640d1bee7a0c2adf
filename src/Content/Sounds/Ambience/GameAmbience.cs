namespace Torvik.Content.Sounds;

/// <summary>What places sound like while nothing happens. Seamless loops.</summary>
public static class GameAmbience
{
    public static readonly ClipRecipe Cave = new("ambience_cave", BreatheInCave, isSeamless: true);
    public static readonly ClipRecipe Town = new("ambience_town", SitInTown, isSeamless: true);
    public static readonly ClipRecipe River = new("ambience_river", Flow, isSeamless: true);

    /// <summary>Air that comes from far away, and a drop now and then.</summary>
    private static StereoSound BreatheInCave()
    {
        var sound = new WindLoop(seconds: 24, seed: 5)
            .Blow(90, resonance: .7f, gain: 1, swells: 2)
            .Blow(210, resonance: 1.4f, gain: .4f, swells: 3)
            .Blow(460, resonance: 2.2f, gain: .16f, swells: 5)
            .Blow(820, resonance: 4, gain: .06f, swells: 7)
            .ToSound(-38);
        var random = new SoundRandom(5);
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
        var sound = new WindLoop(seconds: 32, seed: 11)
            .Blow(260, resonance: .7f, gain: .5f, swells: 2)
            .Blow(2600, resonance: .8f, gain: .3f, swells: 3)
            .Blow(5200, resonance: .9f, gain: .16f, swells: 5)
            .ToSound(-42);
        var random = new SoundRandom(12);
        for (int bird = 0; bird < 15; bird++)
            sound.Mix(Chirp(bird % 6), random.Below(sound.Length), random.Between(.15f, .7f), random.Noise() * .9f);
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
        float pitch = sound.Between(2400, 4300);
        int notes = 2 + sound.Choose(4);
        float fall = sound.Between(.75f, 1.3f);
        for (int note = 0; note < notes; note++)
            sound.Tone(.6f, (pitch, pitch * fall), fade: .09f, glide: .03f, attack: .012f, at: note * .13f);
        return sound.Finish(-28, 1000);
    }

    private static StereoSound Settle(StereoSound sound, float loudness)
    {
        sound.Scale(Sampling.FromDecibels(loudness - Loudness.Mean(sound.Left, sound.Right)));
        Limiter.Apply(.5f, sound.Left, sound.Right);
        return sound;
    }
}
