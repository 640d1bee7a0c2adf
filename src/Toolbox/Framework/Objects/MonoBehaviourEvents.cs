namespace Velmora;

/// <summary>Makes calls at the turning points of its own life, for what is put together without a class of its own.</summary>
public sealed class MonoBehaviourEvents : Component
{
    public Signal OnCreated { get; init; } = [];
    public Signal OnStarted { get; init; } = [];

    /// <summary>When all others of its scene have started.</summary>
    public Signal FrameAfterStart { get; init; } = [];
    public Signal OnDisabled { get; init; } = [];

    protected override void OnCreate() => OnCreated.Raise();

    protected override void OnStart()
    {
        OnStarted.Raise();
        Run(RaiseLate());
    }

    protected override void OnDisable() => OnDisabled.Raise();

    private IEnumerator<Wait> RaiseLate()
    {
        yield return Wait.EndOfFrame;
        FrameAfterStart.Raise();
    }
}
