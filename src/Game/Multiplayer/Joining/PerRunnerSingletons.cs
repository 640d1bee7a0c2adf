namespace Torvik.Multiplayer;

/// <summary>
/// The components that exist once in each match, by their classes. Code that needs one that is still to come is called
/// as soon as it is there.
/// </summary>
public static class PerRunnerSingletons
{
    private static readonly PerGame<Dictionary<NetworkRunner, Known>> Matches = new(static () => []);

    /// <summary>Null if there is none.</summary>
    public static T? GetSingleton<T>(NetworkRunner runner)
        where T : Component
    {
        if (!Matches.Value.TryGetValue(runner, out var known) || !known.Parts.TryGetValue(typeof(T), out var part))
            return null;
        if (part.Exists())
            return (T)part;
        known.Parts.Remove(typeof(T));
        return null;
    }

    public static void RegisterSingleton<T>(NetworkRunner runner, T singleton)
        where T : Component => Register(runner, typeof(T), typeof(T), singleton);

    /// <summary>Registers a component, also under the classes that it derives from, up to the last one.</summary>
    public static void RegisterSingleton<T>(NetworkRunner runner, Type last, T singleton)
        where T : Component
    {
        for (var type = typeof(T); type is not null && last.IsAssignableFrom(type); type = type.BaseType)
            Register(runner, type, typeof(T), singleton);
    }

    public static void UnregisterSingleton<T>(NetworkRunner runner, T singleton)
        where T : Component
    {
        if (!Matches.Value.TryGetValue(runner, out var known))
            return;
        for (var type = typeof(T); type is not null && type != typeof(Component); type = type.BaseType)
            if (known.Parts.GetValueOrDefault(type) == singleton)
                known.Parts.Remove(type);
    }

    /// <returns>A key for <see cref="StopWaitingForSingleton"/>; null if the component was already there.</returns>
    public static object? WaitForSingleton<T>(NetworkRunner runner, Action<T> call)
        where T : Component
    {
        if (GetSingleton<T>(runner) is { } singleton)
        {
            call(singleton);
            return null;
        }
        Action<Component> wish = part => call((T)part);
        KnownOf(runner).Wishes.Add((typeof(T), wish));
        return wish;
    }

    public static void StopWaitingForSingleton(NetworkRunner runner, object? wish)
    {
        if (Matches.Value.TryGetValue(runner, out var known))
            known.Wishes.RemoveAll(one => ReferenceEquals(one.Call, wish));
    }

    /// <summary>Forgets the components of a match that is over.</summary>
    public static void ClearRunnerSingletons(NetworkRunner runner) => Matches.Value.Remove(runner);

    private static void Register(NetworkRunner runner, Type type, Type named, Component singleton)
    {
        var known = KnownOf(runner);
        if (known.Parts.TryGetValue(type, out var other) && other.Exists())
            throw new InvalidOperationException(
                $"Attempt to register {named.Name} twice as a singleton for the same runner!"
            );

        known.Parts[type] = singleton;
        var wishes = known.Wishes.FindAll(one => one.Type == type);
        known.Wishes.RemoveAll(one => one.Type == type);
        foreach (var (_, call) in wishes)
            call(singleton);
    }

    private static Known KnownOf(NetworkRunner runner)
    {
        if (Matches.Value.TryGetValue(runner, out var known))
            return known;
        Matches.Value.Add(runner, known = new Known());
        // Without this, each match would stay in memory with its whole map.
        runner.Ended += _ => ClearRunnerSingletons(runner);
        return known;
    }

    private sealed class Known
    {
        public readonly Dictionary<Type, Component> Parts = [];
        public readonly List<(Type Type, Action<Component> Call)> Wishes = [];
    }
}
