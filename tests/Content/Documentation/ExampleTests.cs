/*
 * Cuts the C# blocks out of each documentation page, compiles them together in memory and fails
 * with the compiler's messages and the lines they point to. Parse and Complete turn the blocks
 * into syntax trees, References supplies the assemblies of the running tests, and NetworkGenerator
 * adds its code before the errors are read. The examples of a page share one compilation, so they
 * see each other's types and must not declare the same one twice. Nothing is executed.
 */
using Engine.Generators;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Torvik.Content.Documentation.Tests;

/// <summary>Compiles the examples of the documentation, page by page, so that they stay true.</summary>
public sealed class ExampleTests
{
    private const string Begin = "```csharp\n";
    private const string End = "\n```";

    /// <summary>The usual build treats this warning as an error.</summary>
    private const string UnneededUsing = "CS8019";

    /// <summary>
    /// The namespaces that every example has without naming them. All else stands in the examples, which are there to
    /// be copied.
    /// </summary>
    private const string Usings = """
        global using System;
        global using System.Collections.Generic;
        global using System.IO;
        global using System.Linq;
        global using System.Numerics;
        global using System.Threading;
        global using System.Threading.Tasks;
        global using Engine;
        global using Engine.Tests;
        global using Kits;
        global using Velmora;
        global using Timer = Velmora.Timer;
        global using Xunit;
        """;

    /// <summary>
    /// Shared by the trees and the generator driver, because Roslyn refuses a compilation whose
    /// trees differ in language version.
    /// </summary>
    private static readonly CSharpParseOptions Language = new(LanguageVersion.Preview);

    /// <summary>
    /// Makes one test case per page, named by the file alone, so that a failure tells which page it
    /// is.
    /// </summary>
    public static TheoryData<string> Pages =>
        [.. Directory.GetFiles(Folder, "*.md").Select(page => Path.GetFileName(page))];

    private static string Folder { get; } = FindFolder();

    [Theory]
    [MemberData(nameof(Pages))]
    public void ExamplesCompile(string page)
    {
        string text = File.ReadAllText(Path.Combine(Folder, page)).ReplaceLineEndings("\n");
        // The first piece is the text before the first block and is skipped. Each other piece
        // begins with an example and is cut at its closing fence; a block that is not closed makes
        // the range throw.
        var examples = text.Split(Begin).Skip(1).Select(rest => rest[..rest.IndexOf(End, StringComparison.Ordinal)]);
        // The global usings have to stay first: the filter below knows them as code[0].
        SyntaxTree[] code = [Parse(Usings), .. examples.Select(Parse).Select(Complete)];

        var compilation = CSharpCompilation.Create(
            "Examples",
            code,
            References(),
            new CSharpCompilationOptions(
                OutputKind.DynamicallyLinkedLibrary,
                nullableContextOptions: NullableContextOptions.Enable
            )
        );

        // Examples may use members that the generator writes, so the diagnostics are taken from
        // the completed compilation and not from the first one.
        CSharpGeneratorDriver
            .Create([new NetworkGenerator().AsSourceGenerator()], parseOptions: Language)
            .RunGeneratorsAndUpdateCompilation(compilation, out var complete, out _);
        // An unneeded using is no error to the compiler and has to be let in by its number. The
        // shared usings are exempt, as hardly a page needs them all.
        Assert.None(
            complete
                .GetDiagnostics()
                .Where(found =>
                    found.Severity == DiagnosticSeverity.Error
                    || (found.Id == UnneededUsing && found.Location.SourceTree != code[0])
                )
                .Select(static found =>
                    $"{found.GetMessage()} {found.Location.SourceTree?.GetText().Lines[found.Location.GetLineSpan().StartLinePosition.Line]}"
                )
        );
    }

    private static SyntaxTree Parse(string code) => CSharpSyntaxTree.ParseText(code, Language);

    /// <summary>Puts a method around bare statements.</summary>
    private static SyntaxTree Complete(SyntaxTree example, int number)
    {
        // Bare statements are not allowed in a library, nor in more than one file of a
        // compilation. An example without any is whole already.
        var root = example.GetCompilationUnitRoot();
        if (!root.Members.OfType<GlobalStatementSyntax>().Any())
            return example;
        // The usings stay outside, where the language wants them, and the number keeps the class
        // names of a page apart. The line break before the closing braces keeps a comment at the
        // end of the example from swallowing them.
        return Parse(
            $"{root.Usings.ToFullString()} static class Example{number} {{ static async Task Run() {{\n{root.Members.ToFullString()}\n}} }}"
        );
    }

    /// <summary>
    /// The runtime lists here the assemblies it may load for this process, which include the
    /// framework and what the tests depend on.
    /// </summary>
    private static IEnumerable<MetadataReference> References() =>
        ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!)
            .Split(Path.PathSeparator)
            .Select(file => MetadataReference.CreateFromFile(file));

    /// <summary>
    /// Climbs from the build output to the root and takes the nearest folder that contains "docs".
    /// At the root GetDirectoryName gives null, which ends the loop.
    /// </summary>
    private static string FindFolder()
    {
        for (string? folder = AppContext.BaseDirectory; folder != null; folder = Path.GetDirectoryName(folder))
            if (Directory.Exists(Path.Combine(folder, "docs")))
                return Path.Combine(folder, "docs");
        throw new DirectoryNotFoundException("The documentation is not above the tests.");
    }
}
