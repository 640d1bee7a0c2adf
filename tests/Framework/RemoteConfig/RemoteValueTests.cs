/*
 * Checks how typed settings take their value from remote texts and when they fall back on the
 * default given in code. A test puts a config into the static RemoteConfig.Config, often the Texts
 * dictionary, calls Arrive to play a finished fetch and then reads the value. Tables of whole
 * numbers are also carried on beyond their last entry, and are refused as a whole if one part does
 * not fit.
 */
using System.Text.Json;
using Orlith.Firebase;

namespace Velmora.Tests;

public sealed class RemoteValueTests
{
    internal sealed class Texts : Dictionary<string, string>, IRemoteConfig
    {
        public bool IsReady { get; private set; }

        public event Action? FetchSuccess;

        public string GetValueForKey(string key) => this.GetValueOrDefault(key) ?? "";

        /// <summary>
        /// IsReady is set before the event is raised, so a listener that looks at it already finds
        /// true.
        /// </summary>
        public void Arrive()
        {
            IsReady = true;
            FetchSuccess?.Invoke();
        }
    }

    [Fact]
    public void AValueKeepsItsDefaultUntilItsTextArrives()
    {
        using var game = new TestGame();
        var texts = new Texts { ["price"] = " 12 ", ["shop"] = "on" };
        RemoteConfig.Config = texts;
        var price = new IntRemoteValue("price", 5);
        var shop = new BoolRemoteValue("shop", true);
        Assert.Equal((5, true), (price.Value, shop.Value));

        // The text is taken over at the moment it arrives: " 12 " is read as 12 despite its
        // spaces, and the 99 written afterwards changes nothing.
        texts.Arrive();
        texts["price"] = "99";

        Assert.Equal((12, true), (price.Value, shop.Value));
    }

    [Fact]
    public void ValuesThatAreReadAreKnownAndTwoThatDisagreeAreNamed()
    {
        using var game = new TestGame();
        RemoteConfig.Config = new Texts();
        var lines = new List<LogLine>();
        GameLog.Current.Written += lines.Add;
        var price = new IntRemoteValue("price", 5);
        Assert.Equal(5, price.Value);
        price.Value = 7;

        var known = KnownRemoteValues.All["price"];
        Assert.Equal(("5", "7"), (known.Default, known.Current()));
        Assert.Equal(5, new IntRemoteValue("price", 5).Value);
        Assert.Empty(lines);

        // The value before this one repeated the default 5 and logged nothing; this one says 6,
        // which gives the single line.
        Assert.Equal(6, new IntRemoteValue("price", 6).Value);
        Assert.Contains("price", Assert.Single(lines).Text);
    }

    [Fact]
    public void ASwitchTakesAnObjectAwayWhenItArrives()
    {
        using var game = new TestGame();
        var texts = new Texts { ["no_stall"] = "true" };
        RemoteConfig.Config = texts;
        var stall = game.Add(new RemoteObjectDisabler { ShouldDisable = new("no_stall") }).GameObject;
        game.Step();
        Assert.True(stall.Active);

        texts.Arrive();
        game.Step();

        Assert.False(stall.Active);
    }

    [Fact]
    public void OfTwoWrittenValuesWithOneKeyTheLastCounts()
    {
        using var game = new TestGame();
        RemoteConfig.Config = new EditorRemoteConfig([new("price", "1"), new("price", "2")]);

        Assert.Equal(2, new IntRemoteValue("price", 5).Value);
    }

    [Fact]
    public void WhatIsSetBeforeItIsReadStays()
    {
        using var game = new TestGame();
        var prize = new IntRemoteValue("prize", 5) { Value = 9 };

        Assert.Equal(9, prize.Value);
    }

