/*
 * Builds the particle systems and the landing sound of a chest from its rarity alone. WithEffects
 * makes the landing, waiting and opening systems, hands them to one ArenaChestEffectPlayer and
 * hangs their objects on the chest, so the player's references and the chest's children are the
 * same objects. The private methods each return one configured system and leave its placing to the
 * caller. Systems with PlaysAtOnce off wait for a start; the looping ones belong to the waiting
 * chest. Opening and Motes can also be used without a chest.
 */
using Oskel;
using Torvik.Collectables;
using Torvik.Content.Items;
using Torvik.Content.Sounds;
using Torvik.Items;

namespace Torvik.Content.PlaceKit;

/// <summary>Dust, motes and light round chests: each rarity adds something to the one below it.</summary>
internal static class ChestEffects
{
    private static readonly Color Dust = Color.Hex(0xBC9C84).WithAlpha(.8f);
    /// <summary>
    /// A quarter turn about x, given to the objects that hold Cone systems so that these spray up
    /// rather than sideways.
    /// </summary>
    private static readonly Vector3 Upwards = new(-90, 0, 0);

    /// <summary>Adds the effects with which a chest comes down. Call it on the chest's whole object.</summary>
    public static ArenaChestEffectPlayer WithEffects(this GameObject chest, Rarity rarity)
    {
        GameObject waiting = new("Waiting", at: new(0, .5f, 0));
        // These tests build on each other and rely on the order of the Rarity values: an Epic
        // chest passes two of them and gets motes and streaks, a Legendary one passes all three.
        if (rarity >= Rarity.Rare)
            waiting.Add(Motes(rarity));
        if (rarity >= Rarity.Epic)
            waiting.Add(new GameObject("Streaks") { Streaks(rarity) });
        if (rarity >= Rarity.Legendary)
            waiting.Add(new GameObject("Aura") { Aura(rarity) });
        // Common and Epic play at .7, the other rarities at 1, so Epic brings in the heavier sound
        // at less than full volume.
        var isHeavy = rarity >= Rarity.Epic;
        (isHeavy ? GameSounds.RamThud : GameSounds.ItemLands).ToObject(
            out var thud,
            volume: rarity is Rarity.Common or Rarity.Epic ? .7f : 1
        );
        // Below Rare the waiting object holds no particle system, so Waiting is null there and
        // whoever reads it must allow for that.
        var effects = new ArenaChestEffectPlayer
        {
            ChestRarity = rarity,
            Landing = Landing(rarity),
            Waiting = waiting.Get<ParticleSystem>(),
            Opening = Opening(rarity),
            OnLanded = { thud.PlaySound },
        };
        chest.Add(effects);
        chest.Add(thud.GameObject);
        chest.Add(waiting);
        // Landing returns a bare system, so it needs an object here; Opening has already made its
        // own.
        chest.Add(new GameObject("Landing", at: new(0, .2f, 0)) { effects.Landing });
        chest.Add(effects.Opening.GameObject);
        return effects;
    }

    /// <summary>
    /// Dust and light that leave a chest with its lid, or with an item of that rarity; on an object of its own.
    /// </summary>
    public static ParticleSystem Opening(Rarity rarity)
    {
        // The number behind the rarity drives sizes and counts, so renumbering the enum changes
        // the looks. At level 2 the flash lives .5 seconds with size 2.3, and 90 sparkles fly.
        var (light, level) = (rarity.Light(), (int)rarity);
        // A single particle that stays in place and swells: its size curve gives .5 at birth, 1 at
        // a quarter of its life and 1.5 at the end.
        var flash = new ParticleSystem
        {
            PlaysAtOnce = false,
            Bursts = [new(0, 1)],
            Duration = .1f,
            Lifetime = .3f + .1f * level,
            Speed = 0,
            Size = 1.3f + .5f * level,
            SizeOverLife = static age => .5f + MathF.Sqrt(age),
            Color = light.WithAlpha(.7f),
            Look = new Puff { Added = 1 },
            MaxCount = 4,
        };
        var all = new GameObject($"Opening {rarity}", at: new(0, 1.1f, 0))
        {
            flash,
            new GameObject("Sparkles", turn: Upwards) { Sparkles(light, 50 + 20 * level) },
        };
        if (rarity >= Rarity.Epic)
            all.Add(new GameObject("Fountain", turn: Upwards) { Fountain(light, level) });
        if (rarity >= Rarity.Legendary)
            all.Add(new GameObject("Gold", turn: Upwards) { Gold() });
        // The flash stands for the whole effect: its GameObject is the parent of the sparkles,
        // fountain and gold, so callers must attach that object.
        return flash;
    }

