/*
 * Ties a condition to the present level, which is read at each query, with the controller's static
 * events as the signal to look again.
 */
using Torvik.Conditions;

namespace Torvik.HardMode;

/// <summary>Met at every level above the normal one.</summary>
public sealed class HardmodeOnCondition : Condition
{
    /// <summary>
    /// Level is static, so this needs no controller instance.
    /// </summary>
    public override bool IsMet => HardModeController.Level != 0;

    protected override void OnLoad()
    {
        base.OnLoad();
        HardModeController.OnChanged += OnChanged;
        HardModeController.OnPlayedTimeline += OnChanged;
    }

    protected override void OnUnload()
    {
        base.OnUnload();
        HardModeController.OnChanged -= OnChanged;
        HardModeController.OnPlayedTimeline -= OnChanged;
    }
}
