using Torvik.Hero.Presence;

namespace Torvik.Multiplayer;

/// <summary>Lets each team look at the place from its own side.</summary>
public sealed class TeamCameraActivator : MonoSingleton<TeamCameraActivator>
{
    /// <summary>By team.</summary>
    public required IReadOnlyList<VirtualCamera> Cameras { get; init; }

    /// <param name="team">One without a camera switches all of them off.</param>
    public void Activate(int team)
    {
        for (var i = 0; i < Cameras.Count; i++)
            Cameras[i].GameObject.Active = i == team;
        if (team >= 0 && team < Cameras.Count)
            PlayerCameraHolder.Instance?.PlayerCamera = Cameras[team];
    }
}
