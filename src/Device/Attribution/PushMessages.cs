namespace Device;

/// <summary>
/// The phone's service for messages to players. A company needs the game's token on this phone to send one.
/// </summary>
public sealed class PushMessages
{
    private const string Preference = "phone_push_token";

    /// <summary>Leaves requests without an answer, or makes the phone have no such service.</summary>
    public RemoteServiceTrouble Trouble { get; set; }

    /// <summary>
    /// Fetches the game's token. It vanishes together with the game, so companies notice when a player has removed it.
    /// It must never be logged or shown.
    /// </summary>
    /// <returns>Null if there is no such service.</returns>
    public async Task<string?> FetchTokenAsync()
    {
        await Frames.Next();
        if (Trouble == RemoteServiceTrouble.Silent)
            await new TaskCompletionSource().Task;
        if (Trouble == RemoteServiceTrouble.Fails)
            return null;
        if (Preferences.GetString(Preference) is { Length: > 0 } known)
            return known;
        var token = Guid.NewGuid().ToString("N");
        Preferences.SetString(Preference, token);
        return token;
    }
}
