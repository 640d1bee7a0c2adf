/*
 * Builds the screen shown in the Death state, with a cup of tea, two lines of text and the seconds
 * left. The parts are drawn into the lower edge, and RespawnView gets the label for the seconds.
 * The screen fades in after a delay.
 */
using Torvik.Hero.Spawning;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content;

/// <summary>What the digger sees from the floor until the nurse comes.</summary>
[Content]
public static class FaintedScreen
{
    private const int Order = CanvasLevels.Screens;
    /// <summary>
    /// Delays the fade, so that the fall is seen before the screen covers it.
    /// </summary>
    private const float SecondsOfFalling = .8f;
    /// <summary>
    /// Both the size of the cup's box and the left margin of the two texts, so that they begin
    /// where the cup ends.
    /// </summary>
    private const float CupRoom = 150;

    /// <summary>The screen leaves the middle of the picture to the enemy who has felled the digger.</summary>
    [InScene(Town.MainScene.Key)]
    public static GameObject Fainted()
    {
        // Starts empty and is written through RespawnView. It is 90 wide, the right margin that
        // both texts keep free.
        var seconds = Text("", TextStyles.Title with { Size = 46, Outline = 4.4f, Drop = 4 });
        // The group starts with alpha 0, so the screen isn't seen before its first fade.
        return Canvas("Fainted", Order, NarrowScreen)[
            Box()[
                Image(Scenery.Vignette).Fill().Tune<Image>(image => image.IsStretched = true),
                Plain(Palette.Veil.WithAlpha(0), Palette.Ink.WithAlpha(.95f)).BottomBar(260),
                Box().Size(660, 150).At(At.Bottom, 0, 14)[
                    Box().Size(CupRoom).At(At.Left)[
                        Light(Panels.Rays, 250, Palette.Sunbeam).At(At.Center).Turns(14),
                        Icon("tea", 120).At(At.Center).With<Floating>(cup => (cup.Turn, cup.Period) = (6, 2.2f))
                    ],
                    Localized("fainted", TextStyles.Title with { Size = 42 }, TextAlign.Left)
                        .TopBar(52, (CupRoom, 26, 90, 0)),
                    Localized("fainted_text", TextStyles.Heading, TextAlign.Left).TopBar(34, (CupRoom, 82, 90, 0)),
                    seconds.Size(90, 60).At(At.Right)
                ]
            ]
                .With(new CanvasGroup { Alpha = 0 })
                .With(new RespawnView { TimerText = seconds.Need<Label>() })
                .Fades()
                .Tune<UiAnimScalable>(anim => anim.ShowDelay = SecondsOfFalling)
                .In(ScreenStates.Death)
        ];
    }
}
