namespace Torvik.Hero;

/// <summary>Brings the player back after death or a fall out of the world.</summary>
public interface IPlayerRespawnBehaviour
{
    /// <summary>Where the player comes back; null for the usual place.</summary>
    Vector3? CustomSpawnPoint { get; set; }

    /// <summary>Seconds until the player is back; 0 while he is on his feet.</summary>
    float SecondsLeft { get; }

    event Action? Respawned;

    /// <param name="customDelay">Seconds until he is back; 0 or less for the usual time.</param>
    /// <param name="restoreHealth">False keeps the health as it is.</param>
    /// <returns>Done when the player is back.</returns>
    Job Respawn(float customDelay, bool restoreHealth);
}
