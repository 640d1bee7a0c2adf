namespace Torvik.Hero;

/// <summary>The parameters that the player's animator controllers go by.</summary>
public static class PlayerAnimatorHashes
{
    public static readonly AnimBool TurboMode = new("Turbo Mode");
    public static readonly AnimInt Id = new("ID");
    public static readonly AnimTrigger Change = new("Change");

    /// <summary>Forwards.</summary>
    public static readonly AnimFloat MoveAxisY = new("MoveAxisY");

    /// <summary>To the right; only those who look at their enemy step aside.</summary>
    public static readonly AnimFloat MoveAxisX = new("MoveAxisX");

    public static readonly AnimBool Attacking = new("Attacking");
    public static readonly AnimFloat TurboModeSpeed = new("Turbo Mode Speed", 1);
    public static readonly AnimFloat AttackSpeedMultiplier = new("Attack Speed Multiplier", 1);
    public static readonly AnimBool Stunned = new("Stunned");
    public static readonly AnimFloat MovementSpeedMultiplier = new("MovmentSpeedMultiplier", 1);
    public static readonly AnimFloat ForceWorkingOnPlayer = new("Force applied to player");

    /// <summary>Up into the light, and held there: the player lands as soon as it is no longer set.</summary>
    public static readonly AnimBool Jump = new("Jump");

    /// <summary>Thrown through the air: the player touches down as soon as it is no longer set.</summary>
    public static readonly AnimBool Flying = new("Flying");

    public static readonly AnimInt IdleMode = new("IdleMode");

    /// <summary>Lets the free hand empty a cup, whatever the rest of the body does.</summary>
    public static readonly AnimTrigger Sip = new("Sip");

    /// <summary>Lets the free hand pull a lever before the body.</summary>
    public static readonly AnimTrigger Pull = new("Pull");

    /// <summary>The state of the dead.</summary>
    public const string Death = "Death";

    /// <summary>The state of whoever is thrown.</summary>
    public const string Fly = "Fly";

    /// <summary>The state of whoever is shoved.</summary>
    public const string Stagger = "Stagger";

    /// <summary>The state of winners.</summary>
    public const string Cheer = "Cheer";

    /// <summary>The state of whoever comes round.</summary>
    public const string GetUp = "Get Up";
}
