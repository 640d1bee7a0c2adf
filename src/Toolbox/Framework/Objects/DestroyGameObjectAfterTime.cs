namespace Velmora;

/// <summary>Destroys its object some time after it was switched on. What comes again and again belongs into a pool.</summary>
public sealed class DestroyGameObjectAfterTime : Component
{
    /// <summary>Seconds of game time.</summary>
    public float Delay { get; set; } = 3;

    public void DelayedDestroy(float delay) => Later(delay, GameObject.Destroy);

    protected override void OnEnable() => DelayedDestroy(Delay);

    protected override void OnDisable() => CancelCalls();
}
