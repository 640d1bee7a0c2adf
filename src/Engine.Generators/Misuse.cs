using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace Engine.Generators;

/// <summary>A mistake and its place, without the syntax tree, which would keep old compilations alive.</summary>
internal sealed record Misuse(string Text, string Path, TextSpan Span, LinePositionSpan Lines)
{
    public Location Location => Location.Create(Path, Span, Lines);

    public static Misuse At(ISymbol member, string text)
    {
        var location = member.Locations[0];
        return new Misuse(
            $"{member.ContainingType.Name}.{member.Name} {text}",
            location.SourceTree?.FilePath ?? "",
            location.SourceSpan,
            location.GetLineSpan().Span
        );
    }
}
