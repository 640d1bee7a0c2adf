/*
 * Writes values with BinarySerializer and reads them back, to pin the byte format, the packing of
 * whole numbers and the handling of damaged data. Values go through Serialize and then
 * Deserialize, which is told the type to read as; two tests alter the bytes in between. Purse has
 * members of many kinds, while SmallPurse shares only its Owner and stands for a narrower reader.
 */
using Orlith.Serialization;

namespace Orlith.Tests;

public sealed class BinarySerializerTests
{
    public sealed class Purse
    {
        public int Coins { get; set; }
        public string? Owner { get; set; }
        public DateTime Found { get; set; }
        public Purse? Twin { get; set; }
        public Purse? Other { get; set; }
        public DayOfWeek Day { get; set; }
        public Dictionary<string, float> Parts { get; set; } = [];
        public int[] Numbers { get; set; } = [];
        public int? Maybe { get; set; }
        public Type? Kind { get; set; }
    }

    public sealed class SmallPurse
    {
        public string? Owner { get; set; }
    }

    [Fact]
    public void ANumberHasTheBytesThatOtherBuildsKnow()
    {
        var bytes = BinarySerializer.Serialize(42);

        // The last four bytes are 42 with its low byte first. If these arrays must change, data
        // written before can no longer be expected to load.
        byte[] end = [6, 0, 0, 1, 0x2A, 0, 0, 0];
        Assert.Equal(end, bytes[^end.Length..]);
        Assert.Equal([1, 1, 1, 4, .. "Root"u8], bytes[..8]);
    }

    [Theory]
    [InlineData(0, new byte[] { 0 })]
    [InlineData(255, new byte[] { 1, 0xFF })]
    [InlineData(256, new byte[] { 2, 0, 1 })]
    [InlineData(-1, new byte[] { 2, 0xFF, 0xFF })]
    [InlineData(32767, new byte[] { 2, 0xFF, 0x7F })]
    [InlineData(32768, new byte[] { 4, 0, 0x80, 0, 0 })]
    public void WholeNumbersTakeAsFewBytesAsTheyNeed(int number, byte[] expected)
    {
        // The first byte counts the bytes that follow. One byte is read without a sign, two with
        // one: 32768 in two bytes would be 00 80 and come back as -32768, so it takes four.
        var stream = new MemoryStream();
        new BinaryWriter(stream).WritePacked(number);

        Assert.Equal(expected, stream.ToArray());
        stream.Position = 0;
        Assert.Equal(number, new BinaryReader(stream).ReadPacked());
    }

    [Fact]
    public void ARecordComesBackWithAllThatHangsOnIt()
    {
        using var game = new TestGame();
        var shared = new Purse { Coins = 70000, Owner = "Tally" };
        var purse = new Purse
        {
            Coins = -5,
            Found = new DateTime(2031, 3, 7, 14, 5, 9).AddTicks(7),
            Twin = shared,
            Other = shared,
            Day = DayOfWeek.Friday,
            Parts = { ["ore"] = 1.5f },
            Numbers = [1, 2, 300],
            Kind = typeof(Guid),
        };

        var read = BinarySerializer.Deserialize<Purse>(BinarySerializer.Serialize(purse))!;

        Assert.Equal((-5, purse.Found, DayOfWeek.Friday), (read.Coins, read.Found, read.Day));
        Assert.Equal((70000, "Tally"), (read.Twin!.Coins, read.Twin.Owner));
        // Comparing the members would also pass for two equal copies; the reader has to give both
        // properties one object.
        Assert.Same(read.Twin, read.Other);
        Assert.Equal(1.5f, read.Parts["ore"]);
        Assert.Equal([1, 2, 300], read.Numbers);
        Assert.Null(read.Maybe);
        Assert.Equal(typeof(Guid), read.Kind);
    }

    [Fact]
    public void TablesKeepTheirSides()
    {
        int[,] table =
        {
            { 1, 2, 3 },
            { 4, 5, 6 },
        };
        var bytes = BinarySerializer.Serialize(table);

        Assert.Equal(table, BinarySerializer.Deserialize<int[,]>(bytes));
        Assert.Equal(
            new string[3, 0],
            BinarySerializer.Deserialize<string[,]>(BinarySerializer.Serialize(new string[3, 0]))
        );

        // Two rows become three, for which there aren't enough items.
        var sides = bytes.AsSpan().IndexOf((byte[])[1, 2, 1, 2, 1, 3]);
        // The pattern is three packed numbers: 2, 2 and 3. Index 3 is the value of the second, the
        // rows; 3 x 3 asks for nine items where six were written.
        bytes[sides + 3] = 3;
        Assert.Throws<InvalidDataException>(() => BinarySerializer.Deserialize<int[,]>(bytes));
    }

    [Fact]
    public void MembersThatNoLongerExistArePassedOver()
    {
        using var game = new TestGame();
        var purse = new Purse
        {
            Owner = "Tally",
            Twin = new Purse { Numbers = [1] },
            Parts = { ["ore"] = 1 },
        };

        // SmallPurse lacks Twin, Parts and Numbers, so the reader must step over a nested object,
        // a dictionary and an array without losing its place.
        Assert.Equal("Tally", BinarySerializer.Deserialize<SmallPurse>(BinarySerializer.Serialize(purse))!.Owner);
    }

    [Fact]
    public void DamageIsReportedAndNeverMakesOtherTypes()
    {
        using var game = new TestGame();
        var whole = BinarySerializer.Serialize(new Purse { Owner = "Tally", Numbers = [1, 2, 3] });
        // The fixed seed gives the same damage in each run, so that a failure can be repeated.
        var random = new Random(1);
        for (var round = 0; round < 3000; round++)
        {
            var damaged = whole.ToArray();
            damaged[random.Next(damaged.Length)] = (byte)random.Next(256);
            var length = random.Next(4) == 0 ? random.Next(1, damaged.Length) : damaged.Length;
            try
            {
                // Some rounds may well succeed, for instance when the new byte equals the old one.
                // Any exception other than InvalidDataException fails the test.
                _ = BinarySerializer.Deserialize<Purse>(damaged[..length]);
            }
            catch (InvalidDataException)
            {
                // This is the one error that callers expect.
            }
        }
        Assert.Throws<InvalidDataException>(() =>
            BinarySerializer.Deserialize<Purse>(BinarySerializer.Serialize("no"))
        );
        Assert.Null(BinaryTypeNames.Find(BinaryTypeNames.Of(typeof(FileInfo))));
    }
}
