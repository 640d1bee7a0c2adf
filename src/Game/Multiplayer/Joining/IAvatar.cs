namespace Torvik.Multiplayer;

/// <summary>Whoever takes part in a match, player or bot, as name plates and lists show them.</summary>
public interface IAvatar
{
    /// <summary>As it was typed; show it with <see cref="PlayerName.Clean"/>.</summary>
    string Name { get; }

    /// <summary>Number of the picture.</summary>
    int Avatar { get; }

    /// <summary>The player who sits here.</summary>
    bool HasInputAuthority { get; }

    /// <summary>Name or picture have changed.</summary>
    event Action? PlayerUpdated;
}
