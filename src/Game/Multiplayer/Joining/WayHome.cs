using Sessions;
using Torvik.Boot;
using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>Brings the player back into the town after a match, and tells him why that has ended.</summary>
internal static class WayHome
{
    public static MatchNews NewsOf(EndReason reason) =>
        reason switch
        {
            EndReason.Ok => MatchNews.Left,
            EndReason.IncompatibleConfiguration => MatchNews.OtherRules,
            EndReason.Dismissed => MatchNews.Dismissed,
            EndReason.Full => MatchNews.Taken,
            EndReason.Closed => MatchNews.NobodyCame,
            EndReason.NotFound => MatchNews.IsOver,
            EndReason.TimedOut => MatchNews.LineIsDead,
            EndReason.Refused => MatchNews.NoServer,
            _ => MatchNews.Failed,
        };

    /// <summary>Loads the town, from the map of a match.</summary>
    public static void Load()
    {
        WindowsManager.Generic.LoadingWindow.Show(new(Duration: 0));
        ConnectingWindow.TryHiding();
        Analytics.GameEvents.CameHome();
        GameLoader.Load();
    }

    /// <summary>
    /// Tells the player the news as soon as he can read it. The curtain, while it rises, says the same.
    /// </summary>
    public static async Task Tell(MatchNews news)
    {
        await Frames.Until(static () =>
            LoadingPage.Instance?.IsActive != true && ConnectingWindow.Instance?.UIAnimation.IsAnimating != true
        );
        InfoMessage.Show(news.Key());
    }
}
