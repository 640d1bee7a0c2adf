namespace Torvik.Conditions;

/// <summary>
/// Makes its calls once if its condition is met from the start. Otherwise it makes them at each change of the condition
/// that leaves it met. So it suits things that may happen again, not rewards.
/// </summary>
public sealed class ConditionGroupAction : Component
{
    private bool _isActing;

    public required Condition Condition { get; init; }
    public Signal OnConditionsMet { get; init; } = [];

    /// <returns>True if the condition is met and the calls were made.</returns>
    public bool CheckCondition()
    {
        // The calls may change the condition themselves.
        if (_isActing || !Condition.IsMet)
            return false;

        _isActing = true;
        try
        {
            OnConditionsMet.Raise();
        }
        finally
        {
            _isActing = false;
        }
        return true;
    }

    protected override void OnStart()
    {
        if (!CheckCondition())
            Condition.Changed += OnConditionChanged;
    }

    protected override void OnDestroy() => Condition.Changed -= OnConditionChanged;

    private void OnConditionChanged() => CheckCondition();
}
