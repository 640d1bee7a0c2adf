namespace Torvik.Quests;

/// <summary>Quests for players who have come far enough, as <paramref name="IsUnlocked"/> tells.</summary>
public sealed record QuestGroup(Func<bool> IsUnlocked, IReadOnlyList<Quest> Quests);
