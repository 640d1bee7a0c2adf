namespace Torvik.Hero;

/// <summary>The parameters and states that the player's animator controllers have in common.</summary>
public static class PlayerAnimatorHashes
{
    public static readonly AnimBool TurboMode = new("Turbo Mode");
    public static readonly AnimInt Id = new("ID");
    public static readonly AnimTrigger Change = new("Change");

    /// <summary>The speed forwards.</summary>
    public static readonly AnimFloat MoveAxisY = new("MoveAxisY");

    /// <summary>The speed to the right; only characters who look at their enemy step aside.</summary>
    public static readonly AnimFloat MoveAxisX = new("MoveAxisX");

    public static readonly AnimBool Attacking = new("Attacking");
    public static readonly AnimFloat TurboModeSpeed = new("Turbo Mode Speed", 1);
    public static readonly AnimFloat AttackSpeedMultiplier = new("Attack Speed Multiplier", 1);
    public static readonly AnimBool Stunned = new("Stunned");
    public static readonly AnimFloat MovementSpeedMultiplier = new("MovmentSpeedMultiplier", 1);
    public static readonly AnimFloat ForceWorkingOnPlayer = new("Force applied to player");

    /// <summary>Lets the player rise into the light and stay there. He lands as soon as it is no longer set.</summary>
    public static readonly AnimBool Jump = new("Jump");

    /// <summary>Throws the player through the air. He touches down as soon as it is no longer set.</summary>
    public static readonly AnimBool Flying = new("Flying");

    public static readonly AnimInt IdleMode = new("IdleMode");

    /// <summary>Lets the free hand empty a cup, whatever the rest of the body does.</summary>
    public static readonly AnimTrigger Sip = new("Sip");

    /// <summary>Lets the free hand pull a lever in front of the body.</summary>
    public static readonly AnimTrigger Pull = new("Pull");

    /// <summary>The state of a dead player.</summary>
    public const string Death = "Death";

    /// <summary>The state of a player who is thrown.</summary>
    public const string Fly = "Fly";

    /// <summary>The state of a player who is pushed.</summary>
    public const string Stagger = "Stagger";

    /// <summary>The state of a winner.</summary>
    public const string Cheer = "Cheer";

    /// <summary>The state of a player who comes round.</summary>
    public const string GetUp = "Get Up";
}
