namespace Device;

/// <summary>Shows the questions about age and privacy to the player.</summary>
public interface IPrivacyPage
{
    /// <param name="known">What he said before; null at the first time.</param>
    /// <param name="leastAge">Who is younger can't agree to anything, and isn't asked.</param>
    /// <param name="layout">Never the default one.</param>
    /// <returns>Null if he left without an answer.</returns>
    Task<PrivacyAnswers?> AskAsync(PrivacyAnswers? known, int leastAge, PrivacyLayout layout);
}
