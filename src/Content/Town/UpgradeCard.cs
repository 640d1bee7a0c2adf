using Torvik.Content.Economy;
using Torvik.Economy;
using Torvik.Shop;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content.Town;

/// <summary>
/// An upgrade as the town sells it: its effect now, its effect after the purchase, the price and the missing coins.
/// </summary>
public static class UpgradeCard
{
    public const float Height = 180;

    private const float MeaningSeconds = 5;

    /// <param name="effect">The key of the text that says what the number means.</param>
    /// <param name="own">The value that the player has without this upgrade.</param>
    public static GameObject Build(UpgradeNode upgrade, string effect, out UpgradeButton button, Func<int>? own = null)
    {
        var icon = Icon(upgrade.Icon, 78);
        var name = Text("", TextStyles.Heading, TextAlign.Left);
        var level = Text("", TextStyles.Small);
        var value = Text("", TextStyles.Number);
        // The text has the rest of the row, and is written smaller where that is too little.
        var next = Text("", TextStyles.Better with { Size = 25 }, TextAlign.Left).Grow();
        var price = Text("", TextStyles.Button);
        var ground = Image(Panels.Button(Palette.Gold)).OnClick(null);
        var glow = Light(Panels.Glow, 0, Palette.Gold.WithAlpha(.45f)).Fill(-22).With(new Pulsing());
        var savings = SavingsBar(out var bar, out var amount);

        var action = Text("", TextStyles.ButtonSmall);
        action.Add(new VideoIconTest { Variant1 = Icons.Set, Variant2 = new ReelIcons() });
        ground.Add(action.At(At.Left, 20, 3));
        ground.Add(price.At(At.Right, 20, 3));
        ground.Add(
            button = new UpgradeButton
            {
                UpgradeNode = upgrade,
                PriceText = price.Need<Label>(),
                NameText = name.Need<Label>(),
                LevelText = level.Need<Label>(),
                ActionText = action.Need<Label>(),
                ValueText = value.Need<Label>(),
                NextValueText = next.Need<Label>(),
                OwnValue = own,
                Icon = icon.Need<Image>(),
                Background = ground.Need<Image>(),
                EnabledBackground = Panels.Button(Palette.Green),
                EnabledGoldenBackground = Panels.Button(Palette.Gold),
                UpgradeGoldenVersion = new("upgrade_golden_button", true),
                DisabledBackground = Panels.Button(Palette.Grey),
                AdBackground = Panels.Button(Palette.Purple),
                Highlight = glow,
                Savings = savings,
                SavingsBar = bar,
                SavingsText = amount,
            }
        );
        button.Bought += () => icon.Transform.ShakeScale(.45f, strength: .5f);
        return Image(Panels.Tile).Size(0, Height)[
            Image(Panels.Well).Size(98, 100).At(At.TopLeft, 10, 10)[icon.At(At.Center, 0, 10)],
            Image(Panels.Badge(Palette.Blue)).Size(88, 26).At(At.TopLeft, 15, 80)[level.Fill()],
            name.At(At.TopLeft, 122, 12),
            Row(10).TopBar(30, (122, 50, 10, 0))[
                Localized(effect, TextStyles.Body with { Size = 16 }),
                value,
                Icon("right", 18).Tune<Image>(arrow => arrow.IsAlongText = true),
                next
            ],
            savings.TopBar(18, (122, 88, 14, 0)),
            glow.BottomBar(72, (-6, 0, -6, -4)),
            ground.BottomBar(54, (10, 0, 10, 12))
        ];
    }

    /// <summary>Shows how many purchases are left until the upgrade brings experience.</summary>
    public static GameObject WithExperience(this GameObject card, UpgradeButton button)
    {
        var fill = Image(Panels.Bar(LevelNodes.Violet)).Fill(2).Tune<Image>(image => image.Fill = Fill.FromLeft);
        var count = Text("", TextStyles.Tiny);
        button.GameObject.Add(new UpgradeExpBar { Bar = fill.Need<Image>(), Text = count.Need<Label>() });
        return card[Steps("star", fill, count, "milestone_tool")];
    }

    /// <summary>Shows how many purchases are left until the upgrade brings something more.</summary>
    /// <param name="icon">The icon of the thing that it brings.</param>
    public static GameObject WithMilestones(this GameObject card, UpgradeButton button, string icon)
    {
        var fill = Image(Panels.Bar(Palette.Green)).Fill(2).Tune<Image>(image => image.Fill = Fill.FromLeft);
        var count = Text("", TextStyles.Tiny);
        button.GameObject.Add(new UpgradeMilestoneBar { Bar = fill.Need<Image>(), Text = count.Need<Label>() });
        return card[Steps(icon, fill, count, $"milestone_{icon}")];
    }

    /// <summary>A row of steps. When the player presses it, it says what it is about.</summary>
    private static GameObject Steps(string icon, GameObject fill, GameObject count, string meaning) =>
        Box()
            .Size(116, 40)
            .At(At.TopRight, 8, 6)
            .OnClick(() => InfoMessage.Show(meaning, MeaningSeconds))
            .With<ChosenByHand>()[
            Image(Panels.Track).Size(86, 18).At(At.Right, 8)[fill, count.Fill((12, 0, 0, 0))],
            Icon(icon, 28).At(At.Left, 8)
        ];

    private static GameObject SavingsBar(out Image bar, out Label amount)
    {
        var whole = Bar(Palette.Gold, 0, "0", TextStyles.Tiny);
        bar = whole.Find("Amount")!.Need<Image>();
        amount = whole.GetInChildren<Label>()!;
        return whole;
    }

    /// <summary>A film looks like a reel instead of a screen.</summary>
    private sealed class ReelIcons : IIconSet
    {
        public Sprite? Find(string nameOrNumber) => Icons.Find(nameOrNumber == "video" ? "film_reel" : nameOrNumber);
    }
}
