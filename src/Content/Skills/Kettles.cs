/*
 * Builds two pooled objects: the rain, which carries the ability and whistles at the cast, and the
 * single kettle that the ability gets as its meteor pool. A kettle's MeteorProjectile is handed
 * the body and the mark, both inactive at first, and sets off steam, drops and a clang at the hit.
 * Each object returns to its own pool, after 4 for the rain and 2.4 for a kettle.
 */
using Oskel;
using Torvik.Content.Combat;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Enemies.Attacks;
using Torvik.Skills;
using static Kits.Shape;

namespace Torvik.Content.Skills;

/// <summary>Kettle Rain: whistling, boiling, from above.</summary>
[Content]
public static class Kettles
{
    private static readonly ClipRecipe[] Whistles = ClipRecipe.Siblings("kettle_whistles", 2, Whistle);
    private static readonly ClipRecipe[] Clangs = ClipRecipe.Siblings("kettle_clangs", 4, Clang);

    public static Model Kettle { get; } = Modeller.Make(BuildKettle, Shading.Part);

    public static PoolData Rains => Assets.Asset<PoolData>(static pool => pool.Reference = KettleRain);

    /// <summary>
    /// This pool has to stay apart from Rains: MeteorRainAbility takes its kettles' pool from here,
    /// and a falling kettle names the same pool in its ReturnToPool.
    /// </summary>
    public static PoolData Falling => Assets.Asset<PoolData>(static pool => pool.Reference = FallingKettle);

    public static OskelSoundAsset KettleWhistles => Assets.Asset<OskelSoundAsset>(sound => sound.Use(1, Whistles));
    public static OskelSoundAsset KettleClangs => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, Clangs));

    public static GameObject KettleRain() =>
        new("Kettle Rain")
        {
            KettleWhistles.ToObject(out var whistle, reach: Lessons.Earshot),
            new ReturnToPool { Data = Rains, Delay = 4 },
            new MeteorRainAbility { MeteorPool = Falling, WasCast = { () => whistle.PlaySound() } },
        };

    [Unseen]
    public static GameObject FallingKettle() =>
        new("Falling Kettle")
        {
            new GameObject("Mark", at: new(0, AttackField.Lift, 0), active: false)
            {
                // The mark is a sibling of the kettle, not its child, so the kettle can move
                // without taking the mark along.
                new Decal { Color = Color.Hex(0xBFEFFF).WithAlpha(.55f), Hole = .8f },
            }.As(out var mark),
            new GameObject("Kettle", active: false)
            {
                new MeshRenderer { Model = Kettle },
                new Trail
                {
                    Lifetime = .2f,
                    Width = .7f,
                    Color = Color.White.WithAlpha(.35f),
                },
            }.As(out var body),
            new GameObject("Steam", at: new(0, .4f, 0)) { Bursts.Steam(1.9f).As(out var steam) },
            new GameObject("Drops", at: new(0, .3f, 0))
            {
                Bursts.Splash(Color.Hex(0x9FE4FF), Color.White, 26, 9, new Puff { Hardness = .8f }).As(out var drops),
            },
            KettleClangs.ToObject(out var clang, pitchDeviation: .12f, reach: Lessons.Earshot),
            new ReturnToPool { Data = Falling, Delay = 2.4f },
            new MeteorProjectile
            {
                Body = body,
                Mark = mark,
                OnHit = { steam.Play, drops.Play, () => clang.PlaySound() },
            },
        };

    private static Geometry BuildKettle()
    {
        var copper = Color.Hex(0xE08A3C);
        var kettle = Lathe(12, copper, (0, 0), (.36f, 0), (.44f, .12f), (.40f, .34f), (.24f, .48f), (.18f, .50f));
        // The lid starts a little wider and lower than the rim, at .2 and .49 against .18 and .50,
        // so the two overlap without a gap. Its last radius is 0, which closes the top.
        kettle.Add(Lathe(10, Color.Hex(0xF2B45E), (.2f, .49f), (.17f, .56f), (.05f, .60f), (.05f, .66f), (0, .68f)));
        // The spout starts at x = .34, inside the wall, which is about .43 wide at that height, so
        // the joint stays hidden.
        kettle.Add(
            Tube(6, copper, (new(.34f, .18f, 0), .08f), (new(.56f, .30f, 0), .055f), (new(.66f, .46f, 0), .04f))
        );
        // Both ends of the handle, .30 from the middle at height .42, lie just within the wall,
        // which is about .31 there. A slimmer body would leave them in the air.
        kettle.Add(
            Tube(
                6,
                Paints.Ink,
                (new(-.30f, .42f, 0), .035f),
                (new(-.26f, .78f, 0), .04f),
                (new(0, .90f, 0), .045f),
                (new(.26f, .78f, 0), .04f),
                (new(.30f, .42f, 0), .035f)
            )
        );
        // Moved first and scaled afterwards, so the bottom ends at -.25 and not at -.2.
        return kettle.Gloss(.6f).Glow(.5f).Move(0, -.2f, 0).Scale(1.25f);
    }

    private static float[] Whistle(int seed)
    {
        var sound = new SoundSketch(1.5f, seed);
        // The two tones lie close together, 5 apart at the start and 70 at the end, so they beat
        // against each other as a whistle does.
        return sound
            .Tone(.35f, (900, 2350), fade: .8f, glide: .2f, attack: .12f)
            .Tone(.2f, (905, 2420), fade: .8f, glide: .2f, attack: .14f)
            .Noise(.3f, FilterKind.BandPass, (1500, 4200), fade: .7f, attack: .2f, resonance: 2)
            .Finish(-20, 300);
    }

    private static float[] Clang(int seed)
    {
        var sound = new SoundSketch(.9f, seed);
        // One draw scales both strikes, so their ratio stays the same and a sibling sounds like a
        // larger or smaller kettle. At 1.1 they are 572 and 946. The noises are left unscaled.
        var size = sound.Vary(.12f);
        return sound
            .Strike(.7f, Resonance.Tin, 520 * size)
            .Strike(.4f, Resonance.Steel, 860 * size, at: .02f)
            .Noise(.6f, FilterKind.HighPass, 2400, fade: .3f, at: .03f)
            .Noise(.5f, FilterKind.LowPass, (900, 200), fade: .14f)
            .Finish(-16, 90);
    }
}
