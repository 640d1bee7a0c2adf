namespace Torvik.Hero.Presence;

/// <summary>
/// The dust that the player's feet kick up: a little with each step, more when he sets off and when he stops.
/// </summary>
public sealed class PlayerDust : Component
{
    private IPlayerMovement _movement = null!;
    private PlayerMovementSounds _steps = null!;

    public required ParticleSystem Dust { get; set; }

    /// <summary>The particles for other kinds of ground; null for ground without dust.</summary>
    public Dictionary<Footing, ParticleSystem?> OtherGround { get; set; } = [];

    public int PuffsAtStep { get; set; } = 3;
    public int PuffsAtStart { get; set; } = 6;
    public int PuffsAtStop { get; set; } = 4;
    public int PuffsAtLanding { get; set; } = 10;

    /// <summary>Called by the clip of a landing.</summary>
    public void Land() => Kick(Underfoot.Of(Transform), PuffsAtLanding);

    protected override void OnCreate()
    {
        _movement = Need<IPlayerMovement>();
        _steps = Need<PlayerMovementSounds>();
    }

    protected override void OnEnable()
    {
        _steps.Stepped += Step;
        _movement.StartMoving += SetOff;
        _movement.StopMoving += Stop;
    }

    protected override void OnDisable()
    {
        _steps.Stepped -= Step;
        _movement.StartMoving -= SetOff;
        _movement.StopMoving -= Stop;
    }

    private void Step(Footing footing) => Kick(footing, PuffsAtStep);

    private void SetOff() => Kick(Underfoot.Of(Transform), PuffsAtStart);

    private void Stop() => Kick(Underfoot.Of(Transform), PuffsAtStop);

    private void Kick(Footing footing, int count) => OtherGround.GetValueOrDefault(footing, Dust).OrNull()?.Emit(count);
}
