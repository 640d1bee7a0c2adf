/*
 * Starts and ends the service core inside a simulated game and checks order, failure, waiting and
 * who gets told. Small nested services stand for one behaviour each: they need another service,
 * throw, or leave their callback uncalled. Several of them write "+Name" and "-Name" to the shared
 * journal, which the tests compare as a whole list. Most tests go through a helper that sets
 * config and services before starting the core, then lets frames run until the callback answers.
 * The simulated game has to exist before the core is touched, so each test creates it first.
 */
namespace Orlith.Tests;

public sealed class CoreTests
{
    /// <summary>The events of the services, in order.</summary>
    private static readonly PerGame<List<string>> Journal = new(() => []);

    public abstract class Recorded : CoreService
    {
        /// <summary>
        /// The run-time type is asked for its name, so one base class serves all: a Clock writes
        /// "+Clock" although the code stands here.
        /// </summary>
        protected override void Initialize() => Journal.Value.Add("+" + GetType().Name);

        protected override void Deinitialize() => Journal.Value.Add("-" + GetType().Name);
    }

    [ServiceIdentifyingType]
    public interface IClock : ICoreService;

    [RequiredServices]
    public sealed class Clock : Recorded, IClock;

    /// <summary>
    /// Needs the clock by its interface. Listed alone, as in the test of failed starts, the need
    /// stays unmet and the start answers false.
    /// </summary>
    [RequiredServices(typeof(IClock))]
    public sealed class Alarm : Recorded;

    /// <summary>
    /// Asks only for an order, not for a service that must exist. The order test lists it first and
    /// still expects it after Alarm.
    /// </summary>
    [RequiredServices]
    [InitializeAfterServices(typeof(Alarm))]
    public sealed class Breakfast : Recorded;

    [RequiredServices]
    public sealed class Late : AsyncCoreService
    {
        /// <summary>
        /// Returns before the service is ready. The answer comes from the forgotten task half a
        /// second later, so the core has to run frames in between.
        /// </summary>
        protected override void Initialize(Action<bool> onFinished) => ReportAsync(onFinished).Forget();

        protected override void Deinitialize(Action onFinished) => onFinished();

        private static async Task ReportAsync(Action<bool> onFinished)
        {
            await Frames.Seconds(0.5f);
            Journal.Value.Add("+Late");
            onFinished(true);
        }
    }

