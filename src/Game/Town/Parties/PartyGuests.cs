using Torvik.Hero;
using Torvik.Places;
using Torvik.Strolling;
using Torvik.Town.Hens;

namespace Torvik.Town.Parties;

/// <summary>
/// Who comes to a party: all hens, in hats, in a ring round the guest of honour. Also everybody who has a line for the day, and
/// everybody who walks about and has a <see cref="CheckForCutscene.Trigger"/>.
/// </summary>
public sealed class PartyGuests : Component
{
    private const float Ring = 4.4f;

    /// <summary>Seconds that the hens need to come, one after the other.</summary>
    private const float Flight = .9f;
    private const float Apart = .12f;

    /// <summary>Nobody passes the time of day with the guest of honour before the party.</summary>
    public void Hush()
    {
        foreach (var person in Townspeople())
            person.StaySilent();
    }

    /// <param name="isLast">The great one for the last boss.</param>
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

    /// <summary>In the tavern and in the hall of doors the party is still the talk of the day; after a cave it isn't.</summary>
    private void Forget()
    {
        foreach (var person in Townspeople())
            person.StopCelebrating();
    }

    /// <summary>Whoever waits for a call into the caves is not from this place.</summary>
    private IEnumerable<Townsperson> Townspeople() =>
        Game
            .Current.Scenes.FindAll<Townsperson>(inactive: true)
            .Where(person => person.GameObject.Scene == GameObject.Scene);
}
