namespace Orlith.Advertisements;

/// <summary>One showing that brings money.</summary>
public interface IAdImpressionInfo
{
    /// <summary>The seller of the showing.</summary>
    string Mediation { get; }

    /// <summary>The buyer of the showing.</summary>
    string AdNetwork { get; }

    string AdFormat { get; }
    string AdUnitId { get; }
    string Placement { get; }

    /// <summary>The revenue in dollars.</summary>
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
