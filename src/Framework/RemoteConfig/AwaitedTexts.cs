using System.Runtime.CompilerServices;

namespace Velmora;

/// <summary>
/// Calls the remote values that were read before any text had come. It doesn't keep them in memory: offline, those of a
/// place that the player has left would otherwise wait to the end.
/// </summary>
internal static class AwaitedTexts
{
    private static readonly PerGame<ConditionalWeakTable<object, Action>> Waiting = new(static () =>
    {
        RemoteConfig.RemoteConfigReady += Arrive;
        return [];
    });

    public static void Add(object value, Action apply) => Waiting.Value.Add(value, apply);

    private static void Arrive()
    {
        Action[] calls = [.. Waiting.Value.Select(static pair => pair.Value)];
        Waiting.Value.Clear();
        foreach (var apply in calls)
            apply();
    }
}
