namespace Torvik.Hero.Presence;

/// <summary>
/// Lets a character that the player looks at stand there and breathe, also while the game stands still. Afterwards it
/// goes on with its step or blow.
/// </summary>
public sealed class StandingModel : Component
{
    private const float BlendsPerSecond = 5;

    private readonly Pose _stance = new();
    private Animator _animator = null!;
    private float _share;

    public required Clip Clip { get; init; }

    [Runtime]
    public bool IsLookedAt { get; set; }

    protected override void OnCreate() => _animator = Need<Animator>();

    protected override void OnEnable() => _animator.Posing += Stand;

    protected override void OnDisable() => _animator.Posing -= Stand;

    protected override void OnFrame()
    {
        var wanted = IsLookedAt && Time.Scale == 0 ? 1 : 0;
        if (_share == 0 && wanted == 0)
            return;

        _share = Numbers.MoveTowards(_share, wanted, BlendsPerSecond * Time.RealDelta);
        // Its own clips don't move it while time stands still.
        _animator.Repose();
    }

    private void Stand(Pose pose)
    {
        if (_share == 0)
            return;

        Clip.Sample(Time.RealNow / Clip.Length % 1, _stance);
        pose.Blend(_stance, _share);
    }
}
