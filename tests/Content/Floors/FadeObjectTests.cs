/*
 * Checks when things that hide the player thin out and when they stay whole. The measure is the
 * Visibility of the mesh, where 1 is whole; it is read only after the game has run for a while, so
 * that a change has time to finish.
 */
using Torvik.Content.Hero.Tests;
using Torvik.Content.Models;
using Torvik.Places;

namespace Torvik.Content.Floors.Tests;

public sealed class FadeObjectTests
{
    /// <summary>The player stands below a roof, then beside it in full sight, then is called from afar.</summary>
    [Theory]
    [InlineData(FadeDetectionMode.Trigger, true, false, false)]
    [InlineData(FadeDetectionMode.Raycast, true, false, false)]
    [InlineData(FadeDetectionMode.Always, true, true, true)]
    [InlineData(FadeDetectionMode.Script, false, false, true)]
    public void ARoofThinsOutByItsOwnRule(FadeDetectionMode mode, bool below, bool beside, bool called)
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        // The eye looks down at the origin from 20 up and 14 back. Above the roof's centre at Z -2
        // its line is about 2.9 high, within the sphere of radius 4, so a ray can hit it.
        game.Add(new GameObject("Eye", at: new(0, 20, -14)) { new Camera() }).Transform.LookAt(Vector3.Zero);
        var tree = new MeshRenderer { Model = Nature.Trees[0] };
        var roof = new FadeObject { DetectionMode = mode };
        game.Add(
            new GameObject("Place")
            {
                new SeeThrough(),
                new GameObject("Roof", at: new(0, 0, -2))
                {
                    roof,
                    new SphereCollider { Radius = 4, IsTrigger = true },
                    new GameObject("Tree") { tree },
                },
            }
        );
        Engine.Models.PrepareAsync([Nature.Trees[0]]).Wait();

        game.RunFor(1);
        Assert.Equal(below ? .5f : 1, tree.Visibility);
        // Now 10 units from the roof's centre and well outside its sphere, so only Always may keep
        // it thin.
        player.Transform.Position = new(0, 0, -12);
        game.RunFor(1);
        Assert.Equal(beside ? .5f : 1, tree.Visibility);
        // The call may change only Script: Trigger and Raycast must stay whole, and Always is thin
        // already.
        roof.Fade();
        game.RunFor(1);
        Assert.Equal(called ? .5f : 1, tree.Visibility);
    }

    [Fact]
    public void OnlyAPanThatHangsHighThinsOutForAPlayerBehindIt()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        var scales = game.Add(CountingHouseMachines.GreatScales());

        Assert.Equal(.25f, StandBehind("Left Pan"));
        Assert.Equal(1, StandBehind("Right Pan"));

        // Lines the player up with the pan's own X, so both pans are tested from the same side and
        // depth.
        float StandBehind(string name)
        {
            var pan = scales.GetAllInChildren<FadeObject>().Find(one => one.Name == name)!;
            player.Transform.Position = new(pan.Transform.Position.X, 0, -6.5f);
            game.RunFor(.5f);
            return pan.Need<MeshRenderer>().Visibility;
        }
    }
}
