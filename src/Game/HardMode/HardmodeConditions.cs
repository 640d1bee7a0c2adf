/*
 * Turns two saved flags of the hard mode controller into conditions: IsMet reads the flag afresh,
 * and the controller's static event, hooked up from load to unload, passes its change on.
 */
using Torvik.Conditions;

namespace Torvik.HardMode;

/// <summary>Met once hard mode has been unlocked.</summary>
public sealed class HardmodeUnlockedCondition : Condition
{
    public override bool IsMet => HardModeController.Instance is { Unlocked: true };

    protected override void OnLoad()
    {
        base.OnLoad();
        // Raised only when the flag turns from false to true, after it is stored, so IsMet already
        // sees the new value.
        HardModeController.OnUnlocked += OnChanged;
    }

    protected override void OnUnload()
    {
        base.OnUnload();
        HardModeController.OnUnlocked -= OnChanged;
    }
}

/// <summary>Met once the intro of hard mode has been seen.</summary>
public sealed class HardmodePlayedTimelineCondition : Condition
{
    public override bool IsMet => HardModeController.Instance is { PlayedTimeline: true };

    protected override void OnLoad()
    {
        base.OnLoad();
        HardModeController.OnPlayedTimeline += OnChanged;
    }

    protected override void OnUnload()
    {
        base.OnUnload();
        HardModeController.OnPlayedTimeline -= OnChanged;
    }
}
