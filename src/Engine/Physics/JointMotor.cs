namespace Engine;

/// <param name="TargetVelocity">Degrees a second.</param>
/// <param name="Force">The greatest torque.</param>
public readonly record struct JointMotor(float TargetVelocity, float Force);
