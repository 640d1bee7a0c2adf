/*
 * Shows fourteen small samples of interface parts in a grid that scrolls, each in a titled tile
 * where it can be tried. Build collects the tiles; a method for each makes the objects, hangs the
 * component under test on them and connects the buttons that drive it. Questions builds a canvas
 * of its own that has to be in the scene as well, because Ask reaches the popup through its static
 * Instance. The samples use copies and made-up counters where they can, and keep their state in
 * local variables caught by the click handlers.
 */
using Torvik.Content.Matches;
using Torvik.Content.Shop;
using Torvik.Economy;
using Torvik.Guidance;
using Torvik.Monetization;
using Torvik.Shop;
using Torvik.Shop.Purchases;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content;

/// <summary>Parts for which the game has no use at present, each at work.</summary>
internal static class OddPartsPage
{
    /// <summary>
    /// The size of a cell for the grid. The parts in the tiles are placed with fixed sizes and
    /// offsets, so a smaller tile can make them overlap.
    /// </summary>
    private const float TileWidth = 372;
    private const float TileHeight = 250;

    public static GameObject Build() =>
        Form.ScrollWithBar(
                Grid(TileWidth, TileHeight, 14, (4, 4, 4, 4)).With<FittingCells>()[
                    Upgrade(),
                    Question(),
                    Block(),
                    Running(),
                    Turning(),
                    Late(),
                    Hand(),
                    Counting(),
                    Cards(),
                    Wares(),
                    Flights(),
                    Sales(),
                    Films(),
                    Values()
                ]
            )
            .Fill(14);

    /// <summary>
    /// Questions in the scene itself, and not among the windows: their canvas rests until somebody asks.
    /// </summary>
    public static GameObject Questions()
    {
        var text = Text("", TextStyles.Heading).Fill((24, 24, 24, 90));
        var yes = LocalizedButton("yes", Palette.Green).Size(150, 56).At(At.BottomLeft, 24, 22);
        var no = LocalizedButton("no", Palette.Red).Size(150, 56).At(At.BottomRight, 24, 22);
        var window = Image(Panels.Window).Size(420, 250).At(At.Center)[text, yes, no];
        window.Add(new CanvasGroup());
        // Shown by a direct call from Ask and not by a change of the game's state, hence
        // UseGameStateToShowHide is off.
        window.Add(
            new QuestionPopUp
            {
                QuestionText = text.Need<Label>(),
                ButtonYes = yes.Need<Button>(),
                ButtonNo = no.Need<Button>(),
                UseGameStateToShowHide = false,
                FadeInOut = true,
                ShowDuration = .2f,
            }
        );
        return Canvas("Questions", order: 1, narrowest: NarrowScreen)[window]
            .With(new PopupCanvasController { SearchAllUiAnims = true });
    }

    private static GameObject Upgrade()
    {
        // A copy with an id of its own, so that the level set and bought here is not that of the
        // match's pickaxe.
        var node = MatchUpgrades.Pickaxe.CopyWithId("gallery_pickaxe");
        new DesiredUpgrade(node, 3).SetMaxLevel();
        var price = Text("", TextStyles.Number);
        var buy = Image(Panels.Button(Palette.Gold)).OnClick(null).BottomBar(54);
        var level = Text("", TextStyles.Title).At(At.TopLeft, 0, 4);
        var fill = Image(Panels.Bar(Palette.Green)).Fill(2).Tune<Image>(static image => image.Fill = Fill.FromLeft);
        // Level and track are children of the button, but negative offsets put them above its top
        // edge. The three components can then sit on one object, beside the UpgradeButton that the
        // level text and the bar go with.
        buy[
            price.At(At.Center, 0, 3),
            level.At(At.TopLeft, 4, -76),
            Image(Panels.Track).TopBar(20, (60, -62, 4, 0))[fill]
        ]
            .With(
                new UpgradeButton
                {
                    UpgradeNode = node,
                    PriceText = price.Need<Label>(),
                    Background = buy.Need<Image>(),
                    EnabledBackground = Panels.Button(Palette.Gold),
                    DisabledBackground = Panels.Button(Palette.Grey),
                    AdBackground = Panels.Button(Palette.Purple),
                }
            )
            .With(new UpgradeButtonClampedLevelText { Text = level.Need<Label>() })
            .With(new UpgradeButtonProgressBar { FillImage = fill.Need<Image>() });
        return Tile("A level that ends at 5, and a bar that ends at 100", buy);
    }

