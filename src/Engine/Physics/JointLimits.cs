namespace Engine;

/// <summary>Degrees from the pose in which the joint began to hold.</summary>
public readonly record struct JointLimits(float Min, float Max);
