/*
 * Draws the overlay of the play screen with fixed values; nothing here reads the state of a game.
 * Build hangs the parts on one canvas, anchored to its corners, its lower edge or its centre. No
 * common layout keeps them apart, so their offsets are reckoned against their neighbours, and
 * moving one can mean moving the next. A bar's fill and its text are given separately and must be
 * changed together, such as 0.7 and 7/10.
 */
using static Kits.Ui;

namespace Torvik.Content;

/// <summary>What lies over the world while the digger is at work.</summary>
internal static class HudSample
{
    public static GameObject Build() =>
        Canvas("Hud")[Hero, Quest, Currencies, IconButton("pause", Palette.Navy, 56).At(At.TopRight, 18, 14), Map][
            Joystick,
            Backpack,
            Actions,
            Potion,
            Victims
        ];

    /// <summary>
    /// The round button comes after the bars and so covers their first units: it is 92 wide, while
    /// they begin at 78 and 82. The level badge reaches 10 below the box, to 118 on the canvas,
    /// which still clears the quest at 134.
    /// </summary>
    private static GameObject Hero =>
        Box().Size(360, 92).At(At.TopLeft, 18, 16)[
            Bar(Palette.Health, 0.74f, "1,240/1,680", TextStyles.Number).Size(250, 32).At(At.TopLeft, 78, 10),
            Bar(Palette.Experience, 0.46f).Size(176, 14).At(At.TopLeft, 82, 50),
            Text("XP 46%", TextStyles.Tiny).At(At.TopLeft, 266, 47),
            RoundButton("helmet", Palette.Blue, 92).At(At.TopLeft),
            Badge("12", Palette.Gold, TextStyles.NumberSmall).Size(44, 30).At(At.TopLeft, 24, 72)
        ];

    private static GameObject Quest =>
        Image(Panels.Plate).Size(236, 66).At(At.TopLeft, 18, 134)[
            Icon("crystal", 46).At(At.Left, 10),
            Text("Mine 10 sky crystals", TextStyles.Small).At(At.TopLeft, 64, 9),
            Bar(Palette.Gold, 0.7f, "7/10", TextStyles.Tiny).Size(154, 18).At(At.TopLeft, 66, 34)
        ];

    /// <summary>
    /// The 92 from the right is the pause button's inset of 18, its width of 56 and a gap of 18.
    /// </summary>
    private static GameObject Currencies =>
        Row(26).FitContent().At(At.TopRight, 92, 20)[
            SampleParts.Currency("coin", "12,450", 158),
            SampleParts.Currency("gem", "320", 126),
            SampleParts.Currency("key", "3", 100)
        ];

    private static GameObject Map =>
        Image(Panels.MapDisc).Size(124).At(At.TopRight, 18, 88)[
            Icon("map", 40).At(At.BottomRight, -4, -6),
            Badge("-124 m", Palette.Navy).Size(78, 24).At(At.Top, 0, -8)
        ];

    private static GameObject Joystick =>
        Image(Panels.StickGround).Size(188).At(At.BottomLeft, 44, 36)[Icon(Panels.Knob, 84).At(At.Center, 26, 20)];

    /// <summary>
    /// The icon is larger than the plate and sticks out on the left, so it ends at 56; the bar
    /// begins at 222 - 14 - 146 = 62.
    /// </summary>
    private static GameObject Backpack =>
        Image(Panels.Plate).Size(222, 54).At(At.Bottom, -160, 26)[
            Bar(Palette.Gold, 0.68f, "34/50", TextStyles.Number).Size(146, 28).At(At.Right, 14),
            Icon("backpack", 70).At(At.Left, -14)
        ];

    /// <summary>
    /// The large button ends 24 + 144 = 168 from the right, and the row of skills begins at 182.
    /// </summary>
    private static GameObject Actions =>
        Box().Size(560, 170).At(At.BottomRight)[
            RoundButton("pickaxe", Palette.Gold, 144).At(At.BottomRight, 24, 22),
            Row(12).FitContent().At(At.BottomRight, 182, 26)[
                Skill("fire", Palette.Crimson, "5"),
                Skill("whirl", Palette.Blue, "4"),
                Skill("dynamite", Palette.Purple, "3", coolDown: 0.62f, seconds: "5"),
                Skill("frost", Palette.Teal, "2")
            ]
        ];

    /// <summary>
    /// Stands centred above the pickaxe button, as 50 + 46 and 24 + 72 both give 96. The shade
    /// comes before the number and the badge, which therefore stay bright.
    /// </summary>
    private static GameObject Potion =>
        RoundButton("potion", Palette.Green, 92).At(At.BottomRight, 50, 182)[
            CoolDown(85, 0.38f).At(At.Center, 0, 2),
            Text("4", TextStyles.Heading).Fill(),
            Badge("x3", Palette.Red).Size(36, 28).At(At.TopRight, -4, -2)
        ];

    private static GameObject Victims =>
        Box()[
            Victim("Gold vein", 0.62f, Palette.Gold).At(At.Center, 164, 124),
            Victim("Lv.11 Moss Gnasher", 0.35f, Palette.Danger).At(At.Center, -240, 130),
            Text("248", TextStyles.Critical).At(At.Center, -344, 76).Turn(7),
            Text("96", TextStyles.Damage).At(At.Center, 250, 92),
            Text("<sprite=ore> +3", TextStyles.Gold).At(At.Center, 10, 142)
        ];

    /// <summary>
    /// The shade and the seconds depend on separate arguments, so a skill that is cooling down must
    /// pass both, as the dynamite does. Without them their places hold null.
    /// </summary>
    private static GameObject Skill(
        string icon,
        Color color,
        string level,
        float coolDown = 0,
        string? seconds = null
    ) =>
        RoundButton(icon, color, 86)[
            coolDown <= 0 ? null : CoolDown(80, coolDown).At(At.Center, 0, 2),
            seconds == null ? null : Text(seconds, TextStyles.Heading).Fill(),
            Badge(level, Palette.Blue).Size(34, 24).At(At.Bottom, 0, -6)
        ];

    private static GameObject Victim(string name, float health, Color color) =>
        Column(2).FitContent()[Text(name, TextStyles.Small), Bar(color, health).Size(104, 13)];
}
