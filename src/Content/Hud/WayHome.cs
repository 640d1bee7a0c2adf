using Torvik.Content.Guidance;
using Torvik.Enemies.Zones;
using Torvik.Guidance;
using Torvik.Places;
using Torvik.Travel;
using Torvik.Ui;
using static Kits.Ui;

namespace Torvik.Content;

/// <summary>The button that brings the digger home, and the sign of its key.</summary>
[Content]
public static class WayHome
{
    /// <summary>
    /// Above the skills: without an advertisement that lifts these, the button's arrows would lie behind them.
    /// </summary>
    private const int Order = 3;

    [InScene(Town.MainScene.Key)]
    [Unseen]
    public static GameObject ButtonHome()
    {
        // The same glow as round the full backpack: a soft light would be lost behind the button.
        var glow = Icon(Panels.Selection, 0).Fill(-1).With<Pulsing>().Hidden();
        var (full, done) = (Arrow(), Arrow());
        var button = Image(Panels.Button(Palette.Blue))
            .Size(88, 84)
            .At(At.Top)
            .OnClick(null)
            .Tune<Button>(static button => button.RestingAlpha = Form.RestingAlpha)[
            Icon("home", 60).At(At.Center, 0, 4),
            glow
        ];
        var place = Box()
            .Size(96, 118)
            .Named("Way Home")[
                button,
                ScreenParts.KeySign(Icon("space_key", 60), Icon("pad_top_button", 44)).At(At.Bottom, 0, -14),
                Box().Size(96, 118).Named("Hint")[full].With(new FullBackpackHint { Hint = full }),
                Box()
                    .Size(96, 118)
                    .Named("Hint of the End")[done]
                    .With(new BackToTownArrowHintInBonusCave { Arrow = done, IsEarly = IsPrizeWaiting })
            ]
            .Pops()
            .Tune<UiAnimScalable>(anim =>
                (anim.StartAction, anim.ToggleRaycast) = (UiAnimScalable.StartState.Hidden, true)
            );
        button.Add(new HomeButton { Anim = place.Need<UiAnimScalable>(), Glow = glow });
        return Canvas("Way Home", Order, ScreenParts.NarrowScreen)[
            Box().With<SafeArea>()[
                Box().KeepSides()[
                    Box().Fill().With(new AboveBanner { RoomBeside = AdLayer.RoomForBanner })[
                        Box()
                            .Size(96, 118)
                            .At(At.BottomRight, 172, 18)[ScreenParts.SeenThrough(place.At(At.Center))]
                            .Slides(0, -230)
                            .In(ScreenStates.Gameplay)
                    ]
                ]
            ]
        ];
    }

    private static bool IsPrizeWaiting() =>
        CombatZoneRegister.IsPrizeLeft || CaveTrigger.IsPlayerInCave && Goal.IsDueInCave(GuideOrder.Won);

    /// <summary>An arrow from the side, since the tea is above the button.</summary>
    private static GameObject Arrow()
    {
        var arrow = Icon("down", 56)
            .At(At.Left, -10, -16)
            .Center()
            .With<Floating>(floating => (floating.Way, floating.Period) = (new(9, 0), .9f));
        arrow.Transform.LocalAngles = new(0, 0, 90);
        return arrow;
    }
}
