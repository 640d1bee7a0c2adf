using Torvik.Ui;

namespace Torvik.Boot;

/// <summary>Tells whoever plays on while the disk takes nothing, before hours are lost.</summary>
public sealed class RefusedSaves : Component
{
    private const double SecondsBetween = 300;

    private double _next;

    protected override void OnFrame()
    {
        if (!Preferences.Store.IsRefused || Time.RealNow < _next)
            return;
        _next = Time.RealNow + SecondsBetween;
        InfoMessage.Show("progress_refused", duration: 8);
    }
}
