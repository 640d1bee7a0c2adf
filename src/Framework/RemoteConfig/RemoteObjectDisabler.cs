namespace Velmora;

/// <summary>Takes its object out of the scene once a remote switch says so.</summary>
public sealed class RemoteObjectDisabler : Component
{
    public required BoolRemoteValue ShouldDisable { get; init; }

    protected override void OnCreate() => Check();

    protected override void OnFrame() => Check();

    private void Check()
    {
        if (ShouldDisable.Value)
            GameObject.Active = false;
    }
}
