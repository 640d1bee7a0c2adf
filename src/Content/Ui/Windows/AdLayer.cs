using Torvik.Content.Matches;
using Torvik.Content.Shop;
using Torvik.Content.Town;
using Torvik.Hero.Controls;
using Torvik.Monetization;
using Torvik.Ui;
using static Kits.Ui;

namespace Torvik.Content;

/// <summary>
/// The parts of the screen that advertisements need: the strip round a banner, and a cover before a film.
/// </summary>
[Content]
public static class AdLayer
{
    /// <summary>Below all screens and windows that open.</summary>
    public const int BannerOrder = CanvasLevels.Hud + 1;

    /// <summary>Canvas units from side to side that a banner needs beside backpack and way home.</summary>
    public const float RoomForBanner = 1070;

    /// <summary>
    /// Above the game's own windows, so that nothing is pressed while a film is on its way. Below the film's
    /// announcement and the special offer that can replace it.
    /// </summary>
    private const int CoverOrder = CanvasLevels.Popups - 2;

    /// <summary>The usual size of a banner, with a margin.</summary>
    private static readonly Vector2 Strip = new(480, 78);

    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Banner()
    {
        // The button closes nothing by itself, so it doesn't look as if it did.
        var close = IconButton("peace_and_quiet", Palette.Purple, 50).At(At.Right, -56);
        return Canvas("Banner Frame", BannerOrder, ScreenParts.NarrowScreen)[
            BannerPlace(
                6,
                Image(Panels.Plate)
                    .Size(Strip.X, Strip.Y)
                    .At(At.Bottom)[close]
                    .KeepSides()
                    .Slides(0, -120)
                    .Tune<UiAnimScalable>(anim =>
                    {
                        anim.StartAction = UiAnimScalable.StartState.Hidden;
                        anim.ToggleRaycast = true;
                    })
                    .With(new BannerView { CloseButton = close.Need<Button>(), SpecialOffer = SpecialOffers.Quiet })
            )
        ]
            .With<WalkThrough>()
            .With(
                new TorvikBannerController
                {
                    ShowBannerStates = [ScreenStates.Gameplay],
                    Lobby = ConnectingScreen.SearchWindow,
                }
            );
    }

    /// <summary>At the foot of the screen, beside the backpack, which stays on its side in every language.</summary>
    /// <param name="height">The height above the edge, in canvas units.</param>
    public static GameObject BannerPlace(float height, GameObject banner)
    {
        // In narrower windows its button would lie over the backpack's numbers.
        const float RoomInTheMiddle = 850;

        var place = Box()
            .Size(Strip.X, 0)
            .With(
                new ByRoom
                {
                    Needed = RoomInTheMiddle,
                    Wide = strip => strip.At(At.Bottom, -24, height),
                    Narrow = strip => strip.At(At.Bottom, -86, height),
                }
            );
        return Box().With<SafeArea>()[place[banner]].KeepSides();
    }

    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Cover()
    {
        var cover = new CanvasGroup { TakesPointer = false };
        return Canvas("Advertisement Cover", CoverOrder, ScreenParts.NarrowScreen)[
            Plain(Color.Clear).Fill().With(cover).With(new InterstitialUILocker { CanvasGroup = cover })
        ]
            .With<OpeningAds>();
    }
}
