/*
 * Builds the canvas that follows a match, and hands out the page that joins it to the rest of the
 * game: a MatchSummary goes in, and the wishes to go home or to play again come out. Build lays
 * out the frame once and binds each changing piece to the page with a selector, which picks or
 * computes a small value, and a builder such as Title, Player or Season, which turns that value
 * into objects. Faces and name plates are two separate lists that share InOrder and WidthOf, so
 * that each name stands with its own face.
 */
using Oskel;
using Torvik.Content.Economy;
using Torvik.Content.Sounds;
using Torvik.Items;
using Torvik.Localization;
using Torvik.Multiplayer;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.PagePieces;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content.Matches;

/// <summary>
/// Breakfast after the shift: who was there, what it has brought, and whether all of them want it again.
/// </summary>
public static class MatchSummaryScreen
{
    private const int Order = CanvasLevels.Screens + 2;
    /// <summary>
    /// Prizes reckons with this width too when it decides whether the cards fit, so a change here
    /// also moves that limit.
    /// </summary>
    private const float GainWidth = 430;
    /// <summary>
    /// The most that one face may take. WidthOf goes below it when many players share the
    /// photograph: two or three get 186 each, four get 660 / 4 - 4 = 161. The box of a player is
    /// always half as high again as this constant, however narrow it is.
    /// </summary>
    private const float PlayerWidth = 186;
    /// <summary>
    /// The room that the faces share. It is a fixed number and isn't measured from the window,
    /// which can grow.
    /// </summary>
    private const float PhotographWidth = 660;

    /// <summary>The width of the window from which both panes stand side by side.</summary>
    private const float WideRoom = 1160;

    /// <summary>The height of the part below the photograph.</summary>
    private const float Foot = 106;

    private static readonly Color Wood = Color.Hex(0xC98A45);

    private static readonly Vector2 UprightRoom = new(760, 1180);

    /// <param name="page">Tell it what to show, and listen to what the player wishes.</param>
    public static GameObject Build(out Page<MatchSummary, MatchSummaryWish> page)
    {
        // A lambda can't capture an out parameter, so the page also goes into a local that the
        // handlers below can hold.
        var shown = page = new Page<MatchSummary, MatchSummaryWish>();
        // Made ahead of the layout because it is needed twice: as a child of the bottom row, and
        // as the button that WithKeys receives.
        var home = ActionButton("match_go_home", Palette.Navy, () => shown.Wish(new MatchSummaryWish.GoHome()));
        // The insets keep the layers apart. The title ends at 22 + 86 = 108 and the panes begin at
        // 124; the bottom row reaches up to 18 + 76 = 94 and the panes stop at 108. Inside the
        // window the line of Tell covers 14 to 68 from below, and the name plates 82 to 126, so
        // they lie across the lower edge of the photograph at 106. Whoever changes Foot moves the
        // photograph, the frame, the faces and the plates, but not Tell.
        var canvas = Canvas("Match Summary", Order, WideRoom)[
            Box()[
                Backdrop,
                Box().With<SafeArea>()[
                    shown.Part(static match => match.Outcome, Title),
                    Panes(
                            Image(Panels.Window).Size(300, 300).Grow()[
                                shown.Part(static match => match.Outcome, Photograph),
                                shown.List(
                                    Row(4, along: 0.5f).Across(1).Fill((20, 14, 20, Foot)),
                                    static match =>
                                        InOrder(match)
                                            .Select(player => new Seen(player, WidthOf(match), HasWon(player, match)))
                                            .ToArray(),
                                    Player
                                ),
                                Image(Panels.Frame(Wood))
                                    .Fill((6, 6, 6, Foot - 8))
                                    .Tune<Image>(static frame => frame.TakesPointer = false),
                                shown.List(
                                    Row(4, along: 0.5f).BottomBar(44, (20, 0, 20, Foot - 24)),
                                    static match =>
                                        InOrder(match)
                                            .Select(player => new Named(player.Face, WidthOf(match)))
                                            .ToArray(),
                                    NamePlate
                                ),
                                shown.Part(static match => new Tale(match.Outcome, match.Waves), Tell)
                            ],
                            Image(Panels.Window).Size(GainWidth, 400)[
                                shown.Part(static match => match.Season, Season),
                                shown.Part(static match => new Loot(match.Prizes), static loot => Prizes(loot.Prizes))
                            ]
                        )
                        .Fill((22, 124, 22, 108)),
                    Row(14, along: 0.5f).Stretch().BottomBar(76, (22, 0, 22, 18))[
                        home.Size(240, 0),
                        Box().Size(116, 0)[CurrencyPlates.Plate(Currencies.Tickets, 96).At(At.Center, 8)],
                        Box().Size(330, 0)[shown.Part(static match => match.Again, again => Again(shown, again))]
                    ]
                ]
            ]
                .Fades(0.25f)
                .In(ScreenStates.MatchSummary)
                .WithSounds()
                .WithKeys(home.Need<Button>())
                // A player who has just pressed "go on" twice may press it once more.
                .Tune<ButtonFocus>(static keys => keys.IsCareful = true)
        ];
        canvas.Need<Canvas>().UprightReference = UprightRoom;
        // The page becomes part of the canvas, so the caller's out value and the page that the
        // parts are bound to are the same object.
        return canvas.With(shown);
    }

