namespace Torvik.Hero.Presence;

/// <summary>
/// The triggers in which the player was when he was lifted out of the world. They don't notice that a collider leaves
/// when it is switched off. Without this class a camp would go on fighting, and a door would not open the next time.
/// </summary>
public sealed class VolumesAround
{
    /// <summary>World units. A trigger within this distance may have the player in it.</summary>
    private const float Reach = 1.5f;

    private readonly List<Collider> _volumes = [];
    private readonly List<Collider> _here = [];
    private readonly PlayerFacade _player;

    public VolumesAround(PlayerFacade player)
    {
        _player = player;
        Game.Current.Physics.Overlap(player.Transform.Position, Reach, _volumes);
    }

    /// <summary>True if the player has gone with his scene, and was never let go.</summary>
    public bool IsOver => !_player.Exists();

    /// <summary>Tells the triggers that the player has left. His collider is switched on for that.</summary>
    public void Leave()
    {
        // The reach doesn't count here. A player who is let go beside a trigger doesn't touch it any more, and it would
        // never notice that he leaves.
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
            // Triggers ignore a collider that is switched off.
            _player.Movement.EnableCharacterController();
            foreach (var trigger in volume.GetAll<Trigger>())
                trigger.ForceTriggerExit(_player.CharacterController);
        }
    }
}
