/*
 * Passes the events of one ad unit on to AdEvents. Start subscribes and Stop takes back the same
 * four handlers, so each Start needs its Stop. Between them OnWillShow clears _wasClicked for each
 * showing, and OnFinished turns the result into a display or a failure.
 */
using Orlith.Advertisements;

namespace Orlith.BusinessLogic;

/// <summary>
/// Reports what happens to the advertisements that cover the screen. One click counts for each showing.
/// </summary>
internal sealed class AdReports<T>(string adType, IAdUnitController<T> unit, AdEvents events)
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
        // Readiness counts as a fill only when adType equals AdEvents.Film.
        if (adType == AdEvents.Film)
            events.TrackFill(adType);
    }

    private void OnWillShow() => _wasClicked = false;

    private void OnClicked()
    {
        if (_wasClicked)
            return;
        _wasClicked = true;
        events.TrackClick(unit.CurrentProvider);
    }

    private void OnFinished(T result)
    {
        if (result.WasSuccess)
            events.TrackDisplay(adType, result.Placement);
        else
            events.TrackFail(adType, result.Placement);
    }
}
