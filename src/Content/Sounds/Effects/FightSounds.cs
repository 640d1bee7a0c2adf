/*
 * Computes the sounds of combat, from swings and hits to explosions and office supplies. Each
 * recipe array names a private method that turns a seed into samples: it opens a SoundSketch of
 * fixed or computed length, draws a small random factor for the pitches, layers tones, noises,
 * strikes and swishes, and ends with Finish. Layers start at 0 unless they are given a time with
 * at. Calls act on the sketch in the order written, so what is added after Drive is not driven,
 * and a new draw put before others changes all the later ones.
 */
namespace Torvik.Content.Sounds;

/// <summary>Weapons, blows and the clerks of the Deep Office.</summary>
public static class FightSounds
{
    /// <summary>
    /// Swing and HeavySwing are the two ends of one method: heaviness 0 lasts .26 s, heaviness 1
    /// lasts .42 s at 55% of the pitch.
    /// </summary>
    public static readonly ClipRecipe[] Swing = ClipRecipe.Siblings("swing", 6, seed => Swoosh(seed, heaviness: 0));
    public static readonly ClipRecipe[] HeavySwing = ClipRecipe.Siblings("heavy_swing", 6, seed => Swoosh(seed, 1));
    public static readonly ClipRecipe[] HitBody = ClipRecipe.Siblings("hit_body", 6, Thump);
    public static readonly ClipRecipe[] Faint = ClipRecipe.Siblings("faint", 2, Swoon);
    public static readonly ClipRecipe[] HitMetal = ClipRecipe.Siblings("hit_metal", 6, Clang);
    public static readonly ClipRecipe[] ShovelClonk = ClipRecipe.Siblings("shovel_clonk", 6, Clonk);
    public static readonly ClipRecipe[] PanBong = ClipRecipe.Siblings("pan_bong", 6, Bong);
    public static readonly ClipRecipe[] RamThud = ClipRecipe.Siblings("ram_thud", 6, Ram);
    public static readonly ClipRecipe[] SwordRing = ClipRecipe.Siblings("sword_ring", 6, Ring);
    public static readonly ClipRecipe[] PeaPop = ClipRecipe.Siblings("pea_pop", 6, Pop);
    public static readonly ClipRecipe[] Explosion = ClipRecipe.Siblings("explosion", 3, Explode);
    public static readonly ClipRecipe[] Staple = ClipRecipe.Siblings("staple", 6, ShootStaple);
    public static readonly ClipRecipe[] Stamp = ClipRecipe.Siblings("stamp", 6, SlamStamp);
    public static readonly ClipRecipe[] Shatter = ClipRecipe.Siblings("shatter", 3, ShatterGlass);
    public static readonly ClipRecipe[] Fireball = ClipRecipe.Siblings("fireball", 3, ThrowFire);
    public static readonly ClipRecipe[] Splash = ClipRecipe.Siblings("splash", 3, SplashWater);

    /// <summary>A small horn loses heart, and somebody sits down.</summary>
    private static float[] Swoon(int seed)
    {
        var sound = new SoundSketch(1.7f, seed);
        // One factor for the whole tune keeps its intervals pure, while siblings stand in slightly
        // different keys.
        float key = sound.Vary(.02f);
        float at = 0;
        foreach (float note in new[] { 392f, 370f, 349f, 262f })
        {
            // Only the last note, 262, is below 300, so it rings on for .6 while the three before
            // it are cut short at .22.
            float fade = note < 300 ? .6f : .22f;
            sound.Bell(.45f, note * key, fade, at, ratio: 1, brightness: 2);
            sound.Bell(.2f, note * 2 * key, fade * .7f, at, ratio: 1, brightness: 1.4f);
            // After four notes at has reached .68, one step past the last start at .51. The thud
            // below adds .12 and so falls at .8 s, while the last note is still ringing.
            at += .17f;
        }
        return sound
            .Tone(.5f, (220, 110), fade: .1f, glide: .02f, at: at + .12f)
            .Noise(.6f, FilterKind.BandPass, (800, 450), fade: .12f, at: at + .12f)
            .Finish(-16, 80);
    }

