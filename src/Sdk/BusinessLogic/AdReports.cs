using Orlith.Advertisements;
using Orlith.Firebase;

namespace Orlith.BusinessLogic;

/// <summary>Reports how the advertisements that cover the screen fare. One click counts for each showing.</summary>
internal sealed class AdReports<T>(string adType, IAdUnitController<T> unit, ClickReports clicks)
    where T : class, IAdResult
{
    private const string Film = "rewarded";

    private bool _wasClicked;

    public void Start()
    {
        unit.Ready += OnReady;
        unit.WillShow += OnWillShow;
        unit.Clicked += OnClicked;
        unit.Finished += OnFinished;
    }

    public void Stop()
    {
        unit.Ready -= OnReady;
        unit.WillShow -= OnWillShow;
        unit.Clicked -= OnClicked;
        unit.Finished -= OnFinished;
    }

    private void OnReady()
    {
        if (adType == Film)
            Report("ad_fill", ("ad_type", adType));
    }

    private void OnWillShow() => _wasClicked = false;

    private void OnClicked()
    {
        if (_wasClicked)
            return;
        _wasClicked = true;
        clicks.Track(unit.CurrentProvider);
    }

    private void OnFinished(T result)
    {
        Report(result.WasSuccess ? "ad" : "ad_fail", ("ad_type", adType), ("ad_location", result.Placement));
        if (result.WasSuccess && adType == Film)
            Report("ad_video", ("ad_location", result.Placement));
    }

    private static void Report(string name, params ReadOnlySpan<(string Name, string Value)> parameters)
    {
        var all = new Dictionary<string, object?>();
        foreach (var (key, value) in parameters)
            all[key] = value;
        Core.GetService<IFirebaseService>()?.LogEvent(name, all);
    }
}
