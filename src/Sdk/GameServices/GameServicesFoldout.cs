/*
 * Builds the testers' page for the player's account with the platform. FillContent fetches the
 * service once and hands it to the helpers and buttons, or shows a single label if there is none.
 * The achievements and leaderboards on the page are those listed in GameServicesConfigNode, not
 * those the platform knows. Rankings and server access are asked for asynchronously and add their
 * results to the page when the answers come.
 */
using Device;
using Orlith.TesterGUI;

namespace Orlith.GameServices;

/// <summary>The player's account with the platform.</summary>
public sealed class GameServicesFoldout : ITesterGUIFoldout
{
    public string Name => "Game Services";

    public void FillContent(ElementFactory factory)
    {
        if (Core.GetService<IGameServicesService>() is not { } service)
        {
            factory.AddLabel("No game services.");
            return;
        }
        // Given as functions and not as values, so that the page can follow a login that happens
        // after it was built.
        factory.AddBoolStatus("Logged in", () => service.IsLoggedIn);
        factory.AddLabel(() => $"Name: {service.DisplayName}");
        factory.AddLabel(() => $"PlayerID: {service.PlayerID}");
        var row = factory.AddRow();
        row.AddButton("Login", service.LogIn);
        row.AddButton("ShowAchievements", service.ShowAchievements);
        row.AddButton("ShowLeaderboards", () => service.ShowLeaderboards());
        factory.AddButton("Request server access", () => RequestAccessAsync(factory, service).Forget());
        var settings = Core.Config.GetConfigNode<GameServicesConfigNode>();
        factory.AddSubFactory("Achievements", part => ListAchievements(part, service, settings.AndroidAchievements));
        factory.AddSubFactory(
            "Rankings",
            part =>
            {
                foreach (var board in settings.AndroidLeaderboards)
                    part.AddSubFactory(
                        $"Open {board.Name}",
                        list => ListFellowsAsync(list, service, board.Name).Forget()
                    );
            }
        );
    }

    /// <summary>Requests the code. It lets others act for the player, so not even testers see it.</summary>
    private static async Task RequestAccessAsync(ElementFactory factory, IGameServicesService service)
    {
        var code = await service.RequestServerSideAccessAsync(forceRefresh: true);
        // Only the length of the code is used; it is empty before the player has signed in.
        factory.LogResult(code.Length > 0 ? "The platform has given a code." : "No code without a player.");
    }

    /// <summary>
    /// Rank and scores are asked one after the other, so the waiting label stays until both have
    /// answered.
    /// </summary>
    private static async Task ListFellowsAsync(ElementFactory part, IGameServicesService service, string board)
    {
        var waiting = part.AddLabel("Asking the platform...");
        var rank = await service.GetWorldRankAsync(board);
        var fellows = await service.GetScoresAsync(board);
        waiting.IsShown = false;
        part.AddLabel(rank == null ? "No rank yet." : $"World rank: {rank}");
        // No answer and no scores differ: null gets this label, while an empty list adds nothing.
        if (fellows == null)
            part.AddLabel("No answer.");
        foreach (var fellow in fellows ?? [])
            part.AddLabel($"{fellow.Score}  {fellow.Name}");
    }

    private static void ListAchievements(
        ElementFactory part,
        IGameServicesService service,
        List<GameServicesDataContainer> achievements
    )
    {
        // Resetting and reading progress go to the account directly, by the platform's id, as the
        // service offers neither. Reporting goes through the service, by the game's name.
        var account = Handset.Current.Account;
        foreach (var one in achievements)
        {
            var row = part.AddRow();
            row.AddButton("Set 0", () => account.ResetAchievement(one.Id));
            row.AddButton("Set 100", () => service.ReportAchievement(one.Name, 100));
            // Divides the platform's percentage by 100, so that 100 gives a bar of 1; an
            // achievement without an entry gives 0.
            row.AddProgressBar(one.Name, () => account.Achievements.GetValueOrDefault(one.Id) / 100);
        }
        part.AddConfirmation(
            "Reset all",
            () =>
            {
                // Resets the achievements of the configuration only; others on the platform stay
                // as they are.
                foreach (var one in achievements)
                    account.ResetAchievement(one.Id);
            }
        );
        part.AddLabel("This is the platform's count. The game keeps its own.").Color = UIStyles.DimColor;
    }
}
