namespace Torvik.Hero.Reactions;

/// <summary>
/// Watches a player who is thrown, and reports when he hits something hard on his way. Bosses don't need it: those who
/// carry the player off know beforehand where the way ends, and hit harder there themselves.
/// </summary>
public sealed class DetectPlayerPushbackCollision : Component
{
    public const string CollidableTag = "PushBackCollidable";

    private PlayerFacade _player = null!;
    private float _secondsLeft;

    /// <summary>Seconds for which it watches after a throw.</summary>
    public float ActiveTime { get; set; } = 3;

    /// <summary>Raised when the player hits something, at most once for each throw.</summary>
    public event Action<PlayerFacade>? ObjectHit;

    /// <summary>Starts to watch, or starts anew.</summary>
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
