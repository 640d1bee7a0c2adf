/*
 * Builds two side windows, one to sell ore and enlarge the backpack, one to improve pickaxe and
 * weapon, and returns the canvas of each. They are tied to ScreenStates.Shop and
 * ScreenStates.Blacksmith, the states that the standing places in TownTrade name. The methods lay
 * out the widgets first and then hand their components to ShopView or BlacksmithUI, which receive
 * the buttons. Upgrade cards are given functions for strength, room and waiting instead of fixed
 * values, so the answer fits the moment when it is asked for.
 */
using Oskel;
using Torvik.Content.Economy;
using Torvik.Content.Sounds;
using Torvik.Guidance;
using Torvik.Hero;
using Torvik.Items;
using Torvik.StandingStill;
using Torvik.States;
using Torvik.Town;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content.Town;

/// <summary>
/// The screens of stall and smithy. They stand on the right, so that the player sees what happens at the counter.
/// </summary>
[Content]
public static class TradeScreens
{
    /// <summary>
    /// In two columns these make four lines of 50, which is 200 of the well's height of 236 before
    /// the gaps. More rows would need a higher well.
    /// </summary>
    private const int RowsOfOre = 8;

    /// <summary>The part of the button's width that its word may take.</summary>
    private const float SellCaption = .56f;

    public static GameObject Shop()
    {
        // The array matters: the rows are used twice, as children of the grid and as the displays
        // of ShopView. A lazy sequence would build a second set that is never shown.
        var rows = Enumerable.Range(0, RowsOfOre).Select(OreRow).ToArray();
        var ores = Grid(188, 50, 8, 8, columns: 2).Fill();
        var money = Text("", TextStyles.Title, TextAlign.Right).Fill((0, 0, 24, 8));
        var caption = Localized("sell", TextStyles.Title with { ColorBelow = null }, TextAlign.Left)
            .Fill((26, 0, 8, 8));
        // Long words and large sums shrink instead of meeting.
        caption.Rect.AnchorMax = new(SellCaption, 1);
        // The sum begins at the same fraction where the caption ends. On a button 300 wide the
        // word gets 168 and the sum 132, before margins.
        money.Rect.AnchorMin = new(SellCaption, 0);
        // No action is attached here. ShopView gets this button and the advertisement's button
        // below.
        var sell = Image(Panels.Button(Palette.Green)).OnClick(null)[caption, money].With<UIButton>();
        var adMoney = Text("", TextStyles.Number);
        var adText = Text("", TextStyles.ButtonSmall);
        var adSell = Image(Panels.Button(Palette.Purple))
            .OnClick(null)[adText.TopBar(34, (8, 8, 8, 0)), adMoney.BottomBar(34, (8, 0, 8, 12))]
            .With<UIButton>();
        // Beside the other button it is a tab; alone it takes all the room.
        sell.Grow(100).AtLeast(240);
        adSell.Grow().AtLeast(134);
        var empty = Box()[
            Icon("backpack", 92).At(At.Center, 0, 34),
            Paragraph("", TextStyles.Body, 330, TextAlign.Center)
                .At(At.Center, 0, -44)
                .With<Localization.LocalizationRichTextLabel>(label => label.LocalizationKey = "stall_empty")
        ];
        var exit = CloseButton();
        var hand = Icon("finger", 92)
            .At(At.TopLeft, 120, 44)
            .With<Floating>(static floating => (floating.Way, floating.Period) = (new(0, 12), .8f));
        // Has the same bar as the row of sell buttons, 78 high at 310, so that the finger points
        // at them. Both must move together. The group lets presses through, or the hint would
        // block the button that it shows.
        var hint = Box()
            .TopBar(78, (14, 310, 14, 0))
            .With(new HandTutorialHint { Hint = hand })
            .With(new CanvasGroup { TakesPointer = false })[hand];
        // The bars are placed by hand from the top: the well covers 66 to 302, the buttons 310 to
        // 388, and the card starts at 404. Whoever changes one height has to shift what follows.
        var window = WindowFrames.SideWindow("stall", 592, exit, ScreenStates.Shop, out var canvas)[
            Image(Panels.Well).TopBar(236, (14, 66, 14, 0))[ores[rows], empty.Fill()],
            Row(8).Stretch().TopBar(78, (14, 310, 14, 0))[sell, adSell],
            UpgradeCard
                .Build(Upgrades.Backpack, "backpack_effect", out var more, RoomOfBackpack)
                .WithMilestones(more, "tea")
                .TopBar(UpgradeCard.Height, (14, 404, 14, 0)),
            hint
        ];
        window.Add(
            new ShopView
            {
                SellButton = sell.Need<UIButton>(),
                MoneyText = money.Need<Label>(),
                SellGround = sell.Need<Image>(),
                EnabledGround = Panels.Button(Palette.Green),
                DisabledGround = Panels.Button(Palette.Grey),
                AdGround = Panels.Button(Palette.Purple),
                AdSellButton = adSell.Need<UIButton>(),
                AdMoneyText = adMoney.Need<Label>(),
                AdSellText = adText.Need<Label>(),
                OreDisplays = [.. rows.Select(row => row.Need<ShopOreDisplay>())],
                OreGrid = ores.Need<Group>(),
                EmptyHint = empty,
                ExitButton = exit,
                SellHint = hint,
            }
        );
        // The first money is for the tools.
        more.Waits = static () => !Beginning.IsOver;
        window.Add(GameSounds.UpgradeBought.ToObject(out var enlarged));
        more.Bought += () => enlarged.PlaySound();
        // The focus starts on the sell button, the usual reason for a visit, and not on the
        // upgrade.
        window.Need<ButtonFocus>().FirstButton = sell.Need<Button>();
        window.Add(GameSounds.CoinsPour.ToObject(out var coins));
        window.Need<ShopView>().SellSoundCoins = coins;
        return canvas;
    }

