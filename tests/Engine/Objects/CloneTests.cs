/*
 * Checks what Clone copies, what it shares and what it leaves out. References to objects inside
 * the cloned tree must lead to their copies, while those to outside objects and assets stay as
 * they are. Link offers a place for each kind of reference: fields, a list, a dictionary, a nested
 * plain object and a Signal with its delegates.
 */
namespace Engine.Tests;

public sealed class CloneTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ReferencesInsideTheTreeLeadToTheCopies()
    {
        // Not part of the tree below root, so the copied list must still hold this very object.
        var outside = _game.Add(new Link());
        var first = new Link();
        var second = new Link { Other = first, Own = { Number = 7 } };
        var root = new GameObject("root", at: new(1, 2, 3), turn: new(0, 90, 0))
        {
            first,
            new GameObject("child", layer: 5, tag: "t") { second },
        };
        // Closes the circles: the two links refer to each other and the nested settings refer back
        // to root. A copy therefore meets references to objects it has not reached yet.
        first.Object = second.GameObject;
        first.Many.AddRange([second, outside]);
        first.ByName["second"] = second;
        second.Own.Object = root;
        _game.Add(root);

        // Only the position is given, so the turn of the original must remain, which the
        // comparison of Forward shows.
        var copy = root.Clone(at: new(9, 0, 0));

        var (firstCopy, secondCopy) = (copy.Need<Link>(), copy.Find("child")!.Need<Link>());
        Assert.Equal((new Vector3(9, 0, 0), root.Transform.Forward), (copy.Transform.Position, copy.Transform.Forward));
        Assert.Equal((5, "t"), (secondCopy.GameObject.Layer, secondCopy.GameObject.Tag));
        Assert.Same(secondCopy.GameObject, firstCopy.Object);
        Assert.Same(firstCopy, secondCopy.Other);
        Assert.Equal([secondCopy, outside], firstCopy.Many);
        Assert.Same(secondCopy, firstCopy.ByName["second"]);
        Assert.Same(copy, secondCopy.Own.Object);
        Assert.Equal(7, secondCopy.Own.Number);
        Assert.NotSame(second.Own, secondCopy.Own);
    }

    [Fact]
    public void ACopyStartsALifeOfItsOwn()
    {
        var original = _game.Add(new Link { Enabled = false, Asset = SampleContent.First });
        // Raises both counters to 1, so that the zeros in the copy show they were not taken over.
        // Enabled and the asset are.
        original.Hit();

        var copy = original.Clone();

        Assert.Equal((0, 0), (copy.Hits, copy.PrivateHits));
        Assert.False(copy.Enabled);
        Assert.Same(SampleContent.First, copy.Asset);
    }

    [Fact]
    public void EventListsCallTheCopies()
    {
        var outside = _game.Add(new Link());
        var child = new Link();
        var parent = new Link();
        // The second handler captures both child and step. Its copy must lead to the copied child
        // and keep the 3, so that child ends at 1 + 3 = 4 and the original at 0.
        int step = 3;
        parent.Happened.Add(child.Hit);
        parent.Happened.Add(() => child.Hits += step);
        parent.Happened.Add(outside.Hit);
        var root = _game.Add(
            new GameObject("parent")
            {
                parent,
                new GameObject("child") { child },
            }
        );

        var copy = root.Clone();
        copy.Need<Link>().Happened.Raise();

        Assert.Equal((0, 4, 1), (child.Hits, copy.Find("child")!.Need<Link>().Hits, outside.Hits));
    }

    [Fact]
    public void WhatIsAboutToGoIsNotCopied()
    {
        var gone = new Link();
        var stays = new Link();
        var root = _game.Add(new GameObject("root") { gone, stays, new GameObject("child") });
        // No step follows, so both are marked as destroyed but not yet cleared away when Clone
        // runs.
        gone.Destroy();
        root.Find("child")!.Destroy();

        // Cloning a component copies its whole object and returns the matching component of the
        // copy.
        var copy = stays.Clone();

        Assert.Equal([copy], copy.GameObject.GetAll<Link>());
        Assert.Null(copy.GameObject.Find("child"));
    }

    private sealed class Link : Component
    {
        public GameObject? Object;
        public Link? Other;
        public SampleAsset? Asset;

        /// <summary>
        /// Marks state that belongs to the running game, which a copy starts afresh.
        /// </summary>
        [Runtime]
        public int Hits;

        public Settings Own { get; set; } = new();
        public Signal Happened { get; } = [];
        public List<Link> Many { get; } = [];
        public Dictionary<string, Link> ByName { get; } = [];
        public int PrivateHits { get; private set; }

        public void Hit()
        {
            Hits++;
            PrivateHits++;
        }
    }

    private sealed class Settings
    {
        public int Number = 1;
        public GameObject? Object;
    }
}
