/*
 * Negates the parent's answer at each read and hands subscriptions straight to the parent, so it
 * keeps no state of its own.
 */
namespace Torvik.Conditions;

/// <summary>Met while another one is not.</summary>
public sealed class InvertedGenericCondition : Condition
{
    public Condition ParentCondition { get; set; } = null!;

    public override bool IsMet => !ParentCondition.IsMet;

    public override event Action ValueChanged
    {
        add => ParentCondition.ValueChanged += value;
        remove => ParentCondition.ValueChanged -= value;
    }
}
