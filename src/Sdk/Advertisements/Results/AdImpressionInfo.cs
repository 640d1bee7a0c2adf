namespace Orlith.Advertisements;

/// <summary>One showing that somebody pays for.</summary>
public interface IAdImpressionInfo
{
    /// <summary>Who sold it.</summary>
    string Mediation { get; }

    /// <summary>Who bought it.</summary>
    string AdNetwork { get; }

    string AdFormat { get; }
    string AdUnitId { get; }
    string Placement { get; }

    /// <summary>In dollars.</summary>
    double Revenue { get; }
}

public sealed record AdImpressionInfo(
    string Mediation,
    string Placement,
    double Revenue,
    string AdNetwork,
    string AdFormat,
    string AdUnitId
) : IAdImpressionInfo;
