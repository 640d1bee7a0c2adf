namespace Orlith.GameServices;

public sealed class GameServicesConfigNode : ConfigNode
{
    public override string Key => "GameServices";

    /// <summary>True if the player signs in by hand, and not at the start.</summary>
    public bool ManualAuthentication { get; set; }

    /// <summary>
    /// The names of leaderboards. Those that aren't listed are unknown to the platform, and never reported.
    /// </summary>
    public List<GameServicesDataContainer> AndroidLeaderboards { get; set; } = [];

    /// <inheritdoc cref="AndroidLeaderboards"/>
    public List<GameServicesDataContainer> AndroidAchievements { get; set; } = [];

    /// <returns>The platform's identifier; null if it has none.</returns>
    internal static string? Find(List<GameServicesDataContainer> list, string name) =>
        list.FindLast(one => one.Name == name)?.Id;
}

/// <summary>Something that has different names in the game and on the platform.</summary>
public sealed class GameServicesDataContainer
{
    /// <summary>The game's name for it.</summary>
    public string Name { get; set; } = "";

    /// <summary>The platform's id for it.</summary>
    public string Id { get; set; } = "";
}
