using Torvik.Hero;

namespace Torvik.Content.Hero;

/// <summary>Turns to the player and pokes; the clip says when it hits.</summary>
public sealed class PracticePoke : ActionTask
{
    protected override TaskResult OnUpdate()
    {
        if (PlayerFacade.Instance is not { } player)
            return TaskResult.Failure;

        Transform.Rotation = Angles.Look((player.Transform.Position - Transform.Position).Flat());
        Need<Animator>().Play("Poke", fade: .05f);
        return TaskResult.Success;
    }
}
