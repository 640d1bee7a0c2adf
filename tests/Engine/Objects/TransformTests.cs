/*
 * Checks how position, rotation and scale pass between local and world space in a tree of objects.
 * Tests that use the two fields start from a turned and scaled parent with one child, which are
 * fresh each time because xUnit creates an instance per test. Others build their own objects, and
 * the last two run a TestGame. Near compares vectors with a margin for rounding.
 */
namespace Engine.Tests;

public sealed class TransformTests
{
    /// <summary>
    /// A yaw of 90 turns forward from +Z to +X and the size doubles offsets, so the child's local
    /// (0, 0, 1) lands at (1, 0, 0) + 2 * (1, 0, 0) = (3, 0, 0).
    /// </summary>
    private readonly GameObject _parent = new("parent", at: new(1, 0, 0), turn: new(0, 90, 0), size: new(2));
    private readonly GameObject _child = new("child", at: new(0, 0, 1));

    public TransformTests() => _parent.Add(_child);

    [Fact]
    public void WorldValuesFollowTheParents()
    {
        Near(new(1, 0, 0), _parent.Transform.Forward);
        Near(new(3, 0, 0), _child.Transform.Position);
        Near(new(2), _child.Transform.Scale);

        _parent.Transform.LocalAngles = default;
        Near(new(1, 0, 2), _child.Transform.Position);

        // World values are written under a parent that still scales by 2, so the setters must
        // convert them to local ones for the getters to return them unchanged.
        _child.Transform.Position = new(5, 6, 7);
        _child.Transform.Angles = new(0, 30, 0);
        Near(new(5, 6, 7), _child.Transform.Position);
        Near(new(0, 30, 0), _child.Transform.Angles);
        Near(new(4, 5, 6), _child.Transform.ToLocalPoint(_child.Transform.ToWorldPoint(new(4, 5, 6))));
        Near(new(4, 5, 6), _child.Transform.ToLocalDirection(_child.Transform.ToWorldDirection(new(4, 5, 6))));
    }

    /// <summary>
    /// With keepWorld the child stays at (3, 0, 0) with size 2. Without it the local values (0, 0,
    /// 1) and 1 are kept and become the world ones.
    /// </summary>
    [Theory]
    [InlineData(true, 3, 0, 0, 2)]
    [InlineData(false, 0, 0, 1, 1)]
    public void ANewParentKeepsTheWorldPoseIfWanted(bool keepWorld, float x, float y, float z, float size)
    {
        _child.Transform.SetParent(null, keepWorld);

        Near(new(x, y, z), _child.Transform.Position);
        Near(new(size), _child.Transform.Scale);
    }

    [Fact]
    public void WhatIsPutUnderSomethingOfNoSizeCanComeBack()
    {
        // A scale of zero can't be divided out when the guest's world pose becomes a local one.
        // The guest must still get usable local values, which show once the parent has a size
        // again.
        _parent.Transform.LocalScale = default;
        var guest = new GameObject("guest");

        guest.Transform.SetParent(_parent.Transform);
        _parent.Transform.LocalScale = Vector3.One;

        Near(Vector3.One, guest.Transform.Scale);
        Near(new(1, 0, 0), guest.Transform.Position);
    }

    [Fact]
    public void AnObjectNeverComesUnderItsOwnChild() =>
        Assert.Throws<InvalidOperationException>(() => _parent.Transform.SetParent(_child.Transform));

    /// <summary>
    /// Rotations are compared, not angles, because several triples can mean the same turn. At a
    /// pitch of 90, yaw and tilt act about one axis and can't be told apart.
    /// </summary>
    [Theory]
    [InlineData(10, 20, 30)]
    [InlineData(80, 200, 350)]
    [InlineData(300, 5, 90)]
    [InlineData(90, 40, 0)]
    public void AnglesGiveTheSameTurnBack(float pitch, float yaw, float tilt)
    {
        var turn = Angles.ToRotation(new(pitch, yaw, tilt));
        var again = Angles.ToRotation(Angles.FromRotation(turn));

        Assert.InRange(Angles.Distance(turn, again), 0, 0.2f);
    }

