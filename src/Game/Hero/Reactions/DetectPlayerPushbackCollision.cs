namespace Torvik.Hero.Reactions;

/// <summary>
/// Tells whoever throws the player when it hits something hard on its way. No boss needs it: those who carry the player off
/// know beforehand where the way ends, and hit harder there themselves.
/// </summary>
public sealed class DetectPlayerPushbackCollision : Component
{
    public const string CollidableTag = "PushBackCollidable";

    private PlayerFacade _player = null!;
    private float _secondsLeft;

    /// <summary>Seconds for which it watches.</summary>
    public float ActiveTime { get; set; } = 3;

    /// <summary>Once a watch at most.</summary>
    public event Action<PlayerFacade>? ObjectHit;

    /// <summary>Watches from now on, or begins anew.</summary>
    public void Activate()
    {
        _secondsLeft = ActiveTime;
        Enabled = true;
    }

    protected override void OnCreate()
    {
        _player = Need<PlayerFacade>();
        Enabled = false;
    }

    protected override void OnEnable() => _player.CharacterController.Touched += OnTouched;

    protected override void OnDisable() => _player.CharacterController.Touched -= OnTouched;

    protected override void OnFrame()
    {
        _secondsLeft -= Time.Delta;
        if (_secondsLeft <= 0)
            Enabled = false;
    }

    private void OnTouched(ControllerHit hit)
    {
        if (hit.Tag != CollidableTag)
            return;

        Enabled = false;
        ObjectHit?.Invoke(_player);
    }
}
