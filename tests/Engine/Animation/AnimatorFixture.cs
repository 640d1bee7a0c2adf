/*
 * Adds an object with an EventLog and an Animator to a test's game and returns both, so states and
 * events can be compared.
 */
namespace Engine.Tests;

internal static class AnimatorFixture
{
    public static (Animator Animator, EventLog Log) AddAnimator(this TestGame game, AnimatorController controller)
    {
        var body = game.Add(
            new GameObject("Body")
            {
                new EventLog(),
                new Animator { Controller = controller },
            }
        );
        return (body.Need<Animator>(), body.Need<EventLog>());
    }
}
