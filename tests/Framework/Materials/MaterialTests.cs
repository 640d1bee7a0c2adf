/*
 * Covers three ways in which renderers share or change their look: MaterialColorModificator runs a
 * gradient over rocks of one material, MaterialGroup changes several renderers at once and gives
 * their surfaces back, and StaticBatchingRoot joins still models into one. The tests read the
 * state of the renderers, after letting game time pass where it matters. Times and sizes are
 * simple enough to work out the expected values by hand.
 */
namespace Velmora.Tests;

public sealed class MaterialTests
{
    private static readonly Model Ore = new("Ore", static _ => new Mesh("Ore", [], []));
    /// <summary>
    /// Runs evenly from black to white, so with a Duration of 1 the red part equals the seconds
    /// passed.
    /// </summary>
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

        // The clock does not depend on the first rock: .5 + .4 gives .9 without it. At 1.5 the red
        // is .5 again, so the gradient does not stay at its end.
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
        // The change goes to a copy of ice: it keeps the white Emission, while ice itself stays at
        // 0. The two parts without a surface get one between them.
        Assert.Equal((.5f, Color.White, 0), (parts[0].Surface!.Dissolve, parts[0].Surface!.Emission, ice.Dissolve));
        Assert.Same(parts[2].Surface, parts[3].Surface);

        group.RestoreRenderers();
        Assert.Equal([ice, null, null], [parts[0].Surface, parts[2].Surface, parts[3].Surface]);
    }

    [Fact]
    public void WhatStandsStillBecomesOneModelInItsPlace()
    {
        using var game = new TestGame();
        var (cup, pot, hen) = (Thing("Cup", 1, 2), Thing("Pot", 3, 1), Thing("Hen", 50, 1));
        hen.GameObject.Add(new DontBatch());
        // Place, turn and scale all differ from the default, so a batch that left one out would
        // miss the expected box.
        var table = new GameObject("Table", at: new(10, 0, 5), turn: new(0, 90, 0))
        {
            cup.GameObject,
            pot.GameObject,
            hen.GameObject,
            new StaticBatchingRoot(),
        };
        table.Transform.LocalScale = new(2);
        game.Add(table);
        game.Step();

        var batch = Assert.Single(table.GetAllInChildren<MeshRenderer>(), one => one.IsActive && one != hen);
        Assert.False(cup.IsActive || pot.IsActive);
        Assert.True(hen.IsActive);
        // Moved after batching, so the batch must follow its root. The hidden cup and pot still
        // give their boxes to compare with.
        table.Transform.Position += new Vector3(0, 7, 0);
        var (least, most) = batch.WorldBox!.Value;
        Assert.Equal(Vector3.Min(cup.WorldBox!.Value.Least, pot.WorldBox!.Value.Least), least, Near);
        Assert.Equal(Vector3.Max(cup.WorldBox!.Value.Most, pot.WorldBox!.Value.Most), most, Near);

        // The quality Low has models of its own.
        Display.Current.Quality = Quality.Low;
        game.Step();
        var plain = Assert.Single(table.GetAllInChildren<MeshRenderer>(), one => one.IsActive && one != hen);
        Assert.NotSame(batch, plain);
        // Low has one triangle per thing, so cup and pot make 2; High has two each and makes 4.
        Assert.Equal(2, plain.Model!.Get(Detail.Low).TriangleCount);

        // The material is changed while the object is hidden.
        table.Active = false;
        // The change of quality meets a table that is switched off, so the right model must be
        // picked once it is back.
        Display.Current.Quality = Quality.High;
        table.Active = true;
        game.Step();
        var fine = Assert.Single(table.GetAllInChildren<MeshRenderer>(), one => one.IsActive && one != hen);
        Assert.Equal(4, fine.Model!.Get(Detail.High).TriangleCount);

        static bool Near(Vector3 one, Vector3 other) => Vector3.Distance(one, other) < .001f;

        static MeshRenderer Thing(string name, float at, float size)
        {
            var look = new MeshRenderer { Model = new Model(name, detail => Triangles(detail, size)) };
            _ = new GameObject(name, at: new(at, 0, 0), turn: new(0, 0, 90)) { look };
            return look;
        }

        static Mesh Triangles(Detail detail, float size) =>
            new(
                "Triangles",
                [new(), new() { Position = new(size, 0, 0) }, new() { Position = new(0, size, size) }],
                detail == Detail.Low ? [0, 1, 2] : [0, 1, 2, 0, 2, 1]
            );
    }
}
