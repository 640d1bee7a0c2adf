/*
 * Synthesises the warning sounds of the staff instead of loading recordings. A generator at the
 * bottom draws one sound from a seed, ClipRecipe.Siblings turns it into a few variants, and a
 * property offers those variants as a sound asset. The generators work alike: open a SoundSketch
 * of fixed length, draw a factor from Vary to shift the pitches, layer tones, noise and strikes,
 * and let Finish return the samples. Times count from the start of the sketch, so a layer that is
 * moved later needs a sketch long enough to hold it.
 */
using Oskel;
using Torvik.Content.Sounds;

namespace Torvik.Content.Enemies;

/// <summary>
/// The sounds of those who have no voice, or need none. They are loud enough to warn in the middle of a fight.
/// </summary>
[Content]
public static class StaffSounds
{
    /// <summary>
    /// The variants differ only through the seed, as a generator is given nothing else. A new sound
    /// therefore needs a generator, a row here and a property below.
    /// </summary>
    private static readonly ClipRecipe[] Papers = ClipRecipe.Siblings("staff_papers", 6, RattlePaper);
    private static readonly ClipRecipe[] Snows = ClipRecipe.Siblings("staff_snows", 6, CrunchSnow);
    private static readonly ClipRecipe[] Gulps = ClipRecipe.Siblings("staff_gulps", 6, Gulp);
    private static readonly ClipRecipe[] Whistles = ClipRecipe.Siblings("staff_whistles", 4, Blow);
    private static readonly ClipRecipe[] Telephones = ClipRecipe.Siblings("staff_telephones", 4, Ring);
    /// <summary>
    /// Serves both Flame and FlameLands, so a change here or in Flare is heard in both.
    /// </summary>
    private static readonly ClipRecipe[] Flames = ClipRecipe.Siblings("staff_flames", 4, Flare);
    private static readonly ClipRecipe[] Horns = ClipRecipe.Siblings("staff_horns", 4, Hoot);
    private static readonly ClipRecipe[] Motors = ClipRecipe.Siblings("staff_motors", 4, Grind);
    private static readonly ClipRecipe[] Tapes = ClipRecipe.Siblings("staff_tapes", 4, Tear);
    private static readonly ClipRecipe[] Staples = ClipRecipe.Siblings("staff_staples", 4, Click);
    /// <summary>
    /// A recipe passes only a seed, so the lambda settles the other two arguments of Snip: high
    /// blades that close three times.
    /// </summary>
    private static readonly ClipRecipe[] Scissors = ClipRecipe.Siblings(
        "staff_scissors",
        4,
        static seed => Snip(seed, pitch: 1100, cuts: 3)
    );
    /// <summary>
    /// The same Snip, but much lower and with a single cut, so that the two tools can be told
    /// apart.
    /// </summary>
    private static readonly ClipRecipe[] Shears = ClipRecipe.Siblings(
        "staff_shears",
        4,
        static seed => Snip(seed, pitch: 620, cuts: 1)
    );
    private static readonly ClipRecipe[] Blades = ClipRecipe.Siblings("staff_blades", 4, Hoist);
    private static readonly ClipRecipe[] Shovels = ClipRecipe.Siblings("staff_shovels", 4, Scoop);
    private static readonly ClipRecipe[] Knuckles = ClipRecipe.Siblings("staff_knuckles", 4, Crack);
    private static readonly ClipRecipe[] Counters = ClipRecipe.Siblings("staff_counters", 4, Chime);
    private static readonly ClipRecipe[] Flasks = ClipRecipe.Siblings("staff_flasks", 4, Shake);
    private static readonly ClipRecipe[] Engines = ClipRecipe.Siblings("staff_engines", 4, Reckon);
    private static readonly ClipRecipe[] Weights = ClipRecipe.Siblings("staff_weights", 4, Roll);
    private static readonly ClipRecipe[] Lenses = ClipRecipe.Siblings("staff_lenses", 4, Focus);
    private static readonly ClipRecipe[] Falls = ClipRecipe.Siblings("staff_falls", 4, Drop);