    /// <summary>
    /// Below zero the first entry counts. Past the end the last step is repeated: [10,15] at 5 is
    /// four steps of 5 beyond 15, so 35. A single entry is its own step, 5 + 2 * 5 = 15, and a sum
    /// too large for an int stops at int.MaxValue.
    /// </summary>
    [Theory]
    [InlineData("[10,15]", -3, 10)]
    [InlineData("[10,15]", 1, 15)]
    [InlineData("[10,15]", 5, 35)]
    [InlineData("[5]", 2, 15)]
    [InlineData("[]", 4, 0)]
    [InlineData("[0,2000000000]", 9, int.MaxValue)]
    public void ATableGoesOnPastItsEnd(string table, int index, int expected)
    {
        using var game = new TestGame();
        var texts = new Texts { ["table"] = $$"""{"value":{{table}}}""" };
        RemoteConfig.Config = texts;
        texts.Arrive();

        Assert.Equal(expected, new IntArrayCurveRemoteValues("table", 1, 2).GetValue(index));
    }

    /// <summary>
    /// A factor outside Least and Most is not moved to the nearest limit; the default 2 is used.
    /// One entry below Least, or an empty table, drops the whole table, so the first value is the
    /// default 10.
    /// </summary>
    [Theory]
    [InlineData("0.5", """{"value":[3,1]}""", .5f, 3)]
    [InlineData("0", """{"value":[3,0]}""", 2, 10)]
    [InlineData("-1", """{"value":[-3]}""", 2, 10)]
    [InlineData("11", """{"value":[]}""", 2, 10)]
    public void WhatNobodyCouldPlayWithChangesNothing(string factor, string table, float expected, int first)
    {
        using var game = new TestGame();
        var texts = new Texts { ["factor"] = factor, ["table"] = table };
        RemoteConfig.Config = texts;
        texts.Arrive();

        Assert.Equal(expected, new FloatRemoteValue("factor", 2) { Least = .1f, Most = 10 }.Value);
        Assert.Equal(first, new IntArrayCurveRemoteValues("table", 10, 20) { Least = 1 }.GetValue(0));
    }

    [Fact]
    public void ATableCanBeDrawn()
    {
        using var game = new TestGame();
        var table = new IntArrayCurveRemoteValues("table", 10, 20, 45);

        table.CurveToValues(table.ValuesToCurve());
        Assert.Equal([10, 20, 45], table.Values);

        // Positions 0, 1 and 2 of the line give 0, 2.5 and 5, and the middle one is stored as 2.
        table.CurveToValues(Curve.Linear((0, 0), (2, 5)));
        Assert.Equal("""{"value":[0,2,5]}""", table.Json);
        table.SetValues("""{"value":[7]}""");
        // The failed call must leave the earlier [7] in place.
        Assert.Throws<JsonException>(() => table.SetValues("""{"value":null}"""));
        Assert.Equal([7], table.Values);
    }

    /// <summary>
    /// One unfit entry is enough to lose the good ones beside it: a fraction, a quoted number, a
    /// null, or 3000000000, which is beyond an int.
    /// </summary>
    [Theory]
    [InlineData("[60,60,110]")]
    [InlineData("""{"value":[60,60,110.5]}""")]
    [InlineData("""{"value":[60,"60"]}""")]
    [InlineData("""{"value":[60,null]}""")]
    [InlineData("""{"value":[60,3000000000]}""")]
    [InlineData("""{"value":60}""")]
    [InlineData("""{"value":null}""")]
    [InlineData("""{"values":[60]}""")]
    [InlineData("{}")]
    [InlineData("null")]
    public void ATableThatDoesNotFitIsRefusedWhole(string text)
    {
        using var game = new TestGame();
        var texts = new Texts { ["table"] = text };
        RemoteConfig.Config = texts;
        texts.Arrive();
        var warnings = new List<string>();
        game.Game.Log.Written += line => warnings.Add(line.Text);

        Assert.Equal([10, 20], new IntArrayCurveRemoteValues("table", 10, 20).Values);
        Assert.Contains("Can't parse table", Assert.Single(warnings));
    }
}
