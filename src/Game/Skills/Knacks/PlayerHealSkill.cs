using Torvik.Hero;

namespace Torvik.Skills.Knacks;

/// <summary>Makes up for everything at once. Only offered to whoever needs it.</summary>
public sealed class PlayerHealSkill : PlayerDependentSkill
{
    private const float Needy = .5f;

    public override bool IsAvailable => base.IsAvailable && PlayerFacade.Instance is { Health.Percent: <= Needy };

    protected override void OnActivated() => PlayerFacade.Instance?.Health.HealFully();

    protected override void OnUpgraded() => OnActivated();

    protected override void OnDeactivated() { }
}
