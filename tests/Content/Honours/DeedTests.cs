/*
 * Checks that HonoursWatch grants the deed of the Hen Opera by looking at which town projects are
 * built, with no report from the test.
 */
using Torvik.Content.Town;
using Torvik.Honours;
using Velmora.Achievements;

namespace Torvik.Content.Honours.Tests;

public sealed class DeedTests
{
    /// <summary>Other buildings come after the Hen Opera.</summary>
    [Fact]
    public void APlayerWhoHasBuiltTheHenOperaHasTheDeedOfThatName()
    {
        using var game = new TestGame();
        game.Add(
            new GameObject("Honours")
            {
                new HonoursWatch { Deeds = Deeds.Counted, Scores = [] },
            }
        );
        var opera = TownProjects.All.Single(static project => project.Id == "town_hen_opera");
        // TakeWhile stops short of the opera, so the projects listed before it are built and must
        // not be enough by themselves.
        foreach (var project in TownProjects.All.TakeWhile(project => project != opera))
            ProjectSites.IsBuilt(project).SetMetStatus(isMet: true);
        game.RunFor(1.5f);
        Assert.False(AchievementsManager.Instance.IsUnlocked(Deeds.HenOpera));

        ProjectSites.IsBuilt(opera).SetMetStatus(isMet: true);
        game.RunFor(1.5f);

        Assert.True(AchievementsManager.Instance.IsUnlocked(Deeds.HenOpera));
    }
}
