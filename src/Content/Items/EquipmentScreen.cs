using Oskel;
using Torvik.Content.Places;
using Torvik.Content.Sounds;
using Torvik.Items;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;
using StatLine = Torvik.Items.InventoryItemDetailStatsView.StatLine;

namespace Torvik.Content.Items;

/// <summary>What the digger wears and could wear. The digger stands on the left and shows it.</summary>
[Content]
public static class EquipmentScreen
{
    private const int Order = CanvasLevels.Screens;
    private const int MostCards = 12;
    private const int CardsInSight = 6;

    /// <summary>The window and its margins; the digger is seen above it then.</summary>
    private static readonly Vector2 UprightRoom = new(864, 1080);
    private const int MostStats = 6;

    private static readonly InventoryItemViewStyles Styles = new(
        Panels.Card(CardLook.Common),
        Panels.Card(CardLook.Rare),
        Panels.Card(CardLook.Epic),
        Panels.Card(CardLook.Legendary)
    );

    [InScene(MainScene.Key)]
    public static GameObject Build()
    {
        var close = IconButton("close", Palette.Red, 46).With<ChangeUiAnimStateButton>();
        var slots = new[]
        {
            ItemTypes.Pickaxe,
            ItemTypes.Weapon,
            ItemTypes.Helmet,
            ItemTypes.Armour,
            ItemTypes.Boots,
            ItemTypes.Backpack,
        }
            .Select(Slot)
            .ToArray();
        var cards = Enumerable.Range(0, MostCards).Select(_ => Card()).ToArray();
        var list = new InventoryItemListView { Views = [.. cards.Select(card => card.Need<InventoryItemView>())] };
        var detail = Detail();
        var eye = Eye();
        var window = Image(Panels.Window)
            .Size(820, 600)
            .At(At.BottomRight, 22, 26)[
                Image(Panels.Header(Palette.Blue)).TopBar(56, (7, 7, 7, 0))[
                    Localized("equipment", TextStyles.Heading, TextAlign.Left).Fill((18, 0, 64, 4)),
                    close.At(At.Right, 6)
                ],
                Row(8).TopBar(104, (16, 72, 16, 0))[slots],
                Image(Panels.Well).Size(394, 396).At(At.BottomLeft, 14, 16)[
                    CardGrid().Fill(4)[Enumerable.Range(0, CardsInSight).Select(_ => EmptyPlace())],
                    Scroll(CardGrid()[cards]).Fill(4).With(list)
                ],
                detail.Size(386, 396).At(At.BottomRight, 14, 16)
            ]
            .Slides(900, 0)
            .In(ScreenStates.Inventory)
            .WithSounds()
            .WithKeys(close.Need<Button>())
            .Tune<ButtonFocus>(keys => keys.BackKey = Engine.Key.I)
            .With(
                new InventoryView
                {
                    Slots = [.. slots.Select(slot => slot.Need<InventoryItemSlotView>())],
                    List = list,
                    Detail = detail.Need<InventoryItemDetailView>(),
                    Eye = eye.Need<VirtualCamera>(),
                }
            );
        window.Add(GameSounds.Merge.ToObject(out var merge));
        window.Add(new ItemUpgradeSound { Sound = merge });
        var canvas = Canvas("Equipment", Order)[Box().With<SafeArea>()[window], eye];
        canvas.Need<Canvas>().UprightReference = UprightRoom;
        return canvas;
    }

    [InScene(MainScene.Key, order: 30)]
    public static void AddButton(SceneParts scene)
    {
        var button = IconButton("armour", Palette.Navy, HudDock.ButtonSize)
            .WithNews(out var mark)
            .Pops()
            .In(ScreenStates.Gameplay);
        button.Add(
            new OpenInventoryButton
            {
                InventoryState = ScreenStates.Inventory,
                Anim = button.Need<UiAnimScalable>(),
                NewDot = mark,
            }
        );
        scene.AddToDock(button);
    }

    private static GameObject Eye() =>
        new("Equipment Eye", active: false)
        {
            new VirtualCamera
            {
                Priority = 30,
                Blend = .5f,
                Body = new Framing
                {
                    Pitch = 24,
                    Distance = 15,
                    Offset = new(0, 1.5f, 0),
                },
            },
        };

    private static GameObject Slot(InventoryItemType type)
    {
        var icon = Icon("pickaxe", 66).At(At.Center, 0, 2);
        var level = Text("", TextStyles.Small).At(At.BottomRight, 12, 10);
        var selection = Icon(Panels.Selection, 0).Fill().Hidden();
        var slot = Image(Styles.Common).Size(124, 104).OnClick(null)[icon, level, selection].WithNews(out var mark);
        return slot.With(
            new InventoryItemSlotView
            {
                Type = type,
                IconImage = icon.Need<Image>(),
                BackgroundImage = slot.Need<Image>(),
                LevelText = level.Need<Label>(),
                Selection = selection,
                NewDot = mark,
                Styles = Styles,
            }
        );
    }

