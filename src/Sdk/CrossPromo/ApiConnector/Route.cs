using System.Text.RegularExpressions;

namespace Orlith.CrossPromo.ApiConnector;

/// <summary>A path on a server whose gaps are filled: <c>api/Whitelists/{productId}</c>.</summary>
/// <param name="parameters">The values by their gaps, with braces. They can't lead to another path.</param>
internal sealed partial class Route(string pattern, IReadOnlyDictionary<string, string>? parameters = null)
{
    private static readonly Dictionary<string, string> None = [];

    public string Pattern => pattern;

    public IReadOnlyDictionary<string, string> Parameters { get; } = parameters ?? None;

    [GeneratedRegex(@"\{\w+\}")]
    private static partial Regex RegexProcessor { get; }

    /// <exception cref="KeyNotFoundException">A gap has no value.</exception>
    public string Build() => RegexProcessor.Replace(Pattern, gap => Uri.EscapeDataString(Parameters[gap.Value]));

    public override string ToString() => Build();
}
