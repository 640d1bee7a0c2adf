using Orlith;
using Orlith.Advertisements;
using Orlith.CrossPromo;
using Torvik.Monetization;
using Torvik.Ui;
using static Kits.Ui;

namespace Torvik.Content.MadeUpGames;

/// <summary>The studio's other games, for whoever has a moment: beside the window of the pause.</summary>
internal static class PauseGames
{
    /// <summary>A little film, which leads to its game.</summary>
    public static GameObject Square() =>
        Place(AdUnit.EmbeddedSquare, static (game, click) => AdPieces.Square(MadeUpGame.Of(game.Id), click))
            .Size(200, 216);

    /// <summary>An icon, which leads to all games.</summary>
    public static GameObject Icon() =>
        Place(AdUnit.InteractiveIcon, static (game, _) => AdPieces.LivelyIcon(game.Icon!, OpenMoreGames)).Size(84, 84);

    private static GameObject Place(AdUnit unit, Func<PromotedGame, Action, GameObject> draw)
    {
        var page = new Page<PromotedGame, object>();
        return Box()[
            page.Part(static game => game.Id.Length > 0 ? game : null, game => draw(game, () => page.Wish(game)))
        ]
            .With(page)
            .With(new HousePromotion { Unit = unit, Page = page });
    }

    private static void OpenMoreGames() =>
        Core.GetService<IAdvertisementsService>()
            ?.GetAdUnitController<IMoreGamesAdResult>()
            ?.Show(static result =>
            {
                if (!result.WasSuccess)
                    InfoMessage.Show("more_games_away");
            });
}
