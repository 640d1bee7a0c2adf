namespace Engine;

/// <summary>A request for a speed of the game. Releasing it twice is harmless.</summary>
public sealed class TimeScaleRequest : IDisposable
{
    private readonly TimeScale _owner;
    private float _scale;

    internal TimeScaleRequest(TimeScale owner, float scale)
    {
        _owner = owner;
        _scale = TimeScale.Possible(scale);
    }

    public float Scale
    {
        get => _scale;
        set
        {
            _scale = TimeScale.Possible(value);
            _owner.Update();
        }
    }

    /// <summary>False once it is released or another scene was loaded.</summary>
    public bool IsHeld => _owner.Holds(this);

    public void Release() => _owner.Release(this);

    public void Dispose() => Release();
}
