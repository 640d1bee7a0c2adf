/*
 * Builds the main scene's link desk, which maps the name in a link to the action that opens that
 * screen. The actions for the shop, the achievements and the leaders do nothing while their target
 * doesn't exist.
 */
using Torvik.Boot;
using Torvik.Content.Town;
using Torvik.Honours;
using Torvik.Shop;

namespace Torvik.Content;

/// <summary>Where links from outside can lead: torvik://shop, torvik://shop?section=coins.</summary>
[Content]
public static class LinkDoors
{
    [InScene(MainScene.Key)]
    public static GameObject Build() =>
        new("Links")
        {
            new LinkDesk
            {
                Calm = ScreenStates.Gameplay,
                Doors = new Dictionary<string, Action<IReadOnlyDictionary<string, string>>>
                {
                    ["shop"] = OpenShop,
                    ["pass"] = static _ => ScreenStates.Pass.ChangeAndRegister(),
                    ["chores"] = static _ => ScreenStates.Chores.ChangeAndRegister(),
                    ["achievements"] = static _ => Game.Current.Scenes.Find<HonoursBook>()?.OpenAchievements(),
                    ["leaders"] = static _ => Game.Current.Scenes.Find<HonoursBook>()?.OpenLeaders(),
                },
            },
        };

    private static void OpenShop(IReadOnlyDictionary<string, string> link)
    {
        // TryParse also accepts numbers that belong to no section, so IsDefined has to follow it.
        // A section that is missing, misspelled or undefined leads to Today.
        var isNamed = Enum.TryParse<ShopSection>(link.GetValueOrDefault("section"), ignoreCase: true, out var section);
        ShopPanel.Instance?.ScrollToSection(isNamed && Enum.IsDefined(section) ? section : ShopSection.Today);
    }
}
