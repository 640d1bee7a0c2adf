namespace Torvik.Quests;

/// <summary>Quests that suit players who have come as far as <paramref name="IsUnlocked"/> tells.</summary>
public sealed record QuestGroup(Func<bool> IsUnlocked, IReadOnlyList<Quest> Quests);
