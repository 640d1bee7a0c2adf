/*
 * Builds the full screen of the wheel: the wheel with lever and lamps on one side, the receipt of
 * chances and the buttons on the other. Stand puts the wheel together once from the list of
 * prizes, while the receipt and the buttons are drawn from the WheelPage that the page shows.
 * Lever and buttons decide nothing themselves: they send a WheelWish to the page. The caller gets
 * page and wheel as out values, to answer wishes and to spin.
 */
using Torvik.Content.Items;
using Torvik.Luck;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.PagePieces;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content.Luck;

/// <summary>
/// The Refund Wheel in the Vault: the Office gives something back, and prints a receipt of what it might be.
/// </summary>
public static class WheelScreen
{
    private const float Size = 560;
    /// <summary>
    /// The middles of the prizes lie 560 × 0.265 = 148.4 from the hub, well inside the lamps at 560
    /// × 0.455 = 254.8.
    /// </summary>
    private const float PrizeRadius = Size * 0.265f;
    private const int LampCount = 24;

    /// <param name="prizes">The prizes stay the same for a visit.</param>
    /// <param name="page">Tell it what to show, and listen to what the player wishes.</param>
    /// <param name="wheel">The wheel, which spins to the prize that was drawn.</param>
    public static GameObject Build(
        IReadOnlyList<WheelPrize> prizes,
        out Page<WheelPage, WheelWish> page,
        out SpinningWheel wheel
    )
    {
        // Lambdas cannot capture an out parameter, so the handlers below use this local, which
        // holds the same page.
        var shown = page = new Page<WheelPage, WheelWish>();
        var stand = Stand(prizes, out wheel);
        var lever = new WheelLever();
        // The next turn costs a film, which only the button says. So the lever only works for free turns.
        lever.Pulled.Add(() =>
        {
            // While nothing is shown yet, the left side is null, the comparison is false and the
            // pull has no effect.
            if (shown.Shown?.Turn == WheelTurn.Free)
                shown.Wish(new WheelWish.Pull());
        });
        // Stand has to run before this, as it makes the object that the lever's behaviour is put
        // on.
        wheel.Lever.Add(lever);
        return WindowFrames
            .FullScreen(
                "refund_wheel",
                ScreenStates.Wheel,
                Panes(
                        Box().Size(600, 600).Grow()[stand],
                        Box().Size(430, 600)[
                            Image(Stationery.Note).Fill((0, 6, 0, 92))[
                                Localized("refund_receipt", TextStyles.Written with { Size = 24 })
                                    .TopBar(40, (16, 14, 16, 0)),
                                Plain(Palette.Writing.WithAlpha(0.5f)).TopBar(2, (24, 56, 24, 0)),
                                shown.List(Column(1).Stretch().Fill((22, 62, 22, 16)), Lines, Print)
                            ],
                            shown.Part(static all => new TurnLook(all.Turn, all.IsFilmFree), look => Keys(shown, look))
                        ]
                    )
                    .Fill()
            )
            .With(shown);
    }

    private static GameObject Stand(IReadOnlyList<WheelPrize> prizes, out SpinningWheel wheel)
    {
        // Eight prizes get 45 degrees each, so prize 2 sits at 90. The division is in floats: an
        // empty list does not throw here.
        var angle = 360f / prizes.Count;
        // The wedges are children of the face and so turn along with it. Rim, hub, lamps and
        // pointer are its siblings and stay where they are.
        var face = Icon(WheelArt.Face([.. prizes.Select(Look)]), 0).Size(Size * 0.85f).At(At.Center)[
            prizes.Select((prize, i) => Wedge(prize, i * angle))
        ];
        var pointer = Icon(WheelArt.Pointer, 0).Size(66, 80).At(At.Top, 0, -12);
        pointer.Rect.Pivot = new Vector2(0.5f, 0.7f);
        pointer.Rect.Position = new Vector2(0, -12);
        var lever = Image(WheelArt.Lever).Size(74, 200).At(At.Right, -62, 0);
        // The pivot is close to the lower end, so that the lever swings from its foot and not
        // about its middle. The position is set after it, since it is measured to the pivot.
        lever.Rect.Pivot = new Vector2(0.5f, 0.06f);
        lever.Rect.Position = new Vector2(24, -24);
        // Kept as an array because it is used twice, for the wheel's images and as children below.
        // A lazy query would build a second set of lamps, and the wheel would hold images that are
        // not on the screen.
        GameObject[] lamps = [.. Enumerable.Range(0, LampCount).Select(Lamp)];
        wheel = new SpinningWheel
        {
            Wheel = face,
            Pointer = pointer,
            Lever = lever,
            Lamps = [.. lamps.Select(lamp => lamp.Need<Image>())],
            Count = prizes.Count,
        };
        // Later children are drawn over earlier ones: the rim hides the lower part of the lever,
        // the hub covers the middle of the face, and lamps and pointer come last, on top.
        return Box()
            .Size(Size)
            .At(At.Center)
            .KeepSides()[
                Light(Panels.Rays, Size * 1.7f, Palette.Chosen.WithAlpha(0.4f)).At(At.Center).Turns(5),
                Icon(WheelArt.LeverFoot, 104).At(At.Right, -76, -24),
                lever,
                Icon(WheelArt.Rim, Size).At(At.Center),
                face,
                Icon(WheelArt.Hub, 108).At(At.Center)[Icon("cash_register", 66).At(At.Center, 0, 1)]
            ][lamps][pointer]
            .With(wheel);
    }

