using Torvik.Ui;

namespace Torvik.Boot;

/// <summary>
/// Tells a player whose progress isn't where he expects it, before he believes that it is lost, or loses hours.
/// </summary>
public sealed class SaveNotices : Component
{
    private const float Duration = 8;
    private const float SecondsBetween = 300;

    protected override void OnStart() => Tell().Forget();

    private async Job Tell()
    {
        // Behind the first questions, players could not read them.
        await Until(static () => LoadingPage.Instance?.IsActive != true);
        if (Application.Folders.Number > 1)
            InfoMessage.Show("progress_of_second", Duration);
        while (true)
        {
            await Until(static () => Preferences.Store.IsRefused);
            InfoMessage.Show("progress_refused", Duration);
            await RealSeconds(SecondsBetween);
        }
    }
}
