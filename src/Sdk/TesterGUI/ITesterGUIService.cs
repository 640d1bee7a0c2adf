namespace Orlith.TesterGUI;

/// <summary>The testers' overlay: pages of all modules beside the log.</summary>
[ServiceIdentifyingType]
public interface ITesterGUIService : ICoreService
{
    event Action<bool>? OnVisibilityChanged;

    event Action? Hidden;

    bool IsVisible { get; }

    /// <summary>Nothing happens while the tools are locked; see <see cref="TesterAccess"/>.</summary>
    void Show();

    void Hide();

    /// <summary>Tells the tester something in one line, for a moment.</summary>
    void DisplayStatus(string message);

    /// <summary>The graph of the frames' lengths. Without its service this and the others do nothing.</summary>
    void ShowFPSCounter();

    void HideFPSCounter();

    /// <summary>Marks this moment in the graph.</summary>
    /// <param name="description">For the log.</param>
    void PlaceFPSMarker(string description = "");

    /// <param name="place">In shares of the screen.</param>
    void SetFPSPosition(Area place);
}
