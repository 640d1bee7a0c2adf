namespace Engine;

/// <param name="TargetVelocity">The speed that it aims at, in degrees a second.</param>
/// <param name="Force">The greatest torque.</param>
public readonly record struct JointMotor(float TargetVelocity, float Force);
