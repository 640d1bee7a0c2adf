/*
 * Draws the debug button and, while open, the list of entries from DebugMethodRegistry. The list
 * is collected on opening and by "Refresh", not on each draw, since that searches all types.
 * Status texts, however, are asked for on each draw.
 */
using Orlith.TesterGUI;

namespace Velmora.DevMode;

/// <summary>
/// A button in the lower left corner, and the list of debug functions that it opens. The game goes on beside it.
/// </summary>
internal sealed class DebugMethodWindow : IOverlay
{
    private const float Margin = 12;
    private const float ButtonWidth = 110;
    private const float ButtonHeight = 44;
    private const float Width = 380;

    private IReadOnlyList<DebugMethodEntry> _entries = [];
    private bool _isOpen;

    public bool TakesInput => false;

    public void Draw(IOverlayPainter painter)
    {
        var screen = painter.Screen;
        // On a screen 720 high the button's window reaches from 664 to 708.
        painter.BeginWindow(
            "Debug",
            new Area(Margin, screen.Y - Margin - ButtonHeight, Margin + ButtonWidth, screen.Y - Margin),
            UIStyles.Backdrop.WithAlpha(.8f)
        );
        if (painter.Button(_isOpen ? "Close" : "Debug", width: ButtonWidth - 20))
            Toggle();
        painter.EndWindow();
        // Toggle has already run, so the list appears or goes in the same draw as the click.
        if (_isOpen)
            DrawEntries(painter, screen);
    }

    private void Toggle()
    {
        _isOpen = !_isOpen;
        if (_isOpen)
            Refresh();
    }

    private void Refresh() => _entries = DebugMethodRegistry.CollectAllMethods();

    private void DrawEntries(IOverlayPainter painter, Vector2 screen)
    {
        // Leaves one margin above the button's window: at a height of 720 the list ends at 652,
        // and the button begins at 664.
        var bottom = screen.Y - 2 * Margin - ButtonHeight;
        painter.BeginWindow(
            "Debug Methods",
            new Area(Margin, Margin, MathF.Min(Margin + Width, screen.X - Margin), bottom),
            UIStyles.Backdrop.WithAlpha(.92f)
        );
        if (painter.Button("Refresh"))
            Refresh();
        painter.BeginPart("entries", default);
        // Relies on the registry's sorting: a heading is drawn only where the category differs
        // from that of the entry before.
        var category = "";
        for (var i = 0; i < _entries.Count; i++)
        {
            var entry = _entries[i];
            if (entry.Category != category)
                painter.Text(category = entry.Category, UIStyles.NormalColor, LineLook.Heading);
            painter.Begin(i);
            // The action is posted to the game and not called amid the drawing, as it may hide
            // this very window, like "Disable Dev Mode".
            if (painter.Button(entry.DisplayName, width: painter.Room.X))
                Game.Current.Post(entry.Invoke);
            if (StatusOf(entry) is { } status)
                painter.Text(status, UIStyles.DimColor, LineLook.Small);
            painter.End();
        }
        painter.EndPart();
        painter.EndWindow();
    }

    /// <summary>The text below a button. Its component may have gone with its scene since the list was made.</summary>
    private static string? StatusOf(DebugMethodEntry entry)
    {
        try
        {
            return entry.Status?.Invoke();
        }
        catch (Exception)
        {
            // A failing status costs only its own text; the rest of the list is still drawn.
            return null;
        }
    }
}
