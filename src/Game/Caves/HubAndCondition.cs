using Torvik.Conditions;

namespace Torvik.Caves;

/// <summary>One hall of doors and when it can be reached.</summary>
public sealed class HubAndCondition
{
    public required Template Hub { get; init; }

    /// <summary>Always open without one.</summary>
    public Condition? UnlockedCondition { get; init; }

    /// <summary>Remembers that the hall has been revealed; without it, it is there without a scene.</summary>
    public GenericCondition? IsCutscenePlayed { get; init; }

    public bool IsUnlocked => UnlockedCondition == null || UnlockedCondition.IsMet;

    public bool ShouldPlayCutscene => IsUnlocked && IsCutscenePlayed is { IsMet: false };

    public void MarkCutsceneAsPlayed() => IsCutscenePlayed?.SetMetStatus(true);
}
