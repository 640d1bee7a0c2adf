using Torvik.Hero.Presence;

namespace Torvik.Multiplayer;

/// <summary>Lets each team see the map in its own way, by a camera that is off until then.</summary>
public sealed class TeamCameraActivator : MonoSingleton<TeamCameraActivator>
{
    /// <summary>The cameras, by team.</summary>
    public required IReadOnlyList<VirtualCamera> Cameras { get; init; }

    /// <param name="team">The team whose camera to use; a team without one switches all of them off.</param>
    public void Activate(int team)
    {
        for (var i = 0; i < Cameras.Count; i++)
            Cameras[i].GameObject.Active = i == team;
        if (team < 0 || team >= Cameras.Count || PlayerCameraHolder.Instance is not { } holder)
            return;
        // All of them look at the same player.
        Cameras[team].Follow ??= holder.PlayerCamera.Follow;
        holder.PlayerCamera = Cameras[team];
    }
}
