namespace Torvik.Travel;

/// <summary>Switches the collider beside it off while the player leaps home.</summary>
public sealed class OnTeleportToggler : Component
{
    private Collider _collider = null!;
    private TeleportController? _journey;

    protected override void OnCreate() => _collider = Need<Collider>();

    protected override void OnStart()
    {
        _journey = TeleportController.Instance;
        _journey?.OnTeleport += Toggle;
    }

    protected override void OnDestroy() => _journey?.OnTeleport -= Toggle;

    private void Toggle(bool hasEnded) => _collider.Enabled = hasEnded;
}
