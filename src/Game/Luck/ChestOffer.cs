using Torvik.Items;
using Torvik.Ui;

namespace Torvik.Luck;

/// <summary>The chest in front of which the player stands.</summary>
/// <param name="Kind">The id, as in "jam_crate"; it also names icon and text.</param>
/// <param name="Content">The content that is certain.</param>
/// <param name="Price">The price; null for a free chest.</param>
/// <param name="HasFilm">True if a film, that is a video advertisement, opens it, too.</param>
/// <param name="IsFilmFree">True if it opens without watching a film: there are none, or one was already seen.</param>
/// <param name="Chances">The chances of common, rare, epic and legendary cards, from 0 to 1.</param>
public sealed record ChestOffer(
    string Kind,
    IReadOnlyList<Prize> Content,
    Cost? Price,
    bool HasFilm,
    bool IsFilmFree,
    IReadOnlyList<float> Chances
);

/// <param name="Offer">The chest; null while the player stands in front of none.</param>
public sealed record ChestInReach(ChestOffer? Offer);

/// <summary>The ways in which the player can open a chest.</summary>
public enum ChestWish
{
    Open,
    Pay,
    WatchFilm,
    Leave,
}
