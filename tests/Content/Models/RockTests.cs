/*
 * Compares Pennystone rocks 0 to 3 with fixed numbers of parts and places of ore; the places are
 * zero-based part indices, so rock 0 has 7 parts with ore in 2, 4 and 6.
 */
namespace Torvik.Content.Models.Tests;

public class RockTests
{
    [Theory]
    [InlineData(0, 7, new[] { 2, 4, 6 })]
    [InlineData(1, 8, new[] { 1, 4, 7 })]
    [InlineData(2, 9, new[] { 2, 4, 6, 8 })]
    [InlineData(3, 10, new[] { 1, 4, 7, 9 })]
    public void EachRockHasItsPartsAndOreWhereTheRulesCountIt(int kind, int parts, int[] ore)
    {
        var rock = Ores.Pennystone.Rocks[kind];

        Assert.Equal(parts, rock.Parts.Count);
        Assert.Equal(ore, Enumerable.Range(0, parts).Where(part => rock.Parts[part].HasOre));
        Assert.All(rock.Parts, part => Assert.InRange(part.Model.Get(Detail.Low).TriangleCount, 4, 200));
    }
}
