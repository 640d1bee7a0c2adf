using Torvik.Conditions;

namespace Torvik.Relics;

/// <summary>Met once the player has found any part of any relic.</summary>
public sealed class IsAnyRelicFoundCondition : Condition
{
    public override bool IsMet => RelicDataSaver.Instance.TotalFoundRelics > 0;

    protected override void OnLoad()
    {
        base.OnLoad();
        RelicPartTemplate.FoundRelicsCountChanged += OnChanged;
    }

    protected override void OnUnload()
    {
        base.OnUnload();
        RelicPartTemplate.FoundRelicsCountChanged -= OnChanged;
    }
}