    /// <summary>
    /// The flag turns the exception below into a failure of the whole start. Clumsy throws the same
    /// type without the flag, and there the start succeeds.
    /// </summary>
    [RequiredServices]
    [ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
    public sealed class Essential : CoreService
    {
        protected override void Initialize() => throw new InvalidOperationException("No.");

        protected override void Deinitialize() { }
    }

    [RequiredServices]
    public sealed class Clumsy : CoreService
    {
        protected override void Initialize() => throw new InvalidOperationException("Oops.");

        protected override void Deinitialize() { }
    }

    [RequiredServices]
    public sealed class Silent : AsyncCoreService
    {
        /// <summary>
        /// The callback is left uncalled here and at the end, so the core gets past this service
        /// only if it stops waiting by itself.
        /// </summary>
        protected override void Initialize(Action<bool> onFinished) { }

        protected override void Deinitialize(Action onFinished) { }
    }

    /// <summary>
    /// Egg and Hen need each other, so no order can satisfy both and a start with them must answer
    /// false.
    /// </summary>
    [RequiredServices(typeof(Hen))]
    public sealed class Egg : Recorded;

    [RequiredServices(typeof(Egg))]
    public sealed class Hen : Recorded;

    public sealed class Courier : IRemoteConfigHandler
    {
        public bool IsAwaitable => false;

        public void Initialize(Action? onReady) => Journal.Value.Add("+Courier");

        public void Deinitialize(Action? onDone)
        {
            Journal.Value.Add("-Courier");
            onDone?.Invoke();
        }
    }

    /// <summary>
    /// Returns what the core reported, or null if the callback hasn't run by the limit of 15
    /// seconds. Both Assert.True and Assert.False fail on null, so a start without an answer can't
    /// pass as a result.
    /// </summary>
    private static bool? Start(TestGame game, params Type[] services)
    {
        Core.UseConfig(new Config());
        Core.UseServices(services);
        bool? result = null;
        Core.Initialize(success => result = success);
        game.RunUntil(() => result != null, 15);
        return result;
    }

    [Fact]
    public void ServicesStartAfterWhatTheyNeedAndEndInReverse()
    {
        using var game = new TestGame();

        var success = Start(game, typeof(Breakfast), typeof(Late), typeof(Alarm), typeof(Clock));
        var order = Journal.Value.ToArray();
        // The list is copied before it is cleared, so the second comparison sees only what the end
        // writes.
        Journal.Value.Clear();
        Core.Deinitialize();
        game.Step();

        Assert.True(success);
        // Late is listed second but writes last, because of its half second. It writes nothing
        // when it ends, which is why "-Late" is missing below.
        Assert.Equal(["+Clock", "+Alarm", "+Breakfast", "+Late"], order);
        Assert.Equal(["-Breakfast", "-Alarm", "-Clock"], Journal.Value);
        Assert.Null(Core.GetService<IClock>());
    }

    [Theory]
    [InlineData(typeof(Alarm))]
    [InlineData(typeof(Essential))]
    [InlineData(typeof(Egg), typeof(Hen))]
    public void AFailedStartAnswersAndCanBeTriedAgain(params Type[] services)
    {
        using var game = new TestGame();

        // Both starts happen in one game, so whatever the failed one leaves behind would disturb
        // the second.
        Assert.False(Start(game, services));
        Assert.True(Start(game, typeof(Clock)));
    }

    [Fact]
    public void AHandlerOfRemoteChangesLeavesAfterAFailedStart()
    {
        using var game = new TestGame();
        // The config below names the handler by this short name, so it has to be registered before
        // the start looks the type up.
        ReflectionUtility.AddFormerTypeName(typeof(Courier), "Courier");
        ConfigTools.UsePackagedText("""{ "servicesFacade": { "remoteConfigHandlerTypeName": "Courier" } }""");

        Start(game, typeof(Essential));
        Core.Initialize();
        game.Step();

        // The first two entries belong to the failed start and the third to the second try. A
        // handler that stayed would leave out "-Courier".
        Assert.Equal(["+Courier", "-Courier", "+Courier"], Journal.Value);
    }

    [Theory]
    [InlineData(typeof(Clumsy))]
    [InlineData(typeof(Silent))]
    public void AServiceThatFailsDoesNotKeepOthersFromStarting(Type failing)
    {
        using var game = new TestGame();

        Assert.True(Start(game, failing, typeof(Clock)));

        Assert.Equal(["+Clock"], Journal.Value);
        Core.Deinitialize();
        // Silent doesn't answer at its end either, so the core is given 15 seconds to give up on
        // it.
        game.RunFor(15);
        Assert.False(Core.IsInitialized);
    }

    [Fact]
    public void EveryCallerWhoAsksForTheStartIsAnswered()
    {
        using var game = new TestGame();
        Core.UseConfig(new Config());
        Core.UseServices(typeof(Late));
        List<string> answers = [];

        Core.Initialize(_ => answers.Add("first"));
        // Late still has half a second to go here. The call after RunFor(1) finds the core
        // started, and as no frame follows it, its answer must come within the call.
        Core.Initialize(_ => answers.Add("during"));
        game.RunFor(1);
        Core.Initialize(_ => answers.Add("after"));

        Assert.Equal(["first", "during", "after"], answers);
    }

    [Fact]
    public void DelayedCallsRunOnceInALaterFrame()
    {
        using var game = new TestGame();
        Start(game, typeof(IMonoBehaviourHostService), typeof(MonoBehaviourHostService));
        var host = Core.MonoBehaviourHost!;
        List<string> calls = [];
        // Cancelling needs a delegate equal to the one that was passed in. A local function gives
        // that, two separate lambdas would not.
        void Cancelled() => calls.Add("cancelled");

        // A delay of zero still waits for the next frame: nothing has run before Step, and "at
        // once" has after it.
        host.InvokeAfter(() => calls.Add("at once"), 0);
        host.InvokeAfterRealtime(() => calls.Add("later"), 0.5f);
        host.InvokeAfter(Cancelled, 0.2f);
        host.CancelInvokeAfter(Cancelled);
        Assert.Empty(calls);
        game.Step();
        Assert.Equal(["at once"], calls);
        game.RunFor(1);

        Assert.Equal(["at once", "later"], calls);
    }

    [Fact]
    public void AListenerThatFailsCostsNobodyElseTheAnswer()
    {
        using var game = new TestGame();
        List<string> heard = [];
        // Plainly invoking the event would stop at this exception and skip the listener added
        // next, so each one must be called on its own.
        Core.InitializationSucceeded += () => throw new InvalidOperationException("Not now.");
        Core.InitializationSucceeded += () => heard.Add("listener");
        Core.UseConfig(new Config());
        Core.UseServices(typeof(Clock));
        bool? result = null;

        Core.Initialize(_ => throw new InvalidOperationException("Nor now."));
        Core.Initialize(success => result = success);
        game.RunUntil(() => result != null, 15);

        Assert.True(result);
        Assert.Equal(["listener"], heard);
    }

    [Fact]
    public void AStartDuringTheEndFollowsIt()
    {
        using var game = new TestGame();
        // Silent holds up the end, so the next start is asked for while the end may still be going
        // on.
        Start(game, typeof(Clock), typeof(Silent));
        Core.Deinitialize();
        Assert.True(Core.IsDeinitializing || !Core.IsInitialized);

        bool? result = null;
        Core.Initialize(success => result = success);

        game.WaitFor(() => result != null, 30);
        Assert.True(Core.IsInitialized);
    }

    [Fact]
    public void ARemoteConfigurationThatNamesUnknownClassesCanStillBeMended()
    {
        using var game = new TestGame();
        const string packaged = "Orlith.Firebase.FirebaseRemoteConfigHandler";
        ConfigTools.UsePackagedText(
            $$"""{ "servicesFacade": { "remoteConfigHandlerTypeName": "{{packaged}}", "waitForRemoteConfig": true } }"""
        );
        // The patch puts names of missing types over the packaged handler and over the host
        // service. The start must get past both.
        ConfigTools.ApplyPatch(
            """
            {
                "servicesFacade": {
                    "remoteConfigHandlerTypeName": "Orlith.Typo",
                    "servicesConfig": { "monoBehaviourHostServiceType": "Orlith.Typo" }
                }
            }
            """,
            permanent: true
        );
        // The value is JSON inside a JSON string, hence the escaped quotes. Neither the packaged
        // text nor the patch has "tea", so finding it at the end shows that the remote change was
        // still applied.
        File.WriteAllText(
            Path.Combine(Application.Folders.Persistent, Device.RemoteValueFile.FileName),
            """{ "CORE_CONFIG_DIFF": "{\"tea\":\"hot\"}" }"""
        );
        Core.UseServices(typeof(IMonoBehaviourHostService), typeof(MonoBehaviourHostService));

        Core.Initialize();

        game.WaitFor(() => Core.IsInitialized, 15);
        Assert.NotNull(Core.MonoBehaviourHost);
        Assert.Equal("hot", Core.Config.GetProperty("tea")?.Value);
    }
}
