/*
 * Checks that a siege at a place far out of the camera's sight raises the alarm once for a whole
 * row of blows, and once more after a pause.
 */
namespace Torvik.Content.Matches.Tests;

public sealed class NexusAlarmTests
{
    [Fact]
    public void ASiegeOutOfSightIsHeardOnce()
    {
        using var game = new TestGame();
        game.Add(new GameObject("Eye", at: new(0, 14, -14)) { new Camera() }).Transform.LookAt(default);
        var till = game.Add(new GameObject("Till", at: new(200, 0, 0))).Transform;
        game.Add(MatchMoments.Alarm("till", out var alarm));
        var heard = 0;
        alarm.Raised.Add(() => heard++);

        // Each blow comes when the sign of the last one has gone.
        Besiege();
        Assert.Equal(1, heard);

        game.RunFor(20);
        Besiege();
        Assert.Equal(2, heard);

        void Besiege()
        {
            // Four blows with 4 seconds after each make 16 seconds, and still count as one siege.
            for (var blow = 0; blow < 4; blow++)
            {
                alarm.Warn(till);
                game.RunFor(4);
                Assert.False(alarm.Anim.IsShown);
            }
        }
    }
}
