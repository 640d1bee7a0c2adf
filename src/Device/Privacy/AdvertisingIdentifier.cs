namespace Device;

/// <summary>By what advertisers would know the player again. He can have it limited; then it tells nothing.</summary>
public sealed class AdvertisingIdentifier(PrivacyCentre privacy)
{
    private const string Preference = "phone_advertising_id";

    /// <summary>The platform doesn't answer, or says that it can't.</summary>
    public RemoteServiceTrouble Trouble { get; set; }

    /// <exception cref="InvalidOperationException">The platform has none.</exception>
    public async Task<(bool IsLimited, string Id)> FetchAsync()
    {
        await Task.Yield();
        if (Trouble == RemoteServiceTrouble.Silent)
            await new TaskCompletionSource().Task;
        if (Trouble == RemoteServiceTrouble.Fails)
            throw new InvalidOperationException("There is no advertising identifier.");

        var isLimited = !privacy.Allows(PrivacyTopic.Films);
        return (isLimited, isLimited ? Guid.Empty.ToString() : Known());
    }

    private static string Known()
    {
        if (Preferences.GetString(Preference) is { Length: > 0 } known)
            return known;
        var id = Guid.NewGuid().ToString();
        Preferences.SetString(Preference, id);
        return id;
    }
}
