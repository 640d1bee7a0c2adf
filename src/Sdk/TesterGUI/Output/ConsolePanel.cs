/*
 * Draws the console from top to bottom in each frame: the controls, a note on the filter, the
 * rows, and the details of a chosen message. Select decides whether the rows come from the whole
 * list or from a FilteredMessages that is kept between frames and continued in each of them. The
 * controls come first because they can change the view's filter or clear the log, and the rows
 * below then show the result in the same frame.
 */
namespace Orlith.TesterGUI;

/// <summary>
/// The log as a list, with a field that filters it during typing. A click on a line shows the whole of it.
/// </summary>
internal sealed class ConsolePanel(ConsoleLog console, bool hasAutoScroll, Action showMore)
{
    private const float ButtonWidth = 64;
    private const float AutoScrollWidth = 110;
    /// <summary>
    /// Room for the two buttons of 64 each, with 10 to spare. The filter field gets what is left of
    /// the width, but at least 120.
    /// </summary>
    private const float ControlsWidth = 138;
    private const float DetailsShare = .35f;

    private readonly ConsoleLines _lines = new(console.View, console.Settings.MaxMessageLen);
    private FilteredMessages? _filtered;
    private (MessageList List, ConsoleMessageFilter Filter) _filteredBy;
    /// <summary>
    /// A copy of the message, not an index, so the details stay when the list is cleared or drops
    /// its oldest messages.
    /// </summary>
    private ConsoleMessage? _chosen;

    public void Draw(IOverlayPainter painter)
    {
        DrawControls(painter);
        var messages = Select(out var isFiltered);
        if (isFiltered)
            painter.Text(
                $"Filtered {messages.Count} vs {(console.File ?? console.Messages).Count}"
                    + $" ({string.Join(", ", console.View.Filter.Texts)})",
                UIStyles.DimColor,
                LineLook.Small
            );
        var details = _chosen == null ? 0 : painter.Room.Y * DetailsShare;
        painter.BeginPart(
            "lines",
            new Vector2(0, painter.Room.Y - details),
            isFiltered ? UIStyles.ErrorColor : Color.Clear
        );
        if (isFiltered && messages.Count == 0)
            painter.Text("No line passes the filter.", UIStyles.DimColor);
        // Only the rows in the returned range are drawn, so a long list costs no more than its
        // visible part.
        var rows = painter.BeginRows(messages.Count, console.View.Follows);
        for (var i = rows.Start.Value; i < rows.End.Value; i++)
            DrawLine(painter, messages[i]);
        painter.EndRows();
        painter.EndPart();
        if (_chosen is { } chosen)
            DrawDetails(painter, chosen);
    }

    private void DrawControls(IOverlayPainter painter)
    {
        var view = console.View;
        var typed = view.Typed;
        var others = ControlsWidth + (hasAutoScroll ? AutoScrollWidth : 0);
        if (painter.Field(ref typed, "Filter", MathF.Max(120, painter.Room.X - others)))
            view.Typed = typed;
        if (hasAutoScroll)
        {
            var follows = view.Follows;
            painter.Beside(AutoScrollWidth);
            if (painter.Toggle("Auto scroll", ref follows))
                view.Follows = follows;
        }
        painter.Beside(ButtonWidth);
        if (painter.Button("More", width: ButtonWidth))
            showMore();
        painter.Beside(ButtonWidth);
        if (painter.Button("Clear", width: ButtonWidth))
            console.Clear();
    }

    private MessageList Select(out bool isFiltered)
    {
        var list = console.File ?? console.Messages;
        var filter = console.View.Filter;
        isFiltered = filter != ConsoleMessageFilter.None;
        if (!isFiltered)
        {
            _filtered = null;
            return list;
        }
        // Lists compare by reference, and so do the texts inside the filter. ConsoleView builds a
        // new array of texts at each change, so each change starts the search anew, even if the
        // texts are the same.
        if (_filtered == null || _filteredBy != (list, filter))
        {
            _filtered = new FilteredMessages(list, filter);
            _filteredBy = (list, filter);
        }
        // Must run in each frame: one call stops after a short time, so the matches of a long list
        // arrive over several frames, and new messages are found here too.
        _filtered.Continue();
        return _filtered.Found;
    }

    private void DrawLine(IOverlayPainter painter, in ConsoleMessage message)
    {
        painter.Begin(message.Number);
        // Compares all fields, since a line of a file and a message of the log can have the same
        // number.
        var isChosen = _chosen == message;
        if (painter.Row(_lines.Of(message), console.View.ColorOf(message), isChosen))
            _chosen = isChosen ? null : message;
        painter.End();
    }

    private void DrawDetails(IOverlayPainter painter, in ConsoleMessage chosen)
    {
        painter.BeginPart("details", default, UIStyles.EdgeColor);
        if (painter.Button("Copy"))
            InputState.Current.Clipboard.Text = chosen.Whole;
        painter.Beside(ButtonWidth);
        if (painter.Button("Shut"))
            _chosen = null;
        painter.Text(chosen.Text, console.View.ColorOf(chosen));
        if (chosen.Trace != null)
            painter.Text(chosen.Trace, UIStyles.DimColor, LineLook.Small);
        painter.EndPart();
    }
}
