/*
 * Builds the thrown barrel of the party popper skill, with its model, particles and sounds.
 * Barrels is the pool whose reference is PartyPopper, and that object carries a ReturnToPool that
 * names the same pool. DynamiteThrowAbility gets the barrel, the mark and two callbacks: one plays
 * the tick, the other is the action that Party hands out, which starts confetti, flash, dust and
 * bang together. Models and clips are made in code from the recipes at the end.
 */
using Oskel;
using Torvik.Content.Combat;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Enemies.Attacks;
using Torvik.Skills;
using static Kits.Shape;

namespace Torvik.Content.Skills;

/// <summary>Party Popper: a barrel with a bow, and the party in it.</summary>
[Content]
public static class Poppers
{
    /// <summary>
    /// Two variants of each sound, made by calling Tick or Bang with different seeds.
    /// </summary>
    private static readonly ClipRecipe[] Ticks = ClipRecipe.Siblings("popper_ticks", 2, Tick);
    private static readonly ClipRecipe[] Bangs = ClipRecipe.Siblings("popper_bangs", 2, Bang);
    /// <summary>
    /// Must stay above Barrel: static initialisers run from top to bottom, and BuildBarrel reads
    /// these colours. Party takes them in pairs, 0 with 1 and 2 with 3, so it needs four.
    /// </summary>
    private static readonly Color[] Paper =
    [
        Color.Hex(0xFF4F7B),
        Color.Hex(0xFFD23A),
        Color.Hex(0x2FE3C0),
        Color.Hex(0xA45CFF),
    ];

    public static Model Barrel { get; } = Modeller.Make(BuildBarrel, Shading.Part);

    /// <summary>
    /// The pool gets the method, not a finished object. PartyPopper asks for Barrels in its turn,
    /// so calling it here would go round in circles.
    /// </summary>
    public static PoolData Barrels => Assets.Asset<PoolData>(static pool => pool.Reference = PartyPopper);

