/*
 * Holds the configuration in the source folder against the ConfigNode types that read it. Nodes
 * maps the key of a section to its type and feeds both the schema generator and the validation in
 * Objections. One test walks config.json beside the generated schema, one lets the nodes validate
 * their sections, and one compares the schema file with a fresh one and rewrites it.
 */
using System.Runtime.CompilerServices;
using Orlith;
using Orlith.Serialization.JsonSchema;

namespace Torvik.Content.Configuration.Tests;

/// <summary>
/// The configuration of the SDK is a long text. A misspelled name in it would change nothing, and nobody would notice.
/// </summary>
public sealed class ConfigurationSchemaTests
{
    private static readonly string Folder = Path.Combine(FolderOfThis(), "../../../src/Content/Configuration");

    /// <summary>
    /// The key is an instance property, so one node of each type is created, if need be through a
    /// non-public constructor. Open generic types cannot be instantiated and are left out. Two
    /// types with the same key make ToDictionary throw, which fails the whole class.
    /// </summary>
    private static readonly Dictionary<string, Type> Nodes = ReflectionUtility
        .GetInheritingTypes(typeof(ConfigNode))
        .Where(static type => !type.ContainsGenericParameters)
        .ToDictionary(static type => ((ConfigNode)Activator.CreateInstance(type, nonPublic: true)!).Key);

    [Fact]
    public void EverythingInItIsReadBySomebody()
    {
        using var game = new TestGame();
        var schema = JsonSchemaGenerator.Generate(Nodes);
        var document = Json.GetPropertyTreeFromJson(File.ReadAllText(Path.Combine(Folder, "config.json")));

        var unknown = new List<string>();
        foreach (var (name, tree) in document.PropertyTrees)
            if (schema.Fields.TryGetValue(name, out var field))
                Check(tree, field, name);

        Assert.Empty(unknown);

        // Walks the tree and the schema side by side. A name is known if one of the field's
        // possible types has it, and a known name with a subtree is entered in turn. An unknown
        // "a" in "iapsService" is reported as "iapsService/a".
        void Check(PropertyTree tree, SchemaFieldDefinition field, string path)
        {
            var types = field.PossibleTypesId.Select(schema.GetTypeDefinitionForRef).ToArray();
            foreach (var name in tree.Properties.Keys.Concat(tree.PropertyTrees.Keys))
            {
                var found = types.Select(type => Find(type, name)).FirstOrDefault(static found => found != null);
                if (found == null)
                    unknown.Add($"{path}/{name}");
                else if (tree.PropertyTrees.TryGetValue(name, out var part))
                    Check(part, found, $"{path}/{name}");
            }
        }
    }

    /// <summary>With a simulated store in a release, players would get for nothing what others pay for.</summary>
    [Fact]
    public void NothingInItMustNotBeReleased()
    {
        using var game = new TestGame();
        Assert.Empty(Objections(File.ReadAllText(Path.Combine(Folder, "config.json"))));
        // Shows that Objections does find something; without it, the line above would also pass if
        // nothing were validated.
        Assert.Single(Objections("""{ "iapsService": { "useSimulatedProviderOnDevice": true } }"""));
    }

    /// <summary>
    /// Editors complete and check the configuration with the schema. The test replaces an outdated one.
    /// </summary>
    [Fact]
    public void TheSchemaBesideItIsOfToday()
    {
        var file = Path.Combine(Folder, "config.schema.json");
        // Line endings are levelled so that a checkout with other ones does not count as a change.
        // A missing file reads as empty text and is written below.
        var known = File.Exists(file) ? File.ReadAllText(file).ReplaceLineEndings("\n") : "";
        var now = SchemaDocument.Write(JsonSchemaGenerator.Generate(Nodes));
        if (known == now)
            return;

        // Written before the failure, so the next run passes.
        File.WriteAllText(file, now);
        Assert.Fail($"{file} was not up to date. It is now: commit it.");
    }

    private static ValidationResult[] Objections(string text)
    {
        var config = new Config(Json.GetPropertyTreeFromJson(text));
        return
        [
            .. Nodes
                .Where(node => config.PropertyTrees.ContainsKey(node.Key))
                .Select(node => (ConfigNode)config.GetConfigNode(node.Value, node.Key))
                .SelectMany(static node => node.ValidatePrebuild())
                .Where(static result => result.Severity > ValidationSeverity.Info),
        ];
    }

    /// <summary>
    /// An array answers to whatever name it is asked for with its element, since its entries have
    /// no names of their own in the schema.
    /// </summary>
    private static SchemaFieldDefinition? Find(SchemaTypeDefinition? type, string name) =>
        type switch
        {
            ArraySchemaTypeDefinition array => array.Element,
            ComplexSchemaTypeDefinition complex => complex.Properties.GetValueOrDefault(name),
            _ => null,
        };

    /// <summary>
    /// The compiler fills in the path of this source file, so Folder leads into the sources and not
    /// into the build output.
    /// </summary>
    private static string FolderOfThis([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;
}
