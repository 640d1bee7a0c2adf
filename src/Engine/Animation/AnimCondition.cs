namespace Engine;

/// <summary>All its tests must hold: Attacking &amp; Index == 2 &amp; When.End.</summary>
public sealed class AnimCondition
{
    private AnimCondition(ConditionTest[] tests) => Tests = tests;

    internal AnimCondition(AnimParameter? parameter, Comparison how, float value) =>
        Tests = [new(parameter, how, value)];

    internal ConditionTest[] Tests { get; }

    public static AnimCondition operator &(AnimCondition first, AnimCondition second) =>
        new([.. first.Tests, .. second.Tests]);
}

internal readonly record struct ConditionTest(AnimParameter? Parameter, Comparison How, float Value)
{
    /// <summary>Depends on how far the clip has come.</summary>
    public bool IsTimed => How is Comparison.ClipEnded or Comparison.ClipReached;
}

internal enum Comparison
{
    Above,
    Below,
    Equal,
    Different,
    ClipEnded,
    ClipReached,
    Always,
}
