/*
 * Builds the two side windows in which tokens are spent, one for temps and one for tools. Temps
 * hands an empty column and the method Temp to a MinionSpawnView, which makes the rows from them,
 * while Tools makes its cards at once and passes three of their buttons to a MatchToolsView.
 * HeightOf sizes both windows with the numbers that also lay out the columns. Prices and other
 * changing texts start empty and are left to the components that get their labels.
 */
using Oskel;
using Torvik.Content.Sounds;
using Torvik.Economy;
using Torvik.Multiplayer;
using Torvik.Shop;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content.Matches;

/// <summary>
/// The shops for tokens during a match. Both stand at the side and are small: nobody waits while the player reads.
/// </summary>
public static class MatchShopScreens
{
    /// <summary>The height of a row. Five of them leave room for the purse above.</summary>
    private const float RowHeight = 100;
    /// <summary>
    /// The columns and HeightOf both read it, so the rows and the window stay in step.
    /// </summary>
    private const float RowGap = 8;
    /// <summary>
    /// Kept free above the rows, as the top inset of the columns and as the first part of HeightOf.
    /// </summary>
    private const float Head = 68;

    /// <summary>Temps for one night, from the shop where the player stands.</summary>
    /// <param name="close">The button that leaves the shop.</param>
    public static GameObject Temps(MinionSpawnItemsCollection temps, GameObject close)
    {
        var rows = Column(RowGap).Stretch().Fill((14, Head, 14, 14));
        // The height comes from the number of items at this moment; an item added to the
        // collection later does not make the window higher.
        WindowFrames
            .SideWindow("temp_agency", HeightOf(temps.Items.Count), close, ScreenStates.Temps, out var canvas)[rows]
            .With(
                new MinionSpawnView
                {
                    ItemsCollection = temps,
                    ItemPrefab = Temp,
                    ItemsContainer = rows,
                }
            );
        return canvas;
    }

    /// <summary>Tools that are sharp until the morning.</summary>
    /// <param name="close">The button that leaves the shop.</param>
    /// <param name="shared">
    /// The upgrades that help everybody, each with the text key that says what its number means.
    /// </param>
    public static GameObject Tools(GameObject close, params IReadOnlyList<(UpgradeNode Upgrade, string Effect)> shared)
    {
        var chime = GameSounds.UpgradeBought.ToObject(out var sharpened);
        // One sound serves all the cards. The first three hand out their buttons for the view; the
        // view has no place for those of the shared upgrades, so they are dropped. The order here
        // is the order of the cards.
        GameObject[] tools =
        [
            Tool(MatchUpgrades.Pickaxe, "pickaxe_effect", sharpened, out var pickaxe),
            Tool(MatchUpgrades.Weapon, "weapon_effect", sharpened, out var weapon),
            Tool(MatchUpgrades.Backpack, "match_extra", sharpened, out var backpack),
            .. shared.Select(one => Tool(one.Upgrade, one.Effect, sharpened, out _)),
        ];
        WindowFrames
            .SideWindow("match_tools", HeightOf(tools.Length), close, ScreenStates.MatchTools, out var canvas)[
                Column(RowGap).Stretch().Fill((14, Head, 14, 14))[tools]
            ]
            .With(
                new MatchToolsView
                {
                    Pickaxe = pickaxe,
                    Weapon = weapon,
                    Backpack = backpack,
                }
            );
        // The cards hold just the source of the sound. Its object has to hang somewhere, and here
        // it comes and goes with the shop.
        canvas.Add(chime);
        return canvas;
    }

    /// <summary>
    /// There is one gap fewer than there are rows, so the last gap is taken off. Three rows give 68
    /// + 14 + 3 * 108 - 8 = 398, and five give 614. Without rows the result is 74.
    /// </summary>
    private static float HeightOf(int rows) => Head + 14 + rows * (RowHeight + RowGap) - RowGap;

