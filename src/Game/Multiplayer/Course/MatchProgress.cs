namespace Torvik.Multiplayer;

/// <summary>
/// Keeps the player's progress safe during a match. As long as its scene is there, whatever he earns, buys or loses
/// stays in memory only, and everything is as before when he comes home.
/// </summary>
[Order(NetworkObject.Turn - 1)]
public sealed class MatchProgress : Component
{
    /// <summary>The progress that matches do change: all keys that begin with one of these.</summary>
    public required IReadOnlyList<string> Saved { get; init; }

    /// <summary>
    /// The progress that doesn't count in a match: all keys that begin with one of these read as on the first day.
    /// </summary>
    public IReadOnlyList<string> LeftAtHome { get; init; } = [];

    protected override void OnCreate()
    {
        var (scenes, place) = (Game.Current.Scenes, GameObject.Scene);
        PlayedValues.Current.Begin(key => BeginsSo(key, Saved), key => BeginsSo(key, LeftAtHome));
        scenes.Unloaded += End;

        // The last objects of the scene still want to save something after this one has gone.
        void End(Scene scene)
        {
            if (scene != place)
                return;
            scenes.Unloaded -= End;
            PlayedValues.Current.End();
        }
    }

    private static bool BeginsSo(string key, IReadOnlyList<string> beginnings)
    {
        foreach (var beginning in beginnings)
            if (key.StartsWith(beginning, StringComparison.Ordinal))
                return true;
        return false;
    }
}
