/*
 * Checks the order in which a ProjectileBehaviour calls the fire, fly and hit steps of a component
 * beside it, using a recorder that notes the calls, and that switching the object off and on
 * starts the order afresh.
 */
namespace Torvik.Combat.Tests;

public sealed class ProjectileBehaviourTests
{
    [Fact]
    public void EachStepHasItsTurnAndANewLifeBeginsAnew()
    {
        using var game = new TestGame();
        var steps = new Steps();
        var projectile = new ProjectileBehaviour();
        var shot = game.Add(new GameObject("Shot") { projectile, steps });
        for (var life = 0; life < 2; life++)
        {
            steps.Calls.Clear();
            projectile.Fire(default, default, null);
            // No frame has run since Fire, yet exactly one "fly" has to stand between "fire" and
            // "hit".
            projectile.SetHit();
            game.RunFor(.5f);
            Assert.Equal(["fire", "fly", "hit"], steps.Calls);

            // Without a switch of Active in between, a second Fire adds only its own call.
            projectile.Fire(default, default, null);
            game.RunFor(.5f);
            Assert.Equal(["fire", "fly", "hit", "fire"], steps.Calls);
            shot.Active = false;
            shot.Active = true;
        }
    }

    private sealed class Steps : Component, IProjectileFireComponent, IProjectileFlyComponent, IProjectileHitComponent
    {
        public List<string> Calls { get; } = [];

        public void OnFire() => Calls.Add("fire");

        public void OnMovementUpdate() => Calls.Add("fly");

        public void OnHit() => Calls.Add("hit");
    }
}
