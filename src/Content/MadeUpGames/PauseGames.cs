/*
 * Builds the two pieces of the pause window that promote other games. Square joins a page to a
 * HousePromotion, which gets the page to fill and to hear wishes from, and Icons stacks three icon
 * places over a button that opens the whole list. Both use the same placement name.
 */
using Orlith;
using Orlith.Advertisements;
using Orlith.CrossPromo;
using Torvik.Monetization;
using Torvik.Ui;
using static Kits.Ui;

namespace Torvik.Content.MadeUpGames;

/// <summary>The studio's other games, for players who have a moment: beside the window of the pause.</summary>
internal static class PauseGames
{
    private const string Placement = "pause";
    private const float IconSize = 66;
    private const float Gap = 12;

    /// <summary>A little film, which leads to its game.</summary>
    public static GameObject Square()
    {
        // The page passes the clicked game on as its wish. A game with an empty id yields null, so
        // no picture is built for it.
        var page = new Page<PromotedGame, object>();
        return Box()
            .Size(200, 216)[
                page.Part(
                    static game => game.Id.Length > 0 ? game : null,
                    game => AdPieces.Square(MadeUpGame.Of(game.Id), () => page.Wish(game))
                )
            ]
            .With(page)
            .With(new HousePromotion { Placement = Placement, Page = page });
    }

    /// <summary>Icons, each of another game and leading there, and the way to all of them.</summary>
    public static GameObject Icons()
    {
        // This one button is both the last in the column and known to HouseIcons.
        var all = IconButton("plus", Palette.Navy, IconSize, OpenMoreGames);
        // Four icons and three gaps make 4 * 66 + 3 * 12 = 300 units, of which the inner column
        // takes 222.
        return Column(Gap).Size(IconSize, 4 * IconSize + 3 * Gap)[
            Column(Gap)
                .Size(IconSize, 3 * IconSize + 2 * Gap)[IconPlace(1), IconPlace(2), IconPlace(3)]
                .With<InteractiveIconsUiOverlay>()
                .With(new HouseIcons { AllGames = all }),
            all
        ];

        static GameObject IconPlace(int priority) =>
            Box()
                .Size(IconSize)
                .With(
                    new InteractiveIconsUiSingleDisplay
                    {
                        LoadAdAtStart = false,
                        Priority = priority,
                        Placement = Placement,
                    }
                );
    }

    /// <summary>
    /// If the service or its controller is null, the click has no effect and no message appears.
    /// </summary>
    private static void OpenMoreGames() =>
        Core.GetService<IAdvertisementsService>()
            ?.GetCrossPromoMoreGamesController()
            ?.Show(static result =>
            {
                if (!result.WasSuccess)
                    InfoMessage.Show("more_games_away");
            });
}
