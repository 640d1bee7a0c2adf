namespace Torvik.Content.Sounds;

/// <summary>
/// Every ore rings in its own way: in the rock under the pickaxe, and when a piece lands in the backpack.
/// </summary>
public static class OreSounds
{
    private const int SiblingsEach = 6;

    private static readonly Ring[] Rings =
    [
        new("pennystone", Resonance.Coin, 1480, Bell: 1568, Overtones: 2, Brightness: .8f, Fade: .15f),
        new("bluebell", Resonance.Blade, 1319, Bell: 1319, Overtones: 3.5f, Brightness: 1.3f, Fade: .3f),
        new("plumglass", Resonance.Glass, 1760, Bell: 1760, Overtones: 4, Brightness: .5f, Fade: .22f),
        new("limewax", Resonance.Wood, 880, Bell: 880, Overtones: 1, Brightness: .7f, Fade: .12f),
        new("rosebrick", Resonance.Tin, 988, Bell: 1175, Overtones: 1.5f, Brightness: 1, Fade: .11f),
        new("emberjam", Resonance.Wood, 660, Bell: 988, Overtones: 1, Brightness: 1.6f, Fade: .2f),
        new("hushice", Resonance.Crystal, 2093, Bell: 1661, Overtones: 2, Brightness: .3f, Fade: .28f),
        new("inkpearl", Resonance.Glass, 1047, Bell: 1047, Overtones: 2, Brightness: .2f, Fade: .2f),
        new("sunsalt", Resonance.Click, 2349, Bell: 1865, Overtones: 5, Brightness: .9f, Fade: .17f),
        new("tidelock", Resonance.Steel, 1175, Bell: 1397, Overtones: 1.5f, Brightness: .6f, Fade: .24f),
        new("ashgold", Resonance.Coin, 1109, Bell: 1245, Overtones: 3, Brightness: 1.1f, Fade: .26f),
        new("moonrent", Resonance.Crystal, 1568, Bell: 1568, Overtones: 3.5f, Brightness: .8f, Fade: .34f),
        new("lastpenny", Resonance.Coin, 1865, Bell: 1480, Overtones: 3.5f, Brightness: 1.1f, Fade: .4f),
        // Stars ring like the strings of a music box, the rarer the lower.
        new("evening_star", Resonance.Crystal, 1760, Bell: 1760, Overtones: 2, Brightness: .9f, Fade: .24f),
        new("night_star", Resonance.Crystal, 1319, Bell: 1568, Overtones: 2.5f, Brightness: .9f, Fade: .3f),
        new("morning_star", Resonance.Crystal, 1047, Bell: 1319, Overtones: 3, Brightness: 1, Fade: .38f),
    ];

    public static readonly ClipRecipe[] Struck = Make("ore_struck", Strike);
    public static readonly ClipRecipe[] Collected = Make("ore_taken", Collect);

    /// <param name="sounds"><see cref="Struck"/> or <see cref="Collected"/>.</param>
    /// <param name="ore">The ore's id.</param>
    public static ClipRecipe[] Of(ClipRecipe[] sounds, string ore) =>
        Array.FindAll(sounds, sound => sound.Name.Contains($"_{ore}_", StringComparison.Ordinal))
            is { Length: > 0 } found
            ? found
            : throw new ArgumentException($"The ore '{ore}' has no ring of its own.", nameof(ore));

    private static ClipRecipe[] Make(string name, Func<Ring, int, float[]> render) =>
        [
            .. Rings.SelectMany(ring =>
                ClipRecipe.Siblings($"{name}_{ring.Ore}", SiblingsEach, seed => render(ring, seed))
            ),
        ];

    /// <summary>The part of a blow that the ore adds to the sound of the stone.</summary>
    private static float[] Strike(Ring ring, int seed)
    {
        var sound = new SoundSketch(.9f, seed);
        var size = sound.Vary(.03f);
        return sound
            .Strike(.6f, ring.Body, ring.Pitch * size, scatter: .008f)
            .Strike(.22f, ring.Body, ring.Pitch * 1.5f * size, at: .012f, scatter: .008f)
            .Bell(.25f, ring.Bell / 2 * size, ring.Fade * 1.6f, at: .004f, ring.Overtones, ring.Brightness)
            .Rubble(.12f, stones: 6, (1600, 5200), seconds: .22f, at: .03f)
            .Drive(1.3f)
            .Finish(-19.5f, 200);
    }

    /// <summary>
    /// Short and round, because fifty of them may come in two seconds, each a little higher than the last.
    /// </summary>
    private static float[] Collect(Ring ring, int seed)
    {
        var sound = new SoundSketch(.2f + ring.Fade, seed);
        return sound
            .Tone(.45f, (ring.Bell / 3, ring.Bell / 2), fade: .09f, glide: .012f, attack: .001f)
            .Bell(.36f, ring.Bell, ring.Fade, at: .012f, ring.Overtones, ring.Brightness)
            .Strike(.12f, ring.Body, ring.Pitch, scatter: .01f)
            .Finish(-23, 120);
    }

    /// <param name="Body">The thing like which it rings.</param>
    /// <param name="Pitch">The pitch of the body, in Hertz.</param>
    /// <param name="Bell">The note that it sings, in Hertz.</param>
    private sealed record Ring(
        string Ore,
        Resonance Body,
        float Pitch,
        float Bell,
        float Overtones,
        float Brightness,
        float Fade
    );
}
