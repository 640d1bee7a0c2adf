using Torvik.Combat;
using Torvik.Statistics;

namespace Torvik.Content.Skills;

/// <summary>The effects that skills leave behind on those whom they hit. They last longer with each level.</summary>
[Content]
public static class Aftermath
{
    public static ElementalsCollection Elementals =>
        Assets.Asset<ElementalsCollection>(static all =>
            all.List = [
                Family("scald", "kettle_rain"),
                Family("stings", "hornet_lamps"),
                Family("bristles", "broom_storm"),
                Family("ringing_ears", "party_popper"),
                Family("wobbly_knees", "echo_stomp"),
                Family("warm_drill", "drill_dash"),
            ]
        );

    /// <summary>Hot tea, which goes on hurting.</summary>
    public static EffectInfo Scald(int level) => Pain("scald", level, seconds: 2 + level, damage: .3f);

    public static EffectInfo Stings(int level) => Pain("stings", level, seconds: 1 + level, damage: .2f);

    /// <summary>Bristles: an enemy who was swept off his feet is slower.</summary>
    public static EffectInfo Bristles(int level) =>
        Change("bristles", level, StatsNames.Speed, -.3f, seconds: 1.5f + .5f * level);

    /// <summary>Ringing ears: orders are hard to hear, so blows are weaker.</summary>
    public static EffectInfo RingingEars(int level) =>
        Change("ringing_ears", level, StatsNames.Damage, -.25f, seconds: 2 + level);

    public static EffectInfo WobblyKnees(int level) =>
        Change("wobbly_knees", level, StatsNames.Speed, -.4f, seconds: 1 + .5f * level);

    /// <summary>An effect on the digger, who can't stop at once.</summary>
    public static EffectInfo WarmDrill(int level) =>
        Change(
            "warm_drill",
            level,
            StatsNames.MiningSpeed,
            .3f,
            seconds: 2 + 2 * level,
            // The speed of swings comes with the tool, 1 for a plain one.
            BuffInfo.ValueType.SolidValue
        );

    private static EffectInfo Pain(string id, int level, float seconds, float damage) =>
        Make(
            id,
            level,
            new()
            {
                EffectTime = seconds,
                DmgCounts = (int)seconds,
                MultiplierDmgDuring = damage,
            }
        );

    private static EffectInfo Change(
        string id,
        int level,
        string stat,
        float value,
        float seconds,
        BuffInfo.ValueType type = BuffInfo.ValueType.Percentage
    )
    {
        // Not the effect's own name: the other games of a match look for the effect by that.
        var name = $"{id}_{level}_change";
        var change = Assets.Asset<BuffInfo>(
            buff => (buff.Id, buff.StatId, buff.Type, buff.Value) = (name, stat, type, value),
            name
        );
        return Make(id, level, new() { EffectTime = seconds, Buffs = [change] });
    }

    private static EffectInfo Make(string id, int level, EffectParamsStruct does)
    {
        var name = $"{id}_{level}";
        return Assets.Asset<EffectInfo>(
            effect =>
            {
                (effect.Id, effect.ElementalType) = (name, id);
                effect.EffectParams = does;
            },
            name
        );
    }

    /// <param name="icon">The icon of the skill.</param>
    private static ElementalRepresentation Family(string id, string icon) =>
        new(id) { ElementalIcon = Icons.Get(icon) };
}
