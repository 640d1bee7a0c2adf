namespace Torvik.Hero.Presence;

/// <summary>A kick of dust when the player sets off and another when it stops; the dust of running comes by itself.</summary>
public sealed class PlayerDust : Component
{
    private IPlayerMovement _movement = null!;

    public required ParticleSystem Dust { get; set; }

    public int PuffsAtStart { get; set; } = 4;
    public int PuffsAtStop { get; set; } = 3;

    protected override void OnCreate() => _movement = Need<IPlayerMovement>();

    protected override void OnEnable()
    {
        _movement.StartMoving += SetOff;
        _movement.StopMoving += Stop;
    }

    protected override void OnDisable()
    {
        _movement.StartMoving -= SetOff;
        _movement.StopMoving -= Stop;
    }

    private void SetOff() => Dust.Emit(PuffsAtStart);

    private void Stop() => Dust.Emit(PuffsAtStop);
}
