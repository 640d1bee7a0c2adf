namespace Torvik.Multiplayer;

/// <summary>
/// A player or a stand-in in a match. Team, health and gear are on the same object, as
/// <see cref="Combat.ITeamMember"/>, <see cref="Combat.IHealth"/> and <see cref="Items.InventoryController"/>.
/// </summary>
public interface IAvatar
{
    private static readonly PerGame<List<IAvatar>> Present = new(static () => []);

    /// <summary>All players and stand-ins who are there, even those who have fainted.</summary>
    static IReadOnlyList<IAvatar> All => Present.Value;

    /// <summary>
    /// The number of those who really play now. The match keeps a place for players who are lost, and players who have
    /// left their chair neither dig nor fight.
    /// </summary>
    static int Playing => All.Count(static one => one is { GameObject.IsActive: true, IsIdle: false });

    string Name { get; }

    /// <summary>The number of the picture.</summary>
    int Avatar { get; }

    /// <summary>True for the player of this game.</summary>
    bool HasInputAuthority { get; }

    GameObject GameObject { get; }

    /// <summary>True if he has left, or his game was lost. The match keeps a place for him.</summary>
    bool HasGone =>
        GameObject.Get<NetworkObject>() is { IsSpawned: true } shared
        && !shared.Runner!.ActivePlayers.Contains(shared.InputAuthority);

    /// <summary>True if he is there, but nobody has steered him for a long time.</summary>
    bool IsIdle => false;

    /// <summary>True if he has left before the end, and won't come back.</summary>
    bool HasGivenUp => false;

    /// <summary>Raised when name or picture have changed.</summary>
    event Action? PlayerUpdated;

    /// <summary>Adds a player or a stand-in to <see cref="All"/>. Each calls it when it is created.</summary>
    static void Enter(IAvatar avatar) => Present.Value.Add(avatar);

    static void Leave(IAvatar avatar) => Present.Value.Remove(avatar);
}
