using Torvik.Town;

namespace Torvik.Guidance;

/// <summary>The first minutes, in which the game leads its player and keeps back what would confuse. The smithy ends them.</summary>
public static class Beginning
{
    public static bool IsOver => Blacksmith.IsBuild;

    /// <summary>Raised once in a player's life.</summary>
    public static event Action? Ended
    {
        add => Blacksmith.Built += value;
        remove => Blacksmith.Built -= value;
    }
}
