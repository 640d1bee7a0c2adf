/*
 * Checks the light grid on a small scene with one torch, thirty rocks and a wall. The constructor
 * builds the scene for each test. One test compares the bytes of a partial update with those of a
 * full rebuild, the other reads the light at single points.
 */
namespace Engine.Tests;

public sealed class LightGridTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly LightGrid _grid;

    public LightGridTests()
    {
        // The wall depends on X alone, so it runs through the whole grid and no light gets round
        // it.
        _grid = _game.Add(
            new LightGrid
            {
                Size = 40,
                Cells = 80,
                Wall = place => place.X > 8 && place.X < 10 ? 1 : 0,
            }
        );
        _game.Add(Torch(0, 0));
        // Six columns from x = -8 to 4.5 and, by whole-number division, five rows from z = -6 to
        // 4.
        for (var i = 0; i < 30; i++)
            _game.Add(Rock(i % 6 * 2.5f - 8, i / 6 * 2.5f - 6));
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void PatchesOfVanishedThingsEqualACompleteRebuild()
    {
        _grid.Update();
        var torch = _game.Add(Torch(5, 5));
        var rock = _game.Add(Rock(-3, 3));
        _grid.Update();
        var before = _grid.Version;

        // One thing is switched off and the other destroyed, as both ways of vanishing must be
        // patched.
        torch.Active = false;
        rock.Destroy();
        _game.Step();
        _grid.Update();
        // Copies, so that the rebuild can't change what it is compared with.
        var patched = (_grid.LightBytes.ToArray(), _grid.DirectionBytes.ToArray());
        _grid.Rebuild();
        _grid.Update();

        Assert.NotEqual(before, _grid.Version);
        Assert.Equal(patched.Item1, _grid.LightBytes);
        Assert.Equal(patched.Item2, _grid.DirectionBytes);
    }

    [Fact]
    public void LightFadesWithDistanceAndStopsAtWalls()
    {
        var near = _grid.LightAt(new(2, 0, 0)).X;
        var far = _grid.LightAt(new(7, 0, 0)).X;
        var behindWall = _grid.LightAt(new(11, 0, 0)).X;
        // As far from the torch as the point behind the wall, so only the wall can explain the
        // darkness there.
        var asFarInTheOpen = _grid.LightAt(new(-11, 0, 0)).X;

        Assert.True(near > far && far > asFarInTheOpen && asFarInTheOpen > 0);
        Assert.Equal(0, behindWall);
    }

    private static GameObject Torch(float x, float z) => new("Torch", new(x, 2.5f, z)) { new FixedLight() };

    private static GameObject Rock(float x, float z) => new("Rock", new(x, 0, z)) { new ContactShade() };
}