    public static OskelSoundAsset Paper => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, Papers));
    public static OskelSoundAsset Snow => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, Snows));
    public static OskelSoundAsset Puddle => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, Gulps));
    public static OskelSoundAsset Whistle => Assets.Asset<OskelSoundAsset>(sound => sound.Use(2, Whistles));
    public static OskelSoundAsset Telephone => Assets.Asset<OskelSoundAsset>(sound => sound.Use(2, Telephones));
    public static OskelSoundAsset Flame => Assets.Asset<OskelSoundAsset>(sound => sound.Use(3, Flames));
    public static OskelSoundAsset Horn => Assets.Asset<OskelSoundAsset>(sound => sound.Use(3, Horns));
    public static OskelSoundAsset Motor => Assets.Asset<OskelSoundAsset>(sound => sound.Use(3, Motors));
    public static OskelSoundAsset Tape => Assets.Asset<OskelSoundAsset>(sound => sound.Use(3, Tapes));
    public static OskelSoundAsset Staple => Assets.Asset<OskelSoundAsset>(sound => sound.Use(3, Staples));
    public static OskelSoundAsset Scissor => Assets.Asset<OskelSoundAsset>(sound => sound.Use(3, Scissors));
    public static OskelSoundAsset Shear => Assets.Asset<OskelSoundAsset>(sound => sound.Use(3, Shears));
    public static OskelSoundAsset Blade => Assets.Asset<OskelSoundAsset>(sound => sound.Use(3, Blades));
    public static OskelSoundAsset Shovel => Assets.Asset<OskelSoundAsset>(sound => sound.Use(3, Shovels));
    public static OskelSoundAsset Knuckle => Assets.Asset<OskelSoundAsset>(sound => sound.Use(3, Knuckles));
    public static OskelSoundAsset Counter => Assets.Asset<OskelSoundAsset>(sound => sound.Use(3, Counters));
    public static OskelSoundAsset Flask => Assets.Asset<OskelSoundAsset>(sound => sound.Use(3, Flasks));
    public static OskelSoundAsset Engine => Assets.Asset<OskelSoundAsset>(sound => sound.Use(3, Engines));
    public static OskelSoundAsset Weight => Assets.Asset<OskelSoundAsset>(sound => sound.Use(3, Weights));
    public static OskelSoundAsset Lens => Assets.Asset<OskelSoundAsset>(sound => sound.Use(3, Lenses));
    public static OskelSoundAsset Fall => Assets.Asset<OskelSoundAsset>(sound => sound.Use(3, Falls));

    /// <summary>
    /// The same sound as <see cref="Flame"/>, which warns of blows: that one is heard however much bursts.
    /// </summary>
    public static OskelSoundAsset FlameLands => Assets.Asset<OskelSoundAsset>(sound => sound.Use(3, Flames));

    /// <summary>A form is shaken until it is straight.</summary>
    private static float[] RattlePaper(int seed)
    {
        var sound = new SoundSketch(.5f, seed);
        // One factor for nearly all the pitches makes a variant sound like a larger or smaller
        // sheet, rather than a different thing.
        float size = sound.Vary(.1f);
        // The first noise rises from 1100 to 2400. The second starts at .1, while the first is
        // still fading, and falls from 3000 to 1600, so the sheet seems to go one way and back.
        return sound
            .Tone(.4f, (330 * size, 190), fade: .07f, glide: .02f)
            .Noise(1, FilterKind.BandPass, (1100 * size, 2400 * size), fade: .16f, attack: .004f, flutter: .9f)
            .Noise(.6f, FilterKind.BandPass, (3000 * size, 1600), fade: .14f, attack: .006f, at: .1f, flutter: 1)
            .Finish(-17, 150);
    }

    private static float[] CrunchSnow(int seed)
    {
        var sound = new SoundSketch(.5f, seed);
        float size = sound.Vary(.1f);
        // A falling tone gives the weight of the step and the rising noise the squeeze. The 30
        // stones, spread over .22 seconds, are the grains; their range isn't scaled by size.
        return sound
            .Tone(.5f, (260 * size, 150), fade: .1f, glide: .03f)
            .Noise(.9f, FilterKind.BandPass, (620 * size, 1700 * size), fade: .2f, attack: .006f, flutter: .95f)
            .Rubble(.5f, stones: 30, (600, 2800), seconds: .22f, at: .01f)
            .Finish(-17, 120);
    }

    /// <summary>A puddle takes a deep breath.</summary>
    private static float[] Gulp(int seed)
    {
        var sound = new SoundSketch(.5f, seed);
        float size = sound.Vary(.1f);
        // Both tones climb to nearly two and a half times their pitch (250 to 620, 360 to 880).
        // The second begins at .12, before the first has faded at .16, so they make one gulp and
        // not two.
        return sound
            .Tone(.8f, (250 * size, 620 * size), fade: .16f, glide: .05f, attack: .006f)
            .Tone(.6f, (360 * size, 880 * size), fade: .12f, glide: .04f, attack: .006f, at: .12f)
            .Noise(.3f, FilterKind.BandPass, (600, 1200), fade: .14f, attack: .01f, resonance: 2)
            .Finish(-17, 120);
    }

    /// <summary>A whistle with a pea in it.</summary>
    private static float[] Blow(int seed)
    {
        var sound = new SoundSketch(.6f, seed);
        float pitch = 1480 * sound.Vary(.03f);
        // The pea: ten chirps, .034 apart, or about 29 a second. Each slides up from 93% of the
        // pitch. A chirp fades over .07, twice the gap, so the whistle flutters without breaking
        // off.
        for (int turn = 0; turn < 10; turn++)
            sound.Tone(.4f, (pitch * .93f, pitch), fade: .07f, glide: .01f, attack: .006f, at: .034f * turn);
        // Breath around the note: noise at one and a half times the pitch, fading over .5 and so
        // outlasting the last chirp, which starts at .306.
        return sound
            .Noise(.15f, FilterKind.BandPass, pitch * 1.5f, fade: .5f, attack: .01f, resonance: 3)
            .Finish(-18, 300);
    }

    private static float[] Ring(int seed)
    {
        var sound = new SoundSketch(.8f, seed);
        // Varied by far less than the noises, since a bell that is out of tune is noticed sooner
        // than a rustle.
        float size = sound.Vary(.01f);
        // Even strokes hit 988 and odd ones 1245, like a clapper between two bells. Ten strokes at
        // .042 put the last at .378, which leaves the rest of the .8 for it to ring out.
        for (int stroke = 0; stroke < 10; stroke++)
            sound.Strike(
                .4f,
                Resonance.Coin,
                (stroke % 2 == 0 ? 988 : 1245) * size,
                at: .042f * stroke,
                scatter: .003f
            );
        return sound.Finish(-18, 300);
    }

    /// <summary>A small flame takes a breath.</summary>
    private static float[] Flare(int seed)
    {
        var sound = new SoundSketch(.5f, seed);
        float size = sound.Vary(.12f);
        // The attack of .05 is long beside those of the other sounds, so the flame swells up
        // instead of bursting. The crackle waits until .05, when the noise is at its full
        // strength.
        return sound
            .Noise(1, FilterKind.BandPass, (500 * size, 2100 * size), fade: .22f, attack: .05f, flutter: .7f)
            .Rubble(.4f, stones: 12, (1800, 3600), seconds: .2f, at: .05f)
            .Tone(.35f, (310 * size, 560 * size), fade: .12f, glide: .06f, attack: .02f)
            .Finish(-18, 150);
    }

    /// <summary>A horn. Out of the way: this is urgent.</summary>
    private static float[] Hoot(int seed)
    {
        var sound = new SoundSketch(.5f, seed);
        float pitch = 392 * sound.Vary(.03f);
        // Two blasts. Each fades over .11, less than the .15 between them, so they are heard
        // apart. In the call below, at is passed by position after named arguments, which C#
        // allows only while those stand in their declared order.
        foreach (float at in (float[])[0, .15f])
            for (int part = 1; part <= 5; part++)
                sound.Tone(
                    .5f / part,
                    (pitch * part * .94f, pitch * part),
                    fade: .11f,
                    glide: .012f,
                    attack: .008f,
                    at
                );
        // Five partials at 1/part of the strength give the brassy tone; the highest is about 392 *
        // 5 = 1960. The filter comes after all of them and works on the whole mix, so it dulls
        // what lies above 2600 and leaves the partials mostly alone.
        return sound.Filter(FilterKind.LowPass, 2600).Finish(-18, 200);
    }

    /// <summary>A motor that has got hold of something.</summary>
    private static float[] Grind(int seed)
    {
        var sound = new SoundSketch(.6f, seed);
        float size = sound.Vary(.06f);
        // Every tooth is louder and higher than the one before: from .25 at 420 to .55 at 930. The
        // last falls at .39, so the motor seems to strain as it runs up.
        for (int tooth = 0; tooth < 16; tooth++)
            sound.Strike(.25f + .02f * tooth, Resonance.Tin, (420 + 34 * tooth) * size, at: .026f * tooth);
        return sound
            .Tone(.5f, (150 * size, 330 * size), fade: .4f, glide: .12f, attack: .02f)
            .Noise(.4f, FilterKind.BandPass, (900, 2400), fade: .4f, attack: .05f, flutter: .9f)
            .Finish(-18, 130);
    }

    /// <summary>Tape is torn off its roll.</summary>
    private static float[] Tear(int seed)
    {
        var sound = new SoundSketch(.6f, seed);
        float size = sound.Vary(.1f);
        // The swish lasts .34 seconds and the click comes at .33, so that the tape snaps just as
        // the tearing ends.
        return sound
            .Swish(.9f, (900 * size, 3300 * size), seconds: .34f, resonance: 5)
            .Noise(.7f, FilterKind.BandPass, (1300 * size, 2700 * size), fade: .3f, attack: .02f, flutter: 1)
            .Strike(.6f, Resonance.Click, 1500 * size, at: .33f)
            .Finish(-18, 250);
    }

    /// <summary>A click: up, and nearly down.</summary>
    private static float[] Click(int seed)
    {
        var sound = new SoundSketch(.5f, seed);
        float size = sound.Vary(.07f);
        // Two halves: a steel knock at the start, then a click at .1 with a higher steel knock .01
        // behind it. That small delay lets the ear take the pair for one catch snapping shut.
        return sound
            .Strike(.8f, Resonance.Steel, 620 * size, softness: .001f)
            .Strike(.9f, Resonance.Click, 1250 * size, at: .1f)
            .Strike(.9f, Resonance.Steel, 830 * size, at: .11f, softness: .001f)
            .Finish(-18, 200);
    }

    /// <param name="pitch">The pitch of the blades.</param>
    /// <param name="cuts">The number of times that they close.</param>
    private static float[] Snip(int seed, float pitch, int cuts)
    {
        // The length is fixed, though cuts is not. Cut number n starts at .15 * n, so three cuts
        // begin at 0, .15 and .3 and fit easily; many more would need a longer sketch. With no
        // cuts, nothing is drawn at all.
        var sound = new SoundSketch(.7f, seed);
        float size = sound.Vary(.05f);
        // The blades slide for .1 seconds up to 2.1 times the pitch, and ring .01 after the slide
        // begins, at 1.3 times. For the scissors that ring is about 1430, for the shears 806.
        for (int cut = 0; cut < cuts; cut++)
            sound
                .Swish(.5f, (pitch * size, pitch * 2.1f * size), seconds: .1f, resonance: 6, at: .15f * cut)
                .Strike(.7f, Resonance.Blade, pitch * 1.3f * size, at: .15f * cut + .01f);
        return sound.Finish(-18, 250);
    }

    /// <summary>A long blade is drawn up.</summary>
    private static float[] Hoist(int seed)
    {
        var sound = new SoundSketch(.8f, seed);
        float size = sound.Vary(.06f);
        // Seven notches climb from 300 to 660, the last at .33. The swish runs beneath them for
        // .45, so the blade is still moving after the final notch.
        for (int notch = 0; notch < 7; notch++)
            sound.Strike(.35f, Resonance.Steel, (300 + 60 * notch) * size, at: .055f * notch, softness: .001f);
        return sound.Swish(.7f, (700 * size, 1900 * size), seconds: .45f, resonance: 7).Finish(-18, 200);
    }

    /// <summary>A shovel goes into coal.</summary>
    private static float[] Scoop(int seed)
    {
        var sound = new SoundSketch(.7f, seed);
        float size = sound.Vary(.08f);
        // The steel knock comes first, as the edge hits. The noise takes .03 to rise and the coal
        // follows at .04, rattling on for .32 seconds.
        return sound
            .Strike(.5f, Resonance.Steel, 410 * size, softness: .003f)
            .Noise(.9f, FilterKind.BandPass, (420 * size, 1100 * size), fade: .25f, attack: .03f, flutter: .9f)
            .Rubble(.9f, stones: 26, (350, 1300), seconds: .32f, at: .04f)
            .Finish(-18, 120);
    }

    /// <summary>Two knuckles, one after the other.</summary>
    private static float[] Crack(int seed)
    {
        var sound = new SoundSketch(.6f, seed);
        float size = sound.Vary(.08f);
        // Two pairs of cracks: 0 and .06 fall under .1 and get 520, while .2 and .25 get 430. A
        // time that is moved across .1 therefore changes its pitch as well, and goes over to the
        // other hand.
        foreach (float at in (float[])[0, .06f, .2f, .25f])
            sound
                .Strike(.9f, Resonance.Wood, (at < .1f ? 520 : 430) * size, at, softness: .0008f)
                .Noise(.4f, FilterKind.BandPass, 1400 * size, fade: .03f, at: at);
        return sound.Finish(-18, 150);
    }

    /// <summary>A bell. The next one, please.</summary>
    private static float[] Chime(int seed)
    {
        var sound = new SoundSketch(.9f, seed);
        float size = sound.Vary(.01f);
        // The second bell is lower and starts at .18, while the first is still sounding, which
        // makes the familiar falling call. The soft noise at the start stands for the stroke and
        // keeps its pitch in all the variants.
        return sound
            .Bell(.7f, 523 * size, fade: .4f)
            .Bell(.8f, 392 * size, fade: .5f, at: .18f)
            .Noise(.3f, FilterKind.BandPass, 500, fade: .1f)
            .Finish(-18, 150);
    }

    /// <summary>Two flasks are shaken.</summary>
    private static float[] Shake(int seed)
    {
        var sound = new SoundSketch(.7f, seed);
        float size = sound.Vary(.06f);
        // Each drop leaps up an octave, from 380 to 760, as bubbles do. Five of them, .07 apart,
        // end at .28, and the two glasses clink over them at 0 and .16.
        for (int drop = 0; drop < 5; drop++)
            sound.Tone(.4f, (380 * size, 760 * size), fade: .06f, glide: .02f, attack: .004f, at: .07f * drop);
        return sound
            .Strike(.5f, Resonance.Glass, 1240 * size)
            .Strike(.5f, Resonance.Glass, 1470 * size, at: .16f)
            .Finish(-18, 200);
    }

    /// <summary>The sum is drawn.</summary>
    private static float[] Reckon(int seed)
    {
        var sound = new SoundSketch(.9f, seed);
        float size = sound.Vary(.04f);
        // The nine clicks have to be over before the result: the last falls at .28, the lever at
        // .3 and the bell at .33. More teeth would run into them.
        for (int tooth = 0; tooth < 9; tooth++)
            sound.Strike(.5f, Resonance.Click, 900 * size, at: .035f * tooth);
        return sound
            .Strike(.6f, Resonance.Steel, 340 * size, at: .3f, softness: .002f)
            .Bell(.4f, 1319 * size, fade: .35f, at: .33f)
            .Finish(-18, 200);
    }

    /// <summary>Something heavy begins to roll.</summary>
    private static float[] Roll(int seed)
    {
        var sound = new SoundSketch(.8f, seed);
        float size = sound.Vary(.08f);
        // The stone knocks at once, but noise and tone take .03 to rise and then last, so the
        // weight is first let go and then rolls. The tone climbs from 240 to 380, which makes it
        // seem to gather speed.
        return sound
            .Strike(.8f, Resonance.Stone, 380 * size, softness: .003f)
            .Noise(1, FilterKind.BandPass, (420 * size, 980 * size), fade: .4f, attack: .03f, flutter: .8f)
            .Tone(.3f, (240 * size, 380 * size), fade: .35f, glide: .2f, attack: .03f)
            .Finish(-18, 150);
    }

    /// <summary>An eyeglass is screwed until it sees somebody.</summary>
    private static float[] Focus(int seed)
    {
        var sound = new SoundSketch(.7f, seed);
        float size = sound.Vary(.05f);
        // Six clicks climb from 700 to 1150, the last at .225. The tone slides up an octave
        // alongside them, like a lens that comes into focus.
        for (int notch = 0; notch < 6; notch++)
            sound.Strike(.5f, Resonance.Click, (700 + 90 * notch) * size, at: .045f * notch);
        return sound.Tone(.4f, (440 * size, 880 * size), fade: .35f, glide: .15f, attack: .01f).Finish(-18, 200);
    }

    /// <summary>Somebody sits down with everything he has on him.</summary>
    private static float[] Drop(int seed)
    {
        var sound = new SoundSketch(.6f, seed);
        float size = sound.Vary(.1f);
        // Nearly everything falls or is dull: the tone drops from 190 to 90 with hardly any
        // attack, and the noise closes from 1300 to 260. Only the few faint stones at .05 are
        // bright, as the things he carries settle after him.
        return sound
            .Tone(.6f, (190 * size, 90 * size), fade: .12f, glide: .03f, attack: .001f)
            .Noise(1.2f, FilterKind.LowPass, (1300 * size, 260), fade: .1f)
            .Rubble(.12f, stones: 5, (500, 2200), seconds: .2f, at: .05f)
            .Finish(-18);
    }
}
