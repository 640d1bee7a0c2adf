namespace Engine;

/// <summary>
/// One layer of an animator at work. The last playing state is the current one; those before it fade out under it.
/// </summary>
internal sealed class LayerPlayer(Animator animator, AnimLayer layer, int index)
{
    /// <summary>
    /// What is due within a tenth of a millisecond belongs to this frame. So frames of 0.02 s reach 0.3 s in 15 steps.
    /// </summary>
    private const double Soon = 1e-4;

    private const int MostStates = 4;
    private const int MostHandovers = 16;

    private readonly Stack<PlayingState> _spare = new(MostStates);
    private bool _isTurnComplete;
    private int _switches;

    public AnimLayer Layer => layer;
    public float Weight { get; set; } = layer.Weight;
    public List<PlayingState> Playing { get; } = new(MostStates);
    public PlayingState? Current => Playing.Count > 0 ? Playing[^1] : null;
    public bool IsHeard => index == 0 || Weight > 0;

    public void Begin()
    {
        if (Current == null)
            Switch(layer.States[0], default, 0);
    }

    public void Switch(AnimState to, Fade fade, double phase)
    {
        var turn = ++_switches;
        var before = Current;
        var (leaving, wasAnnounced) = (before?.State, before?.IsAnnounced ?? false);
        if (before == null || fade.IsNone)
            DropAll();

        var next = Push();
        next.Enter(animator, to, phase, animator.IsAdvancing ? -1 : Time.Frame);
        if (before != null)
            next.FadeSeconds = fade.Part > 0 ? fade.Part * next.Length : fade.Seconds;
        animator.Touch();

        if (wasAnnounced)
            animator.TellLeft(leaving!);
        if (turn != _switches)
            return; // an event has already gone on to another state

        next.IsAnnounced = true;
        animator.TellEntered(to);
    }

    /// <summary>Keeps state and phase of another machine's layer, if this one has that state, too.</summary>
    public void Continue(LayerPlayer before)
    {
        Weight = before.Weight;
        if (before.Current is not { } playing)
            return;

        if (layer.States.Find(state => state.Id == playing.State.Id) is { } same)
            Push().Continue(animator, same, playing);
        else if (playing.IsAnnounced)
            animator.TellLeft(playing.State);
    }

    public void Clear(bool tell)
    {
        var last = Current is { IsAnnounced: true } current ? current.State : null;
        Weight = layer.Weight;
        _switches++;
        DropAll();
        if (tell && last != null)
            animator.TellLeft(last);
    }

    /// <summary>
    /// Time comes first, then decisions. What is due in this frame happens in order and at its exact moment; only then
    /// are the parameters looked at that were set in this frame.
    /// </summary>
    /// <returns>False when an event changed the animator so much that the frame is over for it.</returns>
    public bool Run(double seconds)
    {
        MoveFading(seconds);
        if (Current is not { } first)
            return true;

        // A state that began in this frame has no past in it.
        var left = first.BornFrame == Time.Frame ? 0 : seconds;
        for (var handovers = 0; ; )
        {
            if (animator.Speed <= 0)
                return true; // frozen by an event of this very frame

            var playing = Current!;
            playing.Weigh(animator);
            if (playing.Length <= 0)
                playing.End();
            var rate = RateOf(playing);
            var moment = playing.FindNext(out var next);
            var due =
                playing.HasEnded || rate <= 0 ? double.PositiveInfinity : Math.Max(0, (next - playing.Phase) / rate);

            if (due <= left + Soon)
            {
                Move(playing, due, next);
                left -= due;
                if (!Reach(playing, moment))
                    return false;
                continue;
            }
            Move(playing, left, playing.HasEnded ? 1 : playing.Phase + left * rate);
            left = 0;
            if (!Decide(timedOnly: false))
                break;
            if (++handovers > MostHandovers)
            {
                ReportCircle();
                break;
            }
        }
        DropFaded();
        if (Current?.State.Frame is { } hook)
            animator.Call(hook);
        return true;
    }

    private bool Reach(PlayingState playing, PlayingMoment moment)
    {
        switch (moment)
        {
            case PlayingMoment.Event:
                return RaiseNext(playing);
            case PlayingMoment.Mark:
                playing.PassMark();
                Decide(timedOnly: true);
                return true;
            default:
                EndTurn(playing);
                return true;
        }
    }

    private bool RaiseNext(PlayingState playing)
    {
        var changes = animator.Changes;
        var due = playing.TakeEvent();
        if (IsHeard)
            animator.Raise(due.Call, due.Argument);
        if (!animator.IsPlaying(this) || Current == null)
            return false;

        // Parameters that an event sets decide at the event's own moment.
        if (Current == playing && animator.Changes != changes)
            Decide(timedOnly: false);
        return true;
    }

