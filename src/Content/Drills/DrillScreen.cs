/*
 * Builds the three pieces of interface for the drill: the level screen, the clock shown while
 * running and the cards of the knacks. The two screens hand out a Page, through which the logic
 * supplies cards and the buttons send back wishes. Build also hands out the texture and the
 * picture, so that the caller can connect the map's camera to them. The clock has no page; its
 * labels and bar go straight to DrillClock.
 */
using Torvik.Drills;
using Torvik.Followers;
using Torvik.Localization;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.PagePieces;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content.Drills;

/// <summary>The cake, which can be clicked, and beside it the levels with what they bring.</summary>
public static class DrillScreen
{
    /// <summary>
    /// Texture and picture share this size, so a point on one is the same point on the other. The
    /// list beside it repeats the height as 590, which has to follow a change here.
    /// </summary>
    private const int PictureWidth = 704;
    private const int PictureHeight = 590;

    public static GameObject Build(out Page<DrillPage, int> page, out RenderTexture picture, out GameObject cake)
    {
        // A lambda cannot capture an out parameter, so the local variable holds the same page for
        // the buttons below.
        var shown = page = new Page<DrillPage, int>();
        picture = new RenderTexture("Fire drill", PictureWidth, PictureHeight);
        var image = new RawImage { Texture = picture, Corner = 18 };
        // Kept apart from the frame because the caller adds the click handler to exactly this
        // object. Its camera is made only after the texture exists.
        cake = new GameObject("Picture") { image }
            .Size(PictureWidth, PictureHeight)
            .At(At.Center);
        // Three cards of 188 with two gaps of 12 take 588 of the column's 590, so a fourth level
        // would need another layout.
        return WindowFrames
            .FullScreen(
                "fire_drill",
                ScreenStates.Drill,
                Panes(
                        Box().Size(PictureWidth + 16, PictureHeight + 16).Grow()[
                            Image(Panels.Window).Size(PictureWidth + 16, PictureHeight + 16).At(At.Center).KeepSides()[
                                cake
                            ]
                        ],
                        shown.List(
                            Column(12).Stretch().Size(400, 590),
                            static all => all.Levels,
                            card => Level(card, () => shown.Wish(card.Index))
                        )
                    )
                    .Fill()
            )
            .With(shown);
    }

    /// <summary>
    /// Draws one level from its card: whether it is open decides the header's colour and the button
    /// or lock, while a missing prize means that it has been won and shows a check.
    /// </summary>
    private static GameObject Level(DrillCard card, Action run)
    {
        var color = card.IsOpen ? Palette.Crimson : Palette.Grey;
        // A player who won it in two visits has run, but has no time.
        var hasClock = card.BestTime > 0 || card.Prize is not null;
        // A best time of 0 counts as none. With a prize still to win, the card then says so beside
        // the clock; without one, the whole line is left out.
        var best = card.BestTime > 0 ? Say("drill_best", card.BestTime) : Say("drill_no_time");
        return Image(Panels.Window).Size(0, 188)[
            Image(Panels.Header(color)).TopBar(46, (7, 7, 7, 0))[
                Localized(card.Name, TextStyles.Heading, TextAlign.Left).Fill((16, 0, 12, 4))
            ],
            hasClock ? Icon("clock", 30).At(At.TopLeft, 18, 64) : null,
            hasClock ? Text(best, TextStyles.Number, TextAlign.Left).TopBar(30, (56, 64, 104, 0)) : null,
            card.Prize is { } prize
                ? PrizeCard(prize, 72).At(At.TopRight, 18, 60)
                : Icon("check", 50).At(At.TopRight, 28, 66),
            card.IsOpen
                ? Run(card, run).BottomBar(60, (16, 0, 112, 14))
                : Image(Panels.Button(Palette.Grey)).BottomBar(60, (16, 0, 112, 14))[
                    Icon("lock", 36).At(At.Center, 0, 3)
                ]
        ];
    }

    /// <summary>The button that starts a level. Keys begin at a level that still brings something.</summary>
    private static GameObject Run(DrillCard card, Action run)
    {
        var button = ActionButton("drill_run", Palette.Green, run);
        return card.Prize is null ? button : button.With<ChosenFirst>();
    }

