namespace Torvik.Hero.Presence;

/// <summary>
/// The volumes in which the player was when it was lifted out of the world. They don't notice that a collider leaves when it is
/// switched off. Without this a camp would go on fighting, and a door would not open the next time.
/// </summary>
public sealed class VolumesAround
{
    /// <summary>A volume within this distance may have the player in it.</summary>
    private const float Reach = 1.5f;

    private readonly List<Collider> _volumes = [];
    private readonly List<Collider> _here = [];
    private readonly PlayerFacade _player;

    public VolumesAround(PlayerFacade player)
    {
        _player = player;
        Game.Current.Physics.Overlap(player.Transform.Position, Reach, _volumes);
    }

    /// <summary>The player has gone with its scene, and was never let go.</summary>
    public bool IsOver => !_player.Exists();

    /// <summary>Tells those in which the player is no more. For that its collider is switched on.</summary>
    public void Leave()
    {
        // Not by reach: whoever is let go beside a volume touches it no more, and would never be seen to leave it.
        var body = _player.CharacterController;
        var middle = _player.Transform.Position + body.Centre;
        var half = new Vector3(0, body.Height / 2 - body.Radius, 0);
        Game.Current.Physics.OverlapCapsule(middle - half, middle + half, body.Radius, _here);
        for (var i = _volumes.Count - 1; i >= 0; i--)
        {
            var volume = _volumes[i];
            if (_here.Contains(volume))
                continue;

            _volumes.RemoveAt(i);
            if (!volume.Exists())
                continue;
            // Whoever is switched off is nobody to them.
            _player.Movement.EnableCharacterController();
            foreach (var trigger in volume.GetAll<Trigger>())
                trigger.ForceTriggerExit(_player.CharacterController);
        }
    }
}
