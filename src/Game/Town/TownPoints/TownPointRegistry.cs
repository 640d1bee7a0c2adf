using System.Diagnostics.CodeAnalysis;

namespace Torvik.Town.TownPoints;

/// <summary>Knows one town point of each kind, and calls code that waits for one.</summary>
public sealed class TownPointRegistry : Singleton<TownPointRegistry>
{
    private readonly Dictionary<Type, ITownPoint> _points = [];
    private readonly Dictionary<Type, List<Action<ITownPoint>>> _waiting = [];

    /// <summary>Adds a point. It does nothing if there is already one of its kind.</summary>
    public void Register(ITownPoint point)
    {
        if (!_points.TryAdd(point.GetType(), point) || !_waiting.Remove(point.GetType(), out var calls))
            return;

        foreach (var call in calls)
            call(point);
    }

    public void Unregister(ITownPoint point)
    {
        if (_points.GetValueOrDefault(point.GetType()) == point)
            _points.Remove(point.GetType());
    }

    public bool TryGetTownPoint<T>([MaybeNullWhen(false)] out T point)
        where T : ITownPoint
    {
        point = _points.TryGetValue(typeof(T), out var known) ? (T)known : default;
        return known is not null;
    }

    /// <summary>Calls back when there is a point of that kind, at once if there already is.</summary>
    public void OnPointRegistered<T>(Action<ITownPoint> call)
        where T : ITownPoint
    {
        if (TryGetTownPoint<T>(out var point))
            call(point);
        else if (_waiting.TryGetValue(typeof(T), out var calls))
            calls.Add(call);
        else
            _waiting.Add(typeof(T), [call]);
    }
}
