using System.Security.Cryptography;
using System.Text;
using Microsoft.CodeAnalysis;

namespace Engine.Generators;

/// <summary>
/// Gives an assembly a print of its sources. It is the same on every machine, though compilers make different code,
/// systems end lines in different ways, and folders are read in any order.
/// </summary>
[Generator]
public sealed class SourcePrintGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var print = context.CompilationProvider.Select(static (compilation, _) => Print(compilation));
        // The print is in the body of a member. So a change of it doesn't concern assemblies that compile against this
        // one.
        context.RegisterSourceOutput(
            print,
            static (output, print) =>
                output.AddSource(
                    "SourcePrint.g.cs",
                    $"internal static class SourcePrint {{ public static string Text => \"{print}\"; }}"
                )
        );
    }

    private static string Print(Compilation compilation)
    {
        var sources = compilation
            .SyntaxTrees.Where(static tree => !IsOfBuild(tree))
            .Select(static tree => tree.ToString().Replace("\r", ""))
            .OrderBy(static text => text, StringComparer.Ordinal);
        using var print = SHA256.Create();
        var bytes = print.ComputeHash(Encoding.UTF8.GetBytes(string.Concat(sources)));
        return BitConverter.ToString(bytes, 0, 8).Replace("-", "");
    }

    /// <summary>Whether the build has added the file. Such files depend on the build's version.</summary>
    private static bool IsOfBuild(SyntaxTree tree) => tree.GetRoot().GetLeadingTrivia().ToString().Contains("<auto");
}
