/*
 * Checks the game's texts from outside: whether each key that screens, lists and matches ask for
 * exists in English, and whether the other languages agree with English. Read turns the packed
 * texts into a dictionary for one language, and the tests compare that with keys gathered from
 * templates, assets and lists. Faults are collected as strings and asserted together, so one run
 * names them all. The remaining tests switch the language of a running game and look at the
 * numbers and labels that result.
 */
using System.Text.RegularExpressions;
using Orlith.Localization;
using Torvik.Bosses;
using Torvik.Content.Drills;
using Torvik.Content.Floors;
using Torvik.Content.Honours;
using Torvik.Content.Matches;
using Torvik.Content.Relics;
using Torvik.Content.Skills;
using Torvik.Dialogues;
using Torvik.Localization;
using Torvik.Pass;
using Torvik.Quests;
using Torvik.Shop;

namespace Torvik.Content.Texts.Tests;

public sealed partial class TextTests
{
    private const string English = "en";

    /// <summary>
    /// Compares each offered language with English in both directions, English with itself
    /// included, which finds blank English texts too.
    /// </summary>
    [Fact]
    public void EveryLanguageSaysAllThatEnglishSays()
    {
        using var game = new TestGame();
        var english = Read(English);
        // The union of the keys matters: a key only in English is reported as missing in the other
        // language, and a key only there as unknown in English. Walking one side alone would lose
        // one of the two.
        var faults =
            from language in GameLanguages.Current.Offered
            let texts = Read(language.Code)
            from key in english.Keys.Union(texts.Keys)
            let fault = FindFault(english.GetValueOrDefault(key), texts.GetValueOrDefault(key))
            where fault != null
            select $"{language.Code}: {key} {fault}";

        Assert.None(faults);
    }

    /// <summary>
    /// Builds each registered template and gathers the keys from the finished tree, so keys that
    /// are set in code while building are seen as well. An empty key means that there is nothing to
    /// look up.
    /// </summary>
    [Fact]
    public void EveryKeyOfTheScreensHasAText()
    {
        using var game = new TestGame();
        var english = Read(English);
        var keys =
            from template in Registry.All.AllTemplates
            from key in FindKeys(Registry.Template(template.FullKey)())
            where key != "" && !english.ContainsKey(key)
            select $"{template.FullKey}: {key}";

        Assert.None(keys);
    }

    /// <summary>Chance decides which of them a player sees, so a missing one could stay hidden for weeks.</summary>
    [Fact]
    public void EverythingInAListHasItsTextsAndItsIcon()
    {
        using var game = new TestGame();
        var english = Read(English);
        var chores = Assets.All<QuestCollection>().SelectMany(static all => all.GroupQuests);
        var wares = Assets
            .All<OffersPack>()
            .SelectMany(static pack => pack.Offers)
            .Concat(ShopShelves.Instance.Tray.OffersSets.SelectMany(static set => set.Offers));
        (string Text, string? Icon)[] all =
        [
            .. chores
                .SelectMany(static group => group.Quests)
                .Select(static one => (one.LocalizedNameKey, one.Artwork)),
            .. wares.Select(static ware => (ware.Title, ware.Prizes[0].Icon)),
            .. RelicList
                .All.SelectMany(static relic => (string[])[relic.Id, $"story_{relic.Id}"])
                .Concat(Deeds.All.Achievements.SelectMany(static deed => (string[])[deed.Key, $"{deed.Key}_text"]))
                .Concat(Lessons.All.Everything.SelectMany(static skill => (string[])[skill.Id, $"{skill.Id}_text"]))
                .Concat(Knacks.All.Skills.SelectMany(static knack => (string[])[knack.Id, $"{knack.Id}_text"]))
                .Concat(Lessons.All.Habits.Select(static habit => habit.Stat))
                .Select(static text => (text, (string?)null)),
            .. Assets.All<PassSeason>().Select(static season => ($"{season.Id}_over", (string?)null)),
            .. CaveList.All.List.Select(static floor => (floor.LocalizationId, (string?)null)),
            .. ShopShelves.Instance.Boosts.SelectMany(static boost =>
                ((string, string?)[])[(boost.Id, boost.Id), (boost.Text, null)]
            ),
        ];

        // Empty keys are passed over here and null icons below, so only names that were really
        // given must be found.
        var texts = all.Select(static one => one.Text).Where(text => text != "" && !english.ContainsKey(text));
        var icons = all.Select(static one => one.Icon)
            .Where(static icon => icon != null && Kits.Icons.Find(icon) == null);
        Assert.None([.. texts.Select(static text => $"text {text}"), .. icons.Select(static icon => $"icon {icon}")]);
    }