    private void EndTurn(PlayingState playing)
    {
        if (playing.MainClip!.Loop)
        {
            playing.StartTurn();
            _isTurnComplete = true;
            Decide(timedOnly: true);
            _isTurnComplete = false;
        }
        else
        {
            playing.End();
            Decide(timedOnly: true);
        }
    }

    /// <summary>What fades out moves on, but raises nothing.</summary>
    private void MoveFading(double seconds)
    {
        for (var i = 0; i < Playing.Count - 1; i++)
        {
            var playing = Playing[i];
            var phase = playing.Phase + seconds * RateOf(playing);
            playing.Phase = playing.MainClip?.Loop == true ? phase % 1 : Math.Min(1, phase);
            playing.FadedSeconds += (float)(seconds * animator.Speed);
            animator.Touch();
        }
    }

    private void Move(PlayingState playing, double seconds, double phase)
    {
        if (index == 0)
            animator.Travel(playing, phase);
        if (phase != playing.Phase || playing.IsFadingIn)
            animator.Touch();
        playing.FadedSeconds += (float)(seconds * animator.Speed);
        playing.Phase = phase;
    }

    /// <summary>Turns a second.</summary>
    private double RateOf(PlayingState playing)
    {
        if (playing.Length <= 0)
            return 0;

        var state = playing.State;
        var speed = state.Rate * (state.SpeedIndex < 0 ? 1 : animator.ValueAt(state.SpeedIndex));
        return animator.Speed * Math.Max(0, speed) / playing.Length;
    }

    /// <summary>Takes the first way whose condition holds.</summary>
    private bool Decide(bool timedOnly)
    {
        var playing = Current!;
        return TakeAny(playing, timedOnly) || Current == playing && TakeOwn(playing, timedOnly);
    }

    private bool TakeOwn(PlayingState playing, bool timedOnly)
    {
        foreach (var transition in playing.State.Transitions)
        {
            if (timedOnly && !transition.IsTimed || !Holds(transition, playing))
                continue;

            UseTriggers(transition);
            Switch(transition.Target, new(transition.Fade), 0);
            return true;
        }
        return false;
    }

    /// <summary>
    /// Tries the transitions that count in every state. The first one whose condition holds wins, and its state stays.
    /// So two flags that are both set don't fight.
    /// </summary>
    private bool TakeAny(PlayingState playing, bool timedOnly)
    {
        foreach (var transition in layer.Any.Transitions)
        {
            if (timedOnly && !transition.IsTimed || !Holds(transition, playing))
                continue;

            var usedTrigger = UseTriggers(transition);
            if (transition.Target != playing.State || transition.ToSelf)
            {
                Switch(transition.Target, new(transition.Fade), 0);
                return true;
            }
            if (!usedTrigger)
                return false;
        }
        return false;
    }

    private bool UseTriggers(AnimTransition transition)
    {
        var any = false;
        for (var i = 0; i < transition.Values.Length; i++)
            if (transition.When.Tests[i].Parameter is AnimTrigger)
            {
                animator.ValueAt(transition.Values[i]) = 0;
                any = true;
            }
        return any;
    }

    private bool Holds(AnimTransition transition, PlayingState playing)
    {
        for (var i = 0; i < transition.Values.Length; i++)
        {
            var value = transition.Values[i] < 0 ? 0 : animator.ValueAt(transition.Values[i]);
            if (!Holds(transition.When.Tests[i], value, playing))
                return false;
        }
        return true;
    }

    private bool Holds(in ConditionTest test, float value, PlayingState playing) =>
        test.How switch
        {
            Comparison.Above => value > test.Value,
            Comparison.Below => value < test.Value,
            Comparison.Equal => value == test.Value,
            Comparison.Different => value != test.Value,
            Comparison.ClipEnded => playing.HasEnded || _isTurnComplete,
            Comparison.ClipReached => playing.HasEnded || HasReached(playing, test.Value),
            _ => true,
        };

    /// <param name="part">The part of each turn. Above 1 it counts all turns together.</param>
    private bool HasReached(PlayingState playing, float part) =>
        part > 1 ? playing.Turns + playing.Phase >= part - 1e-6 : _isTurnComplete || playing.Phase >= part - 1e-6;

    private PlayingState Push()
    {
        if (Playing.Count == MostStates)
            Drop(0);
        var playing = _spare.Count > 0 ? _spare.Pop() : new PlayingState();
        Playing.Add(playing);
        return playing;
    }

    private void Drop(int i)
    {
        _spare.Push(Playing[i]);
        Playing.RemoveAt(i);
    }

    private void DropAll()
    {
        while (Playing.Count > 0)
            Drop(Playing.Count - 1);
    }

    private void DropFaded()
    {
        while (Playing.Count > 1 && Playing[1].Share >= 1)
            Drop(0);
    }

    private void ReportCircle() =>
        Game.Current.Report(
            new InvalidOperationException(
                $"The states around '{Current!.State.Name}' hand over to each other without end."
            ),
            animator
        );
}
