/*
 * Writes down a resting player's state as pairs of name and text, so that two moments can be
 * compared as plain text. Now collects the facts and the Belongings, and Differences, asked of the
 * earlier state, tells what is otherwise in the later one.
 */
using System.Globalization;
using Torvik.Hero;

namespace Bench.Play;

/// <summary>The state of a player who stands at rest in the town: what he has, wears and can press.</summary>
internal sealed class Condition
{
    /// <summary>Buttons that come and go by themselves.</summary>
    private static readonly string[] Visitors = ["Advertisements/", "Skip/"];

    private readonly Dictionary<string, string> _facts = [];
    private Belongings _belongings = null!;

    public static Condition Now(Game game)
    {
        var condition = new Condition { _belongings = Belongings.Now() };
        var facts = condition._facts;
        var me = PlayerFacade.Instance!;
        // Three decimals are kept, so 1.2341 and 1.2344 count as equal.
        foreach (var number in me.StatHandler.Statistics.StatList)
            facts[number.Id] = number.ModifiedValue.ToString("0.###", CultureInfo.InvariantCulture);
        foreach (var slot in me.Inventory.Controller.Slots)
            facts[slot.Id] = slot.ItemId;
        facts["room for ore"] = $"{me.Backpack.Size}";
        facts["most health"] = $"{me.Health.MaxValue}";
        facts["health"] = $"{me.Health.CurrentValue}";
        facts["blow at rocks"] = $"{me.Attack.Mining.TotalDamage}";
        facts["blow"] = $"{me.Attack.Combat.TotalDamage}";
        foreach (var control in game.Scenes.FindAll<Control>())
            if (control.IsUsable && !Visitors.Any(control.GameObject.Path.StartsWith))
                facts[$"button {control.GameObject.Path}"] = "there";
        return condition;
    }

    /// <summary>
    /// The keys of both states are joined, so a fact that one of them lacks counts too and reads as
    /// empty text. Health of 80 before and 100 later gives "health 100 instead of 80".
    /// </summary>
    public IEnumerable<string> Differences(Condition later) =>
        _facts
            .Keys.Union(later._facts.Keys)
            .Where(fact => _facts.GetValueOrDefault(fact) != later._facts.GetValueOrDefault(fact))
            .Select(fact =>
                $"{fact} {later._facts.GetValueOrDefault(fact)} instead of {_facts.GetValueOrDefault(fact)}"
            )
            .Concat(_belongings.Differences(later._belongings));
}
