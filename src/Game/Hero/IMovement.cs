namespace Torvik.Hero;

/// <summary>Whatever walks a character: the player's stick, a bot's thoughts.</summary>
public interface IMovement
{
    bool Enabled { get; set; }
    bool IsMoving { get; }
    PlayerLookAtMode CurrentLookAtMode { get; }

    /// <summary>The stick: x to the right, y up in the picture.</summary>
    Vector2 MoveDirection { get; }

    /// <summary>The way that it wants to go over the ground, of length 1; none while it stands.</summary>
    Vector3 Way { get; }

    /// <summary>Whether it turns to the closest enemy.</summary>
    bool AimTarget { get; set; }

    void SetLookAtMode(PlayerLookAtMode mode);

    /// <summary>Puts the character somewhere else at once.</summary>
    void Warp(Vector3 position);
}
