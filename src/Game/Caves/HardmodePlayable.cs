using Torvik.HardMode;

namespace Torvik.Caves;

/// <summary>
/// The intro of hard mode: it keeps the first hall loaded until the player has come there and seen it.
/// </summary>
public sealed class HardmodePlayable : Component
{
    public required CaveHubSwitch Halls { get; set; }

    /// <summary>
    /// The scene. Its timeline calls <see cref="GenericSwitchCutscene.OnSwitchFromTimeline"/> when the rent doubles.
    /// </summary>
    public required GenericSwitchCutscene Cutscene { get; set; }

    /// <summary>The cave with which the hard level begins.</summary>
    public required CaveLoadSettings SettingsToUnlock { get; set; }

    public void PlayTimeline()
    {
        if (HardModeController.Instance is not { PlayedTimeline: false } controller)
            return;

        controller.SetLevelWithoutEvent(HardModeController.MaxLevels);
        controller.PlayedTimeline = true;
        SettingsToUnlock.Unlock();
    }

    protected override void OnEnable() => HardModeController.OnUnlocked += BlockSwitch;

    protected override void OnStart()
    {
        if (HardModeController.Instance is { Unlocked: true, PlayedTimeline: false })
            BlockSwitch();
    }

    protected override void OnDisable() => HardModeController.OnUnlocked -= BlockSwitch;

    private void BlockSwitch()
    {
        Halls.SwitchNoMatterWhat(0);
        Halls.DisableSwitching();
        Cutscene.SetupCutscene(PlayTimeline, static () => { });
    }
}
