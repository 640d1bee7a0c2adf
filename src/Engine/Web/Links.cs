using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>Web addresses from texts, configuration and servers: nothing but absolute http and https ones is followed.</summary>
public static class Links
{
    /// <summary>Shows a page in the user's browser.</summary>
    /// <returns>False if the address is none or could not be opened.</returns>
    public static bool Open(string? address) =>
        TryParse(address, out var link) && Application.Shell.Open(link.AbsoluteUri);

    public static bool TryParse(string? address, [NotNullWhen(true)] out Uri? link) =>
        Uri.TryCreate(address, UriKind.Absolute, out link)
        && (link.Scheme == Uri.UriSchemeHttp || link.Scheme == Uri.UriSchemeHttps);
}
