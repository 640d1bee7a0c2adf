using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Calls a method by name on the components of an object, without garbage. Clips and timelines name methods with nameof.</summary>
public static class Messages
{
    static readonly ConcurrentDictionary<(Type, string), (Action<object>? plain, Action<object, object?>? one)> Found =
        new();

    /// <returns>False when no component has such a method.</returns>
    public static bool Send(GameObject target, string method, object? argument = null)
    {
        bool any = false;
        for (int i = 0; i < target.Parts.Count; i++)
        {
            var c = target.Parts[i];
            var (plain, one) = Found.GetOrAdd((c.GetType(), method), static k => Find(k.Item1, k.Item2));
            if (plain == null && one == null)
                continue;
            any = true;
            try
            {
                if (argument != null && one != null || plain == null)
                    one!(c, argument);
                else
                    plain(c);
            }
            catch (Exception e)
            {
                Game.Current.Report(e, c);
            }
        }
        return any;
    }

    static (Action<object>?, Action<object, object?>?) Find(Type type, string name)
    {
        Action<object>? plain = null;
        Action<object, object?>? one = null;
        for (var t = type; t != null && t != typeof(Component); t = t.BaseType)
            foreach (
                var m in t.GetMethods(
                    BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly
                )
            )
            {
                if (m.Name != name || m.ReturnType != typeof(void))
                    continue;
                var p = m.GetParameters();
                if (p.Length == 0)
                    plain ??= (Action<object>)Make(nameof(Plain), t).Invoke(null, [m])!;
                else if (p.Length == 1)
                    one ??= (Action<object, object?>)Make(nameof(One), t, p[0].ParameterType).Invoke(null, [m])!;
            }
        return (plain, one);
    }

    static MethodInfo Make(string name, params Type[] types) =>
        typeof(Messages).GetMethod(name, BindingFlags.Static | BindingFlags.NonPublic)!.MakeGenericMethod(types);

    static Action<object> Plain<T>(MethodInfo m)
        where T : class
    {
        var call = m.CreateDelegate<Action<T>>();
        return o => call((T)o);
    }

    static Action<object, object?> One<T, A>(MethodInfo m)
        where T : class
    {
        var call = m.CreateDelegate<Action<T, A>>();
        return (o, a) =>
            call(
                (T)o,
                a is A v ? v
                    : a == null ? default!
                    : (A)Convert.ChangeType(a, typeof(A))
            );
    }
}

/// <summary>Components that the engine updates as a group; safe against changes while it runs, without garbage.</summary>
internal sealed class LiveList<T>
    where T : Component
{
    readonly List<T?> _items = [];
    int _running;

    public void Add(T item) => _items.Add(item);

    public void Remove(T item)
    {
        int i = _items.IndexOf(item);
        if (i < 0)
            return;
        if (_running > 0)
            _items[i] = null;
        else
            _items.RemoveAt(i);
    }

    public void Run(Game game, Action<Component> call)
    {
        _running++;
        int n = _items.Count;
        for (int i = 0; i < n; i++)
            if (_items[i] is { } c && c.Exists())
                game.Guard(c, call);
        if (--_running == 0)
            _items.RemoveAll(static c => c is null);
    }

    public IEnumerable<T> All => _items.Where(c => c is not null)!;
}
