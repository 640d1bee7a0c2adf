using Torvik.Enemies.Attacks;
using Torvik.Places;

namespace Torvik.Content.Enemies.Tests;

public sealed class AttackFieldTests
{
    [Fact]
    public void ABlowLandsOnlyWhereItIsPainted()
    {
        using var game = new TestGame();
        // This rock ends the paint of the whole lane.
        Rock(game, new(0, 0, 5), new(.5f, 6, .5f));
        Rock(game, new(-6, 0, 3), new(4, 6, 2));
        var lane = AttackField.Show(this, AttackShape.Lane(12, 4), Vector3.Zero);
        var circle = AttackField.Show(this, AttackShape.Circle(12), Vector3.Zero);
        game.Step();

        Assert.Equal(4.75f, lane.End.Z, .01f);
        Assert.True(lane.Covers(new(1.5f, 0, 4)));
        Assert.False(lane.Covers(new(1.5f, 0, 8)));

        // The other rock begins at 45 degrees to the left, between two of the rays that look for walls.
        var reach = circle.Need<Sector>();
        Assert.Equal((true, false), (reach.ReachAt(-44) > 11, reach.ReachAt(-46) > 11));
        Assert.Equal((true, false), (circle.Covers(At(-44, 11)), circle.Covers(At(-46, 11))));
        Assert.True(circle.Covers(new(0, 0, -11.9f)));
    }

    private static Vector3 At(float angle, float distance) =>
        Vector3.Transform(new(0, 0, distance), Angles.About(Vector3.UnitY, angle));

    private static void Rock(TestGame game, Vector3 at, Vector3 size) =>
        game.Add(new GameObject("Rock", at: at, layer: WorldLayers.Rocks) { new BoxCollider { Size = size } });
}