    private static GameObject Question() =>
        Tile("A question in the scene", Button("Ask", Palette.Navy, Ask).Size(150, 54).At(At.Center));

    /// <summary>
    /// Yes asks the same question again, so it comes back until somebody says no. The popup has to
    /// be in the scene by then: Instance is used without a check.
    /// </summary>
    private static void Ask() =>
        QuestionPopUp.Instance!.Show(
            "Another one?",
            onYes: Ask,
            onNo: static () => InfoMessage.Show("no", 1),
            At.Center
        );

    /// <summary>After a click on the button the number beside it can't be raised for a moment.</summary>
    private static GameObject Block()
    {
        // Caught by the handler of the green button, so it lives as long as that button does. It
        // is raised before it is written: the first click shows 1.
        var number = Text("0", TextStyles.Title).At(At.Top, 0, 6);
        var count = 0;
        return Tile(
            "Click, and count: one has to wait",
            number,
            Button("Block", Palette.Red).Size(150, 54).At(At.BottomLeft).With<InputBlockButton>(),
            Button("+1", Palette.Green, () => number.Need<Label>().Text = $"{++count}").Size(150, 54).At(At.BottomRight)
        );
    }

    private static GameObject Running()
    {
        const int Side = 64;

        // Has to repeat, as the picture below shows five copies side by side and one and a half on
        // top of each other, and moves on beyond the edge.
        var stripes = new PixelTexture(Side, Side) { Repeats = true };
        for (var i = 0; i < Side * Side; i++)
        {
            // Column plus row, modulo 64, gives slanting stripes: gold below 32, ink from there
            // on. Pixel 70 is column 6 of row 1, sum 7, so gold; pixel 100 is column 36 of row 1,
            // sum 37, so ink. The outer remainder makes the pattern join without a seam where the
            // texture repeats.
            var isGold = (i % Side + i / Side) % Side < Side / 2;
            var color = (isGold ? Palette.Gold : Palette.Ink).ToRgba32();
            // Each pixel takes four bytes, so pixel i begins at 4 * i.
            BitConverter.TryWriteBytes(stripes.Pixels.AsSpan(4 * i), color);
        }
        // Once, after the last pixel is written, and not in the loop.
        stripes.Apply();
        var picture = Box()
            .With(
                new RawImage
                {
                    Texture = stripes,
                    Uv = new(0, 0, 5, 1.5f),
                    Corner = 14,
                }
            )
            .With(new RawImageAnimation { Speed = new(-.5f, 0) });
        return Tile("A picture that runs past", picture.Fill((0, 10, 0, 10)));
    }

    private static GameObject Turning()
    {
        // Each icon sits in a box of fixed size and only the icon has the helper. The box keeps
        // its place in the row while the icon in it turns.
        var list = Row(10).FitContent().At(At.Left)[
            Enumerable
                .Range(0, 9)
                .Select(static _ =>
                    Box().Size(110, 130)[
                        Icon("hen", 100)
                            .At(At.Center)
                            .With(
                                new ScrollRotationItemHelper { StartValue = new(0, 0, 120), DistanceToEndValue = .6f }
                            )
                    ]
                )
        ];
        // The list is given twice: as Content, which the scroll moves, and as a child, which puts
        // it into the tree under the mask.
        return Tile(
            "Only the middle one stands upright",
            Box()
                .With<Mask>()
                .With(
                    new Scroll
                    {
                        Content = list,
                        IsHorizontal = true,
                        IsVertical = false,
                    }
                )[list]
                .Fill()
        );
    }

    /// <summary>
    /// Two late parts: one finds its place after the first frame; the other is there but hidden until it is called.
    /// </summary>
    private static GameObject Late()
    {
        // Has no size of its own; the helper is there to set its anchors later.
        var late = Icon("clock", 0).With(new CanvasScaleHelper { AnchorMax = new(.3f, 1) });
        // Hides itself when it wakes. The button flips Active, so a second click hides it again.
        var hidden = Icon("moustache", 90).At(At.TopRight).With<DisableOnAwake>();
        return Tile(
            "Late, and hidden",
            late,
            hidden,
            Button("Show", Palette.Navy, () => hidden.Active = !hidden.Active).Size(150, 54).At(At.BottomRight)
        );
    }

