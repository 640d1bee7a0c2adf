namespace Torvik.Multiplayer;

/// <summary>
/// Somebody who plays in a match, a player or a stand-in. Team, health and gear are found on the same object, as
/// <see cref="Combat.ITeamMember"/>, <see cref="Combat.IHealth"/> and <see cref="Items.InventoryController"/>.
/// </summary>
public interface IAvatar
{
    private static readonly PerGame<List<IAvatar>> Present = new(static () => []);

    /// <summary>Everybody who is there, even those who have fainted.</summary>
    static IReadOnlyList<IAvatar> All => Present.Value;

    /// <summary>
    /// How many play now. The match keeps a place for players who are lost, and players who have left their chair neither dig
    /// nor fight.
    /// </summary>
    static int Playing => All.Count(static one => one is { GameObject.IsActive: true, IsIdle: false });

    string Name { get; }

    /// <summary>Number of the picture.</summary>
    int Avatar { get; }

    /// <summary>It is the player of this game.</summary>
    bool HasInputAuthority { get; }

    GameObject GameObject { get; }

    /// <summary>He has left, or his game was lost. The match keeps a place for him.</summary>
    bool HasGone =>
        GameObject.Get<NetworkObject>() is { IsSpawned: true } shared
        && !shared.Runner!.ActivePlayers.Contains(shared.InputAuthority);

    /// <summary>He is there, but nobody has steered him for long.</summary>
    bool IsIdle => false;

    /// <summary>He has left before the end, and won't come back.</summary>
    bool HasGivenUp => false;

    /// <summary>Name or picture have changed.</summary>
    event Action? PlayerUpdated;

    /// <summary>For whoever is one, from its creation on.</summary>
    static void Enter(IAvatar avatar) => Present.Value.Add(avatar);

    static void Leave(IAvatar avatar) => Present.Value.Remove(avatar);
}
