/*
 * Draws the loading page as a night scene put together from layers, with no picture of the whole.
 * Build stacks sky, stars, moon, clouds, hills, mountain and village, then adds logo, hints and
 * title, and GameWindows uses it as the prefab of its loading window. Night reuses some of the
 * same layer methods, so a change to one of those shows in both. Stars and clouds are placed by
 * fractions of the page, while hills and houses stand at fixed canvas units and must be numerous
 * enough to reach both edges.
 */
using Torvik.Boot;
using Torvik.Content.Floors;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content;

/// <summary>Lower Tuppence by night under Mount Arrears, seen while places load.</summary>
[Content]
public static class LoadingScreen
{
    /// <summary>
    /// The row starts half this number of steps left of the middle: with 34, the steps run from -17
    /// to 16.
    /// </summary>
    private const int HousesAcross = 34;

    private static readonly Color Sky = Color.Hex(0x15123C);
    private static readonly Color Dusk = Color.Hex(0x7A4A93);
    private static readonly Color Ground = Color.Hex(0x171030);
    private static readonly Color MoonLight = Color.Hex(0xFFE2A0).WithAlpha(0.55f);

    public static GameObject Build()
    {
        // Held in a variable because the same object is shown on the page and handed to the hints.
        var logo = Logo();
        // The children run from far to near. The filled sky has to come first, or it would cover
        // the rest.
        return new GameObject("Loading Page") { new LoadingPage() }[
            Plain(Sky, Dusk).Fill(),
            Stars(),
            Light(Panels.Glow, 640, MoonLight).At(At.TopRight, 30, -170),
            Icon(Scenery.Moon, 140).At(At.TopRight, 280, 80),
            Clouds(),
            Hills(),
            Image(Scenery.Mountain).Size(1170, 640).At(At.Bottom, 60, 34),
            Village(),
            logo,
            Hints(logo)
        ]
            [Title()]
            // The page has no buttons, but nobody walks, pauses or leaves behind it.
            .WithKeys()
            .Tune<ButtonFocus>(static keys => keys.LetsTimeRun = true)
            .AsCurtain();
    }

    /// <summary>The village alone, for other screens with which something begins.</summary>
    internal static GameObject Night() => Box().Named("Night")[Plain(Sky, Dusk).Fill(), Stars(), Hills(), Village()];

    private static GameObject Stars()
    {
        // The fixed seed gives the same sky each time. Each star draws four numbers (size, x, y
        // and phase), so one more draw in the loop rearranges all the stars after it.
        var random = new Random(7);
        var sky = Box().Named("Stars");
        for (var i = 0; i < 46; i++)
        {
            var star = Light(Panels.Disc, 2 + random.NextSingle() * 3, Color.Hex(0xFFF4D8));
            // Minimum and maximum are the same point, so a star keeps its size in any window. The
            // y from 0.45 up to 1 keeps stars out of the lower part.
            star.Rect.AnchorMin = star.Rect.AnchorMax = new(random.NextSingle(), 0.45f + random.NextSingle() * 0.55f);
            sky.Add(
                star.With<Floating>(star => (star.Breath, star.Period, star.Phase) = (0.5f, 2.4f, random.NextSingle()))
            );
        }

        return sky;
    }

    private static GameObject Clouds()
    {
        var sky = Box().Named("Clouds");
        for (var i = 0; i < 5; i++)
        {
            var cloud = Image(Scenery.Cloud).Size(360 + i % 3 * 90, 110);
            // The remainder scatters the heights without chance: for i from 0 to 4 it is 0, 7, 14,
            // 21 and 28, which gives 0.62 to 0.90. The x goes from 0.08 to 0.96.
            cloud.Rect.AnchorMin = cloud.Rect.AnchorMax = new(0.08f + i * 0.22f, 0.62f + i * 37 % 30 / 100f);
            sky.Add(cloud.With<Floating>(drift => (drift.Way, drift.Period) = (new(34, 0), 16 + i * 3)));
        }

        return sky;
    }

