/*
 * Joins the places on the downloaded page with the studio's games by package. Show reads and opens
 * the page and marks each listed game as seen; a click goes from the film's name through its place
 * to the game's visit.
 */
using Device;

namespace Orlith.CrossPromo;

/// <summary>
/// All games of the studio on one page. Those that the player has are marked and start; the others lead to their store.
/// </summary>
internal sealed class MoreGamesAd(MoreGames all, Func<string, bool> isInstalled) : IAd
{
    private GamesList? _list;

    public event Action? Shown;
    public event Action? Hidden;
    public event Action? ShowFailed;
    public event Action? Clicked;

    public bool GrantReward => false;

    public void AddTrackingParam(string key, string value)
    {
        foreach (var game in all.Games.Values)
            game.AddTrackingParam(key, value);
    }

    public void Show()
    {
        if (all.Page.ReadText() is not { } text || AdPage.Parse(text) is not { } page)
        {
            // Discarded only if it can't be read or parsed. If the display gives no list, the file
            // stays.
            all.Page.Discard();
            ShowFailed?.Invoke();
            return;
        }
        _list = Handset.Current.AdDisplay.ShowList(page, isInstalled);
        if (_list == null)
        {
            ShowFailed?.Invoke();
            return;
        }
        _list.Clicked += film => Click(page.Places.First(place => place.Film == film).PlatformId);
        _list.Closed += () => Hidden?.Invoke();
        // Places whose package isn't in Games are skipped. A second Show counts no game again.
        foreach (var place in page.Places)
            all.Games.GetValueOrDefault(place.PlatformId)?.See();
        Shown?.Invoke();
    }

    public void Hide() => _list?.Close();

    private void Click(string package)
    {
        if (all.Games.TryGetValue(package, out var game))
            game.VisitAsync().Forget();
        // Raised for a package without a listed game too, and without waiting for the visit.
        Clicked?.Invoke();
    }
}
