/*
 * Builds the digger's portrait with his health, and the power-up clock under it, on one canvas.
 * Build and PowerUp both make their pictures first and then hand them to a view, PlayerHealthView
 * or PlayerBuffProgressCircle. Both groups stand in one sliding box, so they come and go together
 * with the screen states named there.
 */
using Torvik.Content.Town;
using Torvik.Hud;
using Torvik.Ui;
using static Kits.Ui;

namespace Torvik.Content;

/// <summary>Who the player is and how he feels, in the upper left corner.</summary>
[Content]
public static class HeroPlate
{
    [InScene(MainScene.Key)]
    public static GameObject Build()
    {
        // The bar starts full. The view looks up its image by the name "Amount", so that name must
        // stay as it is.
        var bar = Bar(Palette.Health, 1, "", TextStyles.Number)
            .Size(236, 32)
            .At(At.TopLeft, 66, 22)
            .WithTrail(out var fill);
        var heart = Icon("heart", 30).With<Floating>(heart => heart.Period = .55f);
        var plate = Box()
            .Size(310, 84)
            .At(At.TopLeft, 20, 16)[
                bar,
                Image(Panels.Round(Palette.Blue)).Size(80).At(At.TopLeft)[Icon("helmet", 50).At(At.Center, 0, 1)],
                heart.At(At.TopLeft, 56, 46).Center()
            ]
            .Center()
            .With(
                new PlayerHealthView
                {
                    Bar = bar.Find("Amount")!.Need<Image>(),
                    Fill = fill,
                    Text = bar.GetInChildren<Label>()!,
                    UsualFill = Panels.Bar(Palette.Health),
                    LowFill = Panels.Bar(Palette.Danger),
                    Heart = heart.Need<Floating>(),
                }
            );
        var canvas = Canvas("Hero", order: 5, ScreenParts.NarrowScreen)[
            Box().With<SafeArea>()[
                Box().Slides(-90, 0).In(ScreenStates.Gameplay, ScreenStates.Shop, ScreenStates.Blacksmith)[
                    plate,
                    PowerUp()
                ]
            ]
        ];
        // Presses on the plate go through to the joystick below.
        canvas.Need<Canvas>().TakesPointer = false;
        return canvas;
    }

    /// <summary>The power-up under the plate, seen while the pickaxe reaches further.</summary>
    private static GameObject PowerUp()
    {
        // The place starts at 108, which is 8 below the plate (16 + 84 = 100). Offsets of 5 and 14
        // centre the circle of 62 and the pickaxe of 44 on the disc of 72.
        var circle = Light(Panels.Disc, 62, Palette.Gold).Tune<Image>(image => image.Fill = Fill.Radial);
        var time = Text("", TextStyles.Small);
        var place = Box()
            .Size(72, 92)
            .At(At.TopLeft, 24, 108)[
                Icon(Panels.MapDisc, 72).At(At.Top),
                circle.At(At.Top, 0, 5),
                Icon("pickaxe", 44).At(At.Top, 0, 14),
                time.At(At.Bottom)
            ]
            .Pops()
            .Tune<UiAnimScalable>(anim => anim.StartAction = UiAnimScalable.StartState.Hidden);
        // The view needs the UiAnimScalable that Pops has put on the place, so this step comes
        // last.
        return place.With(
            new PlayerBuffProgressCircle
            {
                Circle = circle.Need<Image>(),
                UiAnim = place.Need<UiAnimScalable>(),
                BuffTimeText = time.Need<Label>(),
                NormalColor = Palette.Gold,
                RedColor = Palette.Red,
            }
        );
    }
}