    /// <summary>
    /// The text key is put together from the match and its result, so a match needs a text ending
    /// in "_is_won" and one in "_is_lost". Where no waves are counted, Tell asks for the same two
    /// keys with "_text" added.
    /// </summary>
    private static GameObject Title(MatchOutcome outcome) =>
        Image(Panels.Ribbon(outcome.IsWon ? Palette.Green : Palette.Navy)).Size(600, 86).At(At.Top, 0, 22)[
            Localized($"{outcome.Match}_{(outcome.IsWon ? "is_won" : "is_lost")}", TextStyles.Title with { Size = 40 })
                .Fill((62, 0, 62, 17))
        ];

    /// <summary>A photograph of the place of the match, as it looks now.</summary>
    private static GameObject Photograph(MatchOutcome outcome) =>
        Box().Fill((14, 14, 14, Foot)).With<Mask>()[MatchLook.Of(outcome.Match).Morning(outcome.IsWon)];

    /// <summary>The players in order, each in front of his own house.</summary>
    private static IEnumerable<SummaryPlayer> InOrder(MatchSummary match) =>
        match.Players.OrderBy(static player => player.Face.Team);

    /// <summary>True if the player's side has won: one neighbour laughs when the other cries.</summary>
    private static bool HasWon(SummaryPlayer player, MatchSummary match) =>
        match.Outcome.IsWon == (player.Face.Team == match.Players[0].Face.Team);

    /// <summary>The width of a face: all of them have to be in the picture.</summary>
    private static float WidthOf(MatchSummary match) =>
        MathF.Min(PlayerWidth, PhotographWidth / match.Players.Count - 4);

    /// <summary>
    /// Shows one of three states by the player's answer: a pinned note if he is gone, his head if
    /// he is still there, and a bubble above the head if he wants to play again. The bubble starts
    /// 12 above the head, whose height is 1.12 times the width. At the full width of 186 it ends at
    /// about 208 + 12 + 56 = 276, just inside the box of 279, so a larger head or bubble needs a
    /// higher box.
    /// </summary>
    private static GameObject Player(Seen seen)
    {
        var (player, width, isWon) = seen;
        return Box().Size(width, PlayerWidth * 1.5f)[
            player.Answer == AgainAnswer.Gone
                ? Image(Stationery.Note).Size(MathF.Min(150, width - 8), 62).At(At.Bottom, 0, 40).Turn(-5)[
                    Localized("match_gone_home", TextStyles.Written with { Size = 22 }).Fill((12, 8, 12, 6)),
                    Icon(Stationery.Pin, 22).At(At.Top, 0, -8)
                ]
                : Icon(Portraits.AvatarHead(player.Face.Avatar, isSad: !isWon), 0)
                    .Size(width, width * 1.12f)
                    .At(At.Bottom)
                    .Center()
                    // A player who has lost lets his head hang.
                    .Turn(
                        isWon ? 0
                        : player.Face.IsMe ? 9
                        : -8
                    )
                    .With<Floating>(head =>
                        (head.Breath, head.Period, head.Phase) = (
                            0.012f,
                            isWon ? 1.7f : 3.6f,
                            player.Face.Avatar * 0.13f
                        )
                    ),
            player.Answer == AgainAnswer.Again
                ? Image(Panels.Bubble)
                    .Size(MathF.Min(166, width - 6), 56)
                    .At(At.Bottom, 0, width * 1.12f + 12)[
                        Localized("match_again", TextStyles.Written with { Size = 23 }).Fill((12, 2, 12, 5)),
                        Icon(Panels.BubbleTail, 0).Size(28, 21).At(At.Bottom, 0, -18)
                    ]
                    .Pops(0, 0.2f)
                    .WithItsScreen()
                : null
        ];
    }

