/*
 * Copies each type marked with the attribute into a generated file, once for each number of
 * arguments. Initialize finds the types and hands them to Write, which lets an ArityWriter rewrite
 * the declaration for each count.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Engine.Generators;

/// <summary>Writes a declaration for one argument again: without arguments, and for up to sixteen.</summary>
[Generator]
public sealed class ArityGenerator : IIncrementalGenerator
{
    private const string Attribute = "Velmora.AritiesAttribute";
    private const int Most = 16;

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        // The result is a pair of strings, which compare by value, so an unchanged type needs no
        // new output.
        var sources = context.SyntaxProvider.ForAttributeWithMetadataName(
            Attribute,
            static (node, _) => node is TypeDeclarationSyntax,
            static (found, _) =>
                (
                    File: $"{found.TargetSymbol.Name}.Arities.g.cs",
                    Source: Write(
                        (TypeDeclarationSyntax)found.TargetNode,
                        found.TargetSymbol.ContainingNamespace.ToDisplayString(),
                        (int)found.Attributes[0].ConstructorArguments[0].Value!
                    )
                )
        );
        context.RegisterSourceOutput(sources, static (output, one) => output.AddSource(one.File, one.Source));
    }

    /// <summary>
    /// The count 1 is left out because the declaration itself covers it: a least of 0 gives 0 and 2
    /// to 16, so sixteen copies.
    /// </summary>
    private static string Write(TypeDeclarationSyntax declaration, string space, int least)
    {
        // The copies mention the same names as their model, so they need its usings.
        var usings = declaration.SyntaxTree.GetCompilationUnitRoot().Usings.Select(one => one.ToString());
        var types = Enumerable
            .Range(least, Most - least + 1)
            .Where(count => count != 1)
            .Select(count => new ArityWriter(count).Visit(declaration).ToFullString());
        return $"#nullable enable\n{string.Concat(usings)}\nnamespace {space};\n{string.Concat(types)}";
    }
}
