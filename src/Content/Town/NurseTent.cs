/*
 * Sets up the nurse's healing in town and in caves, the window for it, and tea from a shop tile or
 * a slowly filling kettle. Practice and HouseCall both build on PatientsPlace, whose trigger
 * carries ScreenStates.Healer. Window is made for that same state, and this value alone joins the
 * place to the window. Bedside gives its trigger no state. Tea and Stove build tiles inside
 * Window, and both work on Currencies.Tea, so cups from either end up in one store.
 */
using Oskel;
using Torvik.Content.Economy;
using Torvik.Content.Guidance;
using Torvik.Content.Sounds;
using Torvik.Economy;
using Torvik.Hero;
using Torvik.Hud;
using Torvik.StandingStill;
using Torvik.Town.Healing;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content.Town;

/// <summary>Nurse Nettle heals for nothing, and sells tea to those who will need it.</summary>
[Content]
public static class NurseTent
{
    /// <summary>
    /// Counted in gems, as the button in Tea pays from Currencies.Gems.
    /// </summary>
    private const int PriceOfTea = 4;

    /// <summary>The height of the sign over her head.</summary>
    private const float SignHeight = 4.6f;

    /// <summary>The cups for players who come by, without gems and films.</summary>
    public static EnergyNode Brew =>
        Assets.Asset<EnergyNode>(static brew =>
        {
            // The Id names this node, so keep it unlike that of any other.
            brew.Id = "tea";
            brew.StartValue = new("kettle_first_cups", 1);
            brew.Capacity = new("kettle_cups", 3);
            // With these numbers a cup takes 300 seconds, so the kettle goes from its first cup to
            // the full three in 600.
            brew.Seconds = new("kettle_seconds_per_cup", 5 * 60);
        });

    /// <summary>
    /// Brew is also what the tile in Stove shows and empties, so the main energy and the kettle are
    /// one and the same.
    /// </summary>
    public static EnergyConfig Energies => Assets.Asset<EnergyConfig>(static energies => energies.Main = Brew);

    /// <summary>
    /// Hands over the method itself without calling it. That matters because HouseCall refers back
    /// to HouseCalls: calling it here would make each need the other first.
    /// </summary>
    public static PoolData HouseCalls => Assets.Asset<PoolData>(pool => pool.Reference = HouseCall);

    /// <summary>
    /// The healing place in town. It leaves isFarAway false, so no film is asked for the healing,
    /// and it takes the pool of house calls along for HealerSummoner.
    /// </summary>
    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Practice()
    {
        // Comes back without a place in the world, so position and turn are set here; they put it
        // in front of the tent that LowerTuppence stands at (9.5, 15).
        var practice = PatientsPlace();
        practice.Transform.LocalPosition = new(9.6f, 0, 10.6f);
        practice.Transform.LocalAngles = new(0, 192, 0);
        practice.Add(new HealerSummoner { HealerPoolData = HouseCalls });
        practice.Add(Guide.Kettle);
        return practice;
    }

    /// <summary>The nurse in a cave. She has been everywhere, always just after the noise.</summary>
    public static GameObject HouseCall()
    {
        // Kept in a variable because HealerVisit below needs her Transform.
        var nurse = Townsfolk.Nettle();
        var place = PatientsPlace(isFarAway: true);
        // Measured from the house call's root, so the place stays in front of the nurse wherever
        // the whole is set down.
        place.Transform.LocalPosition = new(0, 0, 2.6f);
        // Starts switched off, and nothing in this method switches it on; HealerVisit is given the
        // object for that. Left on, players could be served before she has arrived.
        place.Active = false;
        return new("House call")
        {
            nurse,
            place,
            new GameObject("Puff", at: new(0, 1, 0)) { Relief().As(out var puff) },
            new HealerVisit
            {
                Healer = nurse.Transform,
                Place = place,
                Puff = puff,
                HealerState = ScreenStates.Healer,
                HealerPlacePoolData = HouseCalls,
            },
        };
    }

    /// <summary>A place where the nurse has no time to talk: players who come are healed.</summary>
    public static GameObject Bedside() =>
        new("Bedside")
        {
            new GameObject("Relief", at: new(0, 1, 0)) { Relief().As(out var relief) },
            GameSounds.Reward.ToObject(out var healed),
            StandingPlaces
                .Make(Vector3.Zero, radius: 3, new UiTrigger())
                .WithSign("heart", SignHeight, static () => PlayerFacade.Instance is { Health.Percent: > 0 and < .5f })
                .With(new HealerPlace { OnHealedEvent = { relief.Play, () => healed.PlaySound() } }),
        };

