namespace Engine;

/// <summary>
/// Finds the object that gets an event: the nearest that doesn't pass it on, from the one that was hit upwards.
/// </summary>
internal static class PointerCalls
{
    public static T? Send<T>(GameObject? from, PointerEvent pointer, Action<T, PointerEvent> call)
        where T : class
    {
        for (var node = from; node is not null; node = node.Parent)
        {
            if (node.Get<T>() is not { } part || part is Component { IsActive: false })
                continue;
            pointer.IsPassedOn = false;
            Call(part, pointer, call);
            if (!pointer.IsPassedOn)
                return part;
        }

        return null;
    }

    /// <summary>An error in a handler must neither stop the frame nor the other fingers.</summary>
    public static void Call<T>(T part, PointerEvent pointer, Action<T, PointerEvent> call)
        where T : class
    {
        try
        {
            call(part, pointer);
        }
        catch (Exception error)
        {
            Game.Current.Report(error, part);
        }
    }
}
