/*
 * Sets trees between a camera and the player and reads the Visibility of their renderers, where 1
 * is solid. The scenes are built by hand under one object with a SeeThrough, the tree model is
 * prepared, and the game then runs long enough for the fading to settle before anything is
 * compared. The last test loads the real town instead and only checks that its signs stand under a
 * SeeThrough.
 */
using Torvik.Content.Bosses;
using Torvik.Content.Hero.Tests;
using Torvik.Content.Models;
using Torvik.Content.Town;
using Torvik.Hero;
using Torvik.Places;
using Torvik.Town;
using Torvik.Town.Buildings;

namespace Torvik.Content.Floors.Tests;

public sealed class SeeThroughTests
{
    [Fact]
    public void OnlyWhatHidesThePlayerThinsOutAndOnlyAsLongAsItDoes()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        // The line from the eye to the origin passes z = -2 at a height of 20 * 2 / 14, or about
        // 2.9. A full tree at (0, 0, -2) therefore stands in the view, while one moved 9 to the
        // side does not.
        game.Add(new GameObject("Eye", at: new(0, 20, -14)) { new Camera() }).Transform.LookAt(Vector3.Zero);
        var before = new MeshRenderer { Model = Nature.Trees[0] };
        var beside = new MeshRenderer { Model = Nature.Trees[0] };
        var stairs = new MeshRenderer { Model = Nature.Trees[0] };
        var stove = new MeshRenderer { Model = Nature.Trees[0] };
        var late = new MeshRenderer { Model = Nature.Trees[0] };
        var fallen = new MeshRenderer { Model = Nature.Trees[0] };
        var sign = new MeshRenderer { Model = Nature.Trees[0] };
        var apple = new MeshRenderer { Model = Nature.Trees[0] };
        var unbuilt = new MeshRenderer { Model = Nature.Trees[0] };
        var branch = new MeshRenderer { Model = Nature.Trees[0] };
        var roof = new MeshRenderer { Model = Nature.Trees[0] };
        var shining = new MeshRenderer
        {
            Model = Nature.Trees[0],
            Surface = new() { Emission = Color.White },
        };
        // Branch is offset by -9 from a parent at 9, which puts it at (0, 0, -2) in the middle of
        // the view although its parent stands clear. Sign stays at 9 and can thin only through its
        // ThinsWith.
        game.Add(
            new GameObject("Place")
            {
                new SeeThrough(),
                new GameObject("Before", at: new(0, 0, -2))
                {
                    before,
                    new GameObject("Apple", size: new(.04f)) { apple },
                },
                new GameObject("Roof", at: new(0, 0, -2))
                {
                    roof,
                    new SphereCollider { Radius = .1f },
                    new MaterialColorToggler { Renderer = roof, OffColor = Color.Black },
                },
                new GameObject("Shining", at: new(0, 0, -2)) { shining },
                new GameObject("Stairs", at: new(0, 0, -2), tag: SeeThrough.StaysSolid) { stairs },
                new GameObject("Stove", at: new(0, 0, -2), tag: SeeThrough.StaysPlain) { stove },
                new GameObject("Beside", at: new(9, 0, -2))
                {
                    beside,
                    new GameObject("Branch", at: new(-9, 0, 0)) { branch },
                },
                new GameObject("Late", at: new(0, 0, -2)) { late },
                new GameObject("Fallen", at: new(30, 0, 0)) { fallen },
                new GameObject("Unbuilt", at: new(0, 0, -2), active: false) { unbuilt },
                new GameObject("Sign", at: new(9, 0, -2))
                {
                    sign,
                    new ThinsWith { Prop = before },
                },
            }
        );
        // The model must be ready before the clock runs, or the first second would be spent on
        // trees that aren't there yet.
        Engine.Models.PrepareAsync([Nature.Trees[0]]).Wait();
        // Pressed to a twenty-fifth of its height, the tree passes below the line of sight until
        // it is raised further down.
        late.Transform.LocalScale = new(1, .04f, 1);

