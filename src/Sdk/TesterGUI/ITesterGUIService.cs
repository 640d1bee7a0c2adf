namespace Orlith.TesterGUI;

/// <summary>The testers' overlay: pages of all modules beside the log.</summary>
[ServiceIdentifyingType]
public interface ITesterGUIService : ICoreService
{
    event Action<bool>? OnVisibilityChanged;

    bool IsVisible { get; }

    /// <summary>Nothing happens while the tools are locked; see <see cref="TesterAccess"/>.</summary>
    void Show();

    void Hide();

    /// <summary>Tells the tester something in one line, for a moment.</summary>
    void DisplayStatus(string message);
}
