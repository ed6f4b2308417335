namespace Murvel.Platform.Physics;

/// <summary>How far a limb can turn from its place at rest, in degrees.</summary>
/// <param name="BendMin">About the x axis of the body.</param>
/// <param name="Swing">To the sides; none for a hinge such as a knee.</param>
public readonly record struct JointLimits(float BendMin, float BendMax, float Swing, float Twist);
