/*
 * Builds the full-screen board of matches: a poster for each kind, and a side pane with the
 * player's face, tickets, season and Ida. Build creates the page that the pieces share. Data comes
 * in through it as a MatchBoard, and presses go out through it as a MatchBoardWish: to join, to
 * change the face or to open the season. Nothing is paid or started here; that is up to whoever
 * listens to the page. Small records pick from the board what a piece depends on.
 */
using Torvik.Content.Economy;
using Torvik.Economy;
using Torvik.Items;
using Torvik.Localization;
using Torvik.Multiplayer;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.PagePieces;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content.Matches;

/// <summary>
/// The board of the Night Shift: which match it may be, what it costs and what it brings. One press, and it begins.
/// </summary>
public static class MatchBoardScreen
{
    /// <summary>The height of a poster below its picture.</summary>
    private const float Foot = 306;
    /// <summary>
    /// Me counts on this width for the player's name: 256 less 104 for the face and 14 at the right
    /// leaves 138.
    /// </summary>
    private const float SideWidth = 256;

    /// <param name="kinds">The kinds of matches stay the same for a visit.</param>
    /// <param name="page">Tell it what to show, and listen to what the player wishes.</param>
    public static GameObject Build(IReadOnlyList<MatchKind> kinds, out Page<MatchBoard, MatchBoardWish> page)
    {
        // Kept in a local as well, because the lambda below can't capture an out parameter.
        var shown = page = new Page<MatchBoard, MatchBoardWish>();
        return WindowFrames
            .FullScreen(
                "night_shift",
                ScreenStates.Matches,
                Panes([.. kinds.Select((kind, number) => Poster(shown, kind, number)), Side(shown)]).Fill()
            )
            .With(shown);
    }

    /// <summary>
    /// The number is both the poster's place and the index into the board's Entries. Boards shown
    /// later must therefore list their entries in the order of the kinds given to Build.
    /// </summary>
    private static GameObject Poster(Page<MatchBoard, MatchBoardWish> page, MatchKind kind, int number)
    {
        var look = MatchLook.Of(kind.Name);
        // Lies between button and prizes and stays empty while no time is given. It is followed by
        // itself, so a running clock changes one text and leaves the button alone.
        var clock = Text("", TextStyles.Small).BottomBar(22, (16, 0, 16, 95)).Out<Label>(out var time);
        page.Follow(board =>
            time.Text = board.Entries[number].FreeIn is { } left
                ? $"<sprite name=clock> {Say("match_free_in", left)}"
                : ""
        );
        // The lower part is stacked by hand, counted from the bottom: button 16 to 84, clock 95 to
        // 117, prizes 117 to 197, text 211 to 263. The ribbon spans 261 to 327 and so covers the
        // edge between picture and foot at 306. Changing one height means moving its neighbours.
        return Image(Panels.Window).Size(400, 430).Grow()[
            Box().Fill((14, 14, 14, Foot + 8)).With<Mask>()[look.Picture()],
            Image(Panels.Frame(look.Color))
                .Fill((6, 6, 6, Foot))
                .Tune<Image>(static frame => frame.TakesPointer = false),
            page.Part(_ => kind, Players),
            Image(Panels.Ribbon(look.Color)).Size(350, 66).At(At.Bottom, 0, Foot - 45)[
                Localized(kind.Name, TextStyles.Title with { Size = 30 }).Fill((50, 0, 50, 13))
            ],
            LocalizedParagraph(kind.Name + "_text", TextStyles.Body).BottomBar(52, (22, 0, 22, 211)),
            page.Part(
                _ => new PrizesLook(kind.Prizes()),
                static look => Prizes(look.Prizes).BottomBar(80, (16, 0, 16, 117))
            ),
            clock,
            page.Part(
                board => new EntryLook(board.Entries[number].Price, board.Entries[number].IsFree),
                entry => Join(entry, from => page.Wish(new MatchBoardWish.Join(kind.Name, from)), isFirst: number == 0)
            )
        ];
    }

