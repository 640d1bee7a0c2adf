/*
 * Builds a still picture of an equipment screen from literal names and numbers. Build lays the
 * detail pane on the left and the list on the right over the common sample ground. The list takes
 * its cards from Cards, which walks through Kinds and lets Card draw them. The two panes share no
 * state: the chosen card and the item shown in full agree in icon, look and level only because
 * both are written so.
 */
using static Kits.Ui;

namespace Torvik.Content;

/// <summary>Cards of all things owned, and one of them in full.</summary>
internal static class EquipmentSample
{
    /// <summary>
    /// Cards picks from this table by remainder, so its length may change, though not to zero,
    /// which would throw. The second row must stay the epic pickaxe, because the chosen card shows
    /// it and Detail repeats it by hand.
    /// </summary>
    private static readonly (string Icon, CardLook Look)[] Kinds =
    [
        ("helmet", CardLook.Mythic),
        ("pickaxe", CardLook.Epic),
        ("sword", CardLook.Legendary),
        ("armour", CardLook.Mythic),
        ("shovel", CardLook.Legendary),
        ("shield", CardLook.Rare),
        ("gloves", CardLook.Common),
        ("boots", CardLook.Rare),
        ("ring", CardLook.Epic),
        ("backpack", CardLook.Common),
    ];

    public static GameObject Build() =>
        Canvas("Equipment")[SampleParts.Backdrop, SampleParts.Header("EQUIPMENT"), List, Detail];

    /// <summary>
    /// The left inset of 490 is the detail pane's 22 + 448 and a gap of 20, so the two change
    /// together. The window begins at 48 while the tab strip is 52 high, which makes them overlap
    /// by 4. The gradient comes after the scroll so that it lies over the cards.
    /// </summary>
    private static GameObject List =>
        Box().Fill((490, 92, 22, 20))[
            Row(8).Across(1).TopBar(52, (26, 0, 0, 0))[
                Tab("All", isOpen: true),
                Tab("Tools", isOpen: false),
                Tab("Armour", isOpen: false),
                Tab("Trinkets", isOpen: false)
            ],
            Image(Panels.Window).Fill((0, 48, 0, 0))[
                Scroll(Grid(108, 130, 13, (12, 18, 12, 18))[Cards()]).Fill(10),
                Plain(Palette.WindowBelow.WithAlpha(0), Palette.WindowBelow).BottomBar(30, (9, 0, 9, 9))
            ]
        ];

    /// <summary>
    /// The parts stand at fixed offsets and do not push each other down. Four stat lines of 40 with
    /// three gaps of 6 make the column's 178, which ends at 442, ten above the paragraph at 452; a
    /// fifth line would need both numbers changed.
    /// </summary>
    private static GameObject Detail =>
        Image(Panels.Window).LeftBar(448, (22, 88, 0, 20))[
            Image(Panels.Header(CardLook.Epic.Frame)).TopBar(62, (7, 7, 7, 0))[
                Text("Stormbreaker", TextStyles.Heading).At(At.Left, 18),
                IconButton("close", Palette.Red, 44).At(At.Right, 9)
            ],
            Image(Panels.Card(CardLook.Epic)).Size(132, 140).At(At.TopLeft, 22, 84)[
                Light(Panels.Rays, 150, Color.White.WithAlpha(0.5f)).At(At.Center),
                Icon("pickaxe", 104).At(At.Center)
            ],
            Column(9).Across(0).Size(240, 140).At(At.TopLeft, 172, 86)[
                Badge("EPIC", CardLook.Epic.Frame).Size(96, 28),
                Text("Level 8  <color=#9FB0DE>/ 20</color>", TextStyles.Number),
                Bar(Palette.Green, 1, "10/10").Size(236, 26),
                Text("<sprite=card> Cards ready for level 9", TextStyles.Dim)
            ],
            Text("Compared with Iron Pickaxe", TextStyles.Dim).At(At.TopLeft, 24, 240),
            Column(6).Stretch().TopBar(178, (22, 264, 22, 0))[
                Stat("pickaxe", "Dig power", 184, 262),
                Stat("sword", "Damage", 96, 131),
                Stat("bolt", "Swing speed", 118, 104),
                Stat("star", "Luck", 12, 19)
            ],
            Paragraph(
                    "Every <color=#FFD95C>5th</color> hit calls <sprite=bolt> lightning and breaks ore within 3 m.",
                    TextStyles.Body,
                    396
                )
                .At(At.TopLeft, 24, 452),
            Button("EQUIP", Palette.Green).Size(196, 66).At(At.BottomLeft, 22, 20),
            Image(Panels.Button(Palette.Gold)).Size(196, 66).OnClick(null).At(At.BottomRight, 22, 20)[
                Text("UPGRADE", TextStyles.Small).At(At.Top, 0, 8),
                Text("<sprite=coin> 2,400", TextStyles.Number).At(At.Bottom, 0, 12)
            ]
        ];

