namespace Engine;

/// <summary>The moment of a frame at which a waiting routine is looked at.</summary>
internal enum WaitKind
{
    Frame,
    PhysicsStep,
    EndOfFrame,
}
