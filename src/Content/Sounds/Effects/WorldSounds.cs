/*
 * Renders the sounds of things that move in the world: doors, cages, chests, levers, potions and
 * the ground. Most methods take a seed, draw small variations from their SoundSketch, place the
 * stages of a movement at fixed offsets and return what Finish gives. A sketch is changed in
 * place, so loops and the Creak helper can add to it without using a return value. The portal has
 * no seed; it mixes finished sketches and instruments into one StereoSound.
 */
namespace Torvik.Content.Sounds;

/// <summary>Doors, chests and everything else that moves in town and caves.</summary>
public static class WorldSounds
{
    public static readonly ClipRecipe[] DoorOpens = ClipRecipe.Siblings("door_opens", 3, OpenDoor);
    public static readonly ClipRecipe[] CageRattles = ClipRecipe.Siblings("cage_rattles", 4, RattleCage);
    public static readonly ClipRecipe[] BuildingRises = ClipRecipe.Siblings("building_rises", 3, Build);
    public static readonly ClipRecipe[] ChestOpens = ClipRecipe.Siblings("chest_opens", 3, OpenChest);
    public static readonly ClipRecipe[] ItemLands = ClipRecipe.Siblings("item_lands", 3, LandItem);
    public static readonly ClipRecipe[] Potion = ClipRecipe.Siblings("potion", 3, Drink);
    public static readonly ClipRecipe[] Lever = ClipRecipe.Siblings("lever", 3, PullLever);
    public static readonly ClipRecipe[] Rumble = ClipRecipe.Siblings("rumble", 3, ShakeGround);
    /// <summary>
    /// A lone recipe, as OpenPortal takes no seed and so has no siblings.
    /// </summary>
    public static readonly ClipRecipe Portal = new("portal", OpenPortal, isSeamless: false);

    /// <summary>A stone door that has not been asked for years.</summary>
    private static float[] OpenDoor(int seed)
    {
        var sound = new SoundSketch(2.3f, seed);
        float size = sound.Vary(.06f);
        // The door scrapes from .12 on and comes to rest at 1.5, where the low tone and the stone
        // strike together. Rubble trickles from .2 to 1.6, a little past that stop. Move these
        // times together.
        return sound
            .Strike(.5f, Resonance.Steel, 520 * size)
            .Tone(.5f, (130, 70), fade: .12f, glide: .02f)
            .Noise(.9f, FilterKind.LowPass, (260, 420), fade: 3.2f, attack: .25f, at: .12f, flutter: .75f)
            .Noise(.35f, FilterKind.BandPass, (700 * size, 1000 * size), 2.4f, .3f, 2.5f, at: .15f, flutter: .9f)
            .Rubble(.22f, stones: 40, (500, 3000), seconds: 1.4f, at: .2f)
            .Tone(.7f, (140, 62), fade: .26f, glide: .03f, at: 1.5f)
            .Strike(.6f, Resonance.Stone, 190 * size, at: 1.5f)
            .Drive(1.4f)
            .Finish(-15, 60);
    }

    private static float[] RattleCage(int seed)
    {
        var sound = new SoundSketch(.9f, seed);
        // Random steps make the rattle uneven, with roughly 6 to 18 hits. The step is at least
        // .025, so the loop always ends.
        for (float at = 0; at < .45f; at += sound.Between(.025f, .075f))
        {
            // The factor 1 - at lets the cage calm down, from 1 to about .55. Tin, steel and noise
            // share time and gain and so merge into one hit.
            float gain = sound.Between(.25f, .8f) * (1 - at);
            sound.Strike(gain, Resonance.Tin, sound.Between(430, 760), at, scatter: .06f);
            sound.Strike(gain * .4f, Resonance.Steel, sound.Between(1500, 2100), at, scatter: .06f);
            sound.Noise(gain * .5f, FilterKind.BandPass, 3000, fade: .015f, at: at);
        }
        return sound.Drive(1.2f).Finish(-17, 120);
    }

