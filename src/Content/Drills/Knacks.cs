/*
 * Defines the knacks that FireDrill can offer. Each property makes one skill through Make, which
 * sets what they share and leaves the values to a lambda. All gathers them into the collection
 * that the drill receives, so a new knack needs its property and a place in that list.
 */
using System.Runtime.CompilerServices;
using Torvik.Skills.Knacks;

namespace Torvik.Content.Drills;

/// <summary>What the player picks up on Ambrose's course. It is forgotten on the way home.</summary>
[Content]
public static class Knacks
{
    /// <summary>
    /// Given to every knack as its UseCount. It does not follow from the arrays below, which hold
    /// one, two or three values, so changing it leaves them as they are.
    /// </summary>
    private const int Times = 3;

    public static SkillsCollection All =>
        Assets.Asset<SkillsCollection>(static all =>
            all.Skills = [QuickFeet, SharpElbows, BlackCoffee, ThickSoup, TeaTray, LuckySneeze, DeepSigh, GoodMood]
        );

    public static PlayerMovementSkill QuickFeet =>
        Make<PlayerMovementSkill>("quick_feet", "good_shoes", static one => one.AdditionalMoveSpeedPercent = [.12f]);

    public static PlayerAttackDamageSkill SharpElbows =>
        Make<PlayerAttackDamageSkill>(
            "sharp_elbows",
            "sword",
            static one => one.AdditionalAttackDamagePercent = [.25f, .35f, .5f]
        );

    public static PlayerAttackSpeedSkill BlackCoffee =>
        Make<PlayerAttackSpeedSkill>("black_coffee", "strong_tea", static one => one.AdditionalAttackSpeed = [.15f]);

    public static PlayerHealthBoostSkill ThickSoup =>
        Make<PlayerHealthBoostSkill>(
            "thick_soup",
            "second_breakfast",
            static one => one.AdditionalHealthPercent = [.3f, .4f, .5f]
        );

    public static PlayerArmorSkill TeaTray =>
        Make<PlayerArmorSkill>("tea_tray", "shield", static one => one.AdditionalArmor = [2, 3, 4]);

    public static PlayerCriticalHitSkill LuckySneeze =>
        Make<PlayerCriticalHitSkill>(
            "lucky_sneeze",
            "star",
            static one => one.AdditionalCriticalChancePercent = [.15f, .2f]
        );

    /// <summary>Heals. Only for players who need it.</summary>
    public static PlayerHealSkill DeepSigh => Make<PlayerHealSkill>("deep_sigh", "tea", static _ => { });

    /// <summary>Offered only to players who have <see cref="SharpElbows"/>.</summary>
    public static PlayerOverallBoostSkill GoodMood =>
        Make<PlayerOverallBoostSkill>(
            "good_mood",
            "crown",
            static one =>
            {
                // Taking SharpElbows out of All would leave this knack asking for one that the
                // course does not offer.
                one.RequiredSkills = [SharpElbows];
                one.AdditionalAttackSpeed = [.1f];
                one.AdditionalAttackDamagePercent = [.4f];
                one.AdditionalArmor = [2];
            }
        );

    /// <summary>
    /// The compiler fills in the name of the calling property, so QuickFeet is made under
    /// "QuickFeet". Renaming a property therefore renames its asset, while the id stays.
    /// </summary>
    private static T Make<T>(string id, string icon, Action<T> fill, [CallerMemberName] string name = "")
        where T : PlayerDependentSkill, new() =>
        Assets.Asset<T>(
            one =>
            {
                (one.Id, one.Icon, one.UseCount) = (id, icon, Times);
                // Runs after the shared values are set, so a knack can replace one of them, such
                // as its UseCount.
                fill(one);
            },
            name
        );
}
