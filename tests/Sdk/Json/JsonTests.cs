/*
 * Covers the JSON reader and writer at two levels. The first tests turn text into a property tree
 * and back, or expect it to be refused with a reason. The later ones turn whole objects into text
 * and back through Everything and its helper types, which gather the member kinds and attributes
 * the serializer has to handle. Malformed text throws, whereas a well-formed value that does not
 * fit its member is skipped and leaves the default.
 */
namespace Orlith.Tests;

public sealed class JsonTests
{
    /// <summary>
    /// The text must return character for character. 1.50e+3 may not become 1500, so the tree has
    /// to keep a number as it was written.
    /// </summary>
    [Theory]
    [InlineData("""{"n":1.50e+3,"list":[true,null,"a"]}""")]
    [InlineData("""{"text":"quote \" slash \\ line\nend"}""")]
    [InlineData("""[1,{"a":2},3,[]]""")]
    [InlineData("""{}""")]
    public void WritesBackWhatItRead(string text)
    {
        using var game = new TestGame();

        Assert.Equal(text, Json.GetJsonFromPropertyTree(Json.GetPropertyTreeFromJson(text)));
    }

    /// <summary>
    /// Each case pairs a text with a part of the message, so a refusal for the wrong reason fails
    /// too.
    /// </summary>
    [Theory]
    [InlineData("""{"a":1""", "ends before")]
    [InlineData("""{"a":"1""", "ends before")]
    [InlineData("""{"a":{"b":1}""", "ends before")]
    [InlineData("""{a:1}""", "neither key, nor value")]
    [InlineData("""{"":1}""", "there is no key before it")]
    [InlineData("""{"a":1"b"}""", "unenquoted value")]
    [InlineData("""{"a":"\q"}""", "not a valid escaped character")]
    [InlineData("""12""", "neither key, nor value")]
    public void RefusesMalformedText(string text, string reason)
    {
        using var game = new TestGame();

        var error = Assert.Throws<InvalidJsonFormatException>(() => Json.GetPropertyTreeFromJson(text));

        Assert.Contains(reason, error.Message);
    }

    [Fact]
    public void RefusesTextThatIsNestedWithoutEnd()
    {
        using var game = new TestGame();

        // Needs a limit on depth: recursion through 100,000 brackets could overflow the stack,
        // which ends a .NET process and cannot be caught.
        Assert.Throws<InvalidJsonFormatException>(() => Json.GetPropertyTreeFromJson(new string('[', 100_000)));
    }

    public enum Colour
    {
        Red,
        Green,
    }

    public interface IShape;

    public sealed class Circle : IShape
    {
        public float Radius { get; set; }
    }

    public sealed class Box<T> : IShape
    {
        public T? Content { get; set; }
    }

    public class Base
    {
        public int Last { get; set; } = 9;
    }

    public sealed class Everything : Base
    {
        public bool IsOn { get; set; }
        public Colour Paint { get; set; }

        /// <summary>
        /// Written as "Green", while Paint, of the same enum, is written as the number 1.
        /// </summary>
        [SerializeToJsonAsString]
        public Colour Named { get; set; }

        [SerializeToJsonAs("Ø")]
        public string? Text { get; set; }
        public DateTime Time { get; set; }
        public List<int> Numbers { get; set; } = [];
        public Dictionary<int, string> Names { get; set; } = [];
        public IShape? Shape { get; set; }
        public List<IShape> Shapes { get; set; } = [];
        public HashSet<int> Lucky { get; set; } = [];
        public Vector2? Place { get; set; }
        public decimal? Price { get; set; } = 2.5m;

        [DontSerializeToJson]
        public int Secret { get; set; } = 5;

        /// <summary>
        /// Private, but serialized because of the attribute. Kept and Keep let the test reach it.
        /// </summary>
        [SerializeToJson]
        private int _kept = 3;

        public int Kept => _kept;

        public void Keep(int value) => _kept = value;
    }