    /// <summary>Prizes that are only counted have two colours in turn, so that neighbours differ.</summary>
    private static CardLook Look(WheelPrize prize, int number) =>
        prize.Prize.Rarity?.Look() ?? (number % 4 == 0 ? CardLook.Stock : CardLook.Mythic);

    /// <summary>One wedge. Its picture stands upright when it comes to the top.</summary>
    private static GameObject Wedge(WheelPrize prize, float angle)
    {
        // Sine goes to x and cosine to y, so angle 0 is at the top and angles grow clockwise. At
        // 90 degrees the wedge lies at (148.4, 0), on the right, and the turn by -90 points its
        // top outwards.
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        // An amount of 0 means a prize without a count: its picture grows from 70 to 84 and the
        // number is left out.
        var amount = prize.Prize.Amount;
        return Box().Size(96, 110).At(At.Center, sin * PrizeRadius, cos * PrizeRadius).Turn(-angle)[
            Icon(prize.Prize.Icon, amount > 0 ? 70 : 84).At(At.Top),
            amount > 0 ? Text($"×{amount}", TextStyles.Number).BottomBar(30) : null
        ];
    }

    private static GameObject Lamp(int number)
    {
        // The same clockwise layout in radians: 24 lamps stand 15 degrees apart, with lamp 0 at
        // the top and lamp 6 on the right.
        var (sin, cos) = MathF.SinCos(number * MathF.Tau / LampCount);
        return Icon(WheelArt.Lamp, 22).At(At.Center, sin * Size * 0.455f, cos * Size * 0.455f);
    }

    /// <summary>
    /// Won is compared with the place in page.Prizes, so it has to count from 0 in that same order.
    /// If it matches no place, no line is stamped.
    /// </summary>
    private static IReadOnlyList<Line> Lines(WheelPage page) =>
        [.. page.Prizes.Select((prize, i) => new Line(prize, page.Won == i))];

    private static GameObject Print(Line line)
    {
        // Counted prizes are named by the text "prize_" plus their icon, followed by the amount;
        // the others use the icon's name itself as the key. A new prize needs the text that fits
        // its kind.
        var prize = line.Prize.Prize;
        return Box().Size(0, 50)[
            line.IsWon ? Image(Stationery.Stamp).Fill((-8, 0, -8, 0)) : null,
            Icon(prize.Icon, 36).At(At.Left, 4),
            Text(
                    prize.Amount > 0 ? $"{Say("prize_" + prize.Icon)}  ×{prize.Amount}" : Say(prize.Icon),
                    TextStyles.Written,
                    TextAlign.Left
                )
                .Fill((52, 0, 96, 0)),
            Text($"{line.Prize.Chance}%", TextStyles.Written, TextAlign.Right).RightBar(80, (0, 0, 6, 0))
        ];
    }

    private static GameObject Keys(Page<WheelPage, WheelWish> page, TurnLook look)
    {
        // The row is shared by all cases, but just one of them fills it. Leaving is offered beside
        // the film and in the last case, not during a free turn or while the wheel turns.
        var keys = Row(10).Stretch().BottomBar(74);
        var leave = ActionButton("no_thanks", Palette.Navy, () => page.Wish(new WheelWish.Leave()));
        return look.Turn switch
        {
            WheelTurn.Free => keys[
                ActionButton("pull_lever", Palette.Green, () => page.Wish(new WheelWish.Pull())).Grow()
            ],
            WheelTurn.Video => keys[
                FilmButton("pull_again", look.IsFilmFree, () => page.Wish(new WheelWish.Pull()))
                    .Grow()
                    .With(new ChosenByHand()),
                leave.Size(160, 0)
            ],
            WheelTurn.Turning => keys[
                // Catches the keys of impatient players, who would otherwise leave the prize behind.
                Image(Panels.Button(Palette.Grey)).Grow().With(new Button())[
                    Localized("wheel_turns", TextStyles.Small).Fill((12, 2, 12, 8))
                ]
            ],
            _ => keys[leave.Grow()],
        };
    }

    private sealed record Line(WheelPrize Prize, bool IsWon);

    /// <summary>
    /// Holds just what the buttons depend on. Records compare by value, so two pages that differ
    /// only in prizes or in Won give equal looks.
    /// </summary>
    private sealed record TurnLook(WheelTurn Turn, bool IsFilmFree);
}
