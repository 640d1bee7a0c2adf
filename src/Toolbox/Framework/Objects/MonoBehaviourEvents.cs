namespace Velmora;

/// <summary>
/// Raises signals when its object is created, starts or is switched off. So such objects need no class of their own.
/// </summary>
public sealed class MonoBehaviourEvents : Component
{
    public Signal OnCreated { get; init; } = [];
    public Signal OnStarted { get; init; } = [];

    /// <summary>Raised when all other objects of the scene have started.</summary>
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
