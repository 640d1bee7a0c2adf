namespace Torvik.Content.Matches;

/// <summary>The light of a lamp-post: a thin line to whom it means, and a broad one when it has made up its mind.</summary>
public sealed class LampBeam : Component
{
    private const float FlashSeconds = .2f;
    private static readonly Vector3 Chest = new(0, 1.4f, 0);

    private Transform? _target;

    public required Transform Lamp { get; init; }
    public required Line Aim { get; init; }
    public required Line Beam { get; init; }
    public required GameObject Flare { get; init; }
    public Signal OnFired { get; } = [];

    /// <param name="target">Null for nobody.</param>
    public void AimAt(Transform? target)
    {
        _target = target;
        Aim.GameObject.Active = target.Exists();
    }

    /// <summary>Called by its clip.</summary>
    public void OnShoot()
    {
        if (!_target.Exists())
            return;

        Toggle(true);
        OnFired.Raise();
        CancelCalls();
        Later(FlashSeconds, () => Toggle(false));
    }

    protected override void OnLateFrame()
    {
        if (!_target.Exists())
        {
            Aim.GameObject.Active = false;
            return;
        }
        Aim.Set(Lamp.Position, _target.Position + Chest);
        Beam.Set(Lamp.Position, _target.Position + Chest);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Toggle(false);
    }

    private void Toggle(bool isOn) => Beam.GameObject.Active = Flare.Active = isOn;
}
