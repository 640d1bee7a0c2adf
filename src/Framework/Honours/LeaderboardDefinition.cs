namespace Velmora.Leaderboards;

/// <summary>Something that players compare themselves in; more is better.</summary>
public sealed class LeaderboardDefinition : ConfigAsset
{
    /// <summary>Under which it is saved and reported; its name in the text table as well.</summary>
    public string Key { get; set; } = "";

    public string Icon { get; set; } = "";
}

/// <summary>All lists, in the order of their page.</summary>
public sealed class LeaderboardsRegistry : ConfigAssetSingleton<LeaderboardsRegistry>
{
    public List<LeaderboardDefinition> Leaderboards { get; set; } = [];
}