    /// <summary>
    /// Common blends by 0, which leaves both colours plain dust; other rarities go 60% towards
    /// their light. At level 3 the burst has 48 particles, and the cap of 60 is passed from level
    /// 5.
    /// </summary>
    private static ParticleSystem Landing(Rarity rarity) =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(0, 24 + 8 * (int)rarity)],
            Duration = .1f,
            Shape = new Ring(.8f),
            Lifetime = (.5f, .9f),
            Speed = (3.5f, 6 + 1.5f * (int)rarity),
            Drag = 4,
            Size = (.45f, .9f),
            SizeOverLife = static age => .6f + age,
            Color = Dust,
            OtherColor = Color.Lerp(Dust, rarity.Light(), rarity == Rarity.Common ? 0 : .6f),
            MaxCount = 60,
        };

    /// <summary>Motes that show that there is something in it.</summary>
    public static ParticleSystem Motes(Rarity rarity) =>
        new()
        {
            Loops = true,
            Rate = 7 + 3 * (int)rarity,
            Prewarm = 1,
            Shape = new Ball(1.3f) { Upwards = true },
            Lifetime = (1.2f, 2.2f),
            Speed = (.1f, .5f),
            Gravity = -.7f,
            Size = (.07f, .15f),
            SizeOverLife = static age => MathF.Sin(age * MathF.PI),
            Color = rarity.Light(),
            OtherColor = Color.Lerp(rarity.Light(), Color.White, .6f),
            Look = new Puff { Added = .8f, Hardness = .5f },
            MaxCount = 50,
        };

    private static ParticleSystem Streaks(Rarity rarity) =>
        new()
        {
            Loops = true,
            Rate = 5 * (int)rarity,
            Shape = new Box(new(2.2f, .2f, 1.8f)),
            Lifetime = (.6f, 1.1f),
            Speed = (1.6f, 3.6f),
            Size = (.05f, .09f),
            Color = rarity.Light().WithAlpha(.8f),
            Look = new Spark { Length = .28f },
            MaxCount = 40,
        };

    /// <summary>
    /// Three a second, living two seconds at most, make about six at once, well below the cap of
    /// 12.
    /// </summary>
    private static ParticleSystem Aura(Rarity rarity) =>
        new()
        {
            Loops = true,
            Rate = 3,
            Prewarm = 1,
            Shape = new Ball(.3f),
            Lifetime = (1.4f, 2),
            Speed = 0,
            Size = (1.5f, 2.3f),
            SizeOverLife = static age => .6f + .4f * age,
            Color = rarity.Light().WithAlpha(.13f),
            ColorOverLife = new((0, Color.Clear), (.4f, Color.White), (1, Color.Clear)),
            Look = new Puff { Added = 1 },
            MaxCount = 12,
        };

    /// <summary>
    /// The cap follows the count with 10 to spare, so a larger burst is not cut short.
    /// </summary>
    private static ParticleSystem Sparkles(Color light, int count) =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(0, count)],
            Duration = .2f,
            Shape = new Cone(35, .4f),
            Lifetime = (.5f, 1.1f),
            Speed = (3, 7),
            Gravity = 9,
            Size = (.05f, .12f),
            Color = light,
            OtherColor = Color.White,
            Look = new Spark { Length = .08f },
            MaxCount = count + 10,
        };

    /// <summary>A column of light for as long as the player looks in.</summary>
    private static ParticleSystem Fountain(Color light, int level) =>
        new()
        {
            PlaysAtOnce = false,
            Rate = 45 * level,
            Duration = .35f * level,
            Shape = new Cone(5, .5f),
            Lifetime = (.35f, .7f),
            Speed = (7, 13),
            Drag = 1.5f,
            Size = (.04f, .1f),
            Color = light,
            OtherColor = Color.White,
            Look = new Spark { Length = .16f },
            MaxCount = 120,
        };

    /// <summary>
    /// The second burst comes while the first still flies, since pieces live at least 1.2 seconds.
    /// Together they make 42, which the cap of 50 must hold, and Duration has to reach past .45.
    /// </summary>
    private static ParticleSystem Gold() =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(.1f, 26), new(.45f, 16)],
            Duration = .6f,
            Shape = new Cone(28, .3f),
            Lifetime = (1.2f, 2),
            Speed = (7, 11),
            Gravity = 15,
            Bounce = .4f,
            Spin = (-600, 600),
            Size = (.08f, .15f),
            Color = Color.Hex(0xFFC93A),
            OtherColor = Color.Hex(0xFFF0A8),
            Look = new Shard { Glow = .6f },
            MaxCount = 50,
        };
}
