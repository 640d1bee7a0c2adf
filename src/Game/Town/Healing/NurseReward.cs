using Torvik.Enemies.Zones.Rewards;
using Torvik.Hero;

namespace Torvik.Town.Healing;

/// <summary>Whoever has beaten somebody important finds the nurse beside the chest.</summary>
public sealed class NurseReward : CombatZoneReward
{
    /// <summary>The chest is there by then.</summary>
    private const float SecondsToCome = 2;

    /// <summary>
    /// From the middle, where the chest stands, or as far to its other side: her ring notices only who walks into it.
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
