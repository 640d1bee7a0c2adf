using System.Security.Cryptography;
using System.Text;
using Microsoft.CodeAnalysis;

namespace Engine.Generators;

/// <summary>
/// Lets an assembly know the print of its sources. It is the same on every machine, though compilers make different code,
/// systems end lines in different ways, and folders are read in any order.
/// </summary>
[Generator]
public sealed class SourcePrintGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var print = context.CompilationProvider.Select(static (compilation, _) => Print(compilation));
        // In the body of a member it leaves those alone who compile against this assembly.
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

    /// <summary>What the build adds depends on its version.</summary>
    private static bool IsOfBuild(SyntaxTree tree) => tree.GetRoot().GetLeadingTrivia().ToString().Contains("<auto");
}
