using Torvik.Enemies.Zones.Rewards;
using Torvik.Hero;

namespace Torvik.Town.Healing;

/// <summary>Sends the nurse to the chest of a player who has beaten an important enemy.</summary>
public sealed class NurseReward : CombatZoneReward
{
    /// <summary>Seconds until she comes: the chest is there by then.</summary>
    private const float SecondsToCome = 2;

    /// <summary>
    /// The offset from the middle, where the chest is, or the same to its other side. Her ring only notices a player
    /// who walks into it.
    /// </summary>
    private static readonly Vector3 Aside = new(4.4f, 0, 1);

    protected override void SpawnReward() => Later(SecondsToCome, Summon);

    private void Summon()
    {
        if (HealerSummoner.Instance is not { } summoner || PlayerFacade.Instance is not { IsInTown: false } player)
            return;

        var middle = Transform.Position;
        var aside = player.Transform.Position.X > middle.X ? Aside with { X = -Aside.X } : Aside;
        if (Game.Current.Navigation.Sample(middle + aside, Aside.X, out var place))
            summoner.Summon(place, Angles.Look(-Vector3.UnitZ));
    }
}
