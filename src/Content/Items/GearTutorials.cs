/*
 * Holds two lessons, one on merging spare cards and one on milling them to dust. Both show the
 * same fan of cards beside what comes out of it, laid out by TutorialWindow.Explain.
 */
using Torvik.Items;
using Torvik.Ui;
using static Kits.Ui;

namespace Torvik.Content.Items;

/// <summary>A lesson on spare cards, for players who open the machines for the first time.</summary>
[Content]
public static class GearTutorials
{
    private const float SecondsToRead = 1.2f;

    /// <summary>
    /// Content gets the method itself, so the pictures are built when the lesson asks for them and
    /// not along with the asset.
    /// </summary>
    public static Tutorial MergeTutorial =>
        Assets.Asset<Tutorial>(static lesson => (lesson.Content, lesson.GotItButtonDelay) = (Merge, SecondsToRead));

    public static Tutorial MillTutorial =>
        Assets.Asset<Tutorial>(static lesson => (lesson.Content, lesson.GotItButtonDelay) = (Mill, SecondsToRead));

    private static GameObject Merge() => TutorialWindow.Explain(Hand(), Card("question", Rarity.Epic), "merge_lesson");

    private static GameObject Mill() => TutorialWindow.Explain(Hand(), Icon("dust", 130), "mill_lesson");

    /// <summary>Cards of little worth, held like a fan.</summary>
    private static GameObject Hand() =>
        Box().Size(230, 130)[
            Card("tin_shovel", Rarity.Common).At(At.Center, -62, -6).Turn(14),
            Card("pudding_bowl", Rarity.Common).At(At.Center),
            Card("potato_sack", Rarity.Rare).At(At.Center, 62, -6).Turn(-14)
        ];

    /// <summary>
    /// The rarity only picks the look of the panel. It is given by hand and not read from the item
    /// with that icon.
    /// </summary>
    private static GameObject Card(string icon, Rarity rarity) =>
        Image(Panels.Card(rarity.Look())).Size(100, 116)[Icon(icon, 70).At(At.Center)];
}
