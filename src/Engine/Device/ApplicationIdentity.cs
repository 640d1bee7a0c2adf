/*
 * Reads company, product and version from an assembly's metadata, with a fallback for each, and
 * derives a lowercase identifier without spaces.
 */
using System.Reflection;

namespace Engine;

/// <summary>Who the program is, as its project file says.</summary>
public sealed record ApplicationIdentity(string Company, string Product, string Version)
{
    public string Identifier => $"com.{Company}.{Product}".ToLowerInvariant().Replace(" ", "");

    public static ApplicationIdentity Of(Assembly? program)
    {
        var name = program?.GetName();
        var product = program?.GetCustomAttribute<AssemblyProductAttribute>()?.Product ?? name?.Name ?? "Game";
        // Falls back to the product found above, so a null program gives "Game", "Game" and
        // "0.0.0", and the identifier "com.game.game".
        var company = program?.GetCustomAttribute<AssemblyCompanyAttribute>()?.Company ?? product;
        return new(company, product, name?.Version?.ToString(3) ?? "0.0.0");
    }
}
