using Torvik.Conditions;
using Torvik.States;

namespace Torvik.Monetization;

/// <summary>Met once the smithy is built. Before that, a player doesn't know what he could want to buy.</summary>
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
