/*
 * Checks the way back through the modes kept by UiAnimStateMachine. That state is static, so each
 * test makes a game of its own and disposes of it at the end. The constructor resets to a and then
 * registers b and c, so a test starts in c with b and a behind it.
 */
namespace Torvik.Ui.Tests;

public sealed class UiAnimStateMachineTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly List<string> _changes = [];
    private readonly UiAnimState _a = Assets.Create<UiAnimState>("a");
    private readonly UiAnimState _b = Assets.Create<UiAnimState>("b");
    private readonly UiAnimState _c = Assets.Create<UiAnimState>("c");

    public UiAnimStateMachineTests()
    {
        // Attached before the reset, so the list begins with a.
        UiAnimStateMachine.StateChanged += state => _changes.Add(state!.Name);
        _a.ResetToState();
        _b.ChangeAndRegister();
        _c.ChangeAndRegister();
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void BackGoesThroughAllModesAndStopsAtTheFirst()
    {
        _c.ChangeAndRegister();
        // c was active already, so registering it again added nothing. Two of the four steps lead
        // to b and a, and the others find no way back and change nothing.
        for (var i = 0; i < 4; i++)
            UiAnimStateMachine.SetPreviousState();

        Assert.Equal(["a", "b", "c", "b", "a"], _changes);
        Assert.True(_a.IsActive);
    }

    [Fact]
    public void ALockedScreenKeepsItsModeAndUsesUpTheWayBack()
    {
        _c.LockStateChange();
        _a.ChangeAndRegister();
        // The lock refuses this step, but it still uses up b, so the one after unlocking leads to
        // a.
        UiAnimStateMachine.SetPreviousState();
        Assert.True(_c.IsActive);

        _c.UnlockStateChange();
        UiAnimStateMachine.SetPreviousState();
        Assert.True(_a.IsActive);
    }

    [Fact]
    public void EachSceneBeginsInItsFirstModeWithoutAWayBack()
    {
        // InitState does not take effect in the first step: c is still active after it, and b by
        // the third.
        _game.Add(new UiAnimStateMachine { InitState = _b });
        _game.Step();
        Assert.True(_c.IsActive);
        _game.Step();
        _game.Step();

        Assert.True(_b.IsActive);
        Assert.Equal(0, UiAnimStateMachine.HistoryCount);
    }
}
