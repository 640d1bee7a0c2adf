namespace Orlith;

/// <summary>Calls all listeners. If one fails, the others and the caller go on.</summary>
internal static class Listeners
{
    public static void Tell(Action? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Guard(listener);
    }

    public static void Tell<T>(Action<T>? listeners, T news)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Guard(() => listener(news));
    }

    /// <param name="tell">Calls one listener. This is for listeners with other arguments.</param>
    public static void Tell<T>(T? listeners, Action<T> tell)
        where T : Delegate
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Guard(() => tell(listener));
    }

    private static void Guard(Action call)
    {
        try
        {
            call();
        }
        catch (Exception error)
        {
            Game.Current.Report(error, call.Target);
        }
    }
}
