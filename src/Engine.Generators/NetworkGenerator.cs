/*
 * Finds networked properties and remote calls by their attributes and turns each into a Result,
 * which holds the code of its whole class and perhaps a mistake. Write then reports the mistakes
 * and adds each class's code once. The results hold strings and positions rather than symbols, so
 * they can be compared between runs.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Engine.Generators;

/// <summary>Writes the bodies of networked properties and the public side of remote calls.</summary>
[Generator]
public sealed class NetworkGenerator : IIncrementalGenerator
{
    /// <summary>
    /// The message is only a placeholder, because the whole sentence comes from the Misuse.
    /// </summary>
    private static readonly DiagnosticDescriptor Misuse = new(
        "NET001",
        "Networked member that can't work",
        "{0}",
        "Network",
        DiagnosticSeverity.Error,
        isEnabledByDefault: true
    );

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var properties = context.SyntaxProvider.ForAttributeWithMetadataName(
            "Engine.NetworkedAttribute",
            static (node, _) => node is PropertyDeclarationSyntax,
            static (found, _) =>
                Result.Of(found.TargetSymbol, NetworkedProperty.FindMisuse((IPropertySymbol)found.TargetSymbol))
        );
        var calls = context.SyntaxProvider.ForAttributeWithMetadataName(
            "Engine.RpcAttribute",
            static (node, _) => node is MethodDeclarationSyntax,
            static (found, _) => Result.Of(found.TargetSymbol, RemoteCall.FindMisuse((IMethodSymbol)found.TargetSymbol))
        );
        // Both kinds are collected together because one class may have both, and a file name may
        // be added only once.
        context.RegisterSourceOutput(
            properties.Collect().Combine(calls.Collect()),
            static (output, results) => Write(output, [.. results.Left, .. results.Right])
        );
    }

    private static void Write(SourceProductionContext output, List<Result> results)
    {
        foreach (var result in results)
        {
            if (result.Misuse is { } misuse)
                output.ReportDiagnostic(Diagnostic.Create(Misuse, misuse.Location, misuse.Text));
        }
        // The result of each member has the code of its whole class.
        foreach (var sameClass in results.GroupBy(result => result.File))
            output.AddSource(sameClass.Key, sameClass.First().Source);
    }

    /// <summary>
    /// The result for one member. It compares by value, so that an unchanged class costs nothing while typing.
    /// </summary>
    private sealed record Result(string File, string Source, Misuse? Misuse)
    {
        /// <summary>
        /// A mistake doesn't hold back the class's code; both travel in the result.
        /// </summary>
        public static Result Of(ISymbol member, string? misuse) =>
            new(
                NetworkedClass.FileFor(member.ContainingType),
                NetworkedClass.Write(member.ContainingType),
                misuse == null ? null : Generators.Misuse.At(member, misuse)
            );
    }
}
