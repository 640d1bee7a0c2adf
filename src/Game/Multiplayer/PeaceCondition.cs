using Torvik.Conditions;
using Torvik.Hero;

namespace Torvik.Multiplayer;

/// <summary>
/// Met while the player fights nobody, and is neither in a match nor led to one. Whoever has fainted doesn't fight any more, nor
/// does anybody who is handed the reward of a match.
/// </summary>
public sealed class PeaceCondition : Condition
{
    public override bool IsMet =>
        GameOverRewardView.Instance is { IsShown: true }
        || !MultiplayerGame.IsUnderWay
            && (
                PlayerFacade.Instance is not { Health.IsDead: false } player
                || !(player.IsInCombat || player.IsInCombatZone)
            );
}