    /// <summary>
    /// Two sides share the players by whole numbers: 4 make 2 against 2. Together, the least and
    /// greatest number are shown as a range, such as 2 – 4, or as one number if they are equal.
    /// </summary>
    private static GameObject Players(MatchKind kind) =>
        Image(Panels.Badge(Palette.Navy)).Size(196, 34).At(At.TopLeft, 24, 24)[
            Icon(kind.IsAgainst ? "sword" : "people", 28).At(At.Left, 8, 1),
            Text(
                    kind.IsAgainst
                        ? Say("match_against", kind.Players / 2, kind.Players - kind.Players / 2)
                        : Say(
                            "match_together",
                            kind.Players == kind.LeastPlayers
                                ? kind.Players
                                : $"{kind.LeastPlayers}\u2009–\u2009{kind.Players}"
                        ),
                    TextStyles.Small
                )
                .Fill((40, 0, 14, 2))
        ];

    /// <summary>The prizes pass by if there are more than fit on a poster.</summary>
    private static GameObject Prizes(IReadOnlyList<Prize> prizes)
    {
        const float Size = 58;
        const float Gap = 8;
        // Five cards with their gaps take 5 * 58 + 4 * 8 = 322 units. A poster 400 wide has 358
        // left inside the well, where a sixth card, making 388, would be cut off.
        const int Fitting = 5;
        // Not run yet: the cards are made when one of the two branches below goes through them.
        // Going through them twice would make them twice.
        var cards = prizes.Select(static prize => PrizeCard(prize, Size));
        return Image(Panels.Well)[
            Box().Fill((5, 3, 5, 3)).With<Mask>()[
                prizes.Count <= Fitting
                    ? Row(Gap, along: 0.5f).Across(0.5f).Fill()[cards]
                    : Box()
                        .Fill()[cards.Select(static card => card.At(At.BottomLeft, 0, 3))]
                        .With<RollView>(static strip => strip.Step = Size + Gap)
            ],
            Image(Panels.Badge(Palette.Gold)).Size(216, 24).At(At.Top, 0, -14)[
                Text(Say("match_prizes", NetworkMatchInfo.DrawsOfWinners), TextStyles.Tiny).Fill((8, 0, 8, 2))
            ]
        ];
    }

    /// <summary>
    /// The button can be pressed even if the price can't be paid; the wish goes out all the same,
    /// and the listener has to check the price.
    /// </summary>
    private static GameObject Join(EntryLook entry, Action<Vector2> join, bool isFirst)
    {
        // Free comes first, so a free match is green even for a player who could not pay its
        // price.
        var color =
            entry.IsFree ? Palette.Green
            : entry.Price.CanPay ? Palette.Gold
            : Palette.Grey;
        var button = Image(Panels.Button(color)).BottomBar(68, (16, 0, 16, 16));
        // The middle is taken at the press, when the layout has given the button its place.
        button.OnClick(() => join(button.Rect.Middle));
        if (isFirst)
            button.With<ChosenFirst>();
        // Shows the full price, or, if the player has too little, just the part he lacks.
        var price = Text(
            entry.Price.CanPay
                ? entry.Price.InLine()
                : Say("missing", $"{entry.Price.Missing.Written()}\u2009<sprite name={entry.Price.Icon}>"),
            entry.Price.CanPay ? TextStyles.Title with { ColorBelow = null } : TextStyles.Lacking
        );
        return entry.IsFree
            ? button[Localized("match_play_free", TextStyles.Title with { ColorBelow = null }).Fill((16, 2, 16, 9))]
            : button[
                Row(16, (16, 0, 16, 8), along: 0.5f).Across(0.5f).Fill()[
                    Localized("match_play", TextStyles.Title with { ColorBelow = null }),
                    price
                ]
            ];
    }

