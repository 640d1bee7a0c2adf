/*
 * Builds the two side windows in which a bridge or a lift is paid for with coins, gems or a film.
 * Both go through Window, which makes the three buttons and the texts and then lets the caller's
 * function wrap the buttons in a BridgeUI or ElevatorUI. The windows differ in title, state and
 * that behaviour, so a change to Window reaches both.
 */
using Torvik.Content.Economy;
using Torvik.Content.Town;
using Torvik.Economy;
using Torvik.Localization;
using Torvik.Machines;
using Torvik.StandingStill;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content.Machines;

/// <summary>The windows where players pay for bridges, and for lifts that are elsewhere.</summary>
[Content]
public static class MachineScreens
{
    [InScene(MainScene.Key)]
    public static GameObject PayForBridge() =>
        Window(
            "bridge",
            ScreenStates.Bridge,
            static (coins, gems, film) =>
                new BridgeUI
                {
                    CoinsButton = coins,
                    GemsButton = gems,
                    AdButton = film,
                }
        );

    /// <summary>
    /// The title "lift" also picks the text "lift_offer". The state is the one that Rides gives its
    /// elevators as PaymentState, so the two have to stay the same.
    /// </summary>
    [InScene(MainScene.Key)]
    public static GameObject PayForLift() =>
        Window(
            "lift",
            ScreenStates.Elevator,
            static (coins, gems, film) =>
                new ElevatorUI
                {
                    CoinsButton = coins,
                    GemsButton = gems,
                    AdButton = film,
                }
        );

    private static GameObject Window(
        string title,
        UiAnimState state,
        Func<CurrencyButton, CurrencyButton, UIButton, MachineUI> behave
    )
    {
        // The buttons exist before the window because they are needed twice: in its row, and for
        // the behaviour that is added below.
        var coins = PayButton(Currencies.Coins, Palette.Green);
        var gems = PayButton(Currencies.Gems, Palette.Blue);
        var film = LocalizedButton("pay_with_film", Palette.Purple).With<UIButton>();
        // Beside other buttons it leaves room; alone it takes all.
        film.Grow().AtLeast(110);
        var close = IconButton("close", Palette.Red, 42).With<UiTriggerHideButton>();
        // The offer ends at 68 + 86 = 154 and the row starts at 166, which leaves a gap of 12. A
        // taller text needs the row moved down.
        var window = WindowFrames.SideWindow(title, 262, close, state, out var canvas)[
            Paragraph("", TextStyles.Body, 390, TextAlign.Center)
                .With<LocalizationRichTextLabel>(label => label.LocalizationKey = $"{title}_offer")
                .TopBar(86, (20, 68, 20, 0)),
            Row(8).Stretch().TopBar(78, (14, 166, 14, 0))[coins, gems, film]
        ];
        window.Add(behave(coins.Need<CurrencyButton>(), gems.Need<CurrencyButton>(), film.Need<UIButton>()));
        // The key for "yes" is also the one that leads home from a cave.
        window.Need<ButtonFocus>().IsCareful = true;
        // The canvas is handed back, not the window, which is only the panel that contents and
        // behaviour were added to.
        return canvas;
    }

    private static GameObject PayButton(CurrencyNode currency, Color color)
    {
        // Starts empty and goes to the CurrencyButton as its Label. No click action is given here
        // either; the button reaches the window's MachineUI through behave.
        var label = Text("", TextStyles.Button);
        return Image(Panels.Button(color))
            .Grow()
            .AtLeast(110)
            .OnClick(null)[label.Fill((8, 2, 8, 8))]
            .With(new CurrencyButton { CurrencyNode = currency, Label = label.Need<Label>() });
    }
}
