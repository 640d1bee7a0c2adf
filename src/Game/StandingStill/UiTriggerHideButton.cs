using Torvik.Ui;

namespace Torvik.StandingStill;

/// <summary>Goes back by one screen. From the last one it goes out of the place that opened it.</summary>
public sealed class UiTriggerHideButton : UIButton
{
    protected override void OnClicked()
    {
        base.OnClicked();
        UiAnimStateMachine.SetPreviousState();
        if (UiAnimStateMachine.HistoryCount == 0)
            PlayerUiTriggerInteractor.Instance?.Hide();
    }
}
