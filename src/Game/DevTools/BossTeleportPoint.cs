namespace Torvik.DevTools;

/// <summary>
/// The place to which testers are taken who want to meet a cave's boss. Without it they are taken to the edge of his
/// zone.
/// </summary>
public sealed class BossTeleportPoint : MonoSingleton<BossTeleportPoint>;
