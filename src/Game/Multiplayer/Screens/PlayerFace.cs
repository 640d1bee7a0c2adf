using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>Somebody in a match, as all others see them.</summary>
/// <param name="Name">As it was typed: <see cref="PlayerName.Clean"/> it before, and show it without reading tags.</param>
/// <param name="Avatar">Number of the picture.</param>
/// <param name="Team">Null where all stand together.</param>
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

/// <param name="Face">Who the player is now; null asks nothing.</param>
public sealed record FaceQuestion(PlayerFace? Face);
