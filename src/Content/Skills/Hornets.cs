/*
 * Builds two pooled objects: a swarm, which carries the ability, and the single hornet lamp that
 * the ability gets as its hunter pool. The swarm has nothing to show by itself; light, trail,
 * sparks and sounds belong to the single lamp, whose Hunter plays the hum in flight and the sting
 * with sparks at a hit. Each object returns to its own pool after its own delay, 2 for the swarm
 * and 6.5 for a lamp, so a lamp's time doesn't hang on the swarm's.
 */
using Oskel;
using Torvik.Content.Combat;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Skills;
using static Kits.Shape;

namespace Torvik.Content.Skills;

/// <summary>Hornet Lamps: they hum round the digger's head until somebody comes.</summary>
[Content]
public static class Hornets
{
    private static readonly ClipRecipe[] Hums = ClipRecipe.Siblings("hornet_hums", 3, Hum);
    private static readonly ClipRecipe[] Stings = ClipRecipe.Siblings("hornet_stings", 3, Sting);
    /// <summary>
    /// Keep this above Lamp. Static initializers run from top to bottom, and BuildLamp reads this
    /// colour, so from a lower place it could still be unset when the model is made.
    /// </summary>
    private static readonly Color Light = Color.Hex(0xFFD45A);

    public static Model Lamp { get; } = Modeller.Make(BuildLamp, Shading.Part);

    public static PoolData Swarms => Assets.Asset<PoolData>(static pool => pool.Reference = HornetSwarm);

    public static PoolData Singles => Assets.Asset<PoolData>(static pool => pool.Reference = Hornet);

    public static OskelSoundAsset HornetHums => Assets.Asset<OskelSoundAsset>(sound => sound.Use(3, Hums));
    public static OskelSoundAsset HornetStings => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, Stings));

    public static GameObject HornetSwarm() =>
        new("Hornet Swarm")
        {
            new ReturnToPool { Data = Swarms, Delay = 2 },
            new HunterAbility { HunterPool = Singles },
        };

    [Unseen]
    public static GameObject Hornet() =>
        new("Hornet Lamp")
        {
            new GameObject("Lamp", active: false)
            {
                // What is seen in flight lies under the inactive body. Sparks and sounds are its
                // siblings, so they can still play at a hit when the body is switched off.
                new MeshRenderer { Model = Lamp },
                new Halo { Radius = .9f, Color = Light },
                new PointLight
                {
                    Color = Light,
                    Intensity = 2,
                    Range = 5,
                },
                new Trail
                {
                    Lifetime = .3f,
                    Width = .3f,
                    Color = Light.WithAlpha(.7f),
                },
            }.As(out var body),
            new GameObject("Sparks") { Bursts.Splash(Light, Color.White, 22, 10, new Spark()).As(out var sparks) },
            HornetHums.ToObject(out var hum, volume: .7f, pitchDeviation: .15f, reach: Lessons.Earshot),
            HornetStings.ToObject(out var sting, pitchDeviation: .1f, reach: Lessons.Earshot),
            new ReturnToPool { Data = Singles, Delay = 6.5f },
            new Hunter
            {
                Body = body,
                OnFly = { hum.PlaySound },
                OnHit = { sparks.Play, () => sting.PlaySound() },
            },
        };

    private static Geometry BuildLamp()
    {
        var lamp = Ball(.17f, .16f, .24f, Light).Glow(.9f);
        foreach (var at in (float[])[-.12f, .02f, .15f])
            lamp.Add(Lathe(10, Paints.Ink, (.165f, -.025f), (.18f, 0), (.165f, .025f)).Turn(90, 0, 0), 0, 0, at);
        lamp.Add(Ball(.12f, Paints.Ink), 0, .02f, .27f);
        // The sting is turned by -90, not 90 like the rings, so its tip points to -z, away from
        // the head at z = .27.
        lamp.Add(Lathe(6, Paints.IronHigh, (.05f, 0), (0, .16f)).Turn(-90, 0, 0), 0, 0, -.22f);
        var wing = Ball(.2f, .015f, .1f, Color.Hex(0xE8F6FF)).Glow(.3f).Turn(0, 20, 28).Move(.2f, .19f, 0);
        // The scale comes last and so enlarges offsets as well as shapes: the wing's .2 from the
        // middle becomes .24.
        return lamp.Add(wing.Mirror()).Scale(1.2f);
    }

    private static float[] Hum(int seed)
    {
        var sound = new SoundSketch(1.1f, seed);
        var pitch = sound.Between(175, 215);
        // The pitch is drawn once, before the loop, so all 16 beats of a hum share it. The last
        // begins at .825, which leaves room to fade within 1.1. The second tone stays an octave
        // above the first, as both of its numbers are doubled.
        for (var beat = 0; beat < 16; beat++)
            sound
                .Tone(.12f, (pitch * 1.08f, pitch), fade: .05f, attack: .01f, at: beat * .055f)
                .Tone(.3f, (pitch * 2.16f, pitch * 2), fade: .05f, attack: .01f, at: beat * .055f)
                .Noise(.12f, FilterKind.BandPass, pitch * 6, fade: .03f, attack: .01f, resonance: 3, at: beat * .055f);
        return sound.Drive(2.2f).Finish(-23, 120);
    }

    private static float[] Sting(int seed)
    {
        // Glass and bell each draw their own variation, so the interval between them differs from
        // seed to seed.
        var sound = new SoundSketch(.7f, seed);
        return sound
            .Tone(.5f, (3200, 500), fade: .07f, glide: .03f)
            .Strike(.5f, Resonance.Glass, 1500 * sound.Vary(.1f), at: .015f)
            .Bell(.2f, 2093 * sound.Vary(.03f), fade: .35f, at: .02f)
            .Finish(-17, 200);
    }
}
