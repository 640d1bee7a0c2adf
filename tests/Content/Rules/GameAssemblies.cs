/*
 * Finds and loads the assemblies that the rules examine, and hands them to Registry. The runtime
 * calls Register before other code of the test assembly, and reading All there triggers Find.
 * Tests can therefore rely on both.
 */
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Torvik.Content.Rules.Tests;

/// <summary>The engine and all assemblies that use it, found in the tests' folder.</summary>
internal static class GameAssemblies
{
    private const string Engine = "Engine";

    public static Assembly[] All { get; } = Find();

    /// <summary>All types, also those that the compiler makes for lambdas, iterators and async methods.</summary>
    public static IEnumerable<Type> Types => All.SelectMany(assembly => assembly.GetTypes());

    [ModuleInitializer]
    internal static void Register() => Registry.Use(All);

    /// <summary>
    /// Native libraries must be dropped before GetAssemblyName, which throws on them. GetFiles
    /// promises no order, so sorting keeps the result the same on each machine.
    /// </summary>
    private static Assembly[] Find() =>
        [
            .. Directory
                .GetFiles(AppContext.BaseDirectory, "*.dll")
                .Where(file => !IsOfTests(Path.GetFileName(file)) && IsManaged(file))
                .Select(file => Assembly.Load(AssemblyName.GetAssemblyName(file)))
                .Where(StandsOnEngine)
                .OrderBy(assembly => assembly.FullName, StringComparer.Ordinal),
        ];

    /// <summary>
    /// Test assemblies stay out because they may hold samples that break the rules on purpose.
    /// </summary>
    private static bool IsOfTests(string file) =>
        file.StartsWith("xunit", StringComparison.Ordinal) || file.EndsWith(".Tests.dll", StringComparison.Ordinal);

    /// <summary>
    /// Looks at direct references only.
    /// </summary>
    private static bool StandsOnEngine(Assembly assembly) =>
        assembly.GetName().Name == Engine || assembly.GetReferencedAssemblies().Any(name => name.Name == Engine);

    private static bool IsManaged(string file)
    {
        try
        {
            AssemblyName.GetAssemblyName(file);
            return true;
        }
        catch (BadImageFormatException)
        {
            return false;
        }
    }
}
