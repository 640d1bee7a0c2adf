namespace Torvik.Analytics;

/// <summary>
/// Reports events of the <typeparamref name="T"/> on its object, which itself knows nothing of analytics. Without an
/// identifier nothing is reported.
/// </summary>
public abstract class AnalyticsComponent<T> : Component
    where T : class
{
    public string AnalyticsId { get; set; } = "";

    protected override void OnCreate()
    {
        if (AnalyticsId.Length > 0 && Get<T>() is { } reported)
            RegisterEventSending(reported);
    }

    protected abstract void RegisterEventSending(T reported);
}
