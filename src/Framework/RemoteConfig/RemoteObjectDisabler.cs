namespace Velmora;

/// <summary>Removes its object from the scene once a remote switch is on.</summary>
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
