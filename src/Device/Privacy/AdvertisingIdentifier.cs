namespace Device;

/// <summary>
/// The identifier by which advertisers recognize the player. He can have it limited. Then it says nothing about him.
/// </summary>
public sealed class AdvertisingIdentifier(PrivacyCentre privacy)
{
    private const string Preference = "phone_advertising_id";

    /// <summary>Leaves requests without an answer, or makes the platform have no identifier.</summary>
    public RemoteServiceTrouble Trouble { get; set; }

    /// <exception cref="InvalidOperationException">The platform has no identifier.</exception>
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
