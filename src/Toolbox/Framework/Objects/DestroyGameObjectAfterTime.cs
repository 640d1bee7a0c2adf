namespace Velmora;

/// <summary>
/// Destroys its object some time after it was switched on. Objects that are needed again and again belong into a pool
/// instead.
/// </summary>
public sealed class DestroyGameObjectAfterTime : Component
{
    /// <summary>The delay in seconds of game time.</summary>
    public float Delay { get; set; } = 3;

    public void DelayedDestroy(float delay) => Later(delay, GameObject.Destroy);

    protected override void OnEnable() => DelayedDestroy(Delay);

    protected override void OnDisable() => CancelCalls();
}
