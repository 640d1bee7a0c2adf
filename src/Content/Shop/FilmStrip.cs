/*
 * Draws prizes as frames on a strip of film, and lets one number, opened, decide how each frame
 * looks. Build paints the celluloid and sets a Frame on it for each prize, in the order of the
 * list. Frame compares the prize's index with opened and returns early for the boxes before and
 * after the next one. Nothing is kept between calls, so a new count shows only after a new Build.
 */
using Torvik.Items;
using Torvik.Localization;
using static Kits.Ui;
using static Torvik.Content.PagePieces;

namespace Torvik.Content.Shop;

/// <summary>The boxes as pictures of one film, from left to right.</summary>
internal static class FilmStrip
{
    private const float Width = 640;
    private const float Height = 300;
    private const float FrameWidth = 98;

    private static Sprite Celluloid { get; } =
        new()
        {
            Name = "celluloid",
            Size = new Vector2(Width, Height),
            Bleed = 4,
            Paint = static canvas =>
            {
                var pen = new Pen(canvas);
                pen.Solid(Shapes.Box(0, 0, Width, Height, 12), 0x2A2440);
                // Holes stand at x = 23, 55 and so on up to 599, nineteen in each row. The last
                // ends at 599 + 17 = 616, so the margins are 23 and 24; another Width needs this
                // sum done again.
                for (var x = 23; x < Width - 23; x += 32)
                {
                    pen.Solid(Shapes.Box(x, 9, 17, 12, 4), 0x8FA6E6);
                    pen.Solid(Shapes.Box(x, Height - 21, 17, 12, 4), 0x8FA6E6);
                }
                pen.Finish();
            },
        };

    public static GameObject Build(IReadOnlyList<Prize> boxes, int opened, bool isFree, Action watch) =>
        Image(Celluloid).Size(Width, Height).At(At.Center, 0, 8)[
            Row(6, along: 0.5f).Stretch().Fill((0, 32, 0, 32))[
                boxes.Select((prize, number) => Frame(prize, number, opened, isFree, watch).Size(FrameWidth, 0))
            ]
        ];

    private static GameObject Frame(Prize prize, int number, int opened, bool isFree, Action watch)
    {
        // With opened = 2, frames 0 and 1 are ticked, frame 2 can be watched and the rest are
        // locked. Once opened reaches the number of boxes, no frame is next and none takes a
        // click.
        var isNext = number == opened;
        var frame = Image(Panels.Card(isNext ? CardLook.Legendary : CardLook.Stock))[
            Text($"{number + 1}", TextStyles.NumberSmall).TopBar(24, (6, 8, 6, 0)),
            Icon(prize.Icon, 74).At(At.Top, 0, 40),
            number >= opened && prize.Amount > 0
                ? Text($"×{prize.Amount.Written()}", TextStyles.Gold).TopBar(32, (4, 120, 4, 0))
                : null
        ];
        if (number < opened)
            return frame[Plain(Palette.Veil.WithAlpha(0.5f)).Fill(6), Icon("check", 54).At(At.Bottom, 0, 44)];
        // Opened boxes have returned by now, so they bear no chances mark.
        frame = frame[ChancesMark(prize)?.At(At.TopLeft, -6, -6)];
        if (!isNext)
            return frame[Icon("lock", 36).At(At.Bottom, 0, 18)];
        return frame[
            Image(Panels.Button(isFree ? Palette.Green : Palette.Purple)).BottomBar(56, (7, 0, 7, 10))[
                Column(0, along: 0.5f).Across(0.5f).Fill((4, 2, 4, 8))[
                    isFree ? null : Icon("video", 24),
                    Text(Say("film_opens"), TextStyles.Tiny)
                ]
            ]
        ]
            .OnClick(watch);
    }
}
