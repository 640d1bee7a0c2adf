/*
 * Runs the base button's click handling first, then shows the configured window.
 */
namespace Torvik.Ui;

/// <summary>Opens a window.</summary>
public sealed class ShowWindowButton : UIButton
{
    public required WindowConfig WindowConfig { get; init; }

    protected override void OnClicked()
    {
        base.OnClicked();
        WindowConfig.Show();
    }
}
