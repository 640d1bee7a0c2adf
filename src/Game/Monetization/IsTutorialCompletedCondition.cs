using Torvik.Conditions;
using Torvik.States;

namespace Torvik.Monetization;

/// <summary>Met once the smithy stands: nobody is sold anything before he knows what he would want.</summary>
public sealed class IsTutorialCompletedCondition : Condition
{
    public override bool IsMet => Beginning.IsOver;

    protected override void OnLoad()
    {
        base.OnLoad();
        Beginning.Ended += OnChanged;
    }

    protected override void OnUnload()
    {
        base.OnUnload();
        Beginning.Ended -= OnChanged;
    }
}
