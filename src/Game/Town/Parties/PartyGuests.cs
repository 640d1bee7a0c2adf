using Torvik.Hero;
using Torvik.Places;
using Torvik.Strolling;
using Torvik.Town.Hens;

namespace Torvik.Town.Parties;

/// <summary>
/// Brings the guests to a party: all hens, in hats, in a ring round the player. Also everybody who has a line for the
/// day, and everybody who walks about and has a <see cref="CheckForCutscene.Trigger"/>.
/// </summary>
public sealed class PartyGuests : Component
{
    private const float Ring = 4.4f;

    /// <summary>Seconds of a hen's flight, and between two hens.</summary>
    private const float Flight = .9f;
    private const float Apart = .12f;

    /// <summary>Keeps townspeople from greeting the player before the party.</summary>
    public void Hush()
    {
        foreach (var person in Townspeople())
            person.StaySilent();
    }

    /// <param name="isLast">True for the great party after the last boss.</param>
    public void Come(bool isLast)
    {
        foreach (var person in Townspeople())
            person.Celebrate(isLast);
        if (PlayerFacade.Instance is not { } hero)
            return;

        CheckForCutscene.CallEverybody();
        var hens = Game.Current.Scenes.FindAll<Chicken>();
        for (var i = 0; i < hens.Count; i++)
        {
            var (sine, cosine) = MathF.SinCos((i + .5f) / hens.Count * MathF.Tau);
            var place = hero.Transform.Position + new Vector3(sine, 0, cosine) * Ring;
            var hen = hens[i];
            hen.Hat.OrNull()?.Active = true;
            Later(i * Apart, () => hen.Fly(place, Flight));
        }
    }

    public void Leave()
    {
        CancelCalls();
        foreach (var hen in Game.Current.Scenes.FindAll<Chicken>())
            hen.Hat.OrNull()?.Active = false;
    }

    protected override void OnEnable() => TownTrigger.OnExitHubToCave += Forget;

    protected override void OnDisable() => TownTrigger.OnExitHubToCave -= Forget;

    /// <summary>
    /// Ends the talk about the party. In the tavern and in the hall of doors people still speak of it; after a cave
    /// they don't.
    /// </summary>
    private void Forget()
    {
        foreach (var person in Townspeople())
            person.StopCelebrating();
    }

    /// <summary>The people of this scene. Those who wait for a call into the caves are not from the town.</summary>
    private IEnumerable<Townsperson> Townspeople() =>
        Game
            .Current.Scenes.FindAll<Townsperson>(inactive: true)
            .Where(person => person.GameObject.Scene == GameObject.Scene);
}
