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
        factory.AddBoolStatus("Logged in", () => service.IsLoggedIn);
        factory.AddButton("Login", service.LogIn);
        var account = Handset.Current.Account;
        factory.AddSubFactory("Achievements", part => ListAchievements(part, account));
        factory.AddSubFactory(
            "Rankings",
            part =>
            {
                foreach (var (board, score) in account.Scores)
                    part.AddSubFactory($"{board}: {score}", list => ListFellowsAsync(list, service, board).Forget());
                if (account.Scores.Count == 0)
                    part.AddLabel("No scores yet.");
            }
        );
    }

    private static async Task ListFellowsAsync(ElementFactory part, IGameServicesService service, string board)
    {
        var waiting = part.AddLabel("Asking the platform...");
        var fellows = await service.GetScoresAsync(board);
        waiting.IsShown = false;
        if (fellows == null)
            part.AddLabel("No answer.");
        foreach (var fellow in fellows ?? [])
            part.AddLabel($"{fellow.Score}  {fellow.Name}");
    }

    private static void ListAchievements(ElementFactory part, PlayerAccount account)
    {
        foreach (var name in account.KnownAchievements)
        {
            var row = part.AddRow();
            row.AddButton("Set 0", () => account.ResetAchievement(name));
            row.AddButton("Set 100", () => account.ReportAchievement(name, 100));
            row.AddLabel(() => $"{name}: {account.Achievements.GetValueOrDefault(name):0}%");
        }
        part.AddConfirmation(
            "Reset all",
            () =>
            {
                foreach (var name in account.KnownAchievements)
                    account.ResetAchievement(name);
            }
        );
        part.AddLabel("This is the platform's count. The game keeps its own.").Color = UIStyles.DimColor;
    }
}
