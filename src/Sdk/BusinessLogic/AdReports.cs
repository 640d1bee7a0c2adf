using Orlith.Advertisements;

namespace Orlith.BusinessLogic;

/// <summary>Reports how the advertisements that cover the screen fare. One click counts for each showing.</summary>
internal sealed class AdReports<T>(string adType, IAdUnitController<T> unit, ClickReports clicks)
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

    private void OnReady()
    {
        if (adType == AdEvents.Film)
            AdEvents.TrackFill(adType);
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
        if (result.WasSuccess)
            AdEvents.TrackDisplay(adType, result.Placement);
        else
            AdEvents.TrackFail(adType, result.Placement);
    }
}
