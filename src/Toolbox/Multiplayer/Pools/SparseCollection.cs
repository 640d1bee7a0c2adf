namespace Torvik.Multiplayer;

/// <summary>
/// Something short-lived whose whole course follows from its first moment, such as the flight of a shot.
/// </summary>
public interface ISparseState
{
    /// <summary>The tick of its first moment; 0 if the place was never used.</summary>
    int StartTick { get; set; }
    int EndTick { get; set; }

    /// <summary>Changes the state to what it is this many seconds after its start.</summary>
    void Extrapolate(float t);
}

/// <summary>Shows one of the short-lived things.</summary>
public interface ISparseVisual<T>
{
    /// <param name="isFirstRender">Whether it was not visible before.</param>
    /// <param name="isLastRender">Whether it is over.</param>
    void ApplyStateToVisual(NetworkBehaviour owner, in T state, float t, bool isFirstRender, bool isLastRender);
}

/// <summary>
/// A few places for many short-lived things. Only their first moments are shared. Each game works out the rest, and
/// shows it.
/// </summary>
/// <param name="states">The shared places. There can be as many things at once.</param>
/// <param name="prefab">The template of the object that shows a thing.</param>
public sealed class SparseCollection<T, TVisual>(NetworkArray<T> states, Template prefab)
    where T : struct, ISparseState
    where TVisual : Component, ISparseVisual<T>
{
    /// <summary>
    /// The number of ticks for which a place stays taken after the end, for games that hear of the end later.
    /// </summary>
    private const int ReuseDelayTicks = 12;

    private readonly TVisual?[] _gameObjects = new TVisual?[states.Count];

    /// <returns>True if the thing ends now.</returns>
    public delegate bool Processor(ref T state, int tick);

    private static int Tick => NetworkClock.Current.Tick;

    /// <summary>Adds a thing. Without a free place it is forgotten.</summary>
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

    /// <summary>Call this in each tick. Only the game that decides does something.</summary>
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

    /// <summary>Call this in each frame.</summary>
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

    /// <summary>Destroys all objects that were shown.</summary>
    public void Clear()
    {
        foreach (var visual in _gameObjects)
            visual.OrNull()?.GameObject.Destroy();
        Array.Clear(_gameObjects);
    }

    /// <returns>True if the thing was not visible before.</returns>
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
