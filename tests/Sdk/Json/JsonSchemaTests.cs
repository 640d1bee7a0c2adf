/*
 * Checks the schema that is generated from the classes a configuration is read into. One test
 * inspects the generated model, the next its written form for editors, and the last the attributes
 * that put limits on numbers. Cup and Filling supply the cases: a class that contains itself, an
 * enum with a gap, a type selector and a member that is not serialized.
 */
using Orlith.Serialization.JsonSchema;

namespace Orlith.Tests;

public sealed class JsonSchemaTests
{
    [Fact]
    public void ItKnowsWhatAClassReads()
    {
        var schema = JsonSchemaGenerator.Generate(new Dictionary<string, Type> { ["cup"] = typeof(Cup) });
        var cup = typeof(Cup);

        Assert.Equal(["cup"], schema.Fields.Keys);
        // Names appear in the form JSON uses, with a small first letter. Colour is missing because
        // it is marked as not serialized.
        Assert.Equal(
            ["size", "saucers", "fillings", "label"],
            ((ComplexSchemaTypeDefinition)schema.GetTypeDefinition(cup)!).Properties.Keys
        );
        Assert.Equal(2f, schema.GetFieldDefinition("size", cup)!.Rules["minimum"]);
        Assert.Equal(
            cup.FullName,
            ((ArraySchemaTypeDefinition)schema.GetTypeDefinition(typeof(List<Cup>))!).Element.PossibleTypesId.Single()
        );
        var fillings = $"List<{typeof(Filling).FullName}>";
        // Asking with Cup[] finds the field of Cup, so the lookup goes through an array to its
        // element type.
        Assert.Equal([fillings], schema.GetFieldDefinition("fillings", typeof(Cup[]))!.PossibleTypesId);
        // The keys are the numeric values as text, hence "4" and not "1" for the second member.
        Assert.Equal(
            new() { ["0"] = "Tea", ["4"] = "Milk" },
            ((EnumSchemaTypeDefinition)schema.GetTypeDefinition(typeof(Filling))!).Values
        );
    }

    [Fact]
    public void EditorsGetItInTheirOwnForm()
    {
        var text = SchemaDocument.Write(JsonSchemaGenerator.Generate(typeof(Cup)));

        Assert.Contains("\"Cup\": {\n      \"$ref\": \"#/definitions/", text);
        Assert.Contains("\"size\": {\n          \"type\": \"number\",\n          \"minimum\": 2\n", text);
        // Names come before numbers, and both are listed because an enum may be written either
        // way.
        Assert.Contains("\"Tea\",\n        \"Milk\",\n        0,\n        4\n", text);
        Assert.Matches("\"enum\": \\[\\s+\"\",\\s+\"Orlith.ConsoleOutput\",\\s+\"Orlith.EngineOutput\"", text);
    }

    [Fact]
    public void LimitsAreForWhatCanHaveThem()
    {
        Assert.True(new JsonMaximumAttribute(1).Validate(typeof(double)));
        Assert.False(new JsonMaximumAttribute(1).Validate(typeof(string)));
        // A step of 0 is refused although int could carry the rule, so Validate checks the limit
        // as well as the type.
        Assert.False(new JsonMultipleOfAttribute(0).Validate(typeof(int)));
        Assert.Equal("exclusiveMaximum", new JsonMaximumAttribute(1, exclusive: true).SchemaName);
    }

    public enum Filling
    {
        Tea,
        Milk = 4,
    }

    public sealed class Cup
    {
        [JsonMinimum(2)]
        public float Size { get; set; }
        public List<Cup> Saucers { get; set; } = [];
        public List<Filling> Fillings { get; set; } = [];

        [TypeSelector(typeof(ILoggerOutput))]
        public string Label { get; set; } = "";

        [DontSerializeToJson]
        public string Colour { get; set; } = "";
    }
}