    [Fact]
    public void DirectionsCanBeSet()
    {
        var transform = new GameObject("x").Transform;

        transform.Forward = new(1, 0, 1);
        Near(new(0, 45, 0), transform.Angles);
        transform.Up = Vector3.UnitX;
        Near(Vector3.UnitX, transform.Up);
        transform.Right = -transform.Right;
        Near(Vector3.UnitX, transform.Up);

        transform.LookAt(new(0, 0, -5));
        Near(new(0, 0, -1), transform.Forward);
        // Its own position gives no direction to look in, so the last forward must stay.
        transform.LookAt(transform.Position);
        Near(new(0, 0, -1), transform.Forward);
    }

    [Fact]
    public void TurningAboutOwnAxesDiffersFromThoseOfTheWorld()
    {
        var transform = new GameObject("x", at: new(0, 0, 2), turn: new(90, 0, 0)).Transform;

        // After the pitch of 90, forward is -Y and the object's own up is +Z, so this turn leads
        // forward to +X. The next one, about the world's Y, leads +X to -Z.
        transform.Rotate(new(0, 90, 0));
        Near(new(1, 0, 0), transform.Forward);
        transform.Rotate(new(0, 90, 0), world: true);
        Near(new(0, 0, -1), transform.Forward);
        transform.RotateAround(default, Vector3.UnitY, 90);
        Near(new(2, 0, 0), transform.Position);
        Near(new(-1, 0, 0), transform.Forward);
    }

    [Fact]
    public void SiblingsCanBeReordered()
    {
        GameObject[] children = [new("a"), new("b"), new("c")];
        var parent = new GameObject("parent") { children };

        children[2].Transform.Index = 0;
        // An index past the end means the last place: "c a b" becomes "c b a".
        children[0].Transform.Index = int.MaxValue;

        Assert.Equal("c b a", string.Join(' ', parent.Select(child => child.Name)));
        Assert.Equal(1, children[1].Transform.Index);
    }

    private static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True((expected - actual).Length() < 1e-3f, $"expected {expected}, got {actual}");

    [Fact]
    public void PosesAreKeptAndCopiedAcrossTheTree()
    {
        using var game = new TestGame();
        var shelf = game.Add(new GameObject("Shelf", at: new(10, 0, 0), turn: new(0, 90, 0)));
        var cup = game.Add(new GameObject("Cup", at: new(1, 2, 3)));
        var copy = new GameObject("Copy");
        shelf.Add(copy);

        // The copy hangs under a turned shelf at x 10, so it can only match the cup if the pose is
        // converted through world space.
        TransformUtils.CopyTransform(cup.Transform, copy.Transform);
        Assert.Equal(0, Vector3.Distance(new(1, 2, 3), copy.Transform.Position), .001f);
        Assert.Same(shelf, copy.Parent);

        var kept = copy.Transform.Save(Space.Self);
        copy.Transform.ResetTransform();
        Assert.Equal(shelf.Transform.Position, copy.Transform.Position);
        copy.Transform.Load(kept, Space.Self);
        Assert.Equal(0, Vector3.Distance(new(1, 2, 3), copy.Transform.Position), .001f);
        var middle = TransformUtils.Lerp(shelf.Transform, cup.Transform, .5f);
        Assert.Equal(new Vector3(5.5f, 1, 1.5f), middle.Position);
    }

    [Fact]
    public void AComponentIsSetUpBeforeItLives()
    {
        using var game = new TestGame();
        var node = game.Add(new GameObject("Node") { new GameObject("Child") { new Box() } });

        // The node is already in the game, so the component comes alive during this call. The
        // callback has to run before OnEnable, which copies Content into FoundContent.
        var box = node.AddComponent<Box>(static box => box.Content = "tea");
        // Both Node and Child carry a Box, so leaving out that type keeps both on layer 0.
        node.SetLayerRecursively(7, typeof(Box));

        Assert.Equal(("tea", true), (box.FoundContent, node.Active));
        Assert.Equal((0, 0), (node.Layer, node.Transform.Children[0].GameObject.Layer));
        node.SetLayerRecursively(7);
        Assert.Equal(7, node.Transform.Children[0].GameObject.Layer);
    }

    private sealed class Box : Component
    {
        public string Content = "";

        [Runtime]
        public string FoundContent = "";

        protected override void OnEnable() => FoundContent = Content;
    }
}
