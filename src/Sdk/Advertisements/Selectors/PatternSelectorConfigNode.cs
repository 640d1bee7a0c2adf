using Orlith.CrossPromo;

namespace Orlith.Advertisements.Selectors;

public sealed class PatternSelectorConfigNode : ConfigNode
{
    public override string Key => "PatternSelectorConfigNode";

    /// <summary>Ask the server of the studio's own advertisements.</summary>
    public bool LoadRemoteSelectorConfiguration { get; set; } = true;

    /// <summary>In force when nobody is asked.</summary>
    public SelectorData SelectorConfigManual { get; set; } = new();
}
