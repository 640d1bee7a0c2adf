/*
 * Builds the prize wheel as an object in the world: its stand and disc, its light, the place to
 * stand, and the prizes it can give. Build puts these together and hands WheelOfFortune two
 * methods to call, DrawTickets for the prizes with their chances and MakeScreen for the screen on
 * which the wheel is played. The loot dropper comes from WithLoot, as it does for chests. The two
 * models share AxleHeight and Radius, so that disc, axle and pointer fit each other.
 */
using Oskel;
using Torvik.Content.Economy;
using Torvik.Content.Items;
using Torvik.Content.Models;
using Torvik.Content.Shop;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Items;
using Torvik.Luck;
using Torvik.Shop;
using Torvik.StandingStill;
using static Kits.Shape;
using Ticket = Torvik.Luck.WheelOfFortune.Ticket;

namespace Torvik.Content.Luck;

/// <summary>The Refund Wheel as it stands in the Vault. A player who stops in front of it may pull the lever.</summary>
[Content]
public static class RefundWheel
{
    private const float AxleHeight = 1.4f;
    private const float Radius = 1.2f;

    /// <summary>Degrees by which the wheel leans back.</summary>
    private const float Lean = 22;

    /// <summary>
    /// One colour for each wedge of the disc in the world, where no two neighbours match, the last
    /// and the first included. The length sets how many wedges BuildDisc cuts; prizes are not tied
    /// to it. Keep this above Disc, because static initialisers run from top to bottom and
    /// BuildDisc reads the array.
    /// </summary>
    private static readonly Color[] Wedges =
    [
        Color.Hex(0x2FAE8C),
        Color.Hex(0x2F94F5),
        Color.Hex(0xE23A5C),
        Color.Hex(0x9A55F0),
        Color.Hex(0x2FAE8C),
        Color.Hex(0xE23A5C),
        Color.Hex(0xF0A02C),
        Color.Hex(0x2F94F5),
    ];

    public static Model Stand { get; } = Modeller.Make(BuildStand);

    /// <summary>The wheel's disc. It turns about z.</summary>
    public static Model Disc { get; } = Modeller.Make(BuildDisc, Shading.Part);

    /// <summary>The whole wheel. It looks along its own z; leave 5 units in front of it.</summary>
    public static GameObject Build()
    {
        var wheel = new GameObject("Refund Wheel")
        {
            new MeshRenderer { Model = Stand },
            new BoxCollider { Size = new(4.4f, 5, 1.6f), Centre = new(0, 2.5f, 0) },
            new ContactShade { Radius = 2 },
            // It leans back, since players look at it from above.
            new GameObject("Axle", at: WorldScale.ToObject(new(0, AxleHeight, .2f)), turn: new(-Lean, 0, 0))
            {
                // The lean sits on the axle and the spin on this child, so the disc turns about
                // its own tilted axis instead of wobbling.
                new GameObject("Disc")
                {
                    new MeshRenderer { Model = Disc },
                    new ObjectRotator { Speed = new(0, 0, -14) },
                },
            },
            new GameObject("Light", at: new(0, 4.6f, 2.4f))
            {
                new PointLight
                {
                    Color = Color.Hex(0xFFD77A),
                    Intensity = 4,
                    Range = 9,
                }.As(out var light),
            },
            StandingPlaces.Make(
                new(0, 0, 3.4f),
                radius: 1.9f,
                new UiTrigger { State = ScreenStates.Wheel, RestartOnSelected = true }
            ),
        };
        // This comes after the wheel is made because WithLoot adds the flare, the sound and the
        // dropper to that very object. The light is handed over too, so that it can take the
        // colour of the prize.
        wheel.Add(
            new WheelOfFortune
            {
                DrawTickets = DrawTickets,
                MakeScreen = MakeScreen,
                Film = Advertisements.Spin,
                Dropper = wheel.WithLoot(lid: null, light, new BonusCaveWheelDropAnimation()),
            }
        );
        return wheel;
    }

    /// <summary>
    /// Each call reads the remote chances and picks the things to wear anew, and the list is
    /// complete when it returns. The numbers are defaults that add up to 33, so they are not
    /// percentages. The first argument is part of the remote setting's name, such as
    /// wheel_chance_gems; renaming it cuts the link to that setting.
    /// </summary>
    private static IEnumerable<Ticket> DrawTickets() =>
        [
            On("gems", new CurrencyItem(Currencies.Gems, 40), 6),
            On("rare", Wear(Rarity.Rare), 4),
            On("cards", DailyWares.FoundCards(6), 6),
            On("epic", Wear(Rarity.Epic), 2),
            On("tea", new CurrencyItem(Currencies.Tea, 3), 5),
            On("many_gems", new CurrencyItem(Currencies.Gems, 80), 3),
            On("legendary", Wear(Rarity.Legendary), 1),
            On("frenzy", new CurrencyItem(Currencies.TurboEnergy, 20), 6),
        ];

