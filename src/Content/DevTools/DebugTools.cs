/*
 * Builds the cheat window, its buttons and the password prompt on a canvas of their own, for three
 * scenes. Build makes the parts and ties them together: a DebugLocker gets the prompt and the
 * buttons, a DebugHider gets the tools, and the key button toggles the window. Window makes the
 * empty window and passes it the row methods, from which its DebugWindow can make a row for each
 * kind of property. Number, slider and toggle rows share the layout in Named; action rows are one
 * large button.
 */
using Torvik.Content.Economy;
using Torvik.Content.Floors;
using Torvik.Content.Shop;
using Torvik.Content.Town;
using Torvik.DevTools;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content.DevTools;

/// <summary>The testers' window of cheats, and the lock in front of it.</summary>
[Content]
public static class DebugTools
{
    /// <summary>
    /// Two rows and the gap of 8 take 580. Of the 680 in Narrowest, the margins of 14 and 16 on
    /// both sides leave 620, so 40 remain for the scroll bar. Widening a row by more than 20 breaks
    /// the pair.
    /// </summary>
    private const float RowWidth = 286;
    private const float RowHeight = 46;
    /// <summary>
    /// Used twice, for the width of a control and for the space that Named keeps free for it, so
    /// that the two change together.
    /// </summary>
    private const float FieldWidth = 96;

    /// <summary>Two rows beside each other.</summary>
    private const float Narrowest = 680;

    [InScene(MainScene.Key)]
    [InScene(Matches.ClosingTime.Scene)]
    [InScene(Matches.Neighbours.Scene)]
    [Unseen]
    public static GameObject Build()
    {
        var password = Form.Input("", 260, TextKind.Password);
        var prompt = Image(Panels.Window).Size(340, 70).At(At.Center)[
            Icon("lock", 36).At(At.Left, 16),
            password.At(At.Left, 62)
        ];
        // Comes before the buttons, since the key button takes the Toggle method of the
        // DebugWindow inside.
        var window = Window();
        var open = IconButton("key", Palette.Navy, 52, window.Need<DebugWindow>().Toggle);
        var shut = IconButton("lock", Palette.Red, 52);
        // Starts hidden and is what the locker holds as LockedObjects, so the way into the window
        // lies behind the password.
        var buttons = Row(8).Size(112, 52).At(At.Left, 10)[open, shut].Hidden();
        var tools = Box().Named("Tools")[buttons, prompt.Hidden()];
        var locker = new DebugLocker
        {
            Prompt = prompt,
            InputField = password.Need<InputField>(),
            LockedObjects = buttons,
        };
        var hider = new DebugHider { DebugObjects = [tools, prompt] };
        // Handlers are added in this order: lock first, then hide.
        shut.Need<Button>().Clicked.Add(locker.Lock);
        // Otherwise the next tap with four fingers would hide tools that nobody sees any more.
        shut.Need<Button>().Clicked.Add(hider.Toggle);
        // Locker and window are the same objects that the buttons use, so the keyboard way in
        // through DebugWindowKey works on the same lock and the same window.
        return Canvas("Debug", CanvasLevels.Debug, Narrowest)[Box().With<SafeArea>()[tools, window]]
            .With(locker)
            .With(hider)
            .With(new DebugWindowKey { Locker = locker, Window = window.Need<DebugWindow>() })
            .With(
                new AdminOptions
                {
                    LevelNode = LevelNodes.Main,
                    Caves = CaveList.All.List,
                    PlayPassProduct = ShopProducts.PremiumLease,
                    OneTimeOffer = SpecialOffers.Crate,
                    NoAdsOffer = SpecialOffers.Quiet,
                }
            );
    }

    private static GameObject Window()
    {
        // Stays empty here. It becomes the PropertyParent of the window, and the row methods are
        // passed on without being called.
        var rows = Grid(RowWidth, RowHeight, 8);
        var infos = Paragraph("", TextStyles.Body, Narrowest - 80);
        var close = IconButton("close", Palette.Red, 46);
        var window = new DebugWindow
        {
            NumberRow = NumberRow,
            SliderRow = SliderRow,
            ToggleRow = ToggleRow,
            ActionRow = ActionRow,
            PropertyParent = rows,
        };
        close.Need<Button>().Clicked.Add(window.Hide);
        return Box()
            .Named("Debug Window")[
                Veil,
                Box().Fill(14)[
                    ScreenPieces.Tabs(
                        ("debug_cheats", Form.ScrollWithBar(rows).Fill(16)),
                        (
                            "debug_infos",
                            Form.ScrollWithBar(infos).Fill(24).With(new DebugInfos { InfoText = infos.Need<Label>() })
                        )
                    ),
                    close.At(At.TopRight)
                ]
            ]
            .With(window)
            .WithKeys(close.Need<Button>())
            .Hidden();
    }

    private static GameObject ActionRow()
    {
        var name = Text("", TextStyles.ButtonSmall);
        // No action is given yet, but the row needs its Button, which the next line hands to
        // DebugWindowPropertyAction.
        var row = Image(Panels.Button(Palette.Blue)).OnClick(null)[name.Fill((10, 0, 10, 6))];
        return row.With(new DebugWindowPropertyAction { NameText = name.Need<Label>(), Button = row.Need<Button>() });
    }

    private static GameObject NumberRow()
    {
        var field = Form.Input("", FieldWidth);
        return Named(field, out var name)
            .With(new DebugWindowPropertyNumber { NameText = name, InputField = field.Need<InputField>() });
    }

    private static GameObject SliderRow()
    {
        // Stands to the left of the slider: that covers 6 to 102 from the right edge, and the
        // number 112 to 156. It lies over the end of the name's space, so slider names have to be
        // shorter than others.
        var number = Text("", TextStyles.Small, TextAlign.Right).Size(44, 24).At(At.Right, 112);
        var slider = Form.Slider(FieldWidth, maximum: 1);
        var field = new DebugSliderField { Slider = slider.Need<Slider>(), Text = number.Need<Label>() };
        return Named(slider, out var name)[number]
            .With(field)
            .With(new DebugWindowPropertySlider { NameText = name, Field = field });
    }

    private static GameObject ToggleRow()
    {
        var toggle = Form.Toggle(false);
        return Named(toggle, out var name)
            .With(new DebugWindowPropertyToggle { NameText = name, Toggle = toggle.Need<Toggle>() });
    }

    private static GameObject Named(GameObject control, out Label name)
    {
        // Keeps 110 free on the right: the control takes 96 and its margin 6, which leaves 8
        // between them. In a row of 286 the name gets 164.
        var text = Text("", TextStyles.Small, TextAlign.Left).Fill((12, 0, FieldWidth + 14, 0));
        name = text.Need<Label>();
        return Image(Panels.Tile)[text, control.At(At.Right, 6)];
    }
}
