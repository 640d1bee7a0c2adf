/*
 * Builds the echo stomp: a ring on the floor, a boot that comes down, dust, stones and two sounds.
 * Waves is the pool whose reference is EchoStomp, and the object returns to it by ReturnToPool.
 * AreaSpell drives the ring and has two lists of callbacks: the cast plays dust, stones, stamp and
 * the fall of the boot, and the answer plays the stones again with its own sound. The recipes for
 * the boot and the clips follow at the end.
 */
using Oskel;
using Torvik.Content.Combat;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Enemies.Attacks;
using Torvik.Skills;
using static Kits.Shape;

namespace Torvik.Content.Skills;

/// <summary>Echo Stomp: the player stamps, the floor answers.</summary>
[Content]
public static class Stomps
{
    private static readonly ClipRecipe[] Stamps = ClipRecipe.Siblings("echo_stamps", 2, Stamp);
    private static readonly ClipRecipe[] Answers = ClipRecipe.Siblings("echo_answers", 2, Answer);
    /// <summary>
    /// Must stay above Boot, whose recipe reads it: static initialisers run from top to bottom.
    /// </summary>
    private static readonly Color Glow = Color.Hex(0x7CE8FF);

    public static Model Boot { get; } = Modeller.Make(BuildBoot, Shading.Part);

    /// <summary>
    /// Passes the method, because EchoStomp asks for Waves itself and a call here would not end.
    /// </summary>
    public static PoolData Waves => Assets.Asset<PoolData>(static pool => pool.Reference = EchoStomp);

    public static OskelSoundAsset EchoStamps => Assets.Asset<OskelSoundAsset>(sound => sound.Use(2, Stamps));
    public static OskelSoundAsset EchoAnswers => Assets.Asset<OskelSoundAsset>(sound => sound.Use(2, Answers));

    /// <summary>
    /// Wave and boot start inactive; the spell gets the wave, and Fall wakes the boot. Dust and
    /// stones are siblings of both, so hiding either does not cut them short. The return after 3
    /// has to come later than the answer and the boot's end.
    /// </summary>
    [Unseen]
    public static GameObject EchoStomp() =>
        new("Echo Stomp")
        {
            new GameObject("Wave", at: new(0, AttackField.Lift, 0), active: false)
            {
                new Decal
                {
                    Color = Glow.WithAlpha(.75f),
                    Hole = .78f,
                    Added = .6f,
                },
            }.As(out var wave),
            new GameObject("Boot", at: new(0, 3.4f, 0), active: false)
            {
                new MeshRenderer { Model = Boot, CastsShadow = false },
            }.As(out var boot),
            new GameObject("Dust", at: new(0, .2f, 0)) { Bursts.Dust(6, 34).As(out var dust) },
            new GameObject("Stones", at: new(0, .2f, 0))
            {
                Bursts.Splash(Paints.RockHigh, Paints.FreshBreak, 24, 11, new Shard()).As(out var stones),
            },
            EchoStamps.ToObject(out var stamp, reach: Lessons.Earshot),
            EchoAnswers.ToObject(out var answer, reach: Lessons.Earshot),
            new ReturnToPool { Data = Waves, Delay = 3 },
            new AreaSpell
            {
                Wave = wave,
                WasCast = { dust.Play, stones.Play, () => stamp.PlaySound(), () => Fall(boot) },
                OnAnswer = { stones.Play, () => answer.PlaySound() },
            },
        };

    /// <summary>A boot comes down: somebody large stamps along.</summary>
    private static void Fall(GameObject boot)
    {
        // Undoes what the last fall left behind, since a pooled object is used again: the boot was
        // switched off at scale 0, and without this it would stay invisible.
        boot.Active = true;
        boot.Transform.LocalScale = new(1);
        boot.Transform.LocalPosition = new(0, 5, 0);
        // Drops from 5 to 2.9 in .12 and stands there until the shrinking starts. EndWith ties the
        // movement to the boot.
        Tween.Value(5, 2.9f, .12f, height => boot.Transform.LocalPosition = new(0, height, 0)).EndWith(boot);
        // Waits .4, shrinks for .25 and is switched off at .65 after the cast.
        boot.Transform.ScaleTo(0, .25f).SetDelay(.4f).OnComplete(() => boot.Active = false);
    }

    private static Geometry BuildBoot()
    {
        var leather = Color.Hex(0x8A4F2C);
        var boot = Cube(.46f, .12f, .98f, Paints.Ink, .05f).Move(0, .06f, .12f);
        boot.Add(Ball(.24f, .22f, .36f, leather), 0, .2f, .34f);
        // The shaft and the glowing cuff below are both moved back by .14, so they must move
        // together. The cuff starts at radius .275, just outside the shaft's .27, or it would be
        // hidden in the leather.
        boot.Add(Lathe(10, leather, (.24f, .1f), (.25f, .4f), (.22f, .8f), (.27f, 1), (.2f, 1)), 0, 0, -.14f);
        boot.Add(Lathe(10, Glow, (.275f, .96f), (.29f, 1.02f), (.275f, 1.08f), (.2f, 1.08f)).Glow(.8f), 0, 0, -.14f);
        return boot.Glow(.15f);
    }

    private static float[] Stamp(int seed)
    {
        var sound = new SoundSketch(1.1f, seed);
        // The sketch has a name because the chain asks it for Vary: each seed gives the stone a
        // slightly different pitch, so the two clips are not the same.
        return sound
            .Tone(.6f, (260, 70), fade: .25f, glide: .04f)
            .Noise(1.4f, FilterKind.LowPass, (1800, 260), fade: .2f)
            .Strike(.8f, Resonance.Stone, 290 * sound.Vary(.06f))
            .Rubble(.4f, stones: 24, (700, 2800), seconds: .7f, at: .05f)
            .Drive(1.5f)
            .Finish(-14, 32);
    }

    /// <summary>The same stamp, from far below and a little offended.</summary>
    private static float[] Answer(int seed)
    {
        var sound = new SoundSketch(1.6f, seed);
        // Both tones rise, where those of the stamp fall, and the second runs an octave above the
        // first, 300 to 460 over 150 to 230. Slower attacks and a lower final level than the
        // stamp's -14 make it sound further off.
        return sound
            .Tone(.4f, (150, 230), fade: .5f, glide: .15f, attack: .03f)
            .Tone(.2f, (300, 460), fade: .4f, glide: .15f, attack: .03f)
            .Noise(.8f, FilterKind.BandPass, (320, 800), fade: .5f, attack: .06f, flutter: .6f)
            .Rubble(.4f, stones: 40, (500, 2000), seconds: 1.1f)
            .Finish(-18, 32);
    }
}