    private static IEnumerable<GameObject> Cards()
    {
        for (var i = 0; i < 42; i++)
        {
            // The whole-number division adds one extra step after six cards: card 5 takes kind 5,
            // card 6 takes kind 7, and card 12 takes (12 + 2) % 10 = 4.
            var (icon, look) = Kinds[(i + i / 6) % Kinds.Length];
            // The remainder is taken before the sum, so levels alternate between 1 and 8, and the
            // counts run 3, 7, 11, 5, 9. Card 2 thus has enough cards to show the ready state.
            yield return Card(icon, look, 1 + i * 7 % 14, 3 + i * 4 % 10, isChosen: i == 1);
        }
    }

    private static GameObject Card(string icon, CardLook look, int level, int cards, bool isChosen)
    {
        const int Needed = 10;
        // Exactly ten is enough. With 11 the bar stops at full while its text still says 11/10.
        // The cast below keeps 7/10 from becoming 0.
        var isReady = cards >= Needed;
        return Image(Panels.Card(look)).OnClick(null)[
            Light(Panels.Glow, 104, look.Frame.WithAlpha(0.69f)).At(At.Center, 0, 10),
            Icon(icon, 70).At(At.Top, 0, 18),
            Text($"Lv.{level}", TextStyles.Small).At(At.TopLeft, 10, 7),
            Bar(
                    isReady ? Palette.Green : Palette.Blue,
                    Math.Min(1, cards / (float)Needed),
                    $"{cards}/{Needed}",
                    TextStyles.Tiny
                )
                .BottomBar(19, (11, 0, 11, 11)),
            isReady ? Icon("up", 30).At(At.BottomRight, -5, 18) : null,
            isChosen ? Icon(Panels.Selection, 0).Fill() : null
        ];
    }

    private static GameObject Tab(string text, bool isOpen) =>
        Image(Panels.Tab(isOpen ? Palette.TabOn : Palette.TabOff)).Size(138, isOpen ? 52 : 46).OnClick(null)[
            Text(text, isOpen ? TextStyles.ButtonSmall : TextStyles.TabOff).Fill((0, 0, 0, 4))
        ];

    private static GameObject Stat(string icon, string name, int now, int next)
    {
        // An equal value counts as better, and the format's first half also serves zero, so no
        // change reads +0 with an arrow up. 184 to 262 gives +78, 118 to 104 gives -14.
        var isBetter = next >= now;
        return Image(Panels.Well).Size(10, 40)[
            Icon(icon, 28).At(At.Left, 9),
            Text(name, TextStyles.Small).At(At.Left, 44),
            Text($"{now}", TextStyles.Dim).At(At.Right, 164),
            Icon("right", 16).At(At.Right, 136),
            Text($"{next}", TextStyles.Number).At(At.Right, 86),
            Icon(isBetter ? "up" : "down", 22).At(At.Right, 56),
            Text($"{next - now:+0;-0}", isBetter ? TextStyles.Better : TextStyles.Worse).At(At.Right, 10)
        ];
    }
}