    /// <summary>
    /// The plate has the same width as the face in the other list. The name gets 32 less, which is
    /// the inset of 4 and then of 12 on both sides. A player without a team has no side colour to
    /// look up, hence the navy.
    /// </summary>
    private static GameObject NamePlate(Named named)
    {
        var (face, width) = named;
        return Box().Size(width, 44)[
            Image(Panels.Badge(face.Team is null ? Palette.Navy : MatchLook.SideOf(face.Team).Darker(0.25f)))
                .Fill((4, 0, 4, 0))[Faces.Name(face, TextStyles.Number, width - 32).Fill((12, 0, 12, 2))]
        ];
    }

    /// <summary>Tells how far the players came. Where nothing is counted, it tells what the neighbours say.</summary>
    private static GameObject Tell(Tale tale) =>
        Image(Panels.Well).BottomBar(54, (16, 0, 16, 14))[
            tale.Waves is { } waves
                ? Waves(waves)
                : Localized(
                        $"{tale.Outcome.Match}_{(tale.Outcome.IsWon ? "is_won" : "is_lost")}_text",
                        TextStyles.Number
                    )
                    .Fill((18, 0, 18, 3))
        ];

    /// <summary>
    /// Tell comes here only when the summary has waves. The label ends at 18 + 150 = 168, and the
    /// steps begin right after it at 170.
    /// </summary>
    private static GameObject Waves(WavesView waves) =>
        Box()[
            Localized("match_waves_beaten", TextStyles.Small, TextAlign.Left).LeftBar(150, (18, 0, 0, 3)),
            Steps(waves.Beaten, waves.Count, 26).Fill((170, 0, 84, 2)),
            Text($"{waves.Beaten}/{waves.Count}", TextStyles.Gold, TextAlign.Right).RightBar(76, (0, 0, 16, 3))
        ];

    /// <summary>The moon rises with every match.</summary>
    private static GameObject Season(SeasonGain gain)
    {
        // The bar, number, badge and moon are kept in locals because each is both placed in the
        // layout and handed to RisingLevels, which gets the levels From and To. The bar starts at
        // 0 and the number without text.
        var bar = Bar(Palette.Experience, 0);
        var number = Text("", TextStyles.Title).Fill((0, 0, 0, 4)).Center();
        // The badge covers 160 to 222 from the left and the bar begins at 214, so the badge
        // overlaps the start of the bar. Move them together.
        var level = Image(Panels.Round(Palette.Blue)).Size(62).At(At.TopLeft, 160, 106).Center()[number];
        var moon = Icon("moon", 130).At(At.Left, 18, 8);
        // ToObject gives an object for the layout and, through the out value, the sound that
        // RisingLevels plays for each StarArrived. The object has to be among the children below,
        // as has the fanfare.
        var tick = GameSounds.ExperienceTick.ToObject(out var arrival).With(new RisingPitch { HighestStep = 3 });
        var fanfare = GameSounds.LevelUp.ToObject(out var levelUp);
        return Box()
            .TopBar(196, (16, 12, 16, 0))[
                Light(Panels.Rays, 330, Color.Hex(0x8F7BFF).WithAlpha(0.5f)).At(At.Left, -82, 8).Center().Turns(9),
                moon,
                Localized("night_shift", TextStyles.Heading, TextAlign.Left).TopBar(34, (170, 16, 10, 0)),
                Text(
                        $"+{gain.Experience.Written()}\u2009<sprite name=star>",
                        TextStyles.Gold with
                        {
                            Size = 34,
                        },
                        TextAlign.Left
                    )
                    .TopBar(48, (170, 54, 10, 0))
                    .Pops(0.6f, 0.3f)
                    .WithItsScreen(),
                bar.TopBar(30, (214, 122, 12, 0)),
                level,
                tick,
                fanfare
            ]
            .With(
                new RisingLevels
                {
                    Bar = bar.Find("Amount")!.Need<Image>(),
                    Number = number.Need<Label>(),
                    Source = moon,
                    Badge = level,
                    From = gain.From,
                    To = gain.To,
                    StarArrived = { arrival.PlaySound },
                    LevelReached = { levelUp.PlaySound },
                }
            );
    }

