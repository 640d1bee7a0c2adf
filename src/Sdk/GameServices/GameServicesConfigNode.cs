namespace Orlith.GameServices;

public sealed class GameServicesConfigNode : ConfigNode
{
    public override string Key => "GameServices";

    /// <summary>The player signs in himself; nothing does it at the start.</summary>
    public bool ManualAuthentication { get; set; }

    /// <summary>What isn't listed is unknown to the platform, and never told.</summary>
    public List<GameServicesDataContainer> AndroidLeaderboards { get; set; } = [];

    /// <inheritdoc cref="AndroidLeaderboards"/>
    public List<GameServicesDataContainer> AndroidAchievements { get; set; } = [];

    /// <returns>The platform's identifier; null if it has none.</returns>
    internal static string? Find(List<GameServicesDataContainer> list, string name) =>
        list.FindLast(one => one.Name == name)?.Id;
}

/// <summary>Something that game and platform call differently.</summary>
public sealed class GameServicesDataContainer
{
    /// <summary>The game's.</summary>
    public string Name { get; set; } = "";

    /// <summary>The platform's.</summary>
    public string Id { get; set; } = "";
}
