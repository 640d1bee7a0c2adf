namespace Torvik.Multiplayer;

/// <summary>The place where a bot waits that has nothing to do.</summary>
public sealed class CoopIdlePosition : MapHelper<CoopIdlePosition>;
