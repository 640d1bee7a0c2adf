namespace Device;

/// <summary>The phone's service for messages to players. They come to whoever knows the game's token on this phone.</summary>
public sealed class PushMessages
{
    private const string Preference = "phone_push_token";

    /// <summary>The phone doesn't answer, or has no such service.</summary>
    public RemoteServiceTrouble Trouble { get; set; }

    /// <summary>Without the game there is no token either, so that companies notice when it was removed. Never logged or shown.</summary>
    /// <returns>Null where there is no such service.</returns>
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
