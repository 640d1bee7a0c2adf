using Oskel;
using Torvik.Hero;
using Torvik.StandingStill;

namespace Torvik.Rover;

/// <summary>The rover. He comes out of the ground, sells bottles, and goes back into the ground.</summary>
public sealed class RoverNPC : Component
{
    private const float Depth = 3.6f;
    private const float SecondsToDig = .7f;

    /// <summary>The distance at which the rover leaves: a player who is this far away does not want anything.</summary>
    private const float Patience = 13;

    private Vector3 _before;
    private bool _isOut;

    /// <summary>The whole rover, who moves up and down.</summary>
    public required GameObject Body { get; init; }

    /// <summary>The place in front of him where the player buys.</summary>
    public required UiTrigger Place { get; init; }
    public required ParticleSystem Dirt { get; init; }
    public OskelSoundSourceCompatibilityWrapper? Sound { get; set; }

    public void Show(Vector3 spot, Vector3 player)
    {
        Body.Active = true;
        Transform.Position = spot;
        Transform.Rotation = Angles.Look((player - spot).Flat());
        Body.Transform.LocalPosition = new(0, -Depth, 0);
        Body.Transform.LocalMoveTo(Vector3.Zero, SecondsToDig).SetEase(Ease.OutBack);
        _isOut = true;
        // A place doesn't notice players in its first moment, and a player who walked in then isn't noticed later
        // either. So it spends that moment out of reach.
        Place.Transform.LocalPosition = new(_before.X, -Depth, _before.Z);
        Place.GameObject.Active = true;
        Dig();
    }

    public void Hide()
    {
        _isOut = false;
        Place.GameObject.Active = false;
        Dig();
        Body.Transform.LocalMoveTo(new(0, -Depth, 0), SecondsToDig).SetEase(Ease.InBack).OnComplete(Vanish);
    }

    protected override void OnCreate() => _before = Place.Transform.LocalPosition;

    protected override void OnFrame()
    {
        if (Place.CanEnter)
            Place.Transform.LocalPosition = _before;
        if (
            _isOut
            && PlayerFacade.Instance is { } player
            && Vectors.FlatDistance(player.Transform.Position, Transform.Position) > Patience
        )
            RoverSpawner.Instance?.Hide();
    }

    private void Vanish() => Body.Active = false;

    private void Dig()
    {
        Dirt.Play();
        Sound.OrNull()?.PlaySound();
    }
}
