using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>Something that everybody on a map knows. A map with two sides has one for each.</summary>
public abstract class MapHelper<T> : MonoSingleton<T>
    where T : MapHelper<T>
{
    private static readonly PerGame<List<T>> Present = new(static () => []);

    /// <summary>Of whose side; <see cref="TeamManager.NeutralTeam"/> of all.</summary>
    public int Team { get; init; } = TeamManager.NeutralTeam;

    /// <returns>Null on a map that has none.</returns>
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
