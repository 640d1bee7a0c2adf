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
        factory.AddSubFactory("Achievements", part => ListAchievements(part, service, account));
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

    private static void ListAchievements(ElementFactory part, IGameServicesService service, PlayerAccount account)
    {
        foreach (var (name, percent) in account.Achievements)
        {
            var row = part.AddRow();
            var label = row.AddLabel($"{name}: {percent:0}%");
            row.AddButton(
                "Set 100",
                () =>
                {
                    service.ReportAchievement(name, 100);
                    label.Text = $"{name}: {account.Achievements[name]:0}%";
                }
            );
        }
        part.AddLabel("Reported ones are listed. The platform takes nothing back.").Color = UIStyles.DimColor;
    }
}
