using Torvik.Localization;
using Torvik.Ui;

namespace Torvik.Caves;

/// <summary>Shows the name of a floor in the largest letters of the game when its rune is found.</summary>
public sealed class FloorNotice : MonoSingleton<FloorNotice>
{
    private const float SecondsShown = 3.6f;

    public required UiAnimScalable Panel { get; init; }
    public required Label Place { get; init; }

    public void Show(CaveLoadSettings cave)
    {
        Place.Text = LocalizationController.GetString(cave.LocalizationId, "");
        Panel.Show();
        CancelCalls();
        Later(SecondsShown, Panel.Hide);
    }
}
