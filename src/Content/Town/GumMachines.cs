/*
 * Builds the gem machine as one object and wires its parts together. A timed condition tells
 * whether it is full, a standing place with a trigger notices the player, and the GumMachine
 * component joins these to the gems, the glass and the rattle. The parts are made first and caught
 * in variables, because several components need the same ones.
 */
using Oskel;
using Torvik.Conditions;
using Torvik.Content.Economy;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Content.Shop;
using Torvik.Content.Sounds;
using Torvik.Lighting;
using Torvik.Places;
using Torvik.StandingStill;
using Torvik.Town;

namespace Torvik.Content.Town;

/// <summary>The machine by the tavern, which fills with gems twice a day.</summary>
[Content]
public static class GumMachines
{
    private const int HoursToFill = 12;

    /// <summary>
    /// The time is given in seconds: 12 × 3600 = 43200. The Id names this condition, so it should
    /// not be shared with another.
    /// </summary>
    public static TimedCondition GumIsThere =>
        Assets.Asset<TimedCondition>(condition =>
            (condition.Id, condition.Seconds) = ("town_gum_machine", HoursToFill * 3600)
        );

    [InScene(MainScene.Key)]
    public static GameObject GumMachine()
    {
        // The trigger made here is the one that place.Need finds further down for GumMachine.
        var place = StandingPlaces.Make(new(0, 0, 2.2f), radius: 1.6f, new UiTrigger { RestartOnSelected = true });
        // The gems are an object of their own, apart from the body, so that GemDispenser can be
        // given their Transform alone.
        var filling = new GameObject("Gems", at: TownProps.GumPlace)
        {
            new MeshRenderer { Model = TownProps.GumFilling }.As(out var gems),
        };
        var body = new MeshRenderer { Model = TownProps.GumMachine };
        // Needs both renderers, so it comes after they are made; the lights hang on the standing
        // place, not on the machine.
        place.Add(Lights(gems, body));
        // LowerTuppence reserves this same x and z with a radius of .8, so move both together.
        var machine = new GameObject("Gum machine", at: new(24.8f, 0, -12.8f), turn: new(0, 186, 0))
        {
            body,
            new SeeThrough(),
            new CapsuleCollider { Radius = .8f, Height = 4 },
            new ContactShade { Radius = .55f },
            filling,
            place,
            GameSounds.ChestOpens.ToObject(out var rattle),
            new GemDispenser { Gems = filling.Transform }.As(out var glass),
            new RemoteObjectDisabler { ShouldDisable = new("no_gum_machine") },
            new GumMachine
            {
                Glass = glass,
                IsFull = GumIsThere,
                Works = ProjectSites.HasTimeForTheTown,
                Place = place.Need<UiTrigger>(),
                Gems = Currencies.Gems,
                Cards = static () => DailyWares.CardsOfToday,
                OnEmptied = { () => rattle.PlaySound() },
            },
        };
        Signs.LetRead(machine, "sign_gum");
        return machine;
    }

    /// <summary>Lights that show when the machine is full.</summary>
    private static MultipleColorEmissionHighlighter Lights(params MeshRenderer[] parts) =>
        new()
        {
            Targets = parts,
            Colors = new((0, Paints.Rose), (.33f, Paints.Cyan), (.66f, Paints.Gold), (1, Paints.Rose)),
            BlinkOverTime = new()
            {
                { 0, 0 },
                { .17f, .55f },
                { .33f, 0 },
                { .5f, .55f },
                { .66f, 0 },
                { .83f, .55f },
                { 1, 0 },
            },
            HighlightDuration = 2.4f,
        };
}