    /// <param name="chance">
    /// The chance of the prize, unless a released game is told another one; 0 keeps the prize back.
    /// </param>
    private static Ticket On(string wedge, OfferItem prize, int chance) =>
        new(prize, new IntRemoteValue($"wheel_chance_{wedge}", chance) { Least = 0, Most = 1_000_000 }.Value);

    /// <summary>Something to wear that the player lacks, while there is any.</summary>
    private static GameItem Wear(Rarity rarity)
    {
        var all = ItemCatalogue.Items.Get(new() { Rarity = rarity });
        var missing = all.FindAll(static item => !item.Upgrades.HasItem);
        // With nothing missing, the pick falls back to all items of the rarity, so the player may
        // get one he has. The catalogue needs at least one item of each rarity used above, or both
        // lists are empty.
        return new GameItem(Dice.Pick(missing.Count > 0 ? missing : all));
    }

    private static WheelOfFortune.Screen MakeScreen(IReadOnlyList<WheelPrize> prizes)
    {
        // This wheel is the one on the screen, not the object in the world. The sounds are added
        // to the screen, so each screen brings its own.
        var screen = WheelScreen.Build(prizes, out var page, out var wheel);
        screen.Add(GameSounds.WheelTick.ToObject(out var tick, volume: .7f, pitchDeviation: .03f));
        wheel.Ticked.Add(tick.PlaySound);
        screen.Add(GameSounds.Lever.ToObject(out var lever));
        wheel.Pulled.Add(lever.PlaySound);
        return new(screen, page, wheel);
    }

    /// <summary>
    /// The pointer at the end must meet the top of the tilted disc. Its factor .93 is about the
    /// cosine of the 22 degrees in Lean: 1.2 * .93 is 1.12 above the axle, plus .1 of clearance.
    /// Change Lean and that factor together.
    /// </summary>
    private static Geometry BuildStand()
    {
        var stand = Cube(2.3f, .16f, .8f, Paints.Wood, .03f).Move(0, .08f, 0);
        // The legs lean towards each other: half of 1.5 times the sine of 14 degrees is .18, so
        // the tops stand at x = ±.24 and the feet at ±.60.
        foreach (var side in (float[])[-1, 1])
            stand.Add(Cube(.16f, 1.5f, .14f, Paints.WoodHigh, .02f).Turn(0, 0, side * 14), side * .42f, .78f, -.16f);
        stand.Add(Cube(.2f, .2f, .36f, Paints.Iron, .02f), 0, AxleHeight, -.06f);
        // The lever of a cash register.
        stand.Add(Cube(.2f, .34f, .24f, Paints.Gold, .03f), 1, .32f, .12f);
        stand.Add(Cube(.07f, .8f, .07f, Paints.Iron, .01f).Turn(0, 0, -12), 1.07f, .8f, .12f);
        // The knob sits on the tip of the tilted rod: 1.07 + .4 * sin 12° gives x = 1.15.
        stand.Add(Ball(.12f, Paints.Wax), 1.15f, 1.22f, .12f);
        // The pointer.
        return stand.Add(
            Extrude(.08f, .01f, Paints.Wax, new(-.12f, .2f), new(0, -.1f), new(.12f, .2f)),
            0,
            AxleHeight + Radius * .93f + .1f,
            -.12f
        );
    }

    private static Geometry BuildDisc()
    {
        const int Sides = 4;

        var disc = Lathe(24, Paints.Gold, (Radius + .08f, -.06f), (Radius + .08f, .06f), (Radius - .02f, .08f))
            .Turn(90, 0, 0);
        for (var i = 0; i < Wedges.Length; i++)
        {
            // Entry 0 is never written and stays at zero, which is the disc's centre. The arc
            // fills the rest from the back, so the points run counter-clockwise, like those of the
            // pointer.
            var outline = new Vector2[Sides + 2];
            for (var step = 0; step <= Sides; step++)
            {
                // Sine as x and cosine as y count the angle clockwise from the top. The -.5
                // centres wedge 0 there: with 8 wedges it spans -22.5 to 22.5 degrees.
                var (sine, cosine) = MathF.SinCos((i + step / (float)Sides - .5f) * MathF.Tau / Wedges.Length);
                outline[Sides + 1 - step] = new Vector2(sine, cosine) * Radius;
            }
            disc.Add(Extrude(.08f, 0, Wedges[i], outline), 0, 0, .1f);
            // Half a wedge further is the border with the next one, 22.5 degrees for the first
            // peg.
            var (x, y) = MathF.SinCos((i + .5f) * MathF.Tau / Wedges.Length);
            disc.AddFine(Ball(.05f, Paints.Paper, 0), x * Radius, y * Radius, .16f);
        }
        return disc.Add(Cube(.34f, .26f, .16f, Paints.Gold, .03f), 0, 0, .18f);
    }
}
