using Torvik.Combat;

namespace Torvik.Enemies.Targets;

/// <summary>
/// Knows the buildings that enemies may attack instead of players, even those that no enemy sees, and how angry enemies
/// get. A building annoys them a little all the time. A player's blow annoys them more, but only for a while.
/// </summary>
public static class Aggrogator
{
    public const int PlayerAggroCap = 50;

    /// <summary>How much anger with a player fades in a second.</summary>
    public const int PlayerAggroDecay = 5;

    public const int NexusAggroCap = 6;

    private static readonly PerGame<List<AggroAggressor>> Present = new(static () => []);

    /// <returns>The nearest building that stands and is not on the enemy's own side; null if there is none.</returns>
    public static GameObject? GetNexus(GameObject enemy)
    {
        var team = enemy.Get<ITeamMember>()?.Team;
        return Present
            .Value.Where(static one => one.Type == AggressorType.Nexus && one.Get<IHealth>() is { IsDead: false })
            .Where(one => one.Get<ITeamMember>() is not { } side || side.Team != team)
            .MinBy(one => Vectors.FlatDistance(one.Transform.Position, enemy.Transform.Position))
            ?.GameObject;
    }

    internal static void Register(AggroAggressor aggressor) => Present.Value.Add(aggressor);

    internal static void Unregister(AggroAggressor aggressor) => Present.Value.Remove(aggressor);
}
