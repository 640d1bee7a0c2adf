using System.Text.Json;

namespace Device;

/// <summary>
/// The content of a server's page: one game over the whole screen, several side by side, or a list of them. On a phone
/// a browser would draw it.
/// </summary>
/// <param name="Places">The games, from left to right.</param>
public sealed record AdPage(IReadOnlyList<AdPage.Place> Places)
{
    /// <summary>Stands in a page's text for the film, which comes in a file of its own.</summary>
    public const string FilmMark = "$asset_path_0$";

    private static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web);

    /// <param name="Film">The game's film, one of <see cref="AdDisplay.Creatives"/>.</param>
    /// <param name="PlatformId">The game's package. It is empty if the code that shows the page knows the game.</param>
    /// <param name="Store">The address where the player can get the game.</param>
    /// <param name="Links">The addresses to call when the player clicks on this game.</param>
    /// <param name="Views">The addresses to call when this game was seen, for a page with several games.</param>
    public sealed record Place(
        string Film,
        string PlatformId = "",
        string Store = "",
        IReadOnlyList<string>? Links = null,
        IReadOnlyList<string>? Views = null
    );

    /// <param name="film">The film for the page; null if the page needs none.</param>
    /// <returns>Null if the text is no page.</returns>
    public static AdPage? Parse(string text, string? film = null)
    {
        try
        {
            var places = JsonSerializer.Deserialize<Place?[]>(text, Format);
            if (places is not { Length: > 0 } || places.Any(static place => place?.Film is null or ""))
                return null;
            return new AdPage([
                .. places.Select(place => place!.Film == FilmMark ? place with { Film = film ?? "" } : place),
            ]);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    internal string Write() => JsonSerializer.Serialize(Places, Format);
}
