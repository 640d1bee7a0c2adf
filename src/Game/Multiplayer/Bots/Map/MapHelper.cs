using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>Something that all bots on a map know. A map with two sides has one for each.</summary>
public abstract class MapHelper<T> : MonoSingleton<T>
    where T : MapHelper<T>
{
    private static readonly PerGame<List<T>> Present = new(static () => []);

    /// <summary>The side that it belongs to; <see cref="TeamManager.NeutralTeam"/> for all.</summary>
    public int Team { get; init; } = TeamManager.NeutralTeam;

    /// <returns>Null if the map has none.</returns>
    public static T? Of(Bot bot) =>
        Present.Value.Find(one => one.Team == TeamManager.NeutralTeam || one.Team == bot.Team);

    protected override void OnEnable()
    {
        base.OnEnable();
        Present.Value.Add((T)this);
    }

    protected override void OnDisable()
    {
        Present.Value.Remove((T)this);
        base.OnDisable();
    }
}
