/*
 * Builds the screen on which players gather before a match, and keeps it up to date from the
 * lobby. Build makes one page that takes a MatchLobby and answers with a bool; title, seats, news
 * and the button to leave hang on that page and change as new lobbies are shown. Seats turns a
 * lobby into a row of plain records, and Draw makes a sign, a player or an open seat of one such
 * record. The players drawn so far are kept in a local of Build, so that just the newcomers pop
 * in.
 */
using Torvik.Multiplayer;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content.Matches;

/// <summary>The screen before a match: who is there, who is awaited, and how the search goes.</summary>
[Content]
public static class ConnectingScreen
{
    /// <summary>The size of a face when there are only two.</summary>
    private const float LargeFace = 196;
    /// <summary>
    /// Meant for seats of LargeFace; Draw shrinks it along with the seat. For a face of 122 the
    /// sign is 54 * 122 / 196, about 34.
    /// </summary>
    private const float SignSize = 54;
    /// <summary>
    /// Four seats just fit the row's 750 units: 4 * (122 + 16) for the seats, 3 * 33.6 for the
    /// signs and 6 * 14 for the gaps make about 737. Whoever raises this or a face size must widen
    /// the row too.
    /// </summary>
    private const float SeatGap = 14;
    /// <summary>
    /// Counts in the height of a seat as well as in the plate's. A seat is 60 higher than its face,
    /// so 10 units stay free between face and plate.
    /// </summary>
    private const float NameHeight = 50;

    /// <summary>
    /// Hands over the method, not a finished screen: nothing is built until Prefab is called.
    /// </summary>
    public static WindowConfig SearchWindow => Assets.Asset<WindowConfig>(static window => window.Prefab = Build);

    public static GameObject Build()
    {
        // The page's answer has one meaning here: true is the wish to leave.
        var page = new Page<MatchLobby, bool>();
        // Impatient players go on pressing the key that has led here, so the way out is not the first choice.
        var leave = LocalizedButton("cancel", Palette.Navy).Size(230, 64).At(At.Bottom, 0, 26).With<ChosenByHand>();
        leave.Need<Button>().Clicked.Add(() => page.Wish(true));
        page.Follow(lobby => leave.Active = lobby.CanLeave);
        // The drawing of seats captures this variable, not the empty list, and so reads whatever
        // it holds by then. It must be replaced after the list is drawn: if it already held the
        // new players, none of them would count as new and nobody would pop in.
        IReadOnlyList<PlayerFace> known = [];
        var screen = new GameObject("Connecting")[
            LoadingScreen.Night(),
            Light(Scenery.Vignette, 0, Color.White).Fill().Tune<Image>(static shade => shade.IsStretched = true),
            Box().With<SafeArea>()[
                page.Part(static lobby => new TitleLook(lobby.Match), static look => Title(look.Match)),
                Light(Panels.Rays, 1100, Palette.Sunbeam).At(At.Center, 0, -16).Turns(5),
                page.List(
                    Row(SeatGap, along: 0.5f).Across(0.5f).Size(750, 270).At(At.Center, 0, -16),
                    Seats,
                    seat => Draw(seat, known)
                ),
                News(page),
                leave
            ]
        ]
            .AsCurtain()
            .WithSounds()
            .With(page)
            .With(new ConnectingWindow { Page = page })
            .WithKeys(leave.Need<Button>());
        // The players are known once they are drawn.
        page.Follow(lobby => known = lobby.Players);
        return screen;
    }

    /// <summary>The title. While they wait, players read what the match will be about.</summary>
    private static GameObject Title(string match) =>
        Box()[
            Image(Panels.Ribbon(MatchLook.Of(match).Color)).Size(520, 82).At(At.Top, 0, 28)[
                Localized(match, TextStyles.Title with { Size = 38 }).Fill((58, 0, 58, 16))
            ],
            LocalizedParagraph(match + "_text", TextStyles.Body with { Size = 20 }).Size(620, 62).At(At.Top, 0, 116)
        ];

    /// <summary>One seat for each player who is there or awaited, with a sign between them.</summary>
    private static IReadOnlyList<SeatLook> Seats(MatchLobby lobby)
    {
        // Faces shrink as seats are added, so that the row keeps its width.
        var size = lobby.Seats switch
        {
            <= 2 => LargeFace,
            3 => 168,
            _ => 122,
        };
        // Even places are seats and odd ones are signs; half the place is the player's number.
        // Four seats give places 0 to 6: place 4 is player 2, and in a match of two sides place 3,
        // the middle, gets the bolt while 1 and 5 get a plus. A seat without a player yet has a
        // null Face, which Draw shows as awaited.
        return
        [
            .. Enumerable
                .Range(0, lobby.Seats * 2 - 1)
                .Select(place =>
                    place % 2 == 1
                        ? new SeatLook(place, size, Sign: lobby.IsAgainst && place == lobby.Seats - 1 ? "bolt" : "plus")
                        : new SeatLook(place, size, lobby.Players.ElementAtOrDefault(place / 2))
                ),
        ];
    }

