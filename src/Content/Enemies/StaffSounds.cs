using Oskel;
using Torvik.Content.Sounds;

namespace Torvik.Content.Enemies;

/// <summary>What is heard of those who have no voice, or need none. Loud enough to warn in the middle of a fight.</summary>
[Content]
public static class StaffSounds
{
    private static readonly ClipRecipe[] Papers = ClipRecipe.Siblings("staff_papers", 6, RattlePaper);
    private static readonly ClipRecipe[] Snows = ClipRecipe.Siblings("staff_snows", 6, CrunchSnow);
    private static readonly ClipRecipe[] Gulps = ClipRecipe.Siblings("staff_gulps", 6, Gulp);
    private static readonly ClipRecipe[] Whistles = ClipRecipe.Siblings("staff_whistles", 4, Blow);
    private static readonly ClipRecipe[] Telephones = ClipRecipe.Siblings("staff_telephones", 4, Ring);

    public static OskelSoundAsset Paper => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, Papers));
    public static OskelSoundAsset Snow => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, Snows));
    public static OskelSoundAsset Puddle => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, Gulps));
    public static OskelSoundAsset Whistle => Assets.Asset<OskelSoundAsset>(sound => sound.Use(2, Whistles));
    public static OskelSoundAsset Telephone => Assets.Asset<OskelSoundAsset>(sound => sound.Use(2, Telephones));

    /// <summary>A form is shaken until it is straight.</summary>
    private static float[] RattlePaper(int seed)
    {
        var sound = new SoundSketch(.5f, seed);
        float size = sound.Vary(.1f);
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
        return sound
            .Tone(.8f, (250 * size, 620 * size), fade: .16f, glide: .05f, attack: .006f)
            .Tone(.6f, (360 * size, 880 * size), fade: .12f, glide: .04f, attack: .006f, at: .12f)
            .Noise(.3f, FilterKind.BandPass, (600, 1200), fade: .14f, attack: .01f, resonance: 2)
            .Finish(-17, 120);
    }

    /// <summary>There is a pea in it.</summary>
    private static float[] Blow(int seed)
    {
        var sound = new SoundSketch(.6f, seed);
        float pitch = 1480 * sound.Vary(.03f);
        for (int turn = 0; turn < 10; turn++)
            sound.Tone(.4f, (pitch * .93f, pitch), fade: .07f, glide: .01f, attack: .006f, at: .034f * turn);
        return sound
            .Noise(.15f, FilterKind.BandPass, pitch * 1.5f, fade: .5f, attack: .01f, resonance: 3)
            .Finish(-18, 300);
    }

    private static float[] Ring(int seed)
    {
        var sound = new SoundSketch(.8f, seed);
        float size = sound.Vary(.01f);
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
}
