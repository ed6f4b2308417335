using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>One loaded copy of a tree. It serves one tree object at a time.</summary>
public sealed record BehaviorDesignerProgramInstance(ExternalBehaviorTree Tree, BehaviorTreeDefaultValues DefaultValues);
