/*
 * Builds the timeline in which the Landlady is found reading, takes her glasses off, speaks and
 * comes down to where she fights. Build makes the player and three cameras first, then one
 * Timeline that changes cameras, moves the figure and plays animator states by name. The figure
 * needs an Animator and Belongings, as LandladyFigure gives it.
 */
using Torvik.Bosses;
using Torvik.Content.Halls;

namespace Torvik.Content.Bosses;

/// <summary>She reads in her nest. Somebody has come in: first the eyes, then the glasses come off.</summary>
internal static class LandladyEntrance
{
    private const double LooksUp = .7;
    private const double Speaks = .9;
    private const double GetsUp = 5.2;
    /// <summary>
    /// She arrives .5 earlier, at 6.4, so her way down takes 1.2 seconds and she then stands still.
    /// </summary>
    private const double End = 6.9;

    /// <summary>Where she sits, seen from where she fights.</summary>
    private static readonly Vector3 Nest = new(0, .9f, -6);

    public static GameObject Build(GameObject figure, BossVoice voice)
    {
        var player = new TimelinePlayer();
        var scene = new GameObject("Entrance")
        {
            player,
            HallReveal.Shot(new(-6, 9.5f, 9), new(0, 4, -6)).Out(out VirtualCamera nest),
            HallReveal.Shot(new(3.2f, 8.6f, 11), new(0, 6.7f, -6)).Out(out VirtualCamera face),
            HallReveal.Shot(new(5, 11, 19), new(0, 4, 0)).Out(out VirtualCamera floor),
        };
        // The second Nest key, at GetsUp, holds her in place; without it she would drift from the
        // first second.
        player.Timeline = new Timeline(End)
        {
            new CameraTrack
            {
                { 0, Speaks, nest, .4f },
                { Speaks, GetsUp, face, .7f },
                { GetsUp, End, floor, .8f },
            },
            new TransformTrack("Lady", figure)
            {
                { 0, Nest },
                { GetsUp, Nest },
                { End - .5, default },
                { End, default },
            },
            new SignalTrack
            {
                { 0, () => Read(figure) },
                { LooksUp, () => figure.Need<Animator>().Play("TakesGlassesOff", fade: .3f) },
                { Speaks, () => voice.Say("talk_ashworth_1") },
                // When she gets up, the words would hang in front of her face.
                { GetsUp, voice.Hush },
                { GetsUp, () => figure.Need<Animator>().Play("GetsUp", fade: .2f) },
            },
        };
        return scene;
    }

    /// <summary>
    /// The Reads state shows only the lease, so the glasses that she takes off next have to be
    /// shown here.
    /// </summary>
    private static void Read(GameObject figure)
    {
        figure.Need<Belongings>().ShowThing(Ashworth.Glasses.Name);
        figure.Need<Animator>().Play("Reads");
    }
}
