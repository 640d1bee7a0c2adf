namespace Torvik.Town.TownPoints;

/// <summary>A place where the player can appear when the game opens.</summary>
public interface ITownPoint
{
    Vector3 Position { get; }

    /// <summary>The player is about to appear here.</summary>
    void Activate();
}
