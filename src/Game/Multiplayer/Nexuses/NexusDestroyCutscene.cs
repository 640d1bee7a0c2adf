namespace Torvik.Multiplayer;

/// <summary>How the end of a nexus is shown to everybody.</summary>
public sealed class NexusDestroyCutscene : Component
{
    /// <summary>Above the player's own, which has ten.</summary>
    private const int Priority = 11;

    /// <summary>The last part of the film, during which the next thing may begin.</summary>
    private const float LastSeconds = 1;

    /// <summary>All that is seen before.</summary>
    public required GameObject NexusGameplayModel { get; init; }

    /// <summary>Its object is off until it is played.</summary>
    public required TimelinePlayer PlayableDirector { get; init; }
    public required VirtualCamera VirtualCamera { get; init; }

    /// <summary>Without it the end would be played in the dark.</summary>
    public required GameObject CutsceneLight { get; init; }

    /// <summary>For good. Done when it is nearly over.</summary>
    public async Job Play()
    {
        CutsceneLight.Active = true;
        VirtualCamera.Priority = Priority;
        NexusGameplayModel.Active = false;
        PlayableDirector.GameObject.Active = true;
        PlayableDirector.Play();
        await Seconds(MathF.Max(0, (float)PlayableDirector.Length - LastSeconds));
    }
}
