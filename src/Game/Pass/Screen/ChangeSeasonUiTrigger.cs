using Torvik.StandingStill;

namespace Torvik.Pass;

/// <summary>
/// Opens the screen of a certain season when the player stands still at the <see cref="UiTrigger"/> beside it.
/// </summary>
public sealed class ChangeSeasonUiTrigger : Component
{
    private UiTrigger _trigger = null!;

    public required PassSeason Season { get; init; }

    protected override void OnCreate()
    {
        _trigger = Need<UiTrigger>();
        _trigger.OnSelected.Add(ChangeSeason);
    }

    protected override void OnDestroy() => _trigger.OnSelected.Remove(ChangeSeason);

    private void ChangeSeason() => PassPanel.Instance?.ChangePass(Season);
}
