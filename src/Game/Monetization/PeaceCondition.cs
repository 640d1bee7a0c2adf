using Torvik.Conditions;
using Torvik.Hero;

namespace Torvik.Monetization;

/// <summary>Met while the player fights nobody. Whoever has fainted doesn't any more.</summary>
public sealed class PeaceCondition : Condition
{
    public override bool IsMet =>
        PlayerFacade.Instance is not { Health.IsDead: false } player || !(player.IsInCombat || player.IsInCombatZone);
}
