using Torvik.Conditions;

namespace Torvik.Caves;

/// <summary>One hall of doors and when it can be reached.</summary>
public sealed class HubAndCondition
{
    public required Template Hub { get; init; }

    /// <summary>Met when the hall is open; null if it always is.</summary>
    public Condition? UnlockedCondition { get; init; }

    /// <summary>Remembers that the hall has been revealed; null for a hall that needs no scene.</summary>
    public GenericCondition? IsCutscenePlayed { get; init; }

    public bool IsUnlocked => UnlockedCondition == null || UnlockedCondition.IsMet;

    public bool ShouldPlayCutscene => IsUnlocked && IsCutscenePlayed is { IsMet: false };

    public void MarkCutsceneAsPlayed() => IsCutscenePlayed?.SetMetStatus(true);
}
