using Torvik.Items;
using Torvik.Ui;

namespace Torvik.Luck;

/// <summary>A chest before which the player stands.</summary>
/// <param name="Kind">Id, as in "jam_crate"; also names its icon and its text.</param>
/// <param name="Content">What the player can count on.</param>
/// <param name="Price">Null for a free one.</param>
/// <param name="HasFilm">A film opens it too.</param>
/// <param name="IsFilmFree">It opens without one: there are none, or one was seen already.</param>
/// <param name="Chances">The chances of common, rare, epic and legendary cards, from 0 to 1.</param>
public sealed record ChestOffer(
    string Kind,
    IReadOnlyList<Prize> Content,
    Cost? Price,
    bool HasFilm,
    bool IsFilmFree,
    IReadOnlyList<float> Chances
);

/// <param name="Offer">Null while the player stands in front of none.</param>
public sealed record ChestInReach(ChestOffer? Offer);

/// <summary>How the player wants to open a chest.</summary>
public enum ChestWish
{
    Open,
    Pay,
    WatchFilm,
    Leave,
}
