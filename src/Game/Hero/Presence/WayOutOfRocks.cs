using Torvik.Places;

namespace Torvik.Hero.Presence;

/// <summary>
/// Great rocks are hollow. A player who was squeezed into one, for example by a wardrobe with an order, comes out again
/// at the nearest place.
/// </summary>
public sealed class WayOutOfRocks : Component
{
    private const float SecondsBetweenLooks = .5f;

    /// <summary>World units from walkable ground within which a player can stand.</summary>
    private const float Beside = 1;

    /// <summary>World units from the middle of the greatest rock to its outside.</summary>
    private const float Reach = 9;
    private const int Ways = 16;
    private const float EyeHeight = 1;

    private PlayerFacade _player = null!;
    private float _untilLook;

    protected override void OnCreate() => _player = Need<PlayerFacade>();

    protected override void OnFrame()
    {
        _untilLook -= Time.Delta;
        if (_untilLook > 0)
            return;

        _untilLook = SecondsBetweenLooks;
        var place = Transform.Position;
        if (_player.Control.IsLocked || Game.Current.Navigation.Sample(place, Beside, out _) || !IsShutIn(place))
            return;
        if (Game.Current.Navigation.Sample(place, Reach, out var ground))
            _player.Warp(ground);
    }

    private static bool IsShutIn(Vector3 place)
    {
        var walls = Layers.Mask(WorldLayers.Walls);
        var eye = place + new Vector3(0, EyeHeight, 0);
        for (var i = 0; i < Ways; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / Ways);
            if (Game.Current.Physics.Ray(eye, new(sine, 0, cosine), Reach, walls) is null)
                return false;
        }
        return true;
    }
}
