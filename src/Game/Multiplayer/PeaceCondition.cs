using Torvik.Conditions;
using Torvik.Hero;

namespace Torvik.Multiplayer;

/// <summary>
/// Met while the player neither fights, nor is in a match, nor is led to one. A player who has fainted doesn't fight
/// any more, nor does one who is shown the reward of a match.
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
