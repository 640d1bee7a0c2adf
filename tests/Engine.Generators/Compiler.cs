/*
 * Runs the NetworkGenerator over a piece of code in memory, compiles the code together with what
 * was generated and returns the errors of both steps.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Engine.Generators.Tests;

/// <summary>Compiles code like a project that uses the engine.</summary>
internal static class Compiler
{
    /// <summary>
    /// The runtime's list of assemblies for this process, so samples can use what the test project
    /// itself refers to.
    /// </summary>
    private static readonly ImmutableArray<MetadataReference> References =
    [
        .. ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!)
            .Split(Path.PathSeparator)
            .Select(file => MetadataReference.CreateFromFile(file)),
    ];

    /// <summary>The errors of the generator and of the compiler.</summary>
    public static List<Diagnostic> ErrorsOf(string code)
    {
        // The generated code is parsed with the same options, as one compilation can't mix
        // language versions.
        var language = new CSharpParseOptions(LanguageVersion.Preview);
        var source = CSharpSyntaxTree.ParseText(code, language, path: "Code.cs");
        var options = new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary);
        CSharpGeneratorDriver
            .Create([new NetworkGenerator().AsSourceGenerator()], parseOptions: language)
            .RunGeneratorsAndUpdateCompilation(
                CSharpCompilation.Create("Sample", [source], References, options),
                out var complete,
                out var reported
            );
        // What the generator reports is kept at any severity; the compiler's warnings are dropped.
        return [.. reported, .. complete.GetDiagnostics().Where(one => one.Severity == DiagnosticSeverity.Error)];
    }
}
