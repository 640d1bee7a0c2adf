/*
 * Builds one canvas with a backdrop, a burst of confetti and a window whose scrolling column holds
 * the foldouts. Sound and Language fill two of them with rows made by Line, which puts a caption
 * on the left and a control on the right. The controls get starting values here, but no handlers.
 */
using Kits;
using static Kits.Ui;

namespace Torvik.App.Tests;

/// <summary>Every control that holds a value, on a page as developers use it.</summary>
internal static class ControlPage
{
    private static readonly string[] Languages = ["English", "Deutsch", "العربية"];

    public static GameObject Build() =>
        Canvas("Controls")[
            Plain(Palette.BackdropAbove, Palette.BackdropBelow).Fill(),
            Feast(),
            Image(Panels.Window).Size(620, 640).At(At.Center)[
                Form.ScrollWithBar(
                        Column(10, 6).Stretch()[
                            Form.Foldout("Sound", Sound(), isOpen: true),
                            Form.Foldout("Language", Language(), isOpen: true),
                            Form.Foldout("Machine", Text("Nothing to see", TextStyles.Small))
                        ]
                    )
                    .Fill(18)
            ]
        ];

    /// <summary>Confetti that flies on the canvas.</summary>
    private static GameObject Feast() =>
        new GameObject("Feast")
        {
            new ParticleSystem
            {
                // With the head start of .45, a picture at .1 shows this burst at .55, before the
                // shortest lifetime of 1 is over.
                Bursts = [new(0, 90)],
                Shape = new Cone(55, 20),
                Speed = (250, 900),
                Lifetime = (1, 2),
                Size = (4, 9),
                Gravity = 700,
                Prewarm = .45f,
                Color = Palette.Gold,
                OtherColor = Palette.Red,
            },
            new ParticleGraphic(),
        }
            .Size(10)
            .At(At.Bottom, 0, 60);

    private static GameObject Sound() =>
        Column(8, (24, 6, 12, 6)).Stretch()[
            Line("Music", Form.Slider(240, .6f)),
            Line("Voices", Form.Slider(240, .9f)),
            Line("Mute in the background", Form.Toggle(isOn: true))
        ];

    /// <summary>
    /// The button has an empty caption, which keeps it in line with the controls above.
    /// </summary>
    private static GameObject Language() =>
        Column(8, (24, 6, 12, 6)).Stretch()[
            Line("Texts", Form.Dropdown(240, Languages)),
            Line("Your name", Form.Input("Digger", 240)),
            Line("", Button("Save", Palette.Green).Size(140, 52))
        ];

    /// <summary>
    /// The width of 0 leaves the row to the stretched column. The caption ends 260 before the right
    /// edge, which leaves 20 beside a control 240 wide.
    /// </summary>
    private static GameObject Line(string caption, GameObject control) =>
        new GameObject("Line").Size(0, 56)[
            Text(caption, TextStyles.Small, TextAlign.Left).Fill((0, 0, 260, 0)),
            control.At(At.Right)
        ];
}
