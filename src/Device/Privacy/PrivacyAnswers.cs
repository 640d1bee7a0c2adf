namespace Device;

/// <summary>What the player has said about himself.</summary>
/// <param name="Allowed">The <see cref="PrivacyTopic.Id"/>s that he said yes to.</param>
public sealed record PrivacyAnswers(AgeGroup Age, IReadOnlyList<string> Allowed);
