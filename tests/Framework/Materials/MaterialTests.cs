namespace Velmora.Tests;

public sealed class MaterialTests
{
    private static readonly Model Ore = new("Ore", static _ => new Mesh("Ore", [], []));
    private static readonly Gradient Heat = new((0, Color.Black), (1, Color.White));

    private static MeshRenderer Rock(TestGame game, bool isIndependent = false)
    {
        var look = new MeshRenderer { Model = Ore };
        game.Add(
            new GameObject("Rock")
            {
                new MaterialColorModificator
                {
                    Material = Ore,
                    Gradient = Heat,
                    Duration = 1,
                    UseIndependentMaterial = isIndependent,
                },
                look,
            }
        );
        return look;
    }

    [Fact]
    public void RocksOfOneOreChangeTogetherAlsoWhenTheFirstIsGone()
    {
        using var game = new TestGame();
        var (first, second, alone) = (Rock(game), Rock(game), Rock(game, isIndependent: true));
        game.RunFor(.5f);
        Assert.Same(first.Surface, second.Surface);
        Assert.NotSame(first.Surface, alone.Surface);
        Assert.Equal(.5f, second.Surface!.Color.R, .1f);

        first.GameObject.Destroy();
        game.RunFor(.4f);
        Assert.Equal(.9f, second.Surface!.Color.R, .1f);
        game.RunFor(.6f);
        Assert.Equal(.5f, second.Surface!.Color.R, .1f);

        second.GameObject.Active = false;
        Assert.Null(second.Surface);
    }

    [Fact]
    public void AGroupIsChangedTogetherAndGetsItsOwnSurfacesBack()
    {
        using var game = new TestGame();
        var ice = new Surface { Emission = Color.White };
        MeshRenderer[] parts = [new() { Surface = ice }, new() { Surface = ice }, new(), new()];
        foreach (var part in parts)
            game.Add(part);
        var group = new MaterialGroup(parts);

        parts[1].GameObject.Destroy();
        group.SetProperty(static surface => surface.Dissolve = .5f);
        Assert.Equal((.5f, Color.White, 0), (parts[0].Surface!.Dissolve, parts[0].Surface!.Emission, ice.Dissolve));
        Assert.Same(parts[2].Surface, parts[3].Surface);

        group.RestoreRenderers();
        Assert.Equal([ice, null, null], [parts[0].Surface, parts[2].Surface, parts[3].Surface]);
    }
}
