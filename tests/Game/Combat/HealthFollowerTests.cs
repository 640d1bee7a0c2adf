namespace Torvik.Combat.Tests;

/// <summary>Tests what happens when the health of a character falls, or a whole group has none left.</summary>
public sealed class HealthFollowerTests
{
    [Fact]
    public void PiecesBreakOffAtTheirMarksOnce()
    {
        using var game = new TestGame();
        var health = game.Add(new LegacyHealth { InitHealth = 100 });
        int[] marks = [80, 50, 20];
        var pieces = marks.Select(mark => Piece(game, mark)).ToArray();
        game.Add(new ThrowObjectBasedOnHealthAmount { Health = health, PhysicObjects = pieces });
        game.Step();

        health.Add(-60);
        Assert.Equal([true, true, false], pieces.Select(static piece => piece.Rigidbody.GameObject.Active));
        Assert.Equal([false, false, true], pieces.Select(static piece => piece.MeshToDeactivate.Active));
        game.RunFor(1);
        Assert.True(pieces[0].Collider.Enabled);
        Assert.NotEqual(default, pieces[0].Rigidbody.Transform.Position);
        game.RunFor(8);
        health.Add(-10);
        Assert.All(pieces, static piece => Assert.False(piece.Rigidbody.GameObject.Active));
    }

    [Fact]
    public void TheEndOfAGroupIsToldAMomentAfterItsLast()
    {
        using var game = new TestGame();
        var healths = Enumerable.Range(0, 3).Select(_ => game.Add(new LegacyHealth { InitHealth = 10 })).ToArray();
        healths[0].Kill();
        var calls = 0;
        game.Add(new ActivateObjectWhenAllEnemiesDead { HealthsList = healths, AllDied = { () => calls++ } });
        game.Step();

        healths[1].Kill();
        game.RunFor(2);
        healths[2].Kill();
        game.RunFor(.5f);
        Assert.Equal(0, calls);
        game.RunFor(1);
        Assert.Equal(1, calls);
    }

    [Fact]
    public void EachLifeHasItsOwnLowHealth()
    {
        using var game = new TestGame();
        var health = new LegacyHealth { InitHealth = 100 };
        var calls = 0;
        game.Add(
            new GameObject("Boss")
            {
                health,
                new HealthListener { Low = .5f, OnLow = { () => calls++ } },
            }
        );

        health.Kill();
        health.Setup(100, 100);
        Assert.Equal(1, calls);
        health.Add(-60);
        Assert.Equal(2, calls);
    }

    private static ThrowObjectBasedOnHealthAmount.PhysicsObject Piece(TestGame game, int mark)
    {
        var (body, collider) = (new Rigidbody(), new BoxCollider());
        game.Add(new GameObject("Piece", active: false) { body, collider });
        return new(body, collider, game.Add(new GameObject("In its place")), mark);
    }
}
