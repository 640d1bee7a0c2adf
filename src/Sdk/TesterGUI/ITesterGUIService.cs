namespace Orlith.TesterGUI;

/// <summary>The testers' overlay: pages of all modules beside the log.</summary>
[ServiceIdentifyingType]
public interface ITesterGUIService : ICoreService
{
    event Action<bool>? OnVisibilityChanged;

    event Action? Hidden;

    bool IsVisible { get; }

    /// <summary>
    /// Opens the overlay. Nothing happens while the tools are locked; see <see cref="TesterAccess"/>.
    /// </summary>
    void Show();

    void Hide();

    /// <summary>Tells the tester something in one line, for a moment.</summary>
    void DisplayStatus(string message);

    /// <summary>
    /// Shows the graph of the frames' lengths. Without the graph's service, this method and the other ones about it do
    /// nothing.
    /// </summary>
    void ShowFPSCounter();

    void HideFPSCounter();

    /// <summary>Marks this moment in the graph.</summary>
    /// <param name="description">A text for the log.</param>
    void PlaceFPSMarker(string description = "");

    /// <param name="place">The place of the graph, in parts of the screen's width and height.</param>
    void SetFPSPosition(Area place);
}
