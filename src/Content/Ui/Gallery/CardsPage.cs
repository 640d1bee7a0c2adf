/*
 * Shows a sample collection of cards with made-up values, to judge the look of cards, bars and
 * figures without a player's data. Build sets the Detail tile at the left and a scrolling grid of
 * Cards at the right. Levels, amounts and kinds are reckoned from the card's index, so the page
 * looks the same each time.
 */
using static Kits.Ui;

namespace Torvik.Content;

/// <summary>Cards of all things owned, and one of them in full.</summary>
internal static class CardsPage
{
    /// <summary>
    /// The order matters: Cards picks by index, and the chosen card, number 1, has to stay the epic
    /// pickaxe that Detail shows.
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

    /// <summary>
    /// The grid starts at 440 and the tile is 424 wide, which leaves a gap of 16. Change both
    /// numbers together.
    /// </summary>
    public static GameObject Build() =>
        Box().Fill(10)[Detail, Scroll(Grid(108, 130, 13, (12, 18, 12, 18))[Cards()]).Fill((440, 0, 0, 0))];

    /// <summary>
    /// Every read builds a new tile, so read it once for each page.
    /// </summary>
    private static GameObject Detail =>
        Image(Panels.Tile).LeftBar(424)[
            Text("Stormbreaker", TextStyles.Heading).At(At.TopLeft, 20, 16),
            Image(Panels.Card(CardLook.Epic)).Size(132, 140).At(At.TopLeft, 20, 62)[
                Light(Panels.Rays, 150, Color.White.WithAlpha(0.5f)).At(At.Center),
                Icon("pickaxe", 104).At(At.Center)
            ],
            Column(9).Across(0).Size(240, 140).At(At.TopLeft, 168, 64)[
                Badge("EPIC", CardLook.Epic.Frame).Size(96, 28),
                Text("Level 8  <color=#9FB0DE>/ 20</color>", TextStyles.Number),
                Bar(Palette.Green, 1, "10/10").Size(228, 26),
                Text("<sprite=card> Cards ready for level 9", TextStyles.Dim)
            ],
            Column(6).Stretch().TopBar(178, (20, 222, 20, 0))[
                Stat("pickaxe", "Dig power", 184, 262),
                Stat("sword", "Damage", 96, 131),
                Stat("bolt", "Swing speed", 118, 104),
                Stat("star", "Luck", 12, 19)
            ],
            Button("EQUIP", Palette.Green).Size(184, 62).At(At.BottomLeft, 20, 20),
            Image(Panels.Button(Palette.Gold)).Size(184, 62).OnClick(null).At(At.BottomRight, 20, 20)[
                Text("UPGRADE", TextStyles.Small).At(At.Top, 0, 7),
                Text("<sprite=coin> 2,400", TextStyles.Number).At(At.Bottom, 0, 11)
            ]
        ];

    private static IEnumerable<GameObject> Cards()
    {
        for (var i = 0; i < 42; i++)
        {
            // The whole division moves the choice on by one after every six cards, so that
            // neighbouring runs do not repeat. Card 5 takes kind 5, but card 6 takes kind 7.
            var (icon, look) = Kinds[(i + i / 6) % Kinds.Length];
            // Products are taken before remainders. The level is therefore 1 or 8, and the number
            // of cards is 3, 7, 11, 5 or 9 in turn. Only 11 is enough for an upgrade, which
            // happens on every fifth card.
            yield return Card(icon, look, 1 + i * 7 % 14, 3 + i * 4 % 10, isChosen: i == 1);
        }
    }

    private static GameObject Card(string icon, CardLook look, int level, int cards, bool isChosen)
    {
        const int Needed = 10;
        // A ready card gets a green bar and an arrow. Its bar is held at full while the text tells
        // the true number, such as 11/10. The cast to float keeps the share from being cut down to
        // 0 for anything below 10.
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

    private static GameObject Stat(string icon, string name, int now, int next)
    {
        // An equal value counts as better and is written as +0. From 184 to 262 gives +78 with an
        // arrow up, and from 118 to 104 gives -14 with an arrow down.
        var isBetter = next >= now;
        return Image(Panels.Well).Size(10, 40)[
            Icon(icon, 28).At(At.Left, 9),
            Text(name, TextStyles.Small).At(At.Left, 44),
            Text($"{now}", TextStyles.Dim).At(At.Right, 164),
            Icon("right", 16).At(At.Right, 136).Tune<Image>(arrow => arrow.IsAlongText = true),
            Text($"{next}", TextStyles.Number).At(At.Right, 86),
            Icon(isBetter ? "up" : "down", 22).At(At.Right, 56),
            Text($"{next - now:+0;-0}", isBetter ? TextStyles.Better : TextStyles.Worse).At(At.Right, 10)
        ];
    }
}
