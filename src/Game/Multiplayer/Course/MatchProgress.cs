namespace Torvik.Multiplayer;

/// <summary>
/// As long as its scene is there, the player's progress is only played with. Whatever he earns, buys or loses stays in memory,
/// and all is as before when he comes home.
/// </summary>
[Order(NetworkObject.Turn - 1)]
public sealed class MatchProgress : Component
{
    /// <summary>What matches do change: all keys that begin so.</summary>
    public required IReadOnlyList<string> Saved { get; init; }

    /// <summary>What nobody brings along: all keys that begin so read as on the first day.</summary>
    public IReadOnlyList<string> LeftAtHome { get; init; } = [];

    protected override void OnCreate()
    {
        var (scenes, place) = (Game.Current.Scenes, GameObject.Scene);
        PlayedValues.Current.Begin(key => BeginsSo(key, Saved), key => BeginsSo(key, LeftAtHome));
        scenes.Unloaded += End;

        // The last objects of the place still want to save something after this one has gone.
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
