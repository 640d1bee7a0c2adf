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
    private const float SecondsOfFalling = .6f;

    [InScene(Places.MainScene.Key)]
    public static GameObject Fainted()
    {
        var seconds = Text("", TextStyles.Title with { Size = 46, Outline = 4.4f, Drop = 4 });
        return Canvas("Fainted", Order, NarrowScreen)[
            Box()[
                Veil,
                Image(Scenery.Vignette).Fill().Tune<Image>(image => image.IsStretched = true),
                Box().Size(620, 330).At(At.Center)[
                    Light(Panels.Rays, 460, Palette.Sunbeam)
                        .At(At.Center, 0, 70)
                        .With<Spinning>(spinning => spinning.Speed = 14),
                    Icon("tea", 132).At(At.Top, 0, 4).With<Floating>(cup => (cup.Turn, cup.Period) = (6, 2.2f)),
                    Localized("fainted", TextStyles.Title with { Size = 42 }).TopBar(52, (0, 146, 0, 0)),
                    Localized("fainted_text", TextStyles.Heading).TopBar(34, (0, 204, 0, 0)),
                    seconds.BottomBar(62)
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
