using Torvik.Ui;

namespace Torvik.Boot;

/// <summary>Tells a player whose progress isn't where he expects it, before he thinks it lost or loses hours.</summary>
public sealed class SaveNotices : Component
{
    private const float Duration = 8;
    private const double SecondsBetween = 300;

    private double _next;

    protected override void OnStart()
    {
        if (Application.Folders.Number > 1)
            InfoMessage.Show("progress_of_second", Duration);
    }

    protected override void OnFrame()
    {
        if (!Preferences.Store.IsRefused || Time.RealNow < _next)
            return;
        _next = Time.RealNow + SecondsBetween;
        InfoMessage.Show("progress_refused", Duration);
    }
}
