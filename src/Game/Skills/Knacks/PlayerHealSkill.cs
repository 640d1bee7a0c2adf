using Torvik.Hero;

namespace Torvik.Skills.Knacks;

/// <summary>Heals the player fully. It is only offered to a player who needs it.</summary>
public sealed class PlayerHealSkill : PlayerDependentSkill
{
    private const float Needy = .5f;

    public override bool IsAvailable => base.IsAvailable && PlayerFacade.Instance is { Health.Percent: <= Needy };

    protected override void OnActivated() => PlayerFacade.Instance?.Health.HealFully();

    protected override void OnUpgraded() => OnActivated();

    protected override void OnDeactivated() { }
}