        game.RunFor(1);
        Assert.InRange(before.Visibility, .1f, .5f);
        // Compared with the first tree and not with a range, so a collider, a colour toggler or a
        // glowing surface must make no difference at all.
        Assert.Equal(before.Visibility, roof.Visibility);
        Assert.Equal(before.Visibility, shining.Visibility);
        Assert.Equal(before.Visibility, sign.Visibility);
        // The apple is far too small to hide anyone and thins because the tree that bears it does.
        Assert.Equal(before.Visibility, apple.Visibility);
        Assert.Equal(before.Visibility, branch.Visibility);
        // A thinned child doesn't take its parent along: the branch above fades, and this one
        // stays solid.
        Assert.Equal(1, beside.Visibility);
        Assert.Equal(1, stairs.Visibility);
        // StaysPlain still lets a prop thin, but less than the others, whereas StaysSolid keeps it
        // at 1.
        Assert.InRange(stove.Visibility, .5f, .9f);
        Assert.Equal(1, late.Visibility);
        // Otherwise it would be half transparent when it rises.
        Assert.Equal(1, unbuilt.Visibility);

        // One tree grows into the view and one is moved into it, so what was judged clear at the
        // start must be judged again.
        late.Transform.LocalScale = Vector3.One;
        fallen.Transform.Position = new(0, 0, -2);
        game.RunFor(1);
        Assert.InRange(late.Visibility, .1f, .5f);
        Assert.InRange(fallen.Visibility, .1f, .5f);

        // At z = -12 the player stands between the eye and the trees, and nothing hides him any
        // longer.
        player.Transform.Position = new(0, 0, -12);
        game.RunFor(1);
        Assert.Equal(1, before.Visibility);
        Assert.Equal(1, sign.Visibility);
    }

    [Fact]
    public void NothingHidesABossThatFallsEvenFromAPlayerFarOff()
    {
        using var game = new TestGame();
        PlayerWalkTests.Place(game);
        game.Add(new GameObject("Eye", at: new(0, 20, -14)) { new Camera() }).Transform.LookAt(new(0, 0, 13));
        // The tree stands 2 units in front of the boss as the eye sees him, at a height of view of
        // about 1.5.
        var tree = new MeshRenderer { Model = Nature.Trees[0] };
        game.Add(
            new GameObject("Place")
            {
                new SeeThrough(),
                new GameObject("Tree", at: new(0, 0, 11)) { tree },
            }
        );
        Engine.Models.PrepareAsync([Nature.Trees[0]]).Wait();
        var boss = Bailiff.Template.Spawn(new(0, 0, 13), Quaternion.Identity, "test");
        game.RunFor(.5f);
        // While the boss lives, the tree stays solid. This shows that his fall, and not his mere
        // presence, thins it below.
        Assert.Equal(1, tree.Visibility);

        boss.Health.Kill();
        game.RunFor(1);

        Assert.InRange(tree.Visibility, .1f, .5f);
    }

    /// <summary>Without that, a player who reads a sign from behind would see boards in place of himself.</summary>
    [Fact]
    public void EverySignInTownMakesRoomForThePlayer()
    {
        using var game = new TestGame();
        game.Game.Scenes.Load(MainScene.Key);
        game.WaitFor(static () => PlayerFacade.Instance is not null);

        // Signs that are switched off count too. Only inscriptions with a mesh on the same object
        // have boards that could hide somebody.
        var signs = game
            .Game.Scenes.FindAll<Inscription>(inactive: true)
            .FindAll(static one => one.Get<MeshRenderer>() is not null);
        Assert.NotEmpty(signs);
        Assert.None(
            signs
                .Where(static sign => sign.GetInParents<SeeThrough>(inactive: true) is null)
                .Select(static sign => sign.GameObject.Path)
        );
    }
}
