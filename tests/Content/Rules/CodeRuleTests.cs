/*
 * Runs each rule of CodeRules twice: first on sample classes nested in the test class, where an
 * exact list of faults is expected, then on the program's own types, where nothing may be found
 * beyond the exceptions in Rooms. A rule that has stopped finding anything thus fails on the
 * samples. Forgetful and its base Careful serve four of the rules, Nosy serves the order of the
 * rooms. A new member in a sample can change what its test must expect.
 */
using Torvik.Caves;
using Torvik.Combat;
using Torvik.DevTools;
using Torvik.Economy;
using Torvik.Hero;
using Torvik.Multiplayer;
using Torvik.Quests;
using Torvik.Town;
using Torvik.Ui;

namespace Torvik.Content.Rules.Tests;

/// <summary>Checks the rules for all code of the program. The samples show that each rule can fail.</summary>
public sealed class CodeRuleTests
{
    private static readonly Type[] Samples = [.. typeof(CodeRuleTests).Assembly.GetTypes().Where(IsSample)];

    private static readonly Type[] Nosies = [.. typeof(CodeRuleTests).Assembly.GetTypes().Where(IsNosy)];

    [Fact]
    public void OverriddenHooksCallTheirBase()
    {
        Assert.Equal(["Forgetful.OnEnable"], Names(CodeRules.FindForgottenBaseCalls(Samples)));
        Assert.None(CodeRules.FindForgottenBaseCalls(GameAssemblies.Types));
    }

    [Fact]
    public void NothingWritableIsStatic()
    {
        // Last is found through the field behind the property, Happened through the field behind
        // the event. Allowed is spared by its attribute, and Smile because a property without a
        // setter has a read-only field.
        Assert.Equal(
            ["Forgetful.Count", "Forgetful.Last", "Forgetful.Happened"],
            Names(CodeRules.FindWritableStatics(Samples))
        );
        Assert.None(CodeRules.FindWritableStatics(GameAssemblies.Types));
    }

    [Fact]
    public void ResultsOfRoutinesJobsAndTasksAreUsed()
    {
        // One entry each for Blink(), Walk() and Write(). Run(Blink()) and Walk().Forget() pass
        // the result on, so they add none.
        Assert.Equal(
            ["Forgetful.OnFrame", "Forgetful.OnFrame", "Forgetful.OnFrame"],
            Names(CodeRules.FindDroppedResults(Samples))
        );
        Assert.None(CodeRules.FindDroppedResults(GameAssemblies.Types));
    }

    [Fact]
    public void EveryModelAndClipIsShown()
    {
        Assert.Equal(["Forgetful.Grimace"], Names(CodeRules.FindUnseen(Samples)));
        Assert.None(CodeRules.FindUnseen(GameAssemblies.Types));
    }

    [Fact]
    public void ARoomKnowsOnlyThoseBeforeIt()
    {
        // Must stay in alphabetical order, since the rooms found are sorted before they are
        // compared.
        string[] known = ["Caves", "Combat", "DevTools", "Economy", "Hero", "Multiplayer", "Quests", "Town"];
        var found = CodeRules.FindUsesOfLaterRooms(["Content", .. known], Nosies);
        Assert.Equal(known, found.Select(static use => use.Split(' ', '.')[^2]).Distinct().Order());
        Assert.None(CodeRules.FindUsesOfLaterRooms([.. known, "Content"], Nosies));

        var game = typeof(UiAnimState).Assembly.GetTypes();
        string[] rooms = [.. game.Select(CodeRules.RoomOf).OfType<string>().Distinct()];
        string[] uses = [.. CodeRules.FindUsesOfLaterRooms(Rooms.InOrder, game)];
        // Compares in both directions, so an entry in Rooms that has lost its reason fails just as
        // a new breach does. Except also drops duplicates, so a use made by many methods is listed
        // once.
        Assert.None([
            .. rooms.Except(Rooms.InOrder).Select(static room => $"{room} has no place in the order of the rooms"),
            .. Rooms.InOrder.Except(rooms).Select(static room => $"{room} is no room any more"),
            .. uses.Except(Rooms.Exceptions),
            .. Rooms.Exceptions.Except(uses).Select(static use => $"{use} no more, and needs no exception"),
        ]);
    }

    /// <summary>
    /// A search in the full name also catches the types that the compiler nests in Forgetful for
    /// its iterator and async methods.
    /// </summary>
    private static bool IsSample(Type type) =>
        type.FullName!.Contains(nameof(Forgetful), StringComparison.Ordinal) || type == typeof(Careful);

    private static bool IsNosy(Type type) => type.FullName!.Contains(nameof(Nosy), StringComparison.Ordinal);

    /// <summary>
    /// Keeps "Forgetful.OnEnable" from "...CodeRuleTests+Forgetful.OnEnable does not call...": the
    /// message goes at the first space, the enclosing class at the last plus sign.
    /// </summary>
    private static IEnumerable<string> Names(IEnumerable<string> faults) =>
        faults.Select(fault => fault.Split(' ')[0].Split('+')[^1]);

    private class Careful : Component
    {
        protected override void OnEnable() { }

        protected override void OnDisable() { }
    }

    private sealed class Forgetful : Careful
    {
        public static int Count = 1;

        [ProcessWide("a sample")]
        public static int Allowed = 1;

        public static string Last { get; set; } = "";

        public static event Action? Happened;

        /// <summary>
        /// No code reads Grimace, so it is reported. Its getter reads Smile, which is enough for
        /// Smile to count as shown.
        /// </summary>
        public static Clip Grimace => Smile;

        private static Clip Smile { get; } = new("Smile", 1);

        protected override void OnEnable() => Happened?.Invoke();

        protected override void OnDisable() => base.OnDisable();

        protected override void OnFrame()
        {
            Blink();
            _ = Walk();
            _ = Write();
            Run(Blink());
            Walk().Forget();
        }

        private static IEnumerator<Wait> Blink()
        {
            yield return default;
        }

        private async Job Walk() => await NextFrame();

        private async Task<int> Write()
        {
            await NextFrame();
            return Count;
        }
    }

    /// <summary>Uses a class from another room in each way there is.</summary>
    private abstract class Nosy : PlayerDetectorNoEvents, IBossIntro
    {
        private readonly List<Quest[]> _quests = [];

        public abstract bool IsCutsceneDone { get; }

        public abstract UpgradeNode? Upgrade { get; }

        public Func<bool> IsBusy { get; } = static () => MultiplayerGame.IsUnderWay;

        protected override void OnFrame() => _quests.Clear();

        protected override void OnPlayerDetected() => Get<Blacksmith>();

        public static string Tools => $"{typeof(DebugWindow)}";

        /// <summary>
        /// The compiler moves this body into a nested type, where the use of CaveLoader is found
        /// and then credited to the outermost class.
        /// </summary>
        public static IEnumerator<Wait> Load()
        {
            yield return default;
            CaveLoader.Unload();
        }
    }
}
