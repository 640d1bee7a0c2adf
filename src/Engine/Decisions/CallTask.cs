namespace Engine;

/// <summary>
/// Does something that takes no time and succeeds: plays a sound, sets a <see cref="Shared{T}"/> value, switches a
/// camera or an agent.
/// </summary>
public sealed class CallTask : ActionTask
{
    public Signal OnRun { get; } = [];

    protected override void OnStart() => OnRun.Raise();
}
