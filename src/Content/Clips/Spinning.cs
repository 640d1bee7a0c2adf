namespace Torvik.Content.Clips;

/// <summary>Turns evenly for ever, like the sails of a mill.</summary>
public sealed class Spinning : Component
{
    /// <summary>Degrees a second about each of its axes.</summary>
    public required Vector3 Speed { get; init; }

    protected override void OnEnable() => Transform.Spin(Speed);

    protected override void OnDisable() => Tween.KillAll(Transform);
}
