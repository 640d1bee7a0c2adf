namespace Orlith.Assets;

/// <summary>The files that are fetched after the installation.</summary>
public sealed class AssetsConfigNode : ConfigNode
{
    private const int LongestRetention = 36500;

    public override string Key => "CoreAssets";

    /// <summary>Milliseconds after which a download without any progress is given up.</summary>
    public int Timeout { get; set; } = 60000;

    /// <summary>Days after which an unused temporary file is deleted.</summary>
    public int TemporaryResourcesRetention { get; set; } = 7;

    public AssetsServerConfig ServerConfig { get; set; } = new();

    public List<AssetsResource> Resources { get; set; } = [];

    /// <summary>
    /// Without its files the SDK doesn't start, so "for ever" must be a time that can be calculated with.
    /// </summary>
    public override bool Validate()
    {
        var before = (Timeout, TemporaryResourcesRetention);
        Timeout = Math.Max(Timeout, 1);
        TemporaryResourcesRetention = Math.Clamp(TemporaryResourcesRetention, 0, LongestRetention);
        return before != (Timeout, TemporaryResourcesRetention);
    }

    /// <exception cref="ArgumentException">There is none of that name.</exception>
    public AssetsResource FindResource(string identifier) =>
        Resources.Find(resource => resource.Identifier == identifier)
        ?? throw new ArgumentException($"Could not find resource named \"{identifier}\" in Assets config.");
}

public sealed class AssetsServerConfig
{
    public string Url { get; set; } = "";
}

/// <summary>One thing, which may come in several variants, as one for each quality.</summary>
public sealed class AssetsResource
{
    public string Identifier { get; set; } = "";

    /// <summary>The variant of a resource that has only one.</summary>
    public AssetsResourceVariant DefaultVariant { get; set; } = new();

    public List<AssetsResourceVariant> Variants { get; set; } = [];

    /// <param name="variant">Null for the first one that is among the defaults.</param>
    /// <exception cref="ArgumentException">There is no such variant.</exception>
    internal AssetsResourceVariant GetVariant(string? variant, IReadOnlyCollection<string> defaults)
    {
        if (variant == null && Variants.Count == 0)
            return DefaultVariant;
        if (variant != null)
            return Variants.Find(known => known.Identifier == variant)
                ?? throw new ArgumentException(
                    $"Variant with identifier \"{variant}\" does not exist in \"{Identifier}\" resource."
                );
        return Variants.Find(known => defaults.Contains(known.Identifier))
            ?? throw new ArgumentException(
                $"Resource with identifier \"{Identifier}\" contains at least one variant. None from default variants were found."
            );
    }
}

public sealed class AssetsResourceVariant
{
    public string Identifier { get; set; } = "";
    public uint RequiredVersion { get; set; }

    /// <summary>
    /// The path below the folder "StreamingAssets" beside the program; empty if the file isn't installed with it.
    /// </summary>
    public string StreamingAssetsPath { get; set; } = "";

    public uint VersionInStreamingAssets { get; set; }
    public string ServerRelativePath { get; set; } = "";

    /// <summary>The server for this file. Without an address the common one is used.</summary>
    public AssetsServerConfig CustomServerConfig { get; set; } = new();
}
