/*
 * Puts a trader into the main scene and builds the window in which he gives or sells lamp juice.
 * Rover makes his body, his standing place and his digging effects, and hands them to a RoverNPC
 * that a RoverSpawner refers to. The standing place and the window share ScreenStates.Rover, which
 * is the only link between the two methods. In the window, a PowerUpView receives the free, the
 * gem and the video button.
 */
using Oskel;
using Torvik.Content.Economy;
using Torvik.Content.Shop;
using Torvik.Content.Skills;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Economy;
using Torvik.Rover;
using Torvik.StandingStill;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content.Trundle;

/// <summary>Trundle waits between the rocks of the upper floors with lamp juice.</summary>
[Content]
public static class TrundleTrade
{
    /// <summary>
    /// Only the default of the remote value "rover_powerup_price", which may be as low as 0.
    /// </summary>
    private const int PriceOfJuice = 3;

    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Rover()
    {
        var person = Townsfolk.Trundle();
        var standing = new UiTrigger { State = ScreenStates.Rover };
        var place = StandingPlaces.Make(new(0, 0, 2.2f), radius: 1.9f, standing);
        // Place and body both start switched off. Otherwise the window could be opened at a spot
        // where nobody is to be seen.
        place.Active = false;
        var body = new GameObject("Body", active: false)
        {
            person,
            new GameObject("Crate", at: new(1.6f, 0, .4f), turn: new(0, -16, 0))
            {
                new MeshRenderer { Model = TrundleFigure.Crate },
                new PointLight
                {
                    Color = Color.Hex(0xFFD45A),
                    Intensity = 2.6f,
                    Range = 6,
                },
            },
        };
        // The outer objects stay active, so that the rover and its spawner can run while the body
        // is off.
        return new GameObject("Trundle's business")
        {
            new GameObject("Trundle")
            {
                // Dirt and sound are beside the body and not inside it, so they can play while the
                // body is switched off.
                body,
                place,
                new GameObject("Dirt") { Dirt().As(out var dirt) },
                GameSounds.BuildingRises.ToObject(out var digging, volume: .6f, reach: 30),
                new RoverNPC
                {
                    Body = body,
                    Place = standing,
                    Dirt = dirt,
                    Sound = digging,
                }.As(out var rover),
            },
            new RoverSpawner { Rover = rover },
        };
    }

    [InScene(MainScene.Key)]
    public static GameObject Window()
    {
        // Made empty: PowerUpView gets this label as its duration text. The price and video labels
        // are likewise handed to their own buttons.
        var words = Paragraph("", TextStyles.Body with { Size = 17 }, 0, TextAlign.Left);
        var free = LocalizedButton("free", Palette.Green).Size(0, 62);
        var price = Text("", TextStyles.Button);
        var adText = Text("", TextStyles.ButtonSmall with { Size = 30 });
        var pay = new CurrencyButton
        {
            CurrencyNode = Currencies.Gems,
            DefaultPrice = new("rover_powerup_price", PriceOfJuice) { Least = 0 },
            Label = price.Need<Label>(),
        };
        var watch = new AdButton { VideoConfig = Advertisements.LampJuice, Label = adText.Need<Label>() };
        // Two objects come back: the window's content, which takes the children and the view, and
        // the canvas around it. The scene needs the canvas, so that is what the method returns.
        var window = WindowFrames.SideWindow(
            "name_trundle",
            286,
            TradeScreens.CloseButton(),
            ScreenStates.Rover,
            out var canvas
        )[
            Image(Panels.Well).TopBar(112, (14, 70, 14, 0))[
                Icon("lamp", 74).At(At.Left, 14),
                Localized("lamp_juice", TextStyles.Heading, TextAlign.Left).TopBar(32, (104, 8, 10, 0)),
                words.Fill((104, 42, 12, 8))
            ],
            Row(10).Stretch().BottomBar(64, (16, 0, 16, 20))[
                free.Grow(),
                // The key for "yes" is also the one that leads home from a cave.
                Image(Panels.Button(Palette.Green))
                    .OnClick(null)[price.Fill((8, 2, 8, 8))]
                    .With(pay)
                    .With<ChosenByHand>()
                    .Grow(),
                Image(Panels.Button(Palette.Purple))
                    .OnClick(null)
                    .Tune<Button>(static button => button.RestingAlpha = Form.RestingAlpha)[adText.Fill((8, 2, 8, 8))]
                    .With(watch)
                    .With<ChosenByHand>()
                    .AtLeast(110)
            ]
        ];
        // All three ways to get the juice are handed over together, next to the Wick skill and the
        // lease, so that the view can choose between them. A new way to pay has to be made known
        // here too.
        window.Add(
            new PowerUpView
            {
                PowerUpFreeButton = free.Need<Button>(),
                PowerUpGemsButton = pay,
                PowerUpAdsButton = watch,
                PowerUpDurationText = words.Need<Label>(),
                Wick = Habits.Wick,
                PlayPass = ShopProducts.HasLease,
            }
        );
        return canvas;
    }

    /// <summary>
    /// Throws 30 shards in a single burst at the start. It does not play by itself, but waits for
    /// the RoverNPC that holds it.
    /// </summary>
    private static ParticleSystem Dirt() =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(0, 30)],
            Duration = .3f,
            Lifetime = (.5f, 1),
            Speed = (2, 6),
            Gravity = 12,
            Size = (.12f, .3f),
            Color = Color.Hex(0x6A4E3C),
            OtherColor = Color.Hex(0x9A7A5C),
            Shape = new Cone(40, .8f),
            Look = new Shard(),
        };
}
