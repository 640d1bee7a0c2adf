/*
 * Keeps the last 20 events in a queue and shows them in a foldout that is filled when opened. Each
 * new event posts a change, which renews the title and content of the foldouts on open pages.
 */
using System.Globalization;

namespace Orlith.TesterGUI;

/// <summary>The latest events of one source with their times, as a part of a page.</summary>
public sealed class EventHistory(string name)
{
    private const int HistoryLength = 20;

    private readonly Queue<(DateTimeOffset Time, string Text)> _eventHistory = [];
    private int _totalEvents;

    private event Action? Changed;

    private string Title => _totalEvents > 0 ? $"{name} Event Log ({_totalEvents})" : $"{name} Event Log";

    public void AddToHistory(string text)
    {
        if (_eventHistory.Count == HistoryLength)
            _eventHistory.Dequeue();
        _eventHistory.Enqueue((Game.Current.Clock.GetLocalNow(), text));
        // Counts removed events too: after 25 events the title says 25, and Fill reports 5 as
        // removed.
        _totalEvents++;
        Game.Current.Post(() => Changed?.Invoke());
    }

    /// <summary>Puts the kept events on a page, and later ones while it is open.</summary>
    public FoldoutElement GetVisualElement(ElementFactory elementFactory)
    {
        var part = elementFactory.AddSubFactory(Title, Fill);
        Changed += Update;
        // The history can outlive the page. Without this, each reopening would leave another
        // handler behind that updates a foldout no longer in use.
        elementFactory.Destroyed += () => Changed -= Update;
        return part;

        void Update()
        {
            part.Text = Title;
            part.Refresh();
        }
    }

    private void Fill(ElementFactory part)
    {
        if (_totalEvents == 0)
            part.AddLabel("Nothing logged yet.");
        if (_totalEvents > _eventHistory.Count)
            part.AddLabel($"({_totalEvents - _eventHistory.Count} earlier entries removed)").Color = UIStyles.DimColor;
        foreach (var (time, text) in _eventHistory)
            part.AddValueLabel(time.ToString("yyyy-MM-dd  : HH:mm:ss", CultureInfo.InvariantCulture), text);
    }
}
