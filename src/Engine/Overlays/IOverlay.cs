namespace Engine;

/// <summary>Tools that are drawn over the whole game, for testers and developers.</summary>
public interface IOverlay
{
    /// <summary>
    /// Whether the game hears no key and no pointer meanwhile. Otherwise the overlay has only what is done on its windows.
    /// </summary>
    bool TakesInput { get; }

    /// <summary>Each frame, after everything else. What follows from the painter's answers waits for the next frame.</summary>
    void Draw(IOverlayPainter painter);
}
