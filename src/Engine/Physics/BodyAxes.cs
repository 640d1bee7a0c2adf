namespace Engine;

/// <summary>The ways a rigid body can move and turn, along the world's axes.</summary>
[Flags]
public enum BodyAxes
{
    None = 0,
    MoveX = 1,
    MoveY = 2,
    MoveZ = 4,
    Move = MoveX | MoveY | MoveZ,
    TurnX = 8,
    TurnY = 16,
    TurnZ = 32,
    Turn = TurnX | TurnY | TurnZ,
    All = Move | Turn,
}