    /// <summary>Dust, four hammer blows that nobody has time to see, and there it stands.</summary>
    private static float[] Build(int seed)
    {
        var sound = new SoundSketch(1.5f, seed);
        float size = sound.Vary(.06f);
        // Blows at .16, .245, .33 and .415 climb from 330 to 540 before scaling. The deeper blow
        // at .52 ends the row, and the bells wait until after it.
        for (int blow = 0; blow < 4; blow++)
            sound.Strike(.5f, Resonance.Wood, (330 + 70 * blow) * size, at: .16f + .085f * blow, softness: .001f);
        return sound
            .Noise(1.1f, FilterKind.LowPass, (1800, 250), fade: .55f, attack: .012f)
            .Tone(.9f, (150, 65), fade: .2f, glide: .03f)
            .Swish(.4f, (500, 2200), seconds: .5f, resonance: 1.5f, at: .05f)
            .Strike(.8f, Resonance.Wood, 190 * size, at: .52f, softness: .001f)
            .Bell(.16f, 1046.5f, fade: .5f, at: .55f)
            .Bell(.16f, 1568, fade: .6f, at: .62f)
            .Finish(-16, 50);
    }

    /// <summary>The hinge creaks, the lid falls back, and something glitters.</summary>
    private static float[] OpenChest(int seed)
    {
        var sound = new SoundSketch(1.6f, seed);
        float size = sound.Vary(.06f);
        sound.Strike(.4f, Resonance.Steel, 900 * size);
        // The creak lasts from .05 to .6, so it is over just before the lid falls at .62. A longer
        // creak would run into the lid.
        Creak(sound, at: .05f, seconds: .55f, size);
        sound
            .Strike(.7f, Resonance.Wood, 170 * size, at: .62f, softness: .001f)
            .Noise(.4f, FilterKind.LowPass, (900, 300), fade: .08f, at: .62f);
        float[] tones = [1047, 1319, 1568, 2093];
        // The glitter starts at .68, after the lid, and its tones are not scaled by size.
        for (int i = 0; i < tones.Length; i++)
            sound.Bell(.16f, tones[i], fade: .7f, at: .68f + .055f * i);
        return sound.Finish(-16);
    }

    /// <summary>Wood that sticks and slips: quick little cracks, quickest in the middle.</summary>
    private static void Creak(SoundSketch sound, float at, float seconds, float size)
    {
        // The header has no step because the gap to the next crack depends on the swell worked out
        // in the body. With zero seconds nothing is added.
        for (float time = 0; time < seconds; )
        {
            float share = time / seconds;
            // Zero at the start, 1 halfway and near zero again at the end. It drives both the
            // loudness and the pace of the cracks.
            float swell = MathF.Sin(MathF.PI * share);
            sound.Strike(.1f + .15f * swell, Resonance.Wood, (430 + 190 * share) * size, at + time, softness: .0008f);
            // The divisor is a rate in cracks per second: 22 to 34 at the ends, 82 to 94 in the
            // middle. It stays well above zero, which keeps time moving forward.
            time += 1 / (28 + 60 * swell + sound.Between(-6, 6));
        }
    }

    private static float[] LandItem(int seed)
    {
        var sound = new SoundSketch(.5f, seed);
        float size = sound.Vary(.08f);
        // The weaker, slightly higher knock at .09 is the item's bounce.
        return sound
            .Tone(.6f, (200 * size, 100), fade: .08f, glide: .015f)
            .Strike(.5f, Resonance.Wood, 480 * size)
            .Strike(.22f, Resonance.Wood, 520 * size, at: .09f)
            .Bell(.12f, 1568, fade: .3f, at: .02f)
            .Finish(-20, 70);
    }

    /// <summary>Cork, three gulps, and the warmth afterwards.</summary>
    private static float[] Drink(int seed)
    {
        var sound = new SoundSketch(1.5f, seed);
        float size = sound.Vary(.06f);
        // The cork is a quick upward glide from 320 to 760, with a puff of noise at the same
        // moment.
        sound.Tone(.9f, (320 * size, 760 * size), fade: .07f, glide: .035f);
        sound.Noise(.3f, FilterKind.BandPass, (1800, 900), fade: .03f);
        for (int gulp = 0; gulp < 3; gulp++)
        {
            float at = .2f + .17f * gulp;
            // Each gulp starts higher than the last, at 260, 295 and 330 before scaling, and
            // glides to 1.9 times its start: the first goes from 260 to 494.
            float pitch = (260 + 35 * gulp) * size;
            sound.Tone(.7f, (pitch, pitch * 1.9f), fade: .1f, glide: .05f, attack: .012f, at: at);
            sound.Noise(.25f, FilterKind.BandPass, (500, 900), fade: .06f, attack: .01f, resonance: 2, at: at);
        }
        return sound
            .Bell(.22f, 784, fade: .7f, at: .72f, ratio: 2, brightness: .8f)
            .Bell(.22f, 1175, fade: .8f, at: .8f, ratio: 2, brightness: .8f)
            .Finish(-18, 90);
    }

