using Orlith.CrossPromo;

namespace Orlith.Advertisements.Selectors;

public sealed class PatternSelectorConfigNode : ConfigNode
{
    public override string Key => "PatternSelectorConfigNode";

    /// <summary>True to ask the server of the studio's own advertisements.</summary>
    public bool LoadRemoteSelectorConfiguration { get; set; } = true;

    /// <summary>The settings without an answer of the server.</summary>
    public SelectorData SelectorConfigManual { get; set; } = new();

    public override IEnumerable<ValidationResult> ValidatePrebuild() =>
        from pattern in (string[])[SelectorConfigManual.DefaultPattern, SelectorConfigManual.PayerPattern]
        where pattern.AsSpan().ContainsAnyExcept("mcboMCBO")
        select new ValidationResult(
            ValidationSeverity.Warning,
            $"{pattern} contains invalid characters. Only 'm' 'c' 'b' and 'o' are allowed."
        );
}
