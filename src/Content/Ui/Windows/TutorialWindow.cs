/*
 * Builds a lesson window with an empty place for its content and a button to confirm it. Explain
 * makes content in a form that fits there: a picture of before and after with an arrow between
 * them, and a sentence below. TutorialPopup gets the place and the button, and LessonWindow is the
 * configuration that uses Build as its prefab.
 */
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content;

/// <summary>A window that explains something new, in one picture and one sentence.</summary>
[Content]
public static class TutorialWindow
{
    public static WindowConfig LessonWindow => Assets.Asset<WindowConfig>(window => window.Prefab = Build);

    [Unseen]
    public static GameObject Build()
    {
        // Left empty for the lesson. The lower inset of 112 clears the button, which ends at 28 +
        // 68 = 96. That leaves 420 - 20 - 112 = 288 in height, enough for the picture of 176 and
        // the text of 92 from Explain.
        var place = Box().Fill((24, 20, 24, 112));
        // The button has its own CanvasGroup, so the component can change it apart from the rest
        // of the window.
        var button = LocalizedButton("got_it", Palette.Green)
            .Size(230, 68)
            .At(At.Bottom, 0, 28)
            .With(new CanvasGroup());
        return new GameObject("Tutorial")[
            Veil,
            Image(Panels.Window).Size(640, 420).At(At.Center)[place, button].Pops().WithItsScreen()
        ]
            .AsWindow()
            .WithSounds()
            .With(
                new TutorialPopup
                {
                    Place = place,
                    GotItButton = button.Need<Button>(),
                    GotItGroup = button.Need<CanvasGroup>(),
                }
            )
            .WithKeys(button.Need<Button>());
    }

    /// <summary>A picture with the things that go in, an arrow, and the things that come out.</summary>
    /// <param name="text">Text key.</param>
    public static GameObject Explain(GameObject before, GameObject after, string text) =>
        Box()[
            Image(Panels.Well)
                .TopBar(176)[
                    Light(Panels.Rays, 420, Palette.Sunbeam).At(At.Center, 150, 0).Turns(),
                    before.At(At.Center, -140, 0),
                    Icon("right", 54)
                        .At(At.Center, 16, 0)
                        .Tune<Image>(arrow => arrow.IsAlongText = true)
                        .With<Floating>(arrow => (arrow.Way, arrow.Period) = (new(6, 0), .9f)),
                    after.At(At.Center, 150, 0)
                ]
                .With<Mask>(mask => mask.Insets = 3),
            Paragraph("", TextStyles.Body with { Size = 22 }, 0, TextAlign.Center)
                .With<Localization.LocalizationRichTextLabel>(label => label.LocalizationKey = text)
                .BottomBar(92)
        ];
}