    /// <summary>The prizes. Those that don't fit at once pass by.</summary>
    private static GameObject Prizes(IReadOnlyList<Prize> prizes)
    {
        // Step of the rolling strip and spacing of the row both come from Size and Gap, so the
        // cards stand equally far apart in either case.
        const float Size = 112;
        const float Gap = 12;
        // The last card needs no gap after it. Three cards take 3 * 124 - 12 = 360 of the 378
        // there are and stand still; four would take 484 and go to the rolling strip. No prizes at
        // all counts as fitting and leaves the row empty.
        var fits = prizes.Count * (Size + Gap) - Gap <= GainWidth - 52;
        // The well begins at 214, below the season part, which ends at 12 + 196 = 208. In the row,
        // the first value given to Pops grows by 0.15 with each card: 1, 1.15, 1.3. In the strip
        // all cards are placed at the same spot on the left, and RollView gets the step between
        // them.
        return Image(Panels.Well).Fill((16, 214, 16, 16))[
            fits
                ? Row(Gap, along: 0.5f).Across(0.5f).Fill((8, 18, 8, 6))[
                    prizes.Select(
                        static (prize, number) =>
                            Box().Size(Size, Size * 1.08f)[
                                PrizeCard(prize, Size).At(At.Center).Pops(1 + number * 0.15f, 0.2f).WithItsScreen()
                            ]
                    )
                ]
                : Box().Fill((6, 12, 6, 4)).With<Mask>()[
                    Box()
                        .Fill()[prizes.Select(static prize => PrizeCard(prize, Size).At(At.Left))]
                        .With<RollView>(static strip => (strip.Step, strip.Speed) = (Size + Gap, 34))
                ],
            Image(Panels.Badge(Palette.Gold)).Size(170, 30).At(At.Top, 0, -15)[
                Localized("match_brought", TextStyles.Small).Fill((10, 0, 10, 2))
            ]
        ];
    }

    /// <summary>
    /// Three looks: already asked, which takes no click and sends no wish; affordable, which is
    /// green and shows the price; and too dear, which is grey and shows what is missing.
    /// </summary>
    private static GameObject Again(Page<MatchSummary, MatchSummaryWish> page, AgainOffer again)
    {
        // Keys stay on the button: one press too many would lead home.
        if (again.IsAsked)
            return Image(Panels.Button(Palette.Grey)).Fill().OnClick(null).With<ChosenFirst>()[
                Localized("match_waiting", TextStyles.Number).Fill((16, 0, 16, 7))
            ];
        // Kept in a local because the click handler needs its place on the screen.
        var button = Image(Panels.Button(again.Price.CanPay ? Palette.Green : Palette.Grey)).Fill().With<ChosenFirst>();
        // The middle of the button is read at the click, not while building, so it is the place
        // where the button stands by then. The wish is sent even when the price can't be paid:
        // grey is only a colour here, and whoever listens to the page has to look at the price.
        return button.OnClick(() => page.Wish(new MatchSummaryWish.Again(button.Rect.Middle)))[
            Row(14, (12, 0, 12, 8), along: 0.5f).Across(0.5f).Fill()[
                Localized("match_again", TextStyles.Button),
                Text(
                    again.Price.CanPay
                        ? again.Price.InLine()
                        : Say("missing", $"{again.Price.Missing.Written()}\u2009<sprite name={again.Price.Icon}>"),
                    again.Price.CanPay ? TextStyles.Button : TextStyles.Lacking
                )
            ]
        ];
    }

    /// <summary>
    /// IsWon belongs to the player, not to the match. HasWon takes the outcome as that of the first
    /// player in match.Players and turns it round for other teams: if the match is lost, a player
    /// from another team than the first has won. It must therefore read the list as it came, not
    /// the one sorted by InOrder.
    /// </summary>
    private sealed record Seen(SummaryPlayer Player, float Width, bool IsWon);

    /// <summary>
    /// Width is carried along because it depends on the number of players, which a single face
    /// doesn't know.
    /// </summary>
    private sealed record Named(PlayerFace Face, float Width);

    /// <summary>
    /// Waves is null in matches that count none; Tell then needs the outcome to choose a text.
    /// </summary>
    private sealed record Tale(MatchOutcome Outcome, WavesView? Waves);

    private sealed record Loot(IReadOnlyList<Prize> Prizes);
}
