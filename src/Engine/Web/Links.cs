using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// Web addresses from texts, configuration and servers. Only absolute http and https ones are followed.
/// </summary>
public static class Links
{
    /// <summary>Shows a page in the user's browser.</summary>
    /// <returns>False if the address is none or could not be opened.</returns>
    public static bool Open(string? address) =>
        TryParse(address, out var link) && Application.Shell.Open(link.AbsoluteUri);

    /// <summary>Adds names and values to an address, which may have some already.</summary>
    public static string AddParameters(string address, IReadOnlyDictionary<string, string> parameters)
    {
        var pairs = parameters.Select(static pair =>
            $"{Uri.EscapeDataString(pair.Key)}={Uri.EscapeDataString(pair.Value)}"
        );
        return parameters.Count == 0
            ? address
            : $"{address}{(address.Contains('?') ? '&' : '?')}{string.Join('&', pairs)}";
    }

    public static bool TryParse(string? address, [NotNullWhen(true)] out Uri? link) =>
        Uri.TryCreate(address, UriKind.Absolute, out link)
        && (link.Scheme == Uri.UriSchemeHttp || link.Scheme == Uri.UriSchemeHttps);
}
