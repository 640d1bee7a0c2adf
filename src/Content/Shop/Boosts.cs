/*
 * Defines four boosts, each as a chain of three assets: an offer holds an effect, and the effect
 * holds one buff that changes one stat. The properties refer to each other from offer to buff, and
 * the helpers at the end fill the assets, naming each after the property that calls them. The
 * three assets of a boost share one id.
 */
using System.Runtime.CompilerServices;
using Torvik.Combat;
using Torvik.Content.Economy;
using Torvik.Economy;
using Torvik.Shop;
using Torvik.Statistics;

namespace Torvik.Content.Shop;

/// <summary>Boosts that make the digger better for three minutes.</summary>
[Content]
public static class Boosts
{
    /// <summary>
    /// A new boost has to be entered here as well to be part of this list.
    /// </summary>
    public static IReadOnlyList<BoostOffer> All => [StrongTea, SecondBreakfast, GoodShoes, FreshEdge];

    /// <summary>
    /// The gain is plain text and is not worked out from the buff: "+25%" here and .25 in
    /// StrongTeaBuff must be changed together.
    /// </summary>
    public static BoostOffer StrongTea => Boost("strong_tea", "boost_damage", "+25%", StrongTeaEffect);

    /// <summary>
    /// A fixed amount, not a share: a share would only count the health without gear, and gear soon gives more.
    /// </summary>
    public static BoostOffer SecondBreakfast => Boost("second_breakfast", "boost_health", "+25", SecondBreakfastEffect);
    public static BoostOffer GoodShoes => Boost("good_shoes", "boost_pace", "+15%", GoodShoesEffect);
    /// <summary>
    /// The text holds for a plain tool: a solid .25 on its speed of 1 gives 1.25.
    /// </summary>
    public static BoostOffer FreshEdge => Boost("fresh_edge", "boost_mining", "+25%", FreshEdgeEffect);

    public static EffectInfo StrongTeaEffect => Effect("strong_tea", StrongTeaBuff);

    /// <summary>The health that it adds is also filled.</summary>
    public static EffectInfo SecondBreakfastEffect => Effect("second_breakfast", SecondBreakfastBuff, healing: 25);
    public static EffectInfo GoodShoesEffect => Effect("good_shoes", GoodShoesBuff);
    public static EffectInfo FreshEdgeEffect => Effect("fresh_edge", FreshEdgeBuff);

    public static BuffInfo StrongTeaBuff => Buff("strong_tea", StatsNames.Damage, .25f);
    public static BuffInfo SecondBreakfastBuff => Buff("second_breakfast", StatsNames.Hp, .25f);
    public static BuffInfo GoodShoesBuff => Buff("good_shoes", StatsNames.Speed, .15f);

    /// <summary>The speed of swings comes with the tool, 1 for a plain one.</summary>
    public static BuffInfo FreshEdgeBuff =>
        Buff("fresh_edge", StatsNames.MiningSpeed, .25f, BuffInfo.ValueType.SolidValue);

    private static BoostOffer Boost(
        string id,
        string text,
        string gain,
        EffectInfo effect,
        [CallerMemberName] string name = ""
    ) =>
        Assets.Asset<BoostOffer>(
            boost =>
            {
                (boost.Id, boost.Text, boost.Gain, boost.Effect) = (id, text, gain, effect);
                // Price and film are set once for all four boosts.
                boost.Price = new CurrencyValue(Currencies.Gems, 6);
                boost.Film = Advertisements.Boost;
            },
            name
        );

    private static EffectInfo Effect(string id, BuffInfo buff, int healing = 0, [CallerMemberName] string name = "") =>
        Assets.Asset<EffectInfo>(
            effect =>
            {
                effect.Id = id;
                // The effect itself runs without an end, so the three minutes are not set here.
                // Healing is passed as negative damage at the start: 25 becomes -25, and the
                // default of 0 does nothing.
                effect.EffectParams = new EffectParamsStruct
                {
                    EffectTime = EffectParamsStruct.Endless,
                    MultiplierDmgOnStart = -healing,
                    Buffs = [buff],
                };
            },
            name
        );

    /// <summary>
    /// Values count as a share unless a type is given: .15 on Speed means 15 percent more.
    /// </summary>
    private static BuffInfo Buff(
        string id,
        string stat,
        float value,
        BuffInfo.ValueType type = BuffInfo.ValueType.Percentage,
        [CallerMemberName] string name = ""
    ) => Assets.Asset<BuffInfo>(buff => (buff.Id, buff.StatId, buff.Value, buff.Type) = (id, stat, value, type), name);
}
