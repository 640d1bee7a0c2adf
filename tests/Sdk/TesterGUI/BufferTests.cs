/*
 * Checks that a Buffer of four drops its oldest values first and wraps its index.
 */
using Orlith.TesterGUI;

namespace Orlith.Tests;

public sealed class BufferTests
{
    [Theory]
    [InlineData(3, new[] { 1, 2, 3 }, 0)]
    [InlineData(4, new[] { 1, 2, 3, 4 }, 4)]
    [InlineData(5, new[] { 2, 3, 4, 5 }, 5)]
    [InlineData(9, new[] { 6, 7, 8, 9 }, 9)]
    public void TheLatestValuesStayTheOldestFirst(int added, int[] kept, int atItsEnd)
    {
        var buffer = new Buffer<int>(4);
        for (var value = 1; value <= added; value++)
            buffer.Add(value);

        Assert.Equal(kept, buffer);
        // After nine values it holds 6 to 9: -1 and 3 give 9, and 4 wraps to 6.
        Assert.Equal((atItsEnd, atItsEnd, kept[0]), (buffer[-1], buffer[3], buffer[4]));

        buffer.Clear();
        Assert.Equal((0, 0, added), (buffer.Count, buffer[0], buffer.LastAddedValue));
    }
}
