namespace Velmora;

/// <summary>Brings its object back to the pool by itself.</summary>
public sealed class ReturnToPool : Component
{
    public PoolData? Data { get; set; }

    public bool AutoReturn { get; set; } = true;

    /// <summary>Seconds of game time after the object came out.</summary>
    public float Delay { get; set; } = 3;

    public event Action? Returned;

    public void Return()
    {
        if (Data != null)
            Pools.TryReturn(Data, GameObject);
        Returned?.Invoke();
    }

    public void DelayedReturn(float delay) => Later(delay, Return);

    protected override void OnEnable()
    {
        if (AutoReturn)
            DelayedReturn(Delay);
    }

    protected override void OnDisable() => CancelCalls();
}