    /// <param name="isFarAway">
    /// True for a place where a film pays for her healing, unless she heals the player anyway.
    /// </param>
    private static GameObject PatientsPlace(bool isFarAway = false) =>
        new("Nurse's place")
        {
            new GameObject("Relief", at: new(0, 1, 0)) { Relief().As(out var relief) },
            GameSounds.Reward.ToObject(out var healed),
            StandingPlaces
                .Make(
                    Vector3.Zero,
                    radius: 2.2f,
                    new UiTrigger { State = ScreenStates.Healer },
                    StandingPlaces.View(aside: 2.8f, new(0, 1.2f, -2.6f))
                )
                .With(
                    new HealerPlace
                    {
                        HealForRewardedVideo = isFarAway,
                        OnHealedEvent = { relief.Play, () => healed.PlaySound() },
                    }
                ),
        };

    /// <summary>
    /// Builds the parts first, lays them out in the frame, and then gives HealerView the ones that
    /// change with the player's state.
    /// </summary>
    [InScene(MainScene.Key)]
    public static GameObject Window()
    {
        var heal = LocalizedButton("heal", Palette.Green).Size(150, 58).With<ChosenFirst>();
        // A child of the button, so it moves with it, yet it is handed to HealerView separately
        // because healing in town needs no film.
        var film = Icon("video", 34).At(At.TopRight, -10, -10);
        heal.Add(film);
        // The words stop 172 from the right: 150 for the button, 12 for its margin and 10 between
        // them. A wider button needs a larger number here.
        var hurt = Box().Fill()[Words("nurse_hurt", right: 172), heal.At(At.Right, 12)];
        // This and "away" fill the same space as the hurt box, so only one of the three should be
        // seen at a time; HealerView gets all three to choose from.
        var well = Words("nurse_well");
        var away = Words("nurse_away");
        // The tiles are stacked by hand. The first ends at 70 + 104 = 174, the second runs from
        // 186 to 318 and the third from 328 to 426, inside the 448 given to the frame. A taller
        // tile means moving those below it.
        var window = WindowFrames.SideWindow(
            "name_nettle",
            448,
            TradeScreens.CloseButton(),
            ScreenStates.Healer,
            out var canvas
        )[
            Image(Panels.Well).TopBar(104, (14, 70, 14, 0))[Icon("heart", 62).At(At.Left, 14), well, hurt, away],
            Tea().TopBar(132, (14, 186, 14, 0)),
            Stove().TopBar(98, (14, 328, 14, 0))
        ];
        window.Add(
            new HealerView
            {
                HealButton = heal.Need<Button>(),
                VideoAd = Advertisements.Healing,
                FilmSign = film,
                HurtInfo = hurt,
                FullHpInfo = well,
                FarAwayInfo = away,
            }
        );
        // Returns the canvas from the out parameter, not the window inside it, because the canvas
        // is the outermost object.
        return canvas;
    }

    /// <summary>
    /// The paragraph starts empty and the label component gets the key, so the words come from the
    /// text pages. The left margin of 90 clears the heart, which ends at 14 + 62 = 76; "right" is
    /// for callers who put a button beside the words.
    /// </summary>
    private static GameObject Words(string key, float right = 14) =>
        Paragraph("", TextStyles.Body with { Size = 16 }, 0, TextAlign.Left)
            .With<Localization.LocalizationRichTextLabel>(label => label.LocalizationKey = key)
            .Fill((90, 8, right, 10));

