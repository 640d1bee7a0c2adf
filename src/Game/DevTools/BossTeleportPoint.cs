namespace Torvik.DevTools;

/// <summary>Where testers who want to meet a cave's boss are set down. Without it they are brought to the edge of its zone.</summary>
public sealed class BossTeleportPoint : MonoSingleton<BossTeleportPoint>;
