/*
 * Exercises small helpers of the SDK, among them a hold counter, a queue, a worker, an object
 * pool, short names, text casing and type lookup. Each test compares results with literal values.
 * Where events, callbacks or chores matter, they write to a list, so one comparison checks their
 * number and order. The worker's rules for dropping tasks come from Chore.
 */
using Orlith.Diagnostics;
using HoldCounter = Orlith.Semaphore;

namespace Orlith.Tests;

public sealed class UtilityTests
{
    [Fact]
    public void OnlyTheFirstHoldAndTheLastReleaseAreTold()
    {
        using var game = new TestGame();
        var told = new List<string>();
        var holds = new HoldCounter();
        holds.Locked += () => told.Add("locked");
        holds.Unlocked += () => told.Add("unlocked");

        // Two raises need two releases, so the lock must still hold after the first one. The third
        // release finds the count at zero and must neither lower it nor tell a second unlock.
        holds.Raise();
        holds.Raise();
        holds.Release();
        Assert.True(holds.IsLocked);
        holds.Release();
        holds.Release();

        Assert.Equal(["locked", "unlocked"], told);
        Assert.Equal(0, holds.Value);
    }

    [Fact]
    public void AnybodyMayLeaveAQueue()
    {
        var queue = new ManagedQueue<int>();
        foreach (var number in Enumerable.Range(1, 6))
            queue.Enqueue(number);

        queue.RemoveAllMatching(static number => number % 2 == 0);

        // Tuple items are evaluated from left to right, so the count is read after 1 and 5 have
        // left.
        Assert.Equal((true, false), (queue.Remove(3), queue.Remove(4)));
        Assert.Equal((1, 5, 0), (queue.Dequeue(), queue.Dequeue(), queue.Count));
    }

    [Fact]
    public void AWorkerDoesNotDoWhatIsOutOfDate()
    {
        using var game = new TestGame();
        var done = new List<string>();
        var worker = new Worker<Chore>();

        // The lock keeps all six chores waiting together, so that later ones can make earlier ones
        // obsolete. The two lamp chores cancel each other, and of soup, cake, soup only one soup
        // is done.
        worker.Lock();
        foreach (var what in (string[])["tea", "lamp on", "lamp off", "soup", "cake", "soup"])
            worker.RegisterTask(new Chore(what, done));
        game.RunFor(0.1f);
        Assert.Empty(done);
        worker.Unlock();
        game.RunFor(0.1f);

        Assert.Equal(["tea", "soup"], done);
    }

    [Fact]
    public void APoolKeepsNoMoreThanItMay()
    {
        var log = new List<string>();
        var pool = new ObjectPool<List<int>>(null, _ => log.Add("gone"), static list => list.Clear())
        {
            MaximumInactiveElements = 1,
        };
        var (first, second) = (pool.Get(), pool.Get());
        first.Add(1);

        pool.Release(first);
        pool.Release(first);
        // The repeated release of the first list must not count again, and that list fills the
        // only inactive place. This one is therefore discarded, which logs "gone" once.
        pool.Release(second);

        Assert.Equal((1, 0, 1), (pool.Count, pool.Active, pool.Inactive));
        Assert.Equal(["gone"], log);
        Assert.Same(first, pool.Get());
        Assert.Empty(first);
    }

    /// <summary>
    /// Digits come before capitals and capitals before small letters. In A9zz both z wrap to 0 and
    /// carry, so 9 becomes A; in zz the carry makes the name longer.
    /// </summary>
    [Theory]
    [InlineData("", "0")]
    [InlineData("0z", "10")]
    [InlineData("A9zz", "AA00")]
    [InlineData("zz", "000")]
    public void ShortNamesCountOn(string previous, string next) => Assert.Equal(next, SimpleGuid.NextGuid(previous));

    [Theory]
    [InlineData(" hello world. GOOD bye.", "Hello world. Good bye.")]
    [InlineData("a.b", "A.B")]
    [InlineData("tea..  CAKE", "Tea..  Cake")]
    [InlineData("  ", "")]
    public void ASentenceHasOneCapital(string text, string written) => Assert.Equal(written, text.ToSentenceCase());

    /// <summary>
    /// Without a language the dotless ı stays as it is in capitals. In Turkish, i pairs with İ and
    /// ı with I.
    /// </summary>
    [Theory]
    [InlineData(TextCaseFormat.UpperCase, "", "ISPARTA'DA BIR ıLıK ÇAY")]
    [InlineData(TextCaseFormat.UpperCase, "tr", "ISPARTA'DA BİR ILIK ÇAY")]
    [InlineData(TextCaseFormat.LowerCase, "tr", "ısparta'da bir ılık çay")]
    [InlineData(TextCaseFormat.TitleCase, "tr", "Isparta'da Bir Ilık Çay")]
    [InlineData(TextCaseFormat.SentenceCase, "tr", "Isparta'da bir ılık çay")]
    public void SomeLanguagesHaveTwoKindsOfI(TextCaseFormat format, string language, string written) =>
        Assert.Equal(written, "Isparta'da bir ılık ÇAY".ToCase(format, language));

    /// <summary>
    /// The third text is a single letter made of two surrogates, which must be read as a pair. The
    /// last one ends in half a pair, which must not count.
    /// </summary>
    [Theory]
    [InlineData("tea 4 two", false)]
    [InlineData("tea שלום", true)]
    [InlineData("\uD802\uDC00", true)]
    [InlineData("日本\uD83D", false)]
    public void SomeLettersAreWrittenFromTheRight(string text, bool isAny) =>
        Assert.Equal(isAny, text.IsAnyCharacterRightToLeft());

    [Fact]
    public void ShortNamesHaveALength()
    {
        Assert.Throws<InvalidOperationException>(() => SimpleGuid.NextGuid("zz", maxLength: 2));
        Assert.Equal("000", SimpleGuid.NextGuidOfLength("A", 3));
        Assert.Matches("^[0-9A-Za-z]{22}$", SimpleGuid.NewGuid(22));
    }

    [Fact]
    public void TypesAreFoundUnderTheirFormerNames()
    {
        ReflectionUtility.AddFormerTypeName(typeof(Chore), "Old.Errand");

        Assert.Equal(typeof(Chore), ReflectionUtility.GetTypeIncludingFormerNames("Old.Errand, Old, Version=1.0.0.0"));
        Assert.Equal(
            typeof(MonoBehaviourHostService),
            ReflectionUtility.GetTypeIncludingFormerNames("Orlith.MonoBehaviourHost")
        );
    }

    [Fact]
    public void TheStartOfEachServiceIsMeasured()
    {
        using var desk = new Desk();

        Assert.True(Performance.TryGetExecutionTimeTicks(typeof(MonoBehaviourHostService).FullName!, out var ticks));
        Assert.True(ticks > 0);
        Assert.False(Performance.TryGetExecutionTimeSeconds("tea", out _));
    }

    private sealed class Chore(string what, List<string> done) : WorkerTask
    {
        /// <summary>
        /// A constructor parameter can't be reached through another instance, so comparing two
        /// chores needs this property.
        /// </summary>
        private string What => what;

        public override void Execute()
        {
            done.Add(what);
            Success();
        }

        public override bool WouldCancel(WorkerTask other) => (((Chore)other).What, what) == ("lamp on", "lamp off");

        public override bool IsTheSameAs(WorkerTask other) => ((Chore)other).What == what;
    }
}
