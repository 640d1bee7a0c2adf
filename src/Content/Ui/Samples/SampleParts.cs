using static Kits.Ui;

namespace Torvik.Content;

/// <summary>What the sample screens have in common.</summary>
internal static class SampleParts
{
    public static GameObject Backdrop =>
        Plain(Palette.BackdropAbove, Palette.BackdropBelow).Fill()[
            Light(Panels.Rays, 1500, Palette.Sunbeam).At(At.Center, -300, -40)
        ];

    /// <summary>
    /// The number's right inset of 36 clears the plus button, which takes 32 + 3 = 35 units.
    /// </summary>
    public static GameObject Currency(string icon, string amount, float width) =>
        Image(Panels.Plate).Size(width, 40)[
            Icon(icon, 44).At(At.Left, -12),
            Text(amount, TextStyles.Number).Fill((30, 0, 36, 0)),
            IconButton("plus", Palette.Green, 32).At(At.Right, 3)
        ];

    public static GameObject Header(string title) =>
        Plain(Palette.BarVeil).TopBar(72)[
            IconButton("left", Palette.Blue, 56).At(At.Left, 18),
            Text(title, TextStyles.Title).At(At.Left, 92),
            Row(26).FitContent().At(At.Right, 22)[
                Currency("coin", "12,450", 158),
                Currency("gem", "320", 126),
                Currency("dust", "1,830", 146)
            ]
        ];
}