    private static float[] Swoosh(int seed, float heaviness)
    {
        float seconds = .26f + .16f * heaviness;
        var sound = new SoundSketch(seconds + .02f, seed);
        // Heaviness must stay below about 2.2, where this factor reaches zero and would turn the
        // frequencies of both swishes negative.
        float pitch = sound.Vary(.1f) * (1 - .45f * heaviness);
        return sound
            .Swish(1, (380 * pitch, 1500 * pitch), seconds)
            .Swish(.55f, (900 * pitch, 3600 * pitch), seconds * .8f, resonance: 4, at: .02f)
            .Finish(-20, 80);
    }

    /// <summary>
    /// Noise carries the blow: its layers have gains of 2.2, 1.6 and .9 against .5 for the tone.
    /// The second noise starts 14 ms late and sweeps upward while the others fall, which sets it
    /// apart from the impact. Drive takes in the sum, so changing one gain also changes how hard
    /// the rest is driven.
    /// </summary>
    private static float[] Thump(int seed)
    {
        var sound = new SoundSketch(.5f, seed);
        float size = sound.Vary(.1f);
        return sound
            .Tone(.5f, (280 * size, 110 * size), fade: .1f, glide: .022f, attack: .001f)
            .Noise(2.2f, FilterKind.BandPass, (900 * size, 420), fade: .08f, resonance: .8f)
            .Noise(1.6f, FilterKind.BandPass, (650 * size, 1700 * size), .11f, .006f, 3.5f, at: .014f, flutter: .9f)
            .Noise(.9f, FilterKind.BandPass, (3200, 1800), fade: .02f, resonance: .9f)
            .Drive(1.6f)
            .Finish(-14);
    }

    /// <summary>
    /// Only the blade is varied between siblings; the click and the low thud keep their
    /// frequencies. The very short attack of the click puts the edge of the hit at the start.
    /// </summary>
    private static float[] Clang(int seed)
    {
        var sound = new SoundSketch(.9f, seed);
        return sound
            .Strike(.5f, Resonance.Blade, 1180 * sound.Vary(.08f), scatter: .02f)
            .Noise(.8f, FilterKind.HighPass, 3500, fade: .03f, attack: .0003f)
            .Tone(.6f, (240, 110), fade: .07f, glide: .01f, attack: .001f)
            .Drive(1.3f)
            .Finish(-15);
    }

    /// <summary>Thin tin on a thick head.</summary>
    private static float[] Clonk(int seed)
    {
        // Size moves the tin and the start of the tone, but the tone always falls to 80.
        var sound = new SoundSketch(.6f, seed);
        float size = sound.Vary(.07f);
        return sound
            .Strike(.7f, Resonance.Tin, 430 * size)
            .Tone(.9f, (230 * size, 80), fade: .1f, glide: .02f, attack: .001f)
            .Noise(.8f, FilterKind.HighPass, 3000, fade: .02f)
            .Drive(1.3f)
            .Finish(-15);
    }

    /// <summary>It goes on ringing, as pans do.</summary>
    private static float[] Bong(int seed)
    {
        var sound = new SoundSketch(1.3f, seed);
        // The strike at 520 and the long hum around 260 share this factor, so the hum stays an
        // octave below the pan. The short thud from 200 to 80 is left alone.
        float size = sound.Vary(.05f);
        return sound
            .Strike(.7f, Resonance.Steel, 520 * size, scatter: .01f)
            .Tone(.35f, (262 * size, 258 * size), fade: .6f)
            .Tone(.8f, (200, 80), fade: .08f, glide: .015f, attack: .001f)
            .Drive(1.2f)
            .Finish(-15);
    }

