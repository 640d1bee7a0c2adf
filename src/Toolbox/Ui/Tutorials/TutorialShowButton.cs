namespace Torvik.Ui;

/// <summary>Explains something again to whoever asks.</summary>
public sealed class TutorialShowButton : UIButton
{
    public required Tutorial Tutorial { get; init; }

    /// <summary>With a <see cref="Ui.TutorialPopup"/>.</summary>
    public required WindowConfig TutorialPopup { get; init; }

    protected override void OnClicked()
    {
        base.OnClicked();
        Ui.TutorialPopup.Show(TutorialPopup, Tutorial);
    }
}
