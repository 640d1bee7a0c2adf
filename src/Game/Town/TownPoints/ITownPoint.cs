namespace Torvik.Town.TownPoints;

/// <summary>A place where the player can appear when the game starts.</summary>
public interface ITownPoint
{
    Vector3 Position { get; }

    /// <summary>Called when the player is about to appear here.</summary>
    void Activate();
}
