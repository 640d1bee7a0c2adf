/*
 * Checks the containers that keep plain objects for reuse, and the helpers that pass arguments on
 * to a new object. Pool hands out the last item first; LightweightContainer calls its factory when
 * nothing is free; Container also lists what is in use and what is free. FuncFactory and
 * AddConstructableComponent must bring each argument to its own place.
 */
namespace Velmora.Tests;

public sealed class ContainerTests
{
    [Fact]
    public void APoolHandsOutWhatCameLast()
    {
        var pool = new Pool<string>();
        Assert.False(pool.TryPop(out _));
        Assert.Throws<ArgumentOutOfRangeException>(() => pool.Pop());

        foreach (var item in (string[])["a", "b", "c"])
            pool.Push(item);

        Assert.Equal(("a", "abc"), (pool[0], string.Concat(pool)));
        Assert.Equal("cba", string.Concat(pool.Pop(), pool.Pop(), pool.Pop()));
    }

    [Fact]
    public void WhatComesBackIsUsedAgainAsItIs()
    {
        var made = new List<string>();
        var container = new LightweightContainer<Box, int, string>(
            (size, colour) =>
            {
                made.Add($"{size} {colour}");
                return new Box();
            }
        );

        var first = container.Resolve(3, "red");
        container.Push(first);

        // The arguments matter only to a new box. A returned one is handed out as it is, so "4
        // blue" is never made.
        Assert.Same(first, container.Resolve(4, "blue"));
        Assert.NotSame(first, container.Resolve(5, "green"));
        Assert.Equal(["3 red", "5 green"], made);
    }

    [Fact]
    public void AContainerKnowsWhichObjectsAreInUse()
    {
        var container = new Container<Box>(static () => new Box());
        var (first, second) = (container.Resolve(), container.Resolve());

        container.Push(first);
        var stranger = new Box();
        // A box that the container did not make is taken in as well, and as the last one pushed it
        // is the next handed out.
        container.Push(stranger);

        Assert.Equal([second], container.Active);
        Assert.Equal([first, stranger], container.Pooled);
        Assert.Same(stranger, container.Resolve());
        Assert.Equal([second, stranger], container.Active);
    }

    /// <summary>Tests zero to sixteen arguments, in order. The compiler writes the calls.</summary>
    [Fact]
    public void ArgumentsArriveInTheirOrder()
    {
        using var game = new TestGame();
        var node = game.Add(new GameObject("Shelf"));

        // The type arguments choose the Construct: none gives "plain", int and string give "2
        // oak".
        node.AddConstructableComponent<Shelf>();
        node.AddConstructableComponent<Shelf, int, string>(2, "oak");
        // The first type is the result, the other sixteen are the parameters. No two neighbours in
        // the call carry the same digit, so a swap of neighbours would show.
        var many = new FuncFactory<
            string,
            int,
            int,
            int,
            int,
            int,
            int,
            int,
            int,
            int,
            int,
            int,
            int,
            int,
            int,
            int,
            int
        >(
            static (a, b, c, d, e, f, g, h, i, j, k, l, m, n, o, p) =>
                $"{a}{b}{c}{d}{e}{f}{g}{h}{i}{j}{k}{l}{m}{n}{o}{p}"
        );

        Assert.Equal(["plain", "2 oak"], node.GetAll<Shelf>().Select(static shelf => shelf.Made));
        Assert.Equal("1234567891234567", many.Create(1, 2, 3, 4, 5, 6, 7, 8, 9, 1, 2, 3, 4, 5, 6, 7));
    }

    private sealed class Box;

    private sealed class Shelf : Component, IConstructable<Shelf>, IConstructable<Shelf, int, string>
    {
        public string Made = "";

        public Shelf Construct()
        {
            Made = "plain";
            return this;
        }

        public Shelf Construct(int param, string param1)
        {
            Made = $"{param} {param1}";
            return this;
        }
    }
}
