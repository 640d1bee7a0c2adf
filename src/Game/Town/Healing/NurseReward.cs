using Torvik.Enemies.Zones.Rewards;
using Torvik.Hero;

namespace Torvik.Town.Healing;

/// <summary>Whoever has beaten somebody important finds the nurse beside the chest.</summary>
public sealed class NurseReward : CombatZoneReward
{
    /// <summary>The chest is there by then.</summary>
    private const float SecondsToCome = 2;

    /// <summary>From the middle, where the chest stands.</summary>
    private static readonly Vector3 Aside = new(4.4f, 0, 1);

    protected override void SpawnReward() => Later(SecondsToCome, Summon);

    private void Summon()
    {
        if (
            HealerSummoner.Instance is { } summoner
            && PlayerFacade.Instance is { IsInTown: false }
            && Game.Current.Navigation.Sample(Transform.Position + Aside, Aside.X, out var place)
        )
            summoner.Summon(place, Angles.Look(-Vector3.UnitZ));
    }
}
