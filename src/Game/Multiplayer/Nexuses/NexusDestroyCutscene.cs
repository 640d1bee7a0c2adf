namespace Torvik.Multiplayer;

/// <summary>The film in which all players see a nexus fall.</summary>
public sealed class NexusDestroyCutscene : Component
{
    /// <summary>The priority of its camera: above the player's own, which has 10.</summary>
    private const int Priority = 11;

    /// <summary>Seconds before the film's end at which the next thing may begin.</summary>
    private const float LastSeconds = 1;

    /// <summary>The model that is seen before.</summary>
    public required GameObject NexusGameplayModel { get; init; }

    /// <summary>The film. Its object is off until it is played.</summary>
    public required TimelinePlayer PlayableDirector { get; init; }
    public required VirtualCamera VirtualCamera { get; init; }

    /// <summary>A light for the film, which would otherwise be played in the dark.</summary>
    public required GameObject CutsceneLight { get; init; }

    /// <summary>Plays the film, once. The result is done when the film is nearly over.</summary>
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
