/*
 * Passes each event through one private method that looks up the partner's service by its type,
 * runs the caller's callback on it and then notes the event under the partner's label.
 */
using Orlith.Attribution;
using Orlith.Firebase;
using Orlith.Partners;
using Orlith.TesterGUI;

namespace Orlith.BusinessLogic;

/// <summary>
/// Tells partners what has happened, and keeps the latest of it for testers. Partners that have not started are told
/// nothing.
/// </summary>
internal sealed class PartnerNews(string name)
{
    public EventHistory History { get; } = new(name);

    public void ToAnalytics(string what, Action<IFirebaseService> tell) => Tell("firebase", what, tell);

    public void ToAttribution(string what, Action<IAttributionService> tell) => Tell("mmp", what, tell);

    public void ToAttribution(string eventName) => ToAttribution(eventName, service => service.SendEvent(eventName));

    public void ToSocial(string what, Action<IFacebookService> tell) => Tell("facebook", what, tell);

    public void ToSocial(string eventName) => ToSocial(eventName, service => service.LogEvent(eventName));

    public void ToFilms(string eventName) =>
        Tell<ITikTokAppEventsService>("tiktok", eventName, service => service.TrackCustomEvent(eventName));

    private void Tell<T>(string partner, string what, Action<T> tell)
        where T : class, ICoreService
    {
        // The service is looked up at each call, so a partner that starts later is told from then
        // on.
        if (Core.GetService<T>() is not { } service)
            return;
        // The history comes second, so an event whose callback throws is not listed as told.
        tell(service);
        History.AddToHistory($"{partner}: {what}");
    }
}
