namespace Torvik.Content.Bosses;

/// <summary>One of the eight arms round the table: it comes out of the lake, does something, and is gone again.</summary>
public sealed class BoardMember : Component
{
    private Animator _arm = null!;

    /// <summary>Where it comes out, on an object that is inactive.</summary>
    public required GameObject Splash { get; init; }

    public Signal OnRise { get; } = [];

    public bool IsUp => GameObject.Active;

    /// <summary>1 shows its movements as long as they were made.</summary>
    public float Speed
    {
        set => _arm.Speed = value;
    }

    /// <param name="movement">A state of its animator.</param>
    /// <param name="seconds">Seconds after which it is under water.</param>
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

    /// <summary>Comes down flat after that time.</summary>
    public void Fall(float seconds) =>
        Later(
            seconds - BoardClips.SlamHits + BoardClips.SlamIsReady,
            () => Change("Slam", BoardClips.SlamIsReady / BoardClips.Slam.Length)
        );

    /// <summary>The meeting is over.</summary>
    public void SayGoodbye()
    {
        const float SecondsToWave = 4;

        Rise("Rises", SecondsToWave + BoardClips.Rises.Length + BoardClips.Sinks.Length);
        Later(BoardClips.Rises.Length, () => Change("Waves"));
        Later(BoardClips.Rises.Length + SecondsToWave, () => Change("Sinks"));
    }

    public void Sink() => GameObject.Active = false;

    /// <summary>The chair has gone in the middle of a motion. Nobody is up when the next meeting begins.</summary>
    protected override void OnDisable() => Sink();
}
