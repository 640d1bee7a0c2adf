namespace Torvik.Cameras.Tests;

public sealed class TimelineSpeedTests
{
    /// <param name="isQuick">True if the player has answered before the scene waits for it.</param>
    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 2)]
    public void ASceneWaitsForATalkUnlessThatIsOver(bool isQuick, double time)
    {
        using var game = new TestGame();
        var player = new TimelinePlayer { Timeline = new Timeline(10) };
        var speed = new TimelineSpeedManager();
        game.Add(new GameObject("Scene") { player, speed });
        player.Play();
        if (isQuick)
            speed.UnfreezeTimeline();
        game.RunFor(1);
        speed.FreezeTimeline();
        game.RunFor(1);
        Assert.Equal(time, player.Time, .1);

        if (!isQuick)
            speed.UnfreezeTimeline();
        game.RunFor(1);
        Assert.Equal(time + 1, player.Time, .1);
    }
}
