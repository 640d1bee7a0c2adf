/*
 * Holds the Arabic words of the town as one TextPage, under the same keys as TownTexts. The page
 * differs from the English one in two ways: its texts, and the language code that it sets on
 * itself. Keys stay in English and must match letter for letter, since they are what ties a
 * translation to its source line.
 */
using Torvik.Localization;

namespace Torvik.Content.Town;

/// <summary>
/// Lines speak to the player in the masculine singular, as in "احفر ثم عد", so new ones should keep
/// to that form. Arabic has no capitals, so the two button words cannot stand out by case as "SELL"
/// does.
/// </summary>
[Content]
public static class TownTextsArabic
{
    /// <summary>
    /// The lambda needs a block body because it makes two assignments, where the English page makes
    /// one.
    /// </summary>
    public static TextPage TownArabic =>
        Assets.Asset<TextPage>(page =>
        {
            // The ISO 639-1 code for Arabic, which tells this page from the others.
            page.Language = "ar";
            // Letters are stored in reading order. An editor that lays out right-to-left text may
            // show the full stop or dots at the unexpected end, so judge by the stored order
            // before moving punctuation.
            page.Texts = new()
            {
                ["sell"] = "بيع",
                ["upgrade"] = "ترقية",
                ["level"] = "المستوى",
                ["pickaxe"] = "المعول",
                ["weapon"] = "المجرفة",
                ["backpack"] = "الحقيبة",
                ["pickaxe_effect"] = "قوة الحفر",
                ["weapon_effect"] = "الضرر",
                ["backpack_effect"] = "سعة إضافية",
                ["place_root_cellar"] = "قبو الجذور",
                ["place_post_gallery"] = "رواق البريد",
                ["place_repossession_yard"] = "ساحة المحجوزات",
                ["stall"] = "كشك بارنابي",
                ["smithy"] = "حدادة هيتا",
                ["stall_empty"] = "لا شيء فيها سوى ملعقة. احفر ثم عد.",
                ["sign_stall"] = "نشتري الخام. لا الأعذار.",
                ["sign_smithy"] = "إن كان حادًا فنحن صنعناه.",
                ["talk_barnaby_1"] = "ستون، واحد وستون... لا، هذه سن. ستون.",
                ["talk_barnaby_2"] = "ضعه على الطاولة. ليس على الدجاجة.",
                ["talk_barnaby_3"] = "لا أنسى دينًا أبدًا. أنسى الوجوه.",
                ["talk_barnaby_sold_1"] = "رائع. ما زالت فيه رائحة الجبل.",
                ["talk_barnaby_sold_2"] = "احمل الاثنين... نعم. نعم، هذا مال.",
                ["talk_barnaby_sold_3"] = "بكل سرور. انتبه للكيس، صار أثقل.",
                ["talk_hetta_1"] = "غير حاد. هات. ... الآن صار حادًا.",
                ["talk_hetta_2"] = "كان صباح اليقطينة هادئًا. لننهِ ذلك.",
                ["talk_hetta_3"] = "الطرف الساخن بعيدًا عنك.",
                ["talk_wilma_1"] = "خرجت! ومعك المعول. جيد. إنه الشيء الوحيد الذي لم نرهنه.",
                ["talk_wilma_2"] = "بارنابي يشتري، هيتا تشحذ، وأنا أقلق. هيا انطلق.",
                ["talk_ambrose_1"] = "لقد أقلعت عن الانفجارات. هل تريد واحدًا؟",
                ["talk_nettle_1"] = "هل يؤلم؟ إذن هو يعمل. اشرب.",
                ["talk_bram_1"] = "الأول على حساب البيت. والبيت على حسابك، أظن. اسأل المالكة.",
                ["talk_edda_1"] = "أحدهم أضاع هذا قطعة قطعة. مهمل، أو دقيق جدًا.",
                ["talk_pomfrey_1"] = "بهذا أفتتح هذا... ما هو؟ ...هذا!",
                ["talk_ida_1"] = "يغلق السوق في العاشرة. ويأتي المكتب بعدها بخمس دقائق. أحضر صديقًا.",
            };
        });
}