    /// <summary>These keys are put together from the name of the match, when it is played.</summary>
    [Fact]
    public void EveryMatchSaysWhatItIsAboutAndHowItHasEnded()
    {
        using var game = new TestGame();
        var english = Read(English);
        // The empty ending stands for the bare name of the match, which is a key itself. Each
        // match therefore needs seven texts.
        var keys =
            from match in NightShift.Doors
            from ending in (string[])["", "_text", "_begin", "_is_won", "_is_won_text", "_is_lost", "_is_lost_text"]
            where !english.ContainsKey(match.GameName + ending)
            select match.GameName + ending;

        Assert.None(keys);
    }

    /// <summary>
    /// Written takes no language, so its result depends on the Speak call before it. The Polish
    /// separator is a no-break space; an ordinary space would fail the comparison.
    /// </summary>
    [Theory]
    [InlineData("English", "1,300")]
    [InlineData("German", "1.300")]
    [InlineData("Polish", "1\u00A0300")]
    [InlineData("Arabic", "1,300")]
    public void NumbersAreWrittenAsTheLanguageDoes(string language, string text)
    {
        using var game = new TestGame();
        GameLanguages.Current.Speak(GameLanguages.Current.Offered.First(offered => offered.Name == language));

        Assert.Equal(text, 1300.Written());
    }

    /// <summary>
    /// The locale must be set before BeforeFirstScene runs, as the first language is chosen from
    /// it.
    /// </summary>
    [Fact]
    public void TheGameBeginsInTheMachinesLanguageAndThenInTheChosenOne()
    {
        using var game = new TestGame();
        Machine.Locale = UserLocale.Parse("ar_EG.UTF-8");
        new TextStart().BeforeFirstScene();
        var label = new Label();
        game.Add(
            new GameObject("Canvas")
            {
                new Canvas(),
                label,
                new LocalizationRichTextLabel { LocalizationKey = "yes" },
            }
        );
        Assert.Equal(("نعم", true), (label.Text, Canvases.Current.IsFromRight));

        // The label and canvas already exist, so this shows that a switch reaches what is on the
        // screen, turns the reading direction back and stores the language by name, not by code.
        GameLanguages.Current.Speak(GameLanguages.Current.Offered.First(language => language.Name == "Polish"));

        Assert.Equal(("TAK", false), (label.Text, Canvases.Current.IsFromRight));
        Assert.Equal("Polish", Preferences.GetString(GameLanguages.Preference));
    }

    private static Dictionary<string, string> Read(string language) =>
        TextTable.Read(Registry.ReadPackedTexts("Texts/"), language);

    /// <summary>
    /// Inactive objects are searched too, since panels that open later are part of the same tree.
    /// The keys come from three sources: text components, spoken lines in properties, and the names
    /// on boss bars.
    /// </summary>
    private static IEnumerable<string> FindKeys(GameObject tree) =>
        [
            .. tree.GetAllInChildren<LocalizationTextComponent>(inactive: true).Select(text => text.LocalizationKey),
            .. tree.GetAllInChildren<Component>(inactive: true).SelectMany(FindLines).Select(line => line.Key),
            .. tree.GetAllInChildren<HealthGlobalPresenter>(inactive: true).Select(bar => bar.BossName),
        ];

    /// <summary>
    /// Looks through the public properties of any component by reflection, so a new component with
    /// spoken lines is covered without a change here. The type is tested first, so other getters
    /// are not run. A property that is null gives no lines.
    /// </summary>
    private static IEnumerable<SpokenText> FindLines(Component speaker) =>
        from property in speaker.GetType().GetProperties()
        where
            property.PropertyType == typeof(SpokenText)
            || property.PropertyType.IsAssignableTo(typeof(IEnumerable<SpokenText>))
        from line in property.GetValue(speaker) switch
        {
            SpokenText line => [line],
            IEnumerable<SpokenText> lines => lines,
            _ => [],
        }
        select line;

    /// <summary>
    /// Returns null when the text is in order. The missing text is tested first, so a blank text is
    /// called missing even if English lacks the key too.
    /// </summary>
    private static string? FindFault(string? english, string? text)
    {
        if (string.IsNullOrWhiteSpace(text))
            return "is missing";
        if (english == null)
            return "is unknown in English";
        return Marks(english).SequenceEqual(Marks(text)) ? null : "has other placeholders or tags than in English";
    }

    /// <summary>
    /// Sorting lets a translation move its placeholders: "{0} of {1}" matches "{1}: {0}". Their
    /// number still counts, so "{0} {0}" does not match "{0}".
    /// </summary>
    private static IEnumerable<string> Marks(string text) => Mark().Matches(text).Select(mark => mark.Value).Order();

    /// <summary>
    /// The lazy quantifiers end each mark at its first closing sign. Greedy ones would take "{0} of
    /// {1}" as a single mark, words included.
    /// </summary>
    [GeneratedRegex(@"\{.*?\}|<.*?>")]
    private static partial Regex Mark();
}
