namespace Torvik.Enemies.Targets;

/// <summary>
/// Says what an enemy has before it. Whatever enemies see and hit and that has none is a player.
/// </summary>
public sealed class AggroAggressor : Component
{
    public required AggressorType Type { get; init; }

    public static AggressorType Of(GameObject? target) => target?.Get<AggroAggressor>()?.Type ?? AggressorType.Player;
}
