/*
 * Checks how often a trigger reports entries under its two limits, using visitors that are moved
 * in and out together.
 */
namespace Velmora.Tests;

public sealed class PhysicEventsTests
{
    /// <summary>
    /// Two hens on two visits make 4 entries. With once, hens that come together count as one until
    /// the trigger is empty again, which gives 2. With onceForAll only the very first entry counts.
    /// The fox has the wrong tag and adds nothing.
    /// </summary>
    [Theory]
    [InlineData(false, false, 4)]
    [InlineData(true, false, 2)]
    [InlineData(false, true, 1)]
    public void EventsComeAsOftenAsTheyAreWanted(bool once, bool onceForAll, int expected)
    {
        using var game = new TestGame();
        var events = new PhysicEvents
        {
            Mode = PhysicDetection.Trigger,
            Tags = ["Hen"],
            TriggerOnce = once,
            TriggerOnceForAll = onceForAll,
        };
        var count = 0;
        events.OnEnter.Add(() => count++);
        game.Add(
            new GameObject("Yard")
            {
                new SphereCollider { Radius = 2, IsTrigger = true },
                events,
            }
        );
        var hens = new[] { Walker("Hen"), Walker("Hen"), Walker("Fox") };

        for (var visit = 0; visit < 2; visit++)
            foreach (var place in new[] { Vector3.Zero, new(9, 0, 0) })
            {
                foreach (var hen in hens)
                    hen.Transform.Position = place;
                // The trigger needs some time at each place to notice the move.
                game.RunFor(.1f);
            }

        Assert.Equal(expected, count);

        // An object that vanishes inside counts as having left.
        count = 0;
        foreach (var hen in hens[..2])
        {
            hen.Transform.Position = Vector3.Zero;
            game.RunFor(.1f);
            hen.Destroy();
        }
        // With once, the second hen counts only because the destroyed first one no longer occupies
        // the trigger. With onceForAll the single event was used up above.
        Assert.Equal(onceForAll ? 0 : 2, count);

        GameObject Walker(string tag)
        {
            var walker = game.Add(
                new GameObject(tag, at: new(9, 0, 0))
                {
                    new SphereCollider { Radius = .2f },
                    new Rigidbody { Kinematic = true },
                }
            );
            walker.Tag = tag;
            return walker;
        }
    }
}
