/*
 * Keeps suspended bodies and moves each on when its wait is over. Start runs a body to its first
 * wait at once, then files the routine in the list for that kind of wait. Resume goes through one
 * such list at its moment of the frame, lets due routines advance, and drops or refiles them by
 * what they wait for next. Later and Every are built on Start with small bodies of their own.
 */
namespace Engine;

/// <summary>Runs routines: bodies that are spread over frames with <c>yield return</c>.</summary>
public sealed class Routines
{
    /// <summary>
    /// Indexed by the number of the WaitKind, so a further kind needs a further list here.
    /// </summary>
    private readonly List<Routine>[] _waiting =
    [
        [],
        [],
        [],
    ];

    /// <summary>Runs the body to its first wait and keeps it going. Without an owner it runs until its end.</summary>
    public Routine Start(IEnumerator<Wait> body, Component? owner = null)
    {
        var routine = new Routine(body, owner);
        if (owner is not null)
        {
            // This comes before the first step, so nothing of the body has run when it throws.
            if (!owner.GameObject.IsActive)
                throw new InvalidOperationException($"{owner} is not active: it cannot run a routine.");
            (owner.Routines ??= []).Add(routine);
        }
        // The routine must be in its owner's list by now: a body that ends in this first step is
        // taken out of it by Stop, and would stay there if it were added afterwards.
        routine.Advance();
        if (!routine.IsDone)
            _waiting[(int)routine.Wait.Kind].Add(routine);
        return routine;
    }

    public Routine Later(float seconds, Action call, bool real = false, Component? owner = null)
    {
        var routine = Start(Delay(seconds, call, real), owner);
        // Early enough, because the first step of Delay only yields its wait.
        routine.IsCall = true;
        return routine;
    }

    /// <summary>Makes a call again and again until the routine is stopped, the first time after one interval.</summary>
    public Routine Every(float seconds, Action call, bool real = false, Component? owner = null)
    {
        var routine = Start(Repeat(seconds, call, real, owner), owner);
        routine.IsCall = true;
        return routine;
    }

    internal void Resume(WaitKind kind)
    {
        var clock = Game.Current.Clock;
        var waiting = _waiting[(int)kind];
        // Bodies may start routines during the pass. Those land behind this count and are left for
        // a later pass.
        int count = waiting.Count;
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            var routine = waiting[i];
            if (IsDue(routine, kind, clock))
                routine.Advance();
            if (routine.IsDone)
                continue;
            // Advancing may have changed the kind of wait.
            if (routine.Wait.Kind == kind)
                waiting[kept++] = routine;
            else
                _waiting[(int)routine.Wait.Kind].Add(routine);
        }
        // Closes only the gap. With 5 waiting, 2 ended and 1 newly added, it removes indexes 3 and
        // 4, and the new one moves from 5 to 3.
        waiting.RemoveRange(kept, count - kept);
    }

    private static bool IsDue(Routine routine, WaitKind kind, Clock clock)
    {
        // A frame wait is never over in the frame it began in. The other kinds may come round
        // again within one frame.
        if (routine.IsDone || kind == WaitKind.Frame && routine.Since >= clock.Frame)
            return false;
        try
        {
            // May call a condition written by the user, so an error in it ends this routine and
            // not the whole pass.
            return routine.Wait.IsOver(clock);
        }
        catch (Exception error)
        {
            Game.Current.Report(error, routine.Owner);
            routine.Stop();
            return false;
        }
    }

    private static IEnumerator<Wait> Delay(float seconds, Action call, bool real)
    {
        yield return real ? Wait.RealSeconds(seconds) : Wait.Seconds(seconds);
        call();
    }

    private static IEnumerator<Wait> Repeat(float seconds, Action call, bool real, Component? owner)
    {
        while (true)
        {
            // Counted anew from the current time, so late calls are not made up for: at 0.1
            // seconds and frames of 0.25 it calls once a frame.
            yield return real ? Wait.RealSeconds(seconds) : Wait.Seconds(seconds);
            try
            {
                call();
            }
            catch (Exception error)
            {
                // Caught here, an error leaves the repetition running; if it left the body, the
                // routine would be stopped.
                Game.Current.Report(error, owner);
            }
        }
    }
}