    /// <summary>
    /// Builds the tile for buying tea with gems or a film. The components at the end keep the
    /// amounts up to date.
    /// </summary>
    private static GameObject Tea()
    {
        // These five texts are left empty because the components they are handed to write them.
        var owned = Text("", TextStyles.Number);
        var count = Text("", TextStyles.Number);
        var price = Text("", TextStyles.ButtonSmall);
        var adCount = Text("", TextStyles.Number);
        var adText = Text("", TextStyles.ButtonSmall with { Size = 30 });
        // Made apart from the layout, since the same object is put on the button and also given to
        // BuyHealPotionSection. Two separate ones would leave the section listening to a button
        // nobody can press. Least keeps the price from falling below 0.
        var pay = new CurrencyButton
        {
            CurrencyNode = Currencies.Gems,
            DefaultPrice = new("item_price", PriceOfTea) { Least = 0 },
            Label = price.Need<Label>(),
        };
        // The film's counterpart to "pay", shared with the section in the same way.
        var watch = new AdButton { VideoConfig = Advertisements.Tea, Label = adText.Need<Label>() };
        // Both buttons get null for their click, as the work is done by "pay" and "watch", which
        // are attached to them.
        return Image(Panels.Tile)[
            Image(Panels.Well).Size(98, 100).At(At.TopLeft, 10, 12)[
                Icon("tea", 70).At(At.Center, 0, 10),
                owned.BottomBar(26, (4, 0, 4, 4))
            ],
            Localized("prize_tea", TextStyles.Heading, TextAlign.Left).TopBar(32, (122, 10, 12, 0)),
            Row(10).Stretch().BottomBar(60, (118, 0, 12, 14))[
                Image(Panels.Button(Palette.Green))
                    .OnClick(null)[count.LeftBar(46, (8, 2, 0, 8)), price.Fill((50, 2, 10, 8))]
                    .With(pay)
                    // A player who was just healed, or took the free cups, may press on.
                    .With<ChosenByHand>()
                    .Grow(),
                Image(Panels.Button(Palette.Purple))
                    .OnClick(null)
                    .Tune<Button>(static button => button.RestingAlpha = Form.RestingAlpha)[
                        adCount.LeftBar(46, (8, 2, 0, 8)),
                        adText.Fill((50, 2, 8, 8))
                    ]
                    .With(watch)
                    .With<ChosenByHand>()
                    .AtLeast(104)
            ]
        ]
            .With(new CurrencyDisplay { Node = Currencies.Tea, Text = owned.Need<Label>() })
            .With(
                new BuyHealPotionSection
                {
                    ItemNode = Currencies.Tea,
                    BuyForCurrencyButton = pay,
                    BuyForAdButton = watch,
                    ForCurrencyAmountText = count.Need<Label>(),
                    ForAdAmountText = adCount.Need<Label>(),
                }
            );
    }

    /// <summary>
    /// Builds the kettle's tile: Kettle moves brewed cups into the player's tea, while EnergyLabel
    /// only shows how many there are and how long the next one takes.
    /// </summary>
    private static GameObject Stove()
    {
        var cups = Text("", TextStyles.Number);
        var time = Text("", TextStyles.Dim, TextAlign.Left);
        // Heading and time keep 156 free on the right for this button: 132 wide, 12 from the edge
        // and 12 between.
        var take = LocalizedButton("take_it", Palette.Green).Size(132, 56).With<ChosenFirst>();
        return Image(Panels.Tile)[
            Image(Panels.Well).Size(98, 74).At(At.TopLeft, 10, 11)[
                Icon("kettle_rain", 58).At(At.Center, 0, 8),
                cups.BottomBar(26, (4, 0, 4, 2))
            ],
            Localized("kettle", TextStyles.Heading, TextAlign.Left).TopBar(32, (122, 14, 156, 0)),
            time.TopBar(24, (122, 48, 156, 0)),
            take.At(At.Right, 12, 2)
        ]
            .With(
                new Kettle
                {
                    Brew = Brew,
                    Tea = Currencies.Tea,
                    TakeButton = take.Need<Button>(),
                }
            )
            .With(
                new EnergyLabel
                {
                    Node = Brew,
                    ValueAndCapacityText = cups.Need<Label>(),
                    TimeToRestoreText = time.Need<Label>(),
                    FullText = "kettle_full",
                }
            );
    }

    /// <summary>
    /// Makes a new system on each call, so every place has its own to play. It waits to be started,
    /// by OnHealedEvent or by HealerVisit as its puff, and the negative gravity lets the sparks
    /// rise.
    /// </summary>
    internal static ParticleSystem Relief() =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(0, 26)],
            Duration = .3f,
            Lifetime = (.7f, 1.4f),
            Speed = (.6f, 2),
            Gravity = -3,
            Size = (.08f, .18f),
            Color = Color.Hex(0x7ED957),
            OtherColor = Color.Hex(0xD8FFC0),
            Shape = new Ring(1),
            Look = new Puff { Added = .6f },
        };
}
