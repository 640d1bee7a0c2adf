using Torvik.Conditions;
using Torvik.Hero;
using Torvik.Multiplayer;

namespace Torvik.Monetization;

/// <summary>
/// Met while the player fights nobody, and is neither in a match nor led to one. Whoever has fainted doesn't fight any more.
/// </summary>
public sealed class PeaceCondition : Condition
{
    public override bool IsMet =>
        !MultiplayerGame.IsUnderWay
        && (
            PlayerFacade.Instance is not { Health.IsDead: false } player
            || !(player.IsInCombat || player.IsInCombatZone)
        );
}
