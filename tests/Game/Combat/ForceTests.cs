using Torvik.Combat.Forces;

namespace Torvik.Combat.Tests;

public sealed class ForceTests
{
    [Fact]
    public void ForcesAddUpToTheCapAndLeaveWhenTheyHaveExpired()
    {
        using var game = new TestGame();
        var target = game.Add(new GameObject("Target") { new Pushed { ForceCap = 2 } }).Need<Pushed>();

        target.ApplyExternalForce(new OneUseForce(new(3, 0, 0)));
        target.ApplyExternalForce(new OneUseForce(new(0, 4, 0)));
        Run(2);
        target.ForceCap = 100;
        target.ApplyExternalForce(new DragForce(new(10, 0, 0), drag: 3));
        Run(4);
        target.ApplyExternalForce(new FrameUseForce(new(8, 0, 0), frames: 2, new Curve { { 0, .5f }, { 2, .5f } }));
        Run(3);

        Assert.Equal(
            [
                new(1.2f, 1.6f, 0),
                default,
                new(7, 0, 0),
                new(4, 0, 0),
                new(1, 0, 0),
                default,
                new(4, 0, 0),
                new(2, 0, 0),
                default,
            ],
            target.Log
        );

        void Run(int steps)
        {
            for (var i = 0; i < steps; i++)
                game.Step(Time.FixedDelta);
        }
    }

    [Fact]
    public void SourcesPullWithinTheirReachForAsLongAsTheyAreMeantTo()
    {
        using var game = new TestGame();
        var target = game.Add(new GameObject("Target", at: new(4, 0, 0)) { new Pushed { ForceCap = 100 } });
        var even = new Curve { { 0, 1 }, { 1, 1 } };
        var falling = Curve.Linear((0, 1), (1, 0));
        var place = target.Transform.Position;

        var pull = ExternalForceApplier.CalculateForce(place, default, 8, falling, radius: 8);
        ExternalForceApplier.ApplyTimeUseForce(target, pull, Time.FixedDelta * 2, even);
        var tooFar = ExternalForceApplier.CalculateForce(place, default, 8, falling, radius: 3);
        ExternalForceApplier.ApplyOneUseForce(target, tooFar);
        ExternalForceApplier.ApplyOneUseForce(game.Add(new GameObject("Rock")), pull);
        for (var i = 0; i < 3; i++)
            game.Step(Time.FixedDelta);

        Assert.Equal([new(-4, 0, 0), new(-4, 0, 0), default], target.Need<Pushed>().Log);
    }

    [Fact]
    public void ForcesThatComeWhileTheyAreDisabledAreLost()
    {
        using var game = new TestGame();
        var target = game.Add(new GameObject("Target") { new Pushed() }).Need<Pushed>();

        target.ApplyExternalForce(new DragForce(new(10, 0, 0), drag: .1f));
        target.DisableExternalForces();
        target.ApplyExternalForce(new OneUseForce(Vector3.UnitX));
        game.RunFor(.1f);
        target.EnableExternalForces();
        game.RunFor(.1f);

        Assert.All(target.Log, force => Assert.Equal(default, force));
    }

    private sealed class Pushed : BaseExternalForceManager
    {
        public List<Vector3> Log { get; } = [];

        protected override void ForceUpdate(Vector3 force) => Log.Add(force);
    }
}
