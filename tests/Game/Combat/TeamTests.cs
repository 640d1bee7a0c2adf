/*
 * Checks that what depends on a team follows it when the team or its colour changes.
 * TeamColorManager holds the colours, TeamMember the side of an object, and renderers and outlines
 * take their look from the two. Filters decide by team which objects pass, and a TriggerDetector
 * uses such a filter to choose what it sees. After the first frames the changes must show at once,
 * so the tests check them without running the game in between.
 */
namespace Torvik.Combat.Tests;

public sealed class TeamTests
{
    [Fact]
    public void WhatShowsASideFollowsTheSideAndItsColour()
    {
        using var game = new TestGame();
        var (red, blue) = (Color.Hex(0xFF0000), Color.Hex(0x0000FF));
        // Team 1 is listed twice and its first entry counts, so the banner starts red. Team 0 has
        // no entry.
        var colors = game.Add(new TeamColorManager { Colors = [new(1, red), new(1, blue)] });
        var member = new TeamMember { Team = 1 };
        var banner = new MeshRenderer();
        var outlined = new MeshRenderer();
        var outliner = new MaterialOutliner { Renderers = [outlined], OutlineColor = red };
        game.Add(
            new GameObject("Guard")
            {
                member,
                outliner,
                new GameObject("Banner") { banner },
                new GameObject("Figure") { outlined },
                new TeamMaterialColorChanger { Renderers = [banner] },
                new EnemyTeamOutliner { Outliner = outliner },
            }
        );
        game.Step();
        Assert.Equal((red, red), (banner.Surface?.Emission, outlined.Surface?.Outline));

        colors.OverrideTeamColor(1, blue);
        Assert.Equal(blue, banner.Surface?.Emission);

        // Team 0 has no colour yet, so the banner falls back to white, and the guard loses the
        // outline he had in team 1.
        member.ChangeTeam(0);
        Assert.Equal((Color.White, null), (banner.Surface?.Emission, outlined.Surface?.Outline));

        // Overriding a team without an entry adds one, which makes three, while the override of
        // team 1 above changed an entry in place.
        colors.OverrideTeamColor(0, red);
        Assert.Equal((red, 3), (banner.Surface?.Emission, colors.Colors.Count));
    }

    /// <summary>
    /// A candidate without a team is neither contained nor ignored, so the first filter turns it
    /// away and the second lets it pass.
    /// </summary>
    [Theory]
    [InlineData(null, false, true)]
    [InlineData(3, true, false)]
    [InlineData(4, false, true)]
    public void WhoBelongsToNobodyIsNobodysFriend(int? team, bool isContained, bool isNotIgnored)
    {
        using var game = new TestGame();
        var candidate = new GameObject("Candidate");
        if (team is { } own)
            candidate.Add(new TeamMember { Team = own });
        var contains = new GameObjectContainsTeamFilter { ContainsTeams = [1, 3] };
        var ignores = new GameObjectIgnoreTeamFilter();
        // 3 is added twice but must be listed once. 4 is added and then removed, so a candidate of
        // team 4 passes again.
        foreach (var ignored in (int[])[3, 3, 4])
            ignores.AddTeamToIgnore(ignored);
        ignores.RemoveTeamToIgnore(4);

        Assert.Equal((isContained, isNotIgnored), (contains.IsPassing(candidate), ignores.IsPassing(candidate)));
        Assert.Equal([3], ignores.IgnoreTeams);
    }

    [Fact]
    public void APlayerWhoJoinsATeamNoLongerSeesFoesInIt()
    {
        using var game = new TestGame();
        game.Add(
            new GameObject("Stove")
            {
                new SphereCollider { Radius = .5f },
                new LegacyHealth(),
                new TeamMember { Team = 1 },
            }
        );
        var eyes = new TriggerDetector();
        var player = game.Add(
            new GameObject("Player")
            {
                new Rigidbody { Kinematic = true },
                new SphereCollider { Radius = 3, IsTrigger = true },
                new GameObjectIgnoreTeamFilter { IgnoreTeams = [0] },
                eyes,
            }
        );
        game.RunFor(.2f);
        Assert.True(eyes.IsAnyDetected);

        // The stove lies within the player's trigger the whole time, so only the change of team
        // can make the detector drop it, and it has to do so within this call.
        TeamSetter.Set(player, 1);
        Assert.False(eyes.IsAnyDetected);
    }
}