    [Fact]
    public void ObjectsComeBackWhole()
    {
        using var game = new TestGame();
        // Shape and Shapes are declared as an interface, so the reader has to find Circle and Box
        // by the names in the text. This makes their assembly known to it.
        ReflectionUtility.Register(typeof(Circle).Assembly);
        var written = new Everything
        {
            IsOn = true,
            Paint = Colour.Green,
            Named = Colour.Green,
            Text = "a/b",
            Time = new DateTime(2031, 2, 3, 4, 5, 6),
            Numbers = [3, 1],
            Names = new() { [7] = "seven" },
            Shape = new Circle { Radius = 1.5f },
            Shapes = [new Circle(), new Box<int> { Content = 4 }],
            Lucky = [7, 13],
            Place = new Vector2(2, 3),
            Last = 1,
        };
        // 8 differs from the initial 3, as Last = 1 differs from 9, so a member that is not read
        // back would show in the second text.
        written.Keep(8);

        var text = Json.SerializeToString(written);
        var read = Json.DeserializeFromString<Everything>(text)!;

        Assert.StartsWith("""{"isOn":true,"paint":1,"named":"Green","Ø":"a/b","time":"2031-02-03T04:05:06",""", text);
        Assert.DoesNotContain("secret", text);
        // Comparing the two texts covers the serialized members at once. The checks after it
        // confirm the concrete type and the private field.
        Assert.Equal(text, Json.SerializeToString(read));
        Assert.Equal(1.5f, Assert.IsType<Circle>(read.Shape).Radius);
        Assert.Equal(8, read.Kept);
    }

    public sealed class Floor
    {
        public int[,]? Tiles { get; set; }
        public Crate? Crate { get; set; }
    }

    /// <summary>
    /// The attribute makes this list count as an object: its label is written, and there is no
    /// array of numbers.
    /// </summary>
    [SerializeToJsonDirectly]
    public sealed class Crate : List<int>
    {
        public string Label { get; set; } = "";
    }

    /// <summary>
    /// The first table has two rows of three, written as nested arrays. An empty table must come
    /// back as [] and not as null.
    /// </summary>
    [Theory]
    [InlineData("""{"tiles":[[1,2,3],[4,5,6]],"crate":{"label":"hens"}}""")]
    [InlineData("""{"tiles":[],"crate":null}""")]
    public void TablesAndMarkedCollectionsComeBack(string text)
    {
        using var game = new TestGame();

        Assert.Equal(text, Json.SerializeToString(Json.DeserializeFromString<Floor>(text)));
    }

    [Fact]
    public void SomethingMayBeCalledNull()
    {
        using var game = new TestGame();

        Assert.Equal(["null"], Json.DeserializeFromString<Dictionary<string, int>>("""{"null":1}""")!.Keys);
    }

    [Fact]
    public void ADocumentMakesOnlyTypesThatFitAndAreKnown()
    {
        using var game = new TestGame();

        // The named type neither fits Base nor was registered. The reader falls back to the
        // declared type and still takes "last" from the same object.
        var read = Json.DeserializeFromString<Base>(
            """{"core_InstanceType":"System.Diagnostics.Process, System.Diagnostics.Process","last":4}"""
        );

        Assert.Equal(4, Assert.IsType<Base>(read).Last);
    }

    [Fact]
    public void AValueThatDoesNotFitLeavesTheDefault()
    {
        using var game = new TestGame();

        // "TRUE" is accepted whatever its case, and the unknown key is ignored. "many" leaves 9
        // and "Mauve" leaves Red. The shape names no type, so nothing can be made for the
        // interface and it stays null; both entries of "shapes" are dropped, which leaves an empty
        // list.
        var read = Json.DeserializeFromString<Everything>(
            """
            {
                "last":"many", "paint":"Mauve", "Ø":{"a":1}, "isOn":"TRUE", "unknown":1,
                "numbers":5, "names":"none", "price":{"a":1}, "shape":{"radius":2}, "shapes":["round",{"core_InstanceType":"Newer.Shape"}]
            }
            """
        )!;

        Assert.Equal((9, Colour.Red, true), (read.Last, read.Paint, read.IsOn));
        Assert.Equal((null, 2.5m), (read.Shape, read.Price));
        Assert.Equal((0, 0, 0), (read.Numbers.Count, read.Names.Count, read.Shapes.Count));
    }
}
