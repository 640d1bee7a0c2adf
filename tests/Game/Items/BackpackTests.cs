/*
 * Covers the backpack from the flight of a piece to the sale: places held for pieces on their way,
 * the size limit, the drawn pile, and the sums the shop sees. The helper Fly takes a piece through
 * the calls in the order the backpack needs, and Piece records whether it was shown or disposed
 * of. Tests that are not about the limit use a size of 400 to stay clear of it.
 */
using Torvik.Economy;
using Torvik.Quests;
using Velmora;

namespace Torvik.Items.Tests;

public sealed class BackpackTests
{
    private readonly PoolData _copper = new() { Name = "Copper" };
    private readonly PoolData _iron = new() { Name = "Iron" };

    [Fact]
    public void ItTakesOneMoreThanFitsAndThenNoneUntilTheLimitIsOff()
    {
        using var game = new TestGame();
        var backpack = Add(game, size: 2);
        backpack.ItemSize = 1;
        var collected = 0;
        backpack.ResourceCollected += _ => collected++;

        Fly(backpack, new Piece(_copper, 5));
        Fly(backpack, new Piece(_copper, 5));
        // A piece that is on its way has its place already.
        var next = new Piece(_copper, 5);
        // Two pieces fill the backpack and one more may come. Enqueue holds that last place and
        // Dequeue gives it back.
        backpack.Enqueue(next);
        Assert.False(backpack.CanPickupMore);
        backpack.Dequeue(next);
        Assert.True(backpack.CanPickupMore);
        Fly(backpack, next);
        Assert.Equal(
            (false, false, 0, 2),
            (backpack.CanPickupMore, backpack.IsOverTheLimit, backpack.LeftSpaceInBackpack, collected)
        );

        Fly(backpack, new Piece(_copper, 5));
        // A third piece is the permitted extra one, so only the fourth counts as over the limit.
        Assert.True(backpack.IsOverTheLimit);

        // The next piece falls down beside the backpack and leaves its place to others.
        var fallen = new Piece(_copper, 5);
        // The flight is set up but never completed. Setup already counts the piece, so removal has
        // to take it out of the flying total as well, back to 4.
        backpack.OnFlySetup(fallen);
        backpack.RemoveSpecificOre(fallen);
        Assert.Equal((4, 4), (backpack.TotalFlyingResources, backpack.Count));

        // The task is not awaited, because it can only end as the game steps on. The limit is off
        // at once and returns after 3 seconds of game time.
        backpack.ToggleSizeLimitForSeconds(3).Forget();
        Assert.True(backpack.CanPickupMore);
        game.RunFor(3.1f);
        Assert.False(backpack.CanPickupMore);
    }

    [Fact]
    public void AllThatEverCameInIsCounted()
    {
        using var game = new TestGame();
        var counter = game.Add(new StatisticCounter());
        var backpack = Add(game, size: 400);
        var lost = new Piece(_copper, 1);
        foreach (var piece in (Piece[])[new(_copper, 1), lost, new(_iron, 1)])
            Fly(backpack, piece);

        backpack.RemoveSpecificOre(lost);
        backpack.Clear();

        Assert.Equal(2, counter.Statistics.ExtractOres);
    }

    [Fact]
    public void OnlyEachEighthPieceIsDrawnInAPile()
    {
        using var game = new TestGame();
        var backpack = Add(game, size: 400);
        List<Piece> pieces = [.. Enumerable.Range(0, 20).Select(_ => new Piece(_copper, 1))];
        pieces.ForEach(piece => Fly(backpack, piece));

        // Indices run from 0 to 19, and those that divide by 8 are drawn.
        Assert.Equal([0, 8, 16], pieces.Where(piece => piece.IsShown).Select(piece => piece.FlyIndex));
        Assert.Equal(new Vector3(.075f, 0, 0), backpack.GetLocalPositionForItemByIndex(8));
        // Index 112 is the drawn place 14 = 9 + 3 + 2: one full layer of nine, one full row of
        // three, then two steps of .075 along X.
        Assert.Equal(new Vector3(.15f, .075f, .075f), backpack.GetLocalPositionForItemByIndex((9 + 3 + 2) * 8));
        // 1080 is 8 * 135, or fifteen layers of nine drawn places.
        Assert.Equal(1080, backpack.MaxIndex);
    }

    [Fact]
    public void TheShopSeesKindsAndPricesAndEmptiesItAll()
    {
        using var game = new TestGame();
        var backpack = Add(game, size: 400);
        List<Piece> pieces = [new(_copper, 5), new(_iron, 7), new(_copper, 5), new(_copper, 6)];
        pieces.ForEach(piece => Fly(backpack, piece));
        List<OreSum> sums = [];

        backpack.GetInfo(sums);

        // Pieces are summed by kind and price together, so the copper at 6 gets a line of its own.
        // Lines keep the order in which they first came in, and Price is the total of the line.
        Assert.Equal(
            [("Copper", 2, 10), ("Iron", 1, 7), ("Copper", 1, 6)],
            sums.Select(sum => (sum.Piece.Kind.Name, sum.Count, sum.Price))
        );
        Assert.Equal(23, backpack.CalculateValue());

        backpack.Clear();
        Assert.True(backpack.IsEmpty);
        Assert.Equal(0, backpack.TotalFlyingResources);
        // The backpack owns its pieces by now, so emptying it must dispose of each one.
        Assert.All(pieces, piece => Assert.True(piece.IsDisposed));
    }

    private static Backpack Add(TestGame game, int size) =>
        game.Add(
            new Backpack
            {
                InitSize = size,
                ItemsHolder = game.Add(new GameObject("Holder")),
                Node = new UpgradeNode { Id = "backpack" },
            }
        );

    /// <summary>
    /// Enqueue and Dequeue hold a place and free it again, then setup and completion bring the
    /// piece in. FlyIndex is read before OnFlySetup raises the total, which gives the first piece
    /// index 0.
    /// </summary>
    private static void Fly(Backpack backpack, Piece piece)
    {
        backpack.Enqueue(piece);
        backpack.Dequeue(piece);
        piece.FlyIndex = backpack.TotalFlyingResources;
        backpack.OnFlySetup(piece);
        backpack.OnFlyCompleted(piece);
    }

    /// <summary>
    /// IsShown starts as true, so a hidden piece proves that the backpack has hidden it. Stop ends
    /// in Dispose, so IsDisposed covers both ways out.
    /// </summary>
    private sealed class Piece(ConfigAsset kind, int price) : IOrePiece
    {
        public Transform Transform { get; } = new GameObject("Piece").Transform;
        public ConfigAsset Kind => kind;
        public string Icon => "";
        public int Price { get; set; } = price;
        public int DifficultyOnPicked { get; set; }
        public int FlyIndex { get; set; }
        public bool IsShown { get; set; } = true;
        public bool IsDisposed { get; private set; }

        public void PickUp(IResourceFlyingTarget target) { }

        public void Dispose() => IsDisposed = true;

        public void Stop() => Dispose();

        public void SetFree() { }
    }
}
