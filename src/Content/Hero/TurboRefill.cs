/*
 * Builds the side window of the turbo stand, where watching an advertisement brings turbo juice.
 * The labels and the ad button are made before the layout, because amount, time and watch are
 * needed twice: once in their place in the window, and once in TurboModeAdPanel, which is added
 * last. The labels start empty, so the amount and the time have to be written through that panel's
 * references.
 */
using Torvik.Content.Places;
using Torvik.Content.Town;
using Torvik.Hero.Turbo;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content.Hero;

/// <summary>The next bottle of turbo juice, for whoever doesn't want to wait for it.</summary>
[Content]
public static class TurboRefill
{
    /// <summary>Opens before an empty stand.</summary>
    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Window()
    {
        var amount = Text("", TextStyles.Gold with { Size = 28 });
        var time = Text("", TextStyles.Heading, TextAlign.Left);
        var caption = Text("", TextStyles.ButtonSmall);
        // One AdButton object goes both onto the purple button and into the panel below. A second
        // one made for the panel would sit on no button.
        var watch = new AdButton { VideoConfig = Advertisements.TurboJuice, Label = caption.Need<Label>() };
        var window = WindowFrames.SideWindow(
            "turbo_stand",
            286,
            TradeScreens.CloseButton(),
            ScreenStates.TurboStand,
            out var canvas
        )[
            Image(Panels.Well).TopBar(112, (14, 70, 14, 0))[
                Light(Panels.Glow, 120, TurboBottles.Juice.WithAlpha(.5f)).At(At.Left, -2),
                Icon("bolt", 74).At(At.Left, 14, 8),
                amount.Size(90, 32).At(At.BottomLeft, 8, 4),
                Icon("clock", 24).At(At.TopLeft, 104, 14),
                time.TopBar(32, (136, 9, 10, 0)),
                Localized("turbo_stand_text", TextStyles.Body, TextAlign.Left)
                    .Fill((104, 44, 12, 8))
                    .Tune<Label>(text => text.IsWrapping = true)
            ],
            Image(Panels.Button(Palette.Purple))
                .OnClick(null)[Icon("video", 40).At(At.Center, 0, 3)]
                .With(watch)
                .BottomBar(64, (120, 0, 120, 20))
        ];
        window.Add(
            new TurboModeAdPanel
            {
                TimeLeft = time.Need<Label>(),
                AmountEnergy = amount.Need<Label>(),
                AdButton = watch,
            }
        );
        return canvas;
    }
}
