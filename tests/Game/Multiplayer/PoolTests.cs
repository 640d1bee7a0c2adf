/*
 * Checks that released objects are handed out again, and that short-lived networked states drive
 * pooled visuals. Both tests use the factory Sparks as the prefab. In the second, a Shot in the
 * owner's array is the state, and the collection's Render places a Spark by it and puts the Spark
 * away when the shot is over.
 */
using Torvik.Multiplayer;

namespace Torvik.Tests;

public sealed partial class PoolTests
{
    [Fact]
    public void WhatComesBackIsUsedAgainAtItsNewPlace()
    {
        using var game = new TestGame();
        var parent = game.Add(new GameObject("Parent", at: new(9, 0, 0)));
        var first = PooledObject.Acquire<Spark>(Sparks, new(1, 0, 0), Quaternion.Identity)!;
        // Releasing twice must count once. If the object went into the pool twice, the two calls
        // of Acquire below would both return it, and NotSame would fail.
        first.Release();
        first.Release();
        Assert.False(first.GameObject.Active);

        var again = PooledObject.Acquire<Spark>(Sparks, new(2, 0, 0), Quaternion.Identity, parent.Transform)!;
        var other = PooledObject.Acquire<Spark>(Sparks, default, Quaternion.Identity)!;

        Assert.Same(first, again);
        Assert.NotSame(first, other);
        // The parent stands at 9, so a position of 2 shows that the place given to Acquire is not
        // shifted by the parent to 11.
        Assert.Equal(
            (new Vector3(2, 0, 0), true, parent),
            (again.Transform.Position, again.IsActive, again.GameObject.Parent)
        );
    }

    [Fact]
    public void ShortLivedThingsAreWorkedOutFromTheirStart()
    {
        using var game = new TestGame();
        var owner = game.Add(new Owner());
        game.RunFor(1);
        var shots = new SparseCollection<Shot, Spark>(owner.Shots, Sparks);
        shots.Add(new Shot { Speed = 3 }, secondsToLive: 1);
        game.RunFor(.5f);
        shots.Render(owner);

        var spark = Assert.Single(game.Game.Scenes.FindAll<Spark>());
        Assert.Equal(1.5f, spark.Transform.Position.X, .25f);
        var met = 0;
        // The first callback returns true once Place is above 1, the second returns false, and
        // both raise met, so an ended shot is still visited in the same tick. Only .6 of its 1
        // second has passed at the next Render, so it is the returned true that hides the spark.
        shots.Process(owner, (ref Shot shot, int _) => shot.Place > 1 && ++met > 0);
        shots.Process(owner, (ref Shot shot, int _) => ++met > 9);
        game.RunFor(.1f);
        shots.Render(owner);

        Assert.Equal(2, met);
        Assert.False(spark.GameObject.Active);
        shots.Clear();
        Assert.False(spark.Exists());
    }

    /// <summary>
    /// Builds a new object at each call, so Assert.Same above can hold only if the pool gave the
    /// old one back.
    /// </summary>
    private static GameObject Sparks() => new("Spark") { new Spark() };

    private sealed partial class Owner : NetworkBehaviour
    {
        [Networked(Length = 2)]
        public partial NetworkArray<Shot> Shots { get; }
    }

    private struct Shot : ISparseState
    {
        public float Speed;
        public float Place;

        public int StartTick { get; set; }
        public int EndTick { get; set; }

        /// <summary>
        /// Works the place out from the start instead of adding to it, so the frame rate does not
        /// matter: 3 * .5 = 1.5.
        /// </summary>
        public void Extrapolate(float t) => Place = Speed * t;
    }

    private sealed class Spark : PooledObject, ISparseVisual<Shot>
    {
        public void ApplyStateToVisual(
            NetworkBehaviour owner,
            in Shot state,
            float t,
            bool isFirstRender,
            bool isLastRender
        ) => Transform.Position = new(state.Place, 0, 0);
    }
}
