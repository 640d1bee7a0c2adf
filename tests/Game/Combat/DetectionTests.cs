namespace Torvik.Combat.Tests;

public sealed class DetectionTests
{
    [Fact]
    public void ADetectorFindsTheLivingInReachAndSaysWhoIsLost()
    {
        using var game = new TestGame();
        var detector = new FilterDetector();
        game.Add(
            new GameObject("Eye")
            {
                new GameObjectRangeFilter { OwnRange = 10 },
                detector,
            }
        );
        var (near, far) = (AddTarget(game, 4), AddTarget(game, 8));
        AddTarget(game, 11);
        List<IDetectable> lost = [];
        detector.ObjectLostDetection += lost.Add;

        game.RunFor(.5f);
        Assert.Equal(["Target 4", "Target 8"], detector.AllDetected.Select(found => found.GameObject.Name));
        Assert.Equal(near.GameObject, detector.GetClosest()?.GameObject);

        near.Kill();
        game.RunFor(.5f);
        Assert.Equal(near.GameObject, Assert.Single(lost).GameObject);
        Assert.Equal(far.GameObject, detector.GetClosest()?.GameObject);

        near.HealFully();
        game.RunFor(.5f);
        Assert.Equal(2, detector.AllDetected.Count);
    }

    [Fact]
    public void ASphereFindsTheNearestFirstWhateverItsHeight()
    {
        using var game = new TestGame();
        AddTarget(game, 4);
        AddTarget(game, 3).Transform.Position += new Vector3(0, 4, 0);
        AddTarget(game, 9);
        game.Step();
        var found = new List<IDetectable>();

        DetectorExtensions.Detect(default, 6, [], Layers.All, found);

        Assert.Equal(["Target 3", "Target 4"], found.Select(target => target.GameObject.Name));
    }

    [Fact]
    public void TeamsPassByTheirFilters()
    {
        using var game = new TestGame();
        var rock = game.Add(new GameObject("Rock"));
        var enemy = game.Add(new GameObject("Enemy") { new TeamMember { Team = 3 } });

        Assert.True(new GameObjectIgnoreTeamFilter { IgnoreTeams = [1, 3] }.IsPassing(rock));
        Assert.False(new GameObjectIgnoreTeamFilter { IgnoreTeams = [1, 3] }.IsPassing(enemy));
        Assert.True(new GameObjectContainsTeamFilter { ContainsTeams = [3] }.IsPassing(enemy));
        Assert.False(new GameObjectContainsTeamFilter { ContainsTeams = [3] }.IsPassing(rock));
    }

    [Fact]
    public void ADetectorThatStopsWhenATargetIsLostForgetsTheOthers()
    {
        using var game = new TestGame();
        var detector = new FilterDetector();
        game.Add(
            new GameObject("Eye")
            {
                new GameObjectRangeFilter { OwnRange = 10 },
                detector,
            }
        );
        var near = AddTarget(game, 4);
        AddTarget(game, 8);
        detector.ObjectLostDetection += _ => detector.Enabled = false;
        game.RunFor(.5f);

        near.Kill();
        game.RunFor(.5f);

        Assert.Empty(detector.AllDetected);
    }

    /// <summary>A clerk who goes back to his pool at that moment must not be blind in his next life.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void LookingAgainFindsATargetThatWasHiddenWhenItCame(bool isSwitchedOff)
    {
        using var game = new TestGame();
        var eyes = new TriggerDetector();
        game.Add(
            new GameObject("Eyes")
            {
                new SphereCollider { Radius = 5, IsTrigger = true },
                eyes,
            }
        );
        var target = new LegacyHealth();
        target.ToggleDetectable(false);
        game.Add(
            new GameObject("Hidden")
            {
                new SphereCollider(),
                new Rigidbody { Kinematic = true },
                target,
            }
        );
        game.RunFor(.1f);
        target.ToggleDetectable(true);
        game.RunFor(.1f);
        Assert.Empty(eyes.AllDetected);

        eyes.LookAgain();
        if (isSwitchedOff)
        {
            eyes.GameObject.Active = false;
            game.RunFor(.1f);
            eyes.GameObject.Active = true;
        }
        game.RunFor(.1f);

        Assert.Same(target, Assert.Single(eyes.AllDetected));
    }

    private static LegacyHealth AddTarget(TestGame game, float distance)
    {
        var health = new LegacyHealth();
        game.Add(
            new GameObject($"Target {distance}", at: new(distance, 0, 0))
            {
                new SphereCollider { Radius = .5f },
                health,
                new HealthDetectableObject(),
            }
        );
        return health;
    }
}