    private static GameObject Hand()
    {
        // The component is put on the box round the finger and not on the finger, so hiding the
        // finger doesn't switch off the part that has to bring it back.
        var hint = Icon("finger", 90).At(At.Center);
        return Tile(
            "Comes back two seconds after the last touch",
            Box().Fill().With(new HandTutorialHint { Hint = hint })[hint]
        );
    }

    private static GameObject Counting()
    {
        const int Steps = 5;
        // An array, because the same discs go into the row and into the bar's Items. Enumerating a
        // query twice would colour discs that nobody sees.
        var steps = Enumerable.Range(0, Steps).Select(static _ => Image(Panels.Disc).Size(30)).ToArray();
        var bar = Image(Panels.Bar(Palette.Green)).Fill(2).Tune<Image>(static image => image.Fill = Fill.FromLeft);
        var text = Text("", TextStyles.Number);
        var done = new PartProgressBar { Items = [.. steps.Select(static step => step.Need<Image>())] };
        var count = new SliderRect
        {
            Progress = bar.Need<Image>(),
            Text = text.Need<Label>(),
            ValueIntMax = Steps,
        };
        // Starts the discs at the same 0 as the slider, before the first click.
        done.SetProgress(0);
        return Tile(
            "Steps that are counted, and the next one shown",
            Row(10).FitContent().At(At.Top, 0, 14)[steps].With(done),
            Image(Panels.Track).Size(220, 28).At(At.Center)[bar, text.Fill()].With(count),
            Button("+1", Palette.Green, Count).Size(130, 54).At(At.BottomLeft),
            Button("Next", Palette.Navy, () => done.Highlight((int)count.Value)).Size(130, 54).At(At.BottomRight)
        );

        void Count()
        {
            // Runs from 0 to 5 and then starts over: (5 + 1) % 6 is 0. Count sets both displays,
            // so the discs always follow the number in the bar.
            count.Value = (count.Value + 1) % (Steps + 1);
            done.SetProgress((int)count.Value);
        }
    }

    private static GameObject Cards()
    {
        var cards = Row(10).FitContent().At(At.Left)[
            Enumerable
                .Range(1, 9)
                .Select(static number =>
                    Image(Panels.Well)
                        .Size(96, 120)[Text($"{number}", TextStyles.Title)]
                        .With(new ScrollFadeItemHelper { StartValue = .2f })
                )
        ];
        // One scroll is shared by the cards, the dots and the arrows, so all three speak of the
        // same selected card. It opens on the last one.
        var scroll = new HorizontalScroll { Content = cards, SelectLastOnEnable = true };
        return Tile(
            "One of the cards always stands in the middle",
            Box().With<Mask>().With(scroll)[cards].Fill((0, 0, 0, 24)),
            ScreenPieces.PageDots(scroll).At(At.Bottom),
            ScreenPieces.PageArrows(scroll).Fill((-12, 0, -12, 24))
        );
    }

    private static GameObject Wares()
    {
        return Tile(
            "Wares of the shop, sold elsewhere",
            Small(ShopPieces.OfferCard(ShopOffers.GemPinch).At(At.Center, -96, -4)),
            Small(ShopPieces.BoostCard(Boosts.StrongTea).At(At.Center, 70, -4))
        );

        // Shrinks a finished shop card to 0.74 of its size, so that two fit side by side in a tile
        // without a smaller version of their own.
        static GameObject Small(GameObject card)
        {
            card.Transform.LocalScale = new(.74f);
            return card;
        }
    }

    private static GameObject Flights()
    {
        // One flight serves all four buttons. It is made first, since their handlers catch it, and
        // is put into the tree on a box that fills the tile.
        var flight = new IconFlight();
        var goal = Icon("coin", 54).At(At.TopRight);
        return Tile(
            "Ways to fly",
            goal,
            Column(6).FitContent().At(At.BottomLeft)[
                Way("Burst", FlightStyle.Burst),
                Way("Scatter", FlightStyle.Scatter),
                Way("Magnet", FlightStyle.Magnet),
                Way("Fountain", FlightStyle.Fountain)
            ],
            Box().Fill().With(flight)
        );

        GameObject Way(string name, FlightStyle style)
        {
            // Made without a handler at first, because the handler needs the button itself: the
            // nine coins start from its middle. The middle is read on each click and not when the
            // tile is built.
            var button = Button(name, Palette.Navy, null, TextStyles.ButtonSmall).Size(120, 40);
            return button.Tune<Button>(one =>
                one.Clicked.Add(() => flight.Fly(Icons.Get("coin"), 9, button.Rect.Middle, goal.Rect, style: style))
            );
        }
    }

