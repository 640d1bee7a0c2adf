/*
 * Checks how ServerDateTimeService takes the time from a simulated server, keeps it running
 * between answers and treats wrong clocks and bad replies. Each test of the service makes a
 * TestGame, sets up the handset's TimeServer where it matters, and calls Start, which configures
 * and starts the services. Answers arrive only while the game runs, so the tests wait with Await
 * before they look. One test leaves the service out and feeds raw NTP bytes to the reader.
 */
using System.Buffers.Binary;
using Device;
using Orlith.ServerTime;

namespace Orlith.Tests;

public sealed class ServerTimeTests
{
    private static ServerDateTimeService Start(string settings = "{}")
    {
        // The settings become the core_time node. They have to be in place before Initialize,
        // which starts the service with them.
        Core.UseConfig(new Config(Json.GetPropertyTreeFromJson($$"""{ "core_time": {{settings}} }""")));
        Core.UseServices(typeof(IMonoBehaviourHostService), typeof(ServerDateTimeService));
        Core.Initialize();
        return Core.GetService<ServerDateTimeService>()!;
    }

    [Fact]
    public void TheTimeComesFromTheServerAndRunsOnWithTheGame()
    {
        using var game = new TestGame();
        var noon = new DateTime(2031, 3, 7, 12, 0, 0, 500, DateTimeKind.Utc);
        Handset.Current.TimeServer.Clock = () => noon;
        var service = Start();
        Assert.Equal(DateTime.MinValue, service.Current);

        game.Await(() => service.WasReceived);
        Assert.Equal(noon, service.Received, TimeSpan.FromMilliseconds(1));
        var before = service.Current;
        // The server's clock stands still at noon, so these thirty seconds can come only from the
        // running of the game.
        game.RunFor(30);

        Assert.Equal(30, (service.Current - before).TotalSeconds, 0.1);
    }

    [Fact]
    public void AClockThatIsSetBackDoesNotTurnBackTheTime()
    {
        using var game = new TestGame();
        var time = new DateTime(2031, 3, 7, 12, 0, 0, DateTimeKind.Utc);
        Handset.Current.TimeServer.Clock = () => time;
        var service = Start();
        game.Await(() => service.WasReceived);

        // The server's clock reads this variable at each request, so the next answer is 4 March.
        // The service must stay on the 7th.
        time = time.AddDays(-3);
        var isDone = false;
        service.RefreshDateTimeFromServer(() => isDone = true);

        game.Await(() => isDone);
        Assert.Equal(7, service.Current.Day);
    }

    [Fact]
    public void WhatWasPlayedBeforeTheClockWasSetBackHasPassed()
    {
        using var game = new TestGame();
        var time = new DateTime(2031, 3, 7, 12, 0, 0, DateTimeKind.Utc);
        Handset.Current.TimeServer.Clock = () => time;
        var service = Start();
        game.Await(() => service.WasReceived);
        var first = service.Received;

        game.Idle(1.5f);
        time = time.AddHours(-1);
        service.RefreshDateTimeFromServer();

        game.Await(() => !service.IsDateTimeRequestPending);
        // The server now says an hour less, yet the 1.5 seconds of play must count; 0.1 is left as
        // tolerance.
        Assert.True(service.Received >= first.AddSeconds(1.4));
    }

