namespace Torvik.Conditions;

/// <summary>Several conditions as one. It reports a change of any of them.</summary>
public sealed class ConditionGroup : Condition
{
    private bool _isAsking;

    public List<ToggledCondition> Conditions { get; set; } = [];

    public ConditionDependency Dependency { get; set; }

    /// <summary>The result that the combination has to have; an empty group always has it.</summary>
    public bool ValueForConditions { get; set; } = true;

    public override bool IsMet
    {
        get
        {
            BeginAsking();
            try
            {
                return Conditions.Count == 0 ? ValueForConditions : Combine() == ValueForConditions;
            }
            finally
            {
                _isAsking = false;
            }
        }
    }

    public override event Action ValueChanged
    {
        add => ForEach(condition => condition.ValueChanged += value);
        remove => ForEach(condition => condition.ValueChanged -= value);
    }

    private void BeginAsking()
    {
        if (_isAsking)
            throw new InvalidOperationException($"{this} contains itself.");
        _isAsking = true;
    }

    private void ForEach(Action<Condition> call)
    {
        BeginAsking();
        try
        {
            foreach (var entry in Conditions)
                call(entry.Condition);
        }
        finally
        {
            _isAsking = false;
        }
    }

    private bool Combine()
    {
        // A single condition that is met decides an "or", and a single one that isn't met decides an "and".
        var decisive = Dependency == ConditionDependency.Or;
        foreach (var entry in Conditions)
            if (entry.IsMet == decisive)
                return decisive;
        return !decisive;
    }
}

/// <summary>A member of a group.</summary>
/// <param name="ValueForCondition">The answer that the condition has to give.</param>
public sealed record ToggledCondition(Condition Condition, bool ValueForCondition = true)
{
    public bool IsMet => Condition.IsMet == ValueForCondition;
}

public enum ConditionDependency
{
    Or,
    And,
}
