namespace Torvik.Hero;

/// <summary>Moves a character: by the player's stick, or as a bot wants.</summary>
public interface IMovement
{
    bool Enabled { get; set; }
    bool IsMoving { get; }
    PlayerLookAtMode CurrentLookAtMode { get; }

    /// <summary>The direction of the stick: x to the right, y up in the picture.</summary>
    Vector2 MoveDirection { get; }

    /// <summary>
    /// The direction over the ground in which the character wants to go, of length 1; zero while it stands.
    /// </summary>
    Vector3 Way { get; }

    /// <summary>True if it turns to the closest enemy.</summary>
    bool AimTarget { get; set; }

    void SetLookAtMode(PlayerLookAtMode mode);

    /// <summary>Puts the character somewhere else at once.</summary>
    void Warp(Vector3 position);
}
