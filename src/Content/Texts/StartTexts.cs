/*
 * Supplies the texts for a failed connection, a failed load and the choice between two saves, in
 * three languages. Each property builds one page through Assets.Asset, whose callback sets the
 * language code and then the table of keys and words. The three pages share the keys for those
 * texts, so one renamed here has to be renamed in each. A {0} marks where a value goes: "Level
 * {0}" with 12 reads "Level 12".
 */
using Torvik.Localization;

namespace Torvik.Content.Texts;

/// <summary>What the player may read before the game stands.</summary>
[Content]
public static class StartTexts
{
    /// <summary>
    /// Holds only the failure and merge texts. The English for "yes", "no", "ok" and "please_wait"
    /// is in PopupsEnglish, so those words are changed there.
    /// </summary>
    public static TextPage StartEnglish =>
        Assets.Asset<TextPage>(page =>
        {
            page.Language = "en";
            page.Texts = new()
            {
                ["connection_failed_header"] = "Connection failed",
                ["connection_failed"] = "Please check your internet connection",
                ["load_failed_header"] = "The door is stuck",
                ["load_failed"] = "The game could not be loaded. Shall we try again?",
                ["merge_header"] = "Save data found",
                ["merge_message"] = "We found cloud progress that differs from this device.",
                ["merge_question"] = "Which progress do you want to keep?",
                ["merge_cloud"] = "Cloud",
                ["merge_device"] = "This device",
                ["merge_level"] = "Level {0}",
                ["merge_gold"] = "{0} gold",
            };
        });

    /// <summary>
    /// Carries the common words, such as "yes" and "please_wait", and four numbered hints besides
    /// the failure and merge texts. Keep the {0} in "merge_level" and "merge_gold": without it the
    /// number is lost, and the two saves could read alike just where the player has to choose.
    /// </summary>
    public static TextPage StartGerman =>
        Assets.Asset<TextPage>(page =>
        {
            page.Language = "de";
            page.Texts = new()
            {
                ["loading"] = "Es lädt",
                ["ok"] = "OK",
                ["yes"] = "Ja",
                ["no"] = "Nein",
                ["please_wait"] = "Einen Moment",
                ["connection_failed_header"] = "Keine Verbindung",
                ["connection_failed"] = "Bitte prüfe deine Internetverbindung",
                ["load_failed_header"] = "Die Tür klemmt",
                ["load_failed"] = "Das Spiel konnte nicht geladen werden. Noch einmal versuchen?",
                ["merge_header"] = "Spielstand gefunden",
                ["merge_message"] = "In der Cloud liegt ein anderer Fortschritt als auf diesem Gerät.",
                ["merge_question"] = "Welchen möchtest du behalten?",
                ["merge_cloud"] = "Cloud",
                ["merge_device"] = "Dieses Gerät",
                ["merge_level"] = "Stufe {0}",
                ["merge_gold"] = "{0} Gold",
                ["hint_1"] = "Hennen sind unverkäuflich. Wir haben gefragt.",
                ["hint_2"] = "Ein voller Rucksack ist ein schweres Argument.",
                ["hint_3"] = "Kreise am Boden sind Termine. Versäume sie.",
                ["hint_4"] = "Brennnesseltee schmeckt vor der Ohnmacht besser.",
            };
        });

    /// <summary>
    /// Has the same keys as the German page. The strings are stored in reading order, so an editor
    /// that draws right-to-left text may show {0} on the unexpected side: it is last in
    /// "merge_level" and first in "merge_gold".
    /// </summary>
    public static TextPage StartArabic =>
        Assets.Asset<TextPage>(page =>
        {
            page.Language = "ar";
            page.Texts = new()
            {
                ["loading"] = "جارٍ التحميل",
                ["ok"] = "حسنًا",
                ["yes"] = "نعم",
                ["no"] = "لا",
                ["please_wait"] = "لحظة من فضلك",
                ["connection_failed_header"] = "فشل الاتصال",
                ["connection_failed"] = "يرجى التحقق من اتصالك بالإنترنت",
                ["load_failed_header"] = "الباب عالق",
                ["load_failed"] = "تعذّر تحميل اللعبة. هل نحاول مرة أخرى؟",
                ["merge_header"] = "تم العثور على بيانات محفوظة",
                ["merge_message"] = "وجدنا تقدمًا في السحابة يختلف عن هذا الجهاز.",
                ["merge_question"] = "أي تقدم تريد الاحتفاظ به؟",
                ["merge_cloud"] = "السحابة",
                ["merge_device"] = "هذا الجهاز",
                ["merge_level"] = "المستوى {0}",
                ["merge_gold"] = "{0} ذهب",
                ["hint_1"] = "الدجاج ليس للبيع. لقد سألنا.",
                ["hint_2"] = "حقيبة الظهر الممتلئة حجة ثقيلة.",
                ["hint_3"] = "الدوائر على الأرض مواعيد. تغيّب عنها.",
                ["hint_4"] = "شاي القراص ألذّ قبل الإغماء.",
            };
        });
}
