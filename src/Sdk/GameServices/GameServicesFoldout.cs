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
                    part.AddValueLabel(board, $"{score}");
                if (account.Scores.Count == 0)
                    part.AddLabel("No scores yet.");
            }
        );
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
