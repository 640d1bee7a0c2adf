using Torvik.Conditions;
using Torvik.Town;

namespace Torvik.Monetization;

/// <summary>Met once the smithy stands: nobody is sold anything before he knows what he would want.</summary>
public sealed class SettledCondition : Condition
{
    public override bool IsMet => Blacksmith.IsBuild;

    protected override void OnLoad()
    {
        base.OnLoad();
        Blacksmith.Built += OnChanged;
    }

    protected override void OnUnload()
    {
        base.OnUnload();
        Blacksmith.Built -= OnChanged;
    }
}
