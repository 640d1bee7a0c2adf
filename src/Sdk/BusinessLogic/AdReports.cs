using Orlith.Advertisements;
using Orlith.Attribution;
using Orlith.Firebase;
using Orlith.Partners;

namespace Orlith.BusinessLogic;

/// <summary>Reports how the advertisements that cover the screen fare. One click counts for each showing.</summary>
internal sealed class AdReports<T>(string adType, IAdUnitController<T> unit, BusinessLogicConfigNode settings)
    where T : class, IAdResult
{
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

    private void OnReady() => Report("ad_fill");

    private void OnWillShow() => _wasClicked = false;

    private void OnClicked()
    {
        if (_wasClicked || unit.CurrentProvider is ICrossPromoProvider)
            return;
        _wasClicked = true;
        const string name = "mediation_click";
        if (settings.FacebookMediationClickedEvents)
            Core.GetService<IFacebookService>()?.LogEvent(name);
        if (settings.MmpMediationClickedEvents)
            Core.GetService<IAttributionService>()?.SendEvent(name);
        if (settings.TiktokMediationClickedEvents)
            Core.GetService<ITikTokAppEventsService>()?.TrackCustomEvent(name);
    }

    private void OnFinished(T result) => Report(result.WasSuccess ? "ad" : "ad_fail", result.Placement);

    private void Report(string name, string? placement = null)
    {
        var parameters = new Dictionary<string, object?> { ["ad_type"] = adType };
        if (placement != null)
            parameters["ad_location"] = placement;
        Core.GetService<IFirebaseService>()?.LogEvent(name, parameters);
    }
}
