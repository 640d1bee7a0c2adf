using System.Text;

namespace Device;

/// <summary>
/// The files that games can download from the promotion server: films, pages to show them on, and icons.
/// </summary>
/// <param name="server">The server's address, with a slash at the end.</param>
/// <param name="store">The store from which the asking player gets his games.</param>
internal sealed class PromotionFiles(
    string server,
    IReadOnlyList<string> creatives,
    string store = PromotionFiles.UsualStore
)
{
    public const string UsualStore = "android";
    public const string IconEnding = ".gif";

    private const string Films = "films/";
    private const string Pages = "pages/";
    private const string Single = Pages + "single";
    private const string Pair = Pages + "pair-";
    private const string List = Pages + "all";

    public static string PackageOf(string creative) => $"games.{creative}";

    /// <summary>The address of a film. The file holds only the name by which the screen knows the film.</summary>
    public string Film(string creative) => server + Films + creative;

    public string Icon(string creative) => server + Films + creative + IconEnding;

    /// <summary>The address of a page that shows any film that comes with it.</summary>
    public string SinglePage => server + Single;

    /// <summary>The address of a page with two games side by side. It needs no film.</summary>
    public string PairPage(string creative) => server + Pair + creative + In(store, '?');

    public string ListPage => server + List;

    public string Store(string creative) => Store(creative, store);

    public string Store(string creative, string where) => $"{server}store/{creative}{In(where, '?')}";

    public string Seen(string creative, string unit) =>
        $"{server}seen?creative={creative}-{unit}&campaign={{CAMPAIGN_ID}}";

    /// <summary>The address that counts a click and leads on to the store.</summary>
    public string Clicked(string creative, string unit) =>
        $"{server}clicked?creative={creative}-{unit}&game={creative}{In(store, '&')}";

    /// <returns>Null if there is no such file.</returns>
    public byte[]? Read(string address)
    {
        var path = address.StartsWith(server, StringComparison.Ordinal) ? address[server.Length..].Split('?')[0] : "";
        var text =
            path == Single ? new AdPage([new AdPage.Place(AdPage.FilmMark)]).Write()
            : path == List
                ? new AdPage([.. creatives.Select(static one => new AdPage.Place(one, PackageOf(one)))]).Write()
            : path.StartsWith(Pair, StringComparison.Ordinal) && creatives.Contains(path[Pair.Length..])
                ? new AdPage([PlaceOf(path[Pair.Length..]), PlaceOf(After(path[Pair.Length..]))]).Write()
            : path.StartsWith(Films, StringComparison.Ordinal) && creatives.Contains(path[Films.Length..])
                ? path[Films.Length..]
            : null;
        return text == null ? null : Encoding.UTF8.GetBytes(text);
    }

    private static string In(string store, char mark) =>
        store == UsualStore ? "" : $"{mark}store={Uri.EscapeDataString(store)}";

    private AdPage.Place PlaceOf(string creative) =>
        new(creative, PackageOf(creative), Store(creative), [Clicked(creative, "pair")], [Seen(creative, "pair")]);

    private string After(string creative) =>
        creatives.SkipWhile(one => one != creative).Skip(1).FirstOrDefault(creatives[0]);
}
