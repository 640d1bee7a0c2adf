using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>A player or a stand-in in a match, as all others see them.</summary>
/// <param name="Name">
/// The name as it was typed: apply <see cref="PlayerName.Clean"/> before, and show it without reading tags.
/// </param>
/// <param name="Avatar">The number of the picture.</param>
/// <param name="Team">The team; null where all play together.</param>
public sealed record PlayerFace(string Name, int Avatar, int? Team = null, bool IsMe = false)
{
    public static PlayerFace Of(IAvatar player) =>
        new(
            player.Name,
            player.Avatar,
            GameStateController.Current is { HasTeams: true } ? player.GameObject.Get<ITeamMember>()?.Team : null,
            player.HasInputAuthority
        );
}

/// <param name="Face">The player's present name and picture; null asks nothing.</param>
public sealed record FaceQuestion(PlayerFace? Face);
