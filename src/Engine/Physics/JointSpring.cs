namespace Engine;

/// <param name="Spring">Torque for each degree away from the target.</param>
/// <param name="Damper">Torque against each degree a second.</param>
/// <param name="TargetPosition">The angle that it pulls towards, in degrees.</param>
public readonly record struct JointSpring(float Spring, float Damper, float TargetPosition = 0);