    public static OskelSoundAsset PopperTicks => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, Ticks));
    public static OskelSoundAsset PopperBangs => Assets.Asset<OskelSoundAsset>(sound => sound.Use(2, Bangs));

    /// <summary>
    /// Barrel and mark start inactive and are left to the ability. The party is a sibling of the
    /// barrel, not its child, so it can still be seen when the barrel is gone, while the fuse is a
    /// child and vanishes with it. The delay of 5 before the return must leave time for the throw,
    /// the fuse and the confetti, whose pieces live up to 2.2.
    /// </summary>
    [Unseen]
    public static GameObject PartyPopper() =>
        new("Party Popper")
        {
            new GameObject("Barrel", active: false)
            {
                new MeshRenderer { Model = Barrel },
                new GameObject("Fuse", at: new(0, 2, 0)) { Fuse() },
            }.As(out var barrel),
            new GameObject("Mark", at: new(0, AttackField.Lift, 0), active: false)
            {
                new Decal { Color = Color.Hex(0xFFB84A).WithAlpha(.6f), Hole = .93f },
            }.As(out var mark),
            Party(out var party),
            PopperTicks.ToObject(out var tick, volume: .7f, reach: Lessons.Earshot),
            new ReturnToPool { Data = Barrels, Delay = 5 },
            new DynamiteThrowAbility
            {
                Body = barrel,
                Mark = mark,
                OnTick = { () => tick.PlaySound() },
                OnExploded = { party },
            },
        };

    /// <summary>Paper, fire and a bang.</summary>
    internal static GameObject Party(out Action start)
    {
        // Confetti and flash have PlaysAtOnce off, so they wait for the action. The caller has to
        // keep start and call it, or nothing of the party is seen or heard.
        var party = new GameObject("Party")
        {
            new GameObject("Pink", at: new(0, .8f, 0)) { Confetti(Paper[0], Paper[1]).As(out var pink) },
            new GameObject("Green", at: new(0, .8f, 0)) { Confetti(Paper[2], Paper[3]).As(out var green) },
            new GameObject("Flash", at: new(0, .8f, 0)) { Flash().As(out var flash) },
            new GameObject("Dust", at: new(0, .2f, 0)) { Bursts.Dust(4, 26).As(out var dust) },
            PopperBangs.ToObject(out var bang, reach: Lessons.Earshot),
        };
        // Captures the particle systems and the sound of this one object, so each party starts
        // only its own.
        start = () =>
        {
            pink.Play();
            green.Play();
            flash.Play();
            dust.Play();
            bang.PlaySound();
        };
        return party;
    }

    /// <summary>
    /// One burst of 60 pieces, so the two systems of a party throw 120. MaxCount has room for two
    /// bursts, should the system play again while the first pieces still fly.
    /// </summary>
    private static ParticleSystem Confetti(Color color, Color other) =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(0, 60)],
            Duration = .1f,
            Shape = new Ball(.5f) { Upwards = true },
            Lifetime = (1, 2.2f),
            Speed = (5, 15),
            Drag = 2.2f,
            Gravity = 5,
            Size = (.1f, .22f),
            Spin = (-700, 700),
            Color = color,
            OtherColor = other,
            Look = new Shard(),
            MaxCount = 120,
        };

    /// <summary>
    /// Puffs shrink to 40 percent as they age, 1 - 1 * .6, so the largest goes from 1.8 to .72. Two
    /// bursts of 14 make 28 and fit below MaxCount.
    /// </summary>
    private static ParticleSystem Flash() =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(0, 14)],
            Duration = .1f,
            Shape = new Ball(.6f),
            Lifetime = (.15f, .35f),
            Speed = (3, 9),
            Drag = 5,
            Size = (.9f, 1.8f),
            SizeOverLife = static age => 1 - age * .6f,
            Color = Color.Hex(0xFFE2A0),
            OtherColor = Color.Hex(0xFF8A3A),
            Look = new Puff { Added = .3f, Hardness = .5f },
            MaxCount = 30,
        };

    /// <summary>
    /// Burns for as long as its object is active. At 30 sparks a second that live at most .4, about
    /// 12 exist at once, well below MaxCount.
    /// </summary>
    internal static ParticleSystem Fuse() =>
        new()
        {
            Loops = true,
            Rate = 30,
            Shape = new Ball(.05f) { Upwards = true },
            Lifetime = (.15f, .4f),
            Speed = (1.5f, 4),
            Gravity = 8,
            Size = (.04f, .08f),
            Color = Color.Hex(0xFFE27A),
            OtherColor = Color.Hex(0xFF8A3A),
            Look = new Spark(),
            MaxCount = 30,
        };

    private static Geometry BuildBarrel()
    {
        var ribbon = Paper[0];
        // The pairs are radius and height, turned round the upright axis. Both ends have radius 0,
        // which closes bottom and lid, and the belly is widest at height .42.
        var barrel = Lathe(
            10,
            Color.Hex(0x4489C8),
            (0, 0),
            (.26f, 0),
            (.35f, .22f),
            (.37f, .42f),
            (.35f, .62f),
            (.26f, .84f),
            (0, .84f)
        );
        // The ribbon starts at radius .375, just outside the belly's .37. A fatter barrel needs a
        // wider ribbon, or the band sinks into the wood.
        barrel.Add(Lathe(10, ribbon, (.375f, .36f), (.39f, .42f), (.375f, .48f)));
        barrel.Add(Cube(.09f, .05f, .58f, ribbon, .01f), 0, .85f, 0);
        // Only one loop of the bow is made, off to the side at x .17; Mirror gives the other, so
        // both stay alike.
        var bow = Ball(.17f, .07f, .1f, ribbon).Turn(0, 0, 32).Move(.17f, .95f, 0);
        barrel.Add(bow.Mirror());
        barrel.Add(Ball(.08f, Paper[1]), 0, .91f, 0);
        return barrel.Add(Tube(5, Paints.Paper, (new(0, .9f, 0), .02f), (new(.04f, 1.2f, 0), .02f)));
    }

    private static float[] Tick(int seed)
    {
        var sound = new SoundSketch(.2f, seed);
        return sound.Strike(.6f, Resonance.Wood, 1100).Tone(.3f, 1760, fade: .04f).Finish(-22, 300);
    }

    /// <summary>An explosion that has brought a paper trumpet.</summary>
    private static float[] Bang(int seed)
    {
        var sound = new SoundSketch(1.9f, seed);
        // The blast comes first and the rubble follows at .1, before the bells begin.
        sound
            .Noise(1.2f, FilterKind.LowPass, (2600, 160), fade: .4f)
            .Tone(.6f, (290, 95), fade: .3f, glide: .06f)
            .Rubble(.25f, stones: 30, (600, 3200), seconds: 1, at: .1f);
        // Four rising notes that end an octave above the first, 784 to 1568. They start at .18,
        // .25, .32 and .39, after the blast, so the trumpet is not buried in it.
        float[] tones = [784, 988, 1175, 1568];
        for (var i = 0; i < tones.Length; i++)
            sound.Bell(.2f, tones[i], fade: .4f, at: .18f + .07f * i, ratio: 1, brightness: 2.4f);
        return sound.Drive(1.3f).Finish(-13, 35);
    }
}
