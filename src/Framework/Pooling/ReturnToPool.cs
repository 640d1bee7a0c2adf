namespace Velmora;

/// <summary>Brings its object back to the pool by itself.</summary>
public sealed class ReturnToPool : Component
{
    private float _timeLeft;

    public PoolData? Data { get; set; }

    public bool AutoReturn { get; set; } = true;

    /// <summary>Seconds of game time after which the object goes back.</summary>
    public float Delay { get; set; } = 3;

    public event Action? Returned;

    public void Return()
    {
        if (Data != null)
            Pools.TryReturn(Data, GameObject);
        Returned?.Invoke();
    }

    /// <summary>Brings the object back after some seconds. The latest call counts.</summary>
    public void DelayedReturn(float delay) => _timeLeft = Math.Max(delay, float.Epsilon);

    protected override void OnEnable()
    {
        if (AutoReturn)
            DelayedReturn(Delay);
    }

    protected override void OnFrame()
    {
        if (_timeLeft > 0 && (_timeLeft -= Time.Delta) <= 0)
            Return();
    }

    protected override void OnDisable() => _timeLeft = 0;
}