    /// <param name="clock">The day that the machine's clock shows at each start of the game.</param>
    /// <param name="time">The day that the game believes it to be.</param>
    [Theory]
    [InlineData(new[] { 0, 30, 0, 1, 3 }, new[] { 0, 30, 30, 31, 33 })]
    [InlineData(new[] { 0, 30, 0, 40 }, new[] { 0, 30, 30, 40 })]
    [InlineData(new[] { 0, -9000, -8999, 2 }, new[] { 0, 0, 1, 2 })]
    [InlineData(new[] { 0, 30, -9000, 2 }, new[] { 0, 30, 30, 37 })]
    public void AClockThatWasWrongNeitherStopsTheTimeNorLetsItLeap(int[] clock, int[] time)
    {
        using var outer = new TestGame();
        var folders = Application.Folders;
        var first = new DateTime(2031, 3, 7, 12, 0, 0, DateTimeKind.Utc);
        var told = new List<int>();
        foreach (var day in clock)
        {
            using var game = new TestGame();
            // Each start gets the folders of the outer game, so that what one start has stored is
            // there for the next.
            Application.Folders = folders;
            Handset.Current.TimeServer.Clock = () => first.AddDays(day);
            var service = Start();
            game.Await(() => service.WasReceived);
            // In the first row the clock falls from 30 to 0 and the time stays at 30; the clock's
            // next steps of 1 and 2 days then give 31 and 33. A clock ahead of the time is taken
            // as it is, as with 40. In the last row the clock leaps 9002 days to 2, still behind
            // 30, and the time gains only 7.
            told.Add((service.Received - first).Days);
            game.Game.Quit();
        }
        Assert.Equal(time, told);
    }

    [Fact]
    public void AMachineThatHasSleptWithTheGameOpenLearnsTheTimeAnew()
    {
        using var game = new TestGame();
        var evening = new DateTime(2031, 3, 7, 22, 0, 0, DateTimeKind.Utc);
        Handset.Current.TimeServer.Clock = () => evening;
        var service = Start("""{ "updateOnBackFromBackground": true }""");
        game.Await(() => service.WasReceived);

        evening = evening.AddHours(9);
        // No frames run for these nine hours; only the clocks move on, as when a machine sleeps.
        // 22:00 becomes 07:00 on the 8th.
        game.Game.Clock.Utc += TimeSpan.FromHours(9);

        game.Await(() => service.Current.Day == 8);
    }

    [Theory]
    [InlineData(TimeServerFault.CutShort)]
    [InlineData(TimeServerFault.ZeroTime)]
    [InlineData(TimeServerFault.Refuses)]
    public void AnAnswerThatIsNoTimeIsNotTaken(TimeServerFault fault)
    {
        using var game = new TestGame();
        var server = Handset.Current.TimeServer;
        server.Fault = fault;
        var service = Start("""{ "startupRetryInterval": 0.1 }""");
        var failures = 0;
        service.NtpFailed += () => failures++;

        // A second failure shows that the service tries again by itself, which the recovery below
        // depends on.
        game.Await(() => failures > 1);
        Assert.False(service.WasReceived);

        server.Fault = TimeServerFault.None;
        game.Await(() => service.WasReceived);
    }

    [Theory]
    [InlineData(3_913_056_000, 0x8000_0000, "2024-01-01T00:00:00.500")]
    [InlineData(0x0000_0010, 0, "2036-02-07T06:28:32.000")]
    public void SecondsOfBothErasAreRead(uint seconds, uint fraction, string expected)
    {
        var reply = new byte[48];
        (reply[0], reply[1]) = (0x24, 1);
        // NTP counts seconds from 1900 in 32 bits, which wrap on 2036-02-07 at 06:28:16. A count
        // of 16 therefore means 06:28:32 on that day. The fraction is in parts of 2^32, so
        // 0x80000000 is half a second.
        BinaryPrimitives.WriteUInt32BigEndian(reply.AsSpan(40), seconds);
        BinaryPrimitives.WriteUInt32BigEndian(reply.AsSpan(44), fraction);

        Assert.Equal(expected, NtpServerTimeRequest.Read(reply).ToString("yyyy-MM-ddTHH:mm:ss.fff"));
    }

    [Fact]
    public void TriesWithoutAPauseDoNotStopTheGame()
    {
        using var game = new TestGame();
        var service = Start("""{ "manualRetryInterval": 0, "manualRequestRetryAttempts": 1000 }""");
        game.Await(() => service.WasReceived);
        var failures = 0;
        service.NtpFailed += () => failures++;
        Web.HasNetwork = false;

        service.RefreshDateTimeFromServer();
        game.RunFor(1);

        // A thousand tries are allowed with no pause between them. At most ten in one second shows
        // that they are spread over the frames.
        Assert.InRange(failures, 2, 10);
    }
}
