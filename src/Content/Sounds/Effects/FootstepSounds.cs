/*
 * Computes footsteps on nine grounds. Stone, gravel, wood and metal share Step, which lays heel
 * and sole into the caller's sketch and hands it back unfinished, so that the caller can add its
 * own layers and must call Finish. Grass, snow, carpet, paper and water are built from their own
 * layers, because Step's hard knock of wood would not suit them. Apart from water, each method
 * draws one size that scales its main pitches; in Step it also stretches the delay of the sole.
 */
namespace Torvik.Content.Sounds;

/// <summary>Boots on the grounds of town and caves.</summary>
public static class FootstepSounds
{
    public static readonly ClipRecipe[] Stone = ClipRecipe.Siblings("step_stone", 6, StepOnStone);
    public static readonly ClipRecipe[] Gravel = ClipRecipe.Siblings("step_gravel", 6, StepOnGravel);
    public static readonly ClipRecipe[] Grass = ClipRecipe.Siblings("step_grass", 6, StepOnGrass);
    public static readonly ClipRecipe[] Wood = ClipRecipe.Siblings("step_wood", 6, StepOnWood);
    public static readonly ClipRecipe[] Snow = ClipRecipe.Siblings("step_snow", 6, StepOnSnow);
    public static readonly ClipRecipe[] Metal = ClipRecipe.Siblings("step_metal", 6, StepOnMetal);
    public static readonly ClipRecipe[] Carpet = ClipRecipe.Siblings("step_carpet", 6, StepOnCarpet);
    public static readonly ClipRecipe[] Paper = ClipRecipe.Siblings("step_paper", 6, StepOnPaper);
    public static readonly ClipRecipe[] Water = ClipRecipe.Siblings("step_water", 6, StepInWater);

    private static float[] StepOnStone(int seed)
    {
        var sound = new SoundSketch(.4f, seed);
        // The number handed to Step is where the noise of the sole begins before it moves to 1100,
        // both times size. A higher one makes a brighter step: 1500 for wood, 1900 here, 2100 for
        // metal and 2600 for gravel.
        return Step(sound, sound.Vary(.12f), 1900).Finish(-24);
    }

    private static float[] StepOnGravel(int seed)
    {
        // The stones run from .005 to .165 s, so they crunch under the heel as well as under the
        // sole at about .045 s.
        var sound = new SoundSketch(.4f, seed);
        return Step(sound, sound.Vary(.12f), 2600)
            .Rubble(.5f, stones: 22, (900, 5000), seconds: .16f, at: .005f)
            .Finish(-24);
    }

    private static float[] StepOnGrass(int seed)
    {
        // There is no strike here, only a soft thud and two noises. The higher, fluttering one
        // starts 10 ms late with a slow attack, so the rustle follows the weight of the foot.
        var sound = new SoundSketch(.4f, seed);
        float size = sound.Vary(.12f);
        return sound
            .Tone(.2f, (150 * size, 90 * size), fade: .05f, glide: .02f, attack: .004f)
            .Noise(.8f, FilterKind.BandPass, (700 * size, 450), fade: .07f, attack: .006f)
            .Noise(.7f, FilterKind.BandPass, (2900 * size, 1900), fade: .09f, attack: .02f, at: .01f, flutter: .9f)
            .Finish(-26);
    }

    private static float[] StepOnWood(int seed)
    {
        var sound = new SoundSketch(.4f, seed);
        // Drawn once and kept, because Step and both strikes need the same factor. The second
        // board, at .05 s, falls together with the sole, which comes at .045 s times size.
        float size = sound.Vary(.1f);
        return Step(sound, size, 1500)
            .Strike(.55f, Resonance.Wood, 175 * size, softness: .0015f)
            .Strike(.25f, Resonance.Wood, 240 * size, at: .05f, softness: .0015f)
            .Finish(-23);
    }

