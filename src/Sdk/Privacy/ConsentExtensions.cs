namespace Orlith;

internal static class ConsentExtensions
{
    /// <summary>Ends when the player has answered or at least was asked, however long that takes.</summary>
    public static async Task WaitUntilKnown(this IConsentService service, ConsentType type)
    {
        while (!IsKnown(service, type))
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

    private static bool IsKnown(IConsentService service, ConsentType type) =>
        service.DidAskForConsent(type)
        || service.GetConsents(type).FirstOrDefault() is { Status: not ConsentStatus.Unknown };
}
