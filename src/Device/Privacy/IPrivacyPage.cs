namespace Device;

/// <summary>Asks the player the questions about age and privacy.</summary>
public interface IPrivacyPage
{
    /// <param name="known">The player's earlier answers; null the first time.</param>
    /// <param name="leastAge">The age from which on a player can agree to anything. Younger ones aren't asked.</param>
    /// <param name="layout">How the page lies over the game. It is never the default one.</param>
    /// <returns>Null if the player left without an answer.</returns>
    Task<PrivacyAnswers?> AskAsync(PrivacyAnswers? known, int leastAge, PrivacyLayout layout);
}
