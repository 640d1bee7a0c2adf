namespace Torvik.Multiplayer;

/// <summary>Where a bot waits that has nothing to do.</summary>
public sealed class CoopIdlePosition : MapHelper<CoopIdlePosition>;
