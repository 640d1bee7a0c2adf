namespace Torvik.Conditions;

/// <summary>
/// Makes its calls once if its condition is met from the start. Otherwise it waits, and makes them at every change of any
/// condition while its own is met. So it suits what may happen again, not rewards.
/// </summary>
public sealed class ConditionGroupAction : Component
{
    private bool _isActing;

    public required Condition Condition { get; init; }
    public Signal OnConditionsMet { get; init; } = [];

    /// <returns>Whether it is met, and the calls were made.</returns>
    public bool CheckCondition()
    {
        // The calls may change conditions themselves.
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
