/*
 * Picks random places in a match for MatchDigger to walk to, and keeps each for up to 30 seconds
 * before it draws again.
 */
using Torvik.Enemies;
using Torvik.Hero;
using Torvik.Multiplayer;
using Torvik.StandingStill;

namespace Bench.Play;

/// <summary>The whims of a player who wants to have been everywhere, whatever the match is about.</summary>
internal sealed class MatchWhims(Game game)
{
    private const float LongestStay = 30;

    private Vector3? _place;
    private double _until;

    public Vector3? Follow(PlayerFacade me)
    {
        if (Time.Now < _until)
            return _place;
        _until = Time.Now + game.Random.NextDouble() * LongestStay;
        IReadOnlyList<Component> places = game.Random.Next(5) switch
        {
            0 or 1 => game.Scenes.FindAll<MultiplayerRock>(),
            2 => game.Scenes.FindAll<UiTrigger>(),
            3 => game.Scenes.FindAll<Enemy>(),
            _ => game.Scenes.FindAll<NexusBuilding>(),
        };
        // The position is copied once, so he doesn't follow an enemy that walks on. If nothing was
        // found, null is kept just as long.
        return _place = places.Count == 0 ? null : places[game.Random.Next(places.Count)].Transform.Position;
    }
}
