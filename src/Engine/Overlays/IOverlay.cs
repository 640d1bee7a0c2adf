namespace Engine;

/// <summary>Tools that are drawn over the whole game, for testers and developers.</summary>
public interface IOverlay
{
    /// <summary>
    /// True if the game hears no key and no pointer meanwhile. Otherwise the overlay only gets the input on its own
    /// windows.
    /// </summary>
    bool TakesInput { get; }

    /// <summary>
    /// Called each frame, after everything else. What follows from the painter's answers waits for the next frame.
    /// </summary>
    void Draw(IOverlayPainter painter);
}