    private static GameObject Temp(MinionSpawnItem temp)
    {
        var price = Text("", TextStyles.Number);
        // The width is 0 because the stretched column sets it. The texts start at 108, past the
        // well that ends at 96, and stop 152 from the right, clear of the button that reaches to
        // 142.
        return Image(Panels.Tile).Size(0, RowHeight)[
            Image(Panels.Well).Size(86, 86).At(At.Left, 10, 2)[
                Light(Panels.Glow, 110, Palette.Gold.WithAlpha(0.4f)).At(At.Center),
                Icon(temp.Icon, 68).At(At.Center)
            ],
            Localized(temp.Id, TextStyles.Number, TextAlign.Left).TopBar(28, (108, 14, 152, 0)),
            LocalizedParagraph(temp.Id + "_text", TextStyles.Body with { Size = 15 }, TextAlign.Left)
                .TopBar(52, (108, 44, 152, 0)),
            Image(Panels.Button(Palette.Gold))
                .OnClick(null)
                .Size(132, 68)
                .At(At.Right, 10, 2)[
                    Localized("hire", TextStyles.Small).TopBar(22, (10, 7, 10, 0)),
                    price.Fill((10, 26, 10, 11))
                ]
                .With(new MinionSpawnItemView { Item = temp, Label = price.Need<Label>() })
        ];
    }

    /// <summary>The card of a tool, as in the smithy, but with half of the room.</summary>
    private static GameObject Tool(
        UpgradeNode upgrade,
        string effect,
        OskelSoundSourceCompatibilityWrapper sharpened,
        out UpgradeButton button
    )
    {
        // The parts are made before the card, because the button needs their labels and images and
        // the tree below places the same objects.
        var icon = Icon(upgrade.Icon, 62);
        var name = Text("", TextStyles.Number, TextAlign.Left);
        var level = Text("", TextStyles.Tiny);
        var value = Text("", TextStyles.NumberSmall);
        var next = Text("", TextStyles.Better);
        var price = Text("", TextStyles.Number);
        var steps = Image(Panels.Bar(Palette.Experience)).Fill(2);
        var ground = Image(Panels.Button(Palette.Gold)).OnClick(null);
        button = new UpgradeButton
        {
            UpgradeNode = upgrade,
            PriceText = price.Need<Label>(),
            NameText = name.Need<Label>(),
            LevelText = level.Need<Label>(),
            ValueText = value.Need<Label>(),
            NextValueText = next.Need<Label>(),
            Icon = icon.Need<Image>(),
            Background = ground.Need<Image>(),
            EnabledBackground = Panels.Button(Palette.Gold),
            DisabledBackground = Panels.Button(Palette.Grey),
            AdBackground = Panels.Button(Palette.Purple),
        };
        // Runs when this upgrade is bought: the card's own icon shakes, while the sound is shared
        // with the other cards.
        button.Bought += () =>
        {
            icon.Transform.ShakeScale(.45f, strength: .5f);
            sharpened.PlaySound();
        };
        return Image(Panels.Tile).Size(0, RowHeight)[
            Image(Panels.Well).Size(86, 86).At(At.Left, 10, 2)[icon.At(At.Center, 0, 8)],
            Image(Panels.Badge(Palette.Blue)).Size(78, 22).At(At.BottomLeft, 14, 10)[level.Fill((4, 0, 4, 1))],
            name.TopBar(26, (108, 7, 152, 0)),
            Localized(effect, TextStyles.Body with { Size = 15 }, TextAlign.Left).TopBar(18, (108, 32, 152, 0)),
            Row(7).Across(0.5f).FitContent().At(At.TopLeft, 108, 50)[
                value,
                Icon("right", 14).Tune<Image>(static arrow => arrow.IsAlongText = true),
                next
            ],
            Image(Panels.Track).BottomBar(12, (108, 0, 156, 9))[steps],
            ground
                .Size(132, 68)
                .At(At.Right, 10, 2)[price.Fill((8, 0, 8, 8))]
                .With(button)
                .With(new UpgradeExpBar { Bar = steps.Need<Image>() })
        ];
    }
}