    private static float[] PullLever(int seed)
    {
        var sound = new SoundSketch(.9f, seed);
        float size = sound.Vary(.06f);
        // Six ratchet clicks from 0 to .25 rise in pitch, then the lever hits its stop at .34.
        for (int tooth = 0; tooth < 6; tooth++)
            sound.Strike(.35f, Resonance.Tin, (700 + 30 * tooth) * size, at: .05f * tooth, scatter: .05f);
        return sound
            .Strike(.8f, Resonance.Steel, 330 * size, at: .34f)
            .Tone(.9f, (160, 70), fade: .15f, glide: .02f, at: .34f)
            .Finish(-17, 60);
    }

    /// <summary>
    /// Internal and without a recipe here, so a caller in this assembly has to supply the seed and
    /// wrap the samples itself.
    /// </summary>
    internal static float[] FallDrop(int seed)
    {
        var sound = new SoundSketch(.25f, seed);
        // Drawn from a wide range so that drops differ clearly. The glide ends 1.5 to 2.1 times
        // higher, at 3150 at most.
        float pitch = sound.Between(700, 1500);
        return sound
            .Tone(.6f, (pitch, pitch * sound.Between(1.5f, 2.1f)), fade: .07f, glide: .03f)
            .Tone(.3f, pitch * 2.3f, fade: .015f, attack: .001f)
            .Finish(-24, 150);
    }

    /// <summary>
    /// Rubble runs from .2 to 2 seconds and so stops before the 2.4 of the sketch are over.
    /// </summary>
    private static float[] ShakeGround(int seed)
    {
        var sound = new SoundSketch(2.4f, seed);
        return sound
            .Noise(1.2f, FilterKind.LowPass, (140, 90), fade: 2.4f, attack: .3f, flutter: .6f)
            .Noise(.4f, FilterKind.BandPass, (300, 180), fade: 1.8f, attack: .25f, flutter: .8f)
            .Rubble(.35f, stones: 40, (400, 2600), seconds: 1.8f, at: .2f)
            .Drive(1.5f)
            .Finish(-15, 28);
    }

    /// <summary>A portal opens: air is pulled into a hole that hums a chord.</summary>
    private static StereoSound OpenPortal()
    {
        var sound = new StereoSound(3.2f);
        for (int turn = 0; turn < 7; turn++)
        {
            // The turn itself is the seed, which gives each swish its own noise but the same one
            // at each rendering. Start and end pitch both climb with the turns.
            float[] swish = new SoundSketch(.8f, turn)
                .Swish(1, (250 + 60 * turn, 1100 + 260 * turn), seconds: .7f)
                .Finish(-24);
            // Swishes start .17 apart and last longer than that, so they overlap. The sign flips
            // with each turn and throws them from side to side.
            sound.Mix(swish, Sampling.Count(.17f * turn), 1, turn % 2 == 0 ? -.7f : .7f);
        }
        var hum = SawEnsemble.Pad();
        // The four voices sound together from the start. Their letters pass 68, 65, 69 and 70 as
        // the last argument, so no two voices share a number.
        foreach (string tone in new[] { "D4", "A4", "E5", "F#5" })
            hum.Play(sound, 0, new Note(1.3f, Pitch.ToFrequency(tone), .05f, tone[0]));
        var glitter = ChimeInstrument.Celesta();
        string[] tones = ["D5", "A5", "E6", "F#6", "A6"];
        // The glitter enters at .9 and ends its run at 1.18, while the pad is still held.
        for (int i = 0; i < tones.Length; i++)
            glitter.Play(sound, Sampling.Count(.9f + .07f * i), new Note(1, Pitch.ToFrequency(tones[i]), .06f, i));
        // Added once swishes, pad and glitter are in, so that they share one space.
        new Echo(2, Size: 1.2f).AddTo(sound, .35f);
        return sound.FadeOut(.5f).Master(-19);
    }
}