    private static GameObject Hills()
    {
        var horizon = Box().Named("Hills");
        // Five pictures stand at -1600 to 1600 in steps of 800. Each is 801 wide, so neighbours
        // overlap by one unit and leave no seam.
        for (var i = -2; i <= 2; i++)
            horizon.Add(Image(Scenery.Range).Size(801, 300).At(At.Bottom, i * 800, 90));
        return horizon;
    }

    /// <summary>The village, wide enough for the widest window.</summary>
    private static GameObject Village()
    {
        var street = Box().Named("Village");
        street.Add(Plain(Ground).BottomBar(120));
        for (var i = 0; i < HousesAcross; i++)
        {
            // The number picks the house and also shifts it, so the row looks uneven yet stays the
            // same. For i = 1 it is 7: x is -16 * 98 + 13 = -1555 and the height is 44 - 3 = 41.
            // The shift is 0 for even numbers and 13 for odd ones, so houses stand at most 111
            // apart and, being 130 wide, leave no gap.
            var number = i * 7 + i / 3;
            var x = (i - HousesAcross / 2) * 98 + number * 13 % 26;
            street.Add(Icon(Scenery.House(number), 0).Size(130, 170).At(At.Bottom, x, 44 - number * 5 % 16));
        }

        return street;
    }

    /// <summary>The game's name, which is the same in all languages.</summary>
    private static GameObject Logo() =>
        Box().Named("Logo").Size(470, 130).At(At.BottomLeft, 36, 0)[
            Icon("pickaxe", 118).At(At.Left),
            Text("Torvik", TextStyles.Title with { Size = 104, Outline = 8, Drop = 8 }, TextAlign.Left)
                .Fill((122, 0, 0, 6))
        ];

    private static GameObject Hints(GameObject logo)
    {
        // Starts empty; LoadingHints gets the label and the text keys. A new hint needs its key in
        // one of the two lists. IsLate is a function, so the record is read when it is asked and
        // not when the page is built.
        var hint = Text("", TextStyles.Heading with { Size = 21 }).Fill((74, 4, 26, 8));
        return Image(Panels.Plate)
            .Size(680, 60)
            .At(At.Bottom, 0, 26)[Icon("lamp", 62).At(At.Left, 6, 6).With<Floating>(lamp => lamp.Turn = 6), hint]
            .With(new CanvasGroup())
            .With(
                new LoadingHints
                {
                    HintText = hint.Need<Label>(),
                    LogoObject = logo,
                    HintList =
                    [
                        "hint_1",
                        "hint_2",
                        "hint_3",
                        "hint_4",
                        "hint_5",
                        "hint_6",
                        "hint_7",
                        "hint_8",
                        "hint_9",
                    ],
                    LateHintList = ["hint_late_1", "hint_late_2", "hint_late_3", "hint_late_4"],
                    IsLate = static () => CaveList.Records.IsUnlockedInNormal,
                }
            );
    }

    private static GameObject Title()
    {
        var title = Localized("loading", TextStyles.Title with { Size = 52, Outline = 5, Drop = 5 }, TextAlign.Left)
            .Size(360, 80)
            .At(At.TopLeft, 44, 40);
        // Both effects end as they begin: the colour goes from white to gold at 0.3 and back at
        // 0.6, and the letters rise by 12 at 0.15 and are down again at 0.3. XOffset stays at zero
        // throughout.
        return title.With(
            new LoadingTitle
            {
                TitleText = title.Need<Label>(),
                Duration = 0.6f,
                TextGradient = new Gradient((0, Color.White), (0.3f, Color.Hex(0xFFD95C)), (0.6f, Color.White)),
                XOffset = Curve.Linear((0, 0), (1, 0)),
                YOffset = Curve.Smooth((0, 0), (0.15f, 12), (0.3f, 0), (1, 0)),
            }
        );
    }
}