    /// <summary>What the player wants to know while running.</summary>
    public static GameObject Clock()
    {
        // Both labels start empty and are handed to DrillClock at the end, as is the bar.
        var chunk = Text("", TextStyles.Number);
        var time = Text("", TextStyles.Number, TextAlign.Left);
        // The first Fill lays the bar out inside its track with a margin of 2. The second makes
        // the image fill from the left, so that progress can show as a part of its width.
        var way = Image(Panels.Bar(Palette.Gold)).Fill(2).Tune<Image>(static bar => bar.Fill = Fill.FromLeft);
        var progress = new FillProgress { Img = way.Need<Image>() };
        var plate = Image(Panels.Plate)
            .Size(220, 62)[
                chunk.Size(50, 44).At(At.TopLeft, 14, 2),
                Icon("clock", 30).At(At.TopLeft, 92, 8),
                time.TopBar(44, (130, 2, 10, 0)),
                Image(Panels.Track).BottomBar(12, (14, 0, 14, 10))[way]
            ]
            .With(progress)
            .With(
                new ByRoom
                {
                    // Between the digger's plate and the purse; else below them, beside the dock.
                    Needed = 940,
                    Wide = static plate => plate.At(At.Top, 0, 16),
                    Narrow = static plate => plate.At(At.Top, 75, 76),
                }
            );
        var canvas = Canvas("Fire drill clock", order: 5, NarrowScreen)[
            Box().With<SafeArea>()[Box().Slides(0, 90).In(ScreenStates.Gameplay)[plate]]
        ];
        // The canvas only shows things, so it lets the pointer through to whatever lies below it.
        canvas.Need<Canvas>().TakesPointer = false;
        // The component goes on the canvas and not on the plate, which it gets as a separate
        // reference along with the labels and the bar.
        return canvas.With(
            new DrillClock
            {
                Plate = plate,
                ChunkText = chunk.Need<Label>(),
                TimeText = time.Need<Label>(),
                Way = progress,
            }
        );
    }

    /// <summary>Three cards to choose from, over the course.</summary>
    public static GameObject Knacks(out Page<KnackPage, string> page)
    {
        // Needed for the same reason as in Build: the lambdas below cannot capture the out
        // parameter.
        var shown = page = new Page<KnackPage, string>();
        // Made ahead of the tree because it is used twice, as a child and as the button given to
        // WithKeys. Declining goes through the same Wish as choosing, so the page's reader handles
        // both.
        var none = LocalizedButton("knack_none", Palette.Navy)
            .Size(260, 58)
            .Tune<Button>(button => button.Clicked.Add(() => shown.Wish("")));
        // Three cards of 232 with two gaps of 18 take 732 of the row's 760. Offering a fourth
        // means making the row wider or the cards narrower.
        return Canvas("Knacks", CanvasLevels.Screens + 4, NarrowScreen)[
            Box()[
                Veil,
                Box().With<SafeArea>()[
                    Image(Panels.Ribbon(Palette.Crimson)).Size(560, 72).At(At.Center, 0, 236)[
                        Localized("knack_title", TextStyles.Title with { Size = 28 }).Fill((56, 4, 56, 10))
                    ],
                    shown.List(
                        Row(18, along: .5f).Size(760, 330).At(At.Center, 0, 12),
                        static all => all.Cards,
                        card => Knack(card, () => shown.Wish(card.Id))
                    ),
                    none.At(At.Center, 0, -214)
                ]
            ]
                .Fades(.2f)
                .In(ScreenStates.Knacks)
                .WithSounds()
                .WithKeys(none.Need<Button>())
        ]
            .With(shown);
    }

    /// <summary>
    /// The id does double duty: it is the key of the title, and with "_text" added the key of the
    /// description, so a new knack needs both texts. The whole card is the button. Without a gift,
    /// the well at the bottom is left out.
    /// </summary>
    private static GameObject Knack(KnackCard card, Action choose) =>
        Image(Panels.Card(CardLook.Legendary)).Size(232, 326).OnClick(choose)[
            Light(Panels.Glow, 230, CardLook.Legendary.Frame.WithAlpha(.7f)).At(At.Top, 0, -18),
            Icon(card.Icon, 110).At(At.Top, 0, 30).With<Floating>(icon => (icon.Way, icon.Turn) = (new(0, 4), 3)),
            Localized(card.Id, TextStyles.Heading with { Size = 22 }).TopBar(34, (12, 150, 12, 0)),
            Localized($"{card.Id}_text", TextStyles.Small)
                .TopBar(66, (16, 186, 16, 0))
                .Tune<Label>(text => text.IsWrapping = true),
            card.Gift is { } gift
                ? Image(Panels.Well).BottomBar(48, (14, 0, 14, 18))[
                    Icon(gift.Icon, 28).At(At.Left, 10),
                    Text(
                            $"{LocalizationController.GetString(gift.Name)} {gift.WriteDifference()}{gift.Unit}",
                            TextStyles.Better
                        )
                        .Fill((42, 0, 10, 2))
                ]
                : null
        ];
}
