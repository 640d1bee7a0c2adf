/*
 * Checks how a townsperson greets, by watching the speech bubble in a simulated game. One test
 * plays many visits in a row and gathers the first line of each; the other turns the camera and
 * expects silence until the speaker is in view. Both reach the bubble through the Townsperson
 * component.
 */
using Torvik.Content.Floors;
using Torvik.Content.Hero;
using Torvik.Town;
using Velmora;

namespace Torvik.Content.Town.Tests;

public sealed class TownspeopleTests
{
    /// <summary>The town is built anew at each start, and whenever the player comes home from a match.</summary>
    [Fact]
    public void WhatIsNoLongerNewDoesNotBeginEachVisit()
    {
        const int Visits = 12;

        using var game = new TestGame();
        DataSaveManager.Instance.GetProperty("BlacksmithBought", false).Value = true;
        foreach (var floor in CaveList.All.List)
            floor.Unlock(skipAnalytics: true);
        game.Add(Players.Player());

        var first = new List<string>();
        for (var visit = 0; visit < Visits; visit++)
        {
            // Each round adds a new mayor, as a rebuilt town would. Destroying him and stepping
            // once clears him away before the next visit.
            var mayor = game.Add(Townsfolk.Pomfrey());
            var bubble = mayor.Need<Townsperson>().Bubble!;
            game.WaitFor(() => bubble.IsShown, limit: 3);
            first.Add(bubble.Text.LocalizationKey);
            mayor.Destroy();
            game.Step();
        }
        Assert.Contains("talk_pomfrey_news", first);
        // One line that came first at each visit would give 1 here and fail.
        Assert.InRange(first.Distinct().Count(), 3, 4);
    }

    /// <summary>Words would hang beside the picture, and the next ones would come only minutes later.</summary>
    [Fact]
    public void NobodyGreetsFromBesideThePicture()
    {
        using var game = new TestGame();
        game.Add(Players.Player());
        var eye = game.Add(new GameObject("Eye", at: new(0, 20, 9)) { new Camera() });
        eye.Transform.LookAt(new(0, 0, 20));
        var bubble = game.Add(Townsfolk.Pomfrey()).Need<Townsperson>().Bubble!;
        game.RunFor(3);
        Assert.False(bubble.IsShown);

        // Only the camera turns between the two checks, so the greeting must have waited for the
        // view.
        eye.Transform.LookAt(Vector3.Zero);
        game.WaitFor(() => bubble.IsShown, limit: 1);
    }
}
