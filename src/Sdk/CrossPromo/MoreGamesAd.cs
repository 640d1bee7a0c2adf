using Device;

namespace Orlith.CrossPromo;

/// <summary>All games of the studio on one page. Each click counts for its own game.</summary>
internal sealed class MoreGamesAd(IReadOnlyList<PromotedAd> games) : IAd
{
    private GamesList? _page;

    public event Action? Shown;
    public event Action? Hidden;
    public event Action? ShowFailed;
    public event Action? Clicked;

    public bool IsOffline => games[0].IsOffline;

    public bool GrantReward => false;

    public void AddTrackingParam(string key, string value)
    {
        foreach (var game in games)
            game.AddTrackingParam(key, value);
    }

    public void Show()
    {
        _page = Handset.Current.AdDisplay.ShowList(games.Select(static game => game.Picture));
        if (_page == null)
        {
            ShowFailed?.Invoke();
            return;
        }
        _page.Clicked += Click;
        _page.Closed += () => Hidden?.Invoke();
        foreach (var game in games)
            game.Show();
        Shown?.Invoke();
    }

    public void Hide() => _page?.Close();

    private void Click(string picture)
    {
        games.First(game => game.Picture == picture).Click();
        Clicked?.Invoke();
    }
}