    /// <summary>Snow gives way in a creak of many small breaks.</summary>
    private static float[] StepOnSnow(int seed)
    {
        // The noise sweeps upward, from 900 to 1700, where most grounds fall; this gives the
        // creak. The rubble spreads its 26 small breaks from .015 to .155 s, over the length of
        // that sweep.
        var sound = new SoundSketch(.4f, seed);
        float size = sound.Vary(.12f);
        return sound
            .Tone(.25f, (110 * size, 70 * size), fade: .05f, glide: .02f, attack: .006f)
            .Noise(.9f, FilterKind.BandPass, (900 * size, 1700 * size), fade: .13f, attack: .02f, flutter: .95f)
            .Rubble(.3f, stones: 26, (1500, 4200), seconds: .14f, at: .015f)
            .Finish(-25);
    }

    private static float[] StepOnMetal(int seed)
    {
        // Built like the step on wood, but with tin and a tenth of a second more room for it to
        // ring. The second strike is less than half as strong as the first, so the sole does not
        // sound like another heel.
        var sound = new SoundSketch(.5f, seed);
        float size = sound.Vary(.08f);
        return Step(sound, size, 2100)
            .Strike(.3f, Resonance.Tin, 310 * size, softness: .002f)
            .Strike(.14f, Resonance.Tin, 430 * size, at: .05f, softness: .002f)
            .Finish(-24);
    }

    private static float[] StepOnCarpet(int seed)
    {
        // The shortest and quietest of the steps: a thud and one dull noise, without strike or
        // rubble.
        var sound = new SoundSketch(.3f, seed);
        float size = sound.Vary(.12f);
        return sound
            .Tone(.25f, (190 * size, 110 * size), fade: .05f, glide: .02f, attack: .005f)
            .Noise(.9f, FilterKind.BandPass, (760 * size, 420), fade: .08f, attack: .008f)
            .Finish(-27);
    }

    private static float[] StepOnPaper(int seed)
    {
        // The first noise stays at one frequency, and the crackle comes 40 ms later, near 4600,
        // with full flutter. That delay sets the crumpling apart from the footfall.
        var sound = new SoundSketch(.4f, seed);
        float size = sound.Vary(.15f);
        return sound
            .Tone(.25f, (130 * size, 80 * size), fade: .05f, glide: .02f, attack: .005f)
            .Noise(.5f, FilterKind.BandPass, 1900 * size, fade: .07f, attack: .004f, flutter: .8f)
            .Noise(.6f, FilterKind.BandPass, (4600 * size, 2600), fade: .11f, attack: .01f, at: .04f, flutter: 1)
            .Finish(-25);
    }

    private static float[] StepInWater(int seed)
    {
        var sound = new SoundSketch(.5f, seed);
        // Four drops in random places between .02 and .2 s make the siblings differ, since the
        // splash and the thud below have fixed frequencies. Each drop glides up to 1.8 times its
        // pitch, as those of SplashWater in FightSounds do.
        for (int drop = 0; drop < 4; drop++)
        {
            float pitch = sound.Between(500, 1300);
            sound.Tone(.2f, (pitch, pitch * 1.8f), fade: .05f, glide: .03f, at: sound.Between(.02f, .2f));
        }
        return sound
            .Noise(.8f, FilterKind.BandPass, (1300, 700), fade: .14f, attack: .01f, flutter: .5f)
            .Tone(.3f, (130, 80), fade: .06f, glide: .02f)
            .Finish(-23);
    }

    /// <summary>The heel, and 45 ms later the sole.</summary>
    private static SoundSketch Step(SoundSketch sound, float size, float sole) =>
        sound
            .Tone(.28f, (150 * size, 85 * size), fade: .05f, glide: .02f, attack: .003f)
            .Noise(1, FilterKind.BandPass, (620 * size, 380 * size), fade: .06f, attack: .003f, resonance: .8f)
            .Strike(.1f, Resonance.Wood, 780 * size)
            .Noise(
                .6f,
                FilterKind.BandPass,
                (sole * size, 1100 * size),
                fade: .08f,
                attack: .012f,
                at: .045f * size,
                flutter: .7f
            );
}
