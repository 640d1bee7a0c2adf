/*
 * Rewrites a syntax tree so that one argument becomes as many as the count given. The visitor
 * methods for the four kinds of list choose what matches and how a copy is named, and Repeat
 * builds the new list. Everything else passes through the base rewriter unchanged.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Engine.Generators;

/// <summary>
/// Repeats the argument <c>param</c> and its type <c>TP</c> wherever a declaration lists them: as <c>param, param1</c>
/// and <c>TP, TP1</c> for two.
/// </summary>
internal sealed class ArityWriter(int count) : CSharpSyntaxRewriter
{
    private const string Type = "TP";
    private const string Argument = "param";

    /// <summary>
    /// Returning null removes the list, so that the copies don't carry the marker. The name is
    /// compared as it is written in the source.
    /// </summary>
    public override SyntaxNode? VisitAttributeList(AttributeListSyntax node) =>
        node.Attributes.Any(one => one.Name.ToString() == "Arities") ? null : base.VisitAttributeList(node);

    public override SyntaxNode? VisitTypeParameterList(TypeParameterListSyntax node) =>
        node.WithParameters(
            Repeat(node.Parameters, one => one.Identifier.Text == Type, (one, i) => one.WithIdentifier(Name(Type, i)))
        );

    public override SyntaxNode? VisitTypeArgumentList(TypeArgumentListSyntax node) =>
        node.WithArguments(Repeat(node.Arguments, one => one.ToString() == Type, (_, i) => TypeNamed(i)));

    /// <summary>
    /// The type is replaced by TP with the same number. The new node has no spacing of its own, so
    /// a space is added before the name.
    /// </summary>
    public override SyntaxNode? VisitParameterList(ParameterListSyntax node) =>
        node.WithParameters(
            Repeat(
                node.Parameters,
                one => one.Identifier.Text == Argument,
                (one, i) =>
                    one.WithType(TypeNamed(i).WithTrailingTrivia(SyntaxFactory.Space)).WithIdentifier(Name(Argument, i))
            )
        );

    /// <summary>
    /// Only an argument that is exactly param is repeated. In a nested call such as F(G(param)) the
    /// outer argument is visited, and the inner list is then repeated.
    /// </summary>
    public override SyntaxNode? VisitArgumentList(ArgumentListSyntax node) =>
        node.WithArguments(
            Repeat(
                node.Arguments,
                one => one.ToString() == Argument,
                (_, i) => SyntaxFactory.Argument(SyntaxFactory.IdentifierName(Name(Argument, i)))
            )
        );

    private static TypeSyntax TypeNamed(int index) => SyntaxFactory.IdentifierName(Name(Type, index));

    /// <summary>
    /// The first copy keeps the bare name, which the rest of the body may use.
    /// </summary>
    private static SyntaxToken Name(string name, int index) =>
        SyntaxFactory.Identifier(index == 0 ? name : $"{name}{index}");

    /// <summary>
    /// With a count of 3, (a, param) becomes (a, param, param1, param2); with 0 it becomes (a).
    /// </summary>
    private SeparatedSyntaxList<T> Repeat<T>(SeparatedSyntaxList<T> list, Func<T, bool> isIt, Func<T, int, T> write)
        where T : SyntaxNode
    {
        var items = list.SelectMany(one =>
                isIt(one) ? Enumerable.Range(0, count).Select(i => write(one, i)) : [(T)Visit(one)]
            )
            .ToList();
        // The number of items has changed, so the commas are made anew, one fewer than the items
        // and none for an empty list.
        var commas = Enumerable.Repeat(
            SyntaxFactory.Token(SyntaxKind.CommaToken).WithTrailingTrivia(SyntaxFactory.Space),
            Math.Max(items.Count - 1, 0)
        );
        return SyntaxFactory.SeparatedList(items, commas);
    }
}
