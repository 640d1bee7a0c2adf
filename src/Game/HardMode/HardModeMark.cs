namespace Torvik.HardMode;

/// <summary>Shows an object at the hard level only, such as a seal on a door. Matches have no such level.</summary>
public sealed class HardModeMark : Component
{
    public required GameObject Shown { get; set; }

    protected override void OnEnable()
    {
        HardModeController.OnChanged += Refresh;
        HardModeController.OnPlayedTimeline += Refresh;
        Refresh();
    }

    protected override void OnDisable()
    {
        HardModeController.OnChanged -= Refresh;
        HardModeController.OnPlayedTimeline -= Refresh;
    }

    private void Refresh() => Shown.Active = HardModeController.Level > 0 && NetworkRunner.Current is null;
}