    /// <summary>Buttons that sell. The shop has buttons of its own.</summary>
    private static GameObject Sales()
    {
        // In the button twice over: as a child and as BoughtContent. The label is the
        // NotBoughtContent, so the price gives way to the tick once the thing is bought.
        var thanks = Icon("check", 44).At(At.Center);
        return Tile(
            "Things for money, and a way to peace",
            Sale(text => new NonConsumableButtonIAP
                {
                    ProductNode = ShopProducts.PeaceAndHat,
                    PriceText = text,
                    NotBoughtContent = text.GameObject,
                    BoughtContent = thanks,
                })
                .At(At.TopLeft)[thanks],
            Sale(static text => new ButtonInApp { ProductNode = ShopProducts.GemPinch, PriceText = text })
                .At(At.BottomLeft),
            IconButton("peace_and_quiet", Palette.Purple, 64)
                .With(new ButtonOpenNoAdsPopup { NoAdsCondition = ShopProducts.IsQuiet })
                .At(At.BottomRight)
        );

        // Takes a function and not a finished component, because the label for the price exists
        // only after the button has been built.
        static GameObject Sale(Func<Label, ButtonInApp> sells)
        {
            var button = Button("", Palette.Green).Size(180, 60);
            return button.With(sells(button.GetInChildren<Label>()!));
        }
    }

    private static GameObject Films()
    {
        // A counter made on the spot, with a film that succeeds at once. Capacity is the three of
        // the title, so change them together.
        var films = Assets.Create<RewardedAdCounter>(
            "gallery_films",
            static counter => (counter.Id, counter.RewardedAd, counter.Capacity) = ("gallery_films", new Film(), 3)
        );
        var button = Button("", Palette.Purple).Size(150, 54);
        var text = button.GetInChildren<Label>()!;
        return Tile(
            "Three films for a hat",
            button.With(new RewardedAdCounterButton { VideoConfig = films, Label = text }).At(At.BottomLeft)
        );
    }

    private static GameObject Values()
    {
        var answer = Text("", TextStyles.Number).At(At.BottomLeft, 0, 12);
        // Still a query, which makes the buttons when the row takes them in. The checkbox
        // therefore gets them from the row; going through the query again would make three others.
        var buttons = Enumerable.Range(1, 3).Select(static number => Button($"{number}", Palette.Navy).Size(70, 54));
        var row = Row(10).FitContent().At(At.Top)[buttons];
        var choice = new UiCheckbox
        {
            Buttons = row.GetAllInChildren<Button>(),
            Selected = Panels.Button(Palette.Navy),
            Unselected = Panels.Button(Palette.Gold),
        };
        var amount = new UiSlider();
        return Tile(
            "One of three, and how much",
            row.With(choice),
            Form.Slider(220, .4f).At(At.Center).With(amount),
            answer,
            Button("Ask", Palette.Green, Tell).Size(130, 54).At(At.BottomRight)
        );

        // IntValue counts from 0 and the buttons from 1, hence the + 1. With the second button
        // chosen and the slider left at .4 the answer is "2, 40%".
        void Tell() => answer.Need<Label>().Text = $"{choice.IntValue + 1}, {amount.FloatValue * 100:0}%";
    }

    /// <summary>
    /// The parts go into an inner box that begins 42 below the top, so that places such as At.Top
    /// are measured from under the title.
    /// </summary>
    private static GameObject Tile(string title, params GameObject[] parts) =>
        Image(Panels.Tile)[Text(title, TextStyles.Small).At(At.Top, 0, 12), Box().Fill((18, 42, 18, 18))[parts]];

    /// <summary>A film that is over at once: there are no real ones while the services don't run.</summary>
    private sealed class Film : IRewardedAd
    {
        public bool IsAvailable => true;

        public bool IsFree => false;

        /// <summary>
        /// Reports success before Show returns, and calls neither displayed nor failed, so each
        /// click counts as a film seen to the end.
        /// </summary>
        public void Show(Action? displayed, Action success, Action failed) => success();
    }
}
