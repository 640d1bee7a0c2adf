using Torvik.Hud;
using static Kits.Ui;

namespace Torvik.Content;

/// <summary>Who one is and how one feels, in the upper left corner.</summary>
[Content]
public static class HeroPlate
{
    [InScene("Main Scene")]
    public static GameObject Build()
    {
        var bar = Bar(Palette.Health, 1, "", TextStyles.Number).Size(236, 32).At(At.TopLeft, 66, 22);
        var plate = Box()
            .Size(310, 84)
            .At(At.TopLeft, 20, 16)[
                bar,
                Image(Panels.Round(Palette.Blue)).Size(80).At(At.TopLeft)[Icon("helmet", 50).At(At.Center, 0, 1)],
                Icon("heart", 30).At(At.TopLeft, 56, 46)
            ]
            .Center()
            .With(new PlayerHealthView { Bar = bar.Find("Amount")!.Need<Image>(), Text = bar.GetInChildren<Label>()! });
        var canvas = Canvas("Hero", order: 5)[
            Box().With<SafeArea>()[Box().Slides(-90, 0).In(ScreenStates.Gameplay)[plate]]
        ];
        canvas.Need<Canvas>().TakesPointer = false;
        return canvas;
    }
}
