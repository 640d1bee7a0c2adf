namespace Torvik.Ui;

/// <summary>Shows an explanation again when the player asks for it.</summary>
public sealed class TutorialShowButton : UIButton
{
    public required Tutorial Tutorial { get; init; }

    /// <summary>The window that shows it. It needs a <see cref="Ui.TutorialPopup"/>.</summary>
    public required WindowConfig TutorialPopup { get; init; }

    protected override void OnClicked()
    {
        base.OnClicked();
        Ui.TutorialPopup.Show(TutorialPopup, Tutorial);
    }
}
