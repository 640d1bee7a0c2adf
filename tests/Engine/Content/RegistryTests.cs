/*
 * Checks that Registry finds a template by its method name, or by class and method, and that a
 * Template made from a method equals the one found.
 */
namespace Engine.Tests;

public sealed class RegistryTests
{
    [Fact]
    public void TemplatesAreFoundByNameAndCompareByTheirFunction()
    {
        Template lamp = SampleContent.Lamp;

        Assert.Equal("Lamp", lamp.Key());
        Assert.Equal(lamp, Registry.Template("Lamp"));
        Assert.Equal(lamp, Registry.Template("SampleContent.Lamp"));
    }

    [Fact]
    public void ANameThatTwoClassesUseNeedsTheClass()
    {
        // BridgeContent and SmithyContent both have a Spark, so the short name alone is ambiguous
        // and throws.
        Assert.Throws<KeyNotFoundException>(() => Registry.Template("Spark"));
        Assert.Equal<Template>(SmithyContent.Spark, Registry.Template("SmithyContent.Spark"));
        Assert.Equal<Template>(BridgeContent.Spark, Registry.Template("BridgeContent.Spark"));
    }

    [Fact]
    public void ALambdaIsNoTemplate()
    {
        Template nameless = () => new GameObject();

        Assert.Throws<InvalidOperationException>(() => nameless.Key());
    }
}
