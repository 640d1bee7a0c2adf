/*
 * Checks that a tag trigger follows each entry with an exit, whether the visitor is destroyed
 * inside or moves away. Visit puts a tagged body into the door and returns once the entry has had
 * time to be noticed.
 */
namespace Velmora.Tests;

public sealed class TriggerTests
{
    [Fact]
    public void AVisitorWhoVanishesInsideKeepsNobodyOut()
    {
        using var game = new TestGame();
        var door = new TagTrigger();
        var journal = new List<string>();
        door.Entered += () => journal.Add("in");
        door.Exited += () => journal.Add("out");
        game.Add(
            new GameObject("Door")
            {
                new SphereCollider { Radius = 2, IsTrigger = true },
                door,
            }
        );

        Visit().Destroy();
        var second = Visit();
        // At 9 the visitor is well outside the radius of 2, so this exit comes from moving.
        second.Transform.Position = new(9, 0, 0);
        game.RunFor(.1f);

        Assert.Equal(["in", "out", "in", "out"], journal);

        GameObject Visit()
        {
            var visitor = game.Add(
                new GameObject("Visitor", tag: "Player")
                {
                    new SphereCollider(),
                    new Rigidbody { Kinematic = true },
                }
            );
            game.RunFor(.1f);
            return visitor;
        }
    }
}
