namespace Orlith.Privacy.UserAgeRange;

/// <summary>The age that the law of each place requires before players can agree to anything.</summary>
public sealed class UserAgeRangeConfigNode : ConfigNode
{
    public override string Key => nameof(UserAgeRangeConfigNode);

    /// <summary>
    /// The rules. One for a region counts before that of its country; otherwise the first one counts.
    /// </summary>
    public List<UserAgeRangeRegulation> Regulations { get; set; } =
    [
        new() { CountryCode = "BR", RequiredAge = 18 },
        new()
        {
            CountryCode = "US",
            RegionCode = "USTX",
            RequiredAge = 13,
            NonStrictAgeResultTreatment = NonStrictAgeResultTreatment.TreatAsGeneralAudience,
        },
    ];

    /// <returns>Null where no age is required.</returns>
    public UserAgeRangeRegulation? FindRegulation(string country, string region) =>
        country.Length == 0
            ? null
            : Regulations
                .Where(one =>
                    one.CountryCode.Equals(country, StringComparison.OrdinalIgnoreCase)
                    && (one.RegionCode.Length == 0 || one.RegionCode.Equals(region, StringComparison.OrdinalIgnoreCase))
                )
                .MaxBy(static one => one.RegionCode.Length);
}

public sealed class UserAgeRangeRegulation
{
    public string CountryCode { get; set; } = "";

    /// <summary>The code with the country's letters before it, as "USTX"; empty for the whole country.</summary>
    public string RegionCode { get; set; } = "";
    public int RequiredAge { get; set; }
    public NonStrictAgeResultTreatment NonStrictAgeResultTreatment { get; set; }
}

/// <summary>What follows from an answer that leaves open whether the player is old enough.</summary>
public enum NonStrictAgeResultTreatment
{
    TreatAsUnderRequiredAge,
    TreatAsGeneralAudience,
}
