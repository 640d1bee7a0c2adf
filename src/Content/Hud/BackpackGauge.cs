/*
 * Builds the backpack gauge of the play screen and the small prices that rise beside it. Build
 * stacks the bar, the backpack and the text, then hands them to BackpackFillView, which drives
 * them. BackpackPickedOreManager takes its prices from the OreDisplays pool, whose objects are
 * made by OreDisplay and go back to the same pool through ReturnToPool.
 */
using Oskel;
using Torvik.Content.Sounds;
using Torvik.Hud;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content;

/// <summary>The glass in which the ore of the backpack rises.</summary>
[Content]
public static class BackpackGauge
{
    private static readonly Color Glow = Color.Hex(0xFFC83C).WithAlpha(0.75f);

    /// <summary>
    /// OreDisplay is handed over as a method and not called here, since it asks for OreDisplays
    /// itself.
    /// </summary>
    public static PoolData OreDisplays => Assets.Asset<PoolData>(pool => pool.Reference = OreDisplay);

    /// <summary>The value of a piece of ore, rising beside the gauge.</summary>
    [Unseen]
    public static GameObject OreDisplay()
    {
        var icon = Icon("pennystone", 34);
        var price = Text("", TextStyles.Gold with { Size = 20 });
        var moving = Row(4)
            .FitContent()
            .At(At.Center)[icon, price]
            .With<UiAnimScalable>(anim =>
            {
                anim.Channels = UiChannels.Pos | UiChannels.Alpha;
                // The hidden pose is the end of the flight: hiding the price is what moves it by
                // 96 and fades it out.
                anim.Hidden = new UiPose { Pos = new(0, 96), Alpha = 0 };
                anim.HideDuration = 1.1f;
                // The curves give the share of the way to the hidden pose. Over 1.1 seconds the
                // price stays solid until 0.5 × 1.1 = 0.55 and is gone at 0.8 × 1.1 = 0.88.
                anim.HideCurves = new UiCurves
                {
                    Pos = Motion.Brake,
                    Alpha = Curve.Linear((0, 0), (0.5f, 0), (0.8f, 1), (1, 1)),
                };
            });
        // The object returns to its pool after 1 second, before the movement of 1.1 seconds is
        // over. That isn't seen, as the price has faded by 0.88. Keep the delay behind the fade if
        // either is changed.
        return new GameObject("Ore")
        {
            new ReturnToPool { Data = OreDisplays, Delay = 1 },
            new BackpackOreDisplay
            {
                Anim = moving.Need<UiAnimScalable>(),
                Price = price.Need<Label>(),
                Image = icon.Need<Image>(),
            },
        }.Size(100, 40)[moving];
    }

    /// <summary>
    /// Carries no scene attribute, so the caller has to place what it returns. The gauge belongs to
    /// two states, Gameplay and BackpackOnly.
    /// </summary>
    internal static GameObject Build()
    {
        // Filled from the bottom, so that a larger share stands higher in the track.
        var fill = Image(Panels.Bar(Palette.Gold)).Fill(3).Tune<Image>(image => image.Fill = Fill.FromBottom);
        // The glow reaches 1 beyond the track and the fill stays 3 within it. It starts hidden,
        // like the glow behind the backpack, and BackpackFillView holds both.
        var barGlow = Icon(Panels.Selection, 0).Fill(-1).Hidden();
        // The bar stands on top of the backpack: ore that rises behind the backpack would not be seen.
        var bar = Image(Panels.Track).Size(44, 140).At(At.Bottom, 0, 110)[fill, barGlow];
        var text = Text("", TextStyles.Number).Fill((12, 0, 12, 2));
        var iconGlow = Light(Panels.Glow, 190, Glow)
            .At(At.Center)
            .With<Floating>(glow => (glow.Breath, glow.Period) = (0.12f, 0.9f))
            .Hidden();
        var icon = Icon("backpack", 92).At(At.Center).Center();
        // The sign hangs on the bar, not on the gauge, so it moves with the bar's upper end. It is
        // 36 high and begins 44 above that end, which leaves a gap of 8. It starts hidden and is
        // shown through FullAnims.
        var full = Image(Panels.Badge(Palette.Red))
            .Size(92, 36)
            .At(At.Top, 0, -44)[Localized("backpack_full", TextStyles.ButtonSmall).Fill((8, 0, 8, 2))]
            .Pops()
            .Tune<UiAnimScalable>(anim => anim.StartAction = UiAnimScalable.StartState.Hidden);
        // The order of the children is the order of drawing. The backpack reaches up to 26 + 50 +
        // 46 = 122 and the bar begins at 110, so the backpack covers the bar's lowest 12. At its
        // greatest height of 220 the bar ends at 330, the height of the whole object.
        var gauge = SeenThrough(
            Box()[
                bar[full],
                Box().Size(130, 100).At(At.Bottom, 0, 26)[iconGlow, icon],
                Image(Panels.Plate).Size(126, 34).At(At.Bottom)[text]
            ]
        );
        // A player who drags from here walks.
        gauge.Need<CanvasGroup>().TakesPointer = false;
        // Two things come from this call: the object, which has to be placed among the children,
        // and the player in it, which goes to FullSound.
        var sound = GameSounds.BackpackFull.ToObject(out var lastPiece);
        return new GameObject("Backpack")
            .Size(130, 330)
            .At(At.BottomRight, 22, 20)[
                gauge,
                // Drawn over the cup of tea.
                new GameObject("Collected")
                {
                    // Only a few prices that can be read, none in another's way, and none long after the last blow.
                    new BackpackPickedOreManager
                    {
                        // The same pool to which ReturnToPool gives the prices back. With another
                        // one here, they would not return to where they were taken from.
                        OreDisplayPool = OreDisplays,
                        MaxSpawnPositionErrorY = 0,
                        NewTileInterval = .3f,
                        MaxFeeds = 1,
                        StartSkippingWhenQueueIsLargerThan = 4,
                        HowMuchToSkip = 3,
                    },
                }
                    .Size(10, 10)
                    .At(At.Bottom, -100, 232),
                sound
            ]
            .With(
                new BackpackFillView
                {
                    MinHeight = 130,
                    // Its sign stays under four rows of the dock.
                    MaxHeight = 220,
                    Bar = bar,
                    Text = text.Need<Label>(),
                    FillImg = fill.Need<Image>(),
                    BackpackPicture = Kits.Icons.Backpack,
                    CurrencyAnimTargetPoint = icon,
                    FullAnims = [full.Need<UiAnimScalable>()],
                    IconGlow = iconGlow,
                    BarGlow = barGlow,
                    FullSound = lastPiece,
                }
            )
            .Slides(170, 0)
            .In(ScreenStates.Gameplay, ScreenStates.BackpackOnly);
    }
}
