namespace Torvik.Content.Bosses;

/// <summary>
/// One of the eight arms round the table: it comes out of the lake, does something, and is gone again.
/// </summary>
public sealed class BoardMember : Component
{
    private Animator _arm = null!;

    /// <summary>The splash where the arm comes out, on an object that is inactive.</summary>
    public required GameObject Splash { get; init; }

    public Signal OnRise { get; } = [];

    public bool IsUp => GameObject.Active;

    /// <summary>The speed of its movements: at 1 they last as long as they were made.</summary>
    public float Speed
    {
        set => _arm.Speed = value;
    }

    /// <param name="movement">A state of its animator.</param>
    /// <param name="seconds">Seconds after which the arm is under water.</param>
    public void Rise(string movement, float seconds = float.PositiveInfinity)
    {
        GameObject.Active = true;
        _arm ??= Need<Animator>();
        _arm.Speed = 1;
        _arm.Play(movement);
        Splash.Active = false;
        Splash.Active = true;
        OnRise.Raise();
        CancelCalls();
        if (seconds < float.PositiveInfinity)
            Later(seconds, Sink);
    }

    /// <param name="from">The part of the movement that is left out.</param>
    public void Change(string movement, float from = 0) => _arm.Play(movement, fade: .2f, from: from);

    /// <summary>The arm comes down flat after that time.</summary>
    public void Fall(float seconds) =>
        Later(
            seconds - BoardClips.SlamHits + BoardClips.SlamIsReady,
            () => Change("Slam", BoardClips.SlamIsReady / BoardClips.Slam.Length)
        );

    /// <summary>Waves goodbye: the meeting is over.</summary>
    public void SayGoodbye()
    {
        const float SecondsToWave = 4;

        Rise("Rises", SecondsToWave + BoardClips.Rises.Length + BoardClips.Sinks.Length);
        Later(BoardClips.Rises.Length, () => Change("Waves"));
        Later(BoardClips.Rises.Length + SecondsToWave, () => Change("Sinks"));
    }

    public void Sink() => GameObject.Active = false;

    /// <summary>
    /// The chair can go in the middle of a motion. Then all arms sink, so that none is up when the next meeting begins.
    /// </summary>
    protected override void OnDisable() => Sink();
}
