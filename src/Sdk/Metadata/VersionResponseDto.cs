namespace Orlith.ModuleInfo;

internal sealed record VersionResponseDto(IReadOnlyList<CoreModuleDataWithStatus>? Entries);

/// <summary>The answer of the service for modules about one of them.</summary>
internal sealed record CoreModuleDataWithStatus
{
    private const float DaysOfWeek = 7;

    public string ModuleId { get; init; } = "";
    public string CurrentVersion { get; init; } = "";
    public DateTime? CurrentVersionReleaseDate { get; init; }
    public DateTime? LatestNewerPublicVersionReleaseDate { get; init; }
    public int NewerPublicVersionsCount { get; init; }

    /// <summary>The state: 0 is fine, 1 and 2 are warnings, 3 is an error.</summary>
    public int Status { get; init; }

    public string? StatusDetails { get; init; }

    /// <summary>Whole weeks between this version and the newest.</summary>
    public int WeeksBehind =>
        (LatestNewerPublicVersionReleaseDate - CurrentVersionReleaseDate) is { } age
            ? (int)MathF.Floor((float)age.TotalDays / DaysOfWeek)
            : 0;
}