    /// <summary>A door that was there a moment ago.</summary>
    private static float[] Ram(int seed)
    {
        // The sketch is long enough for the rubble, which runs from .05 to .45 s. It comes before
        // Drive here, so the stones are driven together with the blow, unlike those in Explode.
        var sound = new SoundSketch(1.1f, seed);
        float size = sound.Vary(.06f);
        return sound
            .Tone(.4f, (260 * size, 110), fade: .16f, glide: .03f, attack: .001f)
            .Strike(.9f, Resonance.Wood, 280 * size, softness: .001f)
            .Noise(1.1f, FilterKind.LowPass, (1600, 220), fade: .14f)
            .Rubble(.2f, stones: 14, (500, 2600), seconds: .4f, at: .05f)
            .Drive(1.7f)
            .Finish(-14);
    }

    private static float[] Ring(int seed)
    {
        var sound = new SoundSketch(1.3f, seed);
        // Blade and bell take the same factor, so the interval between 1560 and 1175 holds in each
        // sibling. The varied range is narrow because a ringing tone shows its pitch more clearly
        // than a thud.
        float size = sound.Vary(.03f);
        return sound
            .Strike(.5f, Resonance.Blade, 1560 * size)
            .Bell(.3f, 1175 * size, fade: .6f)
            .Tone(.7f, (240, 90), fade: .08f, glide: .01f, attack: .001f)
            .Swish(.4f, (1800, 6500), seconds: .16f)
            .Finish(-15);
    }

    /// <summary>The shot of a tin tube.</summary>
    private static float[] Pop(int seed)
    {
        // The tone rises, from about 260 to 980, where the thuds of the other weapons fall; this
        // makes it a pop and not a blow.
        var sound = new SoundSketch(.4f, seed);
        float size = sound.Vary(.08f);
        return sound
            .Tone(.9f, (260 * size, 980 * size), fade: .06f, glide: .03f, attack: .001f)
            .Noise(.7f, FilterKind.BandPass, (2200, 900), fade: .03f)
            .Strike(.2f, Resonance.Tin, 760 * size)
            .Finish(-17);
    }

    private static float[] Explode(int seed)
    {
        // The order of the layers matters: crack, boom and roar go through Drive, and the rubble
        // is added afterwards, so the stones stay distinct. They start at .35 s, when the crack is
        // long gone, and end at 1.95 s, within the 2.6 s of the sketch. The level given to Finish
        // is the highest in this class.
        var sound = new SoundSketch(2.6f, seed);
        float size = sound.Vary(.08f);
        return sound
            .Noise(1, FilterKind.HighPass, 900, fade: .05f)
            .Tone(.9f, (140 * size, 44 * size), fade: .6f, glide: .11f)
            .Noise(1.6f, FilterKind.LowPass, (5200, 110), fade: 1.9f, attack: .002f, resonance: .8f, flutter: .3f)
            .Noise(.5f, FilterKind.BandPass, (420, 130), fade: 1.4f, attack: .03f, at: .06f, flutter: .6f)
            .Drive(2.6f)
            .Rubble(.35f, stones: 70, (350, 3500), seconds: 1.6f, at: .35f)
            .Finish(-9, 35);
    }

    /// <summary>Ka-chunk: the lever goes down, the spring throws the staple, the lever comes back.</summary>
    private static float[] ShootStaple(int seed)
    {
        var sound = new SoundSketch(.45f, seed);
        // Scales pitches only. The times are fixed, so each sibling keeps the rhythm: lever at 0,
        // spring at .055 s, steel at .058 s, flight from .06 to .19 s, and the lever's return at
        // .2 s.
        float size = sound.Vary(.06f);
        return sound
            .Strike(.35f, Resonance.Tin, 900 * size)
            .Noise(.35f, FilterKind.BandPass, (2800, 2200), fade: .015f)
            .Tone(.7f, (210, 110), fade: .05f, glide: .01f, at: .055f)
            .Strike(.5f, Resonance.Tin, 640 * size, at: .055f)
            .Strike(.3f, Resonance.Steel, 3100 * size, at: .058f)
            .Swish(.35f, (1800, 6000), seconds: .13f, at: .06f)
            .Strike(.12f, Resonance.Tin, 1150 * size, at: .2f)
            .Drive(1.2f)
            .Finish(-17, 70);
    }

