/*
 * Checks that SimpleIdValidator replaces missing and repeated ids with numbers from a counter, and
 * returns whether it had to change any.
 */
namespace Velmora.Tests;

public sealed class SimpleIdTests
{
    private sealed class Ticket : ISimpleId
    {
        public int Id { get; set; }
    }

    [Fact]
    public void EverybodyGetsANumberOfHisOwn()
    {
        Ticket[] tickets = [new(), new() { Id = 5 }, new() { Id = 5 }];
        var counter = 10;

        Assert.True(SimpleIdValidator.Validate(tickets, ref counter));
        // The id 0 becomes 10, the first 5 stays, and the second becomes 11, which leaves the
        // counter at 12.
        Assert.Equal([10, 5, 11], tickets.Select(static ticket => ticket.Id));
        Assert.Equal(12, counter);
        Assert.False(SimpleIdValidator.Validate(tickets, ref counter));
    }

    [Fact]
    public void ANumberThatSomebodyHasIsGivenToNobodyElse()
    {
        Ticket[] tickets = [new(), new() { Id = 1 }, new() { Id = 2 }];
        var counter = 1;

        SimpleIdValidator.Validate(tickets, ref counter);

        // The counter offers 1 and 2, but later tickets hold them, so the first gets 3.
        Assert.Equal([3, 1, 2], tickets.Select(static ticket => ticket.Id));
    }
}
