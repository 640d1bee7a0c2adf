using System.Text.Json;

namespace Device;

/// <summary>
/// What a server's page shows: one game over the whole screen, several side by side, or a list of them. A phone would have a
/// browser draw it.
/// </summary>
/// <param name="Places">From left to right.</param>
public sealed record AdPage(IReadOnlyList<AdPage.Place> Places)
{
    /// <summary>In a page's text it stands for the film that comes in a file of its own.</summary>
    public const string FilmMark = "$asset_path_0$";

    private static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web);

    /// <param name="Film">One of <see cref="AdDisplay.Creatives"/>.</param>
    /// <param name="PlatformId">The game's package. Empty where the page is shown by somebody who knows the game.</param>
    /// <param name="Store">Where the game can be had.</param>
    /// <param name="Links">Want to hear of a click on this game.</param>
    /// <param name="Views">Want to hear that this game was seen, where the page has several.</param>
    public sealed record Place(
        string Film,
        string PlatformId = "",
        string Store = "",
        IReadOnlyList<string>? Links = null,
        IReadOnlyList<string>? Views = null
    );

    /// <param name="film">Null for a page that needs none.</param>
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
