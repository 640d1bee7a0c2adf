using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content;

/// <summary>The page that is seen while the game waits for something outside it.</summary>
[Content]
public static class WaitingCover
{
    public static GameObject Build() =>
        new GameObject("Waiting Screen") { new Window() }[
            Veil,
            Box()
                .Size(220, 200)
                .At(At.Center)[
                    Light(Panels.Rays, 320, Palette.Sunbeam.WithAlpha(0.4f)).At(At.Center, 0, 24).Turns(24),
                    Icon("pickaxe", 112)
                        .At(At.Center, 0, 24)
                        .With<Floating>(swing => (swing.Turn, swing.Period) = (24, 1.1f)),
                    Localized("please_wait", TextStyles.Heading).BottomBar(34)
                ]
                .Pops()
                .WithItsScreen()
        ]
            .AsWindow()
            // The page has no buttons, but nobody closes or pauses the screens behind it.
            .WithKeys();
}
