namespace Torvik.Hero;

/// <summary>Brings the player back after death or a fall out of the world.</summary>
public interface IPlayerRespawnBehaviour
{
    /// <summary>Null for the usual place.</summary>
    Vector3? CustomSpawnPoint { get; set; }

    /// <summary>Until it is back; 0 while it is on its feet.</summary>
    float SecondsLeft { get; }

    event Action? Respawned;

    /// <param name="customDelay">Seconds; the usual ones if it isn't above 0.</param>
    /// <param name="restoreHealth">False keeps the health as it is.</param>
    /// <returns>Completes when the player is back.</returns>
    Job Respawn(float customDelay, bool restoreHealth);
}
