/*
 * Builds the pooled object for a dash skill: a spinning drill with a trail, splinters, dust and a
 * sound. DodgeAndAttackAbility gets the drill as its body, sets off dust and sound at the cast,
 * and splinters at the end. The drill starts inactive, while the particles and the sound are its
 * siblings and don't share that state.
 */
using Oskel;
using Torvik.Content.Combat;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Skills;
using static Kits.Shape;

namespace Torvik.Content.Skills;

/// <summary>Drill Dash: through, not round.</summary>
[Content]
public static class Drills
{
    private static readonly ClipRecipe[] Runs = ClipRecipe.Siblings("drill_runs", 3, Drill);

    public static Model Bit { get; } = Modeller.Make(BuildBit, Shading.Part);

    public static PoolData Dashes => Assets.Asset<PoolData>(static pool => pool.Reference = DrillDash);

    public static OskelSoundAsset DrillRuns => Assets.Asset<OskelSoundAsset>(sound => sound.Use(2, Runs));

    [Unseen]
    public static GameObject DrillDash() =>
        new("Drill Dash")
        {
            new GameObject("Drill", active: false)
            {
                // The bit is a child of its own, so that Whirling spins it without spinning the
                // trail on the parent.
                new GameObject("Bit", at: new(0, 1.5f, 1.1f))
                {
                    new MeshRenderer { Model = Bit },
                    new Whirling(),
                },
                new Trail
                {
                    Lifetime = .35f,
                    Width = 1.4f,
                    Color = Color.Hex(0x9FD8FF).WithAlpha(.45f),
                },
            }.As(out var drill),
            new GameObject("Splinters", at: new(0, 1, 1))
            {
                Bursts.Splash(Paints.FreshBreak, Color.Hex(0xFFE2A0), 34, 12, new Shard()).As(out var splinters),
            },
            new GameObject("Dust", at: new(0, .2f, 0)) { Bursts.Dust(3, 20).As(out var dust) },
            DrillRuns.ToObject(out var run, reach: Lessons.Earshot),
            new ReturnToPool { Data = Dashes, Delay = 2.5f },
            new DodgeAndAttackAbility
            {
                Body = drill,
                WasCast = { dust.Play, () => run.PlaySound() },
                OnEnd = { splinters.Play },
            },
        };

    /// <summary>The bit of a drill. Its point is at +z.</summary>
    private static Geometry BuildBit()
    {
        const int Turns = 5;

        var bit = Lathe(12, Paints.Iron, (0, 0), (.62f, 0), (.66f, .14f), (.5f, .3f), (0, 1.35f));
        for (var i = 0; i < Turns; i++)
        {
            // The heights run from .26 to 1.10 in steps of .21. The radius shrinks along the cone,
            // which narrows from .5 at height .3 to 0 at 1.35; .53 in place of .5 keeps the rings
            // just outside it. A sixth ring, at 1.31, would get a radius of .02, and its inner
            // edge, .03 less, would fall below zero.
            var height = .26f + i * .21f;
            var radius = .53f * (1 - (height - .3f) / 1.05f);
            bit.Add(
                Lathe(12, Paints.Gold, (radius, 0), (radius + .06f, .04f), (radius - .03f, .09f)).Turn(9, 0, 0),
                0,
                height,
                0
            );
        }
        // The bit is built upwards along y and laid along z at the end, which is the axis that
        // Whirling turns about.
        return bit.Gloss(.7f).Turn(90, 0, 0);
    }

    private static float[] Drill(int seed)
    {
        var sound = new SoundSketch(.8f, seed);
        // This makes 19 clicks, the last at about .396. Their pitch climbs with time, the steel
        // from 500 to about 856, like a drill that gathers speed.
        for (var at = 0f; at < .4f; at += .022f)
            sound
                .Strike(.3f, Resonance.Steel, 500 + 900 * at, at)
                .Noise(.5f, FilterKind.BandPass, 900 + 1800 * at, fade: .02f, resonance: 1.5f, at: at);
        return sound
            .Swish(.6f, (500, 2600), seconds: .5f, resonance: 1.2f)
            .Strike(.6f, Resonance.Stone, 200 * sound.Vary(.08f), at: .3f)
            .Drive(1.6f)
            .Finish(-16, 90);
    }

    private sealed class Whirling : Component
    {
        /// <summary>
        /// The angle is worked out from the clock, not added up by frames, so the frame rate
        /// doesn't change the speed. At time 1 it is 1400 % 360 = 320. The remainder is taken
        /// before the cast, which keeps the float small.
        /// </summary>
        protected override void OnFrame() => Transform.LocalAngles = new(0, 0, (float)(Time.Now * 1400 % 360));
    }
}
