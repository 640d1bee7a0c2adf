namespace Torvik.Ui;

/// <summary>Keeps an animation in its hidden pose in languages that begin on the right.</summary>
public sealed class NotFromRight : OverrideUiAnimStateToggler
{
    protected override bool IsMet => Canvases.Current.IsFromRight;
}
