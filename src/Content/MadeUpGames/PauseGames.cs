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
    private const string Placement = "pause";
    private const float IconSize = 66;
    private const float Gap = 12;

    /// <summary>A little film, which leads to its game.</summary>
    public static GameObject Square() =>
        Place(AdUnit.EmbeddedSquare, static (game, click) => AdPieces.Square(MadeUpGame.Of(game.Id), click))
            .Size(200, 216);

    /// <summary>Icons, each of another game and leading there, and the way to all of them.</summary>
    public static GameObject Icons()
    {
        return Column(Gap).Size(IconSize, 4 * IconSize + 3 * Gap)[
            Place(AdUnit.InteractiveIcon, Icon).Size(IconSize),
            Place(AdUnit.InteractiveIcon, Icon).Size(IconSize),
            Place(
                    AdUnit.InteractiveIcon,
                    static (game, click) =>
                        Box()[
                            Icon(game, click),
                            IconButton("plus", Palette.Navy, IconSize, OpenMoreGames).At(At.Bottom, 0, -IconSize - Gap)
                        ]
                )
                .Size(IconSize)
        ];

        static GameObject Icon(PromotedGame game, Action click) => AdPieces.LivelyIcon(game.Icon!, click).Fill();
    }

    private static GameObject Place(AdUnit unit, Func<PromotedGame, Action, GameObject> draw)
    {
        var page = new Page<PromotedGame, object>();
        return Box()[
            page.Part(static game => game.Id.Length > 0 ? game : null, game => draw(game, () => page.Wish(game)))
        ]
            .With(page)
            .With(
                new HousePromotion
                {
                    Unit = unit,
                    Placement = Placement,
                    Page = page,
                }
            );
    }

    private static void OpenMoreGames() =>
        Core.GetService<IAdvertisementsService>()
            ?.GetCrossPromoMoreGamesController()
            ?.Show(static result =>
            {
                if (!result.WasSuccess)
                    InfoMessage.Show("more_games_away");
            });
}
