using Torvik.Statistics;

namespace Torvik.Combat;

/// <summary>Raises or lowers one number of a character.</summary>
public sealed class BuffInfo : ConfigAssetWithId
{
    public enum ValueType
    {
        SolidValue,

        /// <summary>A part of the base value: .2 adds a fifth of it.</summary>
        Percentage,
    }

    /// <summary>The number that it changes: one of <see cref="StatsNames"/>.</summary>
    public string StatId { get; set; } = "";

    public float Value { get; set; }

    public ValueType Type { get; set; }

    internal float AddedTo(float baseValue) => Type == ValueType.Percentage ? Value * baseValue : Value;
}