    private static GameObject CardGrid() => Grid(116, 142, 10, (12, 14, 12, 14), columns: 3);

    /// <summary>There is more to be found.</summary>
    private static GameObject EmptyPlace() =>
        Image(Panels.Tile, Color.White.WithAlpha(.2f)).Tune<Image>(image => image.TakesPointer = false);

    private static GameObject Card()
    {
        var icon = Icon("pickaxe", 74).At(At.Top, 0, 20);
        var level = Text("", TextStyles.Small).At(At.TopLeft, 12, 8);
        var bar = Bar(Palette.Blue, 0, "", TextStyles.Tiny).BottomBar(20, (11, 0, 11, 12));
        var worn = Icon("check", 30).At(At.TopRight, 4, 4);
        var selection = Icon(Panels.Selection, 0).Fill().Hidden();
        var card = Image(Styles.Common).OnClick(null)[icon, level, bar, worn, selection].WithNews(out var mark);
        return card.With(
            new InventoryItemView
            {
                BackgroundImage = card.Need<Image>(),
                IconImage = icon.Need<Image>(),
                LevelText = level.Need<Label>(),
                ProgressBar = bar.Find("Amount")!.Need<Image>(),
                Dust = bar.GetInChildren<Label>()!,
                WornMark = worn,
                NewDot = mark,
                Selection = selection,
                Styles = Styles,
            }
        );
    }

    private static GameObject Detail()
    {
        var icon = Icon("pickaxe", 84).At(At.Center);
        var card = Image(Styles.Common).Size(112, 116).At(At.TopLeft, 16, 16)[icon];
        var name = Text("", TextStyles.Heading, TextAlign.Left).TopBar(32, (142, 18, 14, 0));
        var level = Text("", TextStyles.Number, TextAlign.Left).TopBar(26, (142, 52, 14, 0));
        var dust = Bar(Palette.Blue, 0, "", TextStyles.Small).TopBar(26, (142, 92, 18, 0));
        var lines = Enumerable.Range(0, MostStats).Select(_ => Stat()).ToArray();
        var (equip, equipText) = Key(Palette.Green);
        var (upgrade, price) = Key(Palette.Gold);
        var (grind, ground) = Key(Palette.Navy);
        upgrade.Add(Localized("upgrade", TextStyles.Small).TopBar(20, (6, 7, 6, 0)));
        grind.Add(Localized("grind", TextStyles.Small).TopBar(20, (6, 7, 6, 0)));
        var stats = new InventoryItemDetailStatsView
        {
            Lines = lines,
            Better = Palette.TextGood,
            Worse = Palette.TextBad,
        };
        return Image(Panels.Tile)[
            card,
            name,
            level,
            dust,
            Grid(174, 50, 4, columns: 2).TopBar(160, (16, 142, 16, 0))[lines.Select(line => line.Root)],
            Row(8).BottomBar(62, (14, 0, 14, 18))[equip.Grow(), upgrade.Grow(), grind.Grow()]
        ]
            .With(stats)
            .With(
                new InventoryItemDetailView
                {
                    Background = card.Need<Image>(),
                    IconImage = icon.Need<Image>(),
                    NameText = name.Need<Label>(),
                    LevelText = level.Need<Label>(),
                    Stats = stats,
                    Styles = Styles,
                    DustBar = dust.Find("Amount")!.Need<Image>(),
                    DustText = dust.GetInChildren<Label>()!,
                    EquipButton = equip.Need<UIButton>(),
                    EquipText = equipText,
                    EquipGround = Panels.Button(Palette.Green),
                    UpgradeGround = Panels.Button(Palette.Gold),
                    IdleGround = Panels.Button(Palette.Grey),
                    UpgradeButton = upgrade.Need<UIButton>(),
                    PriceText = price,
                    GrindButton = grind.Need<UIButton>(),
                    GrindText = ground,
                }
            );
    }

    private static (GameObject Key, Label Text) Key(Color color)
    {
        var text = Text("", TextStyles.Number);
        var hasCaption = color != Palette.Green;
        var key = Image(Panels.Button(color)).Size(0, 62).OnClick(null)[text.Fill((8, hasCaption ? 22 : 2, 8, 8))];
        return (key.With<UIButton>(), text.Need<Label>());
    }

    private static StatLine Stat()
    {
        var icon = Icon("heart", 32).At(At.Left, 8);
        var name = Text("", TextStyles.Dim, TextAlign.Left).TopBar(18, (46, 5, 6, 0));
        var value = Text("", TextStyles.Number).At(At.BottomLeft, 46, 4);
        var more = Text("", TextStyles.Better).At(At.BottomRight, 10, 4);
        return new StatLine(
            Image(Panels.Well)[icon, name, value, more],
            icon.Need<Image>(),
            name.Need<Label>(),
            value.Need<Label>(),
            more.Need<Label>()
        );
    }
}
