namespace Orlith;

internal static class ConsentExtensions
{
    /// <summary>Ends when the player has answered or at least was asked, however long that takes.</summary>
    public static Task WaitUntilKnown(this IConsentService service, ConsentType type) =>
        service.WaitUntil(() => service.IsKnown(type));

    /// <summary>
    /// Ends when the player has decided what services may do. It never ends in a run in which he leaves the question.
    /// </summary>
    public static Task WaitUntilAnswered(this IConsentService service) =>
        service.WaitUntil(() => service.GetConsents(ConsentType.Legal).Count > 0 && service.IsKnown(ConsentType.All));

    /// <summary>Whether advertisers may know the player again.</summary>
    public static bool AllowsAdvertisers(this IConsentService? service) =>
        service?.GetConsents(ConsentType.AdvertisingIdentifier).FirstOrDefault()?.Status == ConsentStatus.Granted;

    /// <summary>Ends when the player has changed his mind about that.</summary>
    public static Task WaitUntilAdvertisersChange(this IConsentService service)
    {
        var before = service.AllowsAdvertisers();
        return service.WaitUntil(() => service.AllowsAdvertisers() != before);
    }

    private static async Task WaitUntil(this IConsentService service, Func<bool> isDone)
    {
        while (!isDone())
        {
            var changed = new TaskCompletionSource();
            service.ConsentChanged += OnChanged;
            service.AskForConsentFailed += OnFailed;
            await changed.Task;
            service.ConsentChanged -= OnChanged;
            service.AskForConsentFailed -= OnFailed;

            void OnChanged(ConsentType _) => changed.TrySetResult();
            void OnFailed(string _) => changed.TrySetResult();
        }
    }

    private static bool IsKnown(this IConsentService service, ConsentType type) =>
        service.DidAskForConsent(type)
        || type is not ConsentType.All
            && service.GetConsents(type).FirstOrDefault() is { Status: not ConsentStatus.Unknown };
}