    /// <param name="known">Players who were in the picture before stay there.</param>
    private static GameObject Draw(SeatLook seat, IReadOnlyList<PlayerFace> known)
    {
        // Signs come first, as their Face is null too and they would pass for open seats. The box
        // is as high as a seat, which keeps the sign level with the faces.
        if (seat.Sign is not null)
            return Box().Size(SignSize * seat.Size / LargeFace, seat.Size + NameHeight + 10)[
                Icon(seat.Sign, SignSize * seat.Size / LargeFace)
                    .At(At.Top, 0, seat.Size / 2 - SignSize / 2)
                    .Center()
                    .With<Floating>(static sign => (sign.Breath, sign.Period) = (0.08f, 1.4f))
            ];
        return Box().Size(seat.Size + 16, seat.Size + NameHeight + 10)[
            seat.Face is { } face ? Taken(face, seat.Size, isNew: !known.Contains(face)) : Awaited(seat)
        ];
    }

    private static GameObject Taken(PlayerFace face, float size, bool isNew)
    {
        // Without teams there are no sides to tell apart, so gold serves for all.
        var color = face.Team is null ? Palette.Gold : MatchLook.SideOf(face.Team);
        var picture = Box().Size(size).At(At.Top)[Faces.Picture(face, size).At(At.Center)];
        // Later children lie over earlier ones: glow, picture, badge, plate. The room for the name
        // follows from the plate: it is 16 wider than the face and loses 12 on either side, which
        // leaves size - 8.
        return Box()[
            Light(Panels.Glow, size * 1.9f, color.WithAlpha(0.95f)).At(At.Top, 0, size * -0.45f),
            isNew ? picture.Pops(0.05f, 0.2f).WithItsScreen() : picture,
            face.IsMe
                ? Image(Panels.Badge(Palette.Green)).Size(82, 32).At(At.TopRight, 0, 2).Turn(6)[
                    Localized("match_you", TextStyles.Small).Fill((8, 0, 8, 2))
                ]
                : null,
            Image(Panels.Plate).BottomBar(NameHeight)[
                Faces
                    .Name(face, size < LargeFace ? TextStyles.NumberSmall : TextStyles.Heading, size - 8)
                    .Fill((12, 0, 12, 2))
            ]
        ];
    }

    /// <summary>
    /// The dots swing one after another, with phases 1, 0.84 and 0.68. The holes are shifted as
    /// well: open seats have even places, so neighbours differ by 0.4.
    /// </summary>
    private static GameObject Awaited(SeatLook seat) =>
        Box()[
            Image(Panels.Hollow)
                .Size(seat.Size)
                .At(At.Top)
                .Center()
                .With<Floating>(hole => (hole.Breath, hole.Period, hole.Phase) = (0.03f, 2, seat.Place * 0.2f))[
                Row(10, along: 0.5f).Across(0.5f).Fill()[
                    Enumerable
                        .Range(0, 3)
                        .Select(static dot =>
                            Light(Panels.Disc, 20, Color.White.WithAlpha(0.8f))
                                .With<Floating>(one =>
                                    (one.Way, one.Period, one.Phase) = (new(0, 8), 1.1f, 1 - dot * 0.16f)
                                )
                        )
                ]
            ],
            Localized("match_seat_open", TextStyles.Number with { Color = Palette.TextDim }).BottomBar(NameHeight)
        ];

    /// <summary>The news of the search. Each second only the number changes: lamp and sign go on.</summary>
    private static GameObject News(Page<MatchLobby, bool> page)
    {
        // The number is a part of its own, so it pops anew each second while the green ground
        // stays.
        var clock = Image(Panels.Round(Palette.Green))
            .Size(76)
            .At(At.Right, -10)[
                page.Part(
                    static lobby => lobby.StartsIn is { } seconds ? $"{seconds}" : null,
                    static seconds => Text(seconds, TextStyles.Title).Fill((0, 0, 0, 4)).Pops(0, 0.4f).WithItsScreen()
                )
            ]
            .Pops(0, 0.4f)
            .WithItsScreen();
        // Without a start in sight the whole clock goes, not just its number.
        page.Follow(lobby => clock.Active = lobby.StartsIn is not null);
        return Image(Panels.Plate).Size(640, 62).At(At.Bottom, 0, 108)[
            Icon("lamp", 64).At(At.Left, 8, 6).With<Floating>(static lamp => lamp.Turn = 7),
            page.Part(
                static lobby => new NewsLook(lobby.News, lobby.StartsIn is not null),
                static look =>
                    Localized(look.News.Key(), TextStyles.Heading with { Size = 22 })
                        .Fill((78, 2, look.HasClock ? 78 : 24, 6))
            ),
            clock
        ];
    }

    private sealed record TitleLook(string Match);

    /// <summary>
    /// Holds whether there is a clock, not its seconds. With the seconds in it, the look would
    /// differ each second and the text would be drawn again. HasClock widens the right margin from
    /// 24 to 78 so that the text keeps clear of the clock.
    /// </summary>
    private sealed record NewsLook(MatchNews News, bool HasClock);

    /// <param name="Sign">The sign between two seats.</param>
    private sealed record SeatLook(int Place, float Size, PlayerFace? Face = null, string? Sign = null);
}
