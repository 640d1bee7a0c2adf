using Torvik.Combat;
using Torvik.Enemies;
using Torvik.Hero;
using Torvik.Hero.Spawning;

namespace Torvik.Multiplayer;

/// <summary>
/// Brings a player of a match back with full health, and never next to the enemies who have beaten him.
/// </summary>
public class NetworkPlayerRespawn : PlayerDefaultRespawn
{
    /// <summary>World units that enemies have to be away from where the player gets up.</summary>
    private const float Peace = 7;

    /// <summary>Seconds for which nobody can hurt the player yet.</summary>
    private const float SecondsToLookRound = 2;

    private LegacyHealth _health = null!;

    protected override float UsualDelay => NetworkMatchInfo.Instance?.RespawnTime ?? Delay;

    protected override float HealthShare => 1;

    protected override Vector3 FindPlace()
    {
        var usual = base.FindPlace();
        return GameStateController.Current is { } course && PeaceAt(usual) < Peace
            ? course.StartsOf(Team).Append(usual).MaxBy(PeaceAt)
            : usual;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _health = Need<LegacyHealth>();
        Respawned += LookRound;
    }

    protected override void OnDestroy()
    {
        Respawned -= LookRound;
        base.OnDestroy();
    }

    private int Team => Get<ITeamMember>()?.Team ?? 0;

    /// <summary>World units from a place to the nearest enemy, as far as it matters.</summary>
    private float PeaceAt(Vector3 place)
    {
        var nearest = Peace;
        foreach (var enemy in Game.Current.Scenes.FindAll<Enemy>())
            if (!enemy.Health.IsDead && enemy.Get<ITeamMember>()?.Team != Team)
                nearest = MathF.Min(nearest, Vectors.FlatDistance(enemy.Transform.Position, place));
        return nearest;
    }

    /// <summary>Keeps the player from being hurt for a moment.</summary>
    public void LookRound() => Spare().Forget();

    private async Job Spare()
    {
        _health.IsSpared = true;
        await Seconds(SecondsToLookRound);
        // If a film has begun by now, that also keeps him from being hurt.
        _health.IsSpared = Need<PlayerFacade>().Films.IsLocked;
    }
}