    /// <summary>The player's face, the state of the season, and Ida, who lets him in.</summary>
    private static GameObject Side(Page<MatchBoard, MatchBoardWish> page)
    {
        // One entry that is free or can be paid is enough for the friendly line. A board without
        // entries counts as closed. The look holds nothing but this answer, so other changes to
        // the board leave Ida as she is.
        var ida = Box().Size(0, 250).Grow()[
            page.Part(
                static board => new IdaLook(!board.Entries.Any(static entry => entry.IsFree || entry.Price.CanPay)),
                static look => Speaker("ida", Mood.Calm, look.IsClosed ? "ida_no_ticket" : "ida_matches").Fill()
            )
        ];
        // The three tiles grow by next to nothing, which leaves the spare room to Ida as long as
        // she is there.
        return Row(10).Stretch().Size(SideWidth, 112).With(new PaneFlow { IsAcross = true, OnlyWide = ida })[
            Box().Size(0, 112).Grow(0.0001f)[page.Part(static board => board.Me, me => Me(page, me))],
            Box().Size(0, 84).Grow(0.0001f)[Tickets()],
            Box().Size(0, 96).Grow(0.0001f)[page.Part(static board => board.Season, season => Season(page, season))],
            ida
        ];
    }

    private static GameObject Me(Page<MatchBoard, MatchBoardWish> page, PlayerFace me) =>
        Image(Panels.Tile).Fill().OnClick(() => page.Wish(new MatchBoardWish.ChangeFace()))[
            Icon(Portraits.Avatar(me.Avatar), 82).At(At.Left, 12, 3),
            Faces.Name(me, TextStyles.Number, SideWidth - 118, TextAlign.Left).TopBar(30, (104, 22, 14, 0)),
            Row(6).Across(0.5f).At(At.TopLeft, 104, 58)[
                Icon("pencil", 22),
                Localized("match_change_face", TextStyles.Small with { Color = Palette.TextDim })
            ]
        ];

    /// <summary>
    /// Needs no page: the label is bound to the tickets' currency itself. The format puts a ×
    /// before the number and groups its digits.
    /// </summary>
    private static GameObject Tickets() =>
        Image(Panels.Well)
            .Fill()[
                Icon("ticket", 62).At(At.Left, 16).As(out var icon),
                Text("", TextStyles.Gold with { Size = 30 }, TextAlign.Left).Fill((96, 0, 12, 3))
            ]
            .With<CurrencyLabel>(label =>
                (label.CurrencyNode, label.OverrideFormat, label.IconObject) = (Currencies.Tickets, "×{0:N0}", icon)
            );

    private static GameObject Season(Page<MatchBoard, MatchBoardWish> page, SeasonStep season) =>
        Image(Panels.Tile).Fill().OnClick(() => page.Wish(new MatchBoardWish.OpenSeason()))[
            Icon("moon", 62).At(At.Left, 18, 3),
            Localized("pass", TextStyles.NumberSmall, TextAlign.Left).TopBar(28, (96, 15, 60, 0)),
            Text($"{season.Level}", TextStyles.Gold, TextAlign.Right).TopBar(28, (96, 14, 20, 0)),
            Bar(Palette.Experience, season.Share).BottomBar(20, (96, 0, 18, 21))
        ];

    /// <summary>
    /// A record would compare the two lists by reference, and Prizes() may give a new list each
    /// time. Comparing the prizes one by one keeps equal looks equal, so a rolling strip isn't
    /// started over.
    /// </summary>
    private sealed record PrizesLook(IReadOnlyList<Prize> Prizes)
    {
        public bool Equals(PrizesLook? other) => other is not null && Prizes.SequenceEqual(other.Prizes);

        /// <summary>
        /// Equal lists have equal counts, so this agrees with Equals. Lists of the same length
        /// share a hash, which is allowed.
        /// </summary>
        public override int GetHashCode() => Prizes.Count;
    }

    /// <summary>
    /// Leaves out FreeIn on purpose of the clock above: with it the button would count as changed
    /// whenever the time runs on.
    /// </summary>
    private sealed record EntryLook(Cost Price, bool IsFree);

    /// <param name="IsClosed">True if the player can't pay for any match.</param>
    private sealed record IdaLook(bool IsClosed);
}
