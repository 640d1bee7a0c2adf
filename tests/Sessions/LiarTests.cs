/*
 * Lets thousands of lying visitors into one hall in turn, while two honest players share things in
 * a session there. Run steps the honest peers and then the hall, Say delivers a lie and records
 * what it cost, and Disturb joins the two. Afterwards the honest players must still be in, agree
 * on their state and be the hall's last visitors.
 */
namespace Sessions.Tests;

public sealed class LiarTests
{
    /// <summary>If the server trusts a game in the wrong place, this test should find it first.</summary>
    [Fact]
    public void WhateverStrangersSayTheHallLivesAndHonestPlayersAgree()
    {
        const int Visits = 4000;
        const int MostMessages = 60;
        const int MostBytesOfMessage = 10_000_000;

        // A message of the liar might start something that never ends.
        var patience = TimeSpan.FromMinutes(2);
        var hall = new SessionHall { SecondsToReturn = 2 };
        var random = new Random(7);
        var liar = new Liar(random);
        Peer[] honest = [new(new InnerLink(hall)) { HearsLies = true }, new(new InnerLink(hall)) { HearsLies = true }];
        foreach (var peer in honest)
        {
            peer.Session.Enter(new() { Lobby = "coop", MostPlayers = SessionHall.MostPlayers });
            Run(2);
            peer.Share(LeaveRule.Hold);
            peer.Share();
        }
        var dearest = 0L;
        // Wait gives false when the time is up, and throws if Disturb has thrown.
        Assert.True(Task.Run(Disturb).Wait(patience));
        Assert.InRange(dearest, 0, MostBytesOfMessage);

        // Liars who have only fallen silent are put out, and nobody waits for them for ever.
        Run(SessionHall.TicksPerSecond * 70);
        Assert.Equal((honest.Length, 1), (hall.Visitors, hall.Sessions));
        Assert.All(honest, static peer => Assert.Null(peer.End));
        Assert.Equal(honest[0].State, honest[1].State);

        void Disturb()
        {
            // The next visitor gets the token of the last one, so he may try to pass for him.
            byte[] token = [];
            for (var visit = 0; visit < Visits; visit++)
            {
                var vandal = new Peer(new InnerLink(hall)) { HearsLies = true };
                Say(vandal, liar.Request(honest[0].Session.Name, token));
                for (var left = random.Next(MostMessages); left > 0 && vandal.End is null; left--)
                {
                    vandal.Session.Receive();
                    Say(vandal, liar.Message(vandal.Session));
                    if (left % 4 == 0)
                        Run(1);
                }
                token = vandal.Session.Token;
                // About one vandal in twenty is left undisposed. The hall has to put him out by
                // itself during the 70 seconds after the visits.
                if (random.Next(20) > 0)
                    vandal.Dispose();
            }
        }

        void Say(Peer vandal, ReadOnlySpan<byte> message)
        {
            // Counts the allocations of this thread alone, so it measures what happens within Send
            // itself.
            var before = GC.GetAllocatedBytesForCurrentThread();
            vandal.Connection.Send(message, isReliable: true);
            dearest = Math.Max(dearest, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        void Run(int ticks)
        {
            for (; ticks > 0; ticks--)
            {
                foreach (var peer in honest)
                    peer.Step();
                hall.Advance();
            }
        }
    }
}
