using Torvik.Combat;
using Torvik.Economy;
using Torvik.Enemies;
using Torvik.Hero;

namespace Torvik.Multiplayer;

/// <summary>
/// Makes enemies that all players of a match meet. They pay the player who beats them. They are on the side of the
/// <see cref="ITeamMember"/> beside it, or on none.
/// </summary>
public sealed class NetworkEnemyFactory : Component, IEnemyFactory
{
    /// <summary>The currency in which kills are paid.</summary>
    public CurrencyNode? DropCurrency { get; set; }

    /// <summary>Another team that its enemies leave alone.</summary>
    public int AlwaysIgnoreTeam { get; set; } = TeamManager.Bystanders;

    public Enemy? Create(IEnemyTemplate template, IEnemyStats stats, Vector3 at, Quaternion turn) =>
        Create(EnemyTemplate.Of(template, stats), at, turn, Name);

    /// <inheritdoc cref="EnemyTemplate.Spawn"/>
    /// <returns>Null where another game decides: there the enemy comes by itself.</returns>
    public Enemy? Create(EnemyTemplate kind, Vector3 at, Quaternion turn, string id, Action<Enemy>? before = null)
    {
        if (!this.IsLedHere)
            return null;

        return kind.Spawn(
            at,
            turn,
            id,
            before: enemy =>
            {
                if (DropCurrency is { } currency)
                    enemy.Get<NetworkCurrencyForKill>()?.Promise(currency, kind.CurrencyDrop);
                if (Get<ITeamMember>() is { } member)
                    SetupTeam(enemy, member.Team);
                before?.Invoke(enemy);
            }
        );
    }

    public void Dispose(Enemy enemy)
    {
        if (enemy.Exists() && enemy.IsDecidedHere)
            enemy.ReturnToPool();
    }

    private void SetupTeam(Enemy enemy, int team)
    {
        enemy.Get<NetworkTeamMember>()?.RPC_ChangeTeam(team);
        foreach (var filter in enemy.GetAllInChildren<NetworkGameObjectIgnoreTeamFilter>(inactive: true))
            (filter.IgnoreTeam, filter.AlwaysIgnoreTeam) = (team, AlwaysIgnoreTeam);
    }
}
