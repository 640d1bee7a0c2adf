namespace Device;

/// <summary>The player's answers about himself.</summary>
/// <param name="Allowed">The <see cref="PrivacyTopic.Id"/>s that he has agreed to.</param>
public sealed record PrivacyAnswers(AgeGroup Age, IReadOnlyList<string> Allowed);
