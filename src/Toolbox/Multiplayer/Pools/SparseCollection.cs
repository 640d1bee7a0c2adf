namespace Torvik.Multiplayer;

/// <summary>Something short-lived that follows from its first moment alone: the flight of a shot.</summary>
public interface ISparseState
{
    /// <summary>0 was never used.</summary>
    int StartTick { get; set; }
    int EndTick { get; set; }

    /// <summary>Becomes what it is that many seconds after its start.</summary>
    void Extrapolate(float t);
}

/// <summary>Shows such a thing.</summary>
public interface ISparseVisual<T>
{
    /// <param name="isFirstRender">It was not seen before.</param>
    /// <param name="isLastRender">It is over.</param>
    void ApplyStateToVisual(NetworkBehaviour owner, in T state, float t, bool isFirstRender, bool isLastRender);
}

/// <summary>
/// A few places for many short-lived things. Only their first moments are shared; each game works out the rest, and shows
/// it.
/// </summary>
/// <param name="states">As many as can be there at once.</param>
/// <param name="prefab">Of what shows one.</param>
public sealed class SparseCollection<T, TVisual>(NetworkArray<T> states, Template prefab)
    where T : struct, ISparseState
    where TVisual : Component, ISparseVisual<T>
{
    /// <summary>Ticks for which a place is kept, for games that hear of its end later.</summary>
    private const int ReuseDelayTicks = 12;

    private readonly TVisual?[] _gameObjects = new TVisual?[states.Count];

    /// <returns>True when it ends now.</returns>
    public delegate bool Processor(ref T state, int tick);

    private static int Tick => NetworkClock.Current.Tick;

    /// <summary>Without a free place it is forgotten.</summary>
    public void Add(T state, float secondsToLive)
    {
        state.StartTick = Tick;
        state.EndTick = Tick + Math.Max(1, (int)(secondsToLive / NetworkClock.TickSeconds));
        for (var i = 0; i < states.Count; i++)
        {
            if (Math.Max(0, states[i].EndTick + ReuseDelayTicks) >= Tick)
                continue;
            states[i] = state;
            return;
        }
    }

    /// <summary>To be called in each tick; only the game that decides does something.</summary>
    public void Process(NetworkBehaviour owner, Processor processor)
    {
        if (!owner.HasStateAuthority)
            return;

        for (var i = 0; i < states.Count; i++)
        {
            var state = states[i];
            if (state.EndTick < Tick)
                continue;
            state.Extrapolate((Tick - state.StartTick) * NetworkClock.TickSeconds);
            if (!processor(ref state, Tick))
                continue;
            state.EndTick = Tick;
            states[i] = state;
        }
    }

    /// <summary>To be called in each frame.</summary>
    public void Render(NetworkBehaviour owner)
    {
        var now = (float)NetworkClock.Current.Time;
        for (var i = 0; i < states.Count; i++)
        {
            var state = states[i];
            var (start, end) = (state.StartTick * NetworkClock.TickSeconds, state.EndTick * NetworkClock.TickSeconds);
            if (state.StartTick == 0)
                continue;

            var isFirst = now >= start && now <= end && Show(i);
            if (_gameObjects[i] is not { IsActive: true } visual)
                continue;
            var t = now - start + NetworkClock.TickSeconds;
            state.Extrapolate(t);
            var isLast = now > end;
            visual.ApplyStateToVisual(owner, state, t, isFirst, isLast);
            visual.GameObject.Active = !isLast;
        }
    }

    /// <summary>Takes away all that was shown.</summary>
    public void Clear()
    {
        foreach (var visual in _gameObjects)
            visual.OrNull()?.GameObject.Destroy();
        Array.Clear(_gameObjects);
    }

    /// <returns>Whether it was not seen before.</returns>
    private bool Show(int index)
    {
        if (!_gameObjects[index].Exists())
        {
            _gameObjects[index] = prefab.Spawn<TVisual>();
            return true;
        }
        var visual = _gameObjects[index]!;
        var isFirst = !visual.GameObject.Active;
        visual.GameObject.Active = true;
        return isFirst;
    }
}