    public static GameObject Smithy()
    {
        var exit = CloseButton();
        GameObject[] cards =
        [
            UpgradeCard
                .Build(Upgrades.Pickaxe, "pickaxe_effect", out var mine, static () => PowerOf(Worn?.PickaxeSlot))
                .WithExperience(mine),
            UpgradeCard
                .Build(Upgrades.Weapon, "weapon_effect", out var attack, static () => PowerOf(Worn?.WeaponSlot))
                .WithExperience(attack),
        ];
        const float Top = 70;
        const float Step = UpgradeCard.Height + 8;
        // Two cards of height H give 70 + 2 * (H + 8) + 10. The first begins at 70 and the second
        // at 78 + H, which leaves 18 below it. The window grows by itself if a card is added.
        var height = Top + cards.Length * Step + 10;
        var window = WindowFrames.SideWindow("smithy", height, exit, ScreenStates.Blacksmith, out var canvas)[
            cards.Select(static (card, i) => card.TopBar(UpgradeCard.Height, (14, Top + i * Step, 14, 0)))
        ];
        // A new player's purse pays for both tools, not for two levels of one.
        mine.Waits = static () => !Beginning.IsOver && Upgrades.Pickaxe.Level > Upgrades.Weapon.Level;
        // The two conditions mirror each other. With the pickaxe at level 2 and the weapon at 1,
        // only the pickaxe waits; at equal levels neither does, so the player can't get stuck.
        // Once Beginning.IsOver is true, both are free.
        attack.Waits = static () => !Beginning.IsOver && Upgrades.Weapon.Level > Upgrades.Pickaxe.Level;
        window.Add(
            new BlacksmithUI
            {
                MineUpgradeButton = mine,
                AttackUpgradeButton = attack,
                ExitButton = exit,
            }
        );
        return canvas;
    }

    /// <summary>
    /// Null while there is no player. The callers pass that on with ?. and PowerOf turns it into 0.
    /// </summary>
    private static PlayerInventory? Worn => PlayerFacade.Instance?.Inventory;

    private static int PowerOf(InventoryWeaponSlot? tool) => tool?.Stats?.AttackDamage ?? 0;

    /// <summary>
    /// The size without the upgrade's share: a size of 30 with an upgrade value of 10 gives 20. The
    /// cast drops any fraction of the value, and without a player or a backpack the result is 0.
    /// </summary>
    private static int RoomOfBackpack() =>
        PlayerFacade.Instance is { Backpack: { } backpack } ? backpack.Size - (int)backpack.UpgradeHolder.Value : 0;

    /// <summary>A button that makes the player leave the place whose window it closes.</summary>
    public static GameObject CloseButton() => IconButton("close", Palette.Red, 42).With<UiTriggerHideButton>();

    private static GameObject OreRow(int number)
    {
        const float Apart = .04f;

        var icon = Icon("ore", 42);
        var each = Text("", TextStyles.Small with { Color = Palette.TextDim });
        var all = Text("", TextStyles.Number);
        var count = Text("", TextStyles.NumberSmall);
        // The rows pop up one after the other: row 0 at once, row 7 after 7 * .04 = .28.
        var row = Image(Panels.Tile).Pops(number * Apart, from: .8f);
        // Icon and count have a fixed place. The other two labels get theirs only from Arrange,
        // which ShopOreDisplay receives as a function.
        return row[icon.At(At.Left, 6, 1), count.At(At.TopLeft, 54, 5), each, all]
            .With(
                new ShopOreDisplay
                {
                    Anim = row.Need<UiAnimScalable>(),
                    Icon = icon.Need<Image>(),
                    TextPer1 = each.Need<Label>(),
                    TextPerAll = all.Need<Label>(),
                    TextOreCount = count.Need<Label>(),
                    Arrange = Arrange,
                }
            );

        // Half a row has no room for a large sum beside the other numbers: there it gets a line of its own.
        void Arrange(bool isNarrow)
        {
            // Both branches place both labels, so a row can change between the two layouts in
            // either direction and keeps nothing of the former one.
            if (isNarrow)
            {
                each.At(At.TopRight, 10, 4);
                all.At(At.BottomRight, 10, 4);
            }
            else
            {
                each.At(At.BottomLeft, 54, 7);
                all.At(At.Right, 10, 1);
            }
        }
    }
}
