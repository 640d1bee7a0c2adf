namespace Engine;

/// <summary>
/// One state at work in a layer: how far it has come and what happens next in it. Kept and used again.
/// </summary>
internal sealed class PlayingState
{
    public AnimState State { get; private set; } = null!;

    /// <summary>The part of the current turn that is over, 0 to 1.</summary>
    public double Phase { get; set; }

    /// <summary>The number of turns that are over.</summary>
    public int Turns { get; private set; }

    public bool HasEnded { get; private set; }

    /// <summary>
    /// The frame in which the state began from outside the animator's own time; -1 if it began at its exact moment.
    /// </summary>
    public int BornFrame { get; private set; }

    /// <summary>True once its entry has been told. Its end will then be told, too.</summary>
    public bool IsAnnounced { get; set; }

    /// <summary>Seconds of a whole turn at normal speed.</summary>
    public float Length { get; private set; }

    /// <summary>The clip whose events are heard. In a blend it is the heaviest one.</summary>
    public Clip? MainClip { get; private set; }

    public float[] Weights { get; private set; } = new float[1];
    public float FadeSeconds { get; set; }
    public float FadedSeconds { get; set; }

    /// <summary>How much of it is seen over the states before it.</summary>
    public float Share => FadeSeconds <= 0 ? 1 : E.IO(Math.Min(1, FadedSeconds / FadeSeconds));

    public bool IsFadingIn => FadedSeconds < FadeSeconds;

    private int _nextEvent;
    private int _nextMark;

    public void Enter(Animator animator, AnimState state, double phase, int bornFrame)
    {
        State = state;
        Phase = phase;
        BornFrame = bornFrame;
        Turns = 0;
        HasEnded = IsAnnounced = false;
        FadeSeconds = FadedSeconds = 0;
        MainClip = null;
        _nextEvent = _nextMark = 0;

        var clips = state.Motion?.Clips.Length ?? 0;
        if (Weights.Length < clips)
            Weights = new float[clips];
        Weigh(animator);
        while (_nextMark < state.Marks.Length && state.Marks[_nextMark] < phase)
            _nextMark++;
    }

    /// <summary>Goes on where another machine's state of the same name stood.</summary>
    public void Continue(Animator animator, AnimState state, PlayingState before)
    {
        Enter(animator, state, before.Phase, before.BornFrame);
        Turns = before.Turns;
        HasEnded = before.HasEnded;
        IsAnnounced = before.IsAnnounced;
    }

    /// <summary>Looks at the parameters of a blend again.</summary>
    public void Weigh(Animator animator)
    {
        if (State.Motion is not { } motion)
        {
            Length = 0;
            return;
        }
        var clips = motion.Clips;
        motion.Weigh(animator, Weights);
        var main = 0;
        Length = 0;
        for (var i = 0; i < clips.Length; i++)
        {
            Length += clips[i].Length * Weights[i];
            if (Weights[i] > Weights[main])
                main = i;
        }
        if (clips[main] != MainClip)
            Listen(clips[main]);
    }

    public PlayingMoment FindNext(out double phase)
    {
        phase = 1;
        var moment = PlayingMoment.End;
        if (_nextMark < State.Marks.Length && State.Marks[_nextMark] <= phase)
        {
            phase = State.Marks[_nextMark];
            moment = PlayingMoment.Mark;
        }
        if (MainClip != null && _nextEvent < MainClip.Events.Length)
        {
            var at = MainClip.Events[_nextEvent].At / (double)MainClip.Length;
            if (at <= phase + 1e-7)
            {
                phase = at;
                moment = PlayingMoment.Event;
            }
        }
        return moment;
    }

    public ClipEvent TakeEvent() => MainClip!.Events[_nextEvent++];

    public void PassMark() => _nextMark++;

    public void StartTurn()
    {
        Phase = 0;
        Turns++;
        _nextEvent = _nextMark = 0;
    }

    public void End()
    {
        HasEnded = true;
        Phase = 1;
    }

    private void Listen(Clip clip)
    {
        MainClip = clip;
        _nextEvent = 0;
        var now = (Phase - 1e-9) * clip.Length;
        while (_nextEvent < clip.Events.Length && clip.Events[_nextEvent].At < now)
            _nextEvent++;
    }
}

internal enum PlayingMoment
{
    Event,
    Mark,
    End,
}
