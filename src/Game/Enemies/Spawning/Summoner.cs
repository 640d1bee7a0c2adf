namespace Torvik.Enemies.Spawning;

/// <summary>
/// An enemy that calls others. As long as it is there, a light flies from it to each place where one of them is to
/// appear.
/// </summary>
public sealed class Summoner : Component
{
    private FlyAnimation? _light;

    /// <summary>The pool of the lights: objects with a <see cref="FlyAnimation"/>.</summary>
    public required PoolData Lights { get; init; }

    /// <summary>Raised when a light sets off.</summary>
    public Signal OnCall { get; } = [];

    /// <summary>Raised when a light has come to where an enemy appears.</summary>
    public Signal OnArrived { get; } = [];

    /// <summary>True while a light is on its way.</summary>
    public bool IsCalling => _light is not null;

    /// <summary>
    /// Sends a light to a place. Another light that is still on its way goes out: in a match a call may come a moment
    /// early.
    /// </summary>
    public void Call(Vector3 place, Action arrived)
    {
        Recall();
        _light = Pools.Get<FlyAnimation>(Lights, at: Transform.Position);
        OnCall.Raise();
        _light.Play(
            Transform.Position,
            place,
            () =>
            {
                Recall();
                OnArrived.Raise();
                arrived();
            }
        );
    }

    /// <summary>Puts out the light that is on its way.</summary>
    public void Recall()
    {
        if (_light is { } light)
            Pools.TryReturn(Lights, light);
        _light = null;
    }
}
