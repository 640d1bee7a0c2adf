/*
 * Feeds short classes to the NetworkGenerator and checks which uses of Networked and Rpc it
 * accepts and how it words its errors. The local ErrorsOf puts the code into a namespace that uses
 * the engine and passes it to Compiler, so an empty result means that the generated code compiles
 * as well.
 */
using Microsoft.CodeAnalysis;

namespace Engine.Generators.Tests;

public sealed class NetworkMisuseTests
{
    /// <summary>
    /// An empty expected text stands for correct use, which must give no error. Otherwise a part of
    /// the message is enough, and further errors may stand beside it.
    /// </summary>
    [Theory]
    [InlineData("[Networked] public partial int Level { get; set; }", "")]
    [InlineData("[Networked] public int Level { get; set; }", "Thing.Level is networked: write it as 'partial'")]
    [InlineData("[Networked] public partial int Level { get; }", "Thing.Level is networked: write it as 'partial'")]
    [InlineData("[Networked] public partial double Level { get; set; }", "is of type double, which can't be networked")]
    [InlineData("[Networked] public partial int? Level { get; set; }", "is of type int?, which can't be networked")]
    [InlineData(
        "[Networked(OnChanged = nameof(Told))] public partial int Level { get; set; } void Told(int level) { }",
        "names Told as its handler"
    )]
    [InlineData("[Networked(Default = \"1\")] public partial int Level { get; set; }", "has a default that is no int")]
    [InlineData("[Rpc(From.All, To.All)] private void Hit(int amount, string by) { }", "")]
    [InlineData(
        "[Rpc(From.All, To.All)] public void Hit() { }",
        "Thing.Hit is the body of a remote call: make it private"
    )]
    [InlineData("[Rpc(From.All, To.All)] private int Hit() => 1;", "it must return void")]
    [InlineData("[Rpc(From.All, To.All)] private static void Hit(NetworkRunner match, int amount) { }", "")]
    [InlineData(
        "[Rpc(From.All, To.All)] private static void Hit(int amount) { }",
        "its first parameter says in which match"
    )]
    [InlineData("[Networked(Length = 3)] public partial NetworkArray<(bool, int)> Steps { get; }", "")]
    [InlineData("[Networked] public partial NetworkArray<int> Steps { get; }", "is a networked array: say its Length")]
    [InlineData(
        "[Networked(Length = 3)] public partial NetworkArray<string> Names { get; }",
        "is of type Engine.NetworkArray<string>, which can't be networked"
    )]
    [InlineData(
        "[Rpc(From.All, To.All)] private void Hit(object by) { }",
        "has the parameter by, whose type can't travel"
    )]
    public void WrongUseIsAnErrorInPlainWords(string member, string expected)
    {
        var errors = ErrorsOf($"partial class Thing : NetworkBehaviour\n{{\n{member}\n}}");

        if (expected == "")
            Assert.Empty(errors);
        else
            Assert.Contains(errors, error => error.Id == "NET001" && error.GetMessage().Contains(expected));
        // Counted from 0, the lines are the using, the namespace, the class, its brace and then
        // the member at 4. An error elsewhere, such as in generated code, would fail here.
        Assert.All(errors, error => Assert.Equal(4, error.Location.GetLineSpan().StartLinePosition.Line));
    }

    [Fact]
    public void AClassOfAnotherKindIsTold()
    {
        // Without the base class there has to be a single error, not a trail of others that follow
        // from it.
        var errors = ErrorsOf("partial class Thing\n{\n[Rpc(From.All, To.All)] private void Hit() { }\n}");
        Assert.Contains("its class is no NetworkBehaviour", Assert.Single(errors).GetMessage());
    }

    /// <summary>
    /// The generated part has to repeat the outer class and the type parameter, or the sample would
    /// not compile.
    /// </summary>
    [Fact]
    public void NestedAndGenericClassesWork() =>
        Assert.Empty(
            ErrorsOf(
                """
                partial class Outer
                {
                    partial class Inner<T> : NetworkBehaviour where T : class
                    {
                        [Networked] private partial string Name { get; set; }
                    }
                }
                """
            )
        );

    /// <summary>
    /// Adds two lines before the code, on which the line number checked above depends.
    /// </summary>
    private static List<Diagnostic> ErrorsOf(string code) =>
        Compiler.ErrorsOf($"using Engine;\nnamespace Sample;\n{code}");
}
