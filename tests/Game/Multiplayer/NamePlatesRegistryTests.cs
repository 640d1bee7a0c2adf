/*
 * Checks the range and nearest-plate queries of NamePlatesRegistry, using plates that only
 * remember whether they are shown.
 */
namespace Torvik.Multiplayer.Tests;

public sealed class NamePlatesRegistryTests
{
    [Fact]
    public void DistancesAreThoseOnTheGroundToOthers()
    {
        using var game = new TestGame();
        var viewer = new Plate(new(1, 0, 0));
        NamePlatesRegistry.Register(viewer);
        // The viewer is registered too but must not find itself.
        Assert.False(NamePlatesRegistry.TryFindClosestTo(viewer, out _));
        Assert.False(NamePlatesRegistry.IsAnyInRangeTo(viewer, 100));

        var far = new Plate(new(1, 0, 7.5f));
        // Its height of 50 is ignored: on the ground it is 8.4 - 1 = 7.4 away. The far plate is
        // exactly 7.5 away, and as the limit itself is out of range, it stays hidden.
        var near = new Plate(new(8.4f, 50, 0));
        NamePlatesRegistry.Register(far);
        NamePlatesRegistry.Register(near);
        NamePlatesRegistry.ShowInRangeTo(viewer, 7.5f);

        Assert.True(near.IsShown);
        Assert.False(far.IsShown);
        Assert.True(NamePlatesRegistry.TryFindClosestTo(viewer, out var closest));
        Assert.Same(near, closest);
        Assert.True(NamePlatesRegistry.IsAnyInRangeTo(viewer, 7.5f));
        Assert.False(NamePlatesRegistry.IsAnyInRangeTo(viewer, 7));
    }

    private sealed class Plate(Vector3 position) : INamePlatePresenter
    {
        public Vector3 Position => position;
        public bool IsShown { get; private set; }

        public void Show() => IsShown = true;

        public void Hide() => IsShown = false;
    }
}