    /// <summary>Rubber on paper on a very solid desk.</summary>
    private static float[] SlamStamp(int seed)
    {
        // Nearly everything lands at once, with the paper 4 ms behind. The last noise, at .16 s,
        // is separate and softer, with a slower attack, so it reads as a second movement after the
        // blow.
        var sound = new SoundSketch(.7f, seed);
        float size = sound.Vary(.06f);
        return sound
            .Tone(.7f, (210 * size, 90 * size), fade: .14f, glide: .02f, attack: .001f)
            .Noise(1.1f, FilterKind.LowPass, (1400, 260), fade: .09f)
            .Strike(.8f, Resonance.Wood, 390 * size, softness: .001f)
            .Noise(1, FilterKind.BandPass, (1100, 600), fade: .06f)
            .Noise(.35f, FilterKind.BandPass, (3400, 2300), fade: .05f, at: .004f, flutter: .8f)
            .Noise(.3f, FilterKind.BandPass, (1500, 900), fade: .045f, attack: .012f, at: .16f, flutter: .5f)
            .Drive(1.5f)
            .Finish(-12);
    }

    private static float[] ShatterGlass(int seed)
    {
        var sound = new SoundSketch(1.2f, seed);
        sound.Noise(.8f, FilterKind.HighPass, 2800, fade: .05f);
        for (int shard = 0; shard < 26; shard++)
        {
            // One draw sets both time and strength. Because the time is .6 times its square, half
            // of the shards fall within the first .15 s, and later ones are weaker: when = .5
            // gives .15 s and at most .3, when = 1 gives .6 s and at most .1.
            float when = sound.Between(0, 1);
            float gain = .5f * (1 - .8f * when) * sound.Between(.2f, 1);
            sound.Strike(gain, Resonance.Glass, sound.Between(1300, 4200), .6f * when * when, scatter: .1f);
        }
        return sound.Finish(-16, 200);
    }

    private static float[] ThrowFire(int seed)
    {
        // The slow attacks of .05 and .02 s let the fire swell up instead of striking. The crackle
        // runs from .08 to .68 s, so it outlasts the swish, which ends at .55 s.
        var sound = new SoundSketch(.9f, seed);
        float size = sound.Vary(.08f);
        return sound
            .Noise(1, FilterKind.LowPass, (2600 * size, 300), fade: .6f, attack: .05f, flutter: .6f)
            .Swish(.8f, (220 * size, 900 * size), seconds: .55f, resonance: 1.5f)
            .Tone(.5f, (190, 70), fade: .25f, glide: .08f, attack: .02f)
            .Rubble(.12f, stones: 16, (1800, 6000), seconds: .6f, at: .08f)
            .Finish(-17, 50);
    }

    private static float[] SplashWater(int seed)
    {
        var sound = new SoundSketch(1, seed);
        sound.Noise(.9f, FilterKind.BandPass, (1700, 600), fade: .35f, attack: .012f, flutter: .6f);
        sound.Noise(.5f, FilterKind.HighPass, (3000, 5000), fade: .25f, attack: .02f, at: .03f, flutter: .8f);
        // Each drop is a short tone that glides up to 1.8 times its pitch, for example from 1000
        // to 1800. Drops start up to .6 s, which leaves them .4 s to fade before the sketch ends.
        for (int drop = 0; drop < 14; drop++)
        {
            float pitch = sound.Between(500, 1700);
            sound.Tone(.22f, (pitch, pitch * 1.8f), fade: .05f, glide: .03f, at: sound.Between(.04f, .6f));
        }
        return sound.Finish(-17, 100);
    }
}
