/*
 * Sends events to four partner services and keeps the last 20 as text for a tester page. The
 * public To methods all end in Tell, which looks up the service, passes the event on, records it
 * and raises Changed. AddTo shows the record through Fill and listens to Changed until its page is
 * destroyed.
 */
using Orlith.Attribution;
using Orlith.Firebase;
using Orlith.Partners;
using Orlith.TesterGUI;

namespace Orlith.BusinessLogic;

/// <summary>Tells partners what has happened, and keeps the latest of it for testers. Who is not there hears nothing.</summary>
internal sealed class EventHistory(string name)
{
    private const int Capacity = 20;

    private readonly Queue<(DateTimeOffset Time, string Text)> _latest = [];
    /// <summary>
    /// Counts all events told, also those that have left the queue, so it can exceed Capacity.
    /// </summary>
    private int _count;

    private event Action? Changed;

    private string Title => _count > 0 ? $"{name} Event Log ({_count})" : $"{name} Event Log";

    public void ToAnalytics(string what, Action<IFirebaseService> tell) => Tell("firebase", what, tell);

    public void ToAttribution(string what, Action<IAttributionService> tell) => Tell("mmp", what, tell);

    public void ToAttribution(string eventName) => ToAttribution(eventName, service => service.SendEvent(eventName));

    public void ToSocial(string what, Action<IFacebookService> tell) => Tell("facebook", what, tell);

    public void ToSocial(string eventName) => ToSocial(eventName, service => service.LogEvent(eventName));

    public void ToFilms(string eventName) =>
        Tell<ITikTokAppEventsService>("tiktok", eventName, service => service.TrackCustomEvent(eventName));

    /// <summary>Puts what is kept on a page, and whatever comes while that is open.</summary>
    public void AddTo(ElementFactory factory)
    {
        var part = factory.AddSubFactory(Title, Fill);
        Changed += Update;
        // Without this the event would hold on to the closed page and go on updating it.
        factory.Destroyed += () => Changed -= Update;

        void Update()
        {
            part.Text = Title;
            part.Refresh();
        }
    }

    private void Fill(ElementFactory part)
    {
        if (_count == 0)
            part.AddLabel("Nothing logged yet.");
        // After 23 events the queue holds 20, and the page says that 3 earlier ones were removed.
        if (_count > _latest.Count)
            part.AddLabel($"({_count - _latest.Count} earlier entries removed)").Color = UIStyles.DimColor;
        foreach (var (time, text) in _latest)
            part.AddLabel($"{time:HH:mm:ss}  {text}");
    }

    private void Tell<T>(string partner, string what, Action<T> tell)
        where T : class, ICoreService
    {
        if (Core.GetService<T>() is not { } service)
            return;
        // Comes first, so if it throws, nothing is recorded as told.
        tell(service);
        if (_latest.Count == Capacity)
            _latest.Dequeue();
        _latest.Enqueue((Game.Current.Clock.GetLocalNow(), $"{partner}: {what}"));
        _count++;
        // Raised last, as Title and Fill read the count and the queue.
        Changed?.Invoke();
    }
}
